/*
 * Holds the graphics level and the resolution factor of this device, and keeps both in the
 * preferences. Init takes the stored level if it is valid and otherwise asks Detect, which tries
 * the device lists before the hardware. Both ways lead through SetLevel, which stores the level
 * and raises LevelChanged. The getters read the settings row of the current level, and the scene's
 * resolution is scaled by the factor as well. A factor that is being tried takes precedence over
 * the stored one.
 */
#include "game/Shell/Quality/QualityManager.h"

#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/PerGame.h"
#include "game/Shell/Quality/KnownDevices.h"

namespace vantor::shell {

static constexpr const char* levelKey = "Debug.Vantor.QualityManager";
static constexpr const char* resolutionKey = "Vantor.Quality.ResolutionFactor";

static core::PerGame<float> triedFactor;  // 0 while none is being tried

static QualityLevel currentLevel = QualityLevel::High;

// The scene's resolution, particles, passers-by, tagged objects, border fog, shadows and smooth edges of each level.
// At half the resolution, edges are so coarse that they are smoothed even on the weakest devices.
static constexpr QualitySetting settings[] = {
    {DisplayResolution::Half, ParticleEmitter::Few, AmbientPersons::No, TaggedObjects::No, false, false, true},
    {DisplayResolution::Full, ParticleEmitter::Few, AmbientPersons::No, TaggedObjects::Low, false, false, false},
    {DisplayResolution::Full, ParticleEmitter::Medium, AmbientPersons::No, TaggedObjects::Medium, true, true, true},
    {DisplayResolution::Full, ParticleEmitter::All, AmbientPersons::All, TaggedObjects::High, true, true, true},
};

// Loaded at first use and kept. Without a settings file the lists are empty, and no model matches.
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
  // -1 is not a level, so a missing entry falls through to the detection below.
  const int stored = Preferences::Get(levelKey, -1);
  if (DescribeEnum(QualityLevel()).Find(stored)) {
    Logger<QualityManager>().LogInfo("[QualityManager.Init] Setting quality from player prefs");
    return SetLevel(static_cast<QualityLevel>(stored));
  }
  // A missing entry is normal at the first start. Only a stored number that is no level is
  // reported.
  if (Preferences::Has(levelKey))
    Logger<QualityManager>().LogError("[QualityManager.Init] Wrong quality index {0} found! Executing auto detection", stored);
  SetLevel(Detect());
}

// A listed model never gets as far as the hardware checks. If it is in several lists, the highest
// level wins, because High is searched first.
QualityLevel QualityManager::Detect() {
  const std::pair<const std::vector<std::string>&, QualityLevel> lists[] = {
      {Known().High, QualityLevel::High}, {Known().Medium, QualityLevel::Medium}, {Known().Low, QualityLevel::Low}};
  for (const auto& [devices, level] : lists) {
    if (!IsIn(devices)) continue;
    Logger<QualityManager>().LogInfo("[QualityManager.SetQualityByDeviceModel] Setting quality by device list to '{0}'",
                                     ToLower(ToName(level)));
    return level;
  }
  const auto& device = Device::Current();
  // A speed of 0 would otherwise count as less than 1600 and make the device weak.
  if (device.ProcessorMegahertz == 0) return GetQualityByMemory(device.MemoryMegabytes);  // not every system tells its speed
  // One shortfall is enough: 8 processors at 2000 MHz with 1400 MB give Low. This way leads to Low
  // or High, never to Medium.
  const bool isWeak =
      device.ProcessorCount < 4 || device.ProcessorMegahertz < 1600 || device.MemoryMegabytes < 1500 || device.LargestTexture < 8192;
  return isWeak ? QualityLevel::Low : QualityLevel::High;
}

// The limits belong to the lower level: 512 MB is Low, 1024 MB is Medium and 1025 MB is High.
QualityLevel QualityManager::GetQualityByMemory(int megabytes) {
  constexpr int lowLimit = 512, mediumLimit = 1024;
  const auto level = megabytes > mediumLimit ? QualityLevel::High : megabytes > lowLimit ? QualityLevel::Medium : QualityLevel::Low;
  Logger<QualityManager>().LogInfo("[QualityManager.SetQualityByMemory] Setting quality by memory to {0}", ToName(level));
  return level;
}

bool QualityManager::IsDeviceUnsupported() { return IsIn(Known().Unsupported); }

QualityLevel QualityManager::GetLevel() { return currentLevel; }

// An invalid level is refused before anything changes, since GetSetting uses the level as an
// index.
void QualityManager::SetLevel(QualityLevel level) {
  if (!DescribeEnum(level).Find(static_cast<int>(level)))
    return Logger<QualityManager>().LogError("[QualityManager.CurrentQualityLevel] Specified quality level {0} is not valid!",
                                             ToName(level));
  currentLevel = level;
  Preferences::Set(levelKey, static_cast<int>(level));
  Logger<QualityManager>().LogInfo("[QualityManager.CurrentQualityLevel] Setting quality level: {0}", ToName(level));
  // Raised last, so that listeners already read the new setting. It is raised even if the level is
  // the same as before.
  LevelChanged();
}

// The rows stand in the order of QualityLevel, from None to High.
const QualitySetting& QualityManager::GetSetting() { return settings[static_cast<int>(currentLevel)]; }

std::string QualityManager::GetInfo() {
  return Format("Lvl {0}, Tex: {1}", static_cast<int>(currentLevel), Device::Current().LargestTexture);
}

float QualityManager::GetParticleShare() {
  // In the order of the ParticleEmitter values: Few draws half of the particles.
  static constexpr float shares[] = {0, .5f, .75f, 1};
  return shares[static_cast<int>(GetSetting().ParticleEmitter)];
}

float QualityManager::GetSceneResolution() {
  // Each step of DisplayResolution doubles the size, so Half is -1 and Double is 1. With a factor
  // of .8, Full gives .8, while Half gives .4 and is raised to .5.
  const int doublings = static_cast<int>(GetSetting().DisplayResolution) - static_cast<int>(DisplayResolution::Full);
  return std::max(std::ldexp(GetResolutionFactor(), doublings), .5f);  // less would be unrecognisable
}

bool QualityManager::HasResolutionFactor() { return Preferences::Has(resolutionKey); }

float QualityManager::GetResolutionFactor() {
  // The stored factor is held between .5 and 1; a tried one is used as it is.
  return triedFactor > 0 ? triedFactor : std::clamp(Preferences::Get(resolutionKey, 1.f), .5f, 1.f);
}

void QualityManager::SetResolutionFactor(float factor) {
  // Otherwise the tried factor would go on hiding the stored one.
  triedFactor = 0;
  Preferences::Set(resolutionKey, factor);
}

void QualityManager::TryResolutionFactor(float factor) { triedFactor = factor; }

void QualityManager::ForgetResolutionFactor() {
  triedFactor = 0;
  Preferences::Delete(resolutionKey);
}

}  // namespace vantor::shell
