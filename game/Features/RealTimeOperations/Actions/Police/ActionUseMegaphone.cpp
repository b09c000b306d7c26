/*
 * Lets a policeman talk to a gaper for a set time and then turns that gaper into an ordinary
 * civilian who leaves the scene. Init reserves the gaper and sets the work, StartAction confirms
 * the reservation and strikes the pose, and UpdateAction counts the time until SendAway takes
 * over. Finishing and cancelling share StopTalking, which gives up the reservation and clears pose
 * and progress.
 */
#include "game/Features/RealTimeOperations/Actions/Police/ActionUseMegaphone.h"

#include "engine/Navigation/NavigationAgent.h"
#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Paths/Spline.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"

namespace vantor::realtimeoperations {

void ActionUseMegaphone::Init(const Ptr<Human>& gaper) {
  ReserveTarget(gaper);
  const auto policeman = As<Policeman>(Owner->Prototype);
  if (!policeman) return;
  const auto type = As<GaperType>(gaper->Prototype);
  // A gaper without a GaperType counts as work of 1; the officer's MegaphoneStrength is set
  // against it.
  SetWork(type ? type->MegaphoneValue : 1, policeman->MegaphoneStrength);
}

void ActionUseMegaphone::StartAction() {
  // Without a confirmed target the officer neither turns nor speaks, and no start is reported.
  if (!ConfirmTarget(CommandType::CMD_USE_MEGAPHONE)) return;

  const auto officer = GetOwner<Human>();
  officer->TurnTowards(Target->GetPosition());
  officer->SetAnimatorBool("TalkThroughMegaphone", true);
  AudioUtils::OnPlay3DSound(&officer->GetObject(), "TOVIK_POLICEMAN_MEGAPHONE_01");
  Report(OperationHook::OnActionGaperSendWayStarted);
}

ActionResult ActionUseMegaphone::UpdateAction(float) {
  const auto gaper = GetTarget<Human>();
  // Checked before the work, so a gaper who gets hurt in the last moment is not sent away.
  if (!gaper || gaper->IsInjured()) return AR_DONE;  // an injury has already ended the gaping
  if (!IsWorkDone()) {
    // The progress shows on the gaper, not on the officer, which is why StopTalking resets it
    // there.
    if (options::OptionsStorage::IsStatusBarStyleAll()) gaper->SetActionProgress(timeActive, duration);
    return AR_CONTINUE;
  }
  SendAway(gaper);
  Report(OperationHook::OnActionGaperSendWayFinished);
  return AR_DONE;
}

void ActionUseMegaphone::SendAway(const Ptr<Human>& gaper) {
  gaper->SetAnimatorBool("IsGaping", false);
  // From here on, code that asks for HumanTyp sees a civilian.
  gaper->HumanTyp = VantorHumanTyp::EHT_CIVIL;
  gaper->OnSentAway();
  gaper->ReleaseGaperTarget();
  WalkAway(gaper);
  gaper->GetHealthComponent()->Invulnerable = true;
  // Drops him from the shared list of gapers; if he is not in it, nothing happens.
  std::erase(VantorEnviroment::Current().GaperList, gaper.Get());
  BehaviourEventHubs::Report(GaperBehaviourEvent::WalkAway, gaper);
}

void ActionUseMegaphone::WalkAway(const Ptr<Human>& gaper) {
  constexpr float speed = 1, slimRadius = .1f;  // so that he gets in nobody's way
  if (const auto agent = gaper->GetNavAgent()) {
    agent->AvoidsOthers = false;
    agent->Radius = slimRadius;
  }
  // A GaperTargetArea in the world takes precedence over the exits of the road or path network.
  // With neither an area nor an operation, no walk is queued.
  if (const auto area = World::Find<GaperTargetArea>()) {
    gaper->Queue<ActionGoto>(AIM_NEWLIST)->Init(*area, speed);
  } else if (const auto operation = GameSession::Instance().Operation) {
    const auto exit = operation->GetNetwork(*gaper).GetNearestWaypoint(WayPointCategories::MAP_EXIT, gaper->GetPosition());
    // AIM_NEWLIST is used for both destinations. If the network has no exit, he heads for the
    // world's origin.
    gaper->Queue<ActionGoto>(AIM_NEWLIST)->Init(exit ? exit->position : glm::vec3(0), speed);
  }
}

void ActionUseMegaphone::StopTalking() {
  ReleaseTarget();
  GetOwner<Human>()->SetAnimatorBool("TalkThroughMegaphone", false);
  // The gaper may be gone by now, for instance when his loss ended the action.
  if (const auto gaper = GetTarget<Human>()) gaper->ActionDoneInPercent = 0;
}

}  // namespace vantor::realtimeoperations
