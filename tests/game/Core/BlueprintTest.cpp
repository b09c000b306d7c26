/*
 * Follows blueprints from their managers to finished entities. A game gets a blueprint manager,
 * and its entity manager then creates an entity whose attributes may themselves describe further
 * entities or nested objects. The other tests cover the lookup of parents by id and several
 * managers that are searched in order as if they were one.
 */
#include "game/Core/EntityConfiguration.h"
#include "game/Core/Game.h"
#include "game/Core/HierarchicalBlueprintManager.h"

namespace vantor::core {

// A plain object, not a component: it is filled from a table nested in the depot's attributes.
struct CrewData : Object {
  int Size = 1;
  FIELDS(CrewData, Size)
};
struct DepotComponent : EntityComponent {
  int Gate = 0;
  std::vector<int> Vehicles;
  Ptr<CrewData> Crew;
  FIELDS(DepotComponent, BASE(EntityComponent), Gate, Vehicles, Crew)
};

static Ptr<EntityConfiguration> Configure(const std::string& blueprintId) {
  auto configuration = New<EntityConfiguration>();
  configuration->BlueprintId = blueprintId;
  return configuration;
}

TEST(BlueprintTest, AnEntityBringsTheOnesItIsMadeOf) {
  const auto game = New<Game>();
  game->SetBlueprintManager(New<BlueprintManager>());
  game->GetBlueprintManager()->AddBlueprint("part", New<Blueprint>());

  const auto depot = New<Blueprint>();
  depot->AddComponentTypes<DepotComponent>();
  const auto vehicles = New<List<Ptr<EntityConfiguration>>>();
  vehicles->assign({Configure("part"), Configure(""), Configure("part")});
  // A configuration assigned to an int field is created as an entity of its own, and the field
  // receives its id.
  depot->AttributeTable->SetValue("DepotComponent.Gate", Configure("part"));
  depot->AttributeTable->SetValue("DepotComponent.Vehicles", vehicles);
  depot->AttributeTable->SetValue("DepotComponent.Crew", New<AttributeTable>(AttributeTable{{"CrewData.Size", 4}}));

  auto& entities = *game->EntityManager;
  const auto component = entities.GetComponent<DepotComponent>(entities.CreateEntity(depot));
  EXPECT_TRUE(entities.EntityIsAlive(component->Gate));
  // Of the three configurations in the list, the two for "part" become vehicles.
  EXPECT_EQ(component->Vehicles.size(), 2u);
  EXPECT_EQ(component->Crew->Size, 4);
  // The depot, its gate and two vehicles make 4; the crew is no entity.
  EXPECT_EQ(entities.GetEntityCount(), 4);
}

TEST(BlueprintTest, ParentsAreFoundById) {
  BlueprintManager blueprints;
  for (const char* id : {"a", "b", "c"}) blueprints.AddBlueprint(id, New<Blueprint>());
  const auto find = [&](const char* id) { return blueprints.GetBlueprint(id); };
  find("a")->ParentId = "b";
  find("b")->ParentId = "a";
  ResolveParent(*find("a"), blueprints);
  EXPECT_EQ(find("a")->Parent, find("b"));
  // By now a has b as its resolved parent, so linking b to a would close a circle.
  EXPECT_THROW(ResolveParent(*find("b"), blueprints), InvalidOperationError);
  find("c")->ParentId = "nowhere";
  EXPECT_THROW(ResolveParent(*find("c"), blueprints), KeyNotFoundError);
}

TEST(BlueprintTest, SeveralManagersAnswerAsOne) {
  const auto first = New<BlueprintManager>(), second = New<BlueprintManager>();
  const auto one = New<Blueprint>(), other = New<Blueprint>();
  first->AddBlueprint("both", one);
  second->AddBlueprint("both", other);
  second->AddBlueprint("second", other);

  HierarchicalBlueprintManager all({first, second});
  EXPECT_EQ(all.GetBlueprint("both"), one);
  EXPECT_EQ(all.GetBlueprint("second"), other);
  // An id held by both managers is counted twice: 1 + 2 = 3.
  EXPECT_EQ(all.GetBlueprints().size(), 3u);
  EXPECT_TRUE(all.RemoveBlueprint("both"));
  // Removal took the entry of the first manager alone, which uncovers the one in the second.
  EXPECT_EQ(all.GetBlueprint("both"), other);
  all.ChangeBlueprintId("second", "renamed");
  // A rename is done in the manager that holds the id, whereas a new blueprint goes into the
  // first.
  EXPECT_TRUE(second->ContainsBlueprint("renamed"));
  all.AddBlueprint("new", one);
  EXPECT_TRUE(first->ContainsBlueprint("new"));
}

}  // namespace vantor::core
