#include "game/Toolbox/EntityBehaviour.h"

#include "engine/Core/TextValue.h"
#include "game/Core/Serialization/DataTypes.h"
#include "game/Shell/EntityGameObjectMap.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::toolbox {

void EntityConfigurationBehaviour::OnWake() {
  if (const auto host = shell::GameBehaviour::Instance.Lock()) host->GameChanged.Add(this, &EntityConfigurationBehaviour::OnGameChanged);
}

void EntityConfigurationBehaviour::OnGameChanged(const Ptr<core::Game>& game, const Ptr<core::Game>&) {
  if (!game) return;
  const auto configuration = New<AttributeTable>();
  for (size_t i = 0; i < Keys.size(); ++i) {
    const auto read = [&](const ValueType& type, void* field) { ReadText(Values.at(i), type, field); };
    configuration->AddValue(Keys[i], DataTypes::Find(ValueTypes.at(i)).Make(read));
  }
  EntityId = game->EntityManager->CreateEntity(BlueprintId, configuration);
  if (const auto map = shell::EntityGameObjectMap::Instance.Lock()) map->Set(EntityId, &GetObject());
}

}  // namespace vantor::toolbox
