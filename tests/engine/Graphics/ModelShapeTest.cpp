/*
 * Sums up the faces that a shape is made of and checks that they enclose the expected volume. The
 * table pairs shapes with volumes, and the one test walks through it.
 */
#include "engine/Graphics/ModelShape.h"

using namespace vantor::engine;

namespace {

// An L: the 2x2 square without a 1x1 corner, so its area is 3 and a length of 3 gives the volume
// 9.
const std::vector<glm::vec2> Corner = {{0, 0}, {2, 0}, {2, 1}, {1, 1}, {1, 2}, {0, 2}};

const std::pair<ModelShape, float> ShapesAndVolumes[] = {
    {{.Kind = "box", .Size = {2, 3, 4}}, 24},
    {{.Kind = "box", .Size = {2, 3, 4}, .Bevel = .1f}, 23.83f},
    {{.Kind = "roof", .Size = {2, 3, 4}}, 12},
    {{.Kind = "wedge", .Size = {2, 3, 4}}, 12},
    {{.Kind = "cyl", .Size = {2, 3, 2}, .Sides = 40}, 9.42f},
    {{.Kind = "cyl", .Size = {3, 2, 2}, .Sides = 40, .Axis = 'x'}, 9.42f},
    {{.Kind = "cone", .Size = {2, 3, 2}, .Sides = 40}, 3.14f},
    {{.Kind = "ball", .Size = {2, 2, 2}}, 3.66f},
    {{.Kind = "outline", .Size = {2, 3, 2}, .Points = Corner}, 9},
    {{.Kind = "outline", .Size = {3, 2, 2}, .Axis = 'x', .Points = Corner}, 9},
    {{.Kind = "outline", .Size = {2, 2, 3}, .Axis = 'z', .Points = Corner}, 9},
};

// A body is closed when its faces' normals, weighted with their areas, cancel out; its volume is positive when they look outwards.
TEST(ModelShapeTest, IsAClosedBodySeenFromOutside) {
  for (const auto& [shape, expectedVolume] : ShapesAndVolumes) {
    SCOPED_TRACE(shape.Kind + " along " + shape.Axis);
    glm::vec3 sum{0};
    float volume = 0;
    for (const ModelFace& face : shape.MakeFaces()) {
      // The normal is twice as long as the face's area, hence the half.
      glm::vec3 area = NormalOf(face) / 2.f;
      sum += area;
      // The face and the origin span a pyramid of this signed volume; parts outside the body
      // cancel out.
      volume += glm::dot(area, face[0]) / 3;
    }
    EXPECT_NEAR(glm::length(sum), 0, 1e-4);
    EXPECT_NEAR(volume, expectedVolume, expectedVolume * .02f);
  }
}

}  // namespace
