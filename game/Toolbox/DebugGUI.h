#pragma once
#include <deque>

#include "engine/Scene/SceneObject.h"

namespace vantor::toolbox {

// Shows developers' messages one after the other, each until it is dismissed.
class DebugGUI : public Behaviour {
 public:
  static void ModalDialog(const std::string& title, const std::string& text);

  void OnWake() override;
  void OnUpdate() override;
  FIELDS(DebugGUI, BASE(Behaviour))

 private:
  static inline Ref<DebugGUI> instance;
  std::deque<std::string> dialogs;
};

// While it is enabled, every logged error also opens a debug dialog.
class CatchExceptionsBehaviour : public Behaviour {
 public:
  void OnEnable() override;
  void OnDisable() override { sink.reset(); }
  FIELDS(CatchExceptionsBehaviour, BASE(Behaviour))

 private:
  std::shared_ptr<ConsoleSink> sink;
};

}  // namespace vantor::toolbox
