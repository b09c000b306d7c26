#pragma once

namespace vantor::audio {

// A person or vehicle with a voice, so that the same speaker says all its lines.
class VoiceOwner {
 public:
  virtual ~VoiceOwner() = default;
  int voiceVariation = -1;  // which speaker; -1 until the first line
};

}  // namespace vantor::audio
