/*
 * Turns logged warnings and errors into test failures that show where they came from. A console
 * sink compares each line with the living ExpectLogged objects, which enter themselves in a shared
 * list and leave it when destroyed. The hook for throws records the latest call stack of its
 * thread, and the sink prefers that stack if the throw happened in the frame of the log line.
 */
#include "tests/Support/ExpectLogged.h"

#include <execinfo.h>
#include <gtest/gtest.h>
#include <unistd.h>

#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::test {
namespace {

struct CallStack {
  std::array<void*, 24> Addresses{};
  int Depth = 0;

  static CallStack Capture() {
    CallStack stack;
    stack.Depth = backtrace(stack.Addresses.data(), static_cast<int>(stack.Addresses.size()));
    return stack;
  }

  // The game's own functions, with file and line if the build has them.
  std::string ToText() const {
    std::ostringstream command;
    command << "llvm-addr2line-19 -fCip -e /proc/" << getpid() << "/exe";
    // A return address points behind its call, so one byte less leads to the line of the call
    // itself.
    for (int i = 0; i < Depth; ++i) command << ' ' << static_cast<void*>(static_cast<char*>(Addresses[i]) - 1);
    command << " | grep vantor:: | grep -vE '/usr/|std::(_|func)|CallStack|FailOnLogged|Console::|Log::|Delegate<|Event<' | sed -E "
               "'s/vantor::[a-z]+:://g; s/[(<].* at / at /; s/ at [^/]*$//; s|/proc/self/cwd/||' | head -7";
    std::string text;
    // If the command can't be started, the loop is skipped and the text stays empty.
    const std::unique_ptr<FILE, int (*)(FILE*)> pipe(popen(command.str().c_str(), "r"), pclose);
    for (char line[1024]; pipe && fgets(line, sizeof line, pipe.get());) text += std::string("    ") + line;
    return text;
  }
};

struct LastThrow {
  CallStack Stack;
  int64_t Frame = -1;
};
// One for each thread, so a throw elsewhere does not replace the one that this thread is about to
// log.
thread_local LastThrow lastThrow;
std::vector<ExpectLogged*> expectations;

constexpr int mostReports = 5;  // a fault in an update comes again every frame

}  // namespace

void FailOnLoggedFaults() {
  LogFactory::SetGlobalLogLevel(LogLevel::Warning);
  // Being static, the sink is installed by the first call only, and its count of reports runs on
  // across tests in the same process.
  static const ConsoleSink sink([reports = 0](ConsoleLevel level, std::string_view line) mutable {
    const auto contains = [&](std::string_view text) { return line.find(text) != line.npos; };
    bool isAllowed = level == ConsoleLevel::Plain;
    for (auto* expectation : expectations) {
      if (!contains(expectation->text)) continue;
      expectation->isMissing = false;
      // The loop goes on after a match, so one line can satisfy several expectations.
      isAllowed = true;
    }
    // Allowed lines are not counted, because the count is only raised when the first test fails.
    if (isAllowed || ++reports > mostReports) return;
    const bool wasThrown = lastThrow.Frame == Time::FrameCount();
    ADD_FAILURE() << line
                  << (wasThrown ? "\n  last thrown in\n" + lastThrow.Stack.ToText() : "\n  logged in\n" + CallStack::Capture().ToText());
  });
}

ExpectLogged::ExpectLogged(std::string text, std::source_location caller) : ExpectLogged(std::move(text), true, caller) {}

ExpectLogged::ExpectLogged(std::string text, bool isMissing, std::source_location caller)
    : text(std::move(text)), isMissing(isMissing), caller(caller) {
  // The list holds the object's address, which is why it can't be copied and must take itself out
  // when it is destroyed.
  expectations.push_back(this);
}

ExpectLogged::~ExpectLogged() {
  std::erase(expectations, this);
  if (isMissing) ADD_FAILURE_AT(caller.file_name(), static_cast<int>(caller.line())) << "Nothing logged \"" << text << "\".";
}

// The linker routes every throw through here (--wrap), so that the place is still known when the engine logs the exception.
extern "C" [[noreturn]] void __real___cxa_throw(void* exception, std::type_info* type, void (*destroy)(void*));
extern "C" [[noreturn]] void __wrap___cxa_throw(void* exception, std::type_info* type, void (*destroy)(void*)) {
  // An AggregateError does not replace the record, so the place of the throw before it stays
  // known.
  if (*type != typeid(AggregateError)) lastThrow = {CallStack::Capture(), Time::FrameCount()};
  __real___cxa_throw(exception, type, destroy);
}

}  // namespace vantor::test
