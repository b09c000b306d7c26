#include "engine/Audio/AudioOutput.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <malloc.h>

namespace vantor::engine {
namespace {

// OpenAL's z points backward.
glm::vec3 Mirrored(const glm::vec3& vector) { return {vector.x, vector.y, -vector.z}; }

bool IsMusic(const AudioClip& clip) { return clip.GetLength() >= 20; }

float GetGain(float decibels) { return decibels <= -80 ? 0 : ToGain(decibels); }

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
  for (const Voice& voice : voices) alDeleteSources(1, &voice.Id);
  for (const auto& [clip, buffer] : buffers)
    if (buffer.Id) alDeleteBuffers(1, &buffer.Id);
  alcMakeContextCurrent(nullptr);
  alcDestroyContext(context);
  alcCloseDevice(device);
}

bool AudioOutput::Load(const Ptr<AudioClip>& clip) {
  Buffer& buffer = buffers[clip];
  if (buffer.Id) return true;
  if (!buffer.Rendering.valid())
    buffer.Rendering = std::async(std::launch::async, [recipe = clip->GetRecipe()] { return RenderSound(*recipe); });
  if (buffer.Rendering.wait_for(std::chrono::seconds(0)) != std::future_status::ready) return false;
  const Samples samples = buffer.Rendering.get();
  alGenBuffers(1, &buffer.Id);
  alBufferData(buffer.Id, samples.Channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.Values.data(),
               static_cast<int>(samples.Values.size() * sizeof(int16_t)), SampleRate);
  if (IsMusic(*clip)) malloc_trim(0);  // rendering needs ten times the memory, which the process would otherwise keep
  return true;
}

void AudioOutput::Update(const AudioDevice& device, const std::vector<Ref<AudioSource>>& sources) {
  if (device.Listener) PlaceListener(*device.Listener);
  alListenerf(AL_GAIN, device.IsMuted() ? 0 : 2);  // the recipes leave room for many sounds at once
  const size_t ended = std::erase_if(voices, [&](Voice& voice) {
    const bool isOver = !Follow(voice, device);
    if (isOver) alDeleteSources(1, &voice.Id);
    return isOver;
  });
  for (const auto& source : sources) {
    const auto isItsVoice = [&](const Voice& voice) { return voice.Source == source && voice.Phase == Voice::Playing; };
    if (!source || !source->IsPlaying() || !Load(source->playing) || std::ranges::any_of(voices, isItsVoice)) continue;
    voices.push_back(Begin(source));
    Follow(voices.back(), device);
  }
  if (ended > 0) ForgetMusic(sources);
}

// A minute of music takes 10 MB, so finished music is dropped and rendered again when needed.
void AudioOutput::ForgetMusic(const std::vector<Ref<AudioSource>>& sources) {
  std::erase_if(buffers, [&](const auto& entry) {
    const auto& [clip, buffer] = entry;
    const bool isHeard = std::ranges::any_of(voices, [&](const Voice& voice) { return voice.Clip == clip; });
    const bool isHeld = std::ranges::any_of(
        sources, [&](const auto& source) { return source && source->state != AudioSource::State::Stopped && source->playing == clip; });
    if (isHeard || isHeld || !buffer.Id || !IsMusic(*clip)) return false;
    alDeleteBuffers(1, &buffer.Id);
    return true;
  });
}

void AudioOutput::PlaceListener(const SceneObject& listener) {
  const glm::vec3 position = Mirrored(listener.GetPosition());
  const std::array<glm::vec3, 2> directions{Mirrored(listener.GetForward()), Mirrored(listener.GetUp())};
  alListenerfv(AL_POSITION, &position.x);
  alListenerfv(AL_ORIENTATION, &directions[0].x);
}

AudioOutput::Voice AudioOutput::Begin(const Ref<AudioSource>& source) {
  Voice voice{source, source->playing, 0, source->starts};
  alGenSources(1, &voice.Id);
  alSourcei(voice.Id, AL_BUFFER, static_cast<int>(buffers[source->playing].Id));
  alSourcef(voice.Id, AL_SEC_OFFSET, source->GetTime());
  return voice;
}

bool AudioOutput::Follow(Voice& voice, const AudioDevice& device) {
  int state = 0;
  alGetSourcei(voice.Id, AL_SOURCE_STATE, &state);
  if (voice.Phase != Voice::Playing) return voice.Phase == Voice::Ending && state == AL_PLAYING;
  const auto source = voice.Source.Lock();
  const bool isItsClip = source && source->starts == voice.Start;
  if (!isItsClip || source->state == AudioSource::State::Stopped) {
    const bool isOver = isItsClip && source->time > 0;
    voice.Phase = isOver ? Voice::Ending : Voice::Silent;
    alSourcei(voice.Id, AL_LOOPING, false);
    if (!isOver) alSourcef(voice.Id, AL_GAIN, 0);
    return true;
  }
  const bool beginsSoftly = source->Loop && state == AL_INITIAL;  // a loop does not start from silence
  Tune(voice.Id, *source, beginsSoftly ? 0 : GetGain(device.GetVolume(source->Channel)));
  if (!source->IsPlaying())
    alSourcePause(voice.Id);
  else if (state == AL_INITIAL || state == AL_PAUSED)
    alSourcePlay(voice.Id);
  return true;
}

void AudioOutput::Tune(unsigned id, const AudioSource& source, float gain) {
  const glm::vec3 position = source.Spatial ? Mirrored(source.GetObject().GetPosition()) : glm::vec3(0);
  alSourcei(id, AL_SOURCE_RELATIVE, !source.Spatial);
  alSourcefv(id, AL_POSITION, &position.x);
  alSourcef(id, AL_REFERENCE_DISTANCE, source.FullDistance);
  alSourcef(id, AL_MAX_DISTANCE, source.SilentDistance);
  alSourcei(id, AL_LOOPING, source.Loop);
  alSourcef(id, AL_PITCH, source.Pitch);
  alSourcef(id, AL_GAIN, std::max(0.0f, source.Volume) * gain);
}

}  // namespace vantor::engine
