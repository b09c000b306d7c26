#pragma once
#include <nlohmann/json.hpp>

#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "tests/Support/Story.h"
#include "tests/Support/TestContent.h"

namespace vantor::test {

// An event as the server would describe it, on the scene ProvingGround.
struct TestEvent {
  std::vector<std::string> Targets;  // "Bin Object Burning Temperature=300": name, type, state and values
  std::map<std::string, int> Limits;
  std::vector<std::string> Conditions;  // of its trigger script, called A, B and so on: "Bin.Extinguished"
  std::vector<std::string> Events;      // "FarBin.SetBurning 300"
  std::string Expression = "A";
  std::vector<std::string> Groups = {"Ground"};
  std::string Scene = "ProvingGround";  // the map has none if there is no such file
};

// The base of tests that play an event of their own making. It takes the place of the first event and its map.
class ProvingGround : public Story {
 protected:
  using Operation = realtimeoperations::OperationBase;

  void SetUp() override {}

  void Write(const TestEvent& event);
  void Load(const TestEvent& event);   // from the program's start until the operation is loading
  void Begin(const TestEvent& event);  // and on into its first frames
  static Ptr<Operation> GetOperation();
  static Ptr<realtimeoperations::Objective> FindObjective(realtimeoperations::ObjectivesKind kind);
  static int CountOpen(realtimeoperations::ObjectivesKind kind);
  template <class T = realtimeoperations::VantorGameObject>
  static Ptr<T> Find(const std::string& name) {
    return As<T>(FindTarget(name));
  }
  static void PutOut(const std::string& name);
  static void Play(float seconds);

 private:
  static Ptr<realtimeoperations::VantorBaseObject> FindTarget(const std::string& name);

  TestContent content;
};

}  // namespace vantor::test
