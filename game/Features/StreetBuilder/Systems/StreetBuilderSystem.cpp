/*
 * Turns finger events into a line of temporary street pieces and, on confirmation, into a request
 * to build them. OnSetHandle starts the line with two handles, OnMoveSelectedHandel lengthens or
 * shortens it through MoveHandle, and OnDeselectHandel opens the menu or drops an undragged line.
 * OnBuildConfirm moves the pieces that fit from line to sites and marks their tiles as blocked in
 * the shared grid. OnUpdateStreetsNextFrame later clears the oldest site, so a new line can be
 * drawn while earlier streets still wait.
 */
#include "game/Features/StreetBuilder/Systems/StreetBuilderSystem.h"

#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Constructions/Data/TypeIds.h"
#include "game/Features/Constructions/Utils/StreetShape.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Supervisors/Events/SupervisorsEvent.h"
#include "game/Features/Tutorial/Data/TutorialState.h"

namespace vantor::streetbuilder {

using positioning::GridTileUsage;
using positioning::PositioningSystem;

static constexpr GridRotation streetRotation = GridRotation::South;
// A piece covers two by two tiles from its position: one at (5, 9) takes x 5 and 6 and y 9 and 10.
// That is why handles move in steps of 2.
static const std::vector<Vector2I> pieceTiles{{0, 0}, {1, 0}, {0, 1}, {1, 1}};

void StreetBuilderSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(StreetBuildingEvent::StartStreetBuilding, &StreetBuilderSystem::OnStartStreetBuilding);
  Listen(StreetBuildingEvent::SetHandle, &StreetBuilderSystem::OnSetHandle);
  Listen(StreetBuildingEvent::SelectHandel, &StreetBuilderSystem::OnSelectHandel);
  Listen(StreetBuildingEvent::MoveSelectedHandel, &StreetBuilderSystem::OnMoveSelectedHandel);
  Listen(StreetBuildingEvent::DeselectHandel, &StreetBuilderSystem::OnDeselectHandel);
  Listen(StreetBuildingEvent::OnBuildConfirm, &StreetBuilderSystem::OnBuildConfirm);
  Listen(StreetBuildingEvent::OnBuildAbort, &StreetBuilderSystem::OnBuildAbort);
  Listen(StreetBuildingEvent::FinishStreetBuilding, &StreetBuilderSystem::OnFinishStreetBuilding);
  Listen(StreetBuildingEvent::EndStreetBuilding, &StreetBuilderSystem::OnEndStreetBuilding);
  Listen(StreetBuildingEvent::APICallRequest, &StreetBuilderSystem::OnApiCallRequest);
  Listen(StreetBuildingEvent::UpdateStreetsNextFrame, &StreetBuilderSystem::OnUpdateStreetsNextFrame);
}

// --- The handles

// Streets begin on odd tiles.
static int SnapToStreet(int coordinate) { return (coordinate - 1) / 2 * 2 + 1; }

void StreetBuilderSystem::OnSetHandle(glm::vec3 place) {
  if (!line.empty()) return;
  const auto tile = constructions::GridWorldConverter().ToGridPosition(place);
  // Integer division drops the remainder, so tile (6, 9) gives the piece at (5, 9), which covers
  // it.
  Vector2I position(SnapToStreet(tile.X), SnapToStreet(tile.Y));
  // In front of a building's gate, the tile's own piece may not fit.
  if (PositioningSystem::GridTileUsage->IsFree(tile)) {
    // The piece's own place is tried first, then the next one in each direction. If all five are
    // obstructed, the position stays and ShowValidity reports it.
    for (const Vector2I way : {Vector2I(0, 0), Vector2I(2, 0), Vector2I(-2, 0), Vector2I(0, 2), Vector2I(0, -2)}) {
      if (IsObstructed(position + way)) continue;
      position += way;
      break;
    }
  }
  // Both handles start on one spot but have ids of their own. Until it is emptied, the line now
  // keeps at least two entries, which MoveHandle needs to look at the one before the last.
  line = {{++lastId, position}, {++lastId, position}};
  wasMoved = false;
  Show(0, true);
  Show(1, true);
  isHandleSelected = true;
  EventManager->QueueEvent(StreetBuildingEvent::HandelSelected);
  ShowValidity();
}

void StreetBuilderSystem::OnSelectHandel(int id) {
  if (isHandleSelected || line.empty()) return;
  // The held handle must be the last entry, so a touch on the first one turns the line round. A
  // piece between the handles matches neither end and is ignored.
  if (line.front().Id == id) std::ranges::reverse(line);
  if (line.back().Id != id) return;
  isHandleSelected = true;
  EventManager->QueueEvent(StreetBuildingEvent::HideBuildingContext);
  EventManager->QueueEvent(StreetBuildingEvent::HandelSelected);
}

// Handles that were never dragged apart do not make a street.
void StreetBuilderSystem::OnDeselectHandel() {
  if (!isHandleSelected) return;
  if (wasMoved) {
    DrawBack();
    ShowValidity();
    auto data = New<StreetMenuOpenData>();
    data->Position = line.back().Position;
    data->IsInvalid = IsInvalid();
    EventManager->QueueEvent(StreetBuildingEvent::ShowBuildingContext, data);
  } else {
    RemoveLine();
  }
  LetGo();
}

void StreetBuilderSystem::LetGo() {
  if (std::exchange(isHandleSelected, false)) EventManager->QueueEvent(StreetBuildingEvent::HandelDeselected);
}

void StreetBuilderSystem::RemoveLine() {
  for (const auto& piece : std::exchange(line, {})) Hide(piece);
}

// --- Drawing

// Moves along the axis with the longer drag, in steps of one piece.
void StreetBuilderSystem::OnMoveSelectedHandel(const Ptr<positioning::MovePositionData>& data) {
  const auto move = data->MoveX4;
  if (!isHandleSelected || move == Vector2I()) return;
  wasMoved = true;
  // Until the tutorial allows streets, only moves along y count. Once it does, a move of (5, -2)
  // gives across 2 and down 1, so the handle goes two steps of (2, 0) and the y part is dropped;
  // (3, -2) gives 1 and 1, and nothing moves.
  const int across = TutorialState::Allows(Gate::Streets) ? std::abs(move.X) / 2 : 0, down = std::abs(move.Y) / 2;
  if (across == down) return;
  const Vector2I step = across > down ? Vector2I(move.X > 0 ? 2 : -2, 0) : Vector2I(0, move.Y > 0 ? 2 : -2);
  for (int i = 0; i < std::max(across, down); ++i) MoveHandle(step);

  // A finger that comes from a gate begins on the building: the street begins where it leaves it.
  std::ranges::reverse(line);
  // DrawBack shortens the line at its last entry. Turned round, that is the start of the street;
  // the second reverse puts the held handle back at the end.
  DrawBack();
  std::ranges::reverse(line);
  ShowValidity();
}

// A handle leaves a piece behind, or takes back the one that it returns to.
void StreetBuilderSystem::MoveHandle(Vector2I step) {
  // The erase or insert below can invalidate this reference, so the later code asks for
  // line.back() again.
  auto& handle = line.back();
  if (!TutorialState::Allows(Gate::Streets) && !TutorialState::IsValidStreetPosition(handle.Position + step)) return;
  const auto left = std::exchange(handle.Position, handle.Position + step);
  const auto previous = line.end() - 2;
  const bool isReturn = previous->Position == handle.Position;
  // With two entries the previous one is the other handle, which must stay; the two then just
  // share a spot again.
  if (isReturn && line.size() > 2) {
    Hide(*previous);
    line.erase(previous);
  } else if (!isReturn && previous->Position != left) {
    // From two handles at (5, 5), the first step to (7, 5) leaves nothing behind, since the other
    // handle is still there. The next one, to (9, 5), inserts a piece at (7, 5).
    line.insert(line.end() - 1, {++lastId, left});
    Show(line.size() - 2, false);
  }

  // Only the ends can change their look: a piece in between still has its neighbours on the same
  // sides after the step.
  for (const size_t end : {size_t(0), line.size() - 1}) {
    auto look = New<StreetBuilderVisualizationData>();
    look->Id = line[end].Id;
    look->Visualization = GetVisualization(end);
    EventManager->QueueEvent(StreetBuildingEvent::ChangeVisualization, look);
  }
  auto moved = New<positioning::PositioningChangedData>();
  moved->EntityId = line.back().Id;
  moved->IsValid = true;
  moved->NewPosition = line.back().Position;
  moved->NewRotation = streetRotation;
  EventManager->QueueEvent(StreetBuildingEvent::SelectedHandelMoved, moved);
}

// A finger that points at a gate or at the border of the land draws too far: the street ends before what is in its way.
void StreetBuilderSystem::DrawBack() {
  // Counts steps rather than entries, because the line never shrinks below two. If every place is
  // blocked, three entries take two steps and end with both handles on the first one's spot. The
  // count also ends the loop when the tutorial refuses a step.
  for (size_t pieces = line.size(); pieces > 1 && IsBlocked(line.back().Position); --pieces)
    MoveHandle((line.end() - 2)->Position - line.back().Position);
}

void StreetBuilderSystem::Show(size_t index, bool isHandle) {
  auto data = New<StreetData>();
  data->EntityId = line[index].Id;
  data->Position = line[index].Position;
  data->Visualization = GetVisualization(index);
  data->Handel = isHandle;
  EventManager->QueueEvent(StreetBuildingEvent::AddTempStreet, data);
}

void StreetBuilderSystem::Hide(const TempStreet& piece) { EventManager->QueueEvent(StreetBuildingEvent::RemoveLastTempStreet, piece.Id); }

std::string StreetBuilderSystem::GetVisualization(size_t index) const {
  // Holds the ways to lower y, higher y, lower x and higher x, in this order. A piece at (7, 5)
  // between (5, 5) and (9, 5) opens the last two; two handles on one spot open none.
  std::array<bool, 4> openWays{};
  const auto open = [&](const TempStreet& neighbour) {
    const auto way = neighbour.Position - line[index].Position;
    openWays[0] |= way.Y < 0;
    openWays[1] |= way.Y > 0;
    openWays[2] |= way.X < 0;
    openWays[3] |= way.X > 0;
  };
  if (index > 0) open(line[index - 1]);
  if (index + 1 < line.size()) open(line[index + 1]);
  return constructions::StreetShape::GetVisualization(openWays);
}

// --- Validation

void StreetBuilderSystem::ShowValidity() { EventManager->QueueEvent(StreetBuildingEvent::StreetInvalid, IsInvalid()); }

bool StreetBuilderSystem::IsInvalid() const {
  return IsBlocked(line.back().Position) ||
         std::ranges::any_of(line, [this](const TempStreet& piece) { return IsObstructed(piece.Position); });
}

// The held handle must also stay on the player's land.
bool StreetBuilderSystem::IsBlocked(Vector2I position) const {
  // Besides constructions, a tile blocks if it is not free and yet holds no entity, its usage
  // being no higher than Free. A tile of an existing street passes, so a street may end on one.
  const auto& grid = *PositioningSystem::GridTileUsage;
  return IsObstructed(position) || std::ranges::any_of(pieceTiles, [&](Vector2I tile) {
           return !grid.IsFree(position + tile) && grid.GetTileUsage(position + tile) <= GridTileUsage::Free;
         });
}

bool StreetBuilderSystem::IsObstructed(Vector2I position) const {
  // A usage above 0 is the id of the entity that stands there, and that entity must have a
  // TypeComponent.
  return std::ranges::any_of(pieceTiles, [&](Vector2I tile) {
    const int entityId = PositioningSystem::GridTileUsage->GetTileUsage(position + tile);
    return entityId > 0 && !TypeIdComparator::IsStreet(EntityManager->GetComponent<constructions::TypeComponent>(entityId)->TypeId);
  });
}

// --- Building

// No piece is built where there already is a street. The others stay in sight until the server has answered.
void StreetBuilderSystem::OnBuildConfirm() {
  core::StopwatchSystem::Go("Street build");
  EventManager->FireImmediately(StreetBuildingEvent::HideBuildingContext);
  auto data = New<building::BuildConstructionData>();
  auto& grid = *PositioningSystem::GridTileUsage;
  std::vector<TempStreet> site;
  for (const auto& piece : std::exchange(line, {})) {
    if (!grid.IsFree(piece.Position, pieceTiles, streetRotation)) {
      Hide(piece);
      continue;
    }
    auto item = New<building::BuildItemData>();
    item->Position = piece.Position;
    item->Rotation = streetRotation;
    data->BuildItems.push_back(item);
    // Keeps the tiles for this site until the answer. It also makes the check above fail for a
    // place that the line visits twice, so that it is built once.
    grid.SetTileUsage(piece.Position, pieceTiles, streetRotation, GridTileUsage::Blocked);
    site.push_back(piece);
  }
  LetGo();
  if (!TutorialState::Allows(Gate::Streets)) StreetMode::IsDrawing = false;  // otherwise the player can draw on from there
  EventManager->QueueEvent(StreetBuildingEvent::StreetBuilt);
  if (site.empty()) return Finish();
  data->TypeId = constructions::StreetTypeId;
  data->Position = site.front().Position;
  data->Rotation = streetRotation;
  // Answers take sites from the front, so they must come in the order of the confirmations.
  sites.push_back(std::move(site));
  EventManager->QueueEvent(constructions::ConstructionEvent::UpdateGroundComplete);
  EventManager->QueueEvent(building::BuildAction::BuildConstruction, data);
}

// Called whether the server accepts or refuses.
void StreetBuilderSystem::OnApiCallRequest(const Ptr<core::TypeIdData>& data) {
  // OnUpdateStreetsNextFrame takes the front site without checking, so the event goes out only
  // while one waits.
  if (TypeIdComparator::IsStreet(data->TypeID) && !sites.empty()) EventManager->QueueEvent(StreetBuildingEvent::UpdateStreetsNextFrame);
}

// By now the new streets exist; tiles of refused pieces become free again.
void StreetBuilderSystem::OnUpdateStreetsNextFrame() {
  auto& grid = *PositioningSystem::GridTileUsage;
  for (const auto& piece : sites.front()) {
    Hide(piece);
    for (const auto& tile : pieceTiles)
      if (grid.GetTileUsage(piece.Position + tile) == GridTileUsage::Blocked) grid.SetTileUsage(piece.Position + tile, GridTileUsage::Free);
  }
  sites.pop_front();
  Finish();
}

// The player may be drawing the next street already.
void StreetBuilderSystem::Finish() {
  EventManager->QueueEvent(constructions::ConstructionEvent::UpdateGroundComplete);
  EventManager->QueueEvent(StreetBuildingEvent::UpdateStreets);
  if (!StreetMode::IsDrawing) EventManager->QueueEvent(StreetBuildingEvent::EndStreetBuilding);
  core::StopwatchSystem::Stop("Street build");
}

// --- The end

void StreetBuilderSystem::OnFinishStreetBuilding() {
  if (!line.empty() && IsInvalid())
    return EventManager->QueueEvent(supervisors::SupervisorsEvent::ShowHintSmallWithAutoSkip, std::string("HQ.PlaceObject.AreaNotFree"));
  // Confirming moves the pieces to sites, so the end of the mode finds an empty line and leaves
  // them in sight.
  if (!line.empty()) OnBuildConfirm();
  EventManager->QueueEvent(StreetBuildingEvent::EndStreetBuilding);
}

void StreetBuilderSystem::OnBuildAbort() {
  // Runs at once and again when the queued event arrives; by then there is no line left to remove
  // and no handle to let go.
  OnEndStreetBuilding();
  EventManager->QueueEvent(StreetBuildingEvent::EndStreetBuilding);
}

void StreetBuilderSystem::OnEndStreetBuilding() {
  StreetMode::IsDrawing = false;
  EventManager->FireImmediately(StreetBuildingEvent::HideBuildingContext);
  RemoveLine();
  LetGo();
}

}  // namespace vantor::streetbuilder
