/*
 * Measures and groups lists of tiles. Width and height come from the range of one coordinate, and
 * the grouping is a flood fill that finds its next tiles through GetNeighbours. The lists need no
 * particular order and are searched in full each time.
 */
#include "game/Core/VectorExtensions.h"

namespace vantor::core {

// Both ends count, and so do gaps: X values of 2, 3 and 6 give 6 - 2 + 1 = 5.
static int GetExtent(const VectorExtensions::Tiles& tiles, int Vector2I::* component) {
  if (tiles.empty()) return 0;
  const auto [least, most] = std::ranges::minmax(tiles, {}, component);
  return most.*component - least.*component + 1;
}

int VectorExtensions::GetWidth(const Tiles& tiles) { return GetExtent(tiles, &Vector2I::X); }
int VectorExtensions::GetHeight(const Tiles& tiles) { return GetExtent(tiles, &Vector2I::Y); }

std::optional<Vector2I> VectorExtensions::GetTopLeftTile(const Tiles& tiles) {
  if (tiles.empty()) return std::nullopt;
  auto corner = tiles.front();
  for (const auto tile : tiles)
    if (tile.X <= corner.X && tile.Y <= corner.Y) corner = tile;
  return corner;
}

// For (0, 0), (1, 0) and (0, 1) only the middle term remains: 1 * (1 - 0) = 1, twice the area of
// one half.
int VectorExtensions::Area(Vector2I a, Vector2I b, Vector2I c) { return a.X * (b.Y - c.Y) + b.X * (c.Y - a.Y) + c.X * (a.Y - b.Y); }

bool VectorExtensions::IsNeighbour(Vector2I root, Vector2I candidate) { return ManhattanDistance(root, candidate) == 1; }

// Gives indices into the list, not tiles. The root is not among them, since its distance to itself
// is 0.
std::vector<int> VectorExtensions::GetNeighbours(const Tiles& tiles, Vector2I root) {
  std::vector<int> neighbours;
  for (size_t i = 0; i < tiles.size(); ++i)
    if (IsNeighbour(root, tiles[i])) neighbours.push_back(static_cast<int>(i));
  return neighbours;
}

std::vector<VectorExtensions::Tiles> VectorExtensions::GetConnectedComponents(const Tiles& tiles) {
  std::vector<Tiles> components;
  std::vector<bool> isVisited(tiles.size());
  for (size_t first = 0; first < tiles.size(); ++first) {
    if (isVisited[first]) continue;
    auto& component = components.emplace_back();
    std::vector<int> waiting = {static_cast<int>(first)};
    while (!waiting.empty()) {
      const int next = waiting.back();
      waiting.pop_back();
      // A tile can be waiting more than once if several of its neighbours were visited before it.
      if (isVisited[next]) continue;
      isVisited[next] = true;
      component.push_back(tiles[next]);
      const auto neighbours = GetNeighbours(tiles, tiles[next]);
      // Added in reverse, so that taking from the back visits the neighbours in the order of the
      // list.
      waiting.insert(waiting.end(), neighbours.rbegin(), neighbours.rend());
    }
  }
  return components;
}

}  // namespace vantor::core
