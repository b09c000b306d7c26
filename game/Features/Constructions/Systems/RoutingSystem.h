#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Core/GameSystem.h"
#include "game/Features/Constructions/Components/RoutingComponents.h"

namespace vantor::constructions {

// Finds out which doors are connected to the map's exit by street, and sends vehicles along that route.
class RoutingSystem : public core::GameSystemSingleton<RoutingSystem> {
 public:
  using Streets = List<Ptr<Street>>;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  bool LeadsToExit(int streetId) const { return !FindReversedLaneToExit(*streets, streetId).empty(); }
  // The shortest route from a street piece to the map's exit, as list indices from the exit backwards; empty if there is none.
  static std::vector<int> FindReversedLaneToExit(const Streets& streets, int firstStreetId);
  FIELDS(RoutingSystem, BASE(GameSystem))

 private:
  void OnConstructionRemoved();
  void OnStreetsUpdated();
  void OnRequestAllConnectedToExit();
  std::vector<int> GetBuildingsWithDoor() const;
  bool FindWay(int entityId) const;  // also stores the route on the building

  void OnAutoMissionStarted(int missionEntityId);
  void OnVisitingPlayer();
  std::vector<glm::vec3> GetPathOut(int depotEntityId, const SceneObject& depot, const std::string& unitTypeId) const;

  Ptr<Streets> streets = New<Streets>();
  bool hasMapExit = false;  // a street piece lies on the exit
};

}  // namespace vantor::constructions
