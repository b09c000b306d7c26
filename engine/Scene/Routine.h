#pragma once
#include <coroutine>
#include <exception>
#include <functional>

#include "engine/Core/Object.h"

namespace vantor::engine {

class Behaviour;
class RoutineTask;

// What a routine waits for. Except for the end of the frame, routines resume after the frame's updates.
struct Wait {
  enum class Kind { NextFrame, EndOfFrame, Until };
  Kind What;
  std::function<bool()> IsOver = nullptr;
};
inline Wait NextFrame() { return {Wait::Kind::NextFrame}; }
inline Wait EndOfFrame() { return {Wait::Kind::EndOfFrame}; }
Wait Seconds(double seconds);  // game time, which stops while the game is paused
Wait RealSeconds(double seconds);
inline Wait Until(std::function<bool()> condition) { return {Wait::Kind::Until, std::move(condition)}; }

// A coroutine that runs over several frames. It starts when a behaviour starts it or another routine awaits it. Take parameters by value,
// never use a lambda with captures, and write only one co_await per statement.
class Routine {
 public:
  struct promise_type;
  using Handle = std::coroutine_handle<promise_type>;

  Routine(Routine&& other) noexcept : handle(std::exchange(other.handle, nullptr)) {}
  Routine& operator=(Routine other) noexcept {
    std::swap(handle, other.handle);
    return *this;
  }
  ~Routine() {
    if (handle) handle.destroy();
  }

 private:
  friend class RoutineTask;
  explicit Routine(Handle handle) : handle(handle) {}
  Handle handle;
};

struct Routine::promise_type {
  RoutineTask* Task = nullptr;
  Handle Caller;
  std::exception_ptr Error;

  struct Finish {
    bool await_ready() noexcept { return false; }
    std::coroutine_handle<> await_suspend(Handle finished) noexcept;
    void await_resume() noexcept {}
  };
  struct Pause {
    bool await_ready() { return false; }
    void await_suspend(Handle) {}
    void await_resume() {}
  };
  struct Call {
    Routine Called;
    bool await_ready() { return false; }
    std::coroutine_handle<> await_suspend(Handle caller);
    void await_resume() {
      if (auto error = Called.handle.promise().Error) std::rethrow_exception(error);
    }
  };

  Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
  std::suspend_always initial_suspend() { return {}; }
  Finish final_suspend() noexcept { return {}; }
  void return_void() {}
  void unhandled_exception() { Error = std::current_exception(); }

  Pause await_transform(Wait wait);
  Call await_transform(Routine routine) { return {std::move(routine)}; }
  // Awaits anything with an IsDone method, such as a load.
  template <class T>
    requires requires(T pending) { pending.IsDone(); }
  Pause await_transform(Ptr<T> pending) {
    return await_transform(Until([pending] { return pending->IsDone(); }));
  }
};

// A running routine, together with those it awaits. It keeps the behaviour that started it alive.
class RoutineTask : public Object {
 public:
  RoutineTask(Ptr<Behaviour> owner, Routine routine);

  const Ptr<Behaviour>& GetOwner() const { return owner; }
  bool IsDone() const { return isDone; }
  // Stops it immediately or, if it is currently executing, at its next wait.
  void Stop();
  void Resume();  // runs it up to its next wait
  // Resumes the routine if its wait is over. endOfFrame says which phase of the frame this is.
  void Step(bool endOfFrame);

 private:
  friend struct Routine::promise_type;
  friend struct Routine::promise_type::Finish;
  friend struct Routine::promise_type::Call;
  void End();

  Ptr<Behaviour> owner;
  Routine routine;
  Routine::Handle innermost;
  Wait wait = NextFrame();
  int64_t waitsSince = 0;
  bool isRunning = false, isStopped = false, isDone = false;
};

}  // namespace vantor::engine
