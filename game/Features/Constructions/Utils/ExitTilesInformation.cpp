#include "game/Features/Constructions/Utils/ExitTilesInformation.h"

#include "engine/Scene/World.h"

namespace vantor::constructions {

Ptr<ExitTilesInformation> ExitTilesInformation::Get() {
  auto found = World::Find<ExitTilesInformation>();
  if (!found) Console::Error("Editor | ExitTilesInfos object missing in GameScene");
  return found;
}

const ConstructionInfomation* ExitTilesInformation::Find(const std::string& typeId) {
  const auto information = Get();
  if (!information) return nullptr;
  const auto& types = information->ConstuctionExitTilesInfomation;
  const auto found = std::ranges::find(types, typeId, &ConstructionInfomation::ID);
  return found == types.end() ? nullptr : &*found;
}

}  // namespace vantor::constructions
