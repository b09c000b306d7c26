#include "game/Features/Positioning/Input/GridDrag.h"

#include "engine/Graphics/Camera.h"
#include "engine/Widgets/Widgets.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Constructions/Data/GridWorldConverter.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Selection/Input/SelectOnTap.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"

namespace vantor::positioning {

using selection::SelectOnTap;
using streetbuilder::StreetBuildingEvent;
using streetbuilder::StreetDestroyBuilderEvent;
using streetbuilder::StreetMode;

bool GridDrag::IsUsed() { return StreetMode::IsOn() || Placing::IsOn(); }

std::optional<glm::vec3> GridDrag::FindGround(glm::vec2 point) {
  const auto camera = Camera::GetMain();
  if (!camera) return std::nullopt;
  const auto ray = camera->RayThrough(point);
  const auto distance = Plane().Intersect(ray);
  return distance ? std::optional(ray.At(*distance)) : std::nullopt;
}

void GridDrag::OnDrag(const Ptr<Gesture>& gesture) {
  if (gesture->Phase == GesturePhase::Started) {
    const auto origin = IsUsed() ? FindGround(gesture->StartPosition) : std::nullopt;
    if (IsUsed() && !origin) Logger(this).LogInfo("Couldn't get drag origin");
    running = origin ? gesture : nullptr;
    // Measured from the tile's centre, so that it takes half a tile to reach the next one in any direction.
    constexpr float half = GridSettings::TileSize / 2;
    dragOrigin = origin.value_or(glm::vec3(0)) - glm::vec3(half, 0, -half);
    lastMove = lastMoveX4 = {};
    markedStreet = 0;
  }
  if (gesture != running) return;
  if (gesture->Phase == GesturePhase::Ended) {
    running = nullptr;
    return;
  }
  // Moves in small steps, so that a fast drag skips no tile.
  constexpr float step = 9;
  const float length = glm::length(gesture->DeltaMove);
  for (float way = step; way < length; way += step) Follow(gesture->Position + gesture->DeltaMove * (way / length - 1));
  Follow(gesture->Position);
}

// The camera may keep moving while the finger is still.
void GridDrag::OnUpdate() {
  if (running && !StreetMode::IsRemoving) Follow(running->Position);
}

void GridDrag::Follow(glm::vec2 point) {
  if (StreetMode::IsRemoving) return MarkStreet(point);
  if (!IsUsed()) return;
  const auto screen = Widgets::GetScreenSize();
  const auto ground = FindGround(glm::clamp(point, screen * ScreenBorderSize, screen * (1 - ScreenBorderSize)));
  const auto offset = constructions::GridWorldConverter().ToGridOffset(ground.value_or(dragOrigin) - dragOrigin);
  if (offset != lastMove) Move(offset);
}

void GridDrag::Move(Vector2I offset) {
  const Vector2I even(offset.X / 2 * 2, offset.Y / 2 * 2);
  auto data = New<MovePositionData>();
  data->Move = offset - std::exchange(lastMove, offset);
  data->MoveX4 = even - std::exchange(lastMoveX4, even);
  if (StreetMode::IsDrawing)
    EventManager->QueueEvent(StreetBuildingEvent::MoveSelectedHandel, data);
  else
    EventManager->QueueEvent(PositioningAction::MovePosition, data);
}

void GridDrag::MarkStreet(glm::vec2 point) {
  const auto street = SelectOnTap::FindStreet(point);
  if (!street) return EventManager->QueueEvent(StreetDestroyBuilderEvent::DragFinish);
  if (std::exchange(markedStreet, street->EntityId) == street->EntityId) return;
  EventManager->QueueEvent(StreetDestroyBuilderEvent::MarkStreet, markedStreet);
  Logger(this).LogInfo("[GridDrag.DragOverStreet] mark street id: {0}", markedStreet);
}

}  // namespace vantor::positioning
