#include <algorithm>
#include <map>
#include <optional>

#include "tests/content/ServerData.h"

namespace vantor::content {
namespace {

// Plays a new player who buys the cheapest thing as soon as it is affordable, and plays the worst paid event while it is not.
class GreedyPlayer {
 public:
  GreedyPlayer() {
    for (const json& building : LoadServerData("buildings")) buildings[building.at("base_data").at("identifier")] = building;
    for (const json& column : LoadServerData("hqlevels")) hqLevels[column.at("var_name")] = column.at("var_values");
    for (const json& force : LoadServerData("forces")) forces[force.at("identifier")] = force.at("levels");
    const json player = LoadServerData("newplayer");
    const json presets = LoadServerData("presets");
    for (const json& place : presets.at("buildings")) levels[place.at("identifier")] = 1;
    for (const json& place : player.at("constructions")) levels[place.at("identifier")] = 1;
    credits = player.at("account").at("cr");
    events = player.at("registry").at("area_events")[0].at("Events").size();
    nextEvent = AtHqLevel("EV_TRIGGER_FREQUENCE");
  }

  void Play(double until) {
    while (now < until) {
      FinishTimers();
      Collect();
      const std::optional<Step> step = CheapestStep();
      if (step && step->Price <= credits) {
        Buy(*step);
      } else if (events > 0) {
        PlayEvent();
      } else {
        ++now;
        LongestWait = std::max(LongestWait, ++wait);
      }
    }
  }

  int HqLevel() const { return levels.at("B_HQ"); }

  int LongestWait = 0;  // seconds without anything to buy or to play
  int Bought = 0;

 private:
  struct Step {
    std::string Id;
    int Price, Seconds;
  };

  int AtHqLevel(const std::string& column) const { return std::stoi(hqLevels.at(column).at(HqLevel() - 1).get<std::string>()); }

  double LowestPayFactor() const {
    const auto scaling = std::ranges::find(scalings, "scaling_factor", [](const json& row) { return std::string(row.at("var_name")); });
    return scaling->at("var_values").at(AtHqLevel("RTE_DIFFICULTY_LEVEL") - AtHqLevel("RTE_DIFFICULTY_DIFFERENCE") - 1);
  }

  int PlayerLevel() const {
    int level = 1, rest = experience;
    for (int needed : ranks) {
      if (rest < needed) break;
      rest -= needed;
      ++level;
    }
    return level;
  }

  std::optional<Step> CheapestStep() const {
    std::optional<Step> cheapest;
    auto offer = [&](const std::string& id, const json& level) {
      const Step step{id, level.value("cost_cr", 0), level.value("build_time", 0)};
      if (!cheapest || step.Price < cheapest->Price) cheapest = step;
    };
    for (const auto& [id, building] : buildings) {
      const json& steps = building.at("Levels");
      const size_t reached = levels.contains(id) ? levels.at(id) : 0;
      if (!id.starts_with("B_") || timers.contains(id) || reached >= steps.size()) continue;
      const json& next = steps[reached];
      if (next.value("requires_hq_level", 0) <= HqLevel() && next.value("requires_player_level", 0) <= PlayerLevel()) offer(id, next);
    }
    if (!levels.contains("B_DEV") || timers.contains("research")) return cheapest;
    for (const auto& [id, steps] : forces) {
      const size_t reached = research.contains(id) ? research.at(id) : 1;
      if (levels.contains("B_DEPOT_" + id) && reached < steps.size() &&
          steps[reached].at("shop_available_from_dev_level") <= levels.at("B_DEV"))
        offer(id, steps[reached]);
    }
    return cheapest;
  }

  void Buy(const Step& step) {
    credits -= step.Price;
    const bool isResearch = forces.contains(step.Id);
    timers[isResearch ? "research" : step.Id] = now + step.Seconds;
    if (isResearch) research.try_emplace(step.Id, 1).first->second++;
    now += 3;  // a few taps
    wait = 0;
    ++Bought;
  }

  void FinishTimers() {
    for (auto timer = timers.begin(); timer != timers.end();) {
      if (timer->second > now) {
        ++timer;
        continue;
      }
      if (timer->first != "research") ++levels[timer->first];
      collected[timer->first] = now;
      timer = timers.erase(timer);
    }
    for (; nextEvent <= now; nextEvent += AtHqLevel("EV_TRIGGER_FREQUENCE")) events = std::min(events + 1, AtHqLevel("VALUE_MAX_EV"));
  }

  void Earn(double amount) { credits = std::min(credits + amount, std::max<double>(credits, AtHqLevel("TOTAL_MAX_CREDITS"))); }

  void Collect() {
    for (const auto& [id, reached] : levels) {
      const json& level = buildings.at(id).at("Levels").at(reached - 1);
      const double most = level.value("max_credits", 0);
      const double earned = std::min(most, level.value("credits_per_hour", 0) * (now - collected[id]) / 3600);
      if (most == 0 || earned < 0.2 * most) continue;  // a depot asks to be emptied at a fifth
      Earn(earned);
      collected[id] = now;
    }
  }

  void PlayEvent() {
    const json* worst = nullptr;
    int least = 0;
    for (const json& mission : missions) {
      if (mission.at("spawn_type") != "REGULAR" || mission.at("HQ_MIN") > HqLevel() || mission.at("HQ_MAX") < HqLevel()) continue;
      const int pay = static_cast<int>(mission.at("event_rewards")[0].at("Amount").get<double>() * LowestPayFactor()) -
                      mission.at("expected_cost").get<int>();
      if (!worst || pay < least) worst = &mission, least = pay;
    }
    ASSERT_TRUE(worst);
    Earn(least);
    experience += worst->at("event_rewards")[1].at("Amount").get<int>();
    now += worst->at("medals")[2].at("max_time").get<int>();  // good enough for gold
    wait = 0;
    --events;
  }

  std::map<std::string, json> buildings, hqLevels, forces;
  const json missions = LoadServerData("missions"), scalings = LoadServerData("scalings");
  const std::vector<int> ranks = LoadServerData("ranks");
  std::map<std::string, int> levels, research;
  std::map<std::string, double> timers, collected;
  double now = 0, nextEvent = 0, credits = 0;
  int events = 0, experience = 0, wait = 0;
};

TEST(ServerDataGrowth, TheNextStepOfANewPlayerIsNeverMoreThanAMinuteAway) {
  GreedyPlayer player;
  player.Play(30 * 60);
  EXPECT_LE(player.LongestWait, 60);
  EXPECT_GE(player.Bought, 20);
  EXPECT_GE(player.HqLevel(), 2);
}

TEST(ServerDataGrowth, LaterStepsComeMoreSlowlyButSteadily) {
  GreedyPlayer player;
  player.Play(3 * 3600);
  EXPECT_LE(player.LongestWait, 5 * 60);
  EXPECT_GE(player.HqLevel(), 4);
}

}  // namespace
}  // namespace vantor::content
