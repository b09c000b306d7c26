#pragma once
#include <stdexcept>
#include <string>
#include <vector>

namespace vantor::engine {

// The base of everything this program throws on misuse or bad input. The text is the whole message.
class Error : public std::runtime_error {
 public:
  using std::runtime_error::runtime_error;
};

// An argument was wrong; Parameter names it.
class ArgumentError : public Error {
 public:
  explicit ArgumentError(const std::string& message, std::string parameter = "") : Error(message), Parameter(std::move(parameter)) {}
  std::string Parameter;
};

class ArgumentNullError : public ArgumentError {
 public:
  explicit ArgumentNullError(const std::string& parameter, const std::string& message = "Value cannot be null.")
      : ArgumentError(message, parameter) {}
};

class OutOfRangeError : public ArgumentError {
 public:
  using ArgumentError::ArgumentError;
};

// A null pointer, or a Ref to a destroyed object, was dereferenced.
class NullReferenceError : public Error {
 public:
  NullReferenceError() : Error("An object that is not there was used.") {}
  using Error::Error;
};

#define VANTOR_ERROR(Name)    \
  class Name : public Error { \
   public:                    \
    using Error::Error;       \
  }
VANTOR_ERROR(KeyNotFoundError);
VANTOR_ERROR(InvalidOperationError);
VANTOR_ERROR(InvalidCastError);
VANTOR_ERROR(FormatError);
VANTOR_ERROR(OverflowError);
VANTOR_ERROR(NotSupportedError);
VANTOR_ERROR(SerializationError);
VANTOR_ERROR(TypeNotFoundError);
#undef VANTOR_ERROR

// Listeners of an event threw, one or several.
class AggregateError : public Error {
 public:
  explicit AggregateError(std::vector<std::string> messages);
  std::vector<std::string> Messages;
};

// Collects exceptions so that every callback in a list runs; Finish rethrows them.
class ErrorCollector {
 public:
  template <class Call>
  void Run(Call&& call) {
    try {
      call();
    } catch (const std::exception& error) {
      messages.push_back(error.what());
    }
  }
  void Finish() {
    if (!messages.empty()) throw AggregateError(std::move(messages));
  }

 private:
  std::vector<std::string> messages;
};

}  // namespace vantor::engine
