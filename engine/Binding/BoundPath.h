#pragma once
#include "engine/Binding/Context.h"

namespace vantor::engine {

// Follows a path from a context to one of its members: "Player.Name". Where a context on the way is exchanged, it goes on through the
// new one. An empty path, or ".", means the context itself.
class BoundPath : public Object {
 public:
  // changed is called when the value or collection changes, or another one takes its place.
  void Bind(Ptr<Object> context, std::string path, Delegate<> changed);
  void Unbind();

  bool HasContext() const { return bool(context); }
  // Why the path can't be followed, if a class on it lacks a name. That something on the way is none is no fault.
  const std::string& GetFault() const { return fault; }

  Value GetValue() const;  // none while it leads nowhere; the count of a collection
  void SetValue(const Value& value);
  bool Invoke(const Value& argument = {});  // the command there; false when there is none
  PropertyBase* GetProperty() const { return static_cast<PropertyBase*>(Locate(MemberKind::Property)); }
  CollectionBase* GetCollection() const { return static_cast<CollectionBase*>(Locate(MemberKind::Collection)); }
  const Ptr<Object>& GetOwner() const { return owner; }  // of the member at its end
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
