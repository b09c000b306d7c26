#include "game/UI/StatusIcons/CoverIconBehaviour.h"

#include "engine/Graphics/Camera.h"
#include "engine/Physics/Physics.h"

namespace vantor::ui {

Routine CoverIconBehaviour::CheckCoveredObjects() {
  auto place = GetObject().GetPosition();
  while (true) {
    const auto oldPlace = std::exchange(place, GetObject().GetPosition());
    Icon->SetActive(place == oldPlace && IsCovered());
    co_await Seconds(.33f);
  }
}

bool CoverIconBehaviour::IsCovered() const {
  const auto camera = Camera::GetMain();
  if (!camera) return false;
  const auto eye = camera->GetObject().GetPosition(), way = GetObject().GetPosition() + glm::vec3(0, 1, 0) - eye;
  uint32_t layers = 0;
  for (const auto& layer : CoverLayers) layers |= Layers::Mask({layer});
  return Physics::CastRay({eye, glm::normalize(way)}, glm::length(way), {layers}).has_value();
}

}  // namespace vantor::ui
