/*
 * Builds the keys under which described fields are looked up in attribute tables.
 */
#include "game/Core/EntityComponent.h"

namespace vantor::core {

std::string AttributeKey(const TypeInfo& type, const Member& member) { return member.HasKey ? member.Name : type.Name + "." + member.Name; }

}  // namespace vantor::core
