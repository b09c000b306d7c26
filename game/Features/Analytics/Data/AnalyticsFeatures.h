#pragma once

namespace vantor::analytics {

// The names of the game's analytics events.
struct AnalyticsFeatures {
  struct User {
    static constexpr const char* REGISTRATION = "user.registration";
    static constexpr const char* LOGIN = "user.login";
    static constexpr const char* LOGOUT = "user.logout";
    static constexpr const char* FIRSTEVENTS = "user.first_events";
  };
  struct Currency {
    static constexpr const char* CREDITS = "currency.credits";
    static constexpr const char* EMERALDS = "currency.emeralds";
    static constexpr const char* TYP = "currency.typ";
    static constexpr const char* REP = "currency.rep";
    struct Usage {
      static constexpr const char* USED = "used";
      static constexpr const char* RECEIVED = "received";
      static constexpr const char* ADDED = "added";
      static constexpr const char* REMOVED = "removed";
    };
  };
  struct AutoEvent {
    static constexpr const char* STARTED = "autoevent.started";
    static constexpr const char* COMPLETED = "autoevent.completed";
    static constexpr const char* CLAIMED_REWARD = "autoevent.claimed_reward";
    struct CompletionType {
      static constexpr const char* CANCELED = "canceled";
      static constexpr const char* IMMEDIATE = "immediate";
      static constexpr const char* REGULAR = "regular";
    };
  };
  struct RealTimeEvent {
    static constexpr const char* STARTED = "rte.started";
    static constexpr const char* COMPLETED = "rte.completed";
    static constexpr const char* ABORTED = "rte.aborted";
    static constexpr const char* REQUEST = "rte.request";
    static constexpr const char* QUICKCALL = "rte.quickcall_used";
    static constexpr const char* CLAIMED_REWARD = "autoevent.claimed_reward";
  };
  struct Construction {
    static constexpr const char* STARTED = "construction.started";
    static constexpr const char* FINISHED = "construction.finished";
    static constexpr const char* BOUGHT = "construction.finished_EMeralds_used";
    static constexpr const char* UPGRADED = "construction.upgraded";
    static constexpr const char* CLAIMED_REWARD = "construction.claimed_reward";
  };
  struct Unit {
    static constexpr const char* UPGRADED = "unit.upgraded";
  };
  struct Special {
    static constexpr const char* FIRE_HELICOPTER = "verticopter.fire_used";
    static constexpr const char* RESCUE_HELICOPTER = "verticopter.rescue_used";
  };
  struct Tutorial {
    static constexpr const char* STEP = "tutorial.step";
    static constexpr const char* HINT = "tutorial.hint";
    static constexpr const char* ONE_TIME_HINT = "tutorial.one_time_hint";
  };
  struct Achievement {
    static constexpr const char* RECEIVED = "achievement.received";
    static constexpr const char* REWARD_COLLECTED = "achievement.reward_collected";
  };
  struct Syndicate {
    static constexpr const char* CREATED = "syndicate.created";
    static constexpr const char* JOINED = "syndicate.joined";
    static constexpr const char* PLAYER_INVITED_TO_SYNDICATE = "syndicate.invited_to_syndicate";
    struct Units {
      static constexpr const char* REQUESTED = "syndicate.units.requested";
      static constexpr const char* LOANED = "syndicate.units.loaned";
    };
  };
  struct Chat {
    static constexpr const char* OPENED = "chat.opened";
  };
  struct EducationCenter {
    struct Video {
      static constexpr const char* WATCHED = "education_center.video.watched";
      static constexpr const char* STARTVIDEO = "education_center.video.startvideo";
      static constexpr const char* STARTINTERSTITIAL = "education_center.video.startinterstitial";
      static constexpr const char* NOVIDEOBUTEMERALDS = "education_center.video.novideobutemeralds";
    };
  };
  struct Visit {
    static constexpr const char* VISIT = "visit.visit";
  };
  struct Shop {
    struct Booster {
      static constexpr const char* PURCHASE = "shop.booster.purchase";
    };
  };
  struct Friends {
    static constexpr const char* ADD = "friends.add";
    static constexpr const char* REMOVE = "friends.remove";
  };
  struct SocialNetwork {
    struct Facebook {
      static constexpr const char* LOGIN = "social_network.facebook.login";
    };
  };
  struct Window {
    static constexpr const char* OPEN = "window.open";
  };
  struct Benchmark {
    static constexpr const char* FINISHED = "benchmark.finished";
  };
};

}  // namespace vantor::analytics
