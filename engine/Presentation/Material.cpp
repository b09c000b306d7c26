/*
 * Looks up a material by name, picks its best supported technique and writes uniforms and textures
 * straight into that technique's passes. Objects made with the same name share these passes, so a
 * value set through one also applies to the others and remains until it is replaced.
 */
#include "engine/Presentation/Material.h"

#include <Ogre.h>

#include <glm/gtc/type_ptr.hpp>

#include "engine/Core/Errors.h"

namespace vantor::engine {

Material::Material(const std::string& name) {
  auto material = Ogre::MaterialManager::getSingleton().getByName(name, Ogre::RGN_DEFAULT);
  if (!material) throw KeyNotFoundError("No material " + name);
  material->load();
  // Support is known only after loading, so this check has to follow it.
  if (material->getSupportedTechniques().empty()) throw NotSupportedError(material->getUnsupportedTechniquesExplanation());
  technique = material->getBestTechnique();
}

template <class Value>
void Material::SetAll(const std::string& name, const Value& value) {
  for (Ogre::Pass* pass : Passes()) {
    for (const auto& parameters : {pass->getVertexProgramParameters(), pass->getFragmentProgramParameters()}) {
      // A uniform may exist in just one of the two shaders; without this, setting it in the other
      // would throw.
      parameters->setIgnoreMissingParams(true);
      parameters->setNamedConstant(name, value);
    }
  }
}

void Material::Set(const std::string& value, float number) { SetAll(value, Ogre::Real(number)); }
void Material::Set(const std::string& value, const glm::vec2& vector) { SetAll(value, Ogre::Vector2(glm::value_ptr(vector))); }
void Material::Set(const std::string& value, const glm::vec3& vector) { SetAll(value, Ogre::Vector3(glm::value_ptr(vector))); }

void Material::Set(const std::string& value, const glm::mat4& matrix) {
  // GLM stores columns and OGRE stores rows. After transposing, the 16 floats can be copied in
  // order, and a translation ends up in the last column.
  glm::mat4 rows = glm::transpose(matrix);
  Ogre::Matrix4 copy;
  std::copy_n(glm::value_ptr(rows), 16, copy[0]);
  SetAll(value, copy);
}

void Material::SetTexture(const Ogre::TexturePtr& texture) {
  for (Ogre::Pass* pass : Passes()) {
    // Only the first texture unit is set, and passes without one are skipped.
    if (pass->getNumTextureUnitStates() > 0) pass->getTextureUnitState(0)->setTexture(texture);
  }
}

}  // namespace vantor::engine
