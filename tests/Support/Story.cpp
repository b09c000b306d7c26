#include "tests/Support/Story.h"

#include "engine/Widgets/Label.h"
#include "game/Backend/Cheats/IBackendCheats.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/RealTimeOperations/UI/OperationLoadingContext.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/Loading/LoadingScreenContext.h"
#include "game/Shell/Loading/LoadingScreenManager.h"
#include "game/Shell/SceneManager.h"
#include "tests/Support/GameServer.h"

namespace vantor::test {

void Story::Enter() {
  GameDriver::Start();
  GameDriver::ReachHq();
  GameDriver::Settle();
}

const Ptr<core::EventManager>& Story::Events() { return shell::GameBehaviour::Instance->GetGame()->EventManager; }

Ptr<GameRootContext> Story::Root() { return shell::FindModel<GameRootContext>(); }

backend::mock::MockServer& Story::Server() {
  return *(GameServer::Current ? GameServer::Current->Rules : As<backend::mock::MockBackend>(GetBackend())->GetServer());
}

const realtimeoperations::LoadingScreenFinishEventContext& Story::Debriefing() {
  return *realtimeoperations::OperationLoadingContext::Get().FinishEvent.Get();
}

void Story::PassTime(int seconds) {
  GameDriver::MoveClock(seconds);
  GameDriver::Step(30);  // the slowest timers look once per second
}

int Story::Credits() { return GameDriver::Read("RescueBase.Region.Credits").As<int>(); }

int Story::Emeralds() { return GameDriver::Read("RescueBase.Region.EMeralds").As<int>(); }

void Story::Earn(int credits, int experience) {
  if (GameServer::Current) {
    GameServer::Current->Give(credits, experience);
  } else {
    const auto& cheats = GetBackend()->Cheats;
    cheats->AddCredits(credits, {}, {});
    cheats->AddXP(experience, {}, {});
  }
  GameDriver::Step(3);
  Send(currency::CurrencyAction::UpdateBalance, New<currency::UpdateBalanceData>());
}

void Story::Press(std::string_view button, Caller caller) {
  Ui::Tap(button, caller);
  GameDriver::Settle();
}

void Story::PressHud(std::string_view button, Caller caller) {
  GameDriver::Step(31);
  GameDriver::Until([&] { return Ui::IsShown(button) && Ui::Find(button)->IsUsable(); }, 200, caller);
  Press(button, caller);
}

void Story::Visit(int playerId) {
  Send(visiting::VisitPlayerAction::VisitPlayer, New<visiting::VisitPlayerData>(playerId));
  ArriveAt("HUD_VisitingHQ/Home");
}

void Story::GoHome() {
  Send(visiting::VisitPlayerAction::LeavePlayer);
  ArriveAt("Side/Friends");
}

void Story::ArriveAt(std::string_view hudButton) {
  GameDriver::Until([] { return Ui::IsShown("LoadingScreen"); });
  GameDriver::Until([=] { return Ui::IsShown(hudButton) && !Ui::IsShown("LoadingScreen"); });
  GameDriver::Settle();
}

void Story::TapRingMenu(std::string_view label, Caller caller) {
  GameDriver::Until([] { return Ui::IsShown("ringmenu/Menu/Buttons"); }, 200, caller);
  GameDriver::Settle();
  for (const auto& button : Ui::Find("ringmenu/Menu/Buttons", caller)->GetInner()) {
    if (button->GetObject().GetBelow<Label>()->GetText() != label) continue;
    Ui::Tap(*button, caller);
    return GameDriver::Settle();
  }
  throw KeyNotFoundError(ToText(caller) + ": the ring menu has no button " + std::string(label) + ".");
}

}  // namespace vantor::test
