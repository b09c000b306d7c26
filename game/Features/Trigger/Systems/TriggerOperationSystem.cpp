#include "game/Features/Trigger/Systems/TriggerOperationSystem.h"

#include "game/Backend/Triggers/IBackendTrigger.h"
#include "game/Core/Blueprint.h"
#include "game/Features/Trigger/Components/TriggerExpressionComponent.h"
#include "game/Features/Trigger/Events/TriggerOperationEvents.h"
#include "game/Features/Trigger/Expressions/BoolParser.h"

namespace vantor::trigger {

static Ptr<TriggerConditionData> ToConditionData(const backend::triggers::ServerTriggerCondition& condition) {
  const auto data = New<TriggerConditionData>();
  data->Id = condition.ID;
  data->GameObjectName = condition.GameObjectName;
  data->TriggerType = condition.LeftOperand;
  data->Operator = condition.Operator;
  data->RightOperand = condition.RightOperand;
  return data;
}

static Ptr<TriggerEventData> ToEventData(const backend::triggers::ServerTriggerEvent& event) {
  const auto data = New<TriggerEventData>();
  data->GameObjectName = event.GameObjectName;
  data->EventName = event.EventName;
  data->Values = event.Values;
  return data;
}

void TriggerOperationSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(TriggerOperationAction::Init, &TriggerOperationSystem::OnInit);
  Listen(TriggerOperationAction::LoadTriggerScript, &TriggerOperationSystem::OnLoadTriggerScript);
}

void TriggerOperationSystem::OnInit() {
  Backend->Triggers->FindAll(Then(&TriggerOperationSystem::OnBackendFindAll),
                             Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_REGISTRY));
}

void TriggerOperationSystem::OnBackendFindAll(const Ptr<backend::triggers::FindAllTriggerData>& data) {
  EventManager->QueueEvent(TriggerOperationEvent::Initialized);
  for (const auto& expression : data->TriggerExpressionList)
    if (!triggers.contains(expression->ID)) triggers[expression->ID] = CreateEntity(*expression);
}

int TriggerOperationSystem::CreateEntity(const backend::triggers::TriggerExpression& expression) {
  const auto blueprint = New<core::Blueprint>();
  blueprint->AddComponentTypes<TriggerExpressionComponent>();
  const int entityId = EntityManager->CreateEntity(blueprint);
  auto& script = *EntityManager->GetComponent<TriggerExpressionComponent>(entityId);
  script.ExpressionId = expression.ID;
  script.RootExpression = BoolParser::GetRootExpressionNode(expression.ExpressionString);
  script.ConditionList = New<List<Ptr<TriggerConditionData>>>();
  for (const auto& condition : expression.Conditions) script.ConditionList->push_back(ToConditionData(condition));
  script.TriggerEventList = New<List<Ptr<TriggerEventData>>>();
  for (const auto& event : expression.Events) script.TriggerEventList->push_back(ToEventData(event));
  return entityId;
}

void TriggerOperationSystem::OnLoadTriggerScript(const std::string& expressionId) {
  const auto found = triggers.find(expressionId);
  EventManager->QueueEvent(TriggerOperationEvent::StartInitializedTriggerScript, found == triggers.end() ? 0 : found->second);
}

}  // namespace vantor::trigger
