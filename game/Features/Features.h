#pragma once

namespace vantor {

// Registers all types and systems of the engine and the features. Call it once, before the first scene is loaded.
void RegisterFeatures();
void RegisterComponents();  // called by RegisterFeatures; lets blueprint files name the components and their enumerations

}  // namespace vantor
