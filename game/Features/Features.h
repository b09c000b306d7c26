#pragma once

namespace vantor {

// Makes known, to scene files and to new games, everything that the engine and the game's features consist of. Once, before the first
// scene.
void RegisterFeatures();
void RegisterComponents();  // part of it: lets blueprint files name the components and their enumerations

// Forgets what features keep beyond a game, so that the next one begins as on the program's start.
void ResetFeatures();

}  // namespace vantor
