/*
 * Defines the default values of the vehicles as a class tree under CarType. Constructors run from
 * base to derived, so a later one overrides what a base has set: CarType replaces the actor type,
 * and SetUnit replaces the help icon only if it is given one. VantorPrototypeManager then fills
 * the objects from XML, and ApplyResearch may overwrite some of the strengths, ranges and times.
 * As CarType is a BurnableType, the vehicles carry fire values too.
 */
#pragma once
#include "game/Features/RealTimeOperations/Prototypes/ObjectPrototypes.h"

namespace vantor::realtimeoperations {

class Car;

// The prototypes of vehicles and boats.

struct CarType : BurnableType {
  CarType() { actorType = ActorType::AT_CAR; }

  void Init(Car& car) const;  // fills its fire shield
};

// SetUnit isn't called here, so IsSquad stays false until a derived constructor names the unit.
struct SquadVehicle : CarType {
  int CrewAmount = 0;
  FIELDS(SquadVehicle, BASE(CarType), CrewAmount)
};

// Fire department

struct ExtinguishSquadCarType : SquadVehicle {
  ExtinguishSquadCarType() { helpIcon = "menu_help_sw"; }
  float ExtinguishStrength = 0, ExtinguishRange = 0;  // of the water cannon
  FIELDS(ExtinguishSquadCarType, BASE(SquadVehicle), ExtinguishStrength, ExtinguishRange)
};

// ApplyResearch reaches the cannon values through ExtinguishSquadCarType. A researched 0 is
// ignored there and leaves the earlier number, such as 50, in place.
struct FireDepartment_TLF : ExtinguishSquadCarType {
  FireDepartment_TLF() {
    SetUnit(SquadType::SQUAD_TLF, "menu_help_tlf");
    ExtinguishStrength = 50;
    ExtinguishRange = 25;
  }
};

struct FireDepartment_LB : ExtinguishSquadCarType {
  FireDepartment_LB() {
    SetUnit(SquadType::SQUAD_LB, "menu_help_lb");
    ExtinguishStrength = 50;
    ExtinguishRange = 25;
  }
};

struct FireDepartment_Tank : ExtinguishSquadCarType {
  // Passes no icon and so keeps menu_help_sw from the base. Its cannon starts with a strength and
  // range of 0.
  FireDepartment_Tank() { SetUnit(SquadType::SQUAD_TANK); }
};

struct FireDepartment_RW : SquadVehicle {
  FireDepartment_RW() { SetUnit(SquadType::SQUAD_RW, "menu_help_rw"); }
};

// Has the squad type and icon of FireDepartment_RW, so GetSquadType can't tell the two apart. It
// adds a cannon with a fifth of the TLF's default strength, 10 against 50.
struct FireDepartment_RV : ExtinguishSquadCarType {
  FireDepartment_RV() {
    SetUnit(SquadType::SQUAD_RW, "menu_help_rw");
    ExtinguishStrength = 10;
    ExtinguishRange = 25;
  }
};

struct FireDepartment_DLF : SquadVehicle {
  FireDepartment_DLF() { SetUnit(SquadType::SQUAD_DLF, "menu_help_dlf"); }
  float HouseRescueStrength = 0;
  FIELDS(FireDepartment_DLF, BASE(SquadVehicle), HouseRescueStrength)
};

struct FireDepartment_Decon : SquadVehicle {
  FireDepartment_Decon() { SetUnit(SquadType::SQUAD_DEK, "menu_help_dek"); }
  // ApplyResearch has no entry for this, so research levels don't change it.
  float DeconTime = 0;  // seconds that the decontamination of a person takes
  FIELDS(FireDepartment_Decon, BASE(SquadVehicle), DeconTime)
};

// As a SquadVehicle it reports AT_CAR, so LoadPrototypeUpgrades doesn't turn it away as an
// aircraft.
struct FireDepartment_LF : SquadVehicle {
  FireDepartment_LF() { SetUnit(SquadType::SQUAD_LF); }
  float ExtinguishStrengthPlane = 5000;
  float PlaneReloadTime = 60;  // seconds until it can be called again
  FIELDS(FireDepartment_LF, BASE(SquadVehicle), ExtinguishStrengthPlane, PlaneReloadTime)
};

// Rescue service

struct MedicalDepartment_NAW : SquadVehicle {
  MedicalDepartment_NAW() { SetUnit(SquadType::SQUAD_NAW); }
};

struct MedicalDepartment_RTW : SquadVehicle {
  MedicalDepartment_RTW() { SetUnit(SquadType::SQUAD_RTW, "menu_help_rtw"); }
  int MaxPatients = 1;  // with so many aboard it asks to be sent to the hospital
  FIELDS(MedicalDepartment_RTW, BASE(SquadVehicle), MaxPatients)
};

struct MedicalDepartment_RB : SquadVehicle {
  MedicalDepartment_RB() { SetUnit(SquadType::SQUAD_RB); }
  float RescueDrowningTime = 0;  // a strength in spite of its name: more is faster
  int InjuredSlots = 0;
  FIELDS(MedicalDepartment_RB, BASE(SquadVehicle), RescueDrowningTime, InjuredSlots)
};

struct MedicalDepartment_RDT : SquadVehicle {
  MedicalDepartment_RDT() { SetUnit(SquadType::SQUAD_RDT, "menu_help_rescue_heli"); }
};

struct MedicalDepartment_WWF : SquadVehicle {
  MedicalDepartment_WWF() { SetUnit(SquadType::SQUAD_WWF); }
};

struct MedicalDepartment_Boat_Transporter : SquadVehicle {
  MedicalDepartment_Boat_Transporter() { SetUnit(SquadType::SQUAD_BOAT_TRANSPORTER, "menu_help_mbt"); }
  float UnloadSpeed = 0;  // seconds to unload the boat
  FIELDS(MedicalDepartment_Boat_Transporter, BASE(SquadVehicle), UnloadSpeed)
};

struct MedicalDepartment_Boat_Transporter_Empty : SquadVehicle {
  MedicalDepartment_Boat_Transporter_Empty() { SetUnit(SquadType::SQUAD_BOAT_TRANSPORTER_EMTPY); }
  // Declared apart from the field in MedicalDepartment_Boat_Transporter: neither class derives
  // from the other, so a cast to one doesn't match both.
  float UnloadSpeed = 0;  // seconds to load the boat
  FIELDS(MedicalDepartment_Boat_Transporter_Empty, BASE(SquadVehicle), UnloadSpeed)
};

// Police

struct ArrestSquadCarType : SquadVehicle {
  ArrestSquadCarType() { helpIcon = "menu_help_sw"; }
  int MaxCriminals = 0;
  FIELDS(ArrestSquadCarType, BASE(SquadVehicle), MaxCriminals)
};

struct PoliceDepartment_STW : ArrestSquadCarType {
  // Keeps the icon of ArrestSquadCarType, as SetUnit gets none.
  PoliceDepartment_STW() { SetUnit(SquadType::SQUAD_STW); }
};

struct PoliceDepartment_SEKT : ArrestSquadCarType {
  PoliceDepartment_SEKT() { SetUnit(SquadType::SQUAD_SEKT, "menu_help_sekt"); }
};

// Technical service

struct TechnicalDepartment_TT : SquadVehicle {
  TechnicalDepartment_TT() { SetUnit(SquadType::SQUAD_TOWCAR); }
  float TowStrength = 3;
  FIELDS(TechnicalDepartment_TT, BASE(SquadVehicle), TowStrength)
};

struct TechnicalDepartment_CRANE : SquadVehicle {
  TechnicalDepartment_CRANE() { SetUnit(SquadType::SQUAD_CRANE); }
  // Research writes the LiftTime key here as a strength: 64 would halve the time needed at 32.
  float LiftStrength = 32;
  FIELDS(TechnicalDepartment_CRANE, BASE(SquadVehicle), LiftStrength)
};

struct TechnicalDepartment_BH : SquadVehicle {
  TechnicalDepartment_BH() { SetUnit(SquadType::SQUAD_BH, "menu_help_rescue_heli"); }
  // An int, while the other fields that ApplyResearch writes are floats; its writer deduces the
  // number type from the field.
  int BHRescueTime = 0;  // likewise
  FIELDS(TechnicalDepartment_BH, BASE(SquadVehicle), BHRescueTime)
};

struct TechnicalDepartment_ING : SquadVehicle {
  TechnicalDepartment_ING() { SetUnit(SquadType::SQUAD_EN); }
};

}  // namespace vantor::realtimeoperations
