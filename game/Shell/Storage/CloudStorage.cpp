#include "game/Shell/Storage/CloudStorage.h"

#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/Storage/PlayerPrefsStorage.h"

namespace vantor::shell {

void CloudStorage::OnWake() {
  if (Instance) return Logger(this).LogError("Multiple storageProvider instances found, please use only one.");
  Instance = this;
  KeepOnDevice();
}

const Ptr<IStorageProvider>& CloudStorage::GetStorageProvider() {
  if (!storageProvider || !storageProvider->IsInitialized()) {
    Logger(this).LogDebug("Storage provider initialization timed out, falling back to PlayerPrefs.");
    KeepOnDevice();
  }
  return storageProvider;
}

void CloudStorage::KeepOnDevice() {
  storageProvider = New<PlayerPrefsStorage>();
  storageProvider->Init();
}

}  // namespace vantor::shell
