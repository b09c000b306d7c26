/*
 * Checks that data spread over several files stays consistent when the program dies between two
 * writes. Save records a change as a whole, and WriteOutOne then moves it towards the separate
 * files step by step. The tests copy the folder between those steps and load the copy as a
 * restarted game would.
 */
#include "engine/Storage/Files.h"
#include "game/Backend/Mock/MockBackendDataSerializer.h"
#include "tests/Support/TemporaryFolder.h"

namespace vantor::test {

using backend::mock::MockBackendDataSerializer;

struct StoredPurchase : Object {
  int Money = 100;
  std::vector<std::string> Goods;
  std::string Remark;
  FIELDS(StoredPurchase, KEY(Money, "money.dat"), KEY(Goods, "goods.dat"), KEY(Remark, "remark.dat"))
};

class MockBackendDataSerializerTest : public testing::Test {
 protected:
  MockBackendDataSerializerTest() { Files::Persistent() = Files(folder.Path / "device"); }

  // What a player would find on starting the game after a crash at this moment.
  StoredPurchase GetSurvivor() {
    // Files::Persistent is global, so it points to the copy only while loading and is put back
    // afterwards. Loading may change files, which must not disturb the original.
    const auto device = Files::Persistent();
    std::filesystem::remove_all(folder.Path / "copy");
    std::filesystem::copy(device.GetRoot(), folder.Path / "copy");
    Files::Persistent() = Files(folder.Path / "copy");
    StoredPurchase purchase;
    MockBackendDataSerializer().Load(purchase);
    Files::Persistent() = device;
    return purchase;
  }

  TemporaryFolder folder;
  MockBackendDataSerializer serializer;
  StoredPurchase purchase;
};

TEST_F(MockBackendDataSerializerTest, KeepsWhatBelongsTogetherWheneverTheProgramIsKilled) {
  serializer.Load(purchase);
  for (int i = 1; i <= 5; ++i) {
    purchase.Money -= 10;
    purchase.Goods.push_back("depot");
    serializer.Save(purchase);
    // Round i writes out i times. Early rounds stop before everything is written, so the next Save
    // has to build on unfinished work.
    for (int step = 0; step < i; ++step) {
      const auto survivor = GetSurvivor();
      EXPECT_EQ(survivor.Money, 100 - 10 * i);
      EXPECT_EQ(survivor.Goods.size(), static_cast<size_t>(i));
      serializer.WriteOutOne();
    }
  }
  // The journal is gone once all is written out.
  EXPECT_EQ(Files::Persistent().List(), (std::vector<std::string>{"goods.dat", "money.dat", "remark.dat"}));
}

TEST_F(MockBackendDataSerializerTest, PutsADamagedFileAsideAndKeepsTheOthers) {
  serializer.Load(purchase);
  purchase.Money = 7;
  purchase.Goods = {"depot"};
  serializer.Save(purchase);
  while (Files::Persistent().Exists("offline.journal")) serializer.WriteOutOne();
  // Cuts the JSON short after the journal is gone, so nothing can restore the list and it falls
  // back to its empty default.
  Files::Persistent().Write("goods.dat", R"(["depot", )");
  const auto survivor = GetSurvivor();
  EXPECT_EQ(survivor.Money, 7);
  EXPECT_TRUE(survivor.Goods.empty());
  EXPECT_TRUE(Files(folder.Path / "copy").Exists("goods.dat.damaged"));
}

}  // namespace vantor::test
