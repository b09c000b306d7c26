#include "tests/Support/Career/Chronicle.h"

#include <iostream>

#include "engine/Scene/Time.h"
#include "game/Backend/Mock/MockServer.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Story.h"

namespace vantor::test {

static const backend::mock::MockPlayerStatusDatabase& GetAccount() { return Story::Server().State.PlayerStatus; }

Chronicle::Chronicle() : start(Time::UtcMilliseconds()) {}

bool Chronicle::Book(const std::string& kind, const std::function<bool()>& deed) {
  const int credits = GetAccount().Credits, gained = GetAccount().Counters.CreditsGained;
  const int experience = GetAccount().Counters.ExperienceGained;
  if (!deed()) return false;
  PatientUi::Until([] { return Story::Credits() == GetAccount().Credits; });

  auto& account = accounts[kind];
  const int earned = GetAccount().Counters.CreditsGained - gained;
  ++account.Count;
  account.Earned += earned;
  account.Spent += credits + earned - GetAccount().Credits;
  account.Experience += GetAccount().Counters.ExperienceGained - experience;
  if (std::getenv("VANTOR_DIARY"))
    std::cout << DescribeTime() << "  " << kind << ", +" << earned << ", " << Story::Credits() << " credits" << std::endl;
  return true;
}

void Chronicle::Reach(const std::string& milestone) {
  if (!milestones.insert(milestone).second) return;
  std::cout << DescribeTime() << "  " << milestone << " (player level " << GetAccount().Level << ")" << std::endl;
  GameDriver::Picture("career-" + milestone);
}

int Chronicle::GetSeconds() const { return static_cast<int>((Time::UtcMilliseconds() - start) / 1000); }

std::string Chronicle::DescribeTime() const {
  const int minutes = GetSeconds() / 60, played = (GetSeconds() - secondsAway) / 60;
  return Format("{0} d {1:00}:{2:00}, {3}:{4:00} played", minutes / 60 / 24, minutes / 60 % 24, minutes % 60, played / 60, played % 60);
}

void Chronicle::PrintAccounts() const {
  for (const auto& [kind, account] : accounts)
    std::cout << Format("{0}: {1} times, {2} credits earned, {3} spent, {4} experience\n", kind, account.Count, account.Earned,
                        account.Spent, account.Experience);
}

}  // namespace vantor::test
