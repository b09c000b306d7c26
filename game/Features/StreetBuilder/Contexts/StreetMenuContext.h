#pragma once
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::streetbuilder {

// The ring menu at a street, which confirms or cancels what the player drew or marked.
class StreetMenuContext : public ui::RingMenuContext {
 public:
  StreetMenuContext() {
    IsClosable = false;   // the player can go on drawing or marking
    EnabledText = false;  // a street has no name: the last unit's would show
  }
  void Close();
  void OnClickOutside() override {}
  FIELDS(StreetMenuContext, BASE(ui::RingMenuContext))

 protected:
  bool IsOpen() const { return isOpen; }
  void OpenAt(Vector2I street);
  void OnOpenRingMenu(const Ptr<realtimeoperations::AvailableCommandList>&) override {}  // ignored: that event is for units
  void OnCloseRingMenu() override { Close(); }

 private:
  bool isOpen = false;
};

}  // namespace vantor::streetbuilder
