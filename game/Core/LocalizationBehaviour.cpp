/*
 * At its start, looks for a text file in the persistent data and passes its key and value pairs to
 * Localization as a language of their own; without the file, it only logs the current language.
 */
#include "game/Core/LocalizationBehaviour.h"

#include "engine/Storage/Files.h"
#include "game/Core/Localization.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::core {

static const char* const testFile = "Localization.txt";

void LocalizationBehaviour::OnStart() {
  const auto texts = Files::Persistent().Read(testFile);
  if (!texts) return Logger(this).LogInfo("Game Language: {0}", Localization::GetLanguage());
  Console::Print("Found localization file at " + (Files::Persistent().GetRoot() / testFile).string());
  Localization::Set("TestLanguage", ReadKeyValues(*texts));
}

}  // namespace vantor::core
