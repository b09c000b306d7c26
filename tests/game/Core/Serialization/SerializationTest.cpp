#include "game/Core/Register.h"
#include "game/Core/Serialization/BinaryDeserializer.h"
#include "game/Core/Serialization/BinarySerializer.h"
#include "game/Core/Serialization/BlueprintData.h"
#include "game/Core/Serialization/DataTypes.h"
#include "game/Core/Serialization/DictionarySerializer.h"
#include "game/Core/Serialization/XmlSerializer.h"

namespace vantor::core {

ENUM(Weather, Sun, Rain, Snow)

struct LampComponent : EntityComponent {
  FIELDS(LampComponent, BASE(EntityComponent))
};

static Ptr<AttributeTable> MakeTable() {
  const auto names = New<List<std::string>>();
  names->assign({"a & b", ""});
  return New<AttributeTable>(AttributeTable{
      {"Level", 3},
      {"Time", Value(int64_t(1) << 40)},
      {"Speed", 0.1f},
      {"Exact", 1e-5},
      {"Open", true},
      {"Name", " Ünter <den> \n"},
      {"Place", Vector2I(-3, 4)},
      {"Weather", Weather::Snow},
      {"Names", names},
      {"Inner", New<AttributeTable>(AttributeTable{{"Deep", 1}})},
  });
}

static data::Blueprints MakeBlueprints() {
  BlueprintManager manager;
  const auto lamp = New<Blueprint>();
  lamp->AddComponentTypes<LampComponent>();
  lamp->AttributeTable->SetValue("LampComponent.Colour", "red");
  manager.AddBlueprint("lamp", lamp);
  const auto child = New<Blueprint>();
  child->ParentId = "lamp";
  manager.AddBlueprint("small lamp", child);
  return data::Describe(manager);
}

struct SerializationTest : ::testing::Test {
  SerializationTest() {
    core::Register();
    Types::Register<LampComponent>();
    DataTypes::Register<Weather>();
  }
};

struct Binary {
  template <class T>
  static T Copy(const T& value) {
    return BinaryDeserializer::Deserialize<T>(BinarySerializer::Serialize(value));
  }
};
struct Dictionary {
  template <class T>
  static T Copy(const T& value) {
    return DictionarySerializer::Deserialize<T>(nlohmann::json::parse(DictionarySerializer::Serialize(value).dump()));
  }
};
struct Xml {
  template <class T>
  static T Copy(const T& value) {
    return XmlSerializer::Deserialize<T>("Data", XmlSerializer::Serialize("Data", value));
  }
};

template <class Form>
struct FormTest : SerializationTest {};
using Forms = ::testing::Types<Binary, Dictionary, Xml>;
TYPED_TEST_SUITE(FormTest, Forms);

TYPED_TEST(FormTest, KeepsATableWithTheExactTypes) {
  const auto table = MakeTable(), copy = TypeParam::Copy(table);
  table->ForEach([&](const std::string& key, const Value& value) {
    EXPECT_EQ(copy->GetValue(key).GetTypeName(), value.GetTypeName()) << key;
    EXPECT_EQ(copy->GetValue(key).ToText(), value.ToText()) << key;
  });
  EXPECT_TRUE(copy->Equals(*table));
  EXPECT_EQ(TypeParam::Copy(New<AttributeTable>())->GetCount(), 0);
}

TYPED_TEST(FormTest, KeepsBlueprints) {
  const auto copy = TypeParam::Copy(MakeBlueprints());
  ASSERT_EQ(copy.size(), 2u);
  const auto lamp = copy.at("lamp")->Create();
  EXPECT_EQ(lamp->ComponentTypes, std::vector{&TypeOf<LampComponent>()});
  EXPECT_EQ(lamp->AttributeTable->GetValue("LampComponent.Colour"), "red");
  EXPECT_EQ(copy.at("small lamp")->ParentId, "lamp");
}

TEST_F(SerializationTest, TheBinaryFormIsFixed) {
  const auto table = New<AttributeTable>(AttributeTable{{"Level", 3}});
  using namespace std::string_literals;
  const auto bytes = "\1\0\0\0\x0dSystem.Object\x0dSystem.Object\x0dSystem.String\5Level\x0cSystem.Int32\3\0\0\0"s;
  EXPECT_EQ(BinarySerializer::Serialize(table), bytes);
  EXPECT_EQ(BinarySerializer::Serialize(std::string(200, 'x')).substr(0, 3), "\xc8\x01x");
  EXPECT_EQ(BinarySerializer::Serialize(Weather::Rain), "\4Rain");
  EXPECT_THROW(BinarySerializer::Serialize(New<AttributeTable>(AttributeTable{{"Nothing", nullptr}})), SerializationError);
}

TEST_F(SerializationTest, TheDictionaryFormIsFixed) {
  EXPECT_EQ(DictionarySerializer::Serialize(std::vector<std::string>{"a", "b"}).dump(),
            R"({"0":"a","1":"b","Count":2,"Type":"System.String"})");
  EXPECT_EQ(DictionarySerializer::Serialize(std::vector<Value>{5, nullptr}).dump(),
            R"({"0":{"value":5},"1":null,"Count":2,"Type":"System.Object"})");
  EXPECT_THROW(DictionarySerializer::Serialize(std::map<int, int>{{1, 2}}), SerializationError);
}

TEST_F(SerializationTest, TheXmlFormIsFixed) {
  const auto places = New<List<int>>();
  places->assign({1, 2});
  const auto table = New<AttributeTable>(AttributeTable{{"Level", nullptr}, {"Places", places}});
  EXPECT_EQ(XmlSerializer::Serialize("AttributeTable", table), R"(<?xml version="1.0"?>
<AttributeTable>
  <Attribute keyType="System.String">
    <Key>Level</Key>
  </Attribute>
  <Attribute keyType="System.String" valueType="System.Collections.Generic.List`1[[System.Int32]]">
    <Key>Places</Key>
    <Value>
      <int>1</int>
      <int>2</int>
    </Value>
  </Attribute>
</AttributeTable>
)");
  EXPECT_EQ(XmlSerializer::Serialize("BlueprintManager", MakeBlueprints()), R"(<?xml version="1.0"?>
<BlueprintManager>
  <Entry>
    <Id>lamp</Id>
    <Blueprint>
      <AttributeTable>
        <Attribute keyType="System.String" valueType="System.String">
          <Key>LampComponent.Colour</Key>
          <Value>red</Value>
        </Attribute>
      </AttributeTable>
      <ComponentTypes>
        <ComponentType>LampComponent</ComponentType>
      </ComponentTypes>
    </Blueprint>
  </Entry>
  <Entry>
    <Id>small lamp</Id>
    <Blueprint>
      <ParentId>lamp</ParentId>
    </Blueprint>
  </Entry>
</BlueprintManager>
)");
}

TEST_F(SerializationTest, AValueOfAnyTypeNamesItInXml) {
  const std::vector<Value> values{5, nullptr, New<List<int>>(1, 7)};
  const auto text = XmlSerializer::Serialize("Data", values);
  EXPECT_EQ(text, R"(<?xml version="1.0"?>
<Data>
  <Value type="System.Int32">
    <int>5</int>
  </Value>
  <Value type="null" />
  <Value type="System.Collections.Generic.List`1[[System.Int32]]">
    <ArrayOfInt>
      <int>7</int>
    </ArrayOfInt>
  </Value>
</Data>
)");
  const auto read = XmlSerializer::Deserialize<std::vector<Value>>("Data", text);
  EXPECT_EQ(read.at(0), Value(5));
  EXPECT_TRUE(read.at(1).IsNone());
  EXPECT_EQ(read.at(2).As<Ptr<List<int>>>()->at(0), 7);
  EXPECT_THROW(XmlSerializer::Deserialize<std::vector<Value>>("Data", "<Data><Value/></Data>"), FormatError);
}

// Every cut and every changed byte of a file gives a value or an error.
TEST_F(SerializationTest, DamagedFilesEndInAnError) {
  const auto tryToRead = [](const auto& read) {
    try {
      read();
    } catch (const Error&) {
      return false;
    }
    return true;
  };
  const auto bytes = BinarySerializer::Serialize(MakeTable()), xml = XmlSerializer::Serialize("AttributeTable", MakeTable());
  for (size_t i = 0; i < bytes.size(); ++i) {
    EXPECT_FALSE(tryToRead([&] { BinaryDeserializer::Deserialize<Ptr<AttributeTable>>(bytes.substr(0, i)); })) << i;
    for (const char damage : {'\0', '\x7f', '\xff'}) {
      auto damaged = bytes;
      damaged[i] = damage;
      tryToRead([&] { BinaryDeserializer::Deserialize<Ptr<AttributeTable>>(damaged); });
    }
  }
  for (size_t i = 0; i + 2 < xml.size(); ++i)
    EXPECT_FALSE(tryToRead([&] { XmlSerializer::Deserialize<Ptr<AttributeTable>>("AttributeTable", xml.substr(0, i)); })) << i;

  std::string deep = "<AttributeTable/>";
  for (int i = 0; i < 1000; ++i) deep = "<AttributeTable>" + deep + "</AttributeTable>";
  EXPECT_FALSE(tryToRead([&] { XmlSerializer::Deserialize<Ptr<AttributeTable>>("AttributeTable", deep); }));
}

}  // namespace vantor::core
