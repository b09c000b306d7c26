#include "game/Features/Features.h"

#include "engine/Audio/AudioDevice.h"
#include "engine/Graphics/SceneView.h"
#include "engine/Input/Input.h"
#include "engine/Simulation.h"
#include "engine/Storage/Notifications.h"
#include "engine/Widgets/Widgets.h"
#include "game/Audio/Register.h"
#include "game/Backend/Register.h"
#include "game/Camera/Register.h"
#include "game/Core/Register.h"
#include "game/Diagnostics/Register.h"
#include "game/Dressing/Register.h"
#include "game/Features/Constructions/Register.h"
#include "game/Features/EducationCenter/Register.h"
#include "game/Features/InfoScreen/Register.h"
#include "game/Features/Locking/Register.h"
#include "game/Features/Player/Register.h"
#include "game/Features/RealTimeOperations/Register.h"
#include "game/Features/StreetBuilder/Register.h"
#include "game/Input/Register.h"
#include "game/Shell/Register.h"
#include "game/UI/Bindings/Register.h"
#include "game/UI/Register.h"

namespace vantor {

void RegisterFeatures() {
  RegisterSimulation();
  AudioDevice::Register();
  Input::Register();
  Notifications::Register();
  SceneView::Register();
  Widgets::Register();

  audio::Register();
  backend::Register();
  camera::Register();
  constructions::Register();
  core::Register();
  diagnostics::Register();
  dressing::Register();
  educationcenter::Register();
  infoscreen::Register();
  input::Register();
  locking::Register();
  player::Register();
  realtimeoperations::Register();
  shell::Register();
  streetbuilder::Register();
  ui::Register();
  ui::RegisterBindings();
}

void ResetFeatures() { shell::ResetStatics(); }

}  // namespace vantor
