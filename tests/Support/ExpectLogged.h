#pragma once
#include <source_location>
#include <string>

namespace vantor::test {

// From now on every logged error or warning fails the test, with the place where it was thrown or logged.
void FailOnLoggedFaults();

// Allows errors and warnings that contain a text for as long as it lives, and fails the test if none came:
//   const auto refused = ExpectLogged("Not enough credits");
class [[nodiscard]] ExpectLogged {
 public:
  explicit ExpectLogged(std::string text, std::source_location caller = std::source_location::current());
  ExpectLogged(const ExpectLogged&) = delete;
  ~ExpectLogged();

  // For faults that a test provokes without knowing whether they are logged.
  static ExpectLogged Maybe(std::string text) { return {std::move(text), false, {}}; }

 private:
  friend void FailOnLoggedFaults();
  ExpectLogged(std::string text, bool isMissing, std::source_location caller);

  std::string text;
  bool isMissing;
  std::source_location caller;
};

}  // namespace vantor::test
