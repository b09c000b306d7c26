#pragma once
#include "game/Shell/Storage/IStorageProvider.h"

namespace vantor::shell {

// Keeps the values on this device.
class PlayerPrefsStorage : public IStorageProvider {
 public:
  void Init() override { isInitialized = true; }
  bool IsInitialized() const override { return isInitialized; }
  void RequestFloat(const std::string& key) override;
  void RequestString(const std::string& key) override;
  void SetFloat(const std::string& key, float value) override;
  void SetString(const std::string& key, const std::string& value) override;

 private:
  bool isInitialized = false;
};

}  // namespace vantor::shell
