#pragma once
#include "engine/Scene/Routine.h"
#include "game/Backend/BackendSystem.h"
#include "game/Core/PerGame.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/Visiting/Events/VisitingEventData.h"

namespace vantor::research {
struct ResearchComponent;
}

namespace vantor::constructions {

class ConstructionBlueprints;
class StreetConnections;

// One construction on the map.
struct Construction {
  int EntityId = 0;
  std::string TypeId;
  Ptr<ConstructionComponent> constructionComponent;
};

// The constructions of the HQ map: loads the player's, adds and removes single ones, and shows the HQ of a visited player.
class ConstructionSystem : public BackendSystemSingleton<ConstructionSystem> {
 public:
  static inline PerGame<bool> ConstructionsInitialized{false};  // the first load is done
  Ptr<StreetConnections> Streets;

  ConstructionSystem();
  ~ConstructionSystem() override;

  // In order of creation, without street pieces.
  const std::vector<Construction>& GetConstructions() const { return constructions; }
  const std::vector<Construction>& GetStreets() const { return streets; }
  // The first match, or null.
  const Construction* GetConstruction(int entityId) const;
  const Construction* GetConstruction(const std::string& typeId) const;
  const Construction* GetStreetConstruction(int entityId) const;
  bool HasConstruction(const std::string& typeId) const { return GetConstruction(typeId) != nullptr; }
  bool HasAntennaOrStatue() const;  // event tents don't count
  // For a visited HQ, where work ends before the visitor's eyes and nothing else follows from it.
  void ShowLevel(int entityId, int level);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void DeInit() override;
  FIELDS(ConstructionSystem, BASE(BackendSystem))

 private:
  using ServerConstruction = backend::constructions::ServerConstruction;
  using ServerConstructions = std::vector<Ptr<ServerConstruction>>;

  void OnInitConstructions();
  void CreateAll(const std::map<int, Ptr<ServerConstruction>>& found);
  void OnAddConstruction(const Ptr<AddConstructionData>& data);
  void OnStoreConstruction(const Ptr<StoreConstructionData>& data) { Remove(data->EntityId); }
  void OnDemolished(const Ptr<demolishing::DemolishData>& data) { Remove(data->EntityId); }
  void OnConstructionUpgraded(int entityId);
  void OnFindFreeSpawnPosition();

  void OnVisitingPlayer();
  void OnPlayerVisited(const Ptr<visiting::PlayerVisitedData>& data) { Rebuild(data->Constructions); }
  void OnPlayerLeft(const Ptr<visiting::PlayerLeftData>& data) { Rebuild(data->Constructions); }
  void Rebuild(const ServerConstructions& others);
  static Routine CreateStepwise(Ref<ConstructionSystem> self, ServerConstructions others);
  void FinishRebuilding();
  void AnnounceWorkFinishedMeanwhile();

  Ptr<core::IAttributeTable> Configure(int serverId, const ServerConstruction& construction) const;
  int Create(const std::string& typeId, const Ptr<core::IAttributeTable>& configuration);  // 0 for an unknown type
  void KeepResearch(int entityId);
  void Remove(int entityId);
  void Clear(std::vector<Construction>& list);

  std::vector<Construction> constructions, streets;
  std::vector<Ptr<core::SubSystem<ConstructionSystem>>> parts;
  Ptr<ConstructionBlueprints> blueprints;
  Ptr<research::ResearchComponent> savedResearchComponent;  // running research outlives a visit
  Ptr<engine::RoutineTask> rebuilding;
  std::map<int, int> levelsBeforeVisit;  // of the player's own constructions, by the server's id
};

}  // namespace vantor::constructions
