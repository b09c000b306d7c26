#pragma once
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::streetbuilder {

// The ring menu at a street, which confirms or cancels what the player drew or marked.
class StreetMenuContext : public ui::RingMenuContext {
 public:
  void Close();
  void Update(float seconds) override;  // keeps it at the street while the camera moves
  void OnClickOutside() override {}
  FIELDS(StreetMenuContext, BASE(ui::RingMenuContext))

 protected:
  bool IsOpen() const { return place.has_value(); }
  void OpenAt(Vector2I street);
  void OnOpenRingMenu(const Ptr<realtimeoperations::AvailableCommandList>&) override {}  // ignored: that event is for units
  void OnCloseRingMenu() override { Close(); }

 private:
  std::optional<glm::vec3> place;  // in the scene, while it is open
};

}  // namespace vantor::streetbuilder
