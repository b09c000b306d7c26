#include "game/Backend/ServerSettings.h"

namespace vantor::backend {

ServerSettings& ServerSettings::Current() {
  static const auto settings = [] {
    const auto loaded = LoadSettings<ServerSettings>();
    return loaded ? loaded : New<ServerSettings>();
  }();
  return *settings;
}

}  // namespace vantor::backend
