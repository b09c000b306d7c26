#pragma once
#include <map>

#include "game/Backend/Callbacks.h"
#include "game/Backend/MessageErrorCodes.h"
#include "game/Features/Currency/Events/CurrencyEvents.h"

namespace vantor::backend {

class Purchase;

// What the player can do until the server has answered.
enum class Meanwhile {
  PlayGoesOn,
  PlayerWaits,     // whatever he could do next needs the answer
  PlayerMayGiveUp  // the same for a deed that changes nothing; who gives up is like one who was refused, but told nothing
};

// What the player does and the server must agree to. It ends in one of three ways: it is done, it is refused and the player is told why, or
// nobody knows what became of it, and the game restarts with what the server has stored. See BackendSystem::Do.
struct Deed {
  static constexpr const char* NotAffordable = "Insufficient.Now";     // the text for a price that the player can no longer pay
  static constexpr const char* DoneElsewhere = "Error.DoneElsewhere";  // the text for what another device has done already
  static constexpr const char* Dearer = "Shop.PriceIsHigher";          // the text for what costs more than the player was shown
  static const std::map<std::string, std::string> Shortages;           // the refusals that mean this, as a rule

  std::string Name;             // what is done to what, as in "upgrade 12"; while it is under way, another tap does not begin it again
  MessageErrorCodes ErrorCode;  // stands for the reason if no text explains it

  std::map<std::string, std::string> Refusals = {};  // the server's codes and the texts' keys; nothing is said without one
  std::function<void(const std::string& textKey)> Explain = ShowReason;  // in the place where the player asked; null if nobody did
  std::function<void()> Answered = nullptr;                              // whatever the server says, and before anything else
  std::function<void()> Undo = nullptr;                                  // takes back what the player already sees
  backend::Meanwhile Meanwhile = Meanwhile::PlayGoesOn;
  bool MayOverlap = false;  // each is meant, so another one may begin before the answer
  bool IsPaid = false;      // the shown balance is an estimate, and is corrected at the end

  // The server takes whatever a thing costs by now, which another device may have changed. So it is asked first, and nothing is sent that
  // costs more than the player has agreed to.
  Ptr<currency::CurrencyActionData> Payment = nullptr;  // what he has agreed to; the missing credits are looked after here
  // Agrees or refuses, if the thing itself may have changed, after one question: a second would wait behind the purchase.
  std::function<void(const Ptr<Purchase>& purchase)> CheckPrice = nullptr;

  static void ShowReason(const std::string& textKey);
  static std::string GetUnknownReason(MessageErrorCodes errorCode);  // the text for a refusal that no other text explains
};

}  // namespace vantor::backend
