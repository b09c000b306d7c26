#pragma once
#include "game/Features/RealTimeOperations/Data/SquadType.h"
#include "game/Features/RealTimeOperations/Data/VoiceFeedbackType.h"

namespace vantor::realtimeoperations {

class VantorMobileObject;

// The spoken lines with which units answer a selection or a command.
class SquadVoices {
 public:
  static void StartFeedbackVoices(const Ptr<VantorMobileObject>& caller, VoiceFeedbackType voiceFeedbackType);
  static std::string GetClipName(const Ptr<VantorMobileObject>& caller, VoiceFeedbackType voiceFeedbackType);
  static std::string GetVehicleType(SquadType squadType);
  static std::string GetGender(const Ptr<VantorMobileObject>& caller);  // chosen at random for a vehicle, once
};

}  // namespace vantor::realtimeoperations
