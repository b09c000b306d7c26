#pragma once
#include "engine/Core/TypeInfo.h"

// FIELDS in two parts, for a class whose header only forward-declares its members' classes. FIELDS_IN_SOURCE goes last in the class and
// FIELDS_OF, with the list, in its source. This keeps the members' headers out of the class's header.
#define FIELDS_IN_SOURCE(ClassName)                           \
 public:                                                      \
  using Described = ClassName;                                \
  ClassName& operator=(const ClassName&) = delete;            \
  const ::vantor::engine::TypeInfo& GetType() const override; \
  static void Describe(::vantor::engine::TypeBuilder& builder);

#define FIELDS_OF(ClassName, ...)                                                                                \
  const ::vantor::engine::TypeInfo& ClassName::GetType() const { return ::vantor::engine::TypeOf<ClassName>(); } \
  void ClassName::Describe(::vantor::engine::TypeBuilder& builder) { FOR_EACH(VANTOR_FIELD, __VA_ARGS__) }
