#include "engine/Graphics/ParticleSystem.h"
#include "engine/Physics/Collider.h"
#include "engine/Scene/World.h"
#include "tests/Support/Gallery.h"
#include "tests/Support/GalleryWalker.h"
#include "tests/Support/TestContent.h"
#include "tests/Support/Ui.h"

namespace vantor::test {

TEST(GalleryTest, EverythingWorksTogether) {
  const TestContent content;
  Gallery::Register();
  const auto screen = New<GalleryScreen>();
  Gallery::Open("GalleryStreet", screen);
  Gallery::Open("GalleryHud", screen);

  const auto walkers = World::FindAll<GalleryWalker>();
  const auto station = World::FindObject("Station")->Get<BoxCollider>()->GetBounds();
  for (int frame = 0; frame < 900; ++frame) {
    Ui::Step();
    for (const auto& walker : walkers) {
      const auto place = walker->GetObject().GetPosition();
      ASSERT_FALSE(station.Contains({place.x, station.Centre().y, place.z})) << walker->GetObject().Name;
    }
  }
  for (const auto& walker : walkers) EXPECT_GT(walker->Arrivals, 0) << walker->GetObject().Name;
  EXPECT_GT(World::FindObject("Fire")->Get<ParticleSystem>()->GetParticleCount(), 20);

  Ui::Tap("Call7");
  Ui::Tap("RingMenu/Upgrade");
  EXPECT_EQ(screen->log, "call7 upgrade ");

  screen->Vehicles.Add(New<GalleryVehicle>("Dog van", "Finds who is missing", "model/R_CAR_SH", 30000));
  Ui::Step(.5f);
  EXPECT_TRUE(World::FindObject("Vehicles")->GetChildren().size() > 6);
}

}  // namespace vantor::test
