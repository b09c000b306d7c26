#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/Constructions/ServerConstruction.h"

namespace vantor::backend::constructionareas {

struct PresetBuildingData : Object {
  std::string Identifier;
  std::string Rotation;
  int X = 0;
  int Y = 0;
  FIELDS(PresetBuildingData, KEY(Identifier, "identifier"), KEY(Rotation, "rotation"), KEY(X, "x_coordinate"), KEY(Y, "y_coordinate"))
};

// What stands on every new player's map: the game registry's "presets".
struct PresetsData : Object {
  std::vector<PresetBuildingData> Buildings;
  FIELDS(PresetsData, KEY(Buildings, "buildings"))
};

// The areas that players clear one after another to gain building land.
class IBackendConstructionAreas : public Object {
 public:
  using Constructions = std::map<int, Ptr<constructions::ServerConstruction>>;

  virtual int GetInitialUnlockedConstructionAreaCount() const = 0;
  // The HQ's buildings as Init read them, by server id; saves the HQ's loading a second request.
  virtual const Constructions& GetInitialServerConstructions() const = 0;
  virtual void SetInitialServerConstructions(Constructions constructions) = 0;
  // One of these must be cleared before the area; empty if it touches building land already.
  virtual std::set<std::string> GetLockingNeighbors(const std::string& typeId) const = 0;
  virtual void Init(OnSuccess<> onSuccess, OnError onError) = 0;
  virtual bool IsConstructionArea(const std::string& typeId) const = 0;
};

}  // namespace vantor::backend::constructionareas
