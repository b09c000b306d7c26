#pragma once
#include "game/Backend/BackendSystem.h"

namespace vantor::backend::triggers {
struct FindAllTriggerData;
struct TriggerExpression;
}  // namespace vantor::backend::triggers

namespace vantor::trigger {

// Fetches all trigger scripts once, keeps each as an entity, and hands them to the operations that name them.
class TriggerOperationSystem : public BackendSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(TriggerOperationSystem, BASE(BackendSystem))

 private:
  void OnInit();
  void OnBackendFindAll(const Ptr<backend::triggers::FindAllTriggerData>& data);
  int CreateEntity(const backend::triggers::TriggerExpression& expression);
  void OnLoadTriggerScript(const std::string& expressionId);

  std::map<std::string, int> triggers;  // entity ids by expression id
};

}  // namespace vantor::trigger
