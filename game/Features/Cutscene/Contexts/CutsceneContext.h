#pragma once
#include "game/Input/Block.h"
#include "game/Shell/GameContext.h"

namespace vantor::realtimeoperations {
class OperationBase;
}

namespace vantor::cutscene {

class CutsceneElement;

// Plays the cutscene that the map holds for the running operation, and announces its start and its end.
class CutsceneContext : public GameContext {
 public:
  CutsceneContext();
  ~CutsceneContext() override;

  bool IsRunning = false;

  using GameContext::Init;
  void Init(const Ptr<realtimeoperations::OperationBase>& operation);  // once its map is loaded
  bool IsInitialized() const { return !cutsceneElements.empty(); }
  void Start();  // without a cutscene it reports the end at once
  void Update(float seconds) override;

  FIELDS(CutsceneContext, BASE(GameContext))

 private:
  void SetEventListeners() override;
  void OnOperationOver();
  void OnElementFinished(const Ptr<CutsceneElement>& element);

  std::vector<Ref<CutsceneElement>> cutsceneElements, runningCutsceneElements;
  bool isStartAnnounced = false;
  Ptr<input::Block> block;  // while it plays
};

}  // namespace vantor::cutscene
