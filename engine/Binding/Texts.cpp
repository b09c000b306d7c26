#include "engine/Binding/Texts.h"

#include "engine/Scene/World.h"

namespace vantor::engine {

static std::function<std::string(const std::string&)> lookup;
static int version = 0;

void Texts::SetLookup(std::function<std::string(const std::string& key)> newLookup) {
  lookup = std::move(newLookup);
  ++version;
}

std::string Texts::Get(const std::string& key) { return lookup && !key.empty() ? lookup(key) : key; }

int Texts::GetVersion() { return version; }

void Texts::Refresh() {
  ++version;
  for (const auto& behaviour : World::FindAll<Behaviour>(true))
    if (const auto* member = behaviour->GetType().Find("OnLocalize"); member && member->Kind == MemberKind::Command)
      Protect(*behaviour, [&] { member->Invoke(*behaviour, {}); });
}

}  // namespace vantor::engine
