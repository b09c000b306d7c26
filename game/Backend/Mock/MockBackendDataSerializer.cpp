/*
 * Saves each member of a record as JSON, going through one journal file so that a set of changes
 * lands in a single write. Save compares the members with the text last known to be on disk, and
 * WriteOutOne later moves the journal's entries to their own files. Load has to come before the
 * first Save, which would otherwise replace a journal left by an earlier run.
 */
#include "game/Backend/Mock/MockBackendDataSerializer.h"

#include <nlohmann/json.hpp>

#include "engine/Core/Json.h"
#include "engine/Storage/CheckedFile.h"

namespace vantor::backend::mock {

using Outcome = CheckedFile::Outcome;

static CheckedFile GetJournalFile() { return CheckedFile("offline.journal", false); }

// Without a checksum, corruption that still parses shows up as a record with no fields or with an unknown one.
static bool HasKnownFields(const nlohmann::json& read, const ValueType& type, const void* value) {
  if (type.Kind != ValueKind::Record) return !read.is_null();
  const auto known = WriteJson(type, value);
  for (const auto& field : read.items())
    if (!known.contains(field.key())) return false;
  return !read.empty();
}

std::vector<const Member*> MockBackendDataSerializer::Load(Object& record, const Check& isSound) {
  const auto initial = record.GetType().Create();
  const auto clear = [&](const Member& member) { member.Type->Copy(member.Locate(record), member.Locate(*initial)); };
  const auto read = [&](const Member& member, std::string_view text, bool isChecked) {
    const auto json = ParseJson(text);
    // Starts from the defaults, so fields absent from the text don't keep values from an earlier
    // attempt.
    clear(member);
    ReadJson(json, *member.Type, member.Locate(record));
    if (!isChecked && !HasKnownFields(json, *member.Type, member.Locate(record))) throw FormatError("unknown fields");
    if (isSound && !isSound(member)) throw FormatError("impossible values");
  };

  GetJournalFile().Read([&](std::string_view content, bool isChecked) {
    const auto entries = ParseJson(content).get<Texts>();
    for (const auto& [name, text] : entries) {
      const auto* member = record.GetType().Find(name);
      if (!member) throw FormatError("unknown file");
      read(*member, text, isChecked);
    }
    // Reached only once every entry was accepted, so a partly valid journal can't hide the files
    // below.
    stored = journal = entries;
  });

  std::vector<const Member*> missing;
  record.GetType().ForEachMember([&](const Member& member) {
    if (journal.contains(member.Name)) return;
    const auto outcome = CheckedFile(member.Name).Read([&](std::string_view content, bool isChecked) {
      read(member, content, isChecked);
      if (isChecked) stored[member.Name] = content;
    });
    if (outcome == Outcome::Read) return;
    stored.erase(member.Name);  // so that the next save writes it again
    if (outcome == Outcome::Restored) return;
    clear(member);
    missing.push_back(&member);
  });
  return missing;
}

void MockBackendDataSerializer::Save(const Object& record) {
  Texts changed;
  record.GetType().ForEachMember([&](const Member& member) {
    auto text = WriteJson(*member.Type, member.Locate(const_cast<Object&>(record))).dump();
    if (text != stored[member.Name]) changed[member.Name] = std::move(text);
  });
  if (changed.empty()) return;
  auto newJournal = changed;
  // insert keeps existing keys, so new text wins: pending A=1, B=2 and a changed A=3 give A=3,
  // B=2.
  newJournal.insert(journal.begin(), journal.end());
  GetJournalFile().Write(nlohmann::json(newJournal).dump());
  // Updated after the write, so if that throws, the next Save finds the same changes again.
  journal = std::move(newJournal);
  changed.merge(stored);
  stored = std::move(changed);
}

void MockBackendDataSerializer::WriteOutOne() {
  if (journal.empty()) return;
  const auto member = journal.begin();
  // Written before the entry leaves the journal, so if this throws, the entry stays for another
  // try. Until the last one is out, the journal file may repeat text already moved.
  CheckedFile(member->first).Write(member->second);
  journal.erase(member);
  if (journal.empty()) GetJournalFile().Delete();
}

}  // namespace vantor::backend::mock
