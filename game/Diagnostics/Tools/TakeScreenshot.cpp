#include "game/Diagnostics/Tools/TakeScreenshot.h"

#include "engine/Scene/SceneObject.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Files.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::diagnostics {

static constexpr const char* screenshotIndexKey = "ScreenshotIndex";
static constexpr float shiftSpeedFactor = 4;

void TakeScreenshot::OnWake() {
  if (ResetIndex) Preferences::Set(screenshotIndexKey, 0);
}

void TakeScreenshot::OnUpdate() {
  keys.Update();
  if (Controlable) Move();
  if (SaveScreen && Input::IsKeyPressed("L")) Save();
}

void TakeScreenshot::Move() {
  const float ahead = float(keys.Contains("W") - keys.Contains("S")) * (keys.Contains("Left Shift") ? shiftSpeedFactor : 1);
  const float aside = keys.Contains("A") ? -1.f : float(keys.Contains("D"));
  auto& rig = GetObject();
  rig.SetPosition(rig.GetPosition() + (rig.GetForward() * ahead + rig.GetRight() * aside) * MoveSpeed * Time::UnscaledFrameTime());
}

void TakeScreenshot::Save() {
  const auto folder = CustomPath.empty() ? Files::Persistent().GetRoot() : std::filesystem::path(CustomPath);
  const int index = std::max(1, Preferences::Get(screenshotIndexKey, 0));
  const auto name = ImageName + std::to_string(index);
  std::filesystem::create_directories(folder);
  SaveScreen(folder / (name + ".png"), Resolution);
  Logger(this).LogWarning("Screenshot saved: {0} --- {1}", folder.string(), name);
  Preferences::Set(screenshotIndexKey, index + 1);
}

}  // namespace vantor::diagnostics
