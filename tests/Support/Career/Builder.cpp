#include "tests/Support/Career/Builder.h"

#include "game/Features/ConstructionAreas/Contexts/PlayerConstructionAreasContext.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/Player/Contexts/PlayerStatusContext.h"
#include "game/Features/Shop/Contexts/ShopCategoryContext.h"
#include "game/Features/Shop/Contexts/ShopContext.h"
#include "game/Features/Shop/Contexts/ShopItemContext.h"
#include "game/Features/Upgrading/Contexts/ConstructionUpgradeContext.h"
#include "tests/Support/Career/PatientUi.h"
#include "tests/Support/Career/Researcher.h"
#include "tests/Support/Career/RewardCollector.h"
#include "tests/Support/OperationPlayer.h"
#include "tests/Support/Story.h"
#include "tests/Support/TutorialPlayer.h"

namespace vantor::test {

// --- What is on offer

static bool CanBeUpgraded(const Hq::Construction& building) {
  return building->IsUpgradable() && Hq::IsFinished(building) && !(building->Research.Get() && Researcher::IsBusy());
}

static bool CanBeCleared(const demolishing::DemolitionContext& area) {
  const auto& quota = *Hq::GetScreen().Player->ConstructionAreas.Get();
  return quota.UnlockedAreasCount + quota.UnlockingAreasCount < quota.MaxUnlockedAreas && !area.IsLocked &&
         area.IsAdjacentToBuildableArea && !area.Demolishing;
}

void Builder::ListPurchases(Purchases& purchases) {
  constexpr int worthOfNovelty = 4;  // a new building or HQ level, against one more level of something
  for (const Ptr<shop::ShopItemContext> article : Hq::GetScreen().Shop->ShopBuildingCategory->GetPool<shop::ShopItemContext>()) {
    if (!article->TypeId.starts_with("B_") || article->LockedByProgress || Hq::Find(article->TypeId)) continue;
    if (const auto lot = TownPlan::FindFreeLot(article->TypeId))
      purchases.push_back({"new buildings", article->CreditsPrice, worthOfNovelty, [=] { Build(*article, *lot); }});
  }
  for (const auto& building : Hq::FindAll("B_")) {
    const int worth = building->TypeId.Get() == "B_HQ" ? worthOfNovelty : 1;
    if (CanBeUpgraded(building)) purchases.push_back({"upgrades", building->Upgrade->Cost, worth, [=] { Upgrade(building); }});
  }
  for (const auto& area : Hq::FindAll("CA_"))
    if (CanBeCleared(*area->Demolish.Get())) purchases.push_back({"cleared land", area->Demolish->CreditsCost, 1, [=] { Clear(area); }});
}

// --- Buying

void Builder::Build(const shop::ShopItemContext& article, const TownPlan::Lot& lot) {
  const auto typeId = article.TypeId;
  Hq::LookAt(lot.Position);
  PatientUi::Open("HUD_HQ/Shop", "Shop");
  PatientUi::Tap("Overview/Categories/Building");
  PatientUi::TapItem("Card", article);

  const auto& positioned = Story::Root()->Map->PositionedConstruction;
  PatientUi::Until([&] { return positioned.Get() && GameDriver::IsOpen("ringmenu"); });
  GameDriver::Settle();
  while (positioned->Rotation.Get() != lot.Rotation) Hq::ChooseInRingMenu("Turn");
  DragTo(positioned, lot.Position);
  Hq::ChooseInRingMenu("Place");
  PatientUi::Until([&] { return Hq::Find(typeId) && Hq::Find(typeId)->GetConstructionId() > 0 && GameDriver::IsOpen("HUD_HQ"); });
}

// A drag must be long enough to be recognised, so the last tiles take a detour.
void Builder::DragTo(const Hq::Construction& construction, Vector2I position) {
  constexpr int longestDrag = 5, shortestDrag = 2;  // tiles
  PatientUi::Until([&] {
    const auto rest = position - construction->Position.Get();
    if (rest == Vector2I()) return true;
    auto way = Vector2I(std::clamp(rest.X, -longestDrag, longestDrag), std::clamp(rest.Y, -longestDrag, longestDrag));
    if (std::max(std::abs(way.X), std::abs(way.Y)) < shortestDrag) way.X = -2 * shortestDrag;
    const auto middle = Hq::GetMiddle(construction);
    Ui::Drag(Hq::ToScreen(middle), Hq::ToScreen(middle + way));
    GameDriver::Settle();
    return false;
  });
}

void Builder::Upgrade(const Hq::Construction& building) {
  Hq::Select(building);
  Hq::ChooseInRingMenu("Upgrade");
  PatientUi::Tap("UpgradeConstruction/Dialog/Frame/Content/Confirm");
  PatientUi::Until([&] { return building->UpgradeTime > 0; });
}

void Builder::Clear(const Hq::Construction& area) {
  Hq::Select(area, "ConfirmDemolish");
  PatientUi::Tap("ConfirmDemolish/Dialog/Frame/Content/Buttons/Confirm");
  PatientUi::Until([&] { return area->Demolish->Demolishing.Get(); });
}

// --- Chores

static bool TapFirstSign(const std::string& sign, bool (*hasSign)(const Hq::Construction&)) {
  const auto buildings = Hq::FindAll("B_");
  const auto building = std::ranges::find_if(buildings, hasSign);
  if (building == buildings.end()) return false;
  if (!PatientUi::TryTap(PatientUi::FindItem(sign, **building))) Hq::Tap(*building);
  GameDriver::Settle();
  OperationPlayer::CloseRingMenu();  // the sign may have gone while the camera was on its way
  return true;
}

bool Builder::CollectCredits() {
  const bool isCollected = TapFirstSign(
      "Credits/Bubble", [](const auto& depot) { return depot->HasReward && !depot->ShowRewards && depot->IsCreditsRewardCollectable; });
  RewardCollector::TakeWhatFits();
  return isCollected;
}

bool Builder::Celebrate() {
  return TapFirstSign("Upgraded/Star", [](const auto& building) { return building->WasUpgraded && !building->NotConnectedToExit; });
}

bool Builder::ExtendStreet() {
  constexpr int lastTileOfDoor = 4;
  const auto depots = Hq::FindAll("B_DEPOT");
  const auto depot = std::ranges::find_if(depots, [](const auto& depot) { return depot->NotConnectedToExit.Get(); });
  if (depot == depots.end()) return false;

  const auto getY = [](const Hq::Construction& construction) { return construction->Position.Get().Y; };
  const Vector2I from(TownPlan::StreetX + 1, getY(std::ranges::max(Hq::FindAll("D_STREET"), {}, getY)) + 1);
  const Vector2I to(from.X, getY(*depot) + lastTileOfDoor + 1);
  const constructions::GridWorldConverter grid;
  Hq::LookAt({from.X, (from.Y + to.Y) / 2});
  PatientUi::Until([] {
    PatientUi::Tap("HUD_HQ/Roads");
    return GameDriver::Read("UI.IsInStreetBuildMode").As<bool>();
  });
  TutorialPlayer::HoldAndDrag(grid.ToWorldPosition(from), grid.ToWorldPosition(to));
  Hq::ChooseInRingMenu("Place");
  PatientUi::Until([&] { return !(*depot)->NotConnectedToExit; });
  PatientUi::Until([] {  // the mode stays on for the next street
    PatientUi::Tap("HUD_HQ/Roads");
    return !GameDriver::Read("UI.IsInStreetBuildMode").As<bool>();
  });
  return true;
}

}  // namespace vantor::test
