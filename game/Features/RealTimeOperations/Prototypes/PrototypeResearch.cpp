/*
 * Copies the numbers of a research level into the fields of one unit prototype. ApplyResearch goes
 * through a list of classes; ResearchWriter passes over those that the prototype isn't derived
 * from, looks up the keys of the matching ones and stores their values. A prototype can match
 * several classes: a Doctor gets the Doctor group, then the Speed and Squad groups at the end. The
 * fields are overwritten in place, so the earlier values come back only with a newly read
 * prototype.
 */
#include "game/Features/RealTimeOperations/Prototypes/PrototypeResearch.h"

#include "game/Backend/Data/ServerUpgradeType.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Prototypes/VantorPrototypeManager.h"
#include "game/Features/RealTimeOperations/Prototypes/VehiclePrototypes.h"

namespace vantor::realtimeoperations {

namespace {

using research::UnitActionType;

template <class Prototype, class Number>
struct Researched {
  Number Prototype::* Field;
  UnitActionType Key;
};
// Deduces both parameters from the member pointer. For an inherited field the class is the one
// that declares it: &Squad::maxVitalEnergy gives HealthBasedType, and the pointer still works on a
// Squad.
template <class Prototype, class Number>
Researched(Number Prototype::*, UnitActionType) -> Researched<Prototype, Number>;

struct ResearchWriter {
  VantorBaseObjectType& Prototype;
  const backend::research::ServerUnitSettings& Settings;

  // Writes the values in their order, if the prototype is of this class.
  template <class Class, class... Values>
  void Write(const Values&... values) const {
    // The fold over && stops at the first missing key. If a Firefighter's settings lack
    // ExtinguishRangeHose, both strengths are written, but both ranges and CutStrength keep their
    // values. The groups of other Write calls still run.
    if (auto* unit = dynamic_cast<Class*>(&Prototype)) (WriteOne(unit->*values.Field, values.Key) && ...);
  }

  template <class Number>
  bool WriteOne(Number& field, UnitActionType key) const {
    int value = 0;
    if (!Settings.TryGetAction(key, value)) {
      Logger<VantorPrototypeManager>().LogError("The parameter '{0}' of the prototype '{1}' parameters couldn't be loaded.", ToName(key),
                                                Prototype.Name);
      return false;
    }
    // Jobs are divided by these values: a unit with 0 would never finish.
    if (value > 0 || key == UnitActionType::VitalDrain) field = static_cast<Number>(value);
    // A number that was refused above still counts as found, so the rest of the group goes on.
    return true;
  }
};

}  // namespace

void ApplyResearch(VantorBaseObjectType& prototype, const backend::research::ServerUnitSettings& settings) {
  using enum UnitActionType;
  const ResearchWriter writer{prototype, settings};
  // Reaches the TLF, LB, Tank and RV classes through their common base.
  writer.Write<ExtinguishSquadCarType>(Researched{&ExtinguishSquadCarType::ExtinguishStrength, ExtinguishStrengthCannon},
                                       Researched{&ExtinguishSquadCarType::ExtinguishRange, ExtinguishRange});
  writer.Write<FireDepartment_DLF>(Researched{&FireDepartment_DLF::HouseRescueStrength, HouseRescueStrength});
  writer.Write<FireDepartment_LF>(Researched{&FireDepartment_LF::ExtinguishStrengthPlane, ExtinguishStrengthPlane});
  writer.Write<MedicalDepartment_RB>(Researched{&MedicalDepartment_RB::RescueDrowningTime, RescueDrowningTime});
  // The key speaks of time, but the number is stored as a strength: going from 3 to 6 halves the
  // job.
  writer.Write<TechnicalDepartment_TT>(Researched{&TechnicalDepartment_TT::TowStrength, TowTime});
  writer.Write<TechnicalDepartment_CRANE>(Researched{&TechnicalDepartment_CRANE::LiftStrength, LiftTime});
  writer.Write<TechnicalDepartment_BH>(Researched{&TechnicalDepartment_BH::BHRescueTime, BHRescueTime});
  writer.Write<Firefighter>(Researched{&Firefighter::ExtinguishStrengthExtinguisher, ExtinguishStrengthExtinguisher},
                            Researched{&Firefighter::ExtinguishStrengthHose, ExtinguishStrengthHose},
                            Researched{&Firefighter::ExtinguishRange, ExtinguishRangeHose},
                            Researched{&Firefighter::ExtinguishRangeExtinguisher, ExtinguishRangeExtinguisher},
                            Researched{&Firefighter::CutStrength, CutTime});
  writer.Write<Policeman>(Researched{&Policeman::MegaphoneStrength, SpeedMegaphone}, Researched{&Policeman::SendAwayRange, RangeMegaphone},
                          Researched{&Policeman::ArrestSpeed, ArrestSpeed});
  writer.Write<SEK>(Researched{&SEK::ArrestSpeed, ArrestSpeed}, Researched{&SEK::ShootSpeed, ShootSpeed},
                    Researched{&SEK::StunSpeed, StunSpeed});
  writer.Write<Paramedics>(Researched{&Paramedics::PatientLoadRate, PatientLoadTime});
  writer.Write<Doctor>(Researched{&Doctor::HealRate, HealRate}, Researched{&Doctor::ExamineRate, ExamineTime});
  writer.Write<RescueDog>(Researched{&RescueDog::DogTrackTime, DogTrackTime});
  writer.Write<Engineer>(Researched{&Engineer::DefuseTime, DefuseTime}, Researched{&Engineer::RepairDefectTime, RepairDefectTime});

  // These groups stand apart from those above, so a key missing there doesn't cost a unit its
  // speed or vital values.
  writer.Write<VantorBaseObjectType>(Researched{&VantorBaseObjectType::Speed, Move});
  writer.Write<Squad>(Researched{&Squad::maxVitalEnergy, MaxVitalEnergy}, Researched{&Squad::vitalEnergyDrain, VitalDrain});
}

}  // namespace vantor::realtimeoperations
