#include "game/Features/RealTimeOperations/Objects/VantorBaseObject.h"

#include "engine/Graphics/Model.h"
#include "engine/Scene/World.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Persons/HumanPlaceHolder.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorBaseObjectType.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Shell/SceneManager.h"

namespace vantor::realtimeoperations {

VantorBaseObject::VantorBaseObject() = default;
VantorBaseObject::~VantorBaseObject() = default;

void VantorBaseObject::OnWake() {
  EventManagerOperator::OnWake();
  UpdateRenderers();
  if (!HasName()) Name = GetName() + "_1";
  if (!Prototype && !prototypeName.empty()) VantorBaseObject::SetPrototype(prototypeName);
}

void VantorBaseObject::OnEnable() {
  EventManagerOperator::OnEnable();
  if (const auto scene = World::GetMainScene(); scene && scene->Name == shell::SceneManager::BaseSceneId)
    return SetEnabled(false);  // in the HQ it is only a model
  // Search areas and their spots have no actor type and have nothing to tune.
  if (!Prototype && Type != ActorType::AT_UNDEFINED) {
    const auto at = GetPosition();
    Logger(this).LogError("No Prototype set for object: {0} on position: ({1}, {2}, {3})", Name, at.x, at.y, at.z);
  }
  VantorEnviroment::Current().AddActor(this);
}

void VantorBaseObject::OnDisable() {
  EventManagerOperator::OnDisable();
  if (ID != NoID) VantorEnviroment::Current().RemoveActor(this);
}

void VantorBaseObject::OnUpdate() {
  if (Time::GetScale() > 0) EntityUpdate();
}

bool VantorBaseObject::SetPrototype(const std::string& name) {
  Prototype = LoadPrototype(name);
  if (!Prototype) Logger(this).LogError("Prototype not found! '{0}' for {1}", name, Name);
  return bool(Prototype);
}

Ptr<VantorBaseObjectType> VantorBaseObject::LoadPrototype(const std::string& name) const {
  return GameSession::Instance().PrototypeManager->Load(Type, name);
}

SquadType VantorBaseObject::GetSquadType() const { return Prototype ? Prototype->GetSquadType() : SquadType::SQUAD_NONE; }

bool VantorBaseObject::IsMobileObject() const {
  using enum ActorType;
  return Type == AT_HUMAN || Type == AT_CAR || Type == AT_OPENABLE_OBJECT || Type == AT_AIRCRAFT;
}

void VantorBaseObject::UpdateRenderers() {
  const auto models = GetObject().GetAllBelow<Model>(true);
  Renderers.assign(models.begin(), models.end());
}

bool VantorBaseObject::IsVisible() const {
  return std::ranges::any_of(Renderers, [](const Ref<Model>& model) { return model && model->IsEnabled(); });
}

void VantorBaseObject::SetVisible(bool visible) {
  for (const auto& model : Renderers)
    if (model) model->SetEnabled(visible);
}

void VantorBaseObject::SetActive(bool active) {
  if (const auto placeholder = Get<HumanPlaceHolder>(); placeholder && !placeholder->IsInitialized()) return;
  GetObject().SetActive(active);
}

void VantorBaseObject::DestroySelf() { GetObject().Destroy(); }

}  // namespace vantor::realtimeoperations
