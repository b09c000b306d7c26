#pragma once
#include "game/Features/RealTimeOperations/Commands/CommandType.h"
#include "game/Features/RealTimeOperations/Data/OperationTypes.h"
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "tests/Support/GameDriver.h"

namespace vantor::test {

// Plays the running operation as a person does. It may read everything, but acts only by taps and drags.
struct OperationPlayer {
  using Unit = Ptr<realtimeoperations::VantorMobileObject>;
  using Target = Ptr<realtimeoperations::VantorGameObject>;
  using CommandType = realtimeoperations::CommandType;

  // Calls the units that are needed and gives them orders by the rules of OperationPolicy, until the operation is decided or done
  // holds. Fails with a description of the scene when nothing happens for a minute. Saves a picture every ten seconds if asked to.
  static realtimeoperations::OperationResult Play(const std::function<bool()>& done = nullptr);
  static realtimeoperations::OperationResult PlayWithFewestUnits();  // without the fast alarm: one vehicle of each kind
  static realtimeoperations::OperationResult PlayWell();  // calls reinforcements early, and gives orders as fast as a mouse allows
  static realtimeoperations::OperationResult PlayInTheWrongOrder();  // the least urgent work first

  // Selects the unit, picks the command in its ring menu and taps the target. Fails if the unit doesn't take the order.
  static void Order(const Unit& unit, CommandType command, const Target& target = nullptr, Caller caller = Caller::current());
  static bool TryOrder(const Unit& unit, CommandType command, const Target& target);
  static bool Select(const Unit& unit);        // its ring menu is open afterwards
  static bool Choose(CommandType command);     // in the open ring menu
  static bool Tap(const Target& object);       // false if no tap can reach it
  static void CloseRingMenu();                 // if it is open
  static void ReadAdvice();                    // the supervisor explains whatever the player meets for the first time
  static bool BringIntoView(glm::vec3 place);  // drags the camera until the place is on the screen and under no widget

  static Unit WaitForIdle(realtimeoperations::SquadType type);  // the first such unit that can take an order
  static bool IsIdle(const Unit& unit);
  static Target Find(std::string_view objectName);  // fails if there is no such object
  static std::string Describe();                    // the units and the open objectives

  // The call-in panel.
  static bool PressFastAlarm();                     // false if it isn't offered
  static bool PressPlaneButton();                   // false without a plane
  static bool CallIn(const std::string& unitType);  // false if no such unit can be called
};

}  // namespace vantor::test
