#pragma once
#include "game/Core/Vectors.h"

namespace vantor::realtimeoperations {

// A person's role: civilian, gaper, passer-by, hostage, gangster, member of a unit …
ENUM(VantorHumanTyp, EHT_CIVIL, EHT_GAFFER, EHT_PASSANT, EHT_GEISEL, EHT_GANGSTER, EHT_TASKFORCE, EHT_ANIMAL, EHT_SWIMMER, EHT_INJURED)

ENUM(VantorGenderType, GT_MALE, GT_FEMALE)
ENUM(VantorInjuryType, INJURED_NONE, INJURED_LAYING, INJURED_STANDING)
ENUM(VantorCarryType, PERSON_INJURED, PERSON_ARRESTED)

// What a person holds.
ENUM(EquipmentType, EQUIP_NONE, EQUIP_EXTINGUISHER, EQUIP_FIREHOSE, EQUIP_SHEARS, EQUIP_HANDCUFFS, EQUIP_MEGAPHONE, EQUIP_GUN,
     EQUIP_GRENADE, EQUIP_PISTOL, EQUIP_HEAL, EQUIP_REPAIR, EQUIP_GO_BACK)

ENUM(DamageType, Burn, Explosion, Punch, Bullet)

ENUM(GangsterTyp, UNDEFINED, THUG, TERRORIST)
ENUM(WeaponType, WEAPON_PISTOL, WEAPON_GUN)

}  // namespace vantor::realtimeoperations
