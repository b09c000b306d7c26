/*
 * Turns the short texts of a TestEvent into the JSON tables and the map that the game loads, and
 * offers the helpers with which tests steer the operation. Write changes the files, Load then
 * enters the game and starts the event, and Begin goes on into play. The files must be written
 * before the game is entered. The finders work on the current session and scene, so they are of
 * use only after that.
 */
#include "tests/game/Features/RealTimeOperations/Flow/ProvingGround.h"

#include <fstream>

#include "engine/Core/TextValue.h"
#include "engine/Scene/World.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::test {

namespace {

using nlohmann::json;

// Needs at least a name, a type and a state, and an equals sign in each further word. "Wreck
// CarWreck TrapPerson+TowCar TowTimeMultiplicator=7" gives two states and one value. Values stay
// text in a list, so a test can send a word for a number or the same id twice.
json DescribeTarget(const std::string& text) {
  const auto words = Split(text, ' ');
  json target = {
      {"target_name", words[0]}, {"target_type", words[1]}, {"target_state", Split(words[2], '+')}, {"target_values", json::array()}};
  for (size_t i = 3; i < words.size(); ++i)
    target["target_values"].push_back({{"target_value_id", Split(words[i], '=')[0]}, {"target_value", Split(words[i], '=')[1]}});
  return target;
}

constexpr const char* scriptId = "107_E_HOSTAGE";  // a real one, because the supervisor shows the text of that name

json DescribeScript(const TestEvent& event) {
  json script = {{"identifier", scriptId}, {"bools", event.Expression}, {"conditions", json::array()}, {"events", json::array()}};
  // The letters follow the order of the conditions, and the expression refers to them: the second
  // condition is B in "A OR B".
  for (char id = 'A'; const auto& condition : event.Conditions)
    script["conditions"].push_back({{"identifier", std::string(1, id++)}, {"leftOp", condition}, {"operator", "=="}, {"rightOp", 1}});
  // "Mayor.SetInjured 50" becomes the event "Mayor.SetInjured" with the values [50]. A word after
  // the first that is no number makes std::stoi throw.
  for (const auto& text : event.Events) {
    const auto words = Split(text, ' ');
    std::vector<int> values;
    for (size_t i = 1; i < words.size(); ++i) values.push_back(std::stoi(words[i]));
    script["events"].push_back({{"event", words[0]}, {"values", values}});
  }
  return script;
}

void ChangeTable(const std::string& table, const std::string& identifier, const std::function<void(json&)>& change) {
  const auto path = Resources::GetRoot() / "server" / (table + ".json");
  auto records = json::parse(std::ifstream(path));
  const auto found = std::ranges::find_if(records, [&](const json& record) { return record["identifier"] == identifier; });
  // An unknown identifier appends an empty record, and the change itself must then fill in the
  // identifier. Only the script does so; the other callers count on a record that exists.
  change(found == records.end() ? records.emplace_back() : *found);
  std::ofstream(path) << records;
}

}  // namespace

void ProvingGround::Write(const TestEvent& event) {
  ChangeTable("missions", "001_E", [&](json& mission) {
    mission["spawn_type"] = "NO_SPAWN";  // it has a place of its own, as lessons do
    mission["looseCondition"] = json::array();
    for (const auto& [name, limit] : event.Limits) mission["looseCondition"].push_back({{"valueID", name}, {"value", limit}});
  });
  ChangeTable("objectives", "001_E_O", [&](json& objective) {
    // Events without conditions name a script that does not exist, which is how a test gets an
    // unknown trigger.
    objective["trigger"] = event.Events.empty() ? "None" : event.Conditions.empty() ? "Unknown" : scriptId;
    objective["event_group"] = objective["targets"] = json::array();
    for (const auto& group : event.Groups) objective["event_group"].push_back({{"target_name", group}});
    for (const auto& target : event.Targets) objective["targets"].push_back(DescribeTarget(target));
  });
  if (!event.Conditions.empty()) ChangeTable("triggers", scriptId, [&](json& script) { script = DescribeScript(event); });

  const auto root = Resources::GetRoot();
  const auto map = root / "scenes/converted_map01_village_new_BaseScene.xml", scene = root / "scenes" / (event.Scene + ".xml");
  // The old map has to go first: copy does not overwrite an existing file, and a scene without a
  // file must leave no map behind.
  std::filesystem::remove(map);
  if (std::filesystem::exists(scene)) std::filesystem::copy(scene, map);
  Resources::SetRoot(root);
}

void ProvingGround::Load(const TestEvent& event) {
  Write(event);
  Enter();
  Send(operations::RealTimeOperationAction::StartRealTimeOperation, std::string("001_E"));
  GameDriver::Until([] { return bool(GetOperation()); });
}

void ProvingGround::Begin(const TestEvent& event) {
  Load(event);
  GameDriver::BeginLoadedOperation();
}

Ptr<ProvingGround::Operation> ProvingGround::GetOperation() { return realtimeoperations::GameSession::Instance().Operation; }

// Returns the first objective of the kind, or null if the operation has none.
Ptr<realtimeoperations::Objective> ProvingGround::FindObjective(realtimeoperations::ObjectivesKind kind) {
  for (const auto& objective : GetOperation()->GetObjectives())
    if (objective->GetDefinition() == kind) return objective;
  return nullptr;
}

// With a target of 2 and a state of 1 this is 1. An objective that does not exist also gives 0, so
// 0 alone does not prove that work was done.
int ProvingGround::CountOpen(realtimeoperations::ObjectivesKind kind) {
  const auto objective = FindObjective(kind);
  return objective ? objective->GetCurrentTarget() - objective->GetCurrentState() : 0;
}

// Throws on an unknown name, so a typing error in a test shows up with that name.
Ptr<realtimeoperations::VantorBaseObject> ProvingGround::FindTarget(const std::string& name) {
  for (const auto& object : World::FindAll<realtimeoperations::VantorBaseObject>(true))
    if (object->Name == name) return object;
  throw KeyNotFoundError("The scene has no target " + name);
}

void ProvingGround::PutOut(const std::string& name) {
  const auto target = Find(name);
  // Repeats the dose until the fire is out, so the caller need not know how much the target takes.
  GameDriver::Until([&] {
    target->ReceiveEnergy(realtimeoperations::VantorEnergyType::VantorIT_WATERGUN, 100000);
    return !target->IsBurning();
  });
}

// Counts 30 frames to the second and rounds up, so .2 seconds are 6 frames and any positive time
// is at least one.
void ProvingGround::Play(float seconds) { GameDriver::Step(static_cast<int>(std::ceil(seconds * 30))); }

}  // namespace vantor::test
