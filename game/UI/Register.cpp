#include "game/UI/Register.h"

#include "game/Backend/IBackend.h"
#include "game/Features/AutoMissions/Contexts/AutoMissionsContext.h"
#include "game/Features/Player/Systems/PlayerStatusSystem.h"
#include "game/Features/Player/Utils/PlayerProfileUtils.h"
#include "game/Features/Player/Utils/ScreenPositionBinding.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Shell/GameContextBehaviour.h"
#include "game/UI/Contexts/ConfirmWindowContext.h"
#include "game/UI/RingMenu/OpenCloseAnimationsForRingMenu.h"
#include "game/UI/RingMenu/RingMenuPlaces.h"
#include "game/UI/StatusIcons/CoverIconBehaviour.h"
#include "game/UI/StatusIcons/StatusIcons.h"
#include "game/UI/StyleBinding.h"
#include "game/UI/TurnBinding.h"
#include "game/UI/Widgets/HorizontalScrollRectSnap.h"
#include "game/UI/Widgets/ScrollPositionReseter.h"
#include "game/UI/WindowModels.h"

namespace vantor::ui {

// Somebody else's profile while his id is given. It opens when the server has answered.
static Ptr<GameWindowContext> FetchProfile(const Ptr<shell::GameRootContext>& root, const Value& visitedId) {
  const auto& hq = *root->RescueBase;
  auto window = New<player::PlayerProfileWindowContext>();
  window->IsVisiting = !visitedId.IsNone();
  if (!window->IsVisiting) {
    window->Achievements = hq.Achievements;
    window->Player = hq.Player;
    window->RealTimeOperations = hq.RealTimeOperations;
    window->Flags = hq.Player->Flags;
  }
  const int ownId = GetBackend()->PlayerId;
  player::PlayerProfileUtils::CreateVisitedPlayerProfileWindow(visitedId.AsOr(ownId), root->EventManager, window);
  return nullptr;
}

void Register() {
  Types::Register<CoverIconBehaviour>();
  Types::Register<HorizontalScrollRectSnap>();
  Types::Register<OpenCloseAnimations>();
  Types::Register<OpenCloseAnimationsForRingMenu>();
  Types::Register<player::ScreenPositionBinding>();
  Types::Register<RingMenuArrow>();
  Types::Register<RingMenuButtonFunction>();
  Types::Register<RingMenuPlace>();
  Types::Register<ScrollPositionReseter>();
  Types::Register<StyleBinding>();
  Types::Register<TurnBinding>();

  WindowModels::Register(player::PlayerProfileWindowContext::WindowId, FetchProfile);

  // The models of the screens here, so that these can be checked against them.
  Types::Register<automissions::AutoMissionsContext>();
  Types::Register<ConfirmWindowContext>();
  Types::Register<realtimeoperations::RealTimeContext>();
  Types::Register<rescuebase::RescueBaseContext>();
  Types::Register<StatusIconContext>();
  Types::Register<StatusIcons>();
  Types::Register<RingMenuContext>();
}

}  // namespace vantor::ui
