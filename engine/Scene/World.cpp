#include "engine/Scene/World.h"

#include "engine/Scene/Pause.h"
#include "engine/Scene/SceneFile.h"

namespace vantor::engine {

struct World::State {
  std::vector<Ptr<Scene>> Scenes;  // the main scene first
  Ptr<Scene> Survivors = MakeLoaded("");
  std::vector<Ptr<SceneLoad>> Loads;
  std::vector<Ptr<RoutineTask>> Routines;
  std::vector<Ptr<Behaviour>> Starting, Updating;
  std::vector<Ptr<SceneObject>> ToDestroy;
  std::vector<Ptr<Object>> ToFree;
  std::vector<void (*)()> Inputs, Simulations;
  int64_t NextSerial = 0;
  bool IsPaused = false;
  bool HasQuit = false;

  static Ptr<Scene> MakeLoaded(const std::string& name) {
    auto scene = New<Scene>(name);
    scene->isLoaded = true;
    return scene;
  }
};

World::State& World::GetState() {
  static State state;
  return state;
}

// --- Scenes

void Scene::Add(const Ptr<SceneObject>& root) {
  if (auto above = root->parent.Lock())
    std::erase(above->children, root);
  else if (auto home = root->scene.Lock())
    std::erase(home->roots, root);
  root->parent = nullptr;
  root->scene = this;
  roots.push_back(root);
  root->Moved();
  root->FollowParent();
}

Ptr<Scene> World::GetMainScene() {
  auto& scenes = GetState().Scenes;
  return scenes.empty() ? GetState().Survivors : scenes.front();
}

const std::vector<Ptr<Scene>>& World::GetScenes() { return GetState().Scenes; }

Ptr<Scene> World::FindScene(std::string_view name) {
  for (const auto& scene : GetState().Scenes)
    if (scene->Name == name) return scene;
  return nullptr;
}

void World::KeepAlive(const Ptr<SceneObject>& root) { GetState().Survivors->Add(root); }

Ptr<SceneLoad> World::Load(const std::string& name, LoadMode mode) {
  auto load = New<SceneLoad>(name, mode);
  GetState().Loads.push_back(load);
  return load;
}

Ptr<Scene> World::LoadNow(const std::string& name, LoadMode mode) {
  if (mode == LoadMode::Single)
    for (const auto& pending : std::exchange(GetState().Loads, {})) pending->Error = name + " has taken its place.";
  auto load = New<SceneLoad>(name, mode);
  Finish(*load);
  return load->Result;
}

void World::Finish(SceneLoad& load) {
  auto& state = GetState();
  auto scene = New<Scene>(load.Name);
  std::vector<Ptr<SceneObject>> roots;
  try {
    roots = SceneFile::Build(load.Name);
  } catch (const std::exception& error) {
    load.Error = error.what();
    Console::Error(load.Error);
    return;
  }
  const bool isMain = load.Mode == LoadMode::Single;
  if (isMain) {
    const auto old = state.Scenes;
    for (const auto& each : old) Close(each);
    state.Scenes.insert(state.Scenes.begin(), scene);
  } else {
    state.Scenes.push_back(scene);
  }
  for (const auto& root : roots) scene->Add(root);
  scene->isLoaded = true;
  // All roots together: everything wakes before anything is enabled.
  std::vector<Ptr<Behaviour>> found;
  for (const auto& root : roots)
    if (root->IsSwitchedOn()) root->CollectActive(found);
  for (const auto& behaviour : found) behaviour->Wake();
  for (const auto& behaviour : found) behaviour->Follow();
  load.Result = scene;
  if (isMain) Notify([&](Behaviour& behaviour) { behaviour.OnLevelLoaded(load.Name); });
}

void World::Close(const Ptr<Scene>& scene) {
  const auto roots = scene->roots;
  for (const auto& root : roots) root->DestroyNow();
  std::erase(GetState().Scenes, scene);
  scene->isLoaded = false;
}

void World::Unload(const Ptr<Scene>& scene) { Close(scene); }

Ptr<SceneObject> World::Instantiate(const std::string& templateName, const Ptr<SceneObject>& parent) {
  auto object = SceneFile::BuildTemplate(templateName);
  if (parent) object->SetLayer(parent->GetLayer(), true);
  object->SetParent(parent, false);
  return object;
}

// --- Searches

void World::VisitRoots(const std::function<void(const SceneObject&)>& visitor) {
  auto visit = [&](const Scene& scene) {
    const auto roots = scene.roots;
    for (const auto& root : roots) visitor(*root);
  };
  const auto scenes = GetState().Scenes;
  for (const auto& scene : scenes) visit(*scene);
  visit(*GetState().Survivors);
}

Ptr<SceneObject> World::FindObject(std::string_view name, bool withInactive) {
  Ptr<SceneObject> found;
  Visit([&](const SceneObject& object) {
    if (found || (!withInactive && !object.IsActive())) return false;
    if (object.Name == name) found = const_cast<SceneObject*>(&object);
    return true;
  });
  return found;
}

std::vector<Ptr<SceneObject>> World::FindTagged(std::string_view tag) {
  std::vector<Ptr<SceneObject>> found;
  Visit([&](const SceneObject& object) {
    if (!object.IsActive()) return false;
    if (object.Tag == tag) found.push_back(const_cast<SceneObject*>(&object));
    return true;
  });
  return found;
}

// --- Life

void World::Enlist(const Ptr<Behaviour>& behaviour) {
  if (behaviour->serial != 0) return;
  behaviour->serial = ++GetState().NextSerial;
  GetState().Starting.push_back(behaviour);
}

void World::FreeLater(Ptr<Object> object) { GetState().ToFree.push_back(std::move(object)); }

void World::DestroyLater(Ptr<SceneObject> object) { GetState().ToDestroy.push_back(std::move(object)); }

template <class Call>
void World::Notify(Call&& call) {
  for (const auto& behaviour : FindAll<Behaviour>())
    if (!behaviour->IsGone()) Protect(*behaviour, [&] { call(*behaviour); });
}

void World::Pause(bool isPaused) {
  GetState().IsPaused = isPaused;
  Notify([&](Behaviour& behaviour) { behaviour.OnPause(isPaused); });
}

bool World::IsPaused() { return GetState().IsPaused; }

void World::Quit() {
  if (std::exchange(GetState().HasQuit, true)) return;
  Notify([](Behaviour& behaviour) { behaviour.OnQuit(); });
}

bool World::HasQuit() { return GetState().HasQuit; }

void World::Clear() {
  auto& state = GetState();
  state.Loads.clear();
  const auto scenes = state.Scenes;
  for (const auto& scene : scenes) Close(scene);
  Close(state.Survivors);
  state.Survivors->isLoaded = true;
  for (const auto& task : std::exchange(state.Routines, {})) task->Stop();
  state.Starting.clear();
  state.Updating.clear();
  state.ToDestroy.clear();
  std::exchange(state.ToFree, {}).clear();
  state.IsPaused = state.HasQuit = false;
  Pause::EndAll();
  Time::SetScale(1);
}

// --- Routines

Ptr<RoutineTask> World::Start(Ptr<Behaviour> owner, Routine routine) {
  auto task = New<RoutineTask>(std::move(owner), std::move(routine));
  GetState().Routines.push_back(task);  // before its first step, which may already destroy or deactivate the owner
  task->Resume();
  return task;
}

void Behaviour::StopRoutines() {
  const auto& routines = World::GetState().Routines;  // stopping one may start another
  for (size_t i = 0; i < routines.size(); ++i)
    if (const auto task = routines[i]; task->GetOwner() == this) task->Stop();
}

static void StepRoutines(std::vector<Ptr<RoutineTask>>& routines, bool endOfFrame) {
  const auto now = routines;
  for (const auto& task : now) task->Step(endOfFrame);
  std::erase_if(routines, [](const auto& task) { return task->IsDone(); });
}

// --- The frame

// A test registers the engine again for each of its cases.
static void AddOnce(std::vector<void (*)()>& steps, void (*step)()) {
  if (std::ranges::find(steps, step) == steps.end()) steps.push_back(step);
}

void World::AddSimulation(void (*step)()) { AddOnce(GetState().Simulations, step); }
void World::AddInput(void (*deliver)()) { AddOnce(GetState().Inputs, deliver); }

static void RunAll(const std::vector<void (*)()>& steps) {
  for (auto step : steps) try {
      step();
    } catch (const std::exception& error) {
      Console::Error(error.what());
    }
}

static bool ComesFirst(const Ptr<Behaviour>& a, const Ptr<Behaviour>& b) { return a->GetExecutionOrder() < b->GetExecutionOrder(); }

void World::Step(float seconds, const std::function<void()>& draw) {
  auto& state = GetState();
  Time::Advance(seconds);
  RunAll(state.Inputs);

  // Most of those that have not started are switched off, and stay in the list until they are enabled.
  std::vector<Ptr<Behaviour>> starting;
  std::erase_if(state.Starting, [&](const auto& behaviour) {
    if (behaviour->IsActive()) starting.push_back(behaviour);
    return behaviour->IsActive() || behaviour->IsGone();
  });
  std::ranges::stable_sort(starting, ComesFirst);
  for (const auto& behaviour : starting) {
    if (behaviour->IsGone()) continue;
    if (!behaviour->IsActive()) {
      state.Starting.push_back(behaviour);
      continue;
    }
    Protect(*behaviour, [&] { behaviour->OnStart(); });
    auto place = std::ranges::upper_bound(state.Updating, behaviour, ComesFirst);
    state.Updating.insert(place, behaviour);
  }

  for (const auto& behaviour : state.Updating)
    if (behaviour->updates && behaviour->IsActive()) Protect(*behaviour, [&] { behaviour->OnUpdate(); });
  for (const auto& behaviour : state.Updating)
    if (behaviour->updatesLate && behaviour->IsActive()) Protect(*behaviour, [&] { behaviour->OnLateUpdate(); });
  std::erase_if(state.Updating,
                [](const auto& behaviour) { return behaviour->IsGone() || !(behaviour->updates || behaviour->updatesLate); });

  for (const auto& load : std::exchange(state.Loads, {})) Finish(*load);
  StepRoutines(state.Routines, false);
  RunAll(state.Simulations);

  if (draw) draw();
  StepRoutines(state.Routines, true);
  for (const auto& object : std::exchange(state.ToDestroy, {})) object->DestroyNow();
  std::exchange(state.ToFree, {}).clear();  // a destructor may destroy more
}

}  // namespace vantor::engine
