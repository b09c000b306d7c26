#include "engine/Scene/SceneFile.h"

#include "engine/Core/TextValue.h"
#include "engine/Core/XmlFile.h"
#include "engine/Scene/Layers.h"
#include "engine/Storage/Resources.h"

namespace vantor::engine {

namespace {

using Parameters = std::map<std::string, std::string>;

auto& Files() {
  static std::map<std::string, std::shared_ptr<const XmlFile>> files;
  return files;
}

std::string PathOf(const std::string& name, bool isTemplate) { return (isTemplate ? "templates/" : "scenes/") + name + ".xml"; }

std::shared_ptr<const XmlFile> Open(const std::string& name, bool isTemplate) {
  const auto path = PathOf(name, isTemplate);
  if (auto found = Files().find(path); found != Files().end()) return found->second;
  auto file = std::make_shared<const XmlFile>(path);
  const std::string outermost = isTemplate ? "template" : "scene";
  if (file->GetRoot().name() != outermost) file->Fail(file->GetRoot(), "the outermost element must be <" + outermost + ">");
  return Files()[path] = file;
}

// Builds the objects of one file; each <use> has a builder of its own with its parameters.
class Builder {
 public:
  struct Link {  // a reference that is resolved after all objects are built
    std::shared_ptr<const XmlFile> File;
    ptrdiff_t Offset;
    const ValueType* Type;
    void* Field;
    Ptr<SceneObject> From;
    std::string Path;
  };

  Builder(std::shared_ptr<const XmlFile> file, Parameters parameters, std::vector<Link>& links)
      : file(std::move(file)), parameters(std::move(parameters)), links(links) {}

  Ptr<SceneObject> BuildTemplate() {
    CheckParameters();
    const auto object = file->GetRoot().child("object");
    const auto use = file->GetRoot().child("use");
    if (!object && !use) file->Fail(file->GetRoot(), "a template needs an <object>");
    return BuildChild(object ? object : use);
  }

  Ptr<SceneObject> BuildChild(pugi::xml_node node, const Ptr<SceneObject>& parent = nullptr) {
    const bool isUse = IsNamed(node, "use");
    auto object = isUse ? BuildUse(node) : New<SceneObject>();
    if (parent) object->SetLayer(parent->GetLayer(), true);
    Place(node, *object);
    if (!isUse) BuildInside(node, object, object);
    if (parent) object->SetParent(parent, false);
    return object;
  }

  // The template's object that receives the children of the <use>.
  Ptr<SceneObject> Content;

 private:
  static bool IsNamed(pugi::xml_node node, std::string_view name) { return node.name() == name; }
  static bool IsObject(pugi::xml_node node) { return IsNamed(node, "object") || IsNamed(node, "use"); }
  [[noreturn]] void Fail(pugi::xml_node node, const std::string& message) const { file->Fail(node, message); }

  void CheckParameters() {
    Parameters declared;
    for (auto parameter : file->GetRoot().children("parameter"))
      declared[parameter.attribute("name").value()] = parameter.attribute("default").value();
    for (const auto& [name, value] : parameters)
      if (!declared.contains(name)) throw FormatError(file->GetName() + " has no parameter " + name);
    parameters.merge(declared);
  }

  std::string Fill(std::string text) const {
    for (auto open = text.find('{'); open != text.npos; open = text.find('{', open + 1)) {
      const auto close = text.find('}', open);
      if (close == text.npos) break;
      auto found = parameters.find(text.substr(open + 1, close - open - 1));
      if (found == parameters.end()) continue;
      text.replace(open, close - open + 1, found->second);
      open += found->second.size() - 1;
    }
    return text;
  }

  void Place(pugi::xml_node node, SceneObject& object) {
    for (auto attribute : node.attributes()) {
      const std::string_view name = attribute.name();
      const auto text = Fill(attribute.value());
      try {
        if (name == "name")
          object.Name = text;
        else if (name == "tag")
          object.Tag = text;
        else if (name == "layer")
          object.SetLayer(Layers::Get(text), true);
        else if (name == "active")
          object.SetActive(FromText<bool>(text));
        else if (name == "position")
          object.SetLocalPosition(ReadPlace(text, 0));
        else if (name == "rotation")
          object.SetEulerAngles(text.find(' ') == text.npos ? glm::vec3(0, FromText<float>(text), 0) : ReadPlace(text, 0));
        else if (name == "scale")
          object.SetLocalScale(text.find(' ') == text.npos ? glm::vec3(FromText<float>(text)) : ReadPlace(text, 1));
        else if (name == "content" && IsNamed(node, "object"))
          Content = &object;
        else if (IsNamed(node, "object"))
          Fail(node, "an object has no " + std::string(name));
      } catch (const FormatError& error) {
        Rethrow(node, name, error);
      }
    }
  }

  static glm::vec3 ReadPlace(const std::string& text, float depth) {
    if (std::ranges::count(text, ' ') == 1) return glm::vec3(FromText<glm::vec2>(text), depth);
    return FromText<glm::vec3>(text);
  }

  // An error that already names its file comes from a nested template.
  [[noreturn]] void Rethrow(pugi::xml_node node, std::string_view name, const FormatError& error) const {
    if (std::string_view(error.what()).find(".xml:") != std::string_view::npos) throw;
    Fail(node, std::string(name) + ": " + error.what());
  }

  void BuildInside(pugi::xml_node node, const Ptr<SceneObject>& object, const Ptr<SceneObject>& content) {
    for (auto child : node.children())
      if (IsObject(child))
        BuildChild(child, content);
      else if (child.type() == pugi::node_element)
        BuildBehaviour(child, object);
  }

  Ptr<SceneObject> BuildUse(pugi::xml_node node) {
    static const std::set<std::string_view> own{"template", "name", "tag", "layer", "active", "position", "rotation", "scale"};
    Parameters inner;
    for (auto attribute : node.attributes())
      if (!own.contains(attribute.name())) inner[attribute.name()] = Fill(attribute.value());
    const std::string name = Fill(node.attribute("template").value());
    try {
      Builder builder(Open(name, true), std::move(inner), links);
      auto object = builder.BuildTemplate();
      BuildInside(node, object, builder.Content ? builder.Content : object);
      // a template built on another inherits its content slot
      if (!Content && IsNamed(node.parent(), "template")) Content = builder.Content;
      return object;
    } catch (const FormatError& error) {
      Rethrow(node, name, error);
    }
  }

  void BuildBehaviour(pugi::xml_node node, const Ptr<SceneObject>& object) {
    const auto* type = Types::Find(node.name());
    if (!type || !type->Create || !type->DerivesFrom(TypeOf<Behaviour>()))
      Fail(node, "no behaviour called " + std::string(node.name()) + " is registered");
    auto behaviour = As<Behaviour>(type->Create());
    FillRecord(node, *behaviour, object);
    object->Add(behaviour);
  }

  void FillRecord(pugi::xml_node node, Object& record, const Ptr<SceneObject>& object) {
    const auto& type = record.GetType();
    auto find = [&](const char* name) -> const Member& {
      const auto* member = type.Find(name);
      if (!member || member->Kind != MemberKind::Field) Fail(node, type.Name + " has no field " + name);
      return *member;
    };
    for (auto attribute : node.attributes()) {
      const auto& member = find(attribute.name());
      FillField(node, member.Name, Fill(attribute.value()), *member.Type, member.Locate(record), object);
    }
    for (auto child : node.children()) {
      if (child.type() != pugi::node_element) continue;
      const auto& member = find(child.name());
      FillElements(child, *member.Type, member.Locate(record), object);
    }
  }

  void FillField(pugi::xml_node node, std::string_view name, const std::string& text, const ValueType& type, void* field,
                 const Ptr<SceneObject>& object) {
    if (type.Kind == ValueKind::Reference) {
      if (!text.empty()) links.push_back({file, node.offset_debug(), &type, field, object, text});
      return;
    }
    if (type.Kind == ValueKind::List && type.Element().Kind == ValueKind::Reference) {
      const auto paths = Split(text, ',');
      std::vector<void*> fields;
      for (size_t i = 0; i < paths.size(); ++i) type.Add(field, nullptr);
      type.Visit(field, [&](const void*, void* element) { fields.push_back(element); });
      for (size_t i = 0; i < paths.size(); ++i) FillField(node, name, paths[i], type.Element(), fields[i], object);
      return;
    }
    try {
      ReadText(text, type, field);
    } catch (const FormatError& error) {
      Rethrow(node, name, error);
    }
  }

  // <Tabs> <TabMenuStruct Button="A"/> … </Tabs> for a list of records, <Delegate Target="A"/> for a record.
  void FillElements(pugi::xml_node node, const ValueType& type, void* field, const Ptr<SceneObject>& object) {
    if (type.Kind == ValueKind::Record) return FillRecord(node, *static_cast<Object*>(field), object);
    if (type.Kind == ValueKind::Pointer) {
      auto record = type.Record().Create();
      type.Set(field, record);
      return FillRecord(node, *record, object);
    }
    if (type.Kind != ValueKind::List) return FillField(node, node.name(), Fill(node.text().get()), type, field, object);
    std::vector<pugi::xml_node> items;
    for (auto child : node.children())
      if (child.type() == pugi::node_element) items.push_back(child);
    for (size_t i = 0; i < items.size(); ++i) type.Add(field, nullptr);  // add all first, because adding moves the elements
    size_t next = 0;
    type.Visit(field, [&](const void*, void* element) { FillElements(items[next++], type.Element(), element, object); });
  }

  std::shared_ptr<const XmlFile> file;
  Parameters parameters;
  std::vector<Link>& links;
};

// The path is tried from the object itself, then from each object above it.
Ptr<Object> FollowLink(const Builder::Link& link, const std::vector<Ptr<SceneObject>>& roots) {
  const auto& wanted = link.Type->Record();
  auto fits = [&](const Ptr<SceneObject>& object) -> Ptr<Object> {
    if (!object) return nullptr;
    if (TypeOf<SceneObject>().Class == wanted.Class) return object;
    for (const auto& behaviour : object->GetBehaviours())
      if (behaviour->GetType().DerivesFrom(wanted)) return behaviour;
    return nullptr;
  };
  for (auto from = link.From; from; from = from->GetParent())
    if (auto found = fits(from->FindPath(link.Path))) return found;
  for (const auto& root : roots) {
    const auto slash = std::min(link.Path.find('/'), link.Path.size());
    if (root->Name == link.Path.substr(0, slash))
      if (auto found = fits(root->FindPath(link.Path.substr(std::min(slash + 1, link.Path.size()))))) return found;
  }
  link.File->Fail(link.Offset, "no " + wanted.Name + " at \"" + link.Path + "\"");
}

void Connect(const std::vector<Builder::Link>& links, const std::vector<Ptr<SceneObject>>& roots) {
  for (const auto& link : links) link.Type->Set(link.Field, FollowLink(link, roots));
}

}  // namespace

std::vector<Ptr<SceneObject>> SceneFile::Build(const std::string& name) {
  const auto file = Open(name, false);
  std::vector<Builder::Link> links;
  std::vector<Ptr<SceneObject>> roots;
  Builder builder(file, {}, links);
  for (auto child : file->GetRoot().children())
    if (child.type() == pugi::node_element) roots.push_back(builder.BuildChild(child));
  Connect(links, roots);
  return roots;
}

Ptr<SceneObject> SceneFile::BuildTemplate(const std::string& name, const Parameters& parameters) {
  std::vector<Builder::Link> links;
  auto object = Builder(Open(name, true), parameters, links).BuildTemplate();
  Connect(links, {object});
  return object;
}

bool SceneFile::Exists(const std::string& name) { return Resources::Exists(PathOf(name, false)); }

std::string SceneFile::GetContextName(const std::string& name, bool isTemplate) {
  return Open(name, isTemplate)->GetRoot().attribute("context").value();
}

void SceneFile::ForgetAll() { Files().clear(); }

}  // namespace vantor::engine
