#include "engine/Scene/SceneObject.h"

#include <glm/gtc/matrix_transform.hpp>
#include <glm/gtx/matrix_decompose.hpp>
#include <unordered_map>

#include "engine/Core/Rotation.h"
#include "engine/Scene/World.h"

namespace vantor::engine {

Ptr<SceneObject> SceneObject::Create(std::string name, const Ptr<SceneObject>& parent) {
  auto object = New<SceneObject>(std::move(name));
  if (parent) object->layer = parent->layer;
  object->SetParent(parent, false);
  return object;
}

void SceneObject::SetLayer(int newLayer, bool withChildren) {
  layer = newLayer;
  if (withChildren)
    for (const auto& child : children) child->SetLayer(newLayer, true);
}

// --- The tree

void SceneObject::SetParent(const Ptr<SceneObject>& newParent, bool keepPlace) {
  if (newParent && newParent->IsBelow(*this)) throw ArgumentError(Name + " can't stand below itself.", "newParent");
  const Ptr<SceneObject> self = this;
  const auto place = GetMatrix();
  if (auto old = parent.Lock())
    std::erase(old->children, self);
  else if (auto home = scene.Lock())
    std::erase(home->roots, self);
  parent = newParent;
  scene = nullptr;
  if (newParent) {
    newParent->children.push_back(self);
  } else if (auto main = World::GetMainScene()) {
    main->roots.push_back(self);
    scene = main;
  }
  Moved();
  if (keepPlace) {
    const auto local = newParent ? glm::inverse(newParent->GetMatrix()) * place : place;
    glm::vec3 skew;
    glm::vec4 perspective;
    glm::decompose(local, scale, rotation, position, skew, perspective);
  }
  FollowParent();
}

int SceneObject::GetSiblingIndex() const {
  const auto home = parent.Lock();
  const auto root = scene.Lock();
  if (!home && !root) return 0;
  const auto& siblings = home ? home->children : root->roots;
  return static_cast<int>(std::ranges::find(siblings, this, &Ptr<SceneObject>::Get) - siblings.begin());
}

void SceneObject::SetSiblingIndex(int index) {
  const auto home = parent.Lock();
  const auto root = scene.Lock();
  if (!home && !root) return;
  auto& siblings = home ? home->children : root->roots;
  const Ptr<SceneObject> self = this;
  std::erase(siblings, self);
  siblings.insert(siblings.begin() + std::clamp(index, 0, static_cast<int>(siblings.size())), self);
}

bool SceneObject::IsBelow(const SceneObject& ancestor) const {
  for (auto* object = this; object; object = object->parent.Get())
    if (object == &ancestor) return true;
  return false;
}

Ptr<SceneObject> SceneObject::GetRoot() const {
  auto* object = this;
  while (auto* above = object->parent.Get()) object = above;
  return const_cast<SceneObject*>(object);
}

Ptr<Scene> SceneObject::GetScene() const { return GetRoot()->scene.Lock(); }

std::string SceneObject::GetPath() const {
  const auto above = parent.Lock();
  return above ? above->GetPath() + "/" + Name : Name;
}

Ptr<SceneObject> SceneObject::FindPath(std::string_view path) const {
  Ptr<SceneObject> object = const_cast<SceneObject*>(this);
  while (object && !path.empty()) {
    const auto slash = std::min(path.find('/'), path.size());
    const auto step = path.substr(0, slash);
    path.remove_prefix(std::min(slash + 1, path.size()));
    if (step == "..") {
      object = object->GetParent();
    } else if (step != ".") {
      auto found = std::ranges::find_if(object->children, [&](const auto& child) { return child->Name == step; });
      object = found == object->children.end() ? nullptr : *found;
    }
  }
  return object;
}

Ptr<SceneObject> SceneObject::FindBelow(std::string_view name) const {
  for (const auto& child : children) {
    if (auto found = child->FindBelow(name)) return found;
    if (child->Name == name) return child;
  }
  return nullptr;
}

// --- Activity

void SceneObject::SetActive(bool on) {
  isOn = on;
  FollowParent();
}

void SceneObject::FollowParent() {
  const auto above = parent.Lock();
  const auto home = scene.Lock();
  const bool shouldBe = isOn && !IsGone() && (above ? above->isActive : home && home->IsLoaded());
  if (shouldBe == isActive) return;
  shouldBe ? Activate() : Deactivate();
}

// All behaviours wake before any is enabled.
void SceneObject::Activate() {
  std::vector<Ptr<Behaviour>> found;
  CollectActive(found);
  for (const auto& behaviour : found) behaviour->Wake();
  for (const auto& behaviour : found) behaviour->Follow();
}

void SceneObject::CollectActive(std::vector<Ptr<Behaviour>>& found) {
  isActive = true;
  found.insert(found.end(), behaviours.begin(), behaviours.end());
  for (const auto& child : children)
    if (child->isOn) child->CollectActive(found);
}

void SceneObject::Deactivate() {
  std::vector<Ptr<SceneObject>> found;
  Visit([&](const SceneObject& object) {
    if (!object.isActive) return false;
    found.push_back(const_cast<SceneObject*>(&object));
    return true;
  });
  for (const auto& object : found) object->isActive = false;
  for (const auto& object : found) {
    const auto copy = object->behaviours;
    for (const auto& behaviour : copy) behaviour->Follow();
    for (const auto& behaviour : copy) behaviour->StopRoutines();
  }
}

// --- Behaviours

void SceneObject::Add(Ptr<Behaviour> behaviour) {
  behaviour->object = this;
  behaviours.push_back(behaviour);
  if (!isActive) return;
  behaviour->Wake();
  behaviour->Follow();
}

bool SceneObject::Send(std::string_view method, const Value& argument) {
  bool isHeard = false;
  const auto copy = behaviours;
  for (const auto& behaviour : copy) {
    const auto* member = behaviour->GetType().Find(method);
    if (!member || member->Kind != MemberKind::Command || behaviour->IsGone()) continue;
    isHeard = true;
    Protect(*behaviour, [&] { member->Invoke(*behaviour, argument); });
  }
  return isHeard;
}

// --- Transform

void SceneObject::Moved() {
  if (hasMoved) return;  // its descendants are then already marked
  hasMoved = true;
  ++moveCount;
  for (const auto& child : children) child->Moved();
}

const glm::mat4& SceneObject::GetMatrix() const {
  if (hasMoved) {
    const auto local = glm::scale(glm::translate(glm::mat4(1), position) * glm::mat4_cast(rotation), scale);
    const auto* above = parent.Get();
    matrix = above ? above->GetMatrix() * local : local;
    hasMoved = false;
  }
  return matrix;
}

void SceneObject::SetLocalPosition(glm::vec3 value) {
  position = value;
  Moved();
}
void SceneObject::SetLocalRotation(glm::quat value) {
  rotation = value;
  Moved();
}
void SceneObject::SetLocalScale(glm::vec3 value) {
  scale = value;
  Moved();
}

glm::quat SceneObject::GetRotation() const {
  const auto* above = parent.Get();
  return above ? above->GetRotation() * rotation : rotation;
}

glm::vec3 SceneObject::GetScale() const {
  const auto& world = GetMatrix();
  return {glm::length(world[0]), glm::length(world[1]), glm::length(world[2])};
}

void SceneObject::SetPosition(glm::vec3 value) {
  const auto* above = parent.Get();
  SetLocalPosition(above ? above->ToLocal(value) : value);
}

void SceneObject::SetRotation(glm::quat value) {
  const auto* above = parent.Get();
  SetLocalRotation(above ? glm::inverse(above->GetRotation()) * value : value);
}

// The reverse of FromEulerAngles.
glm::vec3 SceneObject::GetEulerAngles() const {
  const auto turn = glm::mat3_cast(GetRotation());
  const float pitch = std::asin(glm::clamp(-turn[2][1], -1.f, 1.f));
  const float yaw = std::atan2(turn[2][0], turn[2][2]);
  const float roll = std::atan2(turn[0][1], turn[1][1]);
  const auto degrees = glm::degrees(glm::vec3(pitch, yaw, roll));
  return glm::mod(degrees + 360.f, 360.f);
}

void SceneObject::SetEulerAngles(glm::vec3 degrees) { SetRotation(FromEulerAngles(degrees)); }

void SceneObject::LookAt(glm::vec3 target, glm::vec3 up) {
  const auto forward = target - GetPosition();
  if (glm::dot(forward, forward) < 1e-12f) return;
  const auto z = glm::normalize(forward);
  auto x = glm::cross(up, z);
  if (glm::dot(x, x) < 1e-12f) x = glm::cross(glm::vec3(0, 0, 1), z);
  x = glm::normalize(x);
  SetRotation(glm::quat_cast(glm::mat3(x, glm::cross(z, x), z)));
}

// --- Copies

static void CopyMembers(const Object& from, Object& to) {
  from.GetType().ForEachMember([&](const Member& member) {
    if (member.Kind == MemberKind::Field) member.Type->Copy(member.Locate(to), member.Locate(const_cast<Object&>(from)));
  });
}

using Copies = std::unordered_map<const Object*, Ptr<Object>>;

static Ptr<SceneObject> CopyTree(const SceneObject& original, Copies& copies) {
  auto copy = New<SceneObject>(original.Name);
  copies[&original] = copy;
  copy->Tag = original.Tag;
  copy->SetLayer(original.GetLayer());
  copy->SetLocalPosition(original.GetLocalPosition());
  copy->SetLocalRotation(original.GetLocalRotation());
  copy->SetLocalScale(original.GetLocalScale());
  for (const auto& behaviour : original.GetBehaviours()) {
    const auto& type = behaviour->GetType();
    if (!type.Create) throw InvalidOperationError(type.Name + " can't be copied.");
    auto twin = As<Behaviour>(type.Create());
    CopyMembers(*behaviour, *twin);
    copies[behaviour.Get()] = twin;
    copy->Add(twin);
  }
  for (const auto& child : original.GetChildren()) {
    auto below = CopyTree(*child, copies);
    below->SetParent(copy, false);
    below->SetActive(child->IsSwitchedOn());
  }
  return copy;
}

static void Redirect(const ValueType& type, void* field, const Copies& copies) {
  if (type.Kind == ValueKind::Reference) {
    const auto target = type.Get(field).AsOr<Ptr<Object>>({});
    if (auto found = copies.find(target.Get()); found != copies.end()) type.Set(field, found->second);
  } else if (type.Kind == ValueKind::Record) {
    auto& record = *static_cast<Object*>(field);
    record.GetType().ForEachMember([&](const Member& member) {
      if (member.Kind == MemberKind::Field) Redirect(*member.Type, member.Locate(record), copies);
    });
  } else if (type.Kind == ValueKind::List || type.Kind == ValueKind::Map || type.Kind == ValueKind::Optional) {
    type.Visit(field, [&](const void*, void* element) { Redirect(type.Element(), element, copies); });
  }
}

Ptr<SceneObject> SceneObject::Copy(const Ptr<SceneObject>& newParent) const {
  Copies copies;
  auto copy = CopyTree(*this, copies);
  for (const auto& [original, twin] : copies)
    if (As<Behaviour>(twin)) Redirect(ValueTypeOf<Behaviour>(), twin.Get(), copies);
  copy->SetParent(newParent, false);
  return copy;
}

// --- Destruction

void SceneObject::Destroy() { World::DestroyLater(this); }

void SceneObject::DestroyNow() {
  if (IsGone()) return;
  const Ptr<SceneObject> self = this;
  if (isActive) Deactivate();
  isOn = false;
  Die();
  if (auto above = parent.Lock())
    std::erase(above->children, self);
  else if (auto home = scene.Lock())
    std::erase(home->roots, self);
  World::FreeLater(self);
}

void SceneObject::Die() {
  const auto childrenNow = children;
  for (const auto& child : childrenNow) child->Die();
  const auto behavioursNow = behaviours;
  for (const auto& behaviour : behavioursNow) behaviour->Die();
  MarkGone();
}

}  // namespace vantor::engine
