#include "engine/Net/Browser.h"

#include "engine/Core/Console.h"

namespace vantor::engine {

void Browser::Open(const std::string& address) {
  if (!address.starts_with("https://") && !address.starts_with("http://")) return Console::Warn("This is no web page: " + address);
  if (Opener) Opener(address);
}

}  // namespace vantor::engine
