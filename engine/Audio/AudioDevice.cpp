#include "engine/Audio/AudioDevice.h"

#include "engine/Audio/AudioListener.h"
#include "engine/Audio/AudioOutput.h"

namespace vantor::engine {

AudioDevice::AudioDevice() = default;
AudioDevice::~AudioDevice() = default;

AudioDevice& AudioDevice::Get() {
  static AudioDevice device;
  return device;
}

void AudioDevice::Register() {
  Types::Register<AudioSource>();
  Types::Register<AudioListener>();
  World::AddSimulation([] { Get().Update(Time::UnscaledFrameTime()); });
}

void AudioDevice::Open() {
  output = AudioOutput::Open();
  if (!output) Console::Warn("There is no sound device: the game stays silent.");
}

void AudioDevice::Add(const Ref<AudioSource>& source) {
  if (std::ranges::find(sources, source) == sources.end()) sources.push_back(source);
}

bool AudioDevice::Load(const Ptr<AudioClip>& clip) { return !output || output->Load(clip); }

void AudioDevice::Prepare(const std::string& clip) {
  if (const auto found = AudioClip::Find(clip)) Load(found);
}

void AudioDevice::Update(float seconds) {
  for (const auto& source : sources)
    if (source && !source->IsLoading()) source->Advance(seconds);
  if (output) output->Update(*this, sources);
  std::erase_if(sources, [](const auto& source) { return !source || source->state == AudioSource::State::Stopped; });
}

}  // namespace vantor::engine
