#pragma once
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::streetbuilder {

// The ring menu at a street, which confirms or cancels what the player drew or marked.
class StreetMenuContext : public ui::RingMenuContext {
 public:
  StreetMenuContext() { IsClosable = false; }  // the player can go on drawing or marking
  void Close();
  void OnClickOutside() override {}
  FIELDS(StreetMenuContext, BASE(ui::RingMenuContext))

 protected:
  bool IsOpen() const { return isOpen; }
  void OpenAt(Vector2I street);
  void OnCloseRingMenu() override { Close(); }

 private:
  bool isOpen = false;
};

}  // namespace vantor::streetbuilder
