#pragma once
#include "engine/Binding/Context.h"

namespace vantor::engine {

// Follows a path such as "Player.Name" from a context to a member, and re-resolves it when a context along the way is replaced. An empty
// path, or ".", means the context itself.
class BoundPath : public Object {
 public:
  // changed is called when the value or collection changes or is replaced.
  void Bind(Ptr<Object> context, std::string path, Delegate<> changed);
  void Unbind();

  bool HasContext() const { return bool(context); }
  // The error if a class on the path lacks the named member. A null along the way is not an error.
  const std::string& GetFault() const { return fault; }

  Value GetValue() const;  // empty while the path is unresolved; for a collection, its size
  void SetValue(const Value& value);
  bool Invoke(const Value& argument = {});  // calls the command at the path; false if there is none
  PropertyBase* GetProperty() const { return static_cast<PropertyBase*>(Locate(MemberKind::Property)); }
  CollectionBase* GetCollection() const { return static_cast<CollectionBase*>(Locate(MemberKind::Collection)); }
  const Ptr<Object>& GetOwner() const { return owner; }  // the object that holds the final member
  bool IsCommand() const { return end && end->Kind == MemberKind::Command; }

 private:
  struct Step {
    Ptr<Object> Owner;  // keeps the property alive
    PropertyBase* Property;
  };
  void Follow();
  void Leave();
  void OnStepChanged();
  void OnEndChanged() { changed(); }
  void* Locate(MemberKind kind) const { return end && end->Kind == kind ? end->Locate(*owner) : nullptr; }

  Ptr<Object> context;
  std::string path, fault;
  Delegate<> changed;
  std::vector<Step> steps;
  Ptr<Object> owner;
  const Member* end = nullptr;
};

}  // namespace vantor::engine
