#pragma once

namespace vantor::diagnostics {

// A developer's operation: its units come without the server's consent, and at a level of their own.
// A restart leaves these as they are: every way into an operation calls Reset first.
struct CheatCallInPresets {
  static inline bool IsActive = false;
  static inline int Level = 1;

  static void Reset() {
    IsActive = false;
    Level = 1;
  }
};

}  // namespace vantor::diagnostics
