#pragma once

namespace vantor::operations {

// What an operation's results are worth.
struct OperationUtils {
  // The largest factors for quick operations, once the server's settings are there.
  static inline float TimebonusCreditsFactor = 0;
  static inline float TimebonusOPFactor = 0;
};

}  // namespace vantor::operations
