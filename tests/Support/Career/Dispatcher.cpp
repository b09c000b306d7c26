/*
 * Chooses the best paid emergency that the player can staff and afford, and plays it through the
 * screen as a player would: open the map, bring the marker into view, tap it, start, let
 * OperationPlayer act, and return. The emergencies are read afresh from the HQ's screen on each
 * call, while the units they need come from the mock server's mission data. An emergency handed to
 * Play must still be on the map, because its marker is found by the identity of that context.
 */
#include "tests/Support/Career/Dispatcher.h"

#include "engine/Graphics/Camera.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Operations/Contexts/OperationAreaContext.h"
#include "game/Features/Operations/Contexts/RealTimeOperationsContext.h"
#include "tests/Support/Career/Hq.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"
#include "tests/Support/View.h"

namespace vantor::test {

static std::vector<Dispatcher::Emergency> ListEmergencies() {
  std::vector<Dispatcher::Emergency> emergencies;
  for (const auto& area : Hq::GetScreen().RealTimeOperations->Areas) std::ranges::copy(area->Events, std::back_inserter(emergencies));
  return emergencies;
}

// Vehicles that are out don't count: if 2 of a type are needed and 3 are owned, but only 1 is at
// home, this is false. A mission without minimum units passes.
static bool AreUnitsAtHome(const Dispatcher::Emergency& emergency) {
  return std::ranges::all_of(Story::Server().GameData.FindMission(emergency->ServerId)->MinUnits,
                             [](const auto& needed) { return Hq::CountUnitsAtHome(needed.TypeId) >= needed.Count; });
}

Dispatcher::Emergency Dispatcher::FindPlayable() {
  constexpr int safetyFactor = 2;  // the fast alarm costs more, and brings more vehicles than the fewest
  auto emergencies = ListEmergencies();
  std::erase_if(emergencies, [](const Emergency& emergency) {
    // With expected costs of 300 the player needs 600 credits, and exactly 600 is enough.
    return emergency->Locked || !AreUnitsAtHome(emergency) || safetyFactor * emergency->ExpectedCosts > Story::Credits();
  });
  const auto getPay = [](const Emergency& emergency) { return emergency->Reward->Credits.Get(); };
  // The maximum of an empty list is undefined, hence the test before it. Of equally paid
  // emergencies the first one wins.
  return emergencies.empty() ? nullptr : std::ranges::max(emergencies, {}, getPay);
}

static void DragIntoView(const Dispatcher::Emergency& emergency) {
  constexpr float longestStroke = 250;
  PatientUi::Until([&] {
    const auto marker = PatientUi::FindItem("Event/Marker", *emergency);
    if (!marker) return false;
    if (Ui::IsReachable(*marker)) return true;
    const auto place = Camera::GetMain()->ToScreen(marker->GetObject().GetPosition()).value();  // the marker itself rests out of view
    // The stroke is limited on each axis. A marker 600 to the right of the middle gives a stroke
    // of -250, and the next look measures again from where the map then is.
    View::Drag(glm::clamp(Widgets::GetScreenSize() / 2.f - glm::vec2(place), -longestStroke, longestStroke));
    GameDriver::Settle();
    return false;
  });
}

bool Dispatcher::Play(const Emergency& emergency) {
  PatientUi::Open("HUD_HQ/Operations", "OperationMap");
  DragIntoView(emergency);
  PatientUi::TapItem("Event/Marker", *emergency);
  PatientUi::Tap("Buttons/Start");
  GameDriver::BeginLoadedOperation();
  const auto result = OperationPlayer::Play();
  // The result is kept until the operation has been left, so a defeat also ends back at the HQ.
  GameDriver::LeaveOperation();
  return result == realtimeoperations::OperationResult::MR_SUCCESS;
}

std::string Dispatcher::Describe() {
  auto text = Format("The player has {0} credits. On the map:", Story::Credits());
  for (const auto& emergency : ListEmergencies()) {
    text += " " + emergency->ServerId.Get();
    for (const auto& requirement : emergency->Requirements)
      if (!requirement->Fulfilled) text += " (lacks " + requirement->SpriteName + ")";
  }
  return text;
}

}  // namespace vantor::test
