#pragma once
#include "engine/Core/Geometry.h"

namespace vantor::engine {

class Model;

// The distance along the ray to the model's surface; nullopt if the ray passes it by.
std::optional<float> FindSurface(const Model& model, const Ray& ray);

}  // namespace vantor::engine
