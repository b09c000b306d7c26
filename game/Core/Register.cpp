#include "game/Core/Register.h"

#include "engine/Binding/Texts.h"
#include "game/Core/LocalizationFormatter.h"

namespace vantor::core {

void Register() { engine::Texts::SetLookup(&LocalizationFormatter::GetLocalizedValue); }

}  // namespace vantor::core
