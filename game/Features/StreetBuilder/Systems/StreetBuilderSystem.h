#pragma once
#include "game/Core/GameSystem.h"
#include "game/Features/StreetBuilder/Data/StreetMode.h"
#include "game/Features/StreetBuilder/Events/StreetBuilderEvents.h"

namespace vantor::positioning {
struct MovePositionData;
}

namespace vantor::streetbuilder {

// Lets the player draw a street: a line of pieces between two handles, of which a finger drags one. The pieces do not become constructions
// until the player has confirmed and the server has built them.
class StreetBuilderSystem : public core::GameSystem {
 public:
  void Init(const Ptr<core::IAttributeTable>& configuration) override;
  FIELDS(StreetBuilderSystem, BASE(GameSystem))

 private:
  struct TempStreet {
    int Id = 0;
    Vector2I Position;
  };

  void OnStartStreetBuilding() { StreetMode::IsDrawing = true; }
  void OnSetHandle(glm::vec3 place);
  void OnSelectHandel(int id);
  void OnMoveSelectedHandel(const Ptr<positioning::MovePositionData>& data);
  void OnDeselectHandel();
  void OnBuildConfirm();
  void OnBuildAbort();
  void OnFinishStreetBuilding();
  void OnEndStreetBuilding();
  void OnApiCallRequest(const Ptr<core::TypeIdData>& data);
  void OnUpdateStreetsNextFrame();

  void MoveHandle(Vector2I step);
  void Show(size_t index, bool isHandle);
  void Hide(const TempStreet& piece);
  void ShowValidity();
  void DrawBack();
  bool IsInvalid() const;
  bool IsBlocked(Vector2I position) const;
  bool IsObstructed(Vector2I position) const;  // by a construction other than a street
  std::string GetVisualization(size_t index) const;
  void RemoveLine();
  void LetGo();
  void Finish();

  std::vector<TempStreet> line;  // with a handle at both ends; the finger holds the last one
  int lastId = 0;
  bool isHandleSelected = false, wasMoved = false;
  std::deque<std::vector<TempStreet>> sites;  // the confirmed streets, until the server has answered
};

}  // namespace vantor::streetbuilder
