/*
 * Checks colliders as parts of scene objects: queries must see them where their parents' position
 * and scale put them, on their object's layer and only while it is active. World::Step then brings
 * trigger events to the listeners on the trigger's object.
 */
#include "engine/Physics/Physics.h"
#include "engine/Scene/Layers.h"
#include "engine/Scene/World.h"

namespace vantor::engine {
namespace {

using ::testing::ElementsAre;
using ::testing::IsEmpty;

struct Thug : Behaviour, TriggerListener {
  void OnTriggerEnter(const Ptr<Collider>& other) override { Notes.push_back("+" + other->GetName()); }
  void OnTriggerExit(const Ptr<Collider>& other) override { Notes.push_back("-" + other->GetName()); }
  std::vector<std::string> Notes;
  // Empties Notes while returning them, so a result holds the events of this step alone.
  std::vector<std::string> Step() {
    World::Step(0.03f);
    return std::exchange(Notes, {});
  }
};

struct PhysicsTest : ::testing::Test {
  PhysicsTest() { Physics::Register(); }
  template <class T>
  static Ptr<T> Make(const std::string& name, glm::vec3 position, const Ptr<SceneObject>& parent = nullptr) {
    auto object = SceneObject::Create(name, parent);
    object->SetLocalPosition(position);
    return object->Add<T>();
  }
};

TEST_F(PhysicsTest, CollidersFollowTheirObjects) {
  auto map = SceneObject::Create("map");
  auto house = Make<BoxCollider>("house", {0, 0, 0}, map);
  house->Size = {2, 4, 2};
  house->Centre = {0, 2, 0};
  // At x = 10.9 the ray misses the house, which spans -1 to 1. With the map moved to 10 it spans 9
  // to 11 and is hit; at half width it ends at 10.5 and is missed again.
  Ray down{{10.9f, 50, 0}, {0, -1, 0}};
  EXPECT_FALSE(Physics::CastRay(down, 100));

  map->SetPosition({10, 0, 0});
  EXPECT_EQ(Physics::CastRay(down, 100)->Collider, house);
  EXPECT_NEAR(Physics::CastRay(down, 100)->Point.y, 4, 0.001);
  map->SetLocalScale({0.5f, 2, 1});
  EXPECT_FALSE(Physics::CastRay(down, 100));
  // The top is at 2 + 4 / 2 = 4, doubled by the map's scale.
  EXPECT_NEAR(house->GetBounds().Max.y, 8, 0.001);

  house->GetObject().SetLayer(Layers::Get("Building"));
  World::Step(0.03f);
  EXPECT_THAT(Physics::FindInSphere({10, 0, 0}, 1, {.Layers = Layers::Mask({"Building"})}), ElementsAre(house));
  EXPECT_THAT(Physics::FindInSphere({10, 0, 0}, 1, {.Layers = Layers::Mask({"Vegetation"})}), IsEmpty());
  // Queries no longer find the house, yet its bounds can still be read.
  map->SetActive(false);
  EXPECT_THAT(Physics::FindInSphere({10, 0, 0}, 1), IsEmpty());
  EXPECT_NEAR(house->GetBounds().Max.y, 8, 0.001);
}

TEST_F(PhysicsTest, TriggersTellTheirObjectsListeners) {
  auto sphere = Make<SphereCollider>("thug", {0, 0, 0});
  sphere->IsTrigger = true;
  sphere->Radius = 4;
  auto thug = sphere->GetObject().Add<Thug>();
  // Lies inside the trigger but belongs to the same object, so it causes no event.
  sphere->GetObject().Add<CapsuleCollider>();
  auto civilian = Make<CapsuleCollider>("civilian", {9, 0, 0}), doctor = Make<CapsuleCollider>("doctor", {2, 0, 0});
  EXPECT_THAT(thug->Step(), ElementsAre("+doctor"));
  civilian->GetObject().SetPosition({3, 0, 0});
  doctor->GetObject().SetActive(false);
  // Switching off counts as leaving, and exits come before entries.
  EXPECT_THAT(thug->Step(), ElementsAre("-doctor", "+civilian"));
  // Unlike a switched off collider, a destroyed one sends no exit.
  civilian->GetObject().DestroyNow();
  EXPECT_THAT(thug->Step(), IsEmpty());
}

}  // namespace
}  // namespace vantor::engine
