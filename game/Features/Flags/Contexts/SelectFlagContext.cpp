#include "game/Features/Flags/Contexts/SelectFlagContext.h"

#include "game/Features/Constructions/Components/ConstructionComponents.h"
#include "game/Features/Inventory/Components/InventoryComponents.h"
#include "game/Features/Inventory/Events/InventoryEvents.h"
#include "game/Features/Player/Events/PlayerEvents.h"
#include "game/Shell/GameBehaviour.h"

namespace vantor::flags {

using player::PlayerAction;
using player::PlayerEvent;

static constexpr const char* flagNames[] = {
    "deutschland", "usa",       "kanada",  "uk",        "frankreich", "niederlande", "oesterreich", "schweiz",   "italien", "polen",
    "portugal",    "schweden",  "spanien", "daenemark", "eu",         "japan",       "australien",  "suedkorea", "china",   "singapur",
    "russland",    "brasilien", "israel",  "belgien",   "tschechien", "luxemburg",   "taiwan",      "hong_kong", "pirate",  "beer"};

// Flags that are hidden until the player has this decoration.
static const std::map<std::string, std::string> hiddenFlags = {{"D_FLAG_28", "pirate"}, {"D_FLAG_29", "beer"}};

std::string SelectFlagContext::GetFlagByRegion(SystemLanguage language) {
  static const std::map<SystemLanguage, const char*> flags = {
      {SystemLanguage::Chinese, "china"},     {SystemLanguage::Czech, "tschechien"}, {SystemLanguage::Danish, "daenemark"},
      {SystemLanguage::Dutch, "niederlande"}, {SystemLanguage::English, "usa"},      {SystemLanguage::French, "frankreich"},
      {SystemLanguage::Hebrew, "israel"},     {SystemLanguage::Italian, "italien"},  {SystemLanguage::Japanese, "japan"},
      {SystemLanguage::Korean, "suedkorea"},  {SystemLanguage::Polish, "polen"},     {SystemLanguage::Portuguese, "portugal"},
      {SystemLanguage::Russian, "russland"},  {SystemLanguage::Spanish, "spanien"},  {SystemLanguage::Swedish, "schweden"}};
  const auto found = flags.find(language);
  return found == flags.end() ? "deutschland" : found->second;
}

SelectFlagContext::SelectFlagContext() {
  for (const auto* name : flagNames) {
    auto flag = New<FlagContext>();
    flag->FlagName = std::string(name);
    Flags.Add(flag);
  }
  for (const auto& [decoration, name] : hiddenFlags) GetFlag(name)->Invisible = true;

  const auto events = GetEventManager();
  if (!events) return;
  events->RegisterListener({PlayerEvent::PlayerFlagUpdated, this, &SelectFlagContext::OnPlayerFlagChanged});
  events->RegisterListener({PlayerEvent::PlayerFlagBuild, this, &SelectFlagContext::OnPlayerFlagBuild});
  events->RegisterListener({inventory::InventoryEvent::AmountChanged, this, &SelectFlagContext::OnInventoryAmountChanged});
  events->QueueEvent(PlayerAction::GetFlag);
}

Ptr<FlagContext> SelectFlagContext::GetFlag(const std::string& name) const {
  const auto found = std::ranges::find_if(Flags, [&](const auto& flag) { return flag->FlagName.Get() == name; });
  return found == Flags.end() ? nullptr : *found;
}

void SelectFlagContext::OnSelectFlag(const Ptr<FlagContext>& flag) {
  if (SelectedFlag.Get()) SelectedFlag->IsSelected = false;
  SelectedFlag = flag;
  flag->IsSelected = true;
}

void SelectFlagContext::OnAccept() {
  if (SelectedFlag.Get()) GetEventManager()->QueueEvent(PlayerAction::ChangeFlag, SelectedFlag->FlagName.Get());
  Close();
}

void SelectFlagContext::OnPlayerFlagChanged(const Ptr<player::PlayerFlagUpdatedData>& data) {
  const auto flag = GetFlag(data->FlagName);
  if (!flag) return;
  OnSelectFlag(flag);
  CurrentFlag = flag;
}

void SelectFlagContext::OnPlayerFlagBuild(const std::string& typeId) {
  const auto found = hiddenFlags.find(typeId);
  if (found != hiddenFlags.end()) GetFlag(found->second)->Invisible = false;
}

void SelectFlagContext::OnInventoryAmountChanged(int entityId) {
  const auto entities = shell::GameBehaviour::Instance->GetGame()->EntityManager;
  const auto type = entities->GetComponent<constructions::TypeComponent>(entityId);
  const auto item = entities->GetComponent<inventory::InventoryItemComponent>(entityId);
  if (type && item && item->Amount > 0) OnPlayerFlagBuild(type->TypeId);
}

}  // namespace vantor::flags
