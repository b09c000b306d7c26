#pragma once
#include <map>
#include <string>

#include "engine/Core/TypeInfo.h"

namespace vantor::backend::mock {

// Keeps a record in the persistent data: each member in a file of its own that is named like its key.
// What belongs together is stored together, or not at all: changed members go into one journal, which counts more than their files
// until it is tidied away.
class MockBackendDataSerializer {
 public:
  // Members whose file is missing get their defaults. A damaged file is put aside.
  void Load(Object& record);
  void Save(const Object& record);  // what has changed; it is safe on the disk when the call returns
  // Moves one member from the journal to its file.
  void Tidy();

 private:
  using Texts = std::map<std::string, std::string>;  // by file name

  Texts stored;
  Texts journal;  // what is not in its file yet
};

}  // namespace vantor::backend::mock
