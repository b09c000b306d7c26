#pragma once

namespace vantor::test {

// Gets the player into a syndicate.
struct Applicant {
  static bool Apply();  // to the first one suggested, or accepts its invitation; false if it is too early, or done already
  static bool IsMember();
};

}  // namespace vantor::test
