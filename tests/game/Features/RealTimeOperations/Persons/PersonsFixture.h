#pragma once
#include <gmock/gmock.h>

#include "engine/Navigation/NavigationGround.h"
#include "engine/Scene/SceneFile.h"
#include "engine/Scene/World.h"
#include "game/Core/Random.h"
#include "game/Features/Features.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "tests/Support/ExpectLogged.h"

namespace vantor::test {

using namespace realtimeoperations;

// A bare field to put persons on, without a game around it.
class PersonsFixture : public testing::Test {
 protected:
  static constexpr float FrameTime = 1 / 30.f;

  PersonsFixture() {
    core::Random::Seed(1);
    FailOnLoggedFaults();
    RegisterFeatures();
    SceneObject::Create("Ground")->Add<NavigationGround>()->Size = {80, 80};
  }

  static Ptr<SceneObject> Place(const std::string& templateName, glm::vec3 position,
                                const std::map<std::string, std::string>& parameters = {}) {
    const auto object = SceneFile::BuildTemplate(templateName, parameters);
    object->SetPosition(position);
    World::GetMainScene()->Add(object);
    World::Step(FrameTime);
    return object;
  }
  static Ptr<Human> Person(const std::string& name, glm::vec3 position = {}, const std::map<std::string, std::string>& parameters = {}) {
    return Place("persons/" + name, position, parameters)->Get<Human>();
  }

  static void Wait(float seconds) {
    for (; seconds > 0; seconds -= FrameTime) World::Step(FrameTime);
  }
  // Returns the seconds that it took.
  static float Until(const std::function<bool()>& condition) {
    float seconds = 0;
    for (; !condition(); seconds += FrameTime) {
      if (seconds > 600) throw InvalidOperationError("It never happened.");
      World::Step(FrameTime);
    }
    return seconds;
  }

  // Counts the reports of an event from now on.
  struct Counter : Object {
    int Reports = 0;
    void OnReport() { ++Reports; }
  };
  template <class Hub>
  static Ptr<Counter> Count(Hub event) {
    const auto counter = New<Counter>();
    BehaviourEventHubs::AddListener(event, {counter.Get(), &Counter::OnReport});
    return counter;
  }

 private:
  const ExpectLogged withoutGame = ExpectLogged::Maybe("No event manager available.");
};

}  // namespace vantor::test
