/*
 * Fills the DataTypes registry, through which the serializers find a type by name when a field may
 * hold anything, and gives Texts its localization lookup. It must run before such values are read
 * or written, as the lookup throws for unregistered types.
 */
#include "game/Core/Register.h"

#include "engine/Binding/Texts.h"
#include "game/Core/AttributeTable.h"
#include "game/Core/EntityConfiguration.h"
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
  RegisterData<Ptr<EntityConfiguration>, Ptr<List<Ptr<EntityConfiguration>>>, Ptr<List<Vector2I>>>();
  // In a binary file a narrow number is read into a zeroed wide one and then cast: byte 0xFF as
  // System.SByte gives 255, then -1.
  DataTypes::RegisterNarrow<int8_t, int>("System.SByte");
  DataTypes::RegisterNarrow<uint8_t, int>("System.Byte");
  DataTypes::RegisterNarrow<int16_t, int>("System.Int16");
  DataTypes::RegisterNarrow<uint16_t, int>("System.UInt16");
  DataTypes::RegisterNarrow<uint32_t, int64_t>("System.UInt32");
  DataTypes::RegisterNarrow<uint64_t, int64_t>("System.UInt64");
}

}  // namespace vantor::core
