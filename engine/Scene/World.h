#pragma once
#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"

namespace vantor::engine {

// The objects of one scene file while it is loaded.
class Scene : public Object {
 public:
  explicit Scene(std::string name) : Name(std::move(name)) {}
  std::string Name;

  const std::vector<Ptr<SceneObject>>& GetRoots() const { return roots; }
  void Add(const Ptr<SceneObject>& root);  // moves the object and its descendants into this scene
  bool IsLoaded() const { return isLoaded; }

 private:
  friend class World;
  friend class SceneObject;
  std::vector<Ptr<SceneObject>> roots;
  bool isLoaded = false;  // its objects are inactive until then
};

enum class LoadMode { Single, Additive };

// A background load. It always completes, with a scene or an error.
class SceneLoad : public Object {
 public:
  SceneLoad(std::string name, LoadMode mode) : Name(std::move(name)), Mode(mode) {}
  std::string Name;
  LoadMode Mode;
  Ptr<Scene> Result;  // null if it failed
  std::string Error;

  bool IsDone() const { return Result || !Error.empty(); }
};

// The loaded scenes and the frame loop that runs them.
class World {
 public:
  // One frame: notices, starts, updates, late updates; then loads, routines and simulations; then drawing.
  static void Step(float seconds, const std::function<void()>& draw = nullptr);
  // Adds an engine step that runs once per frame between the updates and drawing: physics, agents, layout, sound.
  static void AddSimulation(void (*step)());
  static void AddInput(void (*deliver)());  // runs at the start of the frame

  // A single load replaces all scenes except for surviving objects. Loads finish in the order in which they were requested.
  static Ptr<SceneLoad> Load(const std::string& name, LoadMode mode);
  // A single one also replaces those that are still loading.
  static Ptr<Scene> LoadNow(const std::string& name, LoadMode mode);
  static void Unload(const Ptr<Scene>& scene);
  static void KeepAlive(const Ptr<SceneObject>& root);  // keeps this object alive when the main scene changes
  static Ptr<Scene> GetMainScene();
  static const std::vector<Ptr<Scene>>& GetScenes();
  static Ptr<Scene> FindScene(std::string_view name);
  // A new object from a template file, below parent or in the main scene.
  static Ptr<SceneObject> Instantiate(const std::string& templateName, const Ptr<SceneObject>& parent = nullptr);

  // Calls visitor for every object of the loaded scenes, in order; returning false skips a branch.
  template <class Visitor>
  static void Visit(Visitor&& visitor) {
    VisitRoots([&](const SceneObject& root) { root.Visit(visitor); });
  }
  // Searches all loaded scenes in order. Inactive objects are skipped by default.
  template <class T>
  static std::vector<Ptr<T>> FindAll(bool withInactive = false) {
    std::vector<Ptr<T>> found;
    VisitRoots([&](const SceneObject& root) { std::ranges::move(root.GetAllBelow<T>(withInactive), std::back_inserter(found)); });
    return found;
  }
  template <class T>
  static Ptr<T> Find(bool withInactive = false) {
    Ptr<T> found;
    VisitRoots([&](const SceneObject& root) {
      if (!found) found = root.GetBelow<T>(withInactive);
    });
    return found;
  }
  static Ptr<SceneObject> FindObject(std::string_view name, bool withInactive = false);
  static std::vector<Ptr<SceneObject>> FindTagged(std::string_view tag);

  static void Pause(bool isPaused);  // the application went to the background or came back: notifies all behaviours
  static bool IsPaused();
  static void Quit();
  static bool HasQuit();
  static void Clear();  // destroys everything, including surviving objects

  static Ptr<RoutineTask> Start(Ptr<Behaviour> owner, Routine routine);

 private:
  friend class Behaviour;
  friend class SceneObject;
  static void VisitRoots(const std::function<void(const SceneObject&)>& visitor);
  static void Enlist(const Ptr<Behaviour>& behaviour);
  static void FreeLater(Ptr<Object> object);  // frees it at the end of the frame
  static void DestroyLater(Ptr<SceneObject> object);
  static void Finish(SceneLoad& load);
  static void Close(const Ptr<Scene>& scene);
  template <class Call>
  static void Notify(Call&& call);
  struct State;
  static State& GetState();
};

}  // namespace vantor::engine
