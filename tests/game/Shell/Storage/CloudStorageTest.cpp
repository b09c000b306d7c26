#include "engine/Scene/World.h"
#include "game/Shell/Storage/CloudStorage.h"
#include "game/Shell/Storage/PlayerPrefsStorage.h"

namespace vantor::shell {

struct Answers : Object {
  explicit Answers(IStorageProvider& storage) {
    storage.FloatReceived.Add(this, &Answers::OnFloat);
    storage.StringReceived.Add(this, &Answers::OnString);
    storage.ValueNotFound.Add(this, &Answers::OnMissing);
  }
  void OnFloat(const std::string& key, float value) { Text += key + "=" + std::to_string(static_cast<int>(value)) + " "; }
  void OnString(const std::string& key, const std::string& value) { Text += key + "=" + value + " "; }
  void OnMissing(const std::string& key) { Text += "no " + key + " "; }
  std::string Text;
};

// A cloud that never answers.
struct SilentStorage : PlayerPrefsStorage {
  bool IsInitialized() const override { return false; }
};

TEST(CloudStorageTest, AnswersEachRequestAndFallsBackToTheDevice) {
  const auto cloud = SceneObject::Create("Storage")->Add<CloudStorage>();
  EXPECT_EQ(CloudStorage::Instance, cloud.Get());
  cloud->SetStorageProvider(New<SilentStorage>());

  auto& storage = *cloud->GetStorageProvider();
  EXPECT_TRUE(storage.IsInitialized());
  const auto answers = New<Answers>(storage);
  storage.SetFloat("level", 3);
  storage.SetString("name", "Ann");
  storage.RequestFloat("level");
  storage.RequestString("name");
  storage.RequestString("rank");
  EXPECT_EQ(answers->Text, "level=3 name=Ann no rank ");
}

}  // namespace vantor::shell
