#include "engine/Storage/Notifications.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Console.h"
#include "engine/Core/Json.h"
#include "engine/Scene/World.h"
#include "engine/Storage/Preferences.h"

namespace vantor::engine {

static constexpr const char* waitingKey = "Notifications.Waiting";

static auto IsDueAt(int64_t time) {
  return [time](const Notification& notification) { return notification.Time <= time; };
}

static std::vector<Notification> ReadSchedule() {
  std::vector<Notification> stored;
  try {
    ReadJson(ParseJson(Preferences::Get(waitingKey, "[]")), ValueTypeOf<std::vector<Notification>>(), &stored);
  } catch (const std::exception& error) {
    Console::Warn(std::string("The waiting notifications can't be read: ") + error.what());
    stored.clear();
  }
  std::erase_if(stored, IsDueAt(Time::UtcMilliseconds()));
  return stored;
}

static std::vector<Notification>& Waiting() {
  static auto waiting = ReadSchedule();
  return waiting;
}

static void Store() { Preferences::Set(waitingKey, WriteJson(ValueTypeOf<std::vector<Notification>>(), &Waiting()).dump()); }

static void ShowDue() {
  const auto isDue = IsDueAt(Time::UtcMilliseconds());
  std::vector<Notification> due;
  std::ranges::copy_if(Waiting(), std::back_inserter(due), isDue);
  if (due.empty()) return;
  std::erase_if(Waiting(), isDue);
  Store();
  for (const auto& notification : due)
    Notifications::Shower ? Notifications::Shower(notification) : Console::Print(notification.Title + ": " + notification.Text);
}

void Notifications::Register() { World::AddInput(&ShowDue); }

void Notifications::Schedule(const std::string& name, const std::string& title, const std::string& text, double seconds) {
  Cancel(name);
  auto& added = Waiting().emplace_back();
  added.Name = name;
  added.Title = title;
  added.Text = text;
  added.Time = Time::UtcMilliseconds() + std::llround(seconds * 1000);
  Store();
}

void Notifications::Cancel(const std::string& name) {
  if (std::erase_if(Waiting(), [&](const auto& notification) { return notification.Name == name; })) Store();
}

void Notifications::Clear() {
  Waiting().clear();
  Store();
}

const std::vector<Notification>& Notifications::GetWaiting() { return Waiting(); }
void Notifications::Load() { Waiting() = ReadSchedule(); }

}  // namespace vantor::engine
