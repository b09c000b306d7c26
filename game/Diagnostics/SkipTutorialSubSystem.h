#pragma once
#include "engine/Scene/Behaviour.h"
#include "game/Backend/IBackend.h"
#include "game/Core/GameSystem.h"

namespace vantor::operations {
struct RealTimeEventStartedData;
}

namespace vantor::diagnostics {

class CheatSystem;

// Plays the tutorial through the server instead of through the screens, and then restarts the game.
class SkipTutorialSubSystem : public core::SubSystem<CheatSystem> {
 public:
  explicit SkipTutorialSubSystem(CheatSystem* system);
  void Init() override;
  void SkipTutorial();

 private:
  struct Operation;

  void OnOperationStarted(const Ptr<operations::RealTimeEventStartedData>& started);
  std::vector<std::function<void()>> MakeSteps();
  Routine Run(Ptr<SkipTutorialSubSystem> keptAlive);

  void LogStep(const char* name, const std::string& details = "") const;
  void Start(const Operation& operation);
  void Finish(const Operation& operation);
  void BuildHq();
  void Build(const char* typeId, Vector2I position);
  void FinishBuild();
  void CallIn(const char* unitType);
  void CallInPresets(bool useEmeralds);
  void BuyVerticopters(const char* identifier);
  void StartAutoMission();
  void CompleteAutoMission();
  void UpdatePlayerRegistry();
  template <class T>
  void Put(const char* key, const T& value);

  // The next step waits for every expected response. An error aborts the sequence.
  template <class Handler>
  auto Expect(Handler handler);
  auto Expect();
  backend::OnError Fail(backend::MessageErrorCodes code);

  Ptr<backend::IBackend> server;
  int gameId = 0, constructionId = 0, autoMissionId = 0;
  int expectedAnswers = 0;
  bool isRunning = false, hasFailed = false;
};

}  // namespace vantor::diagnostics
