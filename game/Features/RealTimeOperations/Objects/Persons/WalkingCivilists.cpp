#include "game/Features/RealTimeOperations/Objects/Persons/WalkingCivilists.h"

#include "engine/Graphics/SceneView.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Features/RealTimeOperations/Objects/Persons/VantorMobileObject.h"
#include "game/Features/RealTimeOperations/Paths/AIControlled.h"
#include "game/Features/RealTimeOperations/Paths/AstarPath.h"
#include "game/Features/RealTimeOperations/Paths/FollowSpline.h"

namespace vantor::realtimeoperations {

FIELDS_OF(WalkingCivilists, BASE(Behaviour), civilSpline)

void WalkingCivilists::OnStart() {
  if (!civilSpline) return FindAnySpline();
  if (!GetObject().Get<FollowSpline>()) return Logger(this).LogError("There is no FollowSpline Component attached to the Civilist! ");
  if (!GetObject().Get<AIControlled>()) return Logger(this).LogError("There is no AIControlled Component attached to th Civilist! ");
  if (civilSpline->GetSpline()->Length() == 0) return;

  followSpline = GetObject().Get<FollowSpline>();
  followSpline->SetSpline(civilSpline);
  followSpline->controlType = ControlType::AIControlled;
  followSpline->InitFollowSpline();
  StartWalking();
}

void WalkingCivilists::FindAnySpline() {
  civilSpline = SplineWindow::FindTagged("CivilPath");
  if (civilSpline)
    Logger(this).LogWarning("Just searched for a random Civil-Spline");
  else
    Logger(this).LogError("There is no Spline with the 'CivilPath'-Tag in the Scene! ");
}

void WalkingCivilists::StartWalking() {
  const auto& spline = civilSpline->GetSpline();
  const auto &first = *spline->waypoints.front(), &last = *spline->waypoints.back();
  GetObject().Get<AIControlled>()->SetPath(New<AstarPath>(spline)->GetPath(first, last));
  followSpline->events.assign(spline->Length(), {});
  followSpline->events[last.id].Add(this, &WalkingCivilists::ArrivedAtLastPoint);
  followSpline->SetUpStartingPoint();
  GetObject().SetPosition(first.position);
  followSpline->StartMoving(first.id);
  arrived = false;
}

void WalkingCivilists::OnLateUpdate() {
  if (!followSpline) return;
  if (arrived) followSpline->Pause();
  if (const auto person = GetObject().Get<VantorMobileObject>()) person->SetSpeed(arrived ? 0 : person->GetMaxSpeed());
  if (!arrived || SceneView::IsSeen(GetObject())) return;
  followSpline->ResetToDefaults();
  StartWalking();
}

}  // namespace vantor::realtimeoperations
