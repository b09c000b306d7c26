/*
 * Resolves a dotted path member by member and listens to the properties on the way. A change in
 * the middle drops the subscriptions and resolves again, while a change at the end is just
 * reported. Reading, writing and invoking then work on the final owner and member, which stay null
 * while the path is unresolved.
 */
#include "engine/Binding/BoundPath.h"

namespace vantor::engine {

static Value Read(Object& owner, const Member& member) {
  switch (member.Kind) {
    case MemberKind::Property:
      return static_cast<PropertyBase*>(member.Locate(owner))->GetValue();
    case MemberKind::Collection:
      return static_cast<CollectionBase*>(member.Locate(owner))->GetCount();
    // Fields without a getter, like commands, read as an empty value.
    case MemberKind::Field:
      return member.Type->Get ? member.Type->Get(member.Locate(owner)) : Value();
    case MemberKind::Command:
      break;
  }
  return {};
}

// Does not call onChange itself, so the caller has to read the first value.
void BoundPath::Bind(Ptr<Object> newContext, std::string newPath, Delegate<> onChange) {
  Unbind();
  context = std::move(newContext);
  path = newPath == "." ? "" : std::move(newPath);
  changed = std::move(onChange);
  Follow();
}

void BoundPath::Unbind() {
  Leave();
  context = nullptr;
  changed = {};
}

void BoundPath::Follow() {
  fault.clear();
  auto object = context;
  // For "Player.Name" the first round subscribes to Player and moves on to its value, and the
  // second makes Name the end. A null object stops the loop without a fault.
  for (std::string_view rest = path; object && !rest.empty();) {
    const auto dot = std::min(rest.find('.'), rest.size());
    const auto name = rest.substr(0, dot);
    // The last name has no dot after it, so the cut is limited to what is left.
    rest.remove_prefix(std::min(dot + 1, rest.size()));
    const auto* member = object->GetType().Find(name);
    if (!member) {
      // The steps so far stay subscribed, so replacing an earlier object tries the path again.
      fault = object->GetType().Name + " lists no " + std::string(name) + " in its FIELDS";
      return;
    }
    // Only properties announce a new value. A child in a plain field is followed, but its
    // replacement goes unnoticed.
    if (member->Kind == MemberKind::Property) {
      auto* property = static_cast<PropertyBase*>(member->Locate(*object));
      property->Changed.Add(this, rest.empty() ? &BoundPath::OnEndChanged : &BoundPath::OnStepChanged);
      steps.push_back({object, property});
    }
    if (rest.empty()) {
      owner = object;
      end = member;
      if (auto* collection = GetCollection()) {
        collection->Inserted.Add(this, &BoundPath::OnEndChanged);
        collection->Removed.Add(this, &BoundPath::OnEndChanged);
      }
    } else {
      object = Read(*object, *member).AsOr<Ptr<Object>>({});
    }
  }
}

void BoundPath::Leave() {
  // The steps still own their objects here, so the properties exist until they are unsubscribed.
  for (const auto& step : steps) step.Property->Changed.RemoveAll(this);
  steps.clear();
  // Needs owner and end, so these are cleared last.
  if (auto* collection = GetCollection()) {
    collection->Inserted.RemoveAll(this);
    collection->Removed.RemoveAll(this);
  }
  owner = nullptr;
  end = nullptr;
}

void BoundPath::OnStepChanged() {
  Leave();
  Follow();
  changed();
}

Value BoundPath::GetValue() const {
  if (path.empty()) return context;
  return end ? Read(*owner, *end) : Value();
}

void BoundPath::SetValue(const Value& value) {
  // Writing to a collection, a command or an unresolved path does nothing.
  if (auto* property = GetProperty())
    property->SetValue(value);
  else if (end && end->Kind == MemberKind::Field && end->Type->Set)
    end->Type->Set(end->Locate(*owner), value);
}

bool BoundPath::Invoke(const Value& argument) {
  if (!IsCommand()) return false;
  const auto target = owner;  // the command may replace contexts
  end->Invoke(*target, argument);
  return true;
}

}  // namespace vantor::engine
