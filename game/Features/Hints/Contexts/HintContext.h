#pragma once
#include <deque>

#include "engine/Scene/SceneObject.h"
#include "game/Features/Hints/Events/HintEvents.h"
#include "game/Shell/GameContext.h"

namespace vantor::hints {

// The bubble with a warning or a hint. Hints take turns until they are dismissed or withdrawn, and one can be blocked from coming again
// for a while.
class HintContext : public GameContext {
 public:
  static constexpr float MinimumHintTime = 5;  // seconds before a waiting hint replaces the shown one
  static constexpr float TimeToRead = 10;      // seconds before a hint shrinks to its icon

  // For senders of warnings in an operation: when to warn, and for how many seconds not to repeat it. An event's own limits come first.
  static constexpr int FireOutOfControlCount = 15, MaxPersonDiedCount = 2, MaxPersonInjuredCount = 20, MaxSquadInjuredCount = 2;
  static constexpr float InjuredWarningPercent = 10, GaperShieldWarningPercent = 25, SquadShieldWarningPercent = 50,
                         CarWreckWarningPercent = 75;
  static constexpr float FireOutOfControlBlockedTime = 0, GaperShieldWarningBlockedTime = 30, SquadShieldWarningBlockedTime = 30,
                         InjuredWarningBlockedTime = 120, CarWreckWarningBlockedTime = 120, DefectWarningBlockedTime = 120,
                         DrowningWarningBlockedTime = 120;

  Property<bool> HintActive, HighlightHintBox;
  Property<bool> HintIsNews;  // the player may still be reading it
  Property<std::string> HintIcon;
  Property<std::string> HintText, HintInsertValue;  // a key, and what replaces its "{0}"
  Property<bool> HintHasTarget;
  Property<int> HintTarget;  // an entity
  Property<Ref<SceneObject>> HintTargetObject;

  void OnDismissHint();
  void ClearHintList();
  void Update(float seconds) override;
  FIELDS(HintContext, BASE(GameContext), HintActive, HighlightHintBox, HintIsNews, HintIcon, HintText, HintInsertValue, HintHasTarget,
         HintTarget, HintTargetObject, OnDismissHint)

 protected:
  void SetEventListeners() override;

 private:
  void OnShowHint(const Ptr<ShowHintData>& hint);
  void ShowHint(const ShowHintData& hint);
  void OnUpdateHintTargets(const Ptr<HintTargetsData>& update);
  void OnDismissHintAll();
  void OnHighlightHintBox() { HighlightHintBox = true; }
  void OnUnhighlightHintBox() { HighlightHintBox = false; }

  struct Block {
    std::string Text;
    Ref<SceneObject> Target;  // the same danger of somebody else is news
    double Until;
  };

  std::deque<Ptr<ShowHintData>> hintQueue;  // first those that nobody has seen yet
  Ptr<ShowHintData> shownHint;
  std::vector<Block> blocks;
  double timeElapsed = 0, shownAt = 0;
};

}  // namespace vantor::hints
