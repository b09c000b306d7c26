#pragma once
#include "engine/Core/Core.h"

namespace vantor::core {

// The base of values that designers set: the class GridSettings is filled from content/settings/GridSettings.xml.
class GameSettings : public Object {
 public:
  // Logs an error and returns null if the file is missing or invalid.
  template <class T>
  static Ptr<T> LoadSettings() {
    auto settings = New<T>();
    return Load(*settings) ? settings : nullptr;
  }

 private:
  static bool Load(GameSettings& settings);
};

}  // namespace vantor::core

namespace vantor {
using core::GameSettings;
}
