#pragma once
#include "game/Core/EntityComponent.h"
#include "game/Features/Operations/Data/OperationData.h"

namespace vantor::operations {

// The components of events and missions.

struct OperationIdComponent : EntityComponent {
  std::string OperationId;  // the identifier on the server
  FIELDS(OperationIdComponent, BASE(EntityComponent), OperationId)
};

struct OperationDataComponent : EntityComponent {
  Ptr<OperationData> Data;
  FIELDS(OperationDataComponent, BASE(EntityComponent))
};

struct ObjectivesComponent : EntityComponent {
  std::vector<std::string> Objectives;  // identifiers
  FIELDS(ObjectivesComponent, BASE(EntityComponent), Objectives)
};

struct RewardsComponent : EntityComponent {
  std::vector<Ptr<OperationReward>> Rewards;  // one, or one for each tier of a mission
  FIELDS(RewardsComponent, BASE(EntityComponent), Rewards)
};

struct ExpectedCostsComponent : EntityComponent {
  int Credits = 0;  // the cost of the required units
  FIELDS(ExpectedCostsComponent, BASE(EntityComponent), Credits)
};

struct MissionHighscoreComponent : EntityComponent {
  int Highscore = 0;
  MissionOutcome Outcome = MissionOutcome::Defeat;
  FIELDS(MissionHighscoreComponent, BASE(EntityComponent), Highscore, Outcome)
};

// The components of areas.

struct OperationAreaEventsComponent : EntityComponent {
  std::vector<int> AllEventEntities;
  std::map<int, int> AvailableEventEntities;  // the events on the map, each with its slot from 0 to 7
  FIELDS(OperationAreaEventsComponent, BASE(EntityComponent), AllEventEntities)
};

struct OperationAreaMissionComponent : EntityComponent {
  int MissionEntity = 0;
  FIELDS(OperationAreaMissionComponent, BASE(EntityComponent), MissionEntity)
};

}  // namespace vantor::operations
