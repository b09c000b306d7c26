#include <numbers>

#include "engine/Graphics/Frame.h"
#include "engine/Graphics/Model.h"
#include "engine/Physics/RigidBody.h"
#include "engine/Storage/Files.h"
#include "game/Core/Serialization/BlueprintData.h"
#include "game/Core/Serialization/XmlSerializer.h"
#include "game/Dressing/LightmapSetter.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Features.h"
#include "game/Toolbox/Angles.h"
#include "game/Toolbox/BlueprintUtils.h"
#include "game/Toolbox/ClippedLine.h"
#include "game/Toolbox/DebugGUI.h"
#include "game/Toolbox/DictionarySerializationContext.h"
#include "game/Toolbox/EntityBehaviour.h"
#include "game/Toolbox/EntityGameObjectsBehaviour.h"
#include "game/Toolbox/FileLogger.h"
#include "game/Toolbox/InspectorProperty.h"
#include "game/Toolbox/InstanceCounter.h"
#include "game/Toolbox/Movers.h"
#include "game/Toolbox/Panels.h"
#include "game/Toolbox/PlaceBindings.h"
#include "game/Toolbox/TextureBlur.h"
#include "game/Toolbox/WidgetHelpers.h"
#include "tests/Support/Story.h"
#include "tests/Support/TestContent.h"

namespace vantor::test {

using namespace toolbox;
using currency::CurrencyComponent;

struct ToolboxSceneTest : Story {
  void SetUp() override {
    Enter();
    World::LoadNow("Toolbox", LoadMode::Additive);
    GameDriver::Step(2);
  }
  TestContent content;
};

TEST_F(ToolboxSceneTest, WidgetsSwitchAndScrollWithoutAContext) {
  EXPECT_FALSE(World::FindObject("StandIn"));
  EXPECT_EQ(World::FindObject("Twin")->GetSiblingIndex(), 0);
  Ui::Touch(TouchPhase::Began, Ui::Find("Tabs/B")->GetScreenCentre());
  EXPECT_TRUE(As<Button>(Ui::Find("Twin"))->IsPressed());
  EXPECT_EQ(Ui::Find("Twin")->Colour, glm::vec4(1, 0, 0, 1));
  Ui::Touch(TouchPhase::Ended, Ui::Find("Tabs/B")->GetScreenCentre());
  EXPECT_FALSE(Ui::IsShown("PanelA"));
  EXPECT_EQ(Ui::Find("PanelB")->Alpha, 0);
  EXPECT_FALSE(Ui::Find("Tabs/B")->Interactable);

  Ui::Drag({500, 420}, {800, 420}, .15f);
  EXPECT_FALSE(World::Find<MenuButton>()->MenuOpen);
  Ui::Drag({800, 420}, {500, 420}, .15f);
  EXPECT_TRUE(World::Find<MenuButton>()->MenuOpen);

  const auto view = As<ScrollView>(Ui::Find("Ticker"));
  EXPECT_EQ(Ui::Find("Lines")->GetArea().Size(), glm::vec2(100, 400));
  GameDriver::Until([&] { return view->GetOffset().y > 40; }, 60);
  GameDriver::Until([&] { return view->GetOffset().y < 5; }, 60);
}

TEST_F(ToolboxSceneTest, ObjectsAreMovedShadedAndMerged) {
  const auto cart = World::FindObject("Cart");
  cart->Get<MoveObject>()->Move({10, 0, 0});
  EXPECT_NEAR(cart->GetPosition().x, 1, .01f);
  cart->Get<MoveObjectPhysically>()->Move({10, 5, 0});
  EXPECT_NEAR(cart->Get<RigidBody>()->Velocity.x, 5, .01f);

  const auto model = World::FindObject("Near")->Get<Model>();
  Frame frame;
  model->Show(frame);
  const auto brightness = [](const MeshData& mesh) {
    float sum = 0;
    for (const auto& vertex : mesh.Vertices) sum += vertex.Colour.r;
    return sum;
  };
  EXPECT_LT(brightness(*frame.Models[0].Mesh), brightness(*model->GetMesh()) * .95f);
  EXPECT_TRUE(Lightmap::At(0));
  World::FindObject("Trees")->Get<dressing::LightmapSetter>()->Destroy();
  GameDriver::Step();
  EXPECT_FALSE(Lightmap::At(0)) << "the slot is free once its last user has gone";

  World::Find<MeshCombineBinder>()->CombineMeshes();
  const auto& merged = *World::FindObject("Trees")->Get<Model>()->GetMesh();
  EXPECT_EQ(merged.Vertices.size(), 2 * model->GetMesh()->Vertices.size());
  EXPECT_GT(merged.Bounds.Size().x, 50);
}

TEST_F(ToolboxSceneTest, EntitiesGetPooledObjectsThatFollowTheirComponents) {
  const auto game = New<core::Game>();
  const auto bridge = World::Find<EntityGameObjectsBehaviour>();
  bridge->Mappings = {{&TypeOf<CurrencyComponent>(), &TypeOf<MoveObject>()}};
  bridge->SetupForGame(game);
  const int entity = game->EntityManager->CreateEntity();
  game->EntityManager->AddComponent<CurrencyComponent>(entity);
  game->EventManager->ProcessEvents();
  const auto object = bridge->FindEntityObject(entity);
  EXPECT_TRUE(object->Get<MoveObject>());
  EXPECT_TRUE(object->Get<EntityBehaviour>()->GetLogicComponent<CurrencyComponent>());

  game->EntityManager->RemoveEntity(entity);
  game->EventManager->ProcessEvents();
  EXPECT_FALSE(object->Get<MoveObject>());
  EXPECT_EQ(World::Find<EntityObjectPool>()->Alloc(), object);
}

TEST_F(ToolboxSceneTest, ErrorsReachDialogsInTurnAndAFile) {
  const auto provoked = ExpectLogged("went wrong");
  World::FindObject("Bridge")->Get<CatchExceptionsBehaviour>()->SetEnabled(true);
  const FileLogger logger("errors.log");
  Console::Error("This went wrong");
  Console::Print("This is fine");
  DebugGUI::ModalDialog("Second", "text");
  GameDriver::Settle();
  EXPECT_THAT(GameDriver::Read("Text", "DebugError").As<std::string>(), testing::HasSubstr("went wrong"));
  EXPECT_THAT(Files::Persistent().Read("errors.log").value(), testing::EndsWith(" This went wrong\n"));
}

TEST(ToolboxTest, AnEditorKeepsAFieldWithinItsRules) {
  const auto money = New<CurrencyComponent>();
  const auto editor =
      New<ValueEditorContext>(money, InspectorProperty{.Field = &MemberOf<&CurrencyComponent::Credits>(), .Min = 0, .Max = 9});
  for (const auto& [text, credits, problem] : {std::tuple("7", 7, ""), {"10", 7, "Value is out of range (min: 0, max: 9)."}}) {
    editor->Text = std::string(text);
    EXPECT_EQ(money->Credits, credits);
    EXPECT_EQ(editor->Problem.Get(), problem);
  }
}

TEST(ToolboxTest, DataFilesHoldTheGamesOwnTypes) {
  RegisterFeatures();
  core::data::Blueprint stored;
  stored.ComponentTypes = {"CurrencyComponent"};
  stored.AttributeTable->SetValue("CurrencyComponent.Credits", 5);
  stored.AttributeTable->SetValue("Facing", GridRotation::West);
  auto text = XmlSerializer::Serialize("Blueprint", stored);
  text.replace(text.find("System.Int32"), 12, "System.Int16");
  const auto read = XmlSerializer::Deserialize<core::data::Blueprint>("Blueprint", text);
  EXPECT_EQ(DeepCopy(read).AttributeTable->GetValue("Facing"), Value(GridRotation::West));

  const auto game = New<core::Game>();
  game->EntityManager->BlueprintManager = New<BlueprintManager>();
  game->EntityManager->BlueprintManager->AddBlueprint("purse", read.Create());
  EXPECT_EQ(game->EntityManager->GetComponent<CurrencyComponent>(CreateEntities(*game, {"purse"}).at(0))->Credits, 5);

  DictionarySerializationContext context;
  EXPECT_EQ(context.SerializeStack(std::vector{1, 2})["0"], 2);
  context.SetSerializer<int>([](int n) { return std::string(n, '|'); }, [](const auto& data) { return int(std::string(data).size()); });
  EXPECT_EQ(context.Deserialize<int>(context.Serialize(3)), 3);
}

TEST(ToolboxTest, AnglesLinesPixelsAndCounts) {
  EXPECT_NEAR(Angles::AngleDiff(3, -3), 2 * std::numbers::pi - 6, 1e-5);
  EXPECT_NEAR(std::abs(Angles::CurveAngle(3, -3, .5f)), std::numbers::pi, 1e-5);
  EXPECT_EQ(Vector2F(Vector2I(3, 5) * .5f), Vector2F(1.5f, 2.5f));

  glm::vec2 from(-10, 5), to(20, 5);
  EXPECT_TRUE(SegmentRectIntersection({{0, 0}, {10, 10}}, from, to));
  EXPECT_NEAR(glm::distance(from, to), 10, 1e-4);
  EXPECT_FALSE(SegmentRectIntersection({{0, 6}, {10, 10}}, from, to));

  EXPECT_THAT(FastBlur({{2, 1}, {100, 0, 0, 0, 0, 0, 0, 0}}, 2, 1).Bytes, testing::ElementsAre(50, 0, 0, 255, 0, 0, 0, 255));

  InstanceCounter::Create("Car");
  InstanceCounter::Snapshot();
  InstanceCounter::Create("Car");
  InstanceCounter::DumpToFile();
  EXPECT_THAT(Files::Persistent().Read("instances.rtf").value(), testing::HasSubstr("\\cf2\nCar; 2; 0; +1\\line"));
}

}  // namespace vantor::test
