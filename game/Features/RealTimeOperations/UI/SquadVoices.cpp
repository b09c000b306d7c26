#include "game/Features/RealTimeOperations/UI/SquadVoices.h"

#include "game/Audio/AudioUtils.h"
#include "game/Core/Random.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/Vehicles/Car.h"

namespace vantor::realtimeoperations {

void SquadVoices::StartFeedbackVoices(const Ptr<VantorMobileObject>& caller, VoiceFeedbackType voiceFeedbackType) {
  if (caller) AudioUtils::OnPlay3DSound(&caller->GetObject(), GetClipName(caller, voiceFeedbackType));
}

std::string SquadVoices::GetClipName(const Ptr<VantorMobileObject>& caller, VoiceFeedbackType voiceFeedbackType) {
  const bool isCommand = voiceFeedbackType == VoiceFeedbackType::FEEDBACK;
  std::string unitWord = "Personal";
  if (As<Car>(caller)) unitWord = isCommand ? "Vehicle" : GetVehicleType(caller->GetSquadType());
  return (isCommand ? "CommandButton" : "Selection") + unitWord + GetGender(caller);
}

std::string SquadVoices::GetVehicleType(SquadType squadType) {
  using enum SquadType;
  constexpr SquadType inAirOrWater[]{SQUAD_LB, SQUAD_RB, SQUAD_LF, SQUAD_HELI_MD, SQUAD_HELI_FD, SQUAD_BH};
  return std::ranges::count(inAirOrWater, squadType) > 0 ? "HeliBoats" : "Vehicles";
}

std::string SquadVoices::GetGender(const Ptr<VantorMobileObject>& caller) {
  if (const auto person = As<Human>(caller)) {
    if (person->GenderType == VantorGenderType::GT_MALE) return "Man";
    return person->GenderType == VantorGenderType::GT_FEMALE ? "Woman" : "";
  }
  const auto vehicle = As<Car>(caller);
  if (!vehicle) return "";
  if (vehicle->voiceGender < 0) vehicle->voiceGender = core::Random::Between(0, 2);
  return vehicle->voiceGender == 1 ? "Woman" : "Man";
}

}  // namespace vantor::realtimeoperations
