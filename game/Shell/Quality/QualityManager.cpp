#include "game/Shell/Quality/QualityManager.h"

#include "engine/Core/TextFormat.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/Quality/KnownDevices.h"

namespace vantor::shell {

static constexpr const char* levelKey = "Debug.Vantor.QualityManager";
static constexpr const char* resolutionKey = "Vantor.Quality.ResolutionFactor";

static QualityLevel currentLevel = QualityLevel::High;

static constexpr QualitySetting settings[] = {
    {.AmbientPersons = AmbientPersons::No, .TaggedObjects = TaggedObjects::No, .BorderFog = false, .Shadows = false, .SmoothEdges = false},
    {.AmbientPersons = AmbientPersons::No, .TaggedObjects = TaggedObjects::Low, .BorderFog = false, .Shadows = false, .SmoothEdges = false},
    {.AmbientPersons = AmbientPersons::No, .TaggedObjects = TaggedObjects::Medium, .BorderFog = true, .Shadows = true, .SmoothEdges = true},
    {.AmbientPersons = AmbientPersons::All, .TaggedObjects = TaggedObjects::High, .BorderFog = true, .Shadows = true, .SmoothEdges = true},
};

static const KnownDevices& Known() {
  static const auto loaded = GameSettings::LoadSettings<KnownDevices>();
  static const auto devices = loaded ? loaded : New<KnownDevices>();
  return *devices;
}

static bool IsIn(const std::vector<std::string>& devices) { return std::ranges::count(devices, Device::Current().Model) > 0; }

void QualityManager::Init() {
  const auto& device = Device::Current();
  Logger<QualityManager>().LogInfo("[QualityManager.Init] {0} MB system memory and {1} CPUs detected, resolution factor {2}",
                                   device.MemoryMegabytes, device.ProcessorCount, GetResolutionFactor());
  if (IsDeviceUnsupported()) Logger<QualityManager>().LogInfo("[QualityManager.Init] Device model '{0}' is unsupported", device.Model);
  const int stored = Preferences::Get(levelKey, -1);
  if (DescribeEnum(QualityLevel()).Find(stored)) return SetLevel(static_cast<QualityLevel>(stored));
  if (Preferences::Has(levelKey))
    Logger<QualityManager>().LogError("[QualityManager.Init] Wrong quality index {0} found! Executing auto detection", stored);
  SetLevel(Detect());
}

QualityLevel QualityManager::Detect() {
  if (IsIn(Known().High)) return QualityLevel::High;
  if (IsIn(Known().Medium)) return QualityLevel::Medium;
  if (IsIn(Known().Low)) return QualityLevel::Low;
  const auto& device = Device::Current();
  const bool isWeak =
      device.ProcessorCount < 4 || device.ProcessorMegahertz < 1600 || device.MemoryMegabytes < 1500 || device.LargestTexture < 8192;
  return isWeak ? QualityLevel::Low : QualityLevel::High;
}

bool QualityManager::IsDeviceUnsupported() { return IsIn(Known().Unsupported); }

QualityLevel QualityManager::GetLevel() { return currentLevel; }

void QualityManager::SetLevel(QualityLevel level) {
  currentLevel = level;
  Preferences::Set(levelKey, static_cast<int>(level));
  Logger<QualityManager>().LogInfo("[QualityManager.CurrentQualityLevel] Setting quality level: {0}", ToName(level));
  LevelChanged();
}

const QualitySetting& QualityManager::GetSetting() { return settings[static_cast<int>(currentLevel)]; }

bool QualityManager::HasResolutionFactor() { return Preferences::Has(resolutionKey); }

float QualityManager::GetResolutionFactor() { return std::clamp(Preferences::Get(resolutionKey, 1.f), .5f, 1.f); }

void QualityManager::SetResolutionFactor(float factor) { Preferences::Set(resolutionKey, factor); }

}  // namespace vantor::shell
