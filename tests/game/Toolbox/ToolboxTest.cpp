#include <numbers>

#include "engine/Animation/Animator.h"
#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/Camera.h"
#include "engine/Graphics/Frame.h"
#include "engine/Graphics/Model.h"
#include "engine/Input/ScreenSleep.h"
#include "engine/Physics/RigidBody.h"
#include "engine/Storage/Device.h"
#include "engine/Storage/Files.h"
#include "game/Core/Serialization/BlueprintData.h"
#include "game/Core/Serialization/XmlSerializer.h"
#include "game/Features/Building/Contexts/BuildingCommandContext.h"
#include "game/Features/Constructions/Bindings/LightmapSetter.h"
#include "game/Features/Constructions/Contexts/MapContext.h"
#include "game/Features/Currency/Components/CurrencyComponent.h"
#include "game/Features/Features.h"
#include "game/Features/GameRootContext.h"
#include "game/Shell/EntityGameObjectMap.h"
#include "game/Shell/Startup/StartGameBehaviour.h"
#include "game/Toolbox/Angles.h"
#include "game/Toolbox/BlueprintUtils.h"
#include "game/Toolbox/ClippedLine.h"
#include "game/Toolbox/DebugGUI.h"
#include "game/Toolbox/DictionarySerializationContext.h"
#include "game/Toolbox/EntityBehaviour.h"
#include "game/Toolbox/EntityGameObjectsBehaviour.h"
#include "game/Toolbox/FileLogger.h"
#include "game/Toolbox/GestureHelpers.h"
#include "game/Toolbox/GridLines.h"
#include "game/Toolbox/InspectorProperty.h"
#include "game/Toolbox/InstanceCounter.h"
#include "game/Toolbox/MeshCombining.h"
#include "game/Toolbox/Movers.h"
#include "game/Toolbox/Panels.h"
#include "game/Toolbox/TextureBlur.h"
#include "game/Toolbox/WidgetHelpers.h"
#include "tests/Support/Story.h"
#include "tests/Support/TestContent.h"

namespace vantor::test {

using namespace toolbox;
using currency::CurrencyComponent;

ENUM(ToolboxEvent, Hit)
CARRIES(ToolboxEvent::Hit, Ptr<EntityEventData>)

struct HitCounter : Behaviour {
  int Hits = 0;
  void OnHit() { ++Hits; }
  FIELDS(HitCounter, BASE(Behaviour), OnHit)
};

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
  model->OnDraw(frame);
  const auto brightness = [](const MeshData& mesh) {
    float sum = 0;
    for (const auto& vertex : mesh.Vertices) sum += vertex.Colour.r;
    return sum;
  };
  EXPECT_LT(brightness(*frame.Models[0].Mesh), brightness(*model->GetMesh()) * .95f);
  EXPECT_TRUE(Lightmap::At(0));
  World::FindObject("Trees")->Get<constructions::LightmapSetter>()->Destroy();
  GameDriver::Step();
  EXPECT_FALSE(Lightmap::At(0)) << "the slot is free once its last user has gone";

  World::Find<MeshCombineBinder>()->CombineMeshes();
  const auto& merged = *World::FindObject("Trees")->Get<Model>()->GetMesh();
  EXPECT_EQ(merged.Vertices.size(), 2 * model->GetMesh()->Vertices.size());
  EXPECT_GT(merged.Bounds.Size().x, 50);
}

TEST_F(ToolboxSceneTest, StaticSceneryIsCombinedAnewWithoutWhatHasGone) {
  const auto combined = World::FindObject("Combiner")->Get<Model>(), first = World::FindObject("Scenery")->FindPath("First")->Get<Model>();
  EXPECT_FALSE(first->IsEnabled());
  EXPECT_EQ(combined->GetMesh()->Vertices.size(), 2 * first->GetMesh()->Vertices.size());
  World::FindObject("Scenery")->FindPath("Second")->DestroyNow();
  World::Find<CombineStaticComponent>()->CombineStatic();
  EXPECT_EQ(combined->GetMesh()->Vertices.size(), first->GetMesh()->Vertices.size());
}

TEST_F(ToolboxSceneTest, SwitchesFollowTheBuildTheManagersAndTheirCommands) {
  EXPECT_FALSE(World::FindObject("SceneStandIn"));
  EXPECT_EQ(bool(World::FindObject("ForDevelopers")), Device::Current().IsDevelopmentBuild);
  EXPECT_EQ(ScreenSleep::KeepAwakeFor, 90);

  const auto hud = World::Find<HUD>();
  hud->OnClickButtonMission();
  EXPECT_EQ(hud->LoadingPanel->Get<Widget>()->Alpha, 1);
  EXPECT_TRUE(hud->MissionButton->IsSwitchedOn() && !hud->HeadquarterButton->IsSwitchedOn());
  hud->OnLoadMissionHUD();
  EXPECT_TRUE(hud->MissionPanel->IsSwitchedOn());
  for (const auto& hidden : {hud->HeadquarterPanel, hud->LoadingPanel, hud->Chat}) EXPECT_FALSE(hidden->IsSwitchedOn()) << hidden->Name;

  const auto shower = World::FindObject("Shower")->Get<ParticleSystem>();
  const auto payday = World::FindObject("Payday", true);
  shower->Stop();
  payday->SetActive(true);
  EXPECT_TRUE(shower->IsPlaying());
  EXPECT_FALSE(payday->IsSwitchedOn()) << "ready for the next time";

  const auto hqCamera = Camera::GetMain();
  const auto closeup = World::FindObject("Closeup", true);
  closeup->SetActive(true);
  GameDriver::Step();
  EXPECT_EQ(Camera::GetMain(), closeup->Get<Camera>());
  closeup->SetActive(false);
  EXPECT_EQ(Camera::GetMain(), hqCamera);
}

TEST_F(ToolboxSceneTest, AForwardedTapHurriesAnAnimationThatHasPlayedLongEnough) {
  const auto animator = World::FindObject("Lid")->Get<Animator>();
  const auto hurry = World::Find<FinishAnimationOnTapBehaviour>();
  const auto tap = New<Gesture>();
  animator->Play("open");
  EXPECT_FALSE(hurry->CanBegin(*tap, {{.IsNew = true}}));
  animator->Advance(.2f);
  EXPECT_TRUE(hurry->CanBegin(*tap, {{.IsNew = true}}));
  World::FindObject("Handle")->Send("OnTap", tap);
  EXPECT_EQ(animator->Speed, 4);
}

TEST_F(ToolboxSceneTest, BindingsBringAMenuToItsItemAndAMarkerToItsEntity) {
  const auto command = As<building::BuildingCommandContext>(World::FindObject("Bound")->Get<ContextHolder>()->GetContext());
  EXPECT_FALSE(Ui::IsShown("PopupContent"));
  command->Active = true;
  GameDriver::Step();
  command->Enabled = true;
  GameDriver::Step();
  EXPECT_EQ(Ui::Find("PopupContent")->GetScreenCentre(), Ui::Find("Bound/Item")->GetScreenCentre());

  const auto building = Root()->Map->Buildings[0];
  const auto marker = World::FindObject("Marker", true);
  marker->Get<ContextHolder>()->SetContext(building);
  marker->SetActive(true);
  GameDriver::Step();
  EXPECT_EQ(marker->GetPosition(), shell::EntityGameObjectMap::Instance->Find(building->EntityId)->GetPosition());
}

TEST_F(ToolboxSceneTest, EntitiesGetPooledObjectsThatFollowTheirComponents) {
  const auto game = New<core::Game>();
  const auto bridge = World::Find<EntityGameObjectsBehaviour>();
  bridge->Mappings = {{&TypeOf<CurrencyComponent>(), &TypeOf<MoveObject>()}};
  bridge->Delegates = {{ToolboxEvent::Hit, "OnHit"}};
  bridge->SetupForGame(game);
  const int entity = game->EntityManager->CreateEntity();
  game->EntityManager->AddComponent<CurrencyComponent>(entity);
  game->EventManager->ProcessEvents();
  const auto object = bridge->FindEntityObject(entity);
  EXPECT_TRUE(object->Get<MoveObject>());
  EXPECT_TRUE(object->Get<EntityBehaviour>()->GetLogicComponent<CurrencyComponent>());

  const auto counter = object->Add<HitCounter>();
  const auto hit = New<EntityEventData>();
  hit->EntityId = entity;
  game->EventManager->FireImmediately(ToolboxEvent::Hit, hit);
  EXPECT_EQ(counter->Hits, 1);

  game->EntityManager->RemoveEntity(entity);
  game->EventManager->ProcessEvents();
  EXPECT_FALSE(object->Get<MoveObject>());
  EXPECT_EQ(World::Find<EntityObjectPool>()->Alloc(), object);
}

TEST_F(ToolboxSceneTest, ErrorsReachDialogsInTurnAndAFile) {
  const auto provoked = ExpectLogged("went wrong");
  World::FindObject("Bridge")->Get<CatchExceptionsBehaviour>()->SetEnabled(true);
  std::filesystem::create_directories(Files::Persistent().GetRoot() / "a folder");
  const FileLogger broken("a folder"), logger("errors.log");
  Console::Error("This went wrong");
  Console::Print("This is fine");
  DebugGUI::ModalDialog("Second", "text");
  GameDriver::Settle();
  EXPECT_THAT(GameDriver::Read("Text", "DebugError").As<std::string>(), testing::HasSubstr("went wrong"));
  EXPECT_THAT(Files::Persistent().Read("errors.log").value(), testing::EndsWith(" This went wrong\n"));
}

static Ptr<BlueprintManager> MakePurseBlueprints() {
  core::data::Blueprint purse, heirloom;
  purse.ComponentTypes = {"CurrencyComponent"};
  heirloom.ParentId = "purse";
  const auto blueprints = New<BlueprintManager>();
  blueprints->AddBlueprint("purse", purse.Create());
  blueprints->AddBlueprint("heirloom", heirloom.Create());
  return blueprints;
}

TEST(ToolboxTest, AnEntityPlacedInASceneIsCreatedWithEachGame) {
  RegisterFeatures();
  const auto object = SceneObject::Create("Treasure");
  const auto host = object->Add<shell::GameBehaviour>();
  const auto placed = object->Add<EntityConfigurationBehaviour>();
  placed->BlueprintId = "purse";
  placed->Keys = {"CurrencyComponent.Credits"};
  placed->ValueTypes = {"System.Int32"};
  placed->Values = {"12"};

  const auto game = New<core::Game>();
  game->EntityManager->BlueprintManager = MakePurseBlueprints();
  host->SetGame(game);
  EXPECT_EQ(game->EntityManager->GetComponent<CurrencyComponent>(placed->EntityId)->Credits, 12);
  object->Add<shell::StartGameBehaviour>();
  World::Step(.1f);
  EXPECT_EQ(host->GetGame(), game) << "a running game is left alone";
}

TEST(ToolboxTest, BlueprintsFindTheirParentsAndGetTextKeysOfTheirOwn) {
  RegisterFeatures();
  const auto blueprints = MakePurseBlueprints();
  const auto heirloom = blueprints->FindBlueprint("heirloom");
  EXPECT_FALSE(TryResolveParent(*heirloom, *New<BlueprintManager>()));
  TryResolveParents(*blueprints, *blueprints);
  EXPECT_EQ(heirloom->Parent, blueprints->FindBlueprint("purse"));

  UpdateLocalizationKeys(*blueprints, {&MemberOf<&CurrencyComponent::Credits>()});
  EXPECT_EQ(heirloom->AttributeTable->GetValue("CurrencyComponent.Credits"), Value("heirloom.CurrencyComponent.Credits"));
  EXPECT_FALSE(heirloom->AttributeTable->Contains("CurrencyComponent.REP"));
}

TEST(ToolboxTest, TheEventQueueIsDumpedWithItsListeners) {
  const auto events = New<core::Game>()->EventManager;
  const auto counter = New<HitCounter>();
  events->RegisterListener({ToolboxEvent::Hit, counter.Get(), &HitCounter::OnHit});
  events->QueueEvent(ToolboxEvent::Hit, New<EntityEventData>());
  std::vector<std::string> lines;
  const ConsoleSink sink([&](ConsoleLevel, std::string_view line) { lines.emplace_back(line); });
  events->DumpEventQueue();
  EXPECT_THAT(lines, testing::ElementsAre(testing::HasSubstr("Dump 1 events"), testing::EndsWith("Hit => HitCounter")));
}

TEST(ToolboxTest, AnEditorsConditionAsksForAllFlagsOrForOne) {
  const auto sideways = static_cast<SwipeDirection>(static_cast<int>(SwipeDirection::Left) | static_cast<int>(SwipeDirection::Right));
  const auto isFulfilled = [&](std::optional<ConditionalFlagsCheck> check, SwipeDirection value) {
    return InspectorCondition{"Direction", sideways, check}.IsFulfilled(value);
  };
  EXPECT_TRUE(isFulfilled({}, sideways));
  EXPECT_FALSE(isFulfilled(ConditionalFlagsCheck::AllSet, SwipeDirection::Left));
  EXPECT_TRUE(isFulfilled(ConditionalFlagsCheck::OneSet, SwipeDirection::Left));
  EXPECT_FALSE(isFulfilled(ConditionalFlagsCheck::OneSet, SwipeDirection::Up));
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

  const auto grid = SceneObject::Create("Grid")->GetOrAdd<GridLines>();
  grid->GridSize = {2, 1};
  Frame frame;
  grid->OnDraw(frame);
  EXPECT_EQ(frame.Lines.size(), 2u + 3u + 4u);

  EXPECT_THAT(FastBlur({{2, 1}, {100, 0, 0, 0, 0, 0, 0, 0}}, 2, 1).Bytes, testing::ElementsAre(50, 0, 0, 255, 0, 0, 0, 255));

  InstanceCounter::Create("Car");
  InstanceCounter::Snapshot();
  InstanceCounter::Create("Car");
  InstanceCounter::DumpToFile();
  EXPECT_THAT(Files::Persistent().Read("instances.rtf").value(), testing::HasSubstr("\\cf2\nCar; 2; 0; +1\\line"));
}

}  // namespace vantor::test
