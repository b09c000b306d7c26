#pragma once
#include "game/Features/Positioning/Events/PositioningEvents.h"
#include "game/Features/Tutorial/Lessons/HqLesson.h"

namespace vantor::tutorial {

// An HQ lesson in which the player buys depots: it leads through the shop, the placement and the wait for the construction.
class DepotLesson : public HqLesson {
 public:
  explicit DepotLesson(Ptr<const BuiltDepots> depots) : Depots(std::move(depots)) {}
  void Update() override;

 protected:
  // The sub-steps of one purchase, from choosing the depot in the shop to waiting for the server.
  struct Purchase {
    const char* TypeId;
    TutorialStepEvent Choose, Place, AwaitServer;
    Vector2I Site;
    GridRotation StartRotation;
    bool IsPinned = true;  // the depot cannot leave its site
  };
  // The two sub-steps that wait for the lesson's last depot, and then for all streets.
  struct DepotWait {
    const char *TypeId, *UnitTypeId;
    TutorialStepEvent Wait, Connect;
    HintId Hint;
    EventWith<> Built;
    EventWith<> Prompted, SpedUp;  // for the analytics
  };

  static constexpr GridRotation FacingTheStreet = GridRotation::East;
  static constexpr float CameraDelay = 1;  // seconds for the shop to close

  virtual std::span<const Purchase> GetPurchases() const = 0;
  void SetEventListeners() override;
  Ptr<TutorialHintController> CreateHintController() override;
  void AddDepotWait(const DepotWait& wait);

  bool IsPlaced(const char* typeId) const { return Depots->TypeIds.contains(typeId); }

  void AskToBuy(const char* typeId, HintId hint);
  std::function<void()> Placing(glm::vec3 cameraPosition, HintId hint);  // the start of the sub-step that places a depot
  void EndPurchase();
  virtual void OnFallBackToStep();
  void AskToReconnect();

  Ptr<const BuiltDepots> Depots;

 private:
  const Purchase* FindPurchase() const;  // the running one, or null
  bool IsChoosing() const;

  void OnShopWindowOpened() override { PointInShop(HintArrowEvents::ShowShopPreSelectionArrow); }
  void OnShopWindowClosed() override;
  void OnBuildingPreMenuClicked() { PointInShop(HintArrowEvents::ShowShopItemArrow); }
  void PointInShop(EventWith<bool> arrow);
  void OnBuildAbort();
  void OnBuildAnswered();
  void OnPositioningStarted();
  void OnPositioningChanged(const Ptr<positioning::PositioningChangedData>& data);
  void GuidePlacement(const Ptr<positioning::PositioningChangedData>& data);
  bool FitsAtStreet(const positioning::PositioningChangedData& depot, GridRotation rotation) const;
  void MoveToSite(const Purchase& purchase);
  void WaitForDepot();
  void OnDepotBuilt();
  void CheckConnections();
  void OnStreetsUpdated();
  void OnResponseAllConnectedToStreet(bool areConnected);

  DepotWait depotWait{};
};

}  // namespace vantor::tutorial
