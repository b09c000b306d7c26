#pragma once
#include <map>
#include <string>

#include "engine/Core/TypeInfo.h"

namespace vantor::backend::mock {

// Keeps a record in the persistent data, each member in a file named like its key.
// Changes are stored together or not at all: they go into one journal, which overrides the files until it has been written out to them.
class MockBackendDataSerializer {
 public:
  using Check = std::function<bool(const Member& member)>;  // validates the member that was just read

  // Writes nothing, so it also works on a full disk. Returns the members that could not be loaded; they have their defaults.
  std::vector<const Member*> Load(Object& record, const Check& isSound = nullptr);
  void Save(const Object& record);  // writes the changes, and returns once they are on disk
  void WriteOutOne();               // moves one member from the journal to its file

 private:
  using Texts = std::map<std::string, std::string>;  // by file name

  Texts stored;
  Texts journal;  // changes not yet written to their files
};

}  // namespace vantor::backend::mock
