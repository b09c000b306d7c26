#include "tests/Support/ScreenCheck.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Graphics/Pictures.h"
#include "engine/Scene/SceneFile.h"
#include "engine/Scene/World.h"
#include "engine/Widgets/LazyItemsBinding.h"
#include "engine/Widgets/Widgets.h"

namespace vantor::test {

static Ptr<Context> MakeSample(const TypeInfo& type, int depth);

static Value MakeSample(const ValueType& type, int depth) {
  if (type.Kind != ValueKind::Pointer || !type.Record().DerivesFrom(TypeOf<Context>())) return {};
  return MakeSample(type.Record(), depth);
}

// A context in which every path resolves.
static Ptr<Context> MakeSample(const TypeInfo& type, int depth) {
  if (!type.Create || depth > 4) return nullptr;
  const auto context = As<Context>(type.Create());
  context->GetType().ForEachMember([&](const Member& member) {
    if (member.Kind == MemberKind::Property) {
      auto& property = *static_cast<PropertyBase*>(member.Locate(*context));
      if (property.GetValue().IsNone())
        if (auto sample = MakeSample(property.GetValueType(), depth + 1)) property.SetValue(sample);
    } else if (member.Kind == MemberKind::Field && member.Type->Get && member.Type->Get(member.Locate(*context)).IsNone()) {
      if (auto sample = MakeSample(*member.Type, depth + 1)) member.Type->Set(member.Locate(*context), sample);
    } else if (member.Kind == MemberKind::Collection) {
      auto& collection = *static_cast<CollectionBase*>(member.Locate(*context));
      if (auto sample = MakeSample(collection.GetItemType(), depth + 1); sample && collection.GetCount() == 0) collection.AddItem(sample);
    }
  });
  return context;
}

static std::vector<Ptr<SceneObject>> Load(const std::string& name, bool isTemplate) {
  if (isTemplate) return {World::Instantiate(name)};
  const auto scene = World::LoadNow(name, LoadMode::Additive);
  return scene ? scene->GetRoots() : std::vector<Ptr<SceneObject>>();
}

static void SwitchEverythingOn(const std::vector<Ptr<SceneObject>>& roots) {
  for (const auto& root : roots)
    root->Visit([](const SceneObject& object) {
      if (object.Get<ItemPattern>() && !object.IsSwitchedOn()) return false;
      const_cast<SceneObject&>(object).SetActive(true);
      return true;
    });
}

static void Check(const std::string& name, bool isTemplate) {
  World::Clear();
  const auto roots = Load(name, isTemplate);
  if (const auto contextName = SceneFile::GetContextName(name, isTemplate); !contextName.empty()) {
    const auto context = MakeSample(Types::Get(contextName), 0);
    for (const auto& root : roots) root->GetOrAdd<ContextHolder>()->SetContext(context);
  }
  World::Step(Time::FixedStep);
  SwitchEverythingOn(roots);
  for (const auto& list : World::FindAll<LazyItemsBinding>())
    if (list->GetItemCount() > 0) list->Reveal(0);
  SwitchEverythingOn(roots);
  Widgets::Layout();
  DrawList list;
  Widgets::Paint(list);
  for (const auto& command : list.Commands)
    if (auto* image = std::get_if<ImageShape>(&command)) Pictures::Find(image->Picture);
  World::Clear();
}

std::vector<std::string> ScreenCheck::Run(const std::string& name, bool isTemplate) {
  std::vector<std::string> faults;
  const ConsoleSink sink([&](ConsoleLevel level, std::string_view text) {
    if (level != ConsoleLevel::Plain) faults.emplace_back(text);
  });
  try {
    Check(name, isTemplate);
  } catch (const std::exception& error) {
    faults.emplace_back(error.what());
  }
  return faults;
}

}  // namespace vantor::test
