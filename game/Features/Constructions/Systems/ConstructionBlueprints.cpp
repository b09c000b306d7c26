#include "game/Features/Constructions/Systems/ConstructionBlueprints.h"

#include "engine/Graphics/ModelLibrary.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/ConstructionTypes/TileList.h"
#include "game/Backend/DecoBoost/IBackendDecoBoost.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Constructions/Data/TypeIds.h"
#include "game/Features/Constructions/Utils/ExitTilesInformation.h"
#include "game/Features/DecoBoost/Components/DecoBoostComponent.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Locking/Components/LockComponents.h"
#include "game/Features/Research/Components/ResearchComponents.h"
#include "game/Features/Units/Components/UnitComponents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Contexts/UnlockedFeatureContext.h"

namespace vantor::constructions {

using namespace locking;
using namespace upgrading;
using core::Blueprint;
using decoboost::DecoBoostComponent;
using demolishing::DemolitionComponent;

static Ptr<List<Vector2I>> Share(const std::vector<Vector2I>& tiles) { return New<List<Vector2I>>(tiles.begin(), tiles.end()); }

void ConstructionBlueprints::Init() {
  constructionBlueprint
      ->AddComponentTypes<TypeComponent, building::TempEntityIdComponent, ShapeComponent, PositionComponent, RotationComponent,
                          ConstructionComponent, ConstructionLevelComponent, ConstructionCreditComponent, building::BuildComponent,
                          VisualizationComponent, inventory::StorableComponent, UniqueComponent, StreetComponent, ExitComponent>();
  EntityManager->BlueprintManager->AddBlueprint(ConstructionBlueprintId, constructionBlueprint);
  Listen(ConstructionAction::InitConstructionTypes, &ConstructionBlueprints::OnInitConstructionTypes);
}

void ConstructionBlueprints::OnInitConstructionTypes() {
  const auto& backend = BaseSystem->Backend;
  backend->ConstructionTypes->Init(Guarded(this, [this] { OnTypesLoaded(); }),
                                   backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_REGISTRY));
}

void ConstructionBlueprints::OnTypesLoaded() {
  const auto& blueprints = EntityManager->BlueprintManager;
  for (const auto& type : BaseSystem->Backend->ConstructionTypes->GetAllConstructionTypes()) {
    blueprints->RemoveBlueprint(type->TypeId);
    blueprints->AddBlueprint(type->TypeId, CreateBlueprint(*type));
  }
  const auto& types = BaseSystem->Backend->ConstructionTypes->GetConstructionTypes();
  auto data = New<ConstructionTypesInitializedData>();
  data->ConstructionTypes = New<List<Ptr<ServerConstructionType>>>(types.begin(), types.end());
  EventManager->QueueEvent(ConstructionEvent::ConstructionTypesInitialized, data);
}

// It keeps the ground that its model covers.
bool ConstructionBlueprints::AddUnlisted(const std::string& typeId) const {
  const auto& models = engine::ModelLibrary::Shared();
  const auto model = typeId + "_1";
  if (!models.Has(model)) return false;
  const auto type = New<ServerConstructionType>();
  type->TypeId = typeId;
  const auto size = models.GetFootprint(model);
  for (int y = 0; y < size.y; ++y)
    for (int x = 0; x < size.x; ++x) type->Tiles.emplace_back(x, y);
  EntityManager->BlueprintManager->AddBlueprint(typeId, CreateBlueprint(*type));
  return true;
}

Ptr<Blueprint> ConstructionBlueprints::CreateBlueprint(const ServerConstructionType& type) const {
  auto blueprint = New<Blueprint>();
  blueprint->Parent = constructionBlueprint;
  if (TypeIdComparator::IsDepot(type.TypeId)) blueprint->AddComponentTypes<units::UnitProviderComponent>();
  if (type.TypeId == BaseSystem->Backend->ConstructionTypes->GetResearchTypeId()) {
    blueprint->AddComponentTypes<research::ResearchComponent>();
  }
  const auto& table = blueprint->AttributeTable;
  if (const auto* exit = ExitTilesInformation::Find(type.TypeId)) {
    table->SetValue(AttributeKey<&ExitComponent::HasAnExit>(), true);
    table->SetValue(AttributeKey<&ExitComponent::ExitTilesList>(), Share(exit->ExitTiles));
  }
  table->SetValue(AttributeKey<&ShapeComponent::Tiles>(), Share(type.Tiles));
  table->SetValue(AttributeKey<&TypeComponent::TypeId>(), type.TypeId);
  table->SetValue(AttributeKey<&VisualizationComponent::Visualization>(), type.TypeId);
  table->SetValue(AttributeKey<&inventory::StorableComponent::CanBeStored>(), type.CanBeStored);
  table->SetValue(AttributeKey<&UniqueComponent::Unique>(), type.Unique);
  table->SetValue(AttributeKey<&RotationComponent::Rotation>(), GridRotation::South);
  if (type.Demolition.AllowDemolition) AddDemolition(*blueprint, type);
  AddDecoBoost(*blueprint, type.TypeId);
  return blueprint;
}

void ConstructionBlueprints::AddDemolition(Blueprint& blueprint, const ServerConstructionType& type) const {
  const auto& demolition = type.Demolition;
  const auto& table = blueprint.AttributeTable;
  blueprint.AddComponentTypes<DemolitionComponent>();
  table->SetValue(AttributeKey<&DemolitionComponent::CreditsCost>(), demolition.DemolitionCostCr);
  table->SetValue(AttributeKey<&DemolitionComponent::TYPCost>(), demolition.DemolitionCostTYP);
  table->SetValue(AttributeKey<&DemolitionComponent::REPCost>(), demolition.DemolitionCostREP);
  table->SetValue(AttributeKey<&DemolitionComponent::EMeraldsCost>(), demolition.DemolitionCostEm);
  table->SetValue(AttributeKey<&DemolitionComponent::DemolitionTime>(), static_cast<float>(demolition.DemolitionTime));
  if (demolition.DemolishableFromHqLevel <= 1) return;

  auto lock = New<Blueprint>();
  lock->AddComponentTypes<LockableComponent, LockedByConstructionLevelComponent>();
  lock->AttributeTable->SetValue(AttributeKey<&LockedByConstructionLevelComponent::ConstructionTypeId>(),
                                 BaseSystem->Backend->ConstructionTypes->GetHeadquarterTypeId());
  lock->AttributeTable->SetValue(AttributeKey<&LockedByConstructionLevelComponent::RequiredLevel>(), demolition.DemolishableFromHqLevel);
  table->SetValue(AttributeKey<&DemolitionComponent::ConditionEntityId>(), EntityManager->CreateEntity(lock));
}

void ConstructionBlueprints::AddDecoBoost(Blueprint& blueprint, const std::string& typeId) const {
  const auto response = BaseSystem->Backend->DecoBoost->GetDecoBoost(typeId);
  if (!response || response->Boosts.empty()) return;
  const auto& boost = response->Boosts.front();
  const auto tiles = backend::constructiontypes::ConvertToTileList(boost.ObjectShape);
  const auto& table = blueprint.AttributeTable;
  blueprint.AddComponentTypes<DecoBoostComponent>();
  table->SetValue(AttributeKey<&DecoBoostComponent::OriginalTiles>(), Share(tiles));
  table->SetValue(AttributeKey<&DecoBoostComponent::Tiles>(), Share(tiles));
  table->SetValue(AttributeKey<&DecoBoostComponent::EntireMap>(), boost.ObjectShape.empty());
  table->SetValue(AttributeKey<&DecoBoostComponent::XOffset>(), boost.XOffset);
  table->SetValue(AttributeKey<&DecoBoostComponent::YOffset>(), boost.YOffset);
  table->SetValue(AttributeKey<&DecoBoostComponent::CreditsGainFactor>(), boost.CreditsGainFactor);
  table->SetValue(AttributeKey<&DecoBoostComponent::CreditsCapacityFactor>(), boost.CreditsCapacityFactor);
}

void ConstructionBlueprints::CreateUpgradeEntities() {
  auto upgrade = New<Blueprint>();
  upgrade->AddComponentTypes<ConstructionUpgradeComponent, LockableComponent, LockedByPlayerLevelComponent,
                             LockedByConstructionLevelComponent, ConstructionUpgradeUnlockedFeaturesComponent>();
  for (const auto& type : BaseSystem->Backend->ConstructionTypes->GetConstructionTypes()) {
    auto& levels = constructionLevels[type->TypeId];
    levels.clear();
    for (const auto& level : type->Levels) {
      auto table = New<core::AttributeTable>();
      table->SetValue(AttributeKey<&LockedByPlayerLevelComponent::RequiredLevel>(), level.RequiredPlayerLevel);
      table->SetValue(AttributeKey<&LockedByConstructionLevelComponent::ConstructionTypeId>(), level.RequiredConstruction);
      table->SetValue(AttributeKey<&LockedByConstructionLevelComponent::RequiredLevel>(), level.RequiredConstructionLevel);
      table->SetValue(AttributeKey<&ConstructionUpgradeComponent::Cost>(), level.Cost);
      table->SetValue(AttributeKey<&ConstructionUpgradeComponent::TYPCost>(), level.TYPCost);
      table->SetValue(AttributeKey<&ConstructionUpgradeComponent::REPCost>(), level.REPCost);
      table->SetValue(AttributeKey<&ConstructionUpgradeComponent::Duration>(), level.Duration);
      levels.push_back(EntityManager->CreateEntity(upgrade, table));
    }
  }
  auto data = New<ConstructionLevelsInitializedData>();
  data->ConstructionLevels = constructionLevels;
  EventManager->QueueEvent(ConstructionEvent::ConstructionLevelsInitialized, data);
}

}  // namespace vantor::constructions
