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

// Lets the machine's sound device follow the sources.
class AudioOutput {
 public:
  static std::unique_ptr<AudioOutput> Open();  // none when the machine has no sound device
  ~AudioOutput();

  // Clips are rendered in the background when they are first asked for.
  bool IsLoaded(const Ptr<AudioClip>& clip);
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
    int Start;  // the source's, when this voice began
    // Ending plays out the last moments of a clip that is over. Who is cut short falls silent for a frame first: that doesn't click.
    enum { Playing, Ending, Silent } Phase = Playing;
  };

  AudioOutput(ALCdevice_struct* device, ALCcontext_struct* context) : device(device), context(context) {}

  static void PlaceListener(const SceneObject& listener);
  bool Follow(Voice& voice, const AudioDevice& device);  // false when it has nothing more to play
  Voice Begin(const Ref<AudioSource>& source);
  static void Tune(unsigned id, const AudioSource& source, float gain);
  void ForgetMusic();

  ALCdevice_struct* device;
  ALCcontext_struct* context;
  std::map<Ptr<AudioClip>, Buffer> buffers;
  std::vector<Voice> voices;
};

}  // namespace vantor::engine
