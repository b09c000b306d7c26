#include "game/Backend/Triggers/ServerTrigger.h"

#include "engine/Core/TextValue.h"

namespace vantor::backend::triggers {

// Splits "object.name". A text without a dot is just an object.
static std::pair<std::string, std::string> SplitName(const std::string& text) {
  auto parts = Split(text, '.');
  parts.resize(2);
  return {parts[0], parts[1]};
}

static Ptr<TriggerExpression> CreateExpression(const TriggerRegistryData& data) {
  auto expression = New<TriggerExpression>();
  expression->ID = data.Identifier;
  expression->ExpressionString = data.expression;
  for (const auto& condition : data.Conditions) {
    const auto [object, operand] = SplitName(condition.LeftOperand);
    expression->Conditions.push_back({condition.Identifier, condition.Operator, operand, condition.RightOperand, object});
  }
  for (const auto& event : data.Events) {
    const auto [object, name] = SplitName(event.Event);
    expression->Events.push_back({object, name, event.Values});
  }
  return expression;
}

void ServerTrigger::FindAll(OnSuccess<Ptr<FindAllTriggerData>> onSuccess, OnError onError) {
  backend->GameRegistry->GetOrDefault<std::vector<TriggerRegistryData>>(
      "triggers",
      [=](const std::vector<TriggerRegistryData>& triggers) {
        auto response = New<FindAllTriggerData>();
        for (const auto& trigger : triggers) response->TriggerExpressionList.push_back(CreateExpression(trigger));
        onSuccess(response);
      },
      onError);
}

}  // namespace vantor::backend::triggers
