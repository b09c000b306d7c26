#pragma once
#include "engine/Scene/Routine.h"
#include "game/Backend/BackendSystem.h"
#include "game/Features/Operations/Data/RealTimeData.h"
#include "game/Features/Operations/Data/RealTimeServerEventData.h"
#include "game/Features/Operations/Utils/ServerRecords.h"

namespace vantor::operations {

struct FinishRealTimeOperationData;
struct LevelCheatData;
struct OperationShowResultData;

// Starts, finishes and cancels an operation on the server, keeps the best times, and hands the result to the operation's screen.
class RealTimeEventStartStopSystem : public BackendSystem {
 public:
  int GetRunningEventEntityId() const { return runningEvent ? runningEvent->EntityId : 0; }
  float GetEventBestTime(const std::string& eventName) const;  // 0 without one
  float UpdateEventBestTime(const std::string& eventName, float usedTime);

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  void UpdateSystem(float seconds) override;
  FIELDS(RealTimeEventStartStopSystem, BASE(BackendSystem))

 private:
  using MissionCompleteResponseData = backend::realtimeoperations::MissionCompleteResponseData;
  using Report = backend::realtimeoperations::ServerOperationResult;

  void OnServerInitialized(const Ptr<RealTimeServerEventData>& data) { serverData = data; }
  void OnEventPoolInitialized(const Ptr<RealTimeData>& pool) { areas = pool->RealTimeAreaData; }

  void OnStart(const core::GameEvent& request);
  void OnStartAtLevel(const std::string& command);
  void OnStartEventWithCheatedLevel(const Ptr<LevelCheatData>& cheat);
  void StartWithDifficulty(const RealTimeEventData& event, int difficulty);
  void OnServerStart(const Ptr<RealTimeEventData>& event, const Ptr<backend::realtimeoperations::StartResponseData>& answer);
  void OnStartRefused(const std::string& reason);
  void OfferToTryAgain(const std::string& reason);
  void CountStartForAdvert();

  void OnFinish(const Ptr<FinishRealTimeOperationData>& data);
  Routine Finish(Ptr<FinishRealTimeOperationData> data);
  void SendVictory(const FinishRealTimeOperationData& data, const Ptr<OperationShowResultData>& result);
  void OnVictoryPaid(const Ptr<OperationShowResultData>& result, const Ptr<Report>& report, const Ptr<MissionCompleteResponseData>& answer);
  void OnVictoryRefused(const Ptr<OperationShowResultData>& result, const Ptr<Report>& report, const std::string& reason);
  void TakeBack(const Report& victory);
  void OnLateDecision(const Ptr<Report>& victory, const Ptr<MissionCompleteResponseData>& answer);
  void OnMapLoaded();
  void StoreBestTime(const std::string& eventName, float seconds);
  void SendDefeat(const Ptr<OperationShowResultData>& result);
  void SendAbort();
  void OnFinishEventSuccess(const Ptr<OperationShowResultData>& result, const Ptr<MissionCompleteResponseData>& answer);
  void TrackFinish(MissionOutcome outcome);
  void Track(const char* group, const std::string& detail = {});

  void OnCancel();
  Routine Abort();
  void ShowResult(const Ptr<OperationShowResultData>& result);
  void OnOperationConfirmedResult(MissionOutcome outcome);

  Ptr<RealTimeServerEventData> serverData;
  std::vector<Ptr<RealTimeAreaData>> areas;
  bool isMapLoaded = false;
  std::vector<std::function<void()>> lateDecisions;  // about the last run's victories, that came before
  int eventCounter = 0;                              // starts that count for the advert

  Ptr<RealTimeEventData> runningEvent;  // stays until the next start
  bool isAborting = false;              // a finish or cancel was accepted

  // The end of an operation, in seconds since its finish or cancel.
  float timeSinceEnd = 0;
  Ptr<OperationShowResultData> unpaidVictory;  // its result waits for the server
  Ptr<hourglass::Wait> wait;
  float resultTime = 0;
  Ptr<OperationShowResultData> pendingResult;
};

}  // namespace vantor::operations
