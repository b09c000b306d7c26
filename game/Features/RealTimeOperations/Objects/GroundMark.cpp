/*
 * Builds the mesh of a flat mark as rings of points around a rounded box, one ring for each band,
 * plus a centre point. Make places the vertices and JoinBands connects them, so both must agree on
 * the order: rings from the first band outwards, the centre last.
 */
#include "game/Features/RealTimeOperations/Objects/GroundMark.h"

#include "engine/Physics/Collider.h"

namespace vantor::realtimeoperations {

namespace {

constexpr int PointsInABand = 32;
constexpr float CornerRadius = 1.1f;  // also the radius of the mark of an object without a box

// The centre is the last vertex.
std::vector<uint16_t> JoinBands(int bands) {
  // Two bands have ring vertices 0 to 63 and the centre at 64. They give 32 triangles inside the
  // first ring and 64 between the rings.
  std::vector<uint16_t> indices;
  const auto addTriangle = [&](auto... corners) { (indices.push_back(uint16_t(corners)), ...); };
  for (int point = 0; point < PointsInABand; ++point) {
    const int next = (point + 1) % PointsInABand;
    addTriangle(bands * PointsInABand, point, next);
    for (int inner = 0, outer = PointsInABand; outer < bands * PointsInABand; inner = outer, outer += PointsInABand) {
      addTriangle(inner + point, outer + point, outer + next);
      addTriangle(inner + point, outer + next, inner + next);
    }
  }
  return indices;
}

}  // namespace

Surface GroundMark::Make(const SceneObject& object, std::initializer_list<Band> bands) const {
  const auto box = object.Get<BoxCollider>();
  const bool hasBox = box && box->IsEnabled();
  const glm::vec3 centre = hasBox ? glm::vec3(box->Centre.x, Height, box->Centre.z) : glm::vec3(0, Height, 0);
  // A side of 4 gives 2 - 0.55 = 1.45, and with the radius of 1.1 the outline runs 0.55 outside
  // the box. Sides below 1.1 give 0, leaving a plain arc.
  const glm::vec3 toCorner = hasBox ? glm::max(box->Size / 2.f - CornerRadius / 2, 0.f) : glm::vec3(0);

  std::vector<SurfaceVertex> vertices;
  for (const Band& band : bands) {
    for (int point = 0; point < PointsInABand; ++point) {
      // The half step keeps points off the axes, where a sign of 0 would pull them away from their
      // corner.
      const float angle = glm::two_pi<float>() * (float(point) + .5f) / PointsInABand;
      const glm::vec3 outwards(std::cos(angle), 0, std::sin(angle));
      // All bands share the factor of an angle, so rings with rising distances don't cross while
      // Raggedness is below 1.
      const float distance = band.Distance * (1 + Raggedness * std::sin(5 * angle) * std::cos(3 * angle + 1));
      vertices.push_back({centre + glm::sign(outwards) * toCorner + outwards * (CornerRadius + distance), band.Colour});
    }
  }
  // Needs at least one band.
  vertices.push_back({centre, bands.begin()->Colour});
  return {.Vertices = std::make_shared<const std::vector<SurfaceVertex>>(std::move(vertices)),
          .Indices = std::make_shared<const std::vector<uint16_t>>(JoinBands(int(bands.size()))),
          .Transform = object.GetMatrix(),
          .Lift = Lift,
          .Order = SurfaceOrder::OnGround};
}

}  // namespace vantor::realtimeoperations
