#pragma once
#include <limits>
#include <optional>

#include "game/Shell/WindowManager.h"

namespace vantor::shell {

// Something that the game wants to tell the player. It waits in a queue for its turn, and until the player has an eye for it.
class Announcement : public Object {
 public:
  enum class Course { GoesOn, Read, TakenAway };

  int Priority = 0;               // the lowest comes first, equal ones in their order
  std::string Screen = "HUD_HQ";  // the window on which it belongs, with nothing else over it. Empty for any.
  bool IsAnswer = false;          // to what the player has just done: it comes at once, whatever is shown
  bool MustBeRead = false;        // it stays until the player has closed it. Others leave by themselves, and make room for all he opens.
  float SecondsShown = 3;         // if it leaves by itself
  float SecondsUntouched = 1;     // nothing opens under the player's finger
  std::string Subject;            // what he has heard about it once is not repeated before the next start

  virtual bool IsKnown() const { return false; }     // the player has seen it elsewhere; asked while no news is shown
  virtual bool IsOutdated() const { return false; }  // asked when its screen is free, so never about another player's HQ
  virtual bool IsUseful() const { return true; }     // at this moment
  virtual void Begin() = 0;
  virtual void End() = 0;  // makes room, or has been shown for long enough
  virtual Course Follow() = 0;
  virtual void OnRead() {}
  FIELDS(Announcement)

 protected:
  Ptr<Window> window;  // its own, if it has one

 private:
  friend class Announcements;
  bool isShown = false;
  float shownFor = 0;
};

// An announcement in a window of its own.
class WindowAnnouncement : public Announcement {
 public:
  WindowAnnouncement(std::string windowId, Ptr<engine::Context> context) : Context(std::move(context)), windowId(std::move(windowId)) {}

  const Ptr<engine::Context> Context;
  std::vector<WindowManager::CloseCallback> Closed;  // called once the player has closed it

  bool IsKnown() const override;  // the player has opened the window himself
  void Begin() override;
  void End() override { WindowManager::Instance->CloseWindow(window); }
  Course Follow() override;
  FIELDS(WindowAnnouncement, BASE(Announcement))

 protected:
  bool isClosed = false;  // by the player

 private:
  std::string windowId;
};

// Whoever has something to say adds it here. One thing comes after the other, and what the player had no time to read comes again.
class Announcements : public Behaviour {
 public:
  static void Add(const Ptr<Announcement>& announcement);
  static void Remove(const Ptr<Announcement>& announcement);
  static Announcements& Get();

  // Whether the player looks at this screen, and is free to.
  static bool IsFree(std::string_view screen, const Ptr<Window>& besides = nullptr);
  const std::vector<Ptr<Announcement>>& GetAll() const { return all; }

  void OnUpdate() override;
  int GetExecutionOrder() const override { return -60; }
  FIELDS(Announcements, BASE(Behaviour))

  // The player is busy with something that no window shows: no screen is free while one of these exists.
  class Silence {
   public:
    Silence() { ++count; }
    ~Silence() { --count; }
    Silence(const Silence&) = delete;

   private:
    friend class Announcements;
    static inline int count = 0;  // each holder takes its own back, also at a restart
  };

 private:
  void Follow(const Ptr<Announcement>& shown);
  void BeginNext();
  bool IsShowingNews() const;  // anything but answers, one at a time
  bool CanBegin(const Announcement& next) const;

  std::vector<Ptr<Announcement>> all;  // the next one first
  std::set<std::string> toldSubjects;
  float sinceTouch = std::numeric_limits<float>::max(), sinceLoading = std::numeric_limits<float>::max();  // real seconds
};

// On what the player reads or writes in peace.
class SilenceWhileShown : public Behaviour {
 public:
  void OnEnable() override { silence.emplace(); }
  void OnDisable() override { silence.reset(); }
  FIELDS(SilenceWhileShown, BASE(Behaviour))

 private:
  std::optional<Announcements::Silence> silence;
};

}  // namespace vantor::shell

namespace vantor {
using shell::Announcement;
using shell::Announcements;
}  // namespace vantor
