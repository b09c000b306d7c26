#pragma once
#include "engine/Scene/SceneObject.h"

namespace vantor::engine {

// Scenes and templates as XML files: objects within objects, and on each the behaviours with their fields.
//
//   <scene context="InformationWindowContext">
//     <object name="Title" position="0 -150"> <Label Style="title"/> </object>
//     <use template="widgets/Button" name="Okay" position="0 150" TextPath="ButtonOkay"/>
//   </scene>
//
// Plain values are attributes; lists and records are child elements named after their field. References name an object by
// a path that is tried from the own object upwards. A template is one object with parameters: "{TextPath}" in its attributes.
// The children of a <use> are added to the template's object that is marked content="true", or of its first.
class SceneFile {
 public:
  // The scene's objects, not yet added to the world. Errors name the file and the line.
  static std::vector<Ptr<SceneObject>> Build(const std::string& name);
  static Ptr<SceneObject> BuildTemplate(const std::string& name, const std::map<std::string, std::string>& parameters = {});
  static bool Exists(const std::string& name);
  // The context class that a scene or template declares; empty if it declares none.
  static std::string GetContextName(const std::string& name, bool isTemplate = false);
  static void ForgetAll();  // clears the file cache
};

}  // namespace vantor::engine
