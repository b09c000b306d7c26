#include "tests/Support/Career/Hq.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/Camera.h"
#include "engine/Physics/Physics.h"
#include "engine/Widgets/Widgets.h"
#include "game/Backend/Mock/MockBackend.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Utils/GridWorldConverter.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamOverviewContext.h"
#include "game/Shell/GameRootContext.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Story.h"
#include "tests/Support/View.h"

namespace vantor::test {

using constructions::GridWorldConverter;

const rescuebase::RescueBaseContext& Hq::GetScreen() { return *Story::Root()->RescueBase; }

const backend::mock::MockServer& Hq::GetServer() { return *As<backend::mock::MockBackend>(GetBackend())->GetServer(); }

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

int Hq::CountUnitsAtHome(const std::string& unitType) { return Story::Root()->RealTime->RescueTeamContext->GetAvailableUnits(unitType); }

glm::vec2 Hq::ToScreen(Vector2I tile) {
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
    if (View::IsFreePoint(before) && glm::distance(before, ToScreen(tile)) < noProgress) return;
  }
}

static bool IsSeenAt(const Hq::Construction& construction, glm::vec2 point) {
  constexpr float reach = 1000;
  const auto hit = Physics::CastRay(Camera::GetMain()->RayThrough(point), reach, {Layers::Mask({"Selectable"})});
  const auto holder = hit ? ContextHolder::Find(hit->GetObject()) : nullptr;
  return View::IsFreePoint(point) && holder && holder->GetContext().Get() == construction.Get();
}

void Hq::Tap(const Construction& construction) {
  const Vector2I size = construction->SizeInTiles;
  const auto middle = construction->Position.Get() + Vector2I(size.X / 2, size.Y / 2);
  LookAt(middle);
  PatientUi::DismissNews();
  const auto point = View::SearchAround(ToScreen(middle), 15, 10, [&](glm::vec2 point) { return IsSeenAt(construction, point); });
  if (!point) PatientUi::GiveUp(construction->TypeId.Get() + " can't be tapped");
  Ui::Tap(*point);
  GameDriver::Settle();
}

void Hq::Select(const Construction& construction, const std::string& windowId) {
  PatientUi::Until([&] {
    Tap(construction);
    return PatientUi::IsOpen(windowId);
  });
}

void Hq::ChooseInRingMenu(std::string_view label, Caller caller) {
  PatientUi::Until([] { return Ui::IsShown("ringmenu/Menu/Buttons"); }, caller);
  GameDriver::Settle();
  PatientUi::DismissNews();
  Story::TapRingMenu(label, caller);
}

}  // namespace vantor::test
