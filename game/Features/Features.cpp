#include "game/Features/Features.h"

#include "engine/Audio/AudioDevice.h"
#include "engine/Graphics/SceneView.h"
#include "engine/Input/Input.h"
#include "engine/Simulation.h"
#include "engine/Storage/Notifications.h"
#include "engine/Widgets/Widgets.h"
#include "game/Audio/Register.h"
#include "game/Backend/Register.h"
#include "game/Camera/Register.h"
#include "game/Core/Register.h"
#include "game/Core/Systems.h"
#include "game/Diagnostics/Register.h"
#include "game/Dressing/Register.h"
#include "game/Features/Accounts/Register.h"
#include "game/Features/Achievements/Register.h"
#include "game/Features/Advertising/Register.h"
#include "game/Features/Analytics/Register.h"
#include "game/Features/AutoMissions/Register.h"
#include "game/Features/Building/Register.h"
#include "game/Features/Chat/Register.h"
#include "game/Features/Compensation/Register.h"
#include "game/Features/Conditions/Register.h"
#include "game/Features/ConstructionAreas/Register.h"
#include "game/Features/Constructions/Register.h"
#include "game/Features/Currency/Register.h"
#include "game/Features/Cutscene/Register.h"
#include "game/Features/DailyScore/Register.h"
#include "game/Features/DecoBoost/Register.h"
#include "game/Features/Demolishing/Register.h"
#include "game/Features/EducationCenter/Register.h"
#include "game/Features/Flags/Register.h"
#include "game/Features/Friends/Register.h"
#include "game/Features/GameRootContext.h"
#include "game/Features/HQLevel/Register.h"
#include "game/Features/Harbor/Register.h"
#include "game/Features/HedgeBuilder/Register.h"
#include "game/Features/Help/Register.h"
#include "game/Features/HintArrow/Register.h"
#include "game/Features/Hints/Register.h"
#include "game/Features/Hourglass/Register.h"
#include "game/Features/InfoScreen/Register.h"
#include "game/Features/Inventory/Register.h"
#include "game/Features/Leaderboards/Register.h"
#include "game/Features/LevelUpInfo/Register.h"
#include "game/Features/Locking/Register.h"
#include "game/Features/Notifications/Register.h"
#include "game/Features/Operations/Register.h"
#include "game/Features/Options/Register.h"
#include "game/Features/Player/Register.h"
#include "game/Features/Positioning/Register.h"
#include "game/Features/RealTimeOperations/Register.h"
#include "game/Features/RescueBase/Register.h"
#include "game/Features/RescueTeamOverview/Register.h"
#include "game/Features/Research/Register.h"
#include "game/Features/Scalings/Register.h"
#include "game/Features/Selection/Register.h"
#include "game/Features/Shop/Register.h"
#include "game/Features/SocialNetwork/Register.h"
#include "game/Features/StartOrder.h"
#include "game/Features/StreetBuilder/Register.h"
#include "game/Features/SupplyCrate/Register.h"
#include "game/Features/Syndicate/Register.h"
#include "game/Features/SyndicateLog/Register.h"
#include "game/Features/Trigger/Register.h"
#include "game/Features/Tutorial/Register.h"
#include "game/Features/Units/Register.h"
#include "game/Features/Upgrading/Register.h"
#include "game/Features/Visiting/Register.h"
#include "game/Input/Register.h"
#include "game/Shell/Register.h"
#include "game/Toolbox/Register.h"
#include "game/UI/Bindings/Register.h"
#include "game/UI/Register.h"

namespace vantor {

static void RegisterEngine() {
  RegisterSimulation();
  AudioDevice::Register();
  Input::Register();
  Notifications::Register();
  SceneView::Register();
  Widgets::Register();
}

void RegisterFeatures() {
  RegisterEngine();
  RegisterComponents();
  Systems::SetStartOrder(startOrder);
  Types::Register<GameRootContext>();

  accounts::Register();
  achievements::Register();
  advertising::Register();
  analytics::Register();
  audio::Register();
  automissions::Register();
  backend::Register();
  building::Register();
  camera::Register();
  chat::Register();
  compensation::Register();
  conditions::Register();
  constructionareas::Register();
  constructions::Register();
  core::Register();
  currency::Register();
  cutscene::Register();
  dailyscore::Register();
  decoboost::Register();
  demolishing::Register();
  diagnostics::Register();
  dressing::Register();
  educationcenter::Register();
  flags::Register();
  friends::Register();
  harbor::Register();
  hedgebuilder::Register();
  help::Register();
  hourglass::Register();
  hintarrow::Register();
  hints::Register();
  hqlevel::Register();
  infoscreen::Register();
  leaderboards::Register();
  input::Register();
  inventory::Register();
  levelupinfo::Register();
  locking::Register();
  notifications::Register();
  operations::Register();
  options::Register();
  player::Register();
  positioning::Register();
  realtimeoperations::Register();
  rescuebase::Register();
  rescueteamoverview::Register();
  research::Register();
  scalings::Register();
  selection::Register();
  socialnetwork::Register();
  shell::Register();
  shop::Register();
  streetbuilder::Register();
  syndicate::Register();
  syndicatelog::Register();
  supplycrate::Register();
  trigger::Register();
  toolbox::Register();
  tutorial::Register();
  ui::Register();
  ui::RegisterBindings();
  units::Register();
  upgrading::Register();
  visiting::Register();
}

}  // namespace vantor
