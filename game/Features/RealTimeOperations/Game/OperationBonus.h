#pragma once
#include "engine/Core/Core.h"

namespace vantor::realtimeoperations {

class OperationBase;
class VantorGameObject;
enum class OperationHook;

// The experience that the work of an operation earns beyond its reward. It is shown above whoever worked, now and then with one of the
// promised TYP.
class OperationBonus {
 public:
  int ExpBonus = 0, TYPtoShow = 0;

  void ResetExpBonus();
  void OnReport(const OperationBase& operation, OperationHook hook, const Ptr<VantorGameObject>& unit, const Ptr<VantorGameObject>& target);

 private:
  bool ShowTyp(int openTargets);
};

}  // namespace vantor::realtimeoperations
