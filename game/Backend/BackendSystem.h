#pragma once
#include "game/Backend/Deed.h"
#include "game/Backend/IBackend.h"
#include "game/Backend/Purchase.h"
#include "game/Core/GameSystem.h"
#include "game/Core/PerGame.h"
#include "game/Features/Hourglass/Data/Wait.h"

namespace vantor::backend {

// The base of every system that talks to the server. It loads things with the services themselves:
//   Backend->Research->FindAll(Then(&ResearchSystem::OnLoaded), Backend->DefaultError(MessageErrorCodes::BACKEND_HQ_UNITS));
// and carries out what the player does as a Deed:
//   Do({.Name = "leave", .ErrorCode = MessageErrorCodes::BACKEND_SYNDICATES_LEAVE},
//      [this](const auto& onDone, const auto& onError) { Backend->Syndicate->LeaveSyndicate(onDone, onError); }, &SyndicateSystem::OnLeft);
class BackendSystem : public core::GameSystem {
 public:
  Ptr<IBackend> Backend;

  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(BackendSystem, BASE(GameSystem), KEY(Backend, "Vantor.Backend"))

  // The request must pass on the two callbacks for its answer. It is kept while the server is asked for the price. The rest is what Then
  // takes, and runs once the server has agreed.
  template <class Request, class... Done>
  void Do(Deed deed, const Request& request, Done... done) {
    const auto begun = Begin(std::move(deed));
    if (!begun) return;
    const auto onDone = [=, this](const auto&... answer) {
      if (!End(*begun)) return;
      if constexpr (sizeof...(Done) > 0) Then(done...)(answer...);
    };
    WithKnownPrice(begun, [=, this] { request(Then(onDone), WhenRefused(begun)); });
  }
  bool IsUnderWay(const std::string& deedName) const;
  static inline core::PerGame<int> PaidDeeds{0};  // all that have begun

 protected:
  // A callback that runs only while this system lives. The method receives the extras, and then the answer if it takes it.
  template <class T, class Result, class... Parameters, class... Extras>
  auto Then(Result (T::*method)(Parameters...), Extras... extras) {
    return Guarded(this, [self = static_cast<T*>(this), method, extras...](const auto&... answer) {
      if constexpr (sizeof...(Parameters) == sizeof...(Extras))
        (self->*method)(extras...);
      else
        (self->*method)(extras..., answer...);
    });
  }
  template <class Closure>
    requires std::is_class_v<Closure>
  auto Then(Closure closure) {
    return Guarded(this, std::move(closure));
  }

 private:
  // Held by the callbacks of its request, so a deed whose request was dropped is no longer under way.
  struct DeedUnderWay : Object, Deed {
    explicit DeedUnderWay(Deed deed) : Deed(std::move(deed)) {}

    bool IsOver = false;
    Ptr<hourglass::Wait> Wait;
  };

  Ptr<DeedUnderWay> Begin(Deed deed);
  void WithKnownPrice(const Ptr<DeedUnderWay>& deed, std::function<void()> send);
  void CheckCredits(const Ptr<currency::CurrencyActionData>& agreed, const Ptr<Purchase>& purchase);
  bool End(DeedUnderWay& deed);  // false if it had ended before: another part of it was refused, or the player has given up
  void GiveUp(DeedUnderWay& deed);
  OnError WhenRefused(const Ptr<DeedUnderWay>& deed);
  void OnRefused(const Ptr<DeedUnderWay>& deed, const Ptr<ErrorResponseData>& error);

  std::map<std::string, Ref<DeedUnderWay>> underWay;
};

template <class T>
using BackendSystemSingleton = core::GameSystemSingleton<T, BackendSystem>;

}  // namespace vantor::backend

namespace vantor {
using backend::BackendSystem;
using backend::BackendSystemSingleton;
}  // namespace vantor
