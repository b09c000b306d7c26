#include "engine/Audio/AudioOutput.h"

#include <AL/al.h>
#include <AL/alc.h>

namespace vantor::engine {
namespace {

// OpenAL's z points backward.
glm::vec3 Mirrored(const glm::vec3& vector) { return {vector.x, vector.y, -vector.z}; }

float GetGain(float decibels) { return decibels <= -80 ? 0 : std::pow(10.0f, decibels / 20); }

}  // namespace

std::unique_ptr<AudioOutput> AudioOutput::Open() {
  ALCdevice* device = alcOpenDevice(nullptr);
  if (!device) return nullptr;
  ALCcontext* context = alcCreateContext(device, nullptr);
  if (!context || !alcMakeContextCurrent(context)) {
    if (context) alcDestroyContext(context);
    alcCloseDevice(device);
    return nullptr;
  }
  alDistanceModel(AL_LINEAR_DISTANCE_CLAMPED);
  return std::unique_ptr<AudioOutput>(new AudioOutput(device, context));
}

AudioOutput::~AudioOutput() {
  for (const Source& source : sources) alDeleteSources(1, &source.Id);
  for (const auto& [clip, buffer] : buffers)
    if (buffer.Id) alDeleteBuffers(1, &buffer.Id);
  alcMakeContextCurrent(nullptr);
  alcDestroyContext(context);
  alcCloseDevice(device);
}

bool AudioOutput::IsLoaded(const Ptr<AudioClip>& clip) {
  Buffer& buffer = buffers[clip];
  if (buffer.Id) return true;
  if (!buffer.Rendering.valid())
    buffer.Rendering = std::async(std::launch::async, [recipe = clip->GetRecipe()] { return RenderSound(*recipe); });
  if (buffer.Rendering.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return false;
  const Samples samples = buffer.Rendering.get();
  alGenBuffers(1, &buffer.Id);
  alBufferData(buffer.Id, samples.Channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.Values.data(),
               static_cast<int>(samples.Values.size() * sizeof(int16_t)), SampleRate);
  return true;
}

void AudioOutput::Update(const AudioDevice& device, const std::vector<Ref<AudioVoice>>& voices) {
  PlaceListener(device.Listener);
  std::erase_if(sources, [&](Source& source) {
    const bool isOver = !Follow(source, device);
    if (isOver) alDeleteSources(1, &source.Id);
    return isOver;
  });
  for (const auto& voice : voices) {
    const auto isItsSource = [&](const Source& source) { return source.Voice == voice && !source.IsEnding; };
    if (!voice || !voice->IsPlaying() || !IsLoaded(voice->Clip) || std::any_of(sources.begin(), sources.end(), isItsSource)) continue;
    sources.push_back(Begin(voice));
    Follow(sources.back(), device);
  }
}

void AudioOutput::PlaceListener(const AudioListenerPlace& listener) {
  const glm::vec3 position = Mirrored(listener.Position);
  const std::array<glm::vec3, 2> directions{Mirrored(listener.Forward), Mirrored(listener.Up)};
  alListenerfv(AL_POSITION, &position.x);
  alListenerfv(AL_ORIENTATION, &directions[0].x);
}

AudioOutput::Source AudioOutput::Begin(const Ref<AudioVoice>& voice) {
  Source source{voice, 0, voice->starts};
  alGenSources(1, &source.Id);
  alSourcei(source.Id, AL_BUFFER, static_cast<int>(buffers[voice->Clip].Id));
  alSourcef(source.Id, AL_SEC_OFFSET, voice->GetTime());
  return source;
}

bool AudioOutput::Follow(Source& source, const AudioDevice& device) {
  int state = 0;
  alGetSourcei(source.Id, AL_SOURCE_STATE, &state);
  if (source.IsEnding) return state == AL_PLAYING;
  const auto voice = source.Voice.Lock();
  if (!voice || voice->starts != source.Start) return false;
  if (voice->state == AudioVoice::State::Stopped) {
    alSourcei(source.Id, AL_LOOPING, false);
    return source.IsEnding = voice->time > 0;
  }
  const glm::vec3 position = voice->IsSpatial ? Mirrored(voice->Position) : glm::vec3(0);
  alSourcei(source.Id, AL_SOURCE_RELATIVE, !voice->IsSpatial);
  alSourcefv(source.Id, AL_POSITION, &position.x);
  alSourcef(source.Id, AL_REFERENCE_DISTANCE, voice->FullDistance);
  alSourcef(source.Id, AL_MAX_DISTANCE, voice->SilentDistance);
  alSourcei(source.Id, AL_LOOPING, voice->IsLooping);
  alSourcef(source.Id, AL_PITCH, voice->Pitch);
  alSourcef(source.Id, AL_GAIN, std::max(0.0f, voice->Volume) * GetGain(device.GetVolume(voice->Channel)));
  if (!voice->IsPlaying())
    alSourcePause(source.Id);
  else if (state == AL_INITIAL || state == AL_PAUSED)
    alSourcePlay(source.Id);
  return true;
}

}  // namespace vantor::engine
