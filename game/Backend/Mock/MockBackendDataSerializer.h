#pragma once
#include <map>
#include <string>

#include "engine/Core/TypeInfo.h"

namespace vantor::backend::mock {

// Keeps a record in the persistent data, each member in a file named like its key.
// Changes are stored together or not at all: they go into one journal, which overrides the files until it has been written out to them.
class MockBackendDataSerializer {
 public:
  using Check = std::function<bool(const Member& member)>;  // whether the member that was just read makes sense

  // Writes nothing, so it also works on a full disk. Returns the members that could not be loaded; they have their defaults.
  std::vector<const Member*> Load(Object& record, const Check& isSound = nullptr);
  void Save(const Object& record);  // stores what has changed; it is on the disk when the call returns
  void WriteOutOne();               // moves one member from the journal to its file

 private:
  using Texts = std::map<std::string, std::string>;  // by file name

  Texts stored;
  Texts journal;  // what is not in its file yet
};

}  // namespace vantor::backend::mock
