/*
 * Provides a list that reports insertions and removals by index, so that followers can update
 * single items. The base class gives access without knowing the item type, through Value. Changes
 * go through Insert and RemoveAt, which alter the list first and then raise the event, so
 * listeners see the new state.
 */
#pragma once
#include <algorithm>
#include <vector>

#include "engine/Core/Delegate.h"
#include "engine/Core/ValueType.h"

namespace vantor::engine {

// An observable list in a context, which screens follow item by item.
class CollectionBase {
 public:
  virtual ~CollectionBase() = default;
  virtual int GetCount() const = 0;
  virtual Value GetItem(int index) const = 0;
  virtual void AddItem(const Value& item) = 0;  // throws if the item has the wrong type
  virtual const ValueType& GetItemType() const = 0;

  Event<int> Inserted;  // the new item's index
  Event<int> Removed;   // the index it had
};

template <class T>
class Collection : public CollectionBase {
 public:
  Collection() = default;
  // Followers hold the address of this object and are registered in its events; use Assign to copy
  // items.
  Collection(const Collection&) = delete;
  Collection& operator=(const Collection&) = delete;

  void Add(T item) { Insert(GetCount(), std::move(item)); }
  // The index may run from 0 to the count, where it appends; it is not checked.
  void Insert(int index, T item) {
    items.insert(items.begin() + index, std::move(item));
    Inserted(index);
  }
  // The index must be that of an existing item. Listeners can no longer read the item.
  void RemoveAt(int index) {
    items.erase(items.begin() + index);
    Removed(index);
  }
  // Removes the first equal item only.
  bool Remove(const T& item) {
    const int index = IndexOf(item);
    if (index >= 0) RemoveAt(index);
    return index >= 0;
  }
  // Goes from the back, so three items report 2, 1, 0 and no remaining item moves.
  void Clear() {
    while (!items.empty()) RemoveAt(GetCount() - 1);
  }
  template <class Items>
  void Assign(const Items& others) {
    // Empties this list before reading others, so it must not be given itself.
    Clear();
    for (const auto& item : others) Add(item);
  }

  int IndexOf(const T& item) const {
    auto found = std::find(items.begin(), items.end(), item);
    return found == items.end() ? -1 : static_cast<int>(found - items.begin());
  }
  bool Contains(const T& item) const { return IndexOf(item) >= 0; }
  bool IsEmpty() const { return items.empty(); }
  // A negative index turns into a huge one, so at() throws for it as well.
  const T& operator[](int index) const { return items.at(static_cast<size_t>(index)); }
  auto begin() const { return items.begin(); }
  auto end() const { return items.end(); }

  int GetCount() const override { return static_cast<int>(items.size()); }
  Value GetItem(int index) const override { return Value((*this)[index]); }
  // The conversion comes first, so a wrong type leaves the list unchanged.
  void AddItem(const Value& item) override { Add(item.As<T>()); }
  const ValueType& GetItemType() const override { return ValueTypeOf<T>(); }

 private:
  std::vector<T> items;
};

}  // namespace vantor::engine
