#pragma once
#include <typeinfo>

#include "game/Core/Logging/Log.h"

namespace vantor::core {

// Creates each class's logger. A logger keeps the level that it was created with.
class LogFactory {
 public:
  template <class T>
  static Log& Create() {
    static Log log(ReadLevel(typeid(T)));
    return log;
  }

  // Errors only, unless the preference "GlobalLogLevel" overrides it.
  static LogLevel GetGlobalLogLevel();
  static void SetGlobalLogLevel(LogLevel level);

  // In a development build, LoggingPrefs.txt in the persistent data can set the level per class, with lines such as "vantor.shop.*.Level :
  // 4 : System.Int32". The most specific name wins: "*", "vantor.*", "vantor.shop.*", "ShopSystem", "vantor.shop.ShopSystem".
  static LogLevel ReadLevel(const std::type_info& type);
};

}  // namespace vantor::core

namespace vantor {

using core::LogFactory;

// The logger of a class: Logger(this).LogWarning(…), or Logger<ShopSystem>() outside of its methods.
template <class T>
Log& Logger(const T* = nullptr) {
  return LogFactory::Create<T>();
}

}  // namespace vantor
