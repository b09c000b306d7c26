#pragma once
#include "game/Core/EntityComponent.h"

namespace vantor::core {

// Named values: the game's configuration, blueprints, and the initial state of entities. Values keep their exact type.
class IAttributeTable : public Object {
 public:
  using Visitor = std::function<void(const std::string& key, const Value& value)>;

  // Null if the key is absent. A present value may itself be empty.
  virtual const Value* Find(const std::string& key) const = 0;
  virtual void SetValue(const std::string& key, Value value) = 0;
  virtual bool RemoveValue(const std::string& key) = 0;
  virtual int GetCount() const = 0;
  virtual void ForEach(const Visitor& visitor) const = 0;  // visits each key once

  bool Contains(const std::string& key) const { return Find(key) != nullptr; }
  const Value& GetValue(const std::string& key) const;  // throws if the key is absent
  void AddValue(const std::string& key, Value value);   // throws if the key is present
  void AddRange(const IAttributeTable& other);          // copies the pairs; the values are shared

  // The value converted to a number or bool, or the default if the key is absent. Throws if it cannot be converted.
  int GetIntOrDefault(const std::string& key, int otherwise = 0) const;
  int64_t GetLongOrDefault(const std::string& key, int64_t otherwise = 0) const;
  float GetFloatOrDefault(const std::string& key, float otherwise = 0) const;
  bool GetBoolOrDefault(const std::string& key, bool otherwise = false) const;
  // The value as exactly this type, or the default.
  template <class T>
  T GetValueOrDefault(const std::string& key, T otherwise = {}) const {
    const auto* value = Find(key);
    return value ? value->AsOr<T>(std::move(otherwise)) : otherwise;
  }
};

class AttributeTable : public IAttributeTable {
 public:
  AttributeTable() = default;
  explicit AttributeTable(const IAttributeTable& other) { AddRange(other); }
  AttributeTable(std::initializer_list<std::pair<const std::string, Value>> pairs) : values(pairs) {}

  const Value* Find(const std::string& key) const override;
  void SetValue(const std::string& key, Value value) override { values[key] = std::move(value); }
  bool RemoveValue(const std::string& key) override { return values.erase(key) > 0; }
  int GetCount() const override { return static_cast<int>(values.size()); }
  void ForEach(const Visitor& visitor) const override;
  void Clear() { values.clear(); }
  bool Equals(const AttributeTable& other) const;  // compares nested tables and lists by content

 private:
  std::map<std::string, Value> values;
};

// A table that looks up its own values first, then its parents' in order. Writes go to its own values.
class HierarchicalAttributeTable : public IAttributeTable {
 public:
  HierarchicalAttributeTable() = default;
  explicit HierarchicalAttributeTable(const std::vector<Ptr<IAttributeTable>>& parents);

  void AddParent(Ptr<IAttributeTable> parent);
  void InsertParent(int priority, Ptr<IAttributeTable> parent);  // priority 0 is searched first
  void RemoveParent(const Ptr<IAttributeTable>& parent) { std::erase(parents, parent); }
  const std::vector<Ptr<IAttributeTable>>& GetParents() const { return parents; }

  const Value* Find(const std::string& key) const override;
  void SetValue(const std::string& key, Value value) override { own.SetValue(key, std::move(value)); }
  bool RemoveValue(const std::string& key) override { return own.RemoveValue(key); }
  int GetCount() const override;  // counts a key once for every level that has it
  void ForEach(const Visitor& visitor) const override;

 private:
  AttributeTable own;
  std::vector<Ptr<IAttributeTable>> parents;
};

class EntityManager;

// Fills an object's described fields from the table; missing keys leave the field unchanged. A nested table fills a record, and an
// EntityConfiguration creates an entity whose id is stored in the field.
void InitFromAttributeTable(Object& object, const IAttributeTable& table, EntityManager* entities = nullptr);

}  // namespace vantor::core
