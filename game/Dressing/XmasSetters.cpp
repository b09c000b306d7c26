#include "game/Dressing/XmasSetters.h"

#include "engine/Graphics/Model.h"
#include "engine/Storage/Device.h"

namespace vantor::dressing {

bool IsXmas() { return Device::Current().ApplicationVersion == "1.3.0"; }

void XmasSceneMaterialSetter::OnWake() {
  if (!IsXmas()) return;
  for (const auto& model : GetObject().GetRoot()->GetAllBelow<Model>(true)) model->SetModelName(model->GetModelName() + " theme=" + Theme);
}

}  // namespace vantor::dressing
