#pragma once
#include "engine/Binding/Context.h"
#include "engine/Binding/Property.h"

namespace vantor::options {

// One entry of a list of languages.
class GameLanguageContext : public engine::Context {
 public:
  engine::Property<std::string> Name;
  FIELDS(GameLanguageContext, BASE(engine::Context), Name)
};

}  // namespace vantor::options
