/*
 * Reads the state of the player's base from the game's contexts and the mock server, and turns
 * buildings and tiles into taps. A tap goes through TapNear, which lets LookAt bring the tile near
 * the middle and then searches around it for a free point that passes the caller's test. Select
 * repeats such taps until the wanted window is open, and ChooseInRingMenu goes on from the ring
 * menu. As the camera moves, screen points are computed anew after each drag and not kept.
 */
#include "tests/Support/Career/Hq.h"

#include "engine/Graphics/Camera.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/Mock/MockServer.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Features/Selection/Input/SelectOnTap.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Story.h"
#include "tests/Support/View.h"

namespace vantor::test {

using constructions::GridWorldConverter;
using selection::SelectOnTap;

const rescuebase::RescueBaseContext& Hq::GetScreen() { return *Story::Root()->RescueBase; }

// The type is matched by its beginning, so "B_DEPOT" also finds a "B_DEPOT_T_CAR_BH".
std::vector<Hq::Construction> Hq::FindAll(std::string_view typePrefix) {
  std::vector<Construction> found;
  for (const auto& construction : Story::Root()->Map->Constructions)
    if (construction->TypeId.Get().starts_with(typePrefix)) found.push_back(construction);
  return found;
}

Hq::Construction Hq::Find(std::string_view typePrefix) {
  const auto found = FindAll(typePrefix);
  return found.empty() ? nullptr : found.front();
}

int Hq::GetLevel() { return Find("B_HQ")->Level; }

bool Hq::IsFinished(const Construction& building) {
  const auto& stored = Story::Server().State.Constructions.Constructions.at(building->GetConstructionId());
  // While the server already stores level 3 and the screen still shows 2, the building does not
  // count as finished, even though its timer is over.
  return stored.ReadyAt == 0 && stored.Level == building->Level;
}

int Hq::CountUnits(const std::string& unitType) {
  return Story::Root()->RealTime->RescueTeamContext->GetMaximumCountOfAvailableUnit(unitType);
}

int Hq::CountUnitsAtHome(const std::string& unitType) { return Story::Root()->RealTime->RescueTeamContext->GetAvailableUnits(unitType); }

Vector2I Hq::GetMiddle(const Construction& construction) {
  const Vector2I size = construction->SizeInTiles;
  // Whole tiles only: a size of 8 by 6 at (175, 115) gives (179, 118), and an odd width of 5 adds
  // 2.
  return construction->Position.Get() + Vector2I(size.X / 2, size.Y / 2);
}

glm::vec2 Hq::ToScreen(Vector2I tile) {
  // A tile without a place on the screen becomes (-1, -1), which lies outside it.
  return Camera::GetMain()->ToScreen(GridWorldConverter().ToWorldPosition(tile)).value_or(glm::vec3(-1));
}

// At the edge of the land the camera stops short of the middle.
void Hq::LookAt(Vector2I tile) {
  constexpr int mostDrags = 15;
  constexpr float nearEnough = 200, noProgress = 5;  // pixels
  for (int drag = 0; drag < mostDrags; ++drag) {
    PatientUi::DismissNews();
    const auto before = ToScreen(tile);
    if (glm::distance(before, Widgets::GetScreenSize() / 2.f) < nearEnough) return;
    View::DragTowards(GridWorldConverter().ToWorldPosition(tile));
    // Too little movement ends the dragging only if the tile was at a free point, where it can be
    // tapped as it is. Otherwise the drags go on, up to the limit.
    if (View::IsFreePoint(before) && glm::distance(before, ToScreen(tile)) < noProgress) return;
  }
}

void Hq::TapNear(Vector2I tile, const std::function<bool(glm::vec2)>& hits) {
  constexpr int mostLooks = 3;  // advice may lead the camera elsewhere
  std::optional<glm::vec2> point;
  for (int look = 0; look < mostLooks && !point; ++look) {
    LookAt(tile);
    GameDriver::Settle();
    PatientUi::DismissNews();
    // The search starts from where the tile is now, since news or advice may have moved the camera
    // after LookAt.
    point = View::SearchAround(ToScreen(tile), 15, 10, [&](glm::vec2 point) { return View::IsFreePoint(point) && hits(point); });
  }
  // GiveUp throws, so the point is known to exist below.
  if (!point) PatientUi::GiveUp("what stands at " + Value(tile).ToText() + " can't be tapped");
  Ui::Tap(*point);
  GameDriver::Settle();
}

bool Hq::IsCrateAt(glm::vec2 point) {
  const auto tapped = SelectOnTap::FindTapped(point);
  return tapped && tapped->GetObject().Name == "SupplyCrate";
}

void Hq::Tap(const Construction& construction) {
  // The test asks which construction a tap at that point would really find, so a neighbour that
  // covers part of this one is not tapped by mistake.
  TapNear(GetMiddle(construction),
          [&](glm::vec2 point) { return SelectOnTap::FindConstruction(SelectOnTap::FindTapped(point)) == construction; });
}

void Hq::Select(const Construction& construction, const std::string& windowId) {
  // The first taps may only collect credits or celebrate a level, so it taps again until the
  // window is there.
  PatientUi::Until([&] {
    Tap(construction);
    return GameDriver::IsOpen(windowId);
  });
}

void Hq::ChooseInRingMenu(std::string_view label, Caller caller) {
  PatientUi::Until([] { return Ui::IsShown("ringmenu/Menu/Buttons"); }, caller);
  GameDriver::Settle();
  // News can appear while the menu settles, so they are dismissed last, right before the tap.
  PatientUi::DismissNews();
  Story::TapRingMenu(label, caller);
}

}  // namespace vantor::test
