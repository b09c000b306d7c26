#pragma once
#include "game/Features/RealTimeOperations/Actions/Action.h"

namespace vantor::realtimeoperations {

// The queue of an object's actions; the first one runs. Removing an action here neither cancels nor deletes it.
class ActionStack {
 public:
  bool IsEmpty() const { return actions.empty(); }
  int GetSize() const { return static_cast<int>(actions.size()); }
  Ptr<Action> GetCurrent() const { return IsEmpty() ? nullptr : actions.front(); }
  auto begin() const { return actions.begin(); }
  auto end() const { return actions.end(); }

  void PushAction(const Ptr<Action>& action, ActionInsertMode mode);
  void PopAction();
  void EraseAction(const Ptr<Action>& action);
  void Clear();

  // The first action of exactly this class, or null.
  Ptr<Action> FindAction(const std::type_info& type) const;
  template <class T>
  Ptr<T> FindAction() const {
    return static_cast<T*>(FindAction(typeid(T)).Get());
  }
  template <class T>
  bool HasAction() const {
    return bool(FindAction(typeid(T)));
  }
  bool Contains(const Action* action) const;

  std::string ToString() const;

 private:
  std::vector<Ptr<Action>> actions;
};

}  // namespace vantor::realtimeoperations
