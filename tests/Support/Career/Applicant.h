#pragma once

namespace vantor::test {

// Gets the player into a syndicate.
struct Applicant {
  static bool Apply();  // applies to the first suggestion, or accepts its invitation; false if it is too early or already done
  static bool IsMember();
};

}  // namespace vantor::test
