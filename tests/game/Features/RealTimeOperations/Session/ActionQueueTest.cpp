#include "game/Features/RealTimeOperations/Actions/ActionDestroy.h"
#include "game/Features/RealTimeOperations/Actions/ActionWait.h"
#include "game/Features/RealTimeOperations/Objects/ComponentUse.h"
#include "game/Features/RealTimeOperations/Objects/Fire/SimpleObject.h"
#include "tests/game/Features/RealTimeOperations/Persons/PersonsFixture.h"

namespace vantor::test {

struct ActionQueueTest : PersonsFixture {
  using enum ActionInsertMode;
  using enum ActionResult;

  // Records what happens to it.
  struct Probe : Action {
    using Action::Action;
    std::string Name;
    std::function<ActionResult()> Step = [] { return AR_CONTINUE; };
    std::function<void()> OnCancel = [] {};
    bool GivesUp = false;

    void StartAction() override {
      log += "start " + Name + ", ";
      ReturnDONE = GivesUp;
    }
    ActionResult UpdateAction(float) override { return Step(); }
    void FinishAction() override { log += "finish " + Name + ", "; }
    void CancelAction() override {
      log += "cancel " + Name + ", ";
      OnCancel();
    }
    void DeleteAction() override { log += "delete " + Name + ", "; }
  };
  static inline std::string log;

  Ptr<Probe> Add(std::string name, ActionInsertMode mode = AIM_APPEND) const {
    const auto probe = owner->Queue<Probe>(mode);
    probe->Name = std::move(name);
    return probe;
  }
  std::string Queued() const {
    std::string names;
    for (const auto& action : owner->GetActionStack()) names += As<Probe>(action)->Name;
    return names;
  }

  const Ptr<VantorGameObject> owner = SceneObject::Create("Owner")->Add<VantorGameObject>();
};

TEST_F(ActionQueueTest, EachInsertModeHasItsPlace) {
  const std::pair<ActionInsertMode, std::string> cases[] = {{AIM_APPEND, "abcX"}, {AIM_INSERT, "Xabc"}, {AIM_INSERT_SECOND, "aXbc"},
                                                            {AIM_REPLACE, "Xbc"}, {AIM_NEWLIST, "X"},   {AIM_SECOND, "aX"}};
  for (const auto& [mode, expected] : cases) {
    SCOPED_TRACE(ToName(mode));
    owner->GetActionStack().Clear();
    Add("X", mode);
    EXPECT_EQ(Queued(), "X");

    owner->GetActionStack().Clear();
    for (const auto* name : {"a", "b", "c"}) Add(name);
    log.clear();
    Add("X", mode);
    EXPECT_EQ(Queued(), expected);
    EXPECT_EQ(log, mode == AIM_NEWLIST ? "cancel a, delete a, delete b, delete c, " : "");
  }
}

TEST_F(ActionQueueTest, AnInterruptedActionResumesAndOneThatGivesUpIsNotFinished) {
  const auto work = Add("work");
  Wait(.1f);
  Add("doubt", AIM_INSERT)->GivesUp = true;
  Wait(.1f);
  work->Step = [&] {
    Add("urgent", AIM_INSERT);
    return AR_DONE;
  };
  Wait(.1f);
  EXPECT_EQ(log, "start work, start doubt, finish work, start urgent, ");
  EXPECT_EQ(Queued(), "urgent");
}

TEST_F(ActionQueueTest, ClearingFromInsideACancelStillDeletesEveryActionOnce) {
  Add("a")->OnCancel = [&] { owner->ClearActions(); };
  Add("b");
  owner->ClearActions();
  EXPECT_EQ(log, "cancel a, delete a, delete b, ");
  EXPECT_FALSE(owner->HasAnyActions());
}

TEST_F(ActionQueueTest, NothingRunsWhilePlayIsPaused) {
  owner->Queue<ActionWait>()->Init(.5f);
  owner->Queue<ActionDestroy>();
  owner->ReceiveEnergy(VantorEnergyType::VantorIT_WATERGUN, 20);
  owner->ReceiveEnergy(VantorEnergyType::VantorIT_WATERGUN, 5);
  Time::SetScale(0);
  Wait(1);
  EXPECT_EQ(owner->GetWaterEnergy(), 25);

  Time::SetScale(1);
  EXPECT_NEAR(Until([&] { return owner->IsGone(); }), .6, .07);
  EXPECT_EQ(owner->GetWaterEnergy(), 0);
}

TEST_F(ActionQueueTest, AnObjectThatWasUsedLongEnoughCannotBeUsedAgain) {
  const auto box = Place("targets/PowerBox", {})->Get<SimpleObject>();
  box->IsUseable = true;
  ASSERT_TRUE(box->CreateComponentUse());
  EXPECT_FALSE(box->CreateComponentUse());
  box->ComponentUse->Init(2);
  box->ComponentUse->Update(1.5f);
  EXPECT_TRUE(box->ComponentUse->IsUsed && box->IsUseable);
  box->ComponentUse->Update(1);
  EXPECT_TRUE(box->ComponentUse->UseFinished && !box->IsUseable);
}

}  // namespace vantor::test
