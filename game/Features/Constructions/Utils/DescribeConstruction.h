#pragma once
#include "game/Core/EntityManager.h"
#include "game/Core/Vectors.h"
#include "game/Features/Positioning/Data/GridRotation.h"

namespace vantor::constructions {

struct AddConstructionData;

// Puts a construction on the map that the server knows already.
Ptr<AddConstructionData> DescribeConstruction(const std::string& typeId, int constructionId, Vector2I position, GridRotation rotation,
                                              int level);
// Puts this one back after it has been taken away.
Ptr<AddConstructionData> DescribeConstruction(const core::EntityManager& entities, int entityId);

}  // namespace vantor::constructions
