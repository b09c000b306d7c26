/*
 * Answers yes-or-no questions about type ids from their text alone, without any state or lookup in
 * game data. Families are recognised by a prefix and single types by the whole id, with upper and
 * lower case kept apart. Broader questions are built from narrower ones, so an id added to a
 * narrow check also changes the result of the checks that call it. The groups overlap, and one id
 * may satisfy several checks.
 */
#pragma once
#include <initializer_list>
#include <string_view>

namespace vantor::core {

// Classifies construction, item and mission type ids. Features use this instead of comparing ids themselves.
class TypeIdComparator {
 public:
  using Id = std::string_view;

  // Shop packages, by their product texts.
  static bool IsEmeraldsPackage(Id typeId) { return typeId.starts_with("Emeralds Package"); }
  static bool IsCreditsPackage(Id typeId) { return typeId.starts_with("VantorCP"); }
  static bool IsREPPackage(Id typeId) { return typeId.starts_with("VantorREP"); }
  static bool IsHqPackage(Id typeId) { return typeId.starts_with("HQ Package"); }
  static bool IsEventPackage(Id typeId) { return typeId.starts_with("Oktoberfest Package") || typeId.starts_with("Holiday Package"); }
  // Covers HQ and event packages only; the emerald, credit and REP packages have to be asked for
  // separately.
  static bool IsPackage(Id typeId) { return IsHqPackage(typeId) || IsEventPackage(typeId); }

  // Decorations.
  static bool IsDecoration(Id typeId) { return typeId.starts_with("D_"); }
  static bool IsStreet(Id typeId) { return typeId == "D_STREET_01"; }
  static bool IsHedge(Id typeId) { return typeId == "D_HEDGE_LONG_01"; }
  static bool IsRedPath(Id typeId) { return typeId == "D_PATH_RED_01"; }
  static bool IsGreyPath(Id typeId) { return typeId == "D_PATH_GREY_01"; }
  // Streets are not included, although they have a check of their own above.
  static bool IsConsecutiveDecoration(Id typeId) { return IsHedge(typeId) || IsRedPath(typeId) || IsGreyPath(typeId); }
  // True for whatever is not one of those hedges or paths, so also for ids that are no decorations
  // at all, such as B_HQ.
  static bool HasColouredPositionArrow(Id typeId) { return !IsConsecutiveDecoration(typeId); }

  // Decorations that boost their surroundings. Event tents count as both statues and antennas.
  static bool IsFirefighterStatue(Id typeId) { return typeId.starts_with("D_STATUE_FIREFIGHTER"); }
  static bool IsPoliceStatue(Id typeId) { return typeId.starts_with("D_STATUE_POLICE"); }
  static bool IsMedicStatue(Id typeId) { return typeId.starts_with("D_STATUE_MEDIC"); }
  static bool IsTechStatue(Id typeId) { return typeId.starts_with("D_STATUE_TECH"); }
  // The four families match by prefix, so further characters are accepted: D_STATUE_POLICE_02
  // counts. The event tents are added only in IsStatue.
  static bool IsStatueWithLevel(Id typeId) {
    return IsFirefighterStatue(typeId) || IsPoliceStatue(typeId) || IsMedicStatue(typeId) || IsTechStatue(typeId);
  }
  static bool IsRadioMast(Id typeId) { return typeId == "D_ANTENNA_01"; }
  static bool IsLargeRadioMast(Id typeId) { return typeId == "D_ANTENNA_02"; }
  static bool IsRadioTower(Id typeId) { return typeId == "D_ANTENNA_03"; }
  static bool IsSatelliteDish(Id typeId) { return typeId == "D_SAT_ANTENNA_01"; }
  static bool IsBeerTent(Id typeId) { return typeId == "D_BEER_TENT"; }
  static bool IsIceTrack(Id typeId) { return typeId == "D_XMAS_MARKET_ICETRACK"; }
  static bool IsEventTent(Id typeId) { return IsBeerTent(typeId) || IsIceTrack(typeId); }
  static bool IsStatue(Id typeId) { return IsStatueWithLevel(typeId) || IsEventTent(typeId); }
  static bool IsAntenna(Id typeId) {
    return IsRadioMast(typeId) || IsLargeRadioMast(typeId) || IsRadioTower(typeId) || IsSatelliteDish(typeId) || IsEventTent(typeId);
  }
  // IsPlainDecoration leaves out whatever this accepts: D_BEER_TENT is not plain, while
  // D_HEDGE_LONG_01 is.
  static bool IsAntennaOrStatue(Id typeId) { return IsAntenna(typeId) || IsStatue(typeId); }
  // What achievements count as a decoration.
  static bool IsPlainDecoration(Id typeId) { return IsDecoration(typeId) && !IsStreet(typeId) && !IsAntennaOrStatue(typeId); }

  // Buildings and areas.
  static bool IsBuilding(Id typeId) { return typeId.starts_with("B_"); }
  // Every depot is also a building, because B_DEPOT_ begins with B_. Code that treats the two
  // differently must ask for the depot first.
  static bool IsDepot(Id typeId) { return typeId.starts_with("B_DEPOT_"); }
  static bool IsHQ(Id typeId) { return typeId == "B_HQ"; }
  static bool IsDevCenter(Id typeId) { return typeId == "B_DEV"; }
  // Compares whole ids, unlike IsDepot: a longer id that merely begins with one of these is still
  // a depot, but no water depot.
  static bool IsWaterBoatDepot(Id typeId) { return typeId == "B_DEPOT_F_CAR_LB" || typeId == "B_DEPOT_R_CAR_RB"; }
  static bool IsWaterPlaneDepot(Id typeId) { return typeId == "B_DEPOT_F_CAR_LF"; }
  static bool IsWaterDepot(Id typeId) { return IsWaterBoatDepot(typeId) || IsWaterPlaneDepot(typeId); }
  static bool IsConstructionArea(Id typeId) { return typeId.starts_with("CA"); }

  // Items.
  static bool IsSpecialUnit(Id typeId) { return typeId.starts_with("S_CAR"); }  // the helicopters that the player keeps in the inventory
  // A new booster has to be added to this list, as the common beginning of the ids is not enough.
  static bool IsBooster(Id typeId) {
    return IsOneOf(typeId, {"EXP_150P_60M", "EXP_150P_180M", "EXP_150P_360M", "EXP_150P_720M", "EXP_150P_1440M"});
  }
  static bool IsVerticopter(Id typeId) { return IsOneOf(typeId, {"S_CAR_LH_05", "S_CAR_LH_10", "S_CAR_RH_05", "S_CAR_RH_10"}); }
  // Shares no id with IsVerticopter, so code that means both kinds must ask both. IsSpecialUnit
  // accepts either, by the prefix S_CAR.
  static bool IsFreeVerticopter(Id typeId) {
    return IsOneOf(typeId, {"S_CAR_LH_FREE", "S_CAR_LH_FREE_05", "S_CAR_RH_FREE", "S_CAR_RH_FREE_05"});
  }

  // Automatic missions, by their title keys.
  static bool isUnblockedTutorialAutoMission(Id typeId) { return typeId == "TITLE_AE_001"; }
  static bool isBlockedTutorialAutoMission(Id typeId) { return typeId == "TITLE_AE_276"; }
  static bool isTutorialAutoMission(Id typeId) { return isUnblockedTutorialAutoMission(typeId) || isBlockedTutorialAutoMission(typeId); }

 private:
  // Compares whole ids, which is why S_CAR_LH_FREE and S_CAR_LH_FREE_05 each need an entry. The
  // lists above hold views of string literals, so no text is copied.
  static bool IsOneOf(Id typeId, std::initializer_list<Id> ids) {
    for (const auto id : ids)
      if (id == typeId) return true;
    return false;
  }
};

}  // namespace vantor::core
