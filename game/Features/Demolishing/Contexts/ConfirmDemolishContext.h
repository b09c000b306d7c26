#pragma once
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/UI/Contexts/ConfirmWindowContext.h"

namespace vantor::demolishing {

// Asks before something is torn down, or says why that can't be yet.
class ConfirmDemolishContext : public ui::ConfirmWindowContext {
 public:
  static constexpr const char* ConfirmDemolishWindowId = "ConfirmDemolish";

  explicit ConfirmDemolishContext(const Ptr<DemolitionContext>& demolition = nullptr);

  Property<Ptr<DemolitionContext>> Demolition;
  Property<std::string> TypeId;
  Property<std::string> Obstacle;  // a text; empty when nothing stands in the way

  void Close(const Value& returnValue = {}) override;
  void Update(float seconds) override;
  FIELDS(ConfirmDemolishContext, BASE(ui::ConfirmWindowContext), Demolition, TypeId, Obstacle)

 private:
  bool IsAreaLimitReached() const;
};

}  // namespace vantor::demolishing
