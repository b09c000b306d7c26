#pragma once
#include "game/Core/Vectors.h"

namespace vantor::backend {

namespace achievements {
struct AchievementRegistryData;
}
namespace automissions {
struct ServerAutoMission;
}
namespace constructiontypes {
struct BuildingData;
}
namespace realtimeoperations {
struct MissionsRegistryData;
struct ServerRealTimeOperationObjective;
}  // namespace realtimeoperations

// A server may offer what came after this client. Whoever reads its tables asks here whether this client has the texts, the scenes, the
// models and the prototypes that it takes to show an entry and to play it, and leaves out the others. Each of these is named in the log.
struct KnownContent {
  static bool Includes(const achievements::AchievementRegistryData& level);
  static bool Includes(const automissions::ServerAutoMission& errand);
  static bool Includes(const constructiontypes::BuildingData& building);
  static bool Includes(const realtimeoperations::MissionsRegistryData& operation,
                       const std::vector<Ptr<realtimeoperations::ServerRealTimeOperationObjective>>& objectives);
  static bool IncludesUnit(const std::string& typeId);  // a vehicle or a person
  static bool IncludesArticle(const std::string& typeId, const std::string& picture);
};

}  // namespace vantor::backend
