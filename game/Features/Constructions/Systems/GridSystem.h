#pragma once
#include "engine/Scene/Routine.h"
#include "game/Backend/BackendSystem.h"

namespace vantor::constructions {

// Loads the scene of the HQ map, and says how large the map is.
class GridSystem : public BackendSystem {
 public:
  static constexpr const char* BackgroundMap = "converted_map_hq";

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(GridSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnBackgroundSceneLoading();
  void OnSceneLoadedFromEvent();
  static Routine LoadMap(Ptr<core::EventManager> events, EventWith<> whenLoaded);
};

}  // namespace vantor::constructions
