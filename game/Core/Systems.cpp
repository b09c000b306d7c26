/*
 * Keeps one factory for each type name and creates the systems from them, after checking that
 * names and factories match.
 */
#include "game/Core/Systems.h"

namespace vantor::core {

// Only the span is kept, so the array of names must still exist when CreateAll runs.
void Systems::SetStartOrder(std::span<const char* const> names) { startOrder = names; }

void Systems::Register(const std::string& name, Factory factory) { factories[name] = factory; }

std::vector<Ptr<GameSystem>> Systems::CreateAll() {
  for (const auto& [name, factory] : factories)
    if (std::ranges::find(startOrder, name) == startOrder.end()) throw KeyNotFoundError(name + " has no place in the start order.");
  std::vector<Ptr<GameSystem>> systems;
  for (const auto* name : startOrder) {
    const auto found = factories.find(name);
    if (found == factories.end()) throw KeyNotFoundError(std::string("No feature has registered ") + name + ".");
    systems.push_back(found->second());
  }
  return systems;
}

}  // namespace vantor::core
