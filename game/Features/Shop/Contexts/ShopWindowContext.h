#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::shop {

class ShopContext;

// The window that shows the shop and the inventory.
class ShopWindowContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Shop";

  ShopWindowContext();
  explicit ShopWindowContext(Ptr<shop::ShopContext> shop);
  ~ShopWindowContext() override;

  Ptr<shop::ShopContext> ShopContext;

  static void Open();  // on the prepared list
  static void OpenOverview();
  void Close(const Value& returnValue = {}) override;
  FIELDS_IN_SOURCE(ShopWindowContext)
};

}  // namespace vantor::shop
