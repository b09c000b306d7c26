#include "game/Features/Features.h"

#include "engine/Audio/AudioDevice.h"
#include "engine/Input/Input.h"
#include "engine/Simulation.h"
#include "engine/Widgets/Widgets.h"
#include "game/Audio/Register.h"
#include "game/Camera/Register.h"
#include "game/Shell/Register.h"

namespace vantor {

namespace {

struct Feature {
  void (*Register)();
  void (*ResetStatics)() = nullptr;
};

const Feature features[] = {
    {&engine::RegisterSimulation}, {&Widgets::Register}, {&Input::Register}, {&shell::Register, &shell::ResetStatics}, {&audio::Register},
    {&camera::Register},
};

}  // namespace

void RegisterFeatures() {
  for (const auto& feature : features) feature.Register();
}

void ResetFeatures() {
  for (const auto& feature : features)
    if (feature.ResetStatics) feature.ResetStatics();
}

}  // namespace vantor
