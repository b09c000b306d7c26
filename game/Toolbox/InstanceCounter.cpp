/*
 * Turns the counts that classes report into a coloured list of instances, compared with the last
 * snapshot.
 */
#include "game/Toolbox/InstanceCounter.h"

#include "engine/Core/TextFormat.h"
#include "engine/Storage/Files.h"

namespace vantor::toolbox {

void InstanceCounter::Snapshot() {
  for (auto& [type, count] : counts) count.AtSnapshot = count.Created - count.Destroyed;
}

void InstanceCounter::DumpToFile() {
  std::string text = "{\\rtf1\\ansi\\deff0\n{\\colortbl;\\red0\\green0\\blue0;\\red255\\green0\\blue0;\\red0\\green0\\blue255;}\n";
  for (const auto& [type, count] : counts) {
    if (count.Created == 0) continue;
    // With 10 created, 4 destroyed and 5 alive at the snapshot, the change is 1 and the line is
    // red.
    const int change = count.Created - count.Destroyed - count.AtSnapshot;
    text += engine::Format("\\cf{0}\n{1}; {2}; {3}", change == 0 ? 1 : change > 0 ? 2 : 3, type, count.Created, count.Destroyed);
    // A negative number brings its own sign.
    if (change != 0) text += (change > 0 ? "; +" : "; ") + std::to_string(change);
    text += "\\line\n";
  }
  engine::Files::Persistent().Write("instances.rtf", text + "}\n");
}

}  // namespace vantor::toolbox
