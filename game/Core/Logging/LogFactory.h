#pragma once
#include <typeinfo>

#include "game/Core/Logging/Log.h"

namespace vantor::core {

// Gives each class its logger, which keeps the level that it is made with.
class LogFactory {
 public:
  template <class T>
  static Log& Create() {
    static Log log(ReadLevel(typeid(T)));
    return log;
  }

  // Errors only, until the preference "GlobalLogLevel" says more.
  static LogLevel GetGlobalLogLevel();
  static void SetGlobalLogLevel(LogLevel level);

  // In a development build the file LoggingPrefs.txt of the persistent data can give single classes a level of their own:
  //   vantor.shop.*.Level : 4 : System.Int32
  // The closest name counts: "*", "vantor.*", "vantor.shop.*", "ShopSystem", "vantor.shop.ShopSystem".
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
