#pragma once
#include "engine/Scene/SceneObject.h"
#include "game/Core/GameSystem.h"
#include "game/Features/Constructions/Components/RoutingComponents.h"

namespace vantor::constructions {

// Finds out which doors lead by street to the map's exit, and lets vehicles leave on that way.
class RoutingSystem : public core::GameSystem {
 public:
  using Streets = List<Ptr<Street>>;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  // The shortest way from a street piece to one at the map's exit, as places in the list from the exit back. Empty: there is none.
  static std::vector<int> FindReversedLaneToExit(const Streets& streets, int firstStreetId);
  FIELDS(RoutingSystem, BASE(GameSystem))

 private:
  void OnConstructionRemoved();
  void OnStreetsUpdated();
  void OnRequestAllConnectedToExit();
  std::vector<int> GetBuildingsWithDoor() const;
  bool FindWay(int entityId) const;  // and keeps it on the building

  void OnAutoMissionStarted(int missionEntityId);
  std::vector<glm::vec3> GetPathOut(int depotEntityId, const SceneObject& depot, const std::string& unitTypeId) const;

  Ptr<Streets> streets = New<Streets>();
  bool hasMapExit = false;  // one of them lies there
};

}  // namespace vantor::constructions
