#include "game/Features/Constructions/Bindings/RemainingTimeBinding.h"

#include "engine/Core/TextFormat.h"
#include "engine/Widgets/Label.h"

namespace vantor::constructions {

std::string RemainingTimeBinding::ToClock(int seconds) {
  const int hours = seconds / 3600, minutes = seconds / 60 % 60;
  return hours > 0 ? Format("{0}:{1:D2}:{2:D2}", hours, minutes, seconds % 60) : Format("{0}:{1:D2}", minutes, seconds % 60);
}

void RemainingTimeBinding::ApplyNewValue(double seconds) { GetObject().Get<Label>()->SetText(ToClock(static_cast<int>(seconds))); }

}  // namespace vantor::constructions
