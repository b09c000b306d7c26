#include "game/Features/Features.h"

#include "engine/Audio/AudioDevice.h"
#include "engine/Input/Input.h"
#include "engine/Simulation.h"
#include "engine/Widgets/Widgets.h"
#include "game/Audio/Register.h"
#include "game/Camera/Register.h"
#include "game/Shell/Register.h"

namespace vantor {

void RegisterFeatures() {
  RegisterSimulation();
  AudioDevice::Register();
  Input::Register();
  Widgets::Register();

  audio::Register();
  camera::Register();
  shell::Register();
}

void ResetFeatures() { shell::ResetStatics(); }

}  // namespace vantor
