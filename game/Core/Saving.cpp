/*
 * Prints the first save failure of a run to the console and stays silent afterwards.
 */
#include "game/Core/Saving.h"

#include "engine/Core/Console.h"

namespace vantor::core {

void Saving::ReportFailure(const std::exception& error) {
  if (!HasFailed) Console::Error(std::string("The game could not be saved. ") + error.what());
  HasFailed = true;
}

}  // namespace vantor::core
