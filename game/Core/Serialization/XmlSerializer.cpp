/*
 * Writes values as indented XML and reads them back, guided by their type. WriteValue and
 * ReadValue choose by kind and call the record and untyped helpers, which call them again for
 * nested content. Fields are matched by element name, while list items and the two parts of a map
 * entry are matched by position. Untyped values carry their type name in an attribute. Read checks
 * the syntax, nesting and root name before it fills anything.
 */
#include "game/Core/Serialization/XmlSerializer.h"

#include <pugixml.hpp>

#include "engine/Core/TextValue.h"
#include "game/Core/AttributeTable.h"
#include "game/Core/Serialization/DataTypes.h"

namespace vantor::core {

using pugi::xml_node;

// Declared early because these two and the helpers below call each other.
static void WriteValue(xml_node node, const ValueType& type, const void* field);
static void ReadValue(xml_node node, const ValueType& type, void* field);

// --- Writing

static std::string ItemName(const ValueType& type) {
  switch (type.Kind) {
    case ValueKind::Text:
      return "string";
    case ValueKind::Int:
      return "int";
    case ValueKind::Long:
      return "long";
    case ValueKind::Float:
      return "float";
    case ValueKind::Double:
      return "double";
    case ValueKind::Bool:
      return "boolean";
    case ValueKind::Pointer:
      return ItemName(type.Element());
    case ValueKind::List:
      // A list of lists of int is called ArrayOfArrayOfInt.
      return "ArrayOf" + FirstLetterToUpper(ItemName(type.Element()));
    default:
      return type.Name;
  }
}

// The items of Wheels are called Wheel; if the list's name is not a plural, they are named after their type.
static std::string ItemName(xml_node list, const ValueType& type) {
  const std::string name = list.name();
  // An item of Sizes is called Size, and one of an int list named Data is called int. ReadValue
  // ignores these names.
  return name.ends_with('s') ? name.substr(0, name.size() - 1) : ItemName(type);
}

// Writes an untyped value as a child, named after its type if there is no name, and the type as an attribute of the parent.
static void WriteUntyped(xml_node parent, const char* typeAttribute, const Value& value, const char* name = nullptr) {
  const auto& open = DataTypes::Of(value);
  // The parent carries the type because the child's name need not reveal it: Key and Value are
  // fixed names.
  parent.append_attribute(typeAttribute) = open.Name.c_str();
  open.Show(value, [&](const ValueType& type, const void* held) {
    WriteValue(parent.append_child(name ? name : ItemName(type).c_str()), type, held);
  });
}

static void WriteRecord(xml_node node, const Object& record) {
  if (const auto* table = dynamic_cast<const AttributeTable*>(&record)) {
    table->ForEach([&](const std::string& key, const Value& value) {
      auto pair = node.append_child("Attribute");
      // For a key Speed with the int 5, the element gets keyType System.String, valueType
      // System.Int32 and the children Key and Value.
      WriteUntyped(pair, "keyType", key, "Key");
      // An empty value leaves out both the attribute and the child, and ReadRecord takes the
      // absent child as an empty value.
      if (!value.IsNone()) WriteUntyped(pair, "valueType", value, "Value");
    });
    return;
  }
  record.GetType().ForEachMember([&](const Member& member) {
    if (member.Kind != MemberKind::Field) return;
    auto child = node.append_child(member.Name.c_str());
    WriteValue(child, *member.Type, member.Locate(const_cast<Object&>(record)));
    // Null pointers, empty lists and empty texts leave no child nodes. Dropping the element means
    // that reading keeps the field's default. An empty untyped value is dropped too, as its
    // attribute is no child node.
    if (!child.first_child()) node.remove_child(child);
  });
}

static std::string ToText(const ValueType& type, const void* field) {
  const auto text = type.Get(field).ToText();
  if (type.Kind == ValueKind::Bool) return ToLower(text);
  if (type.Kind == ValueKind::Float || type.Kind == ValueKind::Double) return ToUpper(text);  // "1E-05", "INF"
  return text;
}

static void WriteValue(xml_node node, const ValueType& type, const void* field) {
  void* holder = const_cast<void*>(field);
  switch (type.Kind) {
    case ValueKind::Record:
      return WriteRecord(node, *static_cast<const Object*>(field));
    case ValueKind::Pointer:
      if (const auto object = type.Get(field).AsOr<Ptr<Object>>({})) WriteValue(node, type.Element(), object.Get());
      return;
    case ValueKind::Optional:
      return type.Visit(holder, [&](const void*, void* held) { WriteValue(node, type.Element(), held); });
    case ValueKind::Any:
      if (const auto& value = *static_cast<const Value*>(field); !value.IsNone()) return WriteUntyped(node, "type", value);
      // Marks an empty value inside a list or map, where elements are not dropped. ReadUntyped
      // recognises the word.
      node.append_attribute("type") = "null";
      return;
    case ValueKind::List: {
      const auto name = ItemName(node, type.Element());
      return type.Visit(holder, [&](const void*, void* item) { WriteValue(node.append_child(name.c_str()), type.Element(), item); });
    }
    case ValueKind::Map:  // a record by its id
      return type.Visit(holder, [&](const void* key, void* element) {
        auto entry = node.append_child("Entry");
        WriteValue(entry.append_child("Id"), type.Key(), key);
        WriteValue(entry.append_child(ItemName(type.Element()).c_str()), type.Element(), element);
      });
    case ValueKind::Vector:
      for (int i = 0; i < type.Vector->Count; ++i) {
        const std::string name(1, "XYZW"[i]);
        const auto& component = type.Vector->IsInteger ? ValueTypeOf<int>() : ValueTypeOf<float>();
        // Stepping by int fits both component types, as int and float take 4 bytes each. The
        // component type decides how the bytes are read.
        WriteValue(node.append_child(name.c_str()), component, static_cast<const int*>(field) + i);
      }
      return;
    case ValueKind::Reference:
      throw SerializationError("Unsupported type: " + type.Name);
    default:
      // Assigning an empty text would still add a text node, and WriteRecord would then keep the
      // element.
      if (const auto text = ToText(type, field); !text.empty()) node.text() = text.c_str();
  }
}

std::string XmlSerializer::Write(const std::string& rootName, const ValueType& type, const void* value) {
  pugi::xml_document document;
  WriteValue(document.append_child(rootName.c_str()), type, value);
  std::ostringstream text;
  document.save(text, "  ");
  return text.str();
}

// --- Reading

static std::vector<xml_node> Elements(xml_node node) {
  std::vector<xml_node> elements;
  // Skips text nodes, since an element that is empty but for whitespace keeps it under the load
  // options in Read.
  for (auto child : node.children())
    if (child.type() == pugi::node_element) elements.push_back(child);
  return elements;
}

static Value ReadUntyped(xml_node parent, const char* typeAttribute, xml_node content) {
  const auto name = parent.attribute(typeAttribute);
  if (!name) throw FormatError(std::string("expected a ") + typeAttribute + " attribute!");
  // Must precede Find, which throws for a name that is not registered.
  if (name.value() == std::string_view("null")) return {};
  return DataTypes::Find(name.value()).Make([&](const ValueType& type, void* field) { ReadValue(content, type, field); });
}

static void ReadRecord(xml_node node, Object& record) {
  if (auto* table = dynamic_cast<AttributeTable*>(&record)) {
    for (const auto pair : node.children("Attribute")) {
      const auto value = pair.child("Value");
      table->AddValue(ReadUntyped(pair, "keyType", pair.child("Key")).As<std::string>(),
                      value ? ReadUntyped(pair, "valueType", value) : Value());
    }
    return;
  }
  // Elements without a matching field are skipped, and fields without an element keep their value.
  for (const auto child : Elements(node))
    if (const auto* member = record.GetType().Find(child.name()); member && member->Kind == MemberKind::Field)
      ReadValue(child, *member->Type, member->Locate(record));
}

static void ReadValue(xml_node node, const ValueType& type, void* field) {
  switch (type.Kind) {
    case ValueKind::Record:
      return ReadRecord(node, *static_cast<Object*>(field));
    case ValueKind::Pointer: {
      const auto object = type.Record().Create();
      ReadValue(node, type.Element(), object.Get());
      return type.Set(field, object);
    }
    case ValueKind::Optional:
      return ReadValue(node, type.Element(), type.Add(field, nullptr));
    // The first child element is taken whatever its name, since WriteUntyped named it after its
    // type.
    case ValueKind::Any:
      *static_cast<Value*>(field) =
          ReadUntyped(node, "type", node.find_child([](xml_node child) { return child.type() == pugi::node_element; }));
      return;
    case ValueKind::List:
      // Otherwise the items read would follow those already in the list.
      type.Clear(field);
      for (const auto item : Elements(node)) ReadValue(item, type.Element(), type.Add(field, nullptr));
      return;
    case ValueKind::Map:
      type.Clear(field);
      for (const auto entry : Elements(node)) {
        const auto pair = Elements(entry);
        if (pair.size() != 2) throw FormatError("An entry has an id and a value.");
        const auto readKey = [&](const ValueType& keyType, void* key) { ReadValue(pair[0], keyType, key); };
        // AddPair reads the key first and returns the place for the element, which is then filled.
        ReadValue(pair[1], type.Element(), DataTypes::AddPair(type, field, readKey));
      }
      return;
    case ValueKind::Vector:
      for (int i = 0; i < type.Vector->Count; ++i) {
        const auto& component = type.Vector->IsInteger ? ValueTypeOf<int>() : ValueTypeOf<float>();
        // Components are found by name, so X and Y may come in either order.
        ReadValue(node.child(std::string(1, "XYZW"[i]).c_str()), component, static_cast<int*>(field) + i);
      }
      return;
    default:
      ReadText(node.text().get(), type, field);
  }
}

// Limits how deeply tables may be nested.
struct DepthCheck : pugi::xml_tree_walker {
  // Returning false ends traverse, which then reports failure. The root element has depth 0, so
  // depth 199 passes and 200 fails.
  bool for_each(xml_node&) override { return depth() < 200; }
};

void XmlSerializer::Read(const std::string& rootName, std::string_view text, const ValueType& type, void* value) {
  pugi::xml_document document;
  // parse_ws_pcdata_single keeps whitespace that is an element's sole content; the default would
  // drop it and lose a text of one space.
  const auto result = document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_ws_pcdata_single);
  if (!result) throw FormatError(std::string("This is no XML: ") + result.description());
  // Must run before ReadValue, which recurses for each level and could exhaust the stack.
  if (DepthCheck check; !document.traverse(check)) throw FormatError("The elements are nested too deeply.");
  const auto root = document.document_element();
  if (root.name() != rootName) throw FormatError("This is a " + std::string(root.name()) + " and no " + rootName + ".");
  // Fills value in place, so an exception here can leave it partly read.
  ReadValue(root, type, value);
}

}  // namespace vantor::core
