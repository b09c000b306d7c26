#include "game/Features/Positioning/Input/StartPositioningAction.h"

#include "engine/Graphics/Camera.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Contexts/ConstructionContext.h"
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/Features/Positioning/Data/Placing.h"
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Selection/Input/SelectOnTap.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/Visiting/Data/Visit.h"

namespace vantor::positioning {

using constructions::ConstructionContext;
using input::BlockEvent;
using selection::SelectOnTap;
using streetbuilder::StreetMode;

void StartPositioningAction::Init() { Listen(BlockEvent::BlockAllGestures, &StartPositioningAction::OnBlockAllGestures); }

bool StartPositioningAction::CanBeLifted(const ConstructionContext& construction) {
  const auto& demolition = construction.Demolish.Get();
  return !TypeIdComparator::IsStreet(construction.TypeId.Get()) && construction.IsSelectable && construction.IsMovable && demolition &&
         !demolition->Allowed;
}

void StartPositioningAction::OnLongPress(const Ptr<Gesture>& gesture) {
  if (isBlocked || visiting::Visit::IsOn || StreetMode::IsOn() || Placing::IsOn()) return;
  const auto construction = SelectOnTap::FindConstruction(SelectOnTap::FindTapped(gesture->StartPosition));
  if (!construction || construction->IsSelected || !CanBeLifted(*construction)) return;
  auto data = New<StartPositioningData>();
  data->EntityId = construction->EntityId;
  EventManager->QueueEvent(PositioningAction::StartPositioning, data);
}

void StartPositioningAction::OnSelect(const Ptr<Gesture>& gesture) {
  buttons = input::Block::Begin(EventManager, BlockEvent::BlockMultiplyButtonInput);
  const auto camera = Camera::GetMain();
  const int positionedEntityId = Placing::EntityId;
  if (!positionedEntityId || !camera) return;
  constexpr float reach = 1000;
  // The construction that is being placed may stand behind others.
  for (const auto& hit : Physics::CastRayAll(camera->RayThrough(gesture->StartPosition), reach, {Layers::Mask({"Selectable"})})) {
    const auto construction = SelectOnTap::FindConstruction(hit);
    if (construction && construction->EntityId == positionedEntityId)
      return EventManager->QueueEvent(PositioningEvent::SelectObject, positionedEntityId);
  }
}

}  // namespace vantor::positioning
