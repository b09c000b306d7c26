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

// Lets the machine's sound device follow the voices.
class AudioOutput {
 public:
  static std::unique_ptr<AudioOutput> Open();  // none when the machine has no sound device
  ~AudioOutput();

  // Clips are rendered in the background when they are first asked for.
  bool IsLoaded(const Ptr<AudioClip>& clip);
  void Update(const AudioDevice& device, const std::vector<Ref<AudioVoice>>& voices);

 private:
  struct Buffer {
    std::future<Samples> Rendering;
    unsigned Id = 0;
  };
  struct Source {
    Ref<AudioVoice> Voice;
    unsigned Id;
    int Start;              // the voice's, when this source began
    bool IsEnding = false;  // plays out the last moments of a clip that is over
  };

  AudioOutput(ALCdevice_struct* device, ALCcontext_struct* context) : device(device), context(context) {}

  void PlaceListener(const AudioListenerPlace& listener);
  bool Follow(Source& source, const AudioDevice& device);  // false when it has nothing more to play
  Source Begin(const Ref<AudioVoice>& voice);

  ALCdevice_struct* device;
  ALCcontext_struct* context;
  std::map<Ptr<AudioClip>, Buffer> buffers;
  std::vector<Source> sources;
};

}  // namespace vantor::engine
