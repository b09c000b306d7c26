#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Shell/Storage/IStorageProvider.h"

namespace vantor::shell {

// Stores the player's values: on this device, unless another provider is set and responds.
class CloudStorage : public Behaviour {
 public:
  static inline Ref<CloudStorage> Instance;

  const Ptr<IStorageProvider>& GetStorageProvider();
  void SetStorageProvider(Ptr<IStorageProvider> provider) { storageProvider = std::move(provider); }

  void OnWake() override;
  FIELDS(CloudStorage, BASE(Behaviour))

 private:
  void KeepOnDevice();

  Ptr<IStorageProvider> storageProvider;
};

}  // namespace vantor::shell
