#include "game/Features/RealTimeOperations/Game/MapAssembly.h"

#include "engine/Graphics/Model.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Resources.h"
#include "game/Camera/BoundsVolume.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Markers/GridEdgeObjectSet.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Shell/Quality/QualityManager.h"

namespace vantor::realtimeoperations {

namespace {

constexpr std::string_view ConvertedMaps[] = {"converted_pvp01", "converted_pvp02"};
constexpr const char* GridBoxesName = "Grid Boxes";
constexpr const char* TargetsName = "Targets";  // below an event group, at the origin of its site
constexpr float BorderHeight = 100;

// The opening cutscene of this group flies over these boxes.
constexpr std::string_view TouringEventGroup = "Tutorial_01";
constexpr std::string_view TouredBoxes[] = {"0_0", "1_0", "2_0", "3_0", "0_1", "1_1", "2_1", "3_1", "4_1", "5_1",
                                            "1_2", "2_2", "3_2", "4_2", "5_2", "1_3", "2_3", "3_3", "4_3", "5_3"};

// A copy, so that the caller may move or destroy them.
std::vector<Ptr<SceneObject>> LastFirst(const std::vector<Ptr<SceneObject>>& objects) { return {objects.rbegin(), objects.rend()}; }

void DestroyObjectNamed(std::string_view name) {
  if (const auto object = World::FindObject(name, true)) object->DestroyNow();
}

bool IsOutsideBox(const SceneObject& object, const Bounds& box) {
  const auto hasExtent = [](const Bounds& bounds) { return bounds.Size() != glm::vec3(0); };
  if (const auto model = object.Get<Model>(); model && hasExtent(model->GetBounds())) return !model->GetBounds().Overlaps(box);
  if (const auto collider = object.Get<BoxCollider>(); collider && hasExtent(collider->GetBounds()))
    return !collider->GetBounds().Overlaps(box);
  return !box.Contains(object.GetPosition());
}

bool IsOutsideBoxWithAllChildren(const SceneObject& object, const Bounds& box) {
  return IsOutsideBox(object, box) &&
         std::ranges::all_of(object.GetChildren(), [&](const auto& child) { return IsOutsideBoxWithAllChildren(*child, box); });
}

// Destroys the branches that lie wholly outside the box, and returns whether the whole tree does.
bool PruneOutsideBox(const SceneObject& object, const Bounds& box) {
  if (object.Tag == "Inseperable") return IsOutsideBoxWithAllChildren(object, box);
  for (const auto& child : LastFirst(object.GetChildren()))
    if (PruneOutsideBox(*child, box)) child->DestroyNow();
  return object.GetChildren().empty() && IsOutsideBox(object, box);
}

bool IsMeshIntersecting(const SceneObject& object, const Bounds& box) {
  return std::ranges::any_of(object.GetAllBelow<Model>(true), [&](const auto& model) { return model->GetBounds().Overlaps(box); });
}

template <class Move>
void EmptyContainers(std::string_view tag, Move move) {
  for (const auto& container : LastFirst(World::FindTagged(tag))) {
    for (const auto& child : LastFirst(container->GetChildren())) move(child);
    if (container->GetChildren().empty()) container->DestroyNow();
  }
}

void MoveGridMapChildren(const std::string& tag, const Bounds& box) {
  const auto root = SceneObject::Create(tag);
  EmptyContainers(tag, [&](const Ptr<SceneObject>& child) {
    if (!PruneOutsideBox(*child, box)) child->SetParent(root);
  });
}

}  // namespace

MapAssembly::MapAssembly(std::string mapName, std::string eventGroupName)
    : mapName(std::move(mapName)), eventGroupName(std::move(eventGroupName)) {}

bool MapAssembly::IsConvertedMap() const { return Device::Current().IsDevelopmentBuild && std::ranges::count(ConvertedMaps, mapName) > 0; }

Ptr<EventGroup> MapAssembly::FindEventGroup(std::string_view name) {
  for (const auto& group : World::FindAll<EventGroup>())
    if (group->Name == name) return group;
  return nullptr;
}

Routine MapAssembly::Load(std::function<void(float)> onProgress) {
  co_await LoadScene(IsConvertedMap() ? mapName : mapName + "_BaseScene", true);
  if (!error.empty() || IsConvertedMap()) co_return;

  const auto group = FindEventGroup(eventGroupName);
  if (!group) {
    error = "The map " + mapName + " has no event group '" + eventGroupName + "'.";
    co_return;
  }
  if (const auto area = group->GetObject().FindPath(EventAreaName); area && area->Get<camera::BoundsVolume>())
    eventArea = area->Get<camera::BoundsVolume>()->GetBounds();
  else
    Logger(this).LogError("Editor | No Event Area found");

  const auto boxes = GetNeededGridBoxes();
  for (size_t i = 0; i < boxes.size() && error.empty(); ++i) {
    onProgress(float(i) / float(boxes.size()));
    co_await LoadScene(mapName + "_" + boxes[i], false);
  }
  MergeGridGroups();
  for (const auto& scene : std::exchange(boxScenes, {})) World::Unload(scene);
  DestroyObjectNamed(GridEdgeObjectSet::ObjectName);
  DestroyObjectNamed(GridBoxesName);
}

Routine MapAssembly::LoadScene(std::string name, bool isMain) {
  const auto load = World::Load(name, isMain ? LoadMode::Single : LoadMode::Additive);
  co_await load;
  if (!load->Result)
    error = "The scene " + name + " could not be loaded.";
  else if (!isMain)
    boxScenes.push_back(load->Result);
}

Bounds MapAssembly::GetBorderBounds(bool considerBorderFog) const {
  constexpr float Endless = std::numeric_limits<float>::max();
  if (!eventArea) return Bounds::Around(glm::vec3(0), {Endless, BorderHeight, Endless});
  const bool hasFog = considerBorderFog && shell::QualityManager::GetSetting().BorderFog;
  auto box = (hasFog ? BorderFogMargins : BorderMargins).Widen(*eventArea);
  // The area hangs at the camera's height, but the ground always belongs to the box.
  box.Min.y = std::min(eventArea->Centre().y - BorderHeight / 2, 0.f);
  box.Max.y = eventArea->Centre().y + BorderHeight / 2;
  return box;
}

std::vector<std::string> MapAssembly::GetNeededGridBoxes() const {
  const auto markers = World::FindObject(GridBoxesName);
  if (!markers) return {};
  const auto border = GetBorderBounds(false);
  std::vector<std::string> names;
  for (const auto& marker : markers->GetChildren()) {
    const auto collider = marker->Get<BoxCollider>();
    const bool isToured = eventGroupName == TouringEventGroup &&
                          std::ranges::any_of(TouredBoxes, [&](auto box) { return marker->Name == "Grid Box " + std::string(box); });
    if (isToured || (collider && collider->GetBounds().Overlaps(border))) names.push_back(marker->Name);
  }
  return names;
}

void MapAssembly::MergeGridGroups() const {
  const auto box = GetBorderBounds(true);
  for (const char* tag : {"GFX", "BORDER AREA", AmbientPersonsName}) MoveGridMapChildren(tag, box);
  MoveEventGroupChildren(box);
}

void MapAssembly::MoveEventGroupChildren(const Bounds& box) const {
  std::vector<Ptr<EventGroup>> groups;
  if (const auto parent = World::FindObject("Event Groups"))
    for (const auto& child : LastFirst(parent->GetChildren()))
      if (const auto group = child->Get<EventGroup>()) groups.push_back(group);

  EmptyContainers("Event Group Children", [&](const Ptr<SceneObject>& child) {
    if (const auto identity = child->Get<HirachyInformation>())
      for (const auto& group : groups)
        if (std::erase(group->ChildIds, identity->id) > 0) return child->SetParent(&group->GetObject());
    child->DestroyNow();
  });
  for (const auto& group : groups)
    if (group->Name != eventGroupName && PruneOutsideBox(group->GetObject(), box)) group->GetObject().DestroyNow();
}

void MapAssembly::StageEvent(const std::string& eventId) const {
  const auto name = "events/" + eventGroupName + "/" + eventId;
  if (!Resources::Exists("templates/" + name + ".xml")) return;
  const auto staging = World::Instantiate(name, FindEventGroup(eventGroupName)->GetObject().FindPath(TargetsName));
  for (const auto& removed : staging->GetAllBelow<RemovedScenery>(true))
    for (const auto& object : removed->Names) DestroyObjectNamed(object);
}

void MapAssembly::DestroyStreetsOutside() const {
  const auto box = GetBorderBounds(true);
  for (const auto& street : LastFirst(World::FindTagged("Street")))
    if (!IsMeshIntersecting(*street, box)) street->DestroyNow();
}

void MapAssembly::AdjustCivilPaths() {
  if (shell::QualityManager::GetSetting().AmbientPersons != shell::AmbientPersons::No) return;
  if (const auto paths = World::FindObject("CIVIL PATHS")) paths->SetActive(false);
}

}  // namespace vantor::realtimeoperations
