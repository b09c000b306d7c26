#include "engine/Storage/Preferences.h"
#include "game/Features/Shop/Events/ShopEvents.h"
#include "game/Shell/GameBehaviour.h"
#include "game/Shell/Loading/LoadingSequence.h"
#include "tests/Support/ExpectLogged.h"
#include "tests/Support/GameDriver.h"

namespace vantor::shell {

ENUM(Step, A, ADone, B, BDone)

class TwoSteps : public LoadingSequence {
 public:
  TwoSteps() : LoadingSequence({{Step::A, Step::ADone, ""}, {Step::B, Step::BDone, ""}}) {}
  using LoadingSequence::RemoveSkippedSteps;
  bool HasFinished = false;

 protected:
  void Finish() override { HasFinished = true; }
};

TEST(LoadingSequenceTest, GoesOnOnlyWithTheAnswerToItsCurrentStep) {
  const auto events = New<core::EventManager>();
  const auto sequence = New<TwoSteps>();
  sequence->Init(events);
  const auto answer = [&](EventWith<> event) {
    events->QueueEvent(event);
    events->ProcessEvents();
    return sequence->GetCurrentStep() ? sequence->GetCurrentStep()->StartEvent : EventWith<>();
  };
  EXPECT_EQ(answer(Step::ADone), EventWith<>());  // it has not begun
  sequence->Start();
  EXPECT_EQ(answer(Step::BDone), EventWith<>(Step::A));  // lost
  EXPECT_EQ(answer(Step::ADone), EventWith<>(Step::B));
  EXPECT_EQ(answer(Step::ADone), EventWith<>(Step::B));
  EXPECT_FALSE(sequence->HasFinished);
  EXPECT_EQ(answer(Step::BDone), EventWith<>());
  EXPECT_TRUE(sequence->HasFinished);
}

TEST(LoadingSequenceTest, LeavesNothingOutIfTheDevelopersListIsDamaged) {
  test::FailOnLoggedFaults();
  const std::pair<const char*, const char*> cases[] = {
      {"Step.A", "Corrupt preference file for"},     // no lengths
      {"A|Step.A", "Corrupt preference file for"},   // the lengths aren't Base64
      {"AwY=|Step", "Corrupt preference file for"},  // the entry is cut off
      {"BAY=|Step.A", "is not a string array"},      // another type
      {"AwY=|Step.C", "has no StartEvent 'Step.C'"},
  };
  for (const auto& [stored, complaint] : cases) {
    SCOPED_TRACE(stored);
    Preferences::Set("SkippedLoadingSequences", stored);
    const auto damaged = test::ExpectLogged(complaint);
    const auto sequence = New<TwoSteps>();
    sequence->Init(New<core::EventManager>());
    sequence->RemoveSkippedSteps();
    sequence->Start();
    EXPECT_EQ(sequence->GetCurrentStep()->StartEvent, EventWith<>(Step::A));
  }
}

struct Counter : Object {
  int Count = 0;
  void OnEvent() { ++Count; }
};

TEST(LoadingSequenceTest, LeavesOutTheStepsThatADeveloperLists) {
  Preferences::Set("SkippedLoadingSequences", "Aw8=|ShopAction.Init");
  const auto withoutCatalogue = test::ExpectLogged("No inventory item found in logic");
  test::GameDriver::Start();
  test::GameDriver::Until([] { return GameBehaviour::Instance && GameBehaviour::Instance->GetGame(); });
  const auto counter = New<Counter>();
  GameBehaviour::Instance->GetGame()->EventManager->RegisterListener({shop::ShopAction::Init, counter.Get(), &Counter::OnEvent});
  test::GameDriver::ReachHq();
  EXPECT_EQ(counter->Count, 0);
}

}  // namespace vantor::shell
