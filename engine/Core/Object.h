#pragma once
#include <compare>
#include <cstdint>
#include <type_traits>
#include <utility>

#include "engine/Core/Errors.h"

namespace vantor::engine {

class Object;
class TypeInfo;
template <class T>
class Ptr;

// The control block shared by all Refs to one object. It outlives the object; Target is then null.
struct Anchor {
  Object* Target;
  uint32_t References;
};

// The base of everything that is shared: records, components, contexts, scene objects, actions.
// It counts its owners itself; the count is a plain number, since the game has one thread.
// Derive from it once (no virtual bases); further interfaces are plain abstract classes.
class Object {
 public:
  Object() = default;
  Object(const Object&) {}
  Object& operator=(const Object&) { return *this; }
  virtual ~Object();

  // The description that FIELDS gives; plain objects have an empty one.
  virtual const TypeInfo& GetType() const;

  // True once the object was destroyed explicitly; every Ref to it is null from then on.
  bool IsGone() const { return gone; }

 protected:
  void BeGone();

 private:
  template <class T>
  friend class Ptr;
  template <class T>
  friend class Ref;
  template <class T, class... Arguments>
  friend Ptr<T> New(Arguments&&... arguments);

  Anchor* GetAnchor() const;
  void Delete() const;

  mutable Anchor* anchor = nullptr;
  mutable uint32_t owners = 1;
  bool gone = false;
};

// A reference-counted owning pointer. Dereferencing null throws.
template <class T>
class Ptr {
 public:
  Ptr() = default;
  Ptr(std::nullptr_t) {}
  Ptr(T* object) : object(object) { Share(); }
  Ptr(const Ptr& other) : object(other.object) { Share(); }
  Ptr(Ptr&& other) noexcept : object(std::exchange(other.object, nullptr)) {}
  template <class U>
  requires std::is_convertible_v<U*, T*> Ptr(const Ptr<U>& other) : object(other.Get()) { Share(); }
  template <class U>
  requires std::is_convertible_v<U*, T*> Ptr(Ptr<U>&& other)
  noexcept : object(std::exchange(other.object, nullptr)) {}
  ~Ptr() { Release(object); }

  Ptr& operator=(Ptr other) noexcept {
    std::swap(object, other.object);
    return *this;
  }

  T* Get() const { return object; }
  T* operator->() const { return &**this; }
  T& operator*() const {
    if (!object) throw NullReferenceError();
    return *object;
  }
  explicit operator bool() const { return object != nullptr; }
  template <class U>
  bool operator==(const Ptr<U>& other) const {
    return object == other.Get();
  }
  bool operator==(const T* other) const { return object == other; }
  bool operator==(std::nullptr_t) const { return !object; }
  auto operator<=>(const Ptr& other) const { return std::compare_three_way()(object, other.object); }

 private:
  template <class U>
  friend class Ptr;
  template <class U, class... Arguments>
  friend Ptr<U> New(Arguments&&... arguments);

  void Share() const {
    if (object) ++static_cast<const Object*>(object)->owners;
  }
  static void Release(const Object* object) {
    if (object && --object->owners == 0) object->Delete();
  }

  T* object = nullptr;
};

// Creates an object with its first owner. The object may already hand out Ptrs to itself while it is constructed.
template <class T, class... Arguments>
Ptr<T> New(Arguments&&... arguments) {
  Ptr<T> result;
  result.object = new T(std::forward<Arguments>(arguments)...);
  return result;
}

// A non-owning pointer that becomes null when its object is destroyed.
// -> keeps the object alive for the duration of the call. Dereferencing null throws.
template <class T>
class Ref {
 public:
  Ref() = default;
  Ref(std::nullptr_t) {}
  Ref(T* object) : object(object), anchor(object ? static_cast<const Object*>(object)->GetAnchor() : nullptr) { Share(); }
  Ref(const Ptr<T>& object) : Ref(object.Get()) {}
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(const Ptr<U>& object) : Ref(static_cast<T*>(object.Get())) {}
  Ref(const Ref& other) : object(other.object), anchor(other.anchor) { Share(); }
  template <class U>
  requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : Ref(static_cast<T*>(other.Get())) {}
  Ref(Ref&& other) noexcept : object(std::exchange(other.object, nullptr)), anchor(std::exchange(other.anchor, nullptr)) {}
  ~Ref() {
    if (anchor && --anchor->References == 0) delete anchor;
  }
  Ref& operator=(Ref other) noexcept {
    std::swap(object, other.object);
    std::swap(anchor, other.anchor);
    return *this;
  }

  // Null if the object was destroyed.
  T* Get() const { return anchor && anchor->Target ? object : nullptr; }
  Ptr<T> Lock() const { return Get(); }
  Ptr<T> operator->() const {
    if (!Get()) throw NullReferenceError();
    return object;
  }
  T& operator*() const {
    if (!Get()) throw NullReferenceError();
    return *object;
  }
  explicit operator bool() const { return Get() != nullptr; }
  operator Ptr<T>() const { return Lock(); }
  template <class U>
  bool operator==(const Ref<U>& other) const {
    return Get() == other.Get();
  }
  bool operator==(const T* other) const { return Get() == other; }
  bool operator==(std::nullptr_t) const { return !Get(); }

 private:
  void Share() const {
    if (anchor) ++anchor->References;
  }

  T* object = nullptr;
  Anchor* anchor = nullptr;
};

// A checked cast to a derived class or another interface; null if it throws.
template <class T, class U>
Ptr<T> As(const Ptr<U>& object) {
  return dynamic_cast<T*>(object.Get());
}
template <class T, class U>
Ptr<T> As(const Ref<U>& object) {
  return dynamic_cast<T*>(object.Get());
}

}  // namespace vantor::engine

namespace vantor {
using namespace engine;  // so that game code needs no prefix for Ptr, Value and the like
}

template <class T>
struct std::hash<vantor::engine::Ptr<T>> {
  size_t operator()(const vantor::engine::Ptr<T>& object) const { return std::hash<T*>()(object.Get()); }
};
