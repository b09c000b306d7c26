#include "game/Features/RealTimeOperations/Game/LastDeath.h"

#include "game/Features/RealTimeOperations/Commands/CommandManager.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Persons/MissingPersonComponent.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

static const char* FindLesson(Human& person) {
  if (person.MissingSpot) return "Lesson.Missing";
  if (person.GetHouse()) return "Lesson.House";
  if (person.GetTransporter()) return "Lesson.Trapped";
  const auto treat = GameSession::Instance().GameCommandManager->GetCommandByType(CommandType::CMD_HEAL_PERSON);
  const auto doctors = VantorEnviroment::Current().GetAllSquadOfTyp(ActorType::AT_HUMAN, SquadType::SQUAD_DOCTOR);
  switch (treat->FindObstacle({treat, doctors.empty() ? nullptr : doctors.front(), &person})) {
    case Obstacle::Water:
      return "Lesson.Water";
    case Obstacle::Height:
      return "Lesson.Height";
    case Obstacle::Rubble:
      return "Lesson.Rubble";
    case Obstacle::NoWay:
      return "Lesson.NoWay";
    case Obstacle::Taken:
      return "Lesson.LateDoctor";
    default:
      if (doctors.empty()) return "Lesson.NoDoctor";
      return std::ranges::any_of(doctors, &VantorMobileObject::AwaitsOrder) ? "Lesson.IdleDoctor" : "Lesson.BusyDoctors";
  }
}

void LastDeath::Remember(Human& person) { Lesson = FindLesson(person); }

}  // namespace vantor::realtimeoperations
