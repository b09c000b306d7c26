/*
 * Checks the descriptions that ENUM and FIELDS attach to types, and the JSON reading and writing
 * built on them. Reward carries one member of nearly every supported kind, so a single record
 * exercises numbers, text, lists, maps, optional values, enums and nested objects. The tests go
 * from names and members to whole records, then to input that is incomplete, wrong or too deep.
 */
#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"

namespace vantor::engine {

// Late is 9, so Next counts on to 10, and Both is 1 | 2 = 3.
ENUM(Department, None, Fire = 1 << 0, Police = 1 << 1, Both = Fire | Police, Late = 9, Next);

struct Gift : Object {
  int Amount = 2;
  FIELDS(Gift, Amount)
};

struct Reward : Gift {
  std::string ItemType = "none";
  std::vector<int> Levels;
  std::map<std::string, Ptr<Gift>> ByName;
  std::map<Department, int> Counts;
  std::optional<int64_t> Until;
  Department Owner = Department::Police;
  Ptr<List<Ptr<Gift>>> More;
  void OnClaim() { Amount = 0; }
  void OnAdd(int more) { Amount += more; }
  // KEY gives the member another name, which then counts both for lookup and in JSON.
  FIELDS(Reward, BASE(Gift), KEY(ItemType, "item_type"), Levels, ByName, Counts, Until, Owner, More, OnClaim, OnAdd)
};

// Lists no fields of its own, yet must still count as derived from Gift.
struct Plain : Reward {};

TEST(EnumTest, KnowsItsNamesAndNumbers) {
  EXPECT_EQ(ToName(Department::Next), "Next");
  EXPECT_EQ(static_cast<int>(Department::Next), 10);
  // The empty value only selects the enum. A number without a name, such as 77, comes back as its
  // digits.
  EXPECT_EQ(DescribeEnum(Department()).ToName(3), "Both");
  EXPECT_EQ(DescribeEnum(Department()).ToName(77), "77");
  Department found{};
  EXPECT_TRUE(FromName("Late", found));
  EXPECT_EQ(found, Department::Late);
  EXPECT_FALSE(FromName("late", found));
  EXPECT_EQ(ValuesOf<Department>().size(), 6u);
}

TEST(TypeInfoTest, ListsMembersOfTheBaseFirst) {
  auto reward = New<Reward>();
  std::vector<std::string> names;
  reward->GetType().ForEachMember([&](const Member& member) { names.push_back(member.Name); });
  EXPECT_THAT(names,
              ::testing::ElementsAre("Amount", "item_type", "Levels", "ByName", "Counts", "Until", "Owner", "More", "OnClaim", "OnAdd"));
  EXPECT_EQ(MemberOf<&Reward::ItemType>().Name, "item_type");
  EXPECT_TRUE(TypeOf<Plain>().DerivesFrom(TypeOf<Gift>()));

  // Arguments are passed as values: 5 is added to the default of 2. OnClaim takes none and gets an
  // empty list.
  reward->GetType().Find("OnAdd")->Invoke(*reward, 5);
  EXPECT_EQ(reward->Amount, 7);
  reward->GetType().Find("OnClaim")->Invoke(*reward, {});
  EXPECT_EQ(reward->Amount, 0);
}

TEST(JsonTest, ReadsAndWritesRecords) {
  // Map keys may be an enum's name or its number, so "2" means Police. Members the type does not
  // know are skipped, and null leaves a pointer empty.
  const auto text = R"({"Amount":7,"item_type":"Ladder","Levels":[1,2],"ByName":{"a":{"Amount":3},"b":null},"Counts":{"Fire":4,"2":5},
    "Until":1700000000000,"Owner":"Late","More":[{"Amount":9}],"Unknown":[{}]})";
  auto reward = FromJson<Reward>(ParseJson(text));
  EXPECT_EQ(reward->Amount, 7);
  EXPECT_EQ(reward->ItemType, "Ladder");
  EXPECT_EQ(reward->ByName["a"]->Amount, 3);
  EXPECT_FALSE(reward->ByName["b"]);
  EXPECT_EQ(reward->Counts[Department::Police], 5);
  EXPECT_EQ(reward->Until, 1700000000000);
  EXPECT_EQ(reward->Owner, Department::Late);
  EXPECT_EQ(reward->More->at(0)->Amount, 9);

  auto again = FromJson<Reward>(WriteJson(*reward));
  // Comparing the written texts covers every member, including those not checked one by one above.
  EXPECT_EQ(WriteJson(*again), WriteJson(*reward));
}

TEST(JsonTest, KeepsDefaultsAndConvertsWhatIsLossless) {
  // The largest int64 must be read as an integer, since a double would round it up to 2^63. Null
  // and absent members keep their defaults.
  auto reward = FromJson<Reward>(ParseJson(R"({"Amount":"12","item_type":5,"Levels":null,"Until":9223372036854775807})"));
  EXPECT_EQ(reward->Amount, 12);
  EXPECT_EQ(reward->Until, std::numeric_limits<int64_t>::max());
  EXPECT_EQ(reward->ItemType, "5");
  EXPECT_EQ(reward->Owner, Department::Police);
}

TEST(JsonTest, LeavesOutWhatANewerProgramCounts) {
  // An unknown enum name as a key drops that entry alone; the rest of the map is still read.
  const auto reward = FromJson<Reward>(ParseJson(R"({"Counts":{"Submarines":3,"Fire":4}})"));
  EXPECT_THAT(reward->Counts, ::testing::ElementsAre(std::pair(Department::Fire, 4)));
}

TEST(JsonTest, NamesTheMemberThatIsWrong) {
  // 4000000000 does not fit an int, 2147483647.6 has a fraction at the very edge of the range, and
  // the Until value is one above the largest int64.
  for (const char* text :
       {R"({"Amount":"x"})", R"({"Amount":4000000000})", R"({"Amount":2147483647.6})", R"({"Until":9223372036854775808})",
        R"({"Levels":3})", R"({"ByName":{"a":{"Amount":[]}}})", R"({"item_type":{}})"})
    EXPECT_THROW(FromJson<Reward>(ParseJson(text)), FormatError) << text;
  EXPECT_THROW(ParseJson("{\"a\":"), FormatError);
}

TEST(JsonTest, RefusesToNestTooDeeply) {
  const auto nest = [](int depth) { return std::string(depth, '[') + std::string(depth, ']'); };
  EXPECT_NO_THROW(ParseJson(nest(200)));
  EXPECT_THROW(ParseJson(nest(201)), FormatError);
  // The string holds one escaped backslash and ends at the next quote, so the brackets after it
  // count. In the following line the quote itself is escaped, so the 300 brackets lie inside the
  // string and do not.
  EXPECT_THROW(ParseJson(R"(["\\",)" + nest(201) + "]"), FormatError);
  EXPECT_NO_THROW(ParseJson(R"(["\\\")" + std::string(300, '[') + "\"]"));
  EXPECT_THROW(ParseJson(std::string(100'000, '[')), FormatError);
}

}  // namespace vantor::engine
