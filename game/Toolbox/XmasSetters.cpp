/*
 * Applies seasonal settings as a scene's behaviours wake, start or get enabled; IsXmas decides by
 * an exact match of the application version.
 */
#include "game/Toolbox/XmasSetters.h"

#include "engine/Core/Console.h"
#include "engine/Graphics/ModelLibrary.h"
#include "engine/Graphics/SceneView.h"
#include "engine/Storage/Device.h"

namespace vantor::toolbox {

bool IsXmas() { return Device::Current().ApplicationVersion == "1.3.0"; }

void XmasSceneMaterialSetter::OnWake() {
  if (IsXmas()) ModelLibrary::Shared().Season = Theme;
}

// Season is shared state that outlives this object, so it is emptied here, whatever IsXmas says.
void XmasSceneMaterialSetter::OnDestroy() { ModelLibrary::Shared().Season.clear(); }

void XmasColorGradingSetter::OnEnable() {
  if (const auto grading = IsXmas() ? Target->Get<ColourGrading>() : nullptr) grading->Tint = Tint;
}

void XmasAudioSetter::OnStart() {
  if (!IsXmas()) return;
  if (XmasClips.empty()) return Console::Warn("Editor | XMAS Clips List is empty for: " + GetName());
  FadeChanger->Clips = XmasClips;
}

}  // namespace vantor::toolbox
