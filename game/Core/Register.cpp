#include "game/Core/Register.h"

#include "engine/Binding/Texts.h"
#include "game/Core/AttributeTable.h"
#include "game/Core/LocalizationBehaviour.h"
#include "game/Core/LocalizationFormatter.h"
#include "game/Core/Serialization/DataTypes.h"

namespace vantor::core {

template <class... T>
static void RegisterData() {
  (DataTypes::Register<T>(), ...);
}

void Register() {
  Types::Register<LocalizationBehaviour>();
  Texts::SetLookup(&LocalizationFormatter::GetLocalizedValue);
  RegisterData<bool, int, int64_t, float, double, std::string, Vector2I, Vector2F, Vector3I, Vector3F>();
  RegisterData<Ptr<AttributeTable>, Ptr<List<std::string>>, Ptr<List<int>>, Ptr<List<float>>>();
}

}  // namespace vantor::core
