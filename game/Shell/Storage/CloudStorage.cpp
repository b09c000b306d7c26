#include "game/Shell/Storage/CloudStorage.h"

#include "game/Shell/Logging/LogFactory.h"
#include "game/Shell/Storage/PlayerPrefsStorage.h"

namespace vantor::shell {

static auto& Logger() { return LogFactory::Create<CloudStorage>(); }

void CloudStorage::OnWake() {
  if (Instance) return Logger().LogError("Multiple storageProvider instances found, please use only one.");
  Instance = this;
  KeepOnDevice();
}

const Ptr<IStorageProvider>& CloudStorage::GetStorageProvider() {
  if (!storageProvider || !storageProvider->IsInitialized()) {
    Logger().LogDebug("Storage provider initialization timed out, falling back to PlayerPrefs.");
    KeepOnDevice();
  }
  return storageProvider;
}

void CloudStorage::KeepOnDevice() {
  storageProvider = New<PlayerPrefsStorage>();
  storageProvider->Init();
}

}  // namespace vantor::shell
