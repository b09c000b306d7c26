/*
 * Ends the life of shared objects and keeps their anchors, which are created on first demand and
 * may outlive them.
 */
#include "engine/Core/Object.h"

#include "engine/Core/TypeInfo.h"

namespace vantor::engine {

Object::~Object() {
  if (!anchor) return;
  anchor->Target = nullptr;
  if (--anchor->References == 0) delete anchor;
}

const TypeInfo& Object::GetType() const { return TypeOf<Object>(); }

std::string Object::ToText() const { return TypeName(typeid(*this)); }

void Object::MarkGone() {
  gone = true;
  if (anchor) anchor->Target = nullptr;
}

void Object::Delete() const {
  owners = 1u << 31;  // the destructor may still create temporary Ptrs to this object
  delete this;
}

Anchor* Object::GetAnchor() const {
  // The count starts at 1 for the object's own reference, which the destructor gives back.
  if (!anchor) anchor = new Anchor{gone ? nullptr : const_cast<Object*>(this), 1};
  return anchor;
}

}  // namespace vantor::engine
