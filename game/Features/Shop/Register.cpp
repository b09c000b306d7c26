#include "game/Features/Shop/Register.h"

#include "engine/Scene/SceneObject.h"
#include "game/Core/Systems.h"
#include "game/Features/Shop/Contexts/SelectItemContext.h"
#include "game/Features/Shop/Contexts/ShopItemContext.h"
#include "game/Features/Shop/Contexts/ShopWindowContext.h"
#include "game/Features/Shop/Systems/ShopSystem.h"
#include "game/Features/Shop/UI/EnableWhenVisibleComponent.h"

namespace vantor::shop {

void Register() {
  Systems::Register<ShopSystem>();
  Types::Register<EnableWhenVisibleComponent, SelectItemContext, ShopItemContext, ShopWindowContext>();
}

}  // namespace vantor::shop
