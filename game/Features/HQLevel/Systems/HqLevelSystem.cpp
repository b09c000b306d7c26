#include "game/Features/HQLevel/Systems/HqLevelSystem.h"

#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/HQLevel/Data/CurrentHqLevelData.h"
#include "game/Features/HQLevel/Events/HqLevelEvents.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Contexts/HqLevelUpWindowContext.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Upgrading/Utils/UnlockedFeatureUtils.h"
#include "game/Features/Visiting/Data/Visit.h"
#include "game/Shell/WindowManager.h"

namespace vantor::hqlevel {

using constructions::ConstructionEvent;
using upgrading::ConstructionLevelComponent;
using upgrading::HqLevelUpWindowContext;
using upgrading::UnlockedFeatureUtils;

void HqLevelSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  BackendSystem::Init(configuration);
  Listen(HqLevelEvent::InitHqLevel, &HqLevelSystem::OnInit);
  Listen(ConstructionEvent::ConstructionAdded, &HqLevelSystem::OnConstructionAdded);
  Listen(ConstructionEvent::ConstructionRemoved, &HqLevelSystem::OnConstructionRemoved);
  Listen(upgrading::UpgradeEvent::ConstructionUpgraded, &HqLevelSystem::OnConstructionUpgraded);
  Listen(constructions::ConstructionAction::PlayUpgradeEffect, &HqLevelSystem::OnPlayUpgradeEffect);
}

void HqLevelSystem::OnInit() {
  Backend->HqLevel->Init(Then([this] { EventManager->QueueEvent(HqLevelEvent::HqLevelInitialized); }),
                         Backend->DefaultError(backend::MessageErrorCodes::BACKEND_GET_REGISTRY));
}

void HqLevelSystem::OnConstructionAdded(const Ptr<constructions::ConstructionAddedData>& data) {
  const auto type = EntityManager->GetComponent<constructions::TypeComponent>(data->EntityId);
  if (visiting::Visit::IsOn || !type || type->TypeId != Backend->ConstructionTypes->GetHeadquarterTypeId()) return;
  if (headquarter != 0) return Logger<HqLevelSystem>().LogWarning("Another headquarter was already added: {0}", headquarter);
  headquarter = data->EntityId;
  UpdateLevel();
}

void HqLevelSystem::OnConstructionRemoved(const Ptr<constructions::ConstructionRemovedData>& data) {
  if (data->EntityId == headquarter) headquarter = 0;
}

void HqLevelSystem::OnConstructionUpgraded(int entityId) {
  if (headquarter != 0 && entityId == headquarter) UpdateLevel();
}

void HqLevelSystem::UpdateLevel() {
  const int level = EntityManager->GetComponent<ConstructionLevelComponent>(headquarter)->Level;
  const auto& service = Backend->HqLevel;
  service->SetCurrentHQLevel(level);

  auto& current = CurrentHqLevelData::GetInstance();
  current.CurrentHqLevel = level;
  current.TimeBonusData = New<TimeBonusFactorData>();
  current.TimeBonusData->Credits = service->GetTimeBonusFactorCredits();
  current.TimeBonusData->XP = service->GetTimeBonusFactorXP();
  current.TimeBonusData->EP = service->GetTimeBonusFactorEP();
  current.QuickScalingFactor = service->GetQuickCallingFactor();
  EventManager->QueueEvent(HqLevelEvent::MaxCreditsUpdated, service->GetTotalMaxCredits());
  EventManager->QueueEvent(HqLevelEvent::LevelChanged, level);
}

void HqLevelSystem::OnPlayUpgradeEffect(int entityId) {
  if (headquarter == 0 || entityId != headquarter) return;
  const auto construction = EntityManager->GetComponent<ConstructionLevelComponent>(headquarter);
  const int reached = construction->Level - 1;  // zero-based, like the level lists
  auto window = New<HqLevelUpWindowContext>();
  window->Level = construction->Level;
  auto& features = window->UnlockedFeatures;
  const auto upgrade = EntityManager->GetComponent<upgrading::ConstructionUpgradeUnlockedFeaturesComponent>(
      construction->Levels.at(static_cast<size_t>(reached)));
  for (const auto& feature : upgrade->UnlockedFeatures)
    if (feature->FeatureLevel <= 1) features.Add(feature);
  UnlockedFeatureUtils::AddAll(reached, features, EntityManager->GetComponent<constructions::UnlockedAreaComponent>(headquarter), *Backend);
  shell::WindowManager::Instance->OpenWindow(HqLevelUpWindowContext::WindowId, window);
}

}  // namespace vantor::hqlevel
