#include "game/Features/AutoMissions/Contexts/RequiredUnitContext.h"

#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/UI/UnitItemContext.h"
#include "game/Features/RealTimeOperations/UI/UnitTypeColorDef.h"
#include "game/Features/RescueTeamOverview/Contexts/RescueTeamWindowContext.h"

namespace vantor::automissions {

RequiredUnitContext::RequiredUnitContext(const std::string& typeId, int count)
    : TypeId(typeId),
      Name("Unit." + typeId),
      CountAndType(Format("{0}x {1}", count, typeId)),
      SpriteName("Icons/Squad/Icon_" + typeId),
      Count(count),
      CategoryF(typeId.starts_with('F')),
      CategoryR(typeId.starts_with('R')),
      CategoryP(typeId.starts_with('P')),
      CategoryT(typeId.starts_with('T')),
      UnitTypeColor(realtimeoperations::UnitTypeColorDef::GetUnitTypeColor(typeId)) {
  ReadLevel();
}

void RequiredUnitContext::ReadLevel() {
  if (const auto& teams = realtimeoperations::GameSession::Instance().RescueTeamContext)
    Level = teams->GetUnitItemContext(TypeId)->DisplayLevel;
}

}  // namespace vantor::automissions
