#include "game/Dressing/XmasSetters.h"

#include "engine/Graphics/ModelLibrary.h"
#include "engine/Storage/Device.h"

namespace vantor::dressing {

bool IsXmas() { return Device::Current().ApplicationVersion == "1.3.0"; }

void XmasSceneMaterialSetter::OnWake() {
  if (IsXmas()) ModelLibrary::Shared().Season = Theme;
}

void XmasSceneMaterialSetter::OnDestroy() { ModelLibrary::Shared().Season.clear(); }

}  // namespace vantor::dressing
