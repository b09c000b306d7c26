#pragma once
#include "game/Features/Help/Contexts/HelpTopicContexts.h"
#include "game/Features/Help/Contexts/HelpWindowContexts.h"

namespace vantor::help {

// The fixed help on one kind of task.
class HelpEventContext : public HelpPageContext {
 public:
  Property<bool> ShowAppropriateUnits;
  Collection<Ptr<HelpAppropriateUnitItemContext>> AppropriateUnits;
  Collection<Ptr<HelpEventTopicContext>> Topics;

  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpEventContext, BASE(HelpPageContext), ShowAppropriateUnits, AppropriateUnits, Topics)

 protected:
  void Fill() override;

 private:
  void AddTopic(const std::string& title, int paragraphCount, bool hasTextBelowTitle);
};

struct HelpEventWindowContext : HelpWindowContext {
  explicit HelpEventWindowContext(Ptr<HelpEventContext> page = nullptr) : HelpEvent(std::move(page)) {}

  Ptr<HelpEventContext> HelpEvent;
  FIELDS(HelpEventWindowContext, BASE(HelpWindowContext), HelpEvent)
};

// The help on an objective, filled by the objective itself.
class HelpObjectiveContext : public HelpPageContext {
 public:
  HelpObjectiveContext() : HelpPageContext("HelpObjective") {}

  Collection<Ptr<HelpTopicContext>> Topics;

  Ptr<GameWindowContext> GetWindowContext() override;
  FIELDS(HelpObjectiveContext, BASE(HelpPageContext), Topics)

 protected:
  void Fill() override;
};

struct HelpObjectiveWindowContext : HelpWindowContext {
  explicit HelpObjectiveWindowContext(Ptr<HelpObjectiveContext> page = nullptr) : Objective(std::move(page)) {}

  Ptr<HelpObjectiveContext> Objective;
  FIELDS(HelpObjectiveWindowContext, BASE(HelpWindowContext), Objective)
};

}  // namespace vantor::help
