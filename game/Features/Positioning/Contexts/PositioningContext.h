#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/UI/RingMenu/RingMenuContext.h"

namespace vantor::constructions {
class ConstructionContext;
}

namespace vantor::positioning {

struct PositioningChangedData;

// The ring menu of a construction that is being placed, shown while it is not being dragged.
class PositioningContext : public ui::RingMenuContext {
 public:
  PositioningContext();
  ~PositioningContext() override;

  Ptr<constructions::ConstructionContext> Construction;

  using RingMenuContext::Init;
  // Construction must be set first.
  void Init(const Ptr<core::EventManager>& eventManager, const Ptr<core::EntityManager>& entityManager, bool isVisiting);
  void OnOpenMenu();
  void Update(float seconds) override;  // follows the construction
  FIELDS_IN_SOURCE(PositioningContext)

 protected:
  void SetEventListeners() override;
  void OnCloseRingMenu() override;

 private:
  void AddButtons();
  const char* GetConfirmType() const;
  glm::vec3 GetRoof() const;
  bool MeetsRequiredStreet() const;

  void WarnOfMissingStreet();
  void OnPositioningChanged(const Ptr<PositioningChangedData>& data);
  void OnActivatePositioningItem(int button) { SetEnabled(button, true); }
  void OnDeactivatePositioningItem(int button) { SetEnabled(button, false); }
  void SetEnabled(int button, bool isEnabled);
};

}  // namespace vantor::positioning
