#pragma once
#include "engine/Graphics/Frame.h"
#include "game/Features/RealTimeOperations/WaterJet/WaterjetView.h"

namespace vantor::realtimeoperations {

// Shows the jet as a translucent tube with streaks that run along it. It fades when the water stops.
class MeshView : public WaterjetView {
 public:
  glm::vec4 WaterColour{0.55f, 0.8f, 1, 0.6f}, FoamColour{1, 1, 1, 0.85f};

  void UpdateElement(float seconds) override;
  void OnDraw(Frame& frame) const override;
  FIELDS(MeshView, BASE(WaterjetView), WaterColour, FoamColour)

 private:
  void RebuildMesh(std::span<const glm::vec3> rings);
  std::vector<uint16_t> GetTriangles() const;
  std::vector<glm::vec2> GetUVs() const;
  glm::vec4 GetColour(glm::vec2 uv) const;
  void Fade(float seconds);

  std::vector<glm::vec3> positions;
  std::vector<glm::vec2> uvs;  // along the jet, and around it
  std::shared_ptr<const std::vector<uint16_t>> triangles;
  float totalTime = 0;  // since the water stopped
  float globalAlpha = 1;
};

}  // namespace vantor::realtimeoperations
