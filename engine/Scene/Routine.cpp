#include "engine/Scene/Routine.h"

#include "engine/Core/Console.h"
#include "engine/Scene/Behaviour.h"
#include "engine/Scene/Time.h"

namespace vantor::engine {

Wait Seconds(double seconds) {
  return Until([end = Time::Now() + seconds] { return Time::Now() >= end; });
}
Wait RealSeconds(double seconds) {
  return Until([end = Time::RealNow() + seconds] { return Time::RealNow() >= end; });
}

std::coroutine_handle<> Routine::promise_type::Finish::await_suspend(Handle finished) noexcept {
  auto& promise = finished.promise();
  promise.Task->innermost = promise.Caller;
  if (promise.Caller) return promise.Caller;
  return std::noop_coroutine();
}

std::coroutine_handle<> Routine::promise_type::Call::await_suspend(Handle caller) {
  auto& promise = Called.handle.promise();
  promise.Task = caller.promise().Task;
  promise.Caller = caller;
  promise.Task->innermost = Called.handle;
  return Called.handle;
}

Routine::promise_type::Pause Routine::promise_type::await_transform(Wait wait) {
  Task->wait = std::move(wait);
  Task->waitsSince = Time::FrameCount();
  return {};
}

RoutineTask::RoutineTask(Ptr<Behaviour> owner, Routine started)
    : owner(std::move(owner)), routine(std::move(started)), innermost(routine.handle) {
  routine.handle.promise().Task = this;
}

static void LogFailure(const std::exception& failure) { Console::Error(std::string("A routine failed: ") + failure.what()); }

void RoutineTask::Resume() {
  isRunning = true;
  innermost.resume();
  isRunning = false;
  if (!innermost) {
    if (auto error = routine.handle.promise().Error) {
      try {
        std::rethrow_exception(error);
      } catch (const std::exception& failure) {
        LogFailure(failure);
      }
    }
    End();
  } else if (isStopped) {
    End();
  }
}

void RoutineTask::Step(bool endOfFrame) {
  if (isDone || isRunning || endOfFrame != (wait.What == Wait::Kind::EndOfFrame)) return;
  if (wait.What == Wait::Kind::NextFrame && waitsSince == Time::FrameCount()) return;
  try {
    if (wait.IsOver && !wait.IsOver()) return;
  } catch (const std::exception& failure) {
    LogFailure(failure);
    return End();
  }
  Resume();
}

void RoutineTask::Stop() {
  isStopped = true;
  if (!isRunning) End();
}

void RoutineTask::End() {
  if (isDone) return;
  isDone = true;
  const auto lastOwner = std::move(owner);  // released after the routine, whose locals may use it; it may hold this task in turn
  const auto finished = std::move(routine);
  innermost = nullptr;
  wait.IsOver = nullptr;
}

}  // namespace vantor::engine
