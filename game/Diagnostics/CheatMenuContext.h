#pragma once
#include "game/Features/Operations/Data/OperationData.h"
#include "game/UI/GameWindowContext.h"

namespace vantor::diagnostics {

// The developers' cheats: visits, ending the running operation at will, and changes to the account.
class CheatMenuContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "Cheats";

  CheatMenuContext();
  void Update(float seconds) override;
  static int GetBonusTime(operations::MissionOutcome outcome, const Ptr<operations::OperationData>& operation);

  Property<std::string> VisitPlayerId{"101"}, UsedTimeForEvent{"1"};
  Property<std::string> Defeat, Victory, Bronze, Silver, Gold, Platin, Diamond;  // the captions
  Property<bool> HasServer, IsTutorialActive;

  void VisitPlayer();
  void LeavePlayer();
  void FinishOperation(int outcome);  // finishes one second within that MissionOutcome's time limit
  void ToggleProgressBars();
  void Cheat(const std::string& name);  // one of CheatNames
  void CloneUser();
  void ForecastLeagues();
  void ChooseBackend();
  FIELDS(CheatMenuContext, BASE(GameWindowContext), VisitPlayerId, UsedTimeForEvent, Defeat, Victory, Bronze, Silver, Gold, Platin, Diamond,
         HasServer, IsTutorialActive, VisitPlayer, LeavePlayer, FinishOperation, ToggleProgressBars, Cheat, CloneUser, ForecastLeagues,
         ChooseBackend)

 private:
  template <class... Data>
  void Send(core::EventWith<std::type_identity_t<Data>...> event, Data... data);
};

}  // namespace vantor::diagnostics
