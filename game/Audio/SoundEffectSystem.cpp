#include "game/Audio/SoundEffectSystem.h"

#include "engine/Scene/World.h"
#include "engine/Widgets/Button.h"
#include "game/Audio/AudioUtils.h"
#include "game/Audio/Events/AudioEvents.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Achievements/Events/AchievementEvents.h"
#include "game/Features/AutoMissions/Events/AutoMissionEvents.h"
#include "game/Features/Building/Components/BuildComponents.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Constructions/Events/ConstructionEvents.h"
#include "game/Features/Demolishing/Components/DemolitionComponent.h"
#include "game/Features/Demolishing/Events/DemolishEvents.h"
#include "game/Features/EducationCenter/Events/EducationCenterEvents.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Shop/Events/ShopEventData.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Features/SupplyCrate/Events/SupplyCrateEvents.h"
#include "game/Features/Units/Data/UnitTypes.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Features/Upgrading/Events/UpgradeEvents.h"
#include "game/Features/Visiting/Events/VisitingEvents.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::audio {

static const auto& GetEventSounds() {
  static const std::unordered_map<EnumValue, std::string> sounds = {
      {building::BuildEvent::ConstructionStarted, "Tools01"},
      {upgrading::UpgradeEvent::UpgradeStarted, "Tools01"},
      {upgrading::UpgradeEvent::ConstructionUpgraded, "DEPOT_UPGRADED"},
      {achievements::AchievementEvent::RewardClaimed, "ACHIEVEMENT_COLLECT"},
      {SoundEffectEvents::PlayerLevelUp, "PLAYER_LEVELUP"},
      {SoundEffectEvents::UnitUpgradeFinished, "DEPOT_UPGRADED"},
      {SoundEffectEvents::PlacedDecorationObject, "PLACE_DECORATION"},
      {automissions::AutoMissionEvent::AutoMissionFinished, "AUTOEVENT_COMPLETED"},
      {automissions::AutoMissionEvent::AutoMissionCompletedImmediately, "AUTOEVENT_COMPLETED"},
      {automissions::AutoMissionEvent::AutoMissionRewardClaimed, "AUTOEVENT_COLLECT"},
      {constructions::ConstructionEvent::ClaimFromDepot, "DEPOT_COLLECT"},
      {constructions::ConstructionAction::PlayUpgradeEffect, "ACHIEVEMENT_COLLECT"},
      {shop::ShopEvent::CurrencyBought, "BUY_EMERALDS"},
      {shop::ShopEvent::ItemBought, "BUY_VEHICLE"},
      {operations::RealTimeOperationEvent::OpenRingMenu, "TAP"},
      {operations::RealTimeOperationEvent::ObjectiveNeedsAttention, "hint01"},
      {operations::RealTimeOperationEvent::HighlightNewArea, "MAP_NEWAREA"},
      {supplycrate::SupplyCrateEvent::Opened, "SUPPLYCRATE_OPEN"},
      {supplycrate::SupplyCrateEvent::Unlocked, "SUPPLYCRATE_OPEN"},
      {supplycrate::SupplyCrateEvent::Present, "SUPPLYCRATE_COLLECT"},
      {demolishing::DemolishEvent::DemolishingStarted, "CONSTRUCTION_AREA_START"},
      {demolishing::DemolishEvent::Demolished, "CONSTRUCTION_AREA_FINISH"},
      {educationcenter::EducationCenterEvent::ClaimAdReward, "EDUCENTRE_COLLECT"},
  };
  return sounds;
}

// The sound of a finished construction other than a depot when it is selected. The first entry that its type id contains wins.
static const std::pair<const char*, const char*> selectionSounds[] = {
    {"B_HQ", "DEPOT_HQ_SELECT"},
    {"D_FLAG_", "DEPOT_FLAG_SELECT"},
    {"D_FOUNTAIN_02", "DEPOT_FOUNTAIN_SELECT"},
    {"D_HEDGE_LONG_01", "DEPOT_VEGETATION_SELECT"},
    {"D_FLOWERS_", "DEPOT_VEGETATION_SELECT"},
    {"D_TREE_", "DEPOT_VEGETATION_SELECT"},
    {"D_SAT_ANTENNA_01", "DEPOT_SAT_SELECT"},
    {"D_STATUE_", "DEPOT_STATUE_SELECT"},
    {"B_DEV", "DEPOT_DEV_SELECT"},
    {"D_ANTENNA_", "DEPOT_ANTENNA_SELECT"},
    {"D_XMAS_MARKET_ICETRACK", "DEPOT_ICETRACK_SELECT"},
    {"D_BEER_TENT", "DEPOT_BUILDING_INACTIVE_SELECT"},
    {"D_XMAS_MARKET_BOOTH", "DEPOT_XMAS_MARKET_BOOTH_SELECT"},
    {"D_XMAS_SANTA", "DEPOT_XMAS_SANTA_SELECT"},
    {"D_XMAS_TREE", "DEPOT_XMAS_TREE_SELECT"},
    {"D_XMAS_CANDY_CANE", "DEPOT_XMAS_TREE_SELECT"},
    {"D_MALKOR_WEIGHT_GOLD", "DEPOT_MALKOR_GOLD_SELECT"},
    {"D_MALKOR_WEIGHT", "DEPOT_MALKOR_SELECT"},
};

void SoundEffectSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(shell::LoadingEvent::SystemsInitialized, &SoundEffectSystem::OnSystemsInitialized);
  for (const auto& [event, sound] : GetEventSounds()) Listen(event, &SoundEffectSystem::OnEventWithSound);
  Listen(selection::SelectionEvent::SelectionChanged, &SoundEffectSystem::OnSelectionChanged);
  Listen(shop::ShopEvent::BoosterBought, &SoundEffectSystem::OnBoosterBought);
  Listen(achievements::AchievementEvent::AchievementReached, &SoundEffectSystem::OnAchievementReached);
  Listen(visiting::VisitPlayerEvent::VisitingPlayer, &SoundEffectSystem::OnTravelStarted);
  Listen(visiting::VisitPlayerEvent::LeavingPlayer, &SoundEffectSystem::OnTravelStarted);
  Listen(visiting::VisitedPlayerEvent::Complete, &SoundEffectSystem::OnTravelFinished);
  Listen(visiting::VisitedPlayerEvent::CompleteBackFromVisit, &SoundEffectSystem::OnTravelFinished);
  Listen(SoundEffectEvents::SetAmbientSoundsEnabled, &SoundEffectSystem::OnSetAmbientSoundsEnabled);
  Button::AnyClicked.Add(this, &SoundEffectSystem::OnButtonClicked);
}

void SoundEffectSystem::OnButtonClicked() { AudioUtils::OnPlaySound("TAP"); }

void SoundEffectSystem::OnEventWithSound(const core::GameEvent& event) {
  if (isReady) AudioUtils::OnPlaySound(GetEventSounds().at(event.EventType));
}

void SoundEffectSystem::OnBoosterBought(const Ptr<shop::BoosterBoughtData>& data) {
  if (isReady && data->PlayAudio) AudioUtils::OnPlaySound("BUY_EMERALDS");
}

void SoundEffectSystem::OnAchievementReached() {
  if (isReady && soundsEnabled) AudioUtils::OnPlaySound("ACHIEVEMENT_WON");
}

void SoundEffectSystem::OnSelectionChanged(const Ptr<selection::SelectionChangedData>& data) {
  if (!isReady || data->EntityId < 1) return;
  if (const std::string sound = ChooseSelectionSound(data->EntityId); !sound.empty()) AudioUtils::OnPlaySound(sound);
}

std::string SoundEffectSystem::ChooseSelectionSound(int entityId) const {
  const auto isRunning = [](const auto& component) { return component && component->FinishedTimestamp > ServerTime::UnixMilliTimestamp(); };
  if (isRunning(EntityManager->GetComponent<building::BuildComponent>(entityId)) ||
      isRunning(EntityManager->GetComponent<upgrading::ConstructionLevelComponent>(entityId)))
    return "Tools01";
  if (EntityManager->GetComponent<demolishing::DemolitionComponent>(entityId)) return "CONSTRUCTION_AREA_START";
  const auto type = EntityManager->GetComponent<constructions::TypeComponent>(entityId);
  if (!type) return "";
  if (const auto* vehicle = units::UnitTypes::FindOfDepot(type->TypeId)) return vehicle->DepotSound;
  for (const auto& [part, sound] : selectionSounds)
    if (type->TypeId.find(part) != std::string::npos) return sound;
  return "";
}

void SoundEffectSystem::OnSetAmbientSoundsEnabled(bool isEnabled) {
  const auto ambientSounds = World::FindObject("AMBIENT_SOUNDS");
  if (!ambientSounds) return;
  for (const auto& sound : ambientSounds->GetChildren()) sound->SetActive(isEnabled);
}

}  // namespace vantor::audio
