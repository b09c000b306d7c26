#pragma once
#include <functional>
#include <map>
#include <set>
#include <string>

namespace vantor::test {

// The figures of a career: what the player did, what it earned and cost, and when each milestone was reached.
class Chronicle {
 public:
  Chronicle();

  // Does the deed, and books it if it returns true. Afterwards the screen and the server must agree on the player's credits.
  bool Book(const std::string& kind, const std::function<bool()>& deed);
  void Reach(const std::string& milestone);  // prints it, the first time
  void LeaveOut(int seconds) { secondsAway += seconds; }

  int Count(const std::string& kind) const { return accounts.contains(kind) ? accounts.at(kind).Count : 0; }
  int GetSeconds() const;  // since the start, by the game's clock
  std::string DescribeTime() const;
  void PrintAccounts() const;

 private:
  struct Account {
    int Count = 0, Earned = 0, Spent = 0, Experience = 0;  // what a full purse spills counts as spent
  };

  const int64_t start;
  int secondsAway = 0;
  std::map<std::string, Account> accounts;
  std::set<std::string> milestones;
};

}  // namespace vantor::test
