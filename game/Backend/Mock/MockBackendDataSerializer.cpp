#include "game/Backend/Mock/MockBackendDataSerializer.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/Files.h"

namespace vantor::backend::mock {

static const char* const journalName = "offline.journal";

// Reads the file as the type. One that can't be understood is put aside and counts as missing.
static std::optional<std::string> ReadFile(const std::string& name, const ValueType& type, void* value) {
  auto text = Files::Persistent().Read(name);
  if (!text) return text;
  try {
    ReadJson(ParseJson(*text), type, value);
    return text;
  } catch (const FormatError&) {
    Files::Persistent().PutAside(name);
    return std::nullopt;
  }
}

void MockBackendDataSerializer::Load(Object& record) {
  ReadFile(journalName, ValueTypeOf<Texts>(), &journal);
  while (!journal.empty()) Tidy();
  const auto initial = record.GetType().Create();
  record.GetType().ForEachMember([&](const Member& member) {
    auto* value = member.Locate(record);
    if (auto text = ReadFile(member.Name, *member.Type, value))
      stored[member.Name] = std::move(*text);
    else
      member.Type->Copy(value, member.Locate(*initial));
  });
}

void MockBackendDataSerializer::Save(const Object& record) {
  Texts changed;
  record.GetType().ForEachMember([&](const Member& member) {
    auto text = WriteJson(*member.Type, member.Locate(const_cast<Object&>(record))).dump();
    if (text != stored[member.Name]) changed[member.Name] = std::move(text);
  });
  if (changed.empty()) return;
  auto newJournal = changed;
  newJournal.insert(journal.begin(), journal.end());
  Files::Persistent().Write(journalName, nlohmann::json(newJournal).dump());
  journal = std::move(newJournal);
  changed.merge(stored);
  stored = std::move(changed);
}

void MockBackendDataSerializer::Tidy() {
  if (journal.empty()) return;
  const auto member = journal.begin();
  Files::Persistent().Write(member->first, member->second);
  journal.erase(member);
  if (journal.empty()) Files::Persistent().Delete(journalName);
}

}  // namespace vantor::backend::mock
