#include "engine/Graphics/SceneView.h"
#include "engine/Physics/Collider.h"
#include "game/Features/RealTimeOperations/WaterJet/DebugView.h"
#include "game/Features/RealTimeOperations/WaterJet/DurationElement.h"
#include "game/Features/RealTimeOperations/WaterJet/MeshView.h"
#include "game/Features/RealTimeOperations/WaterJet/ParticleView.h"
#include "game/Features/RealTimeOperations/WaterJet/RandomSegmentParticleView.h"
#include "game/Features/RealTimeOperations/WaterJet/SegmentParticleView.h"
#include "game/Features/RealTimeOperations/WaterJet/WaterJetComponent.h"
#include "tests/game/Features/RealTimeOperations/Fire/FireFixture.h"

namespace vantor::test {

// A jet with the default shape: 13 rings, which reach a target 10 m away at the third.
struct WaterJetTest : FireFixture {
  WaterJetTest() {
    nozzle->Add<WaterJetComponent>()->componentSequence = sequence;
    sequence->elements.emplace_back(jet);
  }

  template <class View>
  Ptr<View> Add() {
    const auto view = SceneObject::Create("View", nozzle)->Add<View>();
    view->geometryProvider = jet;
    sequence->elements.emplace(sequence->elements.begin(), view);
    return view;
  }
  void Start() {
    jet->ResetState(true, false);
    Until([&] { return !jet->start; });
  }
  void Stop() {
    jet->ResetState(false, true);
    Until([&] { return !jet->stop; });
  }
  static size_t CountEffects(const Ptr<Behaviour>& view) { return view->GetObject().GetChildren().size(); }

  Ptr<SceneObject> nozzle = SceneObject::Create("Nozzle");
  Ptr<GeometryProvider> jet = nozzle->Add<GeometryProvider>();
  Ptr<ComponentUpdateSequence> sequence = nozzle->Add<ComponentUpdateSequence>();
};

TEST_F(WaterJetTest, ItComesDownAtTheTargetsDistanceWithEvenAndOddSegments) {
  for (int segments : {2, 5}) {
    jet->segments = segments;
    Start();
    ASSERT_EQ(jet->GetSpline().size(), size_t(segments + 11));
    EXPECT_GT(jet->GetSpline()[1].y, .7f);
    EXPECT_LT(glm::distance(jet->GetSpline()[segments], glm::vec3(10, 0, 0)), .001f);
    EXPECT_NEAR(glm::distance(jet->GetGeometry()[segments * 16], jet->GetSpline()[segments]), jet->destinationRadius, .001f);
  }
}

TEST_F(WaterJetTest, ItEndsAtItsTargetAndPassesThroughOtherThings) {
  const auto bystander = SceneObject::Create("Bystander"), target = SceneObject::Create("Target");
  bystander->SetPosition({3, 0, 0});
  target->SetPosition({10, 0, 0});
  for (const auto& object : {bystander, target}) object->Add<BoxCollider>()->Size = {2, 6, 2};
  jet->abortAtBoundingBox = true;
  jet->SetTarget(target);
  Start();
  EXPECT_EQ(jet->GetSpline().size(), 3u);
  EXPECT_EQ(jet->GetGeometry().size(), 3u * 16);
  EXPECT_NEAR(jet->GetTargetHitPoint().x, 9, .05f);
}

TEST_F(WaterJetTest, ItReachesItsTargetFromAScaledHand) {
  const auto target = SceneObject::Create("Target");
  target->SetPosition({14, 0, 0});
  nozzle->SetLocalScale(glm::vec3(1.4f));
  jet->SetTarget(target);
  Start();
  EXPECT_LT(glm::distance(jet->GetSpline()[jet->segments], target->GetPosition()), .01f);
}

TEST_F(WaterJetTest, ItRisesOverAVehicleThatParksInTheWay) {
  const auto target = SceneObject::Create("Target");
  target->SetPosition({20, 0, 0});
  jet->inclination = -.02f;
  jet->segments = 20;
  jet->SetTarget(target);
  Start();
  EXPECT_LT(jet->GetSpline()[10].y, 2.1f);

  const auto car = Vehicle("F_CAR_RW", {10, 0, 0});
  const auto roof = car->Get<BoxCollider>()->GetBounds();
  Wait(2);
  for (const auto& point : jet->GetSpline())
    if (point.x > roof.Min.x && point.x < roof.Max.x) EXPECT_GT(point.y, roof.Max.y);
  EXPECT_LT(glm::distance(jet->GetSpline()[20], glm::vec3(20, 0, 0)), .01f);
}

TEST_F(WaterJetTest, TheLastWaterStillGoesWhereItsTargetWas) {
  const auto firefighter = SceneObject::Create("Firefighter"), hose = SceneObject::Create("Hose", firefighter);
  const auto target = SceneObject::Create("Target");
  target->SetPosition({0, 0, 10});
  nozzle->SetParent(hose);
  nozzle->SetEulerAngles({0, -90, 0});
  jet->followTarget = jet->abortAtBoundingBox = true;
  jet->maxAdditionalSegments = 0;
  jet->parent = hose;
  jet->SetTarget(target);
  Add<ParticleView>()->particleSystemPrefab = "jet_spray";
  Start();
  target->Destroy();
  jet->ResetState(false, true);
  firefighter->SetEulerAngles({0, 90, 0});  // to the next fire
  firefighter->SetPosition({2, 0, -1});
  Wait(.1f);
  EXPECT_LT(glm::distance(jet->GetTargetHitPoint(), glm::vec3(0, 0, 10)), .1f);
  for (const auto& spray : SceneView::Collect().Particles)
    for (const auto& drop : *spray.Particles) EXPECT_LT(drop.Position.x, 4);
}

TEST_F(WaterJetTest, TheTubeGrowsFromTheNozzleAndFadesAsItLeavesIt) {
  Add<MeshView>();
  Add<DebugView>();
  EXPECT_TRUE(SceneView::Collect().Surfaces.empty());
  Start();
  const Frame full = SceneView::Collect();
  EXPECT_EQ(full.Surfaces.at(0).Indices->size(), 1152u);
  EXPECT_EQ(full.Lines.size(), 13u * 16 + 12);

  jet->ResetState(false, true);
  Wait(.5f);
  const Surface leaving = SceneView::Collect().Surfaces.at(0);
  EXPECT_NEAR(leaving.Opacity, .5f, .05f);
  EXPECT_GT(leaving.Vertices->front().Position.x, 10);
  Wait(1);
  EXPECT_TRUE(SceneView::Collect().Surfaces.empty());
}

TEST_F(WaterJetTest, TheViewsLeaveNoEffectsBehind) {
  const auto everywhere = Add<ParticleView>();
  const auto once = Add<SegmentParticleView>(), beyondTheEnd = Add<SegmentParticleView>();
  const auto random = Add<RandomSegmentParticleView>();
  const Ptr<SpawningView> views[] = {everywhere, once, beyondTheEnd, random};
  for (const auto& view : views) view->particleSystemPrefab = "jet_spray";
  once->fireOnlyOnce = true;
  beyondTheEnd->segment = 13;
  for (int round = 0; round < 2; ++round) {
    Start();
    Wait(3);
    EXPECT_EQ(CountEffects(everywhere), 13u);
    EXPECT_EQ(CountEffects(once), 1u);
    EXPECT_EQ(CountEffects(beyondTheEnd), 0u);
    EXPECT_GT(CountEffects(random), 0u);
    Stop();
    Wait(4);
    for (const auto& view : views) EXPECT_EQ(CountEffects(view), 0u);
  }
}

TEST_F(WaterJetTest, ASequenceDropsAnElementOnceItsTimeIsExceeded) {
  const auto timer = nozzle->Add<DurationElement>(), endless = nozzle->Add<DurationElement>();
  timer->duration = 2;
  sequence->elements = {timer, endless};
  for (int step = 0; step < 4; ++step) sequence->UpdateElement(.5f);
  EXPECT_EQ(sequence->elements.size(), 2u);
  sequence->UpdateElement(.5f);
  ASSERT_EQ(sequence->elements.size(), 1u);
  EXPECT_TRUE(sequence->elements[0] == endless.Get());
}

}  // namespace vantor::test
