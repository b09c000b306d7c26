#pragma once
#include <span>

#include "engine/Core/ForEach.h"
#include "engine/Core/ValueType.h"

namespace vantor::engine {

class PropertyBase;
class CollectionBase;
class TypeBuilder;

enum class MemberKind { Field, Property, Collection, Command };

// One entry of a FIELDS list: a plain field, a bindable property or collection, or a method that can be called by name.
struct Member {
  std::string Name;  // as written in FIELDS, or the text given with KEY
  MemberKind Kind;
  const ValueType* Type = nullptr;                                  // Field
  void* (*Locate)(Object& object) = nullptr;                        // Field: the value; Property, Collection: its base class
  void (*Invoke)(Object& object, const Value& argument) = nullptr;  // Command
  bool TakesArgument = false;
  bool HasKey = false;  // the name was given with KEY
};

// The reflection data of a class, used by data files, bindings, attribute tables and the type registry.
class TypeInfo {
 public:
  TypeInfo(const std::type_info& type, Ptr<Object> (*create)(), void (*describe)(TypeBuilder& builder));

  std::string Name;
  const TypeInfo* Base = nullptr;
  std::vector<Member> Members;  // excluding the base class's
  Ptr<Object> (*Create)();      // null for abstract classes
  const std::type_info* Class;

  // Searches the class itself, then its bases.
  const Member* Find(std::string_view name) const;
  bool DerivesFrom(const TypeInfo& type) const;
  // Calls visitor for every member, the bases' first.
  template <class Visitor>
  void ForEachMember(Visitor&& visitor) const {
    if (Base) Base->ForEachMember(visitor);
    for (const auto& member : Members) visitor(member);
  }
};

namespace detail {

template <auto M>
struct MemberPointer;
template <class C, class T, T C::* M>
struct MemberPointer<M> {
  using Class = C;
  using Type = T;
};

template <auto M>
void* Locate(Object& object) {
  using Class = typename MemberPointer<M>::Class;
  using Type = typename MemberPointer<M>::Type;
  Type& member = static_cast<Class&>(object).*M;
  if constexpr (std::is_base_of_v<PropertyBase, Type>)
    return static_cast<PropertyBase*>(&member);
  else if constexpr (std::is_base_of_v<CollectionBase, Type>)
    return static_cast<CollectionBase*>(&member);
  else
    return &member;
}

template <auto M>
struct Method;
template <class C, class R, class... A, R (C::*M)(A...)>
struct Method<M> {
  static_assert(sizeof...(A) <= 1, "a command takes one argument at most");
  static constexpr bool TakesArgument = sizeof...(A) == 1;
  static void Invoke(Object& object, const Value& argument) {
    auto& self = static_cast<C&>(object);
    if constexpr (!TakesArgument)
      (self.*M)();
    else if constexpr ((std::is_same_v<std::decay_t<A>, Value> && ...))
      (self.*M)(argument);
    else
      (self.*M)(argument.As<std::decay_t<A>>()...);
  }
};

// Links an object to its TypeInfo without naming TypeOf in the class itself. A field list is then compiled only in the sources that
// construct the class, not in all that include its header, which halves the build time.
template <class T>
struct Description {
  Description() { Get = &TypeOf<T>; }
  bool operator==(const Description&) const = default;
  static inline const TypeInfo& (*Get)() = nullptr;
};

}  // namespace detail

// What FIELDS fills in. Its templates are instantiated for every described member, so they only pass on what depends on the type.
class TypeBuilder {
 public:
  explicit TypeBuilder(TypeInfo& type) : type(type) {}

  template <class T>
  void Base() {
    type.Base = &TypeOf<T>();
  }
  template <auto M>
  void Add(const char* name, bool hasKey = false) {
    if constexpr (std::is_member_function_pointer_v<decltype(M)>) {
      using Method = detail::Method<M>;
      AddCommand(name, hasKey, &Method::Invoke, Method::TakesArgument);
    } else {
      using Type = typename detail::MemberPointer<M>::Type;
      if constexpr (std::is_base_of_v<PropertyBase, Type>)
        AddPlace(name, hasKey, MemberKind::Property, &detail::Locate<M>);
      else if constexpr (std::is_base_of_v<CollectionBase, Type>)
        AddPlace(name, hasKey, MemberKind::Collection, &detail::Locate<M>);
      else
        AddPlace(name, hasKey, MemberKind::Field, &detail::Locate<M>, &ValueTypeOf<Type>);
    }
  }

 private:
  void AddCommand(const char* name, bool hasKey, decltype(Member::Invoke) invoke, bool takesArgument);
  void AddPlace(const char* name, bool hasKey, MemberKind kind, decltype(Member::Locate) locate, const ValueType& (*getType)() = nullptr);

  TypeInfo& type;
};

// Describes a class: its base, fields, bindable properties and commands, as in FIELDS(RewardData, BASE(GiftData), Credits, KEY(ItemType,
// "item_type"), OnClaim). It goes last in the class and switches access to public.
#define FIELDS(ClassName, ...)                                                              \
 public:                                                                                    \
  using Described = ClassName;                                                              \
  [[no_unique_address]] ::vantor::engine::detail::Description<ClassName> description_;      \
  const ::vantor::engine::TypeInfo& GetType() const override { return description_.Get(); } \
  template <class Builder>                                                                  \
  static void Describe([[maybe_unused]] Builder& builder) {                                 \
    FOR_EACH(VANTOR_FIELD, __VA_ARGS__)                                                     \
  }

#define BASE(ClassName) (builder.template Base<ClassName>();)
#define KEY(member, name) (builder.template Add<&Described::member>(name, true);)

// A plain item is a member's name; BASE and KEY come in parentheses, as whole statements.
#define VANTOR_FIELD(item) VANTOR_FIELD_CHOOSE(VANTOR_IS_STATEMENT(item))(item)
#define VANTOR_FIELD_CHOOSE(is) VANTOR_JOIN(VANTOR_FIELD_, is)
#define VANTOR_FIELD_0(member) builder.template Add<&Described::member>(#member);
#define VANTOR_FIELD_1(statement) VANTOR_UNWRAP statement
#define VANTOR_UNWRAP(...) __VA_ARGS__
#define VANTOR_IS_STATEMENT(item) VANTOR_SECOND(VANTOR_PROBE item, 0, 0)
#define VANTOR_PROBE(...) 0, 1
#define VANTOR_SECOND(...) VANTOR_SECOND_(__VA_ARGS__)
#define VANTOR_SECOND_(a, b, ...) b
#define VANTOR_JOIN(a, b) VANTOR_JOIN_(a, b)
#define VANTOR_JOIN_(a, b) a##b

// The description of a class, built on first use. A class without its own FIELDS gets that of its nearest base.
template <class T>
const TypeInfo& TypeOf() {
  Ptr<Object> (*create)() = nullptr;
  if constexpr (std::is_default_constructible_v<T>) create = [] { return Ptr<Object>(New<T>()); };
  static const TypeInfo type(typeid(T), create, []([[maybe_unused]] TypeBuilder& builder) {
    if constexpr (requires { typename T::Described; }) {
      if constexpr (std::is_same_v<typename T::Described, T>)
        T::Describe(builder);
      else
        builder.Base<typename T::Described>();
    }
  });
  return type;
}

// The description of one member: MemberOf<&RewardData::Credits>().Name is "Credits".
template <auto M>
const Member& MemberOf() {
  static const Member& member = []() -> const Member& {
    for (const auto& candidate : TypeOf<typename detail::MemberPointer<M>::Class>().Members)
      if (candidate.Locate == &detail::Locate<M>) return candidate;
    throw KeyNotFoundError("This member is not described.");
  }();
  return member;
}

// Classes by name, for data files: filled by each feature's Register().
class Types {
 public:
  template <class... T>
  static void Register() {
    (Register(TypeOf<T>()), ...);
  }
  static void Register(const TypeInfo& type);
  static const TypeInfo* Find(std::string_view name);
  static const TypeInfo& Get(std::string_view name);  // throws if the class is unknown
};

}  // namespace vantor::engine
