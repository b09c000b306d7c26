#pragma once
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "tests/Support/GameServer.h"
#include "tests/game/Features/Building/PlacingFixture.h"

namespace vantor::test {

using automissions::AutoMissionAction;
using automissions::AutoMissionContext;
using automissions::AutoMissionEvent;

// A player who is offered the errands that a test names.
struct ErrandFixture : PlacingFixture {
  static constexpr const char* ambulanceErrand = "TITLE_AE_001";
  static constexpr int pay = 400;  // for it
  static constexpr const char* secondAmbulanceErrand = "TITLE_AE_002";
  static constexpr const char* engineErrand = "TITLE_AE_003";

  static const auto& Cards() { return Root()->RescueBase->AutoMissions->Missions; }
  static Ptr<AutoMissionContext> Card(const std::string& typeId) {
    const auto found = std::ranges::find(Cards(), typeId, [](const auto& card) { return card->TypeId.Get(); });
    return found == Cards().end() ? nullptr : *found;
  }
  static int Free(const std::string& unitType) { return Root()->RealTime->RescueTeamContext->GetAvailableUnits(unitType); }

  static void Offer(const std::vector<std::string>& typeIds) {
    const auto stored = New<backend::automissions::ActiveMissionsArrayPlayerRegistry>();
    for (const auto& typeId : typeIds) stored->Data.emplace_back().TypeId = typeId;
    stored->Lenght = static_cast<int>(typeIds.size());
    const auto isStored = std::make_shared<bool>();
    GetBackend()->AutoMissions->SaveActiveMissions(stored, [=](bool) { *isStored = true; }, {});
    GameDriver::Until([&] { return *isStored; });
    ComeBackAfter(0);
  }
  static backend::mock::MockState& ServerState() { return Server().State; }

  static void ComeBackAfter(int seconds) {
    GameDriver::Kill();
    GameDriver::MoveClock(seconds);
    Enter();
  }
  static void Open(const std::string& typeId) {
    if (!Ui::IsShown("AutoMissionOverview")) Press("HUD_HQ/Errands");
    Ui::Tap(*Ui::FindAll("Missions/Mission").at(Cards().IndexOf(Card(typeId))));
  }
  static void SendOut(const std::string& typeId) {
    Open(typeId);
    Press("Accept/Start");
  }
};

}  // namespace vantor::test
