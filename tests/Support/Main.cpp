#include <gmock/gmock.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <regex>
#include <thread>

#include "engine/Graphics/ModelLibrary.h"

// An ordinary GoogleTest program; but with --each as its first word, it runs every case in a process of its own:
//   vantor_tests --each [PATTERN] [-E PATTERN TO LEAVE OUT] [-j PROCESSES]
// The processes are forked from this one, since loading the program takes longer than most cases do. A suite of hundreds of small checks
// shares one.
namespace vantor::test {
namespace {

constexpr int manyCases = 200;

struct Case {
  std::string Name;
  bool IsOnServer = false;
  std::string Others;  // ":Suite.Case" for each that shares the process

  std::string ToText() const {
    const auto others = std::ranges::count(Others, ':');
    return (IsOnServer ? "OnServer." : "") + Name + (others ? " and " + std::to_string(others) + " more" : "");
  }
};

struct RunningCase {
  Case Case;
  FILE* Output;
  std::chrono::steady_clock::time_point Start = std::chrono::steady_clock::now();
};

// Suites whose name ends in StoryTest are also played on a game server. What takes longest comes first.
std::vector<Case> FindCases(const std::string& pattern, const std::string& except) {
  std::vector<Case> cases;
  const std::regex wanted(pattern), unwanted(except), slow("Soak|WholeGame|Tutorial|OnServer|Sounds");
  const auto matches = [](const Case& found, const std::regex& words) { return std::regex_search(found.ToText(), words); };
  const auto add = [&](const Case& found) {
    if (matches(found, wanted) && (except.empty() || !matches(found, unwanted))) cases.push_back(found);
  };
  const auto& all = *testing::UnitTest::GetInstance();
  for (int i = 0; i < all.total_test_suite_count(); ++i) {
    const auto& suite = *all.GetTestSuite(i);
    const std::string name = suite.name();
    if (name.find("DISABLED_") != name.npos) continue;
    const size_t first = cases.size();
    for (int k = 0; k < suite.total_test_count(); ++k) {
      add({name + "." + suite.GetTestInfo(k)->name()});
      if (name.ends_with("StoryTest")) add({name + "." + suite.GetTestInfo(k)->name(), true});
    }
    const bool isStory = name.find("Story") != name.npos;
    if (isStory || cases.size() < first + manyCases) continue;
    for (size_t k = first + 1; k < cases.size(); ++k) cases[first].Others += ":" + cases[k].Name;
    cases.resize(first + 1);
  }
  std::ranges::stable_partition(cases, [&](const Case& found) { return matches(found, slow); });
  return cases;
}

// Ends a case that never would. What counts is the processor's time, as on a busy machine everything takes several times as long.
void LimitTime() {
  constexpr rlimit processorSeconds{300, 300};
  constexpr int waitingSeconds = 1800;
  setrlimit(RLIMIT_CPU, &processorSeconds);
  alarm(waitingSeconds);
}

int RunHere(const Case& chosen, FILE* output) {
  dup2(fileno(output), STDOUT_FILENO);
  dup2(fileno(output), STDERR_FILENO);
  LimitTime();
  if (chosen.IsOnServer) setenv("VANTOR_TEST_SERVER", "1", true);
  GTEST_FLAG_SET(filter, chosen.Name + chosen.Others);
  return RUN_ALL_TESTS();
}

void Print(FILE* output) {
  rewind(output);
  for (char line[4096]; fgets(line, sizeof line, output);) std::fputs(line, stdout);
}

int RunEach(int count, char** words) {
  std::string except;
  size_t processes = std::thread::hardware_concurrency();
  for (int option; (option = getopt(count, words, "E:j:")) != -1;) {
    if (option == 'E')
      except = optarg;
    else if (option == 'j')
      processes = std::stoul(optarg);
    else
      return 2;
  }
  const auto cases = FindCases(optind < count ? words[optind] : "", except);
  engine::ModelLibrary::Shared();  // most of them need it
  std::map<pid_t, RunningCase> running;
  std::vector<std::string> failed;
  size_t done = 0;
  for (auto next = cases.begin(); done < cases.size();) {
    if (next != cases.end() && running.size() < processes) {
      FILE* output = tmpfile();
      std::fflush(stdout);
      const pid_t process = fork();
      if (process == 0) return RunHere(*next, output);
      running.emplace(process, RunningCase{*next++, output});
      continue;
    }
    int status = 0;
    const auto ended = running.extract(wait(&status));
    const auto& [chosen, output, start] = ended.mapped();
    const std::chrono::duration<double> seconds = std::chrono::steady_clock::now() - start;
    std::printf("%4zu/%zu %6.2f s  %s%s\n", ++done, cases.size(), seconds.count(), status ? "FAILED " : "", chosen.ToText().c_str());
    if (status) {
      Print(output);
      failed.push_back(chosen.ToText());
    }
    fclose(output);
  }
  const size_t passed = cases.size() - failed.size();
  std::printf("%zu%% tests passed, %zu tests failed out of %zu\n", 100 * passed / std::max<size_t>(cases.size(), 1), failed.size(),
              cases.size());
  for (const auto& name : failed) std::printf("Failed: %s\n", name.c_str());
  return cases.empty() || !failed.empty();
}

// A game leaves its traces in the process.
struct SharedProcessNote : testing::EmptyTestEventListener {
  void OnTestIterationStart(const testing::UnitTest& tests, int) override {
    if (tests.test_to_run_count() > 1) std::puts("Stories disturb each other in one process: ./test PATTERN gives each its own.");
  }
};

}  // namespace
}  // namespace vantor::test

int main(int count, char** words) {
  const bool isEach = count > 1 && words[1] == std::string_view("--each");
  GTEST_FLAG_SET(brief, isEach);  // of a suite that shares a process, only what failed
  testing::InitGoogleMock(&count, words);
  if (isEach) return vantor::test::RunEach(count - 1, words + 1);
  testing::UnitTest::GetInstance()->listeners().Append(new vantor::test::SharedProcessNote);
  return RUN_ALL_TESTS();
}
