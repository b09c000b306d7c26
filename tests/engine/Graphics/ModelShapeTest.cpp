#include "engine/Graphics/ModelShape.h"

using namespace vantor::engine;

namespace {

struct ShapeCase {
  ModelShape Shape;
  float Volume;
};

class ModelShapeTest : public testing::TestWithParam<ShapeCase> {};

// A body is closed when its faces' normals, weighted with their areas, cancel out; its volume is positive when they look outwards.
TEST_P(ModelShapeTest, IsAClosedBodySeenFromOutside) {
  glm::vec3 sum{0};
  float volume = 0;
  for (const ModelFace& face : GetParam().Shape.MakeFaces()) {
    glm::vec3 area = NormalOf(face) / 2.f;
    sum += area;
    volume += glm::dot(area, face[0]) / 3;
  }
  EXPECT_NEAR(glm::length(sum), 0, 1e-4);
  EXPECT_NEAR(volume, GetParam().Volume, GetParam().Volume * .02f);
}

const std::vector<glm::vec2> Corner = {{0, 0}, {2, 0}, {2, 1}, {1, 1}, {1, 2}, {0, 2}};

INSTANTIATE_TEST_SUITE_P(Kinds, ModelShapeTest,
                         testing::Values(ShapeCase{{.Kind = "box", .Size = {2, 3, 4}}, 24},                    //
                                         ShapeCase{{.Kind = "box", .Size = {2, 3, 4}, .Bevel = .1f}, 23.83f},  //
                                         ShapeCase{{.Kind = "roof", .Size = {2, 3, 4}}, 12},                   //
                                         ShapeCase{{.Kind = "wedge", .Size = {2, 3, 4}}, 12},                  //
                                         ShapeCase{{.Kind = "cyl", .Size = {2, 3, 2}, .Sides = 40}, 9.42f},    //
                                         ShapeCase{{.Kind = "cyl", .Size = {3, 2, 2}, .Sides = 40, .Axis = 'x'}, 9.42f},
                                         ShapeCase{{.Kind = "cone", .Size = {2, 3, 2}, .Sides = 40}, 3.2f},       //
                                         ShapeCase{{.Kind = "ball", .Size = {2, 2, 2}}, 3.66f},                   //
                                         ShapeCase{{.Kind = "outline", .Size = {2, 3, 2}, .Points = Corner}, 9},  //
                                         ShapeCase{{.Kind = "outline", .Size = {3, 2, 2}, .Axis = 'x', .Points = Corner}, 9},
                                         ShapeCase{{.Kind = "outline", .Size = {2, 2, 3}, .Axis = 'z', .Points = Corner}, 9}));

}  // namespace
