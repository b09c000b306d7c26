/*
 * Takes a player past the tutorial by sending the server the requests that playing it would have
 * caused. MakeSteps lists the steps, and Run executes them one at a time as a routine, waiting
 * after each until its requests are answered. Expect counts the answers still due, and Fail ends
 * the sequence. Ids from earlier answers, such as gameId and constructionId, feed later steps, so
 * the order of the steps matters. The last step writes the registry entries, and then the game
 * restarts.
 */
#include "game/Diagnostics/SkipTutorialSubSystem.h"

#include "engine/Core/TextFormat.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/AutoMissions/ServerAutoMission.h"
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/Inventory/IBackendInventory.h"
#include "game/Backend/PlayerStatus/PlayerRegistryData.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/RealTimeOperations/ServerRealTimeOperation.h"
#include "game/Backend/Shop/IBackendShop.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Diagnostics/CheatSystem.h"
#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Hourglass/Data/Wait.h"
#include "game/Features/Operations/Events/OperationEventData.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/Tutorial/Data/TutorialState.h"
#include "game/Features/Units/Events/UnitEvents.h"
#include "game/Shell/SceneManager.h"

namespace vantor::diagnostics {

using backend::MessageErrorCodes;
using player::Counter;
using tutorial::TutorialState;

// The made-up result of an operation that is reported as won without being played.
struct SkipTutorialSubSystem::Operation {
  const char* Id;
  float UsedTime;
  int ExpBonus;
  std::map<Counter, int> Counters;
};

// Purchases per booster, including the one that BuyVerticopters uses at once.
static constexpr int freeVerticopters = 5;

SkipTutorialSubSystem::SkipTutorialSubSystem(CheatSystem* system) : SubSystem(system), server(system->Backend) {}

void SkipTutorialSubSystem::Init() {
  // The tutorial may have started an operation before the cheat is used; its id is noted here, so
  // that the first step needn't start another.
  Listen(operations::RealTimeOperationEvent::OperationStarted, &SkipTutorialSubSystem::OnOperationStarted);
}

void SkipTutorialSubSystem::OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& started) {
  gameId = started->OperationServerId;
}

void SkipTutorialSubSystem::SkipTutorial() {
  // The exchange runs only if the tutorial is active, so a refused call doesn't mark the sequence
  // as running. A second call during a run ends here.
  if (!TutorialState::IsTutorialActive || std::exchange(isRunning, true)) return;
  LogStep("SkipTutorial");
  shell::SceneManager::Instance->StartRoutine(Run(Ptr<SkipTutorialSubSystem>(this)));
}

std::vector<std::function<void()>> SkipTutorialSubSystem::MakeSteps() {
  // These are static because the steps refer to them without capturing them and run long after
  // MakeSteps has returned.
  static const Operation first{TutorialState::MissionName01, 60, 2, {{Counter::ExtinguishedFires, 1}, {Counter::TreatedInjuries, 1}}};
  static const Operation second{TutorialState::MissionName02, 148, 5, {{Counter::ExtinguishedFires, 1}, {Counter::TreatedInjuries, 2}}};
  static const Operation third{TutorialState::MissionName03, 58, 3, {{Counter::RemovedWrecks, 1}, {Counter::TreatedInjuries, 1}}};
  static const Operation fourth{"020_E", 134, 3, {{Counter::ExtinguishedFires, 3}}};
  static const Operation fifth{"038_E", 320, 8, {{Counter::RemovedWrecks, 2}, {Counter::TreatedInjuries, 2}}};
  const auto startUnlessRunning = [this] {
    // Zero means that no operation has been started yet.
    if (gameId == 0) Start(first);
  };
  // Start must come before the calls and the Finish that use its gameId, and Build before its
  // FinishBuild. The step that updates the units expects no answer, so Run goes straight on to the
  // next.
  return {startUnlessRunning,
          [this] { Finish(first); },
          [this] { BuildHq(); },
          [this] { FinishBuild(); },
          [this] { Start(second); },
          [this] { CallIn("F_CAR_RW"); },
          [this] { CallIn("R_CAR_NA"); },
          [this] { CallIn("R_CAR_RW"); },
          [this] { Finish(second); },
          [this] { Build("B_DEPOT_T_CAR_AW", {165, 115}); },
          [this] { FinishBuild(); },
          [this] { EventManager->FireImmediately(units::UnitEvent::UpdateUnits); },
          [this] { StartAutoMission(); },
          [this] { CompleteAutoMission(); },
          [this] { Start(third); },
          [this] { CallInPresets(true); },
          [this] { Finish(third); },
          [this] { Start(fourth); },
          [this] { CallInPresets(false); },
          [this] { BuyVerticopters("S_CAR_LH_FREE"); },
          [this] { Finish(fourth); },
          [this] { Start(fifth); },
          [this] { CallInPresets(false); },
          [this] { BuyVerticopters("S_CAR_RH_FREE"); },
          [this] { Finish(fifth); },
          [this] { UpdatePlayerRegistry(); }};
}

// The pointer is a parameter so that the routine's own frame holds it and the subsystem outlives
// the waits.
Routine SkipTutorialSubSystem::Run(Ptr<SkipTutorialSubSystem> keptAlive) {
  hasFailed = false;
  // A failed request never lowers the count, so an aborted run can leave it above zero; without
  // this reset the next run would wait for ever.
  expectedAnswers = 0;
  auto wait = New<hourglass::Wait>();
  for (const auto& step : MakeSteps()) {
    step();
    // A step may send several requests: BuildHq waits for 15 answers, from 3 depots and 12
    // streets. A failure ends the wait even if others are still due.
    co_await Until([this] { return expectedAnswers == 0 || hasFailed; });
    if (hasFailed) break;
  }
  wait = nullptr;
  isRunning = false;
  // After a failure the game goes on without a restart, and since isRunning is cleared, the cheat
  // can be tried again.
  if (!hasFailed) shell::SceneManager::Instance->RestartGame();
}

// Counts an answer as due before the request is sent, so that even an immediate answer finds it
// counted. The returned handler must be called exactly once: twice would take the count below
// zero, and never would stall Run.
template <class Handler>
auto SkipTutorialSubSystem::Expect(Handler handler) {
  ++expectedAnswers;
  return Guarded(this, [this, handler](const auto&... answer) {
    --expectedAnswers;
    handler(answer...);
  });
}

// For requests whose answer matters only by its arrival; it accepts arguments of any type, so it
// can serve as success and error handler alike.
auto SkipTutorialSubSystem::Expect() {
  return Expect([](const auto&...) {});
}

// Leaves expectedAnswers alone, since hasFailed by itself ends the wait in Run.
backend::OnError SkipTutorialSubSystem::Fail(MessageErrorCodes code) {
  return Guarded(this, [this, code](const Ptr<backend::ErrorResponseData>& error) {
    hasFailed = true;
    server->OnServerErrorDefault(error, code);
  });
}

// --- The steps

void SkipTutorialSubSystem::LogStep(const char* name, const std::string& details) const {
  // The details bring their own leading space: Start logs "[SkipTutorialSubSystem.Start] 020_E".
  Logger(this).LogInfo("[SkipTutorialSubSystem.{0}]{1}", name, details);
}

void SkipTutorialSubSystem::Start(const Operation& operation) {
  LogStep("Start", std::string(" ") + operation.Id);
  server->RealTimeOperations->Start(operation.Id, backend::realtimeoperations::RealTimeOperationType::Event, 1,
                                    Expect([this](const auto& started) { gameId = started->ServerId; }),
                                    Fail(MessageErrorCodes::BACKEND_MISSION_ACCEPT));
}

// Reports a victory for the operation in gameId, which the answer to Start has set.
void SkipTutorialSubSystem::Finish(const Operation& operation) {
  LogStep("Finish", std::string(" ") + operation.Id);
  const auto result = New<backend::realtimeoperations::ServerOperationResult>();
  result->Outcome = operations::MissionOutcome::Victory;
  result->UsedTime = operation.UsedTime;
  result->ExpBonus = operation.ExpBonus;
  result->Counters = operation.Counters;
  server->RealTimeOperations->Finish(gameId, result, Expect(), Fail(MessageErrorCodes::BACKEND_MISSION_COMPLETE_EVENT));
}

void SkipTutorialSubSystem::BuildHq() {
  Build("B_DEPOT_F_CAR_RW", {165, 107});
  // Lays streets at x 173 on the odd rows from 101 to 125, except 113. They bypass Build, so their
  // ids never reach constructionId.
  for (const int y : {123, 121, 119, 117, 115, 111, 109, 107, 105, 103, 101, 125})
    server->Constructions->Build("D_STREET_01", {173, y}, positioning::GridRotation::South, {}, false, Expect(),
                                 Fail(MessageErrorCodes::BACKEND_HQ_BUILD));
  Build("B_DEPOT_R_CAR_NA", {165, 121});
  Build("B_DEPOT_R_CAR_RW", {165, 101});
}

void SkipTutorialSubSystem::Build(const char* typeId, Vector2I position) {
  const auto onBuilt = [this](const auto& built) {
    if (!built->HasBuildItems()) return;
    const auto& item = built->BuildItems.front();
    LogStep("OnBuildSuccess", Format(" Construction ID: {0} - Time remaining: {1}", item.ConstructionId, item.BuildTime));
    // Answers may arrive in any order, so the highest id is kept: 41, 43, 42 leaves 43.
    // FinishBuild then finishes that one.
    constructionId = std::max(constructionId, item.ConstructionId);
  };
  server->Constructions->Build(typeId, position, positioning::GridRotation::East, {}, true, Expect(onBuilt),
                               Fail(MessageErrorCodes::BACKEND_HQ_BUILD));
}

// Finishes the newest depot.
void SkipTutorialSubSystem::FinishBuild() {
  server->Constructions->FinishBuild(constructionId, Expect(), Fail(MessageErrorCodes::BACKEND_HQ_FINISH));
}

// The operations can be won without their units, so refused calls and purchases do not abort the sequence.
void SkipTutorialSubSystem::CallIn(const char* unitType) {
  // One handler serves both outcomes, so a single Expect covers the request whichever way it ends.
  const auto answered = Expect();
  server->RealTimeOperations->UnitCallIn(gameId, unitType, false, answered, answered);
}

void SkipTutorialSubSystem::CallInPresets(bool useEmeralds) {
  const auto answered = Expect();
  server->RealTimeOperations->PresetUnitCallIn(gameId, useEmeralds, answered, answered);
}

void SkipTutorialSubSystem::BuyVerticopters(const char* identifier) {
  // One count covers the purchase and the use that follows. A refused purchase calls launched
  // directly; otherwise ConsumeItem calls it, whether it succeeds or not.
  const auto launched = Expect();
  const auto launch = Guarded(this, [=, this](const auto& bought) { server->Inventory->ConsumeItem(bought->ItemId, launched, launched); });
  server->Shop->BuyBooster(identifier, launch, launched, true);
  // Starts at 1 because the purchase above is the first; the other four are bought but not used,
  // which makes five answers in all.
  for (int bought = 1; bought < freeVerticopters; ++bought) {
    const auto answered = Expect();
    server->Shop->BuyBooster(identifier, answered, answered, true);
  }
}

void SkipTutorialSubSystem::StartAutoMission() {
  LogStep("StartAutoMission");
  server->AutoMissions->StartMission("TITLE_AE_001", Expect([this](const auto& started) { autoMissionId = started->ServerId; }),
                                     Fail(MessageErrorCodes::BACKEND_MISSION_ACCEPT));
}

// An errand that the player can't pay for ends by itself.
void SkipTutorialSubSystem::CompleteAutoMission() {
  LogStep("CompleteAutoMission");
  // Shared by both outcomes, so a refusal lets the sequence continue.
  const auto answered = Expect();
  server->AutoMissions->CompleteMissionImmediately(autoMissionId, answered, answered);
}

// --- What the tutorial leaves in the registry

static auto GetActiveMissionsData() {
  backend::automissions::ActiveMissionsArrayPlayerRegistry missions;
  // Set by hand to match the single entry added to Data; change both together.
  missions.Lenght = 1;
  missions.Data.emplace_back().TypeId = "TITLE_AE_224";
  return missions;
}

static auto GetAreaEventsData() {
  const auto area = New<backend::realtimeoperations::ServerRealTimeAreaEvent>();
  // Both events go into one area, and the result is a list holding just that area.
  for (const char* identifier : {"001BF_S_M01", "164Mini04_M01"}) {
    auto& event = area->Events.emplace_back();
    event.EventIdentifier = identifier;
    event.EventDifficulty = 1;
    event.IsActive = true;
  }
  return std::vector{area};
}

static auto GetFixedRteData() {
  backend::playerstatus::FixedRTEResponseData fixed;
  fixed.IsFixedRTESystemActive = true;
  fixed.NextFixedRTEIndex = 2;
  return fixed;
}

static auto GetTutorialData() {
  backend::playerstatus::TutorialResponseData progress;
  // Agrees with the local flag that UpdatePlayerRegistry clears.
  progress.IsTutorialActive = false;
  progress.TutorialProgress = 9;
  return progress;
}

static auto GetTutorialSpecialUnitData() {
  backend::playerstatus::TutorialSpecialUnitResponseData units;
  units.SpecialRescueUnitsRecieved = units.SpecialFireUnitsRecieved = true;
  return units;
}

// Every entry is a request of its own, and one refusal fails the whole sequence. Text is passed as
// std::string because a literal would make T a character array.
template <class T>
void SkipTutorialSubSystem::Put(const char* key, const T& value) {
  server->UserRegistry->Put(key, value, Expect(), Fail(MessageErrorCodes::BACKEND_PUT_INDEX));
}

void SkipTutorialSubSystem::UpdatePlayerRegistry() {
  LogStep("UpdatePlayerRegistry");
  using backend::realtimeoperations::RealTimeEventType;
  using Counts = std::map<std::string, int>;
  TutorialState::IsTutorialActive = false;
  Put("AE_Timestamp", ServerTime::UnixTimestamp());
  Put("active_missions", GetActiveMissionsData());
  Put("area_events", GetAreaEventsData());
  Put("counters", std::map<Counter, int>{{Counter::RescuedLockedPersons, 2}});
  // The first two keys are operations of this sequence, with times close to the UsedTime values in
  // MakeSteps.
  Put("event_best_times", std::map<std::string, float>{
                              {"020_E", 134}, {"038_E", 320.75f}, {"172Tut_M01", 60.43f}, {"173Tut_M02", 148.46f}, {"174Tut_M03", 58.42f}});
  // The counts add up to five, as many as the operations finished above.
  Put("finished_events",
      std::map<RealTimeEventType, int>{
          {RealTimeEventType::BuildingFire, 3}, {RealTimeEventType::CarAccident, 1}, {RealTimeEventType::ForestFire, 1}});
  Put("fixed_rte", GetFixedRteData());
  Put("flag", std::string("deutschland"));
  Put("last_new_event_timestamp", ServerTime::UnixTimestamp());
  Put("new_depot_units", Counts{{"F_CAR_RW", 0}, {"R_CAR_NA", 0}, {"R_CAR_RW", 0}, {"T_CAR_AW", 0}});
  Put("tutorial", GetTutorialData());
  Put("tutorial_special_units", GetTutorialSpecialUnitData());
  // Names the four depots that BuildHq and the later Build step put up; a change there needs one
  // here and in the unit list above.
  Put("upgradeIcon", Counts{{"B_DEPOT_F_CAR_RW", 1}, {"B_DEPOT_R_CAR_NA", 1}, {"B_DEPOT_R_CAR_RW", 1}, {"B_DEPOT_T_CAR_AW", 1}});
  Put("realm", std::string("main"));
}

}  // namespace vantor::diagnostics
