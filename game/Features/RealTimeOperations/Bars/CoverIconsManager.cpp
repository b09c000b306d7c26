/*
 * Keeps a fixed pool of icons and hands them out in order, with usedIcons as the index of the next
 * free one. Update starts the check of the units at intervals; ResetIcons makes the whole pool
 * free again.
 */
#include "game/Features/RealTimeOperations/Bars/CoverIconsManager.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/Image.h"
#include "engine/Widgets/WorldWidget.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

void CoverIconsManager::Init() {
  // A repeated Init would otherwise leave the former pool in the scene.
  Destroy();
  root = SceneObject::Create("CoverIcons");
  for (int i = 0; i < MaxIcons; ++i) World::Instantiate("operations/CoverIcon", root)->SetActive(false);
}

void CoverIconsManager::Destroy() {
  if (root) root->DestroyNow();
  usedIcons = 0;
}

void CoverIconsManager::Update(float timeElapsed) {
  constexpr float checkInterval = .33f;
  timeToNextCheck -= timeElapsed;
  if (timeToNextCheck > 0) return;
  // The wait restarts in full, so a long frame causes one check and not several.
  timeToNextCheck = checkInterval;
  VantorEnviroment::Current().CheckIfSquadObjectisCovered();
}

void CoverIconsManager::ResetIcons() {
  usedIcons = 0;
  if (!root) return;
  for (const auto& icon : root->GetChildren()) icon->SetActive(false);
}

void CoverIconsManager::SetCoverIcon(SceneObject& unit, const std::string& iconName) {
  if (!HasFreeIcon()) return;
  // HasFreeIcon keeps the index below the number of children that Init created.
  const auto icon = root->GetChildren()[usedIcons++];
  icon->Get<WorldWidget>()->Target = &unit;
  icon->GetBelow<Image>(true)->Picture = "Icons/Squad/" + iconName;
  icon->SetActive(true);
}

}  // namespace vantor::realtimeoperations
