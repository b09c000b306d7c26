#include "game/Shell/Loading/LoadingSequence.h"

#include "engine/Storage/Crypto.h"
#include "engine/Storage/Preferences.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Shell/Events/LoadingEvents.h"

namespace vantor::shell {

void LoadingSequence::Init(const Ptr<core::EventManager>& eventManager) {
  EventManager = eventManager;
  for (const auto& step : loadingSteps) EventManager->RegisterListener({step.LoadedEvent, this, &LoadingSequence::OnLoadingStep});
}

void LoadingSequence::Start() {
  isLoading = true;
  StartLoadingStep(0);
}

void LoadingSequence::StartLoadingStep(int index) {
  const auto now = std::chrono::steady_clock::now();
  const auto took = std::chrono::duration<float, std::milli>(now - std::exchange(stepStartedAt, now)).count();
  if (index > 0)
    Logger(this).LogDebug("[LoadingSequence] {0} => Loading Step: {1} Loading Time: {2:0}ms", TypeName(typeid(*this)),
                          loadingSteps[size_t(index - 1)].Text, took);
  EventManager->QueueEvent(LoadingEvent::IncreaseProgress);
  currentLoadingStepIndex = index;
  if (index < int(loadingSteps.size())) return EventManager->QueueEvent(loadingSteps[size_t(index)].StartEvent);
  isLoading = false;
  Finish();
}

void LoadingSequence::OnLoadingStep(const core::GameEvent& event) {
  if (!isLoading) return;
  if (GetCurrentStep()->LoadedEvent == event.EventType) return StartLoadingStep(currentLoadingStepIndex + 1);
  const auto step = std::ranges::find(loadingSteps, event.EventType, &LoadingStep::LoadedEvent);
  const bool isDone = step - loadingSteps.begin() < currentLoadingStepIndex;  // an operation reports its objectives again when they start
  if (isDone) return;
  Console::Warn("[LoadingSequence] Wrong loaded event '" + event.EventType.ToText() + "' was thrown, we are in step " +
                std::to_string(currentLoadingStepIndex));
}

// --- Skipping

// The stored format is Base64 of a 3 and each entry's length, then "|", then the entries without separators.
static std::vector<std::string> ReadSkippedSteps() {
  constexpr const char* key = "SkippedLoadingSequences";
  if (!Preferences::Has(key)) return {};
  const auto stored = Preferences::Get(key, std::string());
  const auto bar = stored.find('|');
  std::string lengths;
  try {
    if (bar != stored.npos) lengths = Crypto::FromBase64(stored.substr(0, bar));
  } catch (const Error&) {
    // stays empty, which is reported below
  }
  std::vector<std::string> entries;
  size_t position = bar + 1;
  for (size_t i = 1; i < lengths.size(); ++i) {
    const auto length = static_cast<unsigned char>(lengths[i]);
    if (position + length > stored.size()) break;
    entries.push_back(stored.substr(position, length));
    position += length;
  }
  if (!lengths.empty() && lengths[0] != 3) {
    Console::Error(std::string(key) + " is not a string array");
    return {};
  }
  if (lengths.empty() || entries.size() + 1 != lengths.size()) {
    Console::Error(std::string("Corrupt preference file for ") + key);
    return {};
  }
  return entries;
}

void LoadingSequence::RemoveSkippedSteps() {
  for (const auto& entry : ReadSkippedSteps())
    if (std::erase_if(loadingSteps, [&](const LoadingStep& step) { return EnumValue(step.StartEvent).ToText() == entry; }) == 0)
      Console::Warn("[LoadingSequence.OnRemoveSequenceElement] LoadingSequence '" + TypeName(typeid(*this)) + "' has no StartEvent '" +
                    entry + "'");
}

}  // namespace vantor::shell
