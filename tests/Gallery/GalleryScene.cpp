/*
 * Composes a fixed scene of ground, buildings, streets, vehicles and people as a frame of model
 * instances. SceneSketch collects them: PutGround and Build both go through Put, which looks up
 * the model and appends it. Nothing is random, so the same argument gives the same layout each
 * time.
 */
#include "tests/Gallery/GalleryScene.h"

#include <glm/gtc/matrix_transform.hpp>

#include "engine/Graphics/ModelLibrary.h"

namespace vantor::engine {
namespace {

class SceneSketch {
 public:
  void Put(const std::string& model, glm::vec3 place = glm::vec3(0), float yaw = 0) {
    glm::mat4 transform = glm::rotate(glm::translate(glm::mat4(1), place), glm::radians(yaw), glm::vec3(0, 1, 0));
    SceneFrame.Models.push_back({.Mesh = ModelLibrary::Shared().Get(model), .Transform = transform});
  }
  void PutGround(const std::string& model) {
    Put(model);
    // This marks the model that Put has just appended, so nothing may be added in between.
    SceneFrame.Models.back().Ground = true;
  }
  // Around this point, with the front towards the camera.
  void Build(const std::string& construction, float x, float z) {
    glm::vec2 size = glm::vec2(ModelLibrary::Shared().GetFootprint(construction)) * TileSize;
    // The half turn flips the model about its origin, so the origin goes to a corner of the
    // footprint instead of its centre. For a footprint of 8 by 6 units, that is x - 4 and z + 3.
    Put(construction, {x - size.x / 2, 0, z + size.y / 2}, 180);
  }

  Frame SceneFrame;
};

}  // namespace

Frame MakeScene(int furtherDepots) {
  SceneSketch sketch;
  for (const char* ground : {"hq_ground", "hq_roads"}) sketch.PutGround(ground);
  for (const char* around : {"hq_border", "lake_bridge", "far_shore"}) sketch.Put(around);
  for (int x : {-104, -44, 16}) sketch.Put("home_row", {x, .1f, -31});
  for (int z : {10, 50}) sketch.Put("woods", {-165, .1f, z});

  sketch.Build("B_HQ level=5", -70, 44);
  const char* depots[] = {"B_DEPOT_F_CAR_RW", "B_DEPOT_P_CAR_SW", "B_DEPOT_R_CAR_RW",
                          "B_DEPOT_T_CAR_KF", "B_DEPOT_F_CAR_DL", "B_DEPOT_R_CAR_NA"};
  // Two columns of three: depot 3 stands at x -46 and z 46.
  for (int i = 0; i < 6; ++i) sketch.Build(std::string(depots[i]) + " level=3", i % 2 ? -46 : -96, 26 + i / 2 * 20);
  // One street piece every 2 units makes two unbroken rows of 41 pieces.
  for (int x = -110; x <= -30; x += 2) {
    for (int z : {16, 34}) sketch.Build("D_STREET_S", x, z);
  }
  // Adds load in rows of 20 and repeats the six kinds. Number 25 is of kind 1 and stands at x -130
  // and z -22; with 0, none are added.
  for (int i = 0; i < furtherDepots; ++i) sketch.Build(depots[i % 6], -200 + i % 20 * 14, -40 + i / 20 * 18);

  sketch.Put("F_CAR_RW", {-92, .1f, 17}, 180);
  sketch.Put("F_CAR_DL", {-78, .1f, 15.6f}, 90);
  sketch.Put("R_CAR_RW", {-60, .1f, 16.4f}, -90);
  sketch.Put("P_CAR_SW", {-46, .1f, 33.6f}, 90);
  const char* people[] = {"F_PERS_FWM", "P_PERS_POL", "R_PERS_DOC", "T_PERS_ING", "R_PERS_SAN", "man", "woman"};
  // The remainder scatters the people between z 20.5 and 28.5, and the multiples of 77 degrees
  // turn them differently. Person 2 stands at x -82.2 and z 21.5, turned by 154 degrees.
  for (int i = 0; i < 14; ++i) sketch.Put(people[i % 7], {-88 + i * 2.9f, .1f, 20.5f + i * 5 % 9}, i * 77);
  for (int i = 0; i < 16; ++i) sketch.Build(i % 2 ? "D_TREE_01" : "D_FLOWERS_01", -108 + i * 5, 10);
  return sketch.SceneFrame;
}

}  // namespace vantor::engine
