/*
 * Defines what the server tells about supply crates and the two requests for them. One response
 * describes both crates, in pairs of fields that start with Own and Other. GetData fetches that
 * state, and OpenCrate acts on one of the two crates.
 */
#pragma once
#include "game/Backend/Callbacks.h"

namespace vantor::backend::supplycrate {

// The player's own crate, and the one at the visited HQ.
struct SupplyCrateResponseData : Object {
  // Each Own field has an Other twin of the same meaning, so a new property of a crate needs both,
  // along with two keys in FIELDS.
  std::string OwnType;
  std::string OtherType;
  int OwnRespawn = 0;  // seconds
  int OtherRespawn = 0;
  int OwnReset = 0;
  int OtherReset = 0;
  int OwnHits = 0;
  int OtherHits = 0;
  int OwnAmount = 0;
  int OtherAmount = 0;
  int OwnCostEm = 0;
  int OtherCostEm = 0;
  std::string OwnIdentifier;
  std::string OtherIdentifier;
  bool OwnLocked = false;
  bool OtherLocked = false;
  bool OwnAvailable = false;
  bool OtherAvailable = false;
  int CratesSeen = 0;
  int CratesUnlocked = 0;
  FIELDS(SupplyCrateResponseData, KEY(OwnType, "own_type"), KEY(OtherType, "other_type"), KEY(OwnRespawn, "own_respawn"),
         KEY(OtherRespawn, "other_respawn"), KEY(OwnReset, "own_reset"), KEY(OtherReset, "other_reset"), KEY(OwnHits, "own_hits"),
         KEY(OtherHits, "other_hits"), KEY(OwnAmount, "own_amount"), KEY(OtherAmount, "other_amount"), KEY(OwnCostEm, "own_cost_em"),
         KEY(OtherCostEm, "other_cost_em"), KEY(OwnIdentifier, "own_identifier"), KEY(OtherIdentifier, "other_Identifier"),
         KEY(OwnLocked, "own_locked"), KEY(OtherLocked, "other_locked"), KEY(OwnAvailable, "own_available"),
         KEY(OtherAvailable, "other_available"), KEY(CratesSeen, "crates_seen"), KEY(CratesUnlocked, "crates_unlocked"))
};

class IBackendSupplyCrate : public Object {
 public:
  virtual void GetData(OnSuccess<Ptr<SupplyCrateResponseData>> onSuccess, OnError onError) = 0;
  // The flag picks the crate: true for the one at the visited HQ, false for the player's own.
  // Success carries no data, so a caller that needs the new state asks GetData again.
  virtual void OpenCrate(bool other, OnSuccess<> onSuccess, OnError onError) = 0;
};

}  // namespace vantor::backend::supplycrate
