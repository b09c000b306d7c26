#pragma once
#include <future>
#include <map>
#include <memory>
#include <vector>

#include "engine/Audio/AudioDevice.h"
#include "engine/Audio/SoundRenderer.h"

struct ALCdevice_struct;
struct ALCcontext_struct;

namespace vantor::engine {

// Mirrors the sources to the machine's sound device.
class AudioOutput {
 public:
  static std::unique_ptr<AudioOutput> Open();  // null if the machine has no sound device
  ~AudioOutput();

  bool Load(const Ptr<AudioClip>& clip);
  void Update(const AudioDevice& device, const std::vector<Ref<AudioSource>>& sources);

 private:
  struct Buffer {
    std::future<Samples> Rendering;
    unsigned Id = 0;
  };
  struct Voice {
    Ref<AudioSource> Source;
    Ptr<AudioClip> Clip;
    unsigned Id;
    int Start;  // the source's start count when this voice began
    // Ending plays the tail of a finished clip. A voice that is cut off is first muted for a frame, to avoid a click.
    enum { Playing, Ending, Silent } Phase = Playing;
  };

  AudioOutput(ALCdevice_struct* device, ALCcontext_struct* context) : device(device), context(context) {}

  static void PlaceListener(const SceneObject& listener);
  bool Follow(Voice& voice, const AudioDevice& device);  // false once there is nothing left to play
  Voice Begin(const Ref<AudioSource>& source);
  static void Tune(unsigned id, const AudioSource& source, float gain);
  void ForgetMusic(const std::vector<Ref<AudioSource>>& sources);

  ALCdevice_struct* device;
  ALCcontext_struct* context;
  std::map<Ptr<AudioClip>, Buffer> buffers;
  std::vector<Voice> voices;
};

}  // namespace vantor::engine
