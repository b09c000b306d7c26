#include "tests/Support/Career/Applicant.h"

#include "game/Backend/Mock/MockServer.h"
#include "tests/Support/Career/Hq.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Story.h"

namespace vantor::test {

bool Applicant::Apply() {
  const auto& server = Story::Server();
  const auto& syndicate = server.State.Syndicate;
  if (Hq::GetLevel() < server.GameData.Settings.Syndicate.MinHqLevel || !syndicate.Applications.empty() || !syndicate.Members.empty())
    return false;
  PatientUi::Open("Side/Friends", "TabMenu_Friends");
  PatientUi::Tap("Tabs/Syndicate");
  PatientUi::Tap("Items/Syndicate");
  PatientUi::Until([] { return Ui::IsShown("Buttons/Apply") || Ui::IsShown("Buttons/Accept"); });
  PatientUi::Tap(Ui::IsShown("Buttons/Accept") ? "Buttons/Accept" : "Buttons/Apply");
  PatientUi::Until([] { return Ui::IsShown("Buttons/Applied") || Ui::IsShown("Mine"); });
  PatientUi::Close("TabMenu_Friends");
  return true;
}

bool Applicant::IsMember() { return GameDriver::Read("Player.HasSyndicate").As<bool>(); }

}  // namespace vantor::test
