#include "game/Features/Building/Systems/BuildSystem.h"

#include "game/Audio/Events/AudioEvents.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/Logging/StopwatchSystem.h"
#include "game/Core/ServerTime.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Analytics/Events/AnalyticsEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Data/ConstructionEntity.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Constructions/Systems/ConstructionSystem.h"
#include "game/Features/Constructions/Utils/DescribeConstruction.h"
#include "game/Features/DecoBoost/Events/DecoBoostEvents.h"
#include "game/Features/Help/Events/HelpEvents.h"
#include "game/Features/Positioning/Data/GridRotationConversion.h"
#include "game/Features/Positioning/Systems/PositioningSystem.h"
#include "game/Features/Shop/Systems/ShopSystem.h"
#include "game/Features/Shop/Utils/ConsecutiveDecorationPlacement.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"
#include "game/Features/Tutorial/Events/TutorialEvents.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/UI/Events/MenuBarUIEvent.h"

namespace vantor::building {

using namespace constructions;
using backend::MessageErrorCodes;
using backend::constructions::FinishedAlready;
using positioning::PositioningEvent;
using tutorial::OneTimeHintEvents;

void BuildSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  RegularUpdateRate = .2f;
  Listen(BuildAction::BuildConstruction, &BuildSystem::OnBuildConstruction);
  Listen(BuildAction::FinishBuild, &BuildSystem::OnFinishBuild);
  Listen(ConstructionAction::ShowUpgradedIcon, &BuildSystem::OnNewsOfBuilding);
  EntityManager->RegisterComponentListeners<BuildComponent>(this, &BuildSystem::OnBuildComponentAdded,
                                                            &BuildSystem::OnBuildComponentRemoved);
}

void BuildSystem::DeInit() {
  EntityManager->RemoveComponentListeners<BuildComponent>(this);
  shop::ConsecutiveDecorationPlacement::Reset();
}

// --- Tracking builds

const BuildSystem::Building* BuildSystem::FindBuilding(int entityId) const {
  const auto found = std::ranges::find(buildings, entityId, &Building::EntityId);
  return found == buildings.end() ? nullptr : &*found;
}

static bool IsDue(const BuildComponent& build) {
  return build.FinishedTimestamp > 0 && ServerTime::GetSecondsUntil(build.FinishedTimestamp) == 0;
}

// Once the real construction exists, the temporary one is no longer needed.
void BuildSystem::OnBuildComponentAdded(int entityId, const Ptr<BuildComponent>& component) {
  buildings.push_back({entityId, component});
  const auto placed = EntityManager->GetComponent<TempEntityIdComponent>(entityId);
  EventManager->FireImmediately(PositioningEvent::ClearTemporaryPositionedObject, placed ? placed->EntityId : 0);
}

void BuildSystem::OnBuildComponentRemoved(int entityId, const Ptr<BuildComponent>&) {
  std::erase_if(buildings, [=](const Building& building) { return building.EntityId == entityId; });
}

// --- Building

static Ptr<core::TypeIdData> OfType(const std::string& typeId) {
  auto data = New<core::TypeIdData>();
  data->TypeID = typeId;
  return data;
}

static bool ChangesCredits(const std::string& typeId) {
  return TypeIdComparator::IsAntennaOrStatue(typeId) || TypeIdComparator::IsDepot(typeId);
}

void BuildSystem::OnBuildConstruction(const Ptr<BuildConstructionData>& data) {
  core::StopwatchSystem::Go("Build construction");
  data->TempEntityId = positioning::PositioningSystem::KeepUntilAnswered();
  shop::ConsecutiveDecorationPlacement::OfferNextPiece(*EventManager, data->Position, data->TypeId);
  if (TypeIdComparator::IsDecoration(data->TypeId)) EventManager->QueueEvent(audio::SoundEffectEvents::PlacedDecorationObject);

  const auto checkPrice = [=](const auto& purchase) {
    if (data->CreditsCost == 0) return purchase->Agree();
    shop::ShopSystem::Instance->CheckPrice(data->TypeId, data->CreditsCost, purchase);
  };
  Do(
      {.Name = "build " + data->ToText(),
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_BUILD,
       .Refusals = backend::Deed::Shortages,
       .Undo = [=, this] { OnBuildRefused(*data); },
       .IsPaid = !TypeIdComparator::IsStreet(data->TypeId),
       .Payment = data,
       .CheckPrice = checkPrice},
      [=, this](const auto& onDone, const auto& onError) {
        Backend->Constructions->Build(data->TypeId, data->Position, data->Rotation, data->BuildItems, data->UseEmeralds, onDone, onError);
      },
      &BuildSystem::OnBuilt, data);
  EventManager->QueueEvent(ui::MenuBarUIEvent::ShowUI);
}

void BuildSystem::OnBuilt(const Ptr<BuildConstructionData>& data, const Ptr<BuildResponseData>& answer) {
  const std::string& typeId = data->TypeId;
  if (!answer->HasBuildItems()) {
    Logger(this).LogError("[BuildSystem.OnServerBuildConstruction] response.BuildItems is null or empty");
    return OnBuildRefused(*data);
  }
  for (const auto& item : answer->BuildItems) AddConstruction(*data, item);
  core::StopwatchSystem::Stop("Build construction");

  EventManager->QueueEvent(analytics::AnalyticsEvents::ConstructionStarted, typeId);
  OnBuildAnswered(typeId);
  if (ChangesCredits(typeId)) EventManager->FireImmediately(decoboost::DecoBoostEvent::RequestDepotCredits, New<core::EntityIdData>());
  Logger(this).LogInfo("[PositioningSystem.OnConfirmPositioning] placed {0}", typeId);
}

// A building is always announced when it is finished, for its vehicles and its income, even if the server lets it be built in no time.
void BuildSystem::AddConstruction(const BuildConstructionData& data, const BuildItemResponseData& item) {
  const bool takesTime = item.BuildTime > 0 || TypeIdComparator::IsBuilding(data.TypeId);
  const int64_t finished = takesTime ? ServerTime::UnixMilliTimestamp() + static_cast<int64_t>(item.BuildTime * 1000) : 0;
  const auto construction = DescribeConstruction(data.TypeId, item.ConstructionId, {item.PositionX, item.PositionY},
                                                 positioning::GridRotationConversion::FromBackendString(item.Rotation), takesTime ? 0 : 1);
  construction->Configuration->SetValue(AttributeKey<&BuildComponent::FinishedTimestamp>(), Value(finished));
  construction->Configuration->SetValue(AttributeKey<&TempEntityIdComponent::EntityId>(), data.TempEntityId);
  EventManager->QueueEvent(ConstructionAction::AddConstruction, construction);
  EventManager->QueueEvent(BuildEvent::ConstructionStarted, item.ConstructionId);
}

// Called on success and on failure.
void BuildSystem::OnBuildAnswered(const std::string& typeId) {
  EventManager->QueueEvent(streetbuilder::StreetBuildingEvent::APICallRequest, OfType(typeId));
  EventManager->FireImmediately(BuildEvent::StartBuildServerResponseReceived, OfType(typeId));
}

// What was placed vanishes again.
void BuildSystem::OnBuildRefused(const BuildConstructionData& data) {
  OnBuildAnswered(data.TypeId);
  EventManager->FireImmediately(BuildEvent::ConstructionRefused, OfType(data.TypeId));
  EventManager->FireImmediately(PositioningEvent::ClearTemporaryPositionedObject, data.TempEntityId);
}

// --- Finishing

void BuildSystem::OnRegularSystemUpdate(float) {
  for (size_t i = 0; i < buildings.size(); ++i)
    if (IsDue(*buildings[i].BuildComponent)) FinishNow(buildings[i]);
}

void BuildSystem::FinishNow(Building building) {
  building.BuildComponent->FinishedTimestamp = 0;
  if (visiting::Visit::IsOn) return ConstructionSystem::Instance->ShowLevel(building.EntityId, 1);
  OnBuildFinished(building.EntityId);
  EventManager->QueueEvent(BuildEvent::ConstructionRealyFinished, building.EntityId);
}

void BuildSystem::OnBuildFinished(int entityId) {
  EventManager->QueueEvent(BuildEvent::ConstructionFinished, entityId);
  if (ConstructionSystem::ConstructionsInitialized) EventManager->QueueEvent(help::HelpAction::UpdateHelp);
  const auto typeId = GetTypeId(*EntityManager, entityId);
  if (ChangesCredits(typeId))
    EventManager->FireImmediately(decoboost::DecoBoostEvent::RequestDepotCredits, New<core::EntityIdData>(entityId));
}

// Also if it was finished while the game was closed, or during a visit.
void BuildSystem::OnNewsOfBuilding(int entityId) {
  const auto typeId = GetTypeId(*EntityManager, entityId);
  if (TypeIdComparator::IsDevCenter(typeId)) EventManager->QueueEvent(OneTimeHintEvents::UpgradeUnit);
  if (typeId == "B_DEPOT_T_CAR_IG") EventManager->QueueEvent(OneTimeHintEvents::FirstEngineer);
}

void BuildSystem::OnFinishBuild(const Ptr<core::EntityIdData>& data) {
  const auto* building = FindBuilding(data->EntityId);
  if (!building) return Logger(this).LogWarning("No building found with id '{0}'.", data->EntityId);
  if (ServerTime::GetSecondsUntil(building->BuildComponent->FinishedTimestamp) == 0)
    return Logger(this).LogWarning("Building with id '{0}' is already built.", data->EntityId);

  Logger(this).LogInfo("<color=orange>Bought Building: {0}</color>", GetTypeId(*EntityManager, data->EntityId));
  EventManager->QueueEvent(BuildEvent::FinishingBuild, data->EntityId);
  EventManager->FireImmediately(BuildEvent::FinishBuildServerRequestSent);
  const auto onAnswered = [=, this] {
    EventManager->FireImmediately(BuildEvent::FinishBuildServerResponseReceived, New<core::EntityIdData>(data->EntityId));
  };
  const int constructionId = GetConstructionId(*EntityManager, data->EntityId);
  Do(
      {.Name = "finish construction " + std::to_string(constructionId),
       .ErrorCode = MessageErrorCodes::BACKEND_HQ_FINISH,
       .Refusals = {{FinishedAlready, ""}, {"3", backend::Deed::NotAffordable}},
       .Undo = onAnswered,
       .IsPaid = true,
       .CheckPrice = Then(&BuildSystem::CheckWork, data->EntityId, constructionId)},
      [=, this](const auto& onDone, const auto& onError) { Backend->Constructions->FinishBuild(constructionId, onDone, onError); },
      [=, this](const Ptr<FinishBuildResponseData>& answer) {
        OnFinishedEarly(data->EntityId, *answer);
        onAnswered();
      });
}

// Another device may have gone on to the first upgrade.
void BuildSystem::CheckWork(int entityId, int constructionId, const Ptr<backend::Purchase>& purchase) {
  const auto onRead = [=, this](const Ptr<backend::constructions::FindAllResponseData>& hq) {
    if (!purchase->IsWaiting()) return;
    const auto found = hq->Constructions.find(constructionId);
    if (found == hq->Constructions.end() || found->second->Level == 0) return purchase->Agree();
    const auto* building = FindBuilding(entityId);
    if (building && building->BuildComponent->FinishedTimestamp > 0) FinishNow(*building);
    const auto* reason = found->second->BuildTime > 0 ? backend::Deed::DoneElsewhere : FinishedAlready;
    purchase->Refuse(New<backend::ErrorResponseData>(reason, "It is finished by now."));
  };
  Backend->Constructions->FindAll(Then(onRead), purchase->WhenRefused(), false);
}

void BuildSystem::OnFinishedEarly(int entityId, const FinishBuildResponseData& answer) {
  const auto* building = FindBuilding(entityId);
  if (!building) return Logger(this).LogWarning("No building found with construction id '{0}'.", answer.ConstructionId);
  if (building->BuildComponent->FinishedTimestamp > 0) FinishNow(*building);  // the timer may have been faster than the answer
  auto bought = New<analytics::AnalyticsConstructionBoughtData>();
  bought->typeId = GetTypeId(*EntityManager, entityId);
  bought->emeraldsPaid = answer.EmeraldsPaid;
  EventManager->QueueEvent(analytics::AnalyticsEvents::ConstructionBought, bought);
}

}  // namespace vantor::building
