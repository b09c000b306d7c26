#pragma once
#include "game/Core/EntityManager.h"

namespace vantor::constructions {

// What an entity on the HQ map is: nothing or 0 where it is no construction.
std::string GetTypeId(const core::EntityManager& entities, int entityId);
int GetLevel(const core::EntityManager& entities, int entityId);
int GetConstructionId(const core::EntityManager& entities, int entityId);  // on the server

}  // namespace vantor::constructions
