#pragma once
#include "engine/Core/TextFormat.h"
#include "game/Core/Vectors.h"

namespace vantor::supplycrate {

// A crate on the HQ map: the player's own, or one at another player's.
struct SupplyCrateData : Object {
  bool OwnCrate = false;
  bool Available = false;
  std::string Type;  // the type of its content
  int Amount = 0;
  bool Locked = false;
  int CostEm = 0;   // emeralds that unlock it
  int Respawn = 0;  // seconds from its collection until the next check for a crate

  // The server's own bookkeeping.
  std::string Identifier;
  int Reset = 0, Hits = 0;
  int CratesSeen = 0, CratesUnlocked = 0;

  std::string ToText() const override {
    return engine::Format("Available: {0} - Locked: {1} - Type: {2} - Amount: {3} - CostEm: {4}", Available, Locked, Type, Amount, CostEm);
  }
};

}  // namespace vantor::supplycrate
