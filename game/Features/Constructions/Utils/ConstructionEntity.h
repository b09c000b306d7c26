#pragma once
#include "game/Core/EntityManager.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::constructions {

struct AddConstructionData;

// An entity's construction type and id; empty or 0 if it is not a construction.
std::string GetTypeId(const core::EntityManager& entities, int entityId);
int GetLevel(const core::EntityManager& entities, int entityId);
int GetConstructionId(const core::EntityManager& entities, int entityId);  // the server's id

// Puts a construction on the map that the server knows already.
Ptr<AddConstructionData> DescribeConstruction(const std::string& typeId, int constructionId, Vector2I position, GridRotation rotation,
                                              int level);

}  // namespace vantor::constructions
