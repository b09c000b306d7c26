#pragma once

namespace vantor::realtimeoperations {

class VantorEnviroment;

// Arranges what marks the persons of an operation, so that each mark is nearest to the one whom it is about.
struct PersonMarks {
  static void Update(const VantorEnviroment& environment);
};

}  // namespace vantor::realtimeoperations
