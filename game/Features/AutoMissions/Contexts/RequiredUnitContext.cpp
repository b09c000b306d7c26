#include "game/Features/AutoMissions/Contexts/RequiredUnitContext.h"

#include "engine/Core/TextFormat.h"
#include "engine/Core/TextValue.h"
#include "game/Backend/ConstructionTypes/IBackendConstructionTypes.h"
#include "game/Backend/HqLevel/IBackendHqLevel.h"
#include "game/Backend/IBackend.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Data/UnitTypeColorDef.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamWindowContext.h"
#include "game/Features/Units/Data/UnitTypeIdConverter.h"
#include "game/Features/Units/Data/UnitTypes.h"

namespace vantor::automissions {

using realtimeoperations::SquadGroup;

static bool IsOf(const std::string& typeId, SquadGroup department) { return units::UnitTypes::GetDepartment(typeId) == department; }

RequiredUnitContext::RequiredUnitContext(const std::string& typeId, int count)
    : TypeId(typeId),
      Name(units::UnitTypeIdConverter::ToName(typeId)),
      CountAndType(Format("{0}x {1}", count, typeId)),
      SpriteName("Icons/Squad/Icon_" + typeId),
      Count(count),
      CategoryF(IsOf(typeId, SquadGroup::SG_FIREDEPARTMENT)),
      CategoryR(IsOf(typeId, SquadGroup::SG_MEDICDEPARTMENT)),
      CategoryP(IsOf(typeId, SquadGroup::SG_POLICEDEPARTMENT)),
      CategoryT(IsOf(typeId, SquadGroup::SG_TECHNICALDEPARTMENT)),
      UnitTypeColor(realtimeoperations::UnitTypeColorDef::GetUnitTypeColor(typeId)) {
  ReadLevel();
}

int RequiredUnitContext::GetMoneyAsInt() const {
  const auto money = ParseNumber<int>(MoneyValue.Get());
  if (!money) Logger(this).LogError("MoneyValue [{0}] cound not be parsed into int!", MoneyValue.Get());
  return money.value_or(0);
}

// A new factor comes from research, which also raises the level.
void RequiredUnitContext::SetAeScalingFactor(float factor) {
  AeScalingFactor = factor;
  ResearchCoins = static_cast<int>(std::round(static_cast<float>(GroundCoins) * factor)) - GroundCoins;
  ReadLevel();
}

void RequiredUnitContext::ReadNeededHqLevel() {
  const auto& backend = *GetBackend();
  const auto depot = backend.ConstructionTypes->GetConstructionForUnit(TypeId);
  const int level = depot ? depot->GetHqLevelFor(Count).value_or(0) : 0;
  NeededHqLevel = level > backend.HqLevel->GetCurrentHQLevel() ? level : 0;
}

void RequiredUnitContext::ReadLevel() {
  if (const auto& teams = realtimeoperations::GameSession::Instance().RescueTeamContext)
    Level = teams->GetUnitItemContext(TypeId)->DisplayLevel;
}

}  // namespace vantor::automissions
