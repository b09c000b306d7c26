#pragma once
#include "engine/Core/Delegate.h"

namespace vantor::shell {

// A key-value store for numbers and strings. Requests are answered through the events, immediately or later.
class IStorageProvider : public Object {
 public:
  Event<const std::string&, float> FloatReceived;
  Event<const std::string&, const std::string&> StringReceived;
  Event<const std::string&> ValueNotFound;

  virtual void Init() = 0;
  virtual bool IsInitialized() const = 0;
  virtual void RequestFloat(const std::string& key) = 0;
  virtual void RequestString(const std::string& key) = 0;
  virtual void SetFloat(const std::string& key, float value) = 0;
  virtual void SetString(const std::string& key, const std::string& value) = 0;
};

}  // namespace vantor::shell
