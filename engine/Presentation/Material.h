#pragma once
#include <OgrePass.h>
#include <OgreTechnique.h>

#include <glm/glm.hpp>
#include <string>

namespace vantor::engine {

// A material of content/shaders, and the values its shaders read.
class Material {
 public:
  explicit Material(const std::string& name);

  // Sets the uniform in every shader of the material that has it.
  void Set(const std::string& value, float number);
  void Set(const std::string& value, const glm::vec2& vector);
  void Set(const std::string& value, const glm::vec3& vector);
  void Set(const std::string& value, const glm::mat4& matrix);
  void SetTexture(const Ogre::TexturePtr& texture);

  const Ogre::Technique::Passes& Passes() const { return technique->getPasses(); }

 private:
  template <class Value>
  void SetAll(const std::string& name, const Value& value);

  Ogre::Technique* technique = nullptr;
};

}  // namespace vantor::engine
