#include "game/Features/RealTimeOperations/Actions/Police/ActionUseMegaphone.h"

#include "engine/Navigation/NavigationAgent.h"
#include "engine/Scene/World.h"
#include "game/Audio/AudioUtils.h"
#include "game/Features/Options/Storage/OptionsStorage.h"
#include "game/Features/RealTimeOperations/Actions/Walking/ActionGoto.h"
#include "game/Features/RealTimeOperations/Game/OperationBase.h"
#include "game/Features/RealTimeOperations/Objectives/BehaviourEventHubs.h"
#include "game/Features/RealTimeOperations/Objects/Persons/Human.h"
#include "game/Features/RealTimeOperations/Objects/SceneMarkers.h"
#include "game/Features/RealTimeOperations/Prototypes/PersonPrototypes.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"
#include "game/Features/RealTimeOperations/Session/VantorEnviroment.h"
#include "game/Features/Scalings/Data/ScalingFactorDatas.h"

namespace vantor::realtimeoperations {

void ActionUseMegaphone::Init(const Ptr<Human>& gaper) {
  Target = gaper;
  gaper->IgnoredBySquad = true;
  const auto policeman = As<Policeman>(Owner->Prototype);
  if (!policeman) return;
  const auto type = As<GaperType>(gaper->Prototype);
  const float strength = policeman->MegaphoneStrength > 0 ? policeman->MegaphoneStrength : 1;
  MegaphoneTime = (type ? type->MegaphoneValue : 1) * ScalingFactorDatas::GetMain() / strength;
}

void ActionUseMegaphone::StartAction() {
  if (Target) Target->IgnoredBySquad = false;
  ReturnDONE = IsTargetInvalid(CommandType::CMD_USE_MEGAPHONE);
  if (ReturnDONE) return;

  const auto officer = GetOwner<Human>();
  Target->IgnoredBySquad = true;
  officer->TurnTowards(Target->GetPosition());
  officer->SetAnimatorBool("TalkThroughMegaphone", true);
  AudioUtils::OnPlay3DSound(&officer->GetObject(), "TOVIK_POLICEMAN_MEGAPHONE_01");
  Report(OperationHook::OnActionGaperSendWayStarted);
}

ActionResult ActionUseMegaphone::UpdateAction(float) {
  const auto gaper = GetTarget<Human>();
  if (!gaper || gaper->IsInjured()) return AR_DONE;  // an injury has already ended the gaping
  if (timeActive < MegaphoneTime) {
    if (options::OptionsStorage::IsStatusBarStyleAll()) gaper->SetActionProgress(timeActive, MegaphoneTime);
    return AR_CONTINUE;
  }
  SendAway(gaper);
  Report(OperationHook::OnActionGaperSendWayFinished);
  return AR_DONE;
}

void ActionUseMegaphone::SendAway(const Ptr<Human>& gaper) {
  gaper->SetAnimatorBool("IsGaping", false);
  gaper->HumanTyp = VantorHumanTyp::EHT_CIVIL;
  gaper->OnSentAway();
  gaper->ReleaseGaperTarget();
  WalkAway(gaper);
  gaper->GetHealthComponent()->Invulnerable = true;
  std::erase(VantorEnviroment::Current().GaperList, gaper.Get());
  BehaviourEventHubs::Report(GaperBehaviourEvent::WalkAway, gaper);
}

void ActionUseMegaphone::WalkAway(const Ptr<Human>& gaper) {
  constexpr float speed = 1, slimRadius = .1f;  // he gets in nobody's way
  if (const auto agent = gaper->GetNavAgent()) {
    agent->AvoidsOthers = false;
    agent->Radius = slimRadius;
  }
  if (const auto area = World::Find<GaperTargetArea>()) {
    gaper->Queue<ActionGoto>(AIM_NEWLIST)->Init(*area, speed);
  } else if (const auto operation = GameSession::Instance().GetOperation()) {
    const auto exit = operation->GetNearestPosition(gaper, WayPointCategories::MAP_EXIT, gaper->GetPosition());
    gaper->Queue<ActionGoto>(AIM_NEWLIST)->Init(exit, speed);
  }
}

void ActionUseMegaphone::StopTalking() const {
  GetOwner<Human>()->SetAnimatorBool("TalkThroughMegaphone", false);
  const auto gaper = GetTarget<Human>();
  if (!gaper) return;
  gaper->IgnoredBySquad = false;
  gaper->ActionDoneInPercent = 0;
}

void ActionUseMegaphone::DeleteAction() {
  if (Target) Target->IgnoredBySquad = false;
}

}  // namespace vantor::realtimeoperations
