#pragma once
#include <functional>

#include "engine/Core/Geometry.h"
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {
class Scene;
}

namespace vantor::realtimeoperations {

struct EventGroup;

// Loads the part of a map that one event group needs: the base scene, and what the grid boxes hold near the event's area.
class MapAssembly : public Object {
 public:
  // How far the scenery reaches beyond the area in which the camera moves. The camera looks towards +x and -z.
  struct Margins {
    float XLeft, XRight, ZTop, ZBottom;  // on the sides +x, -x, -z, +z

    Bounds Widen(const Bounds& area) const { return {area.Min - glm::vec3(XRight, 0, ZTop), area.Max + glm::vec3(XLeft, 0, ZBottom)}; }
  };
  static constexpr Margins BorderMargins{56, 16, 56, 2}, BorderFogMargins{28, 8, 28, 2};
  static constexpr const char* EventAreaName = "Event Area";
  static constexpr const char* AmbientPersonsName = "AMBIENT PERSONS";

  MapAssembly(std::string mapName, std::string eventGroupName);

  Routine Load(std::function<void(float)> onProgress);
  const std::string& GetError() const { return error; }  // empty unless the load failed
  bool IsConvertedMap() const;                           // one whole scene, not cut into grid boxes

  void StageEvent(const std::string& eventId) const;  // adds its persons, wrecks, props and weather, if the site has a staging for it
  void DestroyStreetsOutside() const;
  static void AdjustCivilPaths();
  static Ptr<EventGroup> FindEventGroup(std::string_view name);  // the first in the scene, or null

 private:
  Routine LoadScene(std::string name, bool isMain);
  Bounds GetBorderBounds(bool considerBorderFog) const;
  std::vector<std::string> GetNeededGridBoxes() const;
  void MergeGridGroups() const;
  void MoveEventGroupChildren(const Bounds& box) const;

  std::string mapName, eventGroupName;
  std::vector<Ptr<Scene>> boxScenes;
  std::optional<Bounds> eventArea;
  std::string error;
};

}  // namespace vantor::realtimeoperations
