/*
 * Fills the medal window from a table of looks and closes it when the popup reports that it is
 * done.
 */
#include "game/Features/Operations/Results/MedalWindowContext.h"

#include "engine/Core/TextValue.h"
#include "game/Features/Operations/Events/OperationEvents.h"
#include "game/Input/Events/BlockEvent.h"

namespace vantor::operations {

struct MedalLook {
  const char *Name, *Rays, *Glow, *Outline;
};
// Ordered by rank, starting at 1, so a new medal has to go at the position that matches its
// MedalType value.
static constexpr MedalLook medalLooks[] = {{"Bronze", "#ffab58", "#ffab58", "#8b501b"},
                                           {"Silver", "#a5e0ff", "#ffffff", "#4d565e"},
                                           {"Gold", "#ffa304", "#ffd633", "#b47200"},
                                           {"Platinum", "#8ab9d6", "#7da2c9", "#395c74"},
                                           {"Diamond", "#67bdef", "#95e5ff", "#19557f"}};

MedalWindowContext::MedalWindowContext(realtimeoperations::MedalType medal) {
  if (const auto events = GetEventManager()) events->RegisterListener({MedalEvent::PopupClosed, this, &MedalWindowContext::OnClose});
  IsMedalWindow = true;

  const int rank = static_cast<int>(medal);
  // Other ranks have no look, so the name, sprite and colors keep their defaults. Rank 3 passes
  // and reads entry 2, giving "LoadingScreen.Medal.Gold" and "icon_medal_03".
  if (rank < 1 || rank > std::ssize(medalLooks)) return;
  const auto& look = medalLooks[rank - 1];
  MedalName = std::string("LoadingScreen.Medal.") + look.Name;
  MedalSprite = "Icons/Medals/icon_medal_0" + std::to_string(rank);
  RaysColor = FromText<glm::vec4>(look.Rays);
  GlowColor = FromText<glm::vec4>(look.Glow);
  OutlineColor = FromText<glm::vec4>(look.Outline);
}

void MedalWindowContext::OnClose() {
  // Drops the listener registered in the constructor, so no later PopupClosed reaches a closed
  // window.
  GetEventManager()->RemoveListeners(this);
  GetEventManager()->QueueEvent(input::BlockEvent::BlockWholeField, false);
  Close(false);
}

}  // namespace vantor::operations
