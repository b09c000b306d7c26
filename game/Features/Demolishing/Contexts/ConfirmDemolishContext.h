#pragma once
#include "game/Features/Demolishing/Contexts/DemolitionContext.h"
#include "game/UI/Contexts/ConfirmWindowContext.h"

namespace vantor::demolishing {

// Asks for confirmation before a demolition, or explains why it is not possible yet.
class ConfirmDemolishContext : public ui::ConfirmWindowContext {
 public:
  static constexpr const char* ConfirmDemolishWindowId = "ConfirmDemolish";

  explicit ConfirmDemolishContext(const Ptr<DemolitionContext>& demolition = nullptr);

  Property<Ptr<DemolitionContext>> Demolition;
  Property<std::string> TypeId;
  Property<std::string> Obstacle;  // the reason why it is not possible; empty if it is

  void Close(const Value& returnValue = {}) override;
  void Update(float seconds) override;
  FIELDS(ConfirmDemolishContext, BASE(ui::ConfirmWindowContext), Demolition, TypeId, Obstacle)

 private:
  bool IsAreaLimitReached() const;
};

}  // namespace vantor::demolishing
