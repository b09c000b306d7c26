/*
 * Runs a small game of three systems and checks the order and the fate of its events. Recorder
 * writes what it hears into a shared list, while Asker and Answerer pass a number back and forth
 * through the queue. GameTest::Step empties the list, updates the game once and returns what was
 * heard in that update. On this base the tests cover delays, failing listeners and systems, the
 * life of entities, and processes.
 */
#include "game/Core/Game.h"

namespace vantor::core {

ENUM(Signal, Ask, Answer, Later, Fail)
CARRIES(Signal::Ask, Value)
CARRIES(Signal::Answer, Value)

struct NameComponent : EntityComponent {
  std::string Text = "nobody";
  int Level = 1;
  FIELDS(NameComponent, BASE(EntityComponent), Text, Level)
};
struct MarkComponent : EntityComponent {
  FIELDS(MarkComponent, BASE(EntityComponent))
};

// Shared by all tests here, so it has to be cleared before it is compared.
static std::vector<std::string> heard;

// Listens in two ways: OnAny gets events when they are delivered, OnNamed is called while a
// NameComponent is being added.
struct Recorder : GameSystem {
  void Init(const Ptr<IAttributeTable>& configuration) override {
    GameSystem::Init(configuration);
    EventManager->RegisterListener(EventDelegate(this, &Recorder::OnAny));
    EntityManager->RegisterComponentListeners<NameComponent>(this, &Recorder::OnNamed);
  }
  void OnAny(const GameEvent& event) { heard.push_back(ToText(event.EventType)); }
  void OnNamed(int id, const Ptr<NameComponent>& component) { heard.push_back("named " + component->Text + std::to_string(id)); }
  // The name comes from the value's own enum type, as framework events and Signals arrive through
  // the same listener.
  static std::string ToText(EnumValue value) { return value.Type->ToName(value.Number); }
};
struct Asker : GameSystem {
  void Init(const Ptr<IAttributeTable>& configuration) override {
    GameSystem::Init(configuration);
    Listen(FrameworkEvent::GameStarted, &Asker::OnStarted);
    Listen(Signal::Answer, &Asker::OnAnswer);
  }
  // Starts the exchange: 20 goes out with Ask, Answerer queues 20 + 1 with Answer, and OnAnswer
  // stores 21.
  void OnStarted() { EventManager->QueueEvent(Signal::Ask, 20); }
  void OnAnswer(int number) { answer = number; }
  int answer = 0;
};
struct Answerer : GameSystem {
  void Init(const Ptr<IAttributeTable>& configuration) override {
    GameSystem::Init(configuration);
    Listen(Signal::Ask, &Answerer::OnAsk);
    Listen(Signal::Fail, &Answerer::OnFail);
  }
  void OnAsk(int number) { EventManager->QueueEvent(Signal::Answer, number + 1); }
  void OnFail() { throw Error("broken"); }
  void OnMarked(int, const Ptr<MarkComponent>&) {}
  // Fails while a component is being removed, to show that the removal is completed regardless.
  void OnUnmarked(int, const Ptr<MarkComponent>&) { OnFail(); }
};

// Throws in both phases of an update.
struct Broken : GameSystem {
  void UpdateSystem(float) override { throw Error("broken"); }
  void LateUpdate(float) override { throw Error("broken"); }
};

struct GameTest : ::testing::Test {
  void SetUp() override {
    game->SetBlueprintManager(blueprints);
    game->AddSystem<Recorder>();
    game->AddSystem<Asker>();
    game->AddSystem<Answerer>();
    // The start is merely queued here; it is delivered by the first Step.
    game->StartGame();
    heard.clear();
  }
  std::vector<std::string> Step(float seconds = 0.1f) {
    heard.clear();
    game->Update(seconds);
    return heard;
  }
  Ptr<Game> game = New<Game>();
  Ptr<BlueprintManager> blueprints = New<BlueprintManager>();
};
using ::testing::ElementsAre;

TEST_F(GameTest, TheFirstStepDeliversTheStartAndWhatFollowsFromIt) {
  // Events queued by a listener are delivered in the same update, so Ask and Answer follow at
  // once. The three SystemAdded stand for the systems from SetUp.
  EXPECT_THAT(Step(), ElementsAre("SystemAdded", "SystemAdded", "SystemAdded", "GameStarted", "Ask", "Answer"));
  EXPECT_EQ(game->SystemManager.GetSystem<Asker>()->answer, 21);
  // A game holds one system of a type, so a second Asker is refused.
  EXPECT_THROW(game->AddSystem<Asker>(), ArgumentError);
}

TEST_F(GameTest, DelayedEventsFollowTheStepTime) {
  Step();
  game->EventManager->FireDelayed(0.5f, Signal::Later);
  EXPECT_THAT(Step(0.2f), ElementsAre());
  // A step of 0 seconds brings a delayed event no closer. The sums are 0.2, 0.2, 0.4 and 0.6, and
  // only the last has passed 0.5.
  EXPECT_THAT(Step(0), ElementsAre());
  EXPECT_THAT(Step(0.2f), ElementsAre());
  EXPECT_THAT(Step(0.2f), ElementsAre("Later"));
}

TEST_F(GameTest, AFailingListenerLosesNoOtherEvent) {
  Step();
  game->EventManager->FireDelayed(0.1f, Signal::Fail);
  game->EventManager->FireDelayed(0.2f, Signal::Later);
  EXPECT_THROW(Step(0.1f), AggregateError);
  // The first step failed on the event due at 0.1, but the clock moved on, so the one due at 0.2
  // arrives on time.
  EXPECT_THAT(Step(0.1f), ElementsAre("Later"));

  game->EventManager->QueueEvent(Signal::Fail);
  game->EventManager->QueueEvent(Signal::Later);
  EXPECT_THROW(Step(), AggregateError);
  // The failure ended that update's deliveries, and what was still queued is delivered by the next
  // one.
  EXPECT_THAT(Step(), ElementsAre("Later"));
}

TEST_F(GameTest, AFailingSystemStopsNoOther) {
  game->AddSystem<Broken>();
  // There was no Step before, so this update also has to deliver the start and the whole exchange,
  // despite the failing system.
  EXPECT_THROW(game->Update(0.1f), AggregateError);
  EXPECT_EQ(game->SystemManager.GetSystem<Asker>()->answer, 21);
}

TEST_F(GameTest, AFailingListenerKeepsNoRemovedEntityAlive) {
  Step();
  auto& entities = *game->EntityManager;
  const auto answerer = game->SystemManager.GetSystem<Answerer>();
  entities.RegisterComponentListeners<MarkComponent>(answerer.Get(), &Answerer::OnMarked, &Answerer::OnUnmarked);
  const int first = entities.CreateEntity(), second = entities.CreateEntity();
  entities.AddComponent<MarkComponent>(first);
  entities.RemoveEntity(first);
  entities.RemoveEntity(second);
  // Removal is finished during the update. The listener throws for the first entity, yet both must
  // be gone afterwards.
  EXPECT_THROW(Step(), AggregateError);
  EXPECT_FALSE(entities.EntityIsAlive(first));
  EXPECT_FALSE(entities.EntityIsAlive(second));
}

TEST_F(GameTest, EntitiesComeFromBlueprints) {
  Step();
  auto parent = New<Blueprint>();
  parent->AddComponentTypes<NameComponent, MarkComponent>();
  parent->AttributeTable->SetValue(AttributeKey<&NameComponent::Text>(), "parent");
  parent->AttributeTable->SetValue(AttributeKey<&NameComponent::Level>(), 5);
  auto child = New<Blueprint>();
  // The parent is linked directly here, so no lookup by ParentId is needed.
  child->Parent = parent;
  child->AddComponentTypes<MarkComponent>();
  child->AttributeTable->SetValue(AttributeKey<&NameComponent::Text>(), "child");
  blueprints->AddBlueprint("child", child);

  auto& entities = *game->EntityManager;
  const int id = entities.CreateEntity("child", New<AttributeTable>(AttributeTable{{"NameComponent.Level", 7}}));
  EXPECT_EQ(id, 1);
  EXPECT_EQ(entities.GetComponent<NameComponent>(id)->Text, "child");
  // The nearest source wins: 7 from the configuration beats 5 from the parent, which beats 1 in
  // the class. In the same way the child's text hides the parent's.
  EXPECT_EQ(entities.GetComponent<NameComponent>(id)->Level, 7);
  // MarkComponent is named by both blueprints but added once, hence two ComponentAdded and not
  // three.
  EXPECT_THAT(Step(), ElementsAre("EntityCreated", "ComponentAdded", "ComponentAdded", "EntityInitialized"));

  heard.clear();
  entities.RemoveEntity(id);
  // A removed entity keeps its components until the next update, so listeners can still read them.
  EXPECT_TRUE(entities.GetComponent<NameComponent>(id));
  EXPECT_THAT(Step(), ElementsAre("ComponentRemoved", "ComponentRemoved", "EntityRemoved"));
  EXPECT_FALSE(entities.EntityIsAlive(id));
  EXPECT_THROW(entities.GetComponent<NameComponent>(id), ArgumentError);
  // A removed id is answered with false, while an id that was never given out is an error.
  EXPECT_THROW(entities.EntityIsAlive(2), OutOfRangeError);
}

TEST_F(GameTest, AProcessFollowsTheOther) {
  const auto first = New<WaitProcess>(1), second = New<WaitProcess>(1);
  first->Then(second);
  game->ProcessManager.AddProcess(first);
  // Together 0.8 seconds, which is short of the 1 second to wait; the third step reaches 1.2.
  Step(0.4f), Step(0.4f);
  EXPECT_FALSE(first->Dead);
  Step(0.4f);
  EXPECT_TRUE(first->Dead);
  EXPECT_FALSE(second->Active);
  Step(0.4f);
  EXPECT_TRUE(second->Active);
  // The successor becomes active one step after the first has died and starts from 0. Neither the
  // extra 0.2 seconds nor the activating step count for it.
  EXPECT_EQ(second->TimeElapsed, 0);
  Step(0.4f);
  EXPECT_EQ(second->TimeElapsed, 0.4f);
}

TEST_F(GameTest, TypedListenersRunInsideOfTheChange) {
  Step();
  heard.clear();
  const int id = game->EntityManager->CreateEntity();
  game->EntityManager->AddComponent<NameComponent>(id);
  // No Step lies between adding and checking: the listener has run inside AddComponent.
  EXPECT_THAT(heard, ElementsAre("named nobody1"));
  EXPECT_THROW(game->EntityManager->AddComponent<NameComponent>(id), InvalidOperationError);
}

}  // namespace vantor::core
