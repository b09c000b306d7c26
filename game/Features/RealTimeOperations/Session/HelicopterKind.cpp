#include "game/Features/RealTimeOperations/Session/HelicopterKind.h"

#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/UI/StatusIcons/StatusIcons.h"

namespace vantor::realtimeoperations {

using operations::RealTimeOperationEvent;

static bool IsInDanger(const Ptr<VantorGameObject>& target) {
  const auto person = As<Human>(target);
  return person && person->StatusIcon->ShowMDInfo && !person->GetHealthComponent()->IsBurried && !person->IsDrowning() &&
         !person->GetTransporter();
}

static bool MayExplode(const Ptr<VantorGameObject>& target) { return target->StatusIcon->ShowExplosionInfo; }

const HelicopterKind HelicopterKind::Rescue{.UnitType = "S_CAR_RH",
                                            .SetInteractable = RealTimeOperationEvent::SetSpecialUnitSRUInteractable,
                                            .Block = RealTimeOperationEvent::BlockSpecialUnitSRU,
                                            .Hide = RealTimeOperationEvent::HideSpecialUnitSRU,
                                            .TargetAnnounced = RealTimeOperationEvent::HighlightRescueHeli,
                                            .Pressed = RealTimeOperationEvent::SpecialUnitButtonRHClicked,
                                            .Used = RealTimeOperationEvent::UnitRescueHeliWasUse,
                                            .AnalyticsFeature = "verticopter.rescue_used",
                                            .NeedsIt = IsInDanger};

const HelicopterKind HelicopterKind::Fire{.UnitType = "S_CAR_LH",
                                          .SetInteractable = RealTimeOperationEvent::SetSpecialUnitSFUInteractable,
                                          .Block = RealTimeOperationEvent::BlockSpecialUnitSFU,
                                          .Hide = RealTimeOperationEvent::HideSpecialUnitSFU,
                                          .TargetAnnounced = RealTimeOperationEvent::HighlightFireHeli,
                                          .Pressed = RealTimeOperationEvent::SpecialUnitButtonFHClicked,
                                          .Used = RealTimeOperationEvent::UnitFireHeliWasUse,
                                          .AnalyticsFeature = "verticopter.fire_used",
                                          .NeedsIt = MayExplode};

const HelicopterKind* HelicopterKind::Find(const std::string& unitType) {
  for (const auto* kind : {&Rescue, &Fire})
    if (kind->UnitType == unitType) return kind;
  return nullptr;
}

}  // namespace vantor::realtimeoperations
