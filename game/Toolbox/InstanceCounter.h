#pragma once
#include <map>
#include <string>

namespace vantor::toolbox {

// Helps to find leaks: classes report their instances, and the report shows what has changed since a snapshot.
class InstanceCounter {
 public:
  static void Create(const std::string& type) { ++counts[type].Created; }
  static void Destroy(const std::string& type) { ++counts[type].Destroyed; }
  static void Snapshot();
  static void Clear() { counts.clear(); }
  static void DumpToFile();  // "instances.rtf" in the persistent data: growth in red, shrinkage in blue

 private:
  struct Count {
    int Created, Destroyed, AtSnapshot;
  };
  static inline std::map<std::string, Count> counts;  // leaks across restarts count too
};

}  // namespace vantor::toolbox
