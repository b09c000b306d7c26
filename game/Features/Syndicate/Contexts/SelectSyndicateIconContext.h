#pragma once
#include "game/UI/GameWindowContext.h"

namespace vantor::syndicate {

// One emblem to choose.
class SyndicateIconContext : public Context {
 public:
  Property<int> IconId;
  Property<std::string> Path;
  Property<bool> Selected;

  void OnClick();
  FIELDS(SyndicateIconContext, BASE(Context), IconId, Path, Selected, OnClick)
};

// The window in which a syndicate's emblem is chosen.
class SelectSyndicateIconContext : public GameWindowContext {
 public:
  static constexpr const char* WindowId = "SelectSyndicateIcon";
  static constexpr const char* ResourcePath = "Icons/Syndicates/";

  SelectSyndicateIconContext() = default;
  explicit SelectSyndicateIconContext(int selectedIconId);

  Collection<Ptr<SyndicateIconContext>> Icons;
  Property<int> SelectedIconId;

  static int GetIconCount();  // including number 0, which means no emblem
  FIELDS(SelectSyndicateIconContext, BASE(GameWindowContext), Icons, SelectedIconId)
};

}  // namespace vantor::syndicate
