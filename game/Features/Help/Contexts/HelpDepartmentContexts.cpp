#include "game/Features/Help/Contexts/HelpDepartmentContexts.h"

#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Core/Localization.h"
#include "game/Core/TypeIdComparator.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamWindowContext.h"
#include "game/Features/Research/Contexts/ResearchContext.h"
#include "game/Features/Upgrading/Components/UpgradeComponents.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/Shell/WindowManager.h"
#include "game/UI/SpriteNameConversion.h"

namespace vantor::help {

using realtimeoperations::ActorType;

FIELDS_OF(HelpConstructionWindowContext, BASE(HelpWindowContext), Construction, ConstructionHelp, Unit, TypeId, DepotSpriteName,
          InConstructionText, IsHQ, IsFirstBuilding, MaxCredits, CurrentCredits, DepotCreditsBuffer, DepotCreditsBufferExtra,
          DepotCreditsPerHour, DepotCreditsPerHourExtra, OnNext, OnCapacityHelp)

HelpConstructionWindowContext::HelpConstructionWindowContext() = default;
HelpConstructionWindowContext::~HelpConstructionWindowContext() = default;

FIELDS_OF(HelpUnitWindowContext, BASE(HelpWindowContext), TypeId, Unit, Research, Prototype, HelpUnit, Depot, OnLast)

HelpUnitWindowContext::HelpUnitWindowContext() = default;
HelpUnitWindowContext::~HelpUnitWindowContext() = default;

// --- Constructions

static int Extra(int amount, float factor) { return static_cast<int>(std::round(static_cast<float>(amount) * (factor - 1))); }

void HelpConstructionContext::Fill() {
  Description = "Building." + TypeId.Get() + ".Description";
  firstLevel = GetComponent<HelpConstructionComponent>();
}

Ptr<GameWindowContext> HelpConstructionContext::GetWindowContext() {
  const auto window = New<HelpConstructionWindowContext>();
  window->ConstructionHelp = this;
  window->TypeId = TypeId;
  window->IsHQ = TypeIdComparator::IsHQ(window->TypeId);
  if (Department) window->Unit = Department->Unit;
  window->CurrentCredits = player::GetPlayerComponent<currency::CurrencyComponent>()->Credits;

  auto construction = map ? map->GetConstruction(TypeId) : nullptr;
  if (construction) {
    window->MaxCredits = backend::GetBackend()->HqLevel->GetTotalMaxCredits();
    if (construction->BuildOrUpgradeInProgress)
      window->InConstructionText = core::Localization::Get("Building.ConstructionFirstDepotLevel");
    window->IsFirstBuilding = construction->BuildOrUpgradeInProgress && construction->Level == 0;
  }
  if (!construction || window->IsFirstBuilding) {
    window->DepotCreditsBuffer = firstLevel->MaxCreditsBuffer;
    window->DepotCreditsPerHour = firstLevel->CreditsPerHour;
  } else if (const auto credits = EntityManager->GetComponent<upgrading::ConstructionCreditComponent>(construction->EntityId)) {
    window->DepotCreditsBuffer = credits->CreditsBuffer;
    window->DepotCreditsBufferExtra = Extra(credits->CreditsBuffer, credits->CreditsBufferFactor);
    window->DepotCreditsPerHour = credits->CreditsPerHour;
    window->DepotCreditsPerHourExtra = Extra(credits->CreditsPerHour, credits->CreditsPerHourFactor);
  }
  if (!construction) {
    construction = New<constructions::ConstructionContext>();
    construction->TypeId = window->TypeId;
    construction->Level = 1;
  }
  window->Construction = construction;
  window->DepotSpriteName = ui::SpriteNameConversion::BuildingTypeIdToSpriteName(window->TypeId, construction->Level);
  return window;
}

void HelpConstructionWindowContext::OnCapacityHelp() {
  shell::WindowManager::Instance->OpenWindow("HelpCredits", New<HelpSupportWindowContext>(), Window);
}

// --- Units

void HelpUnitContext::Fill() {
  Description = "Unit." + TypeId.Get() + ".Description";
  IsPersonnel = HelpComponent->Category == HelpCategory::Personnel;
  if (const auto unit = GetComponent<HelpUnitComponent>()) DepotId = unit->Depot;
}

static Ptr<research::ResearchUpgradeContext> FindResearch(const std::string& unitTypeId) {
  for (const auto& construction : shell::FindModel<constructions::MapContext>()->Constructions)
    if (const auto& research = construction->Research.Get())
      for (const auto& upgrade : research->Upgrades)
        if (upgrade->TypeId.Get() == unitTypeId) return upgrade;
  return nullptr;
}

Ptr<GameWindowContext> HelpUnitContext::GetWindowContext() {
  const auto window = New<HelpUnitWindowContext>();
  window->HelpUnit = this;
  window->TypeId = TypeId;
  window->Unit = realtimeoperations::GameSession::Instance().RescueTeamContext->GetUnitItemContext(TypeId);
  window->Research = FindResearch(TypeId);
  window->Prototype = realtimeoperations::GameSession::Instance().PrototypeManager->Load(ActorType::AT_UNDEFINED, TypeId.Get());
  if (Department) window->Depot = Department->Construction;
  return window;
}

// --- Departments

void HelpMenuDepartmentContext::Fill() {
  HelpMenuContext::Fill();
  for (const auto& page : Children) {
    page->WindowTitle = WindowTitle.Get();
    if (const auto construction = As<HelpConstructionContext>(page)) {
      construction->Department = GetOrCreateDepartmentByType(construction->TypeId);
      construction->Department->Construction = construction;
    } else if (const auto unit = As<HelpUnitContext>(page)) {
      unit->Department = GetOrCreateDepartmentByType(unit->DepotId);
      (unit->IsPersonnel ? unit->Department->Personnel : unit->Department->Unit) = unit;
    }
  }
}

Ptr<HelpDepartmentContext> HelpMenuDepartmentContext::GetOrCreateDepartmentByType(const std::string& constructionTypeId) {
  for (const auto& department : Departments)
    if (department->TypeId == constructionTypeId) return department;
  const auto department = New<HelpDepartmentContext>();
  department->TypeId = constructionTypeId;
  Departments.Add(department);
  return department;
}

Ptr<GameWindowContext> HelpMenuDepartmentContext::GetWindowContext() { return New<HelpMenuDepartmentWindowContext>(this); }

}  // namespace vantor::help
