#pragma once
#include <typeinfo>

#include "game/Shell/Logging/Log.h"

namespace vantor::shell {

// Gives each class its logger, which keeps the level that it is made with. A class that logs says once:
//   static auto& Logger() { return LogFactory::Create<ShopSystem>(); }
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

}  // namespace vantor::shell

namespace vantor {
using shell::LogFactory;
}
