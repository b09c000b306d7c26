#pragma once
#include "game/Core/EntityManager.h"

namespace vantor::constructions {

// An entity's construction type and id; empty or 0 if it is not a construction.
std::string GetTypeId(const core::EntityManager& entities, int entityId);
int GetLevel(const core::EntityManager& entities, int entityId);
int GetConstructionId(const core::EntityManager& entities, int entityId);  // the server's id

}  // namespace vantor::constructions
