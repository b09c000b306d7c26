#include "game/Features/Harbor/Systems/HarborSystem.h"

#include "engine/Scene/World.h"
#include "game/Features/Harbor/Behaviours/HarborTarget.h"
#include "game/Features/Harbor/Events/HarborEvent.h"

namespace vantor::harbor {

void HarborSystem::Init(const Ptr<core::IAttributeTable>& configuration) {
  GameSystem::Init(configuration);
  Listen(HarborEvent::Show, &HarborSystem::OnShow);
}

void HarborSystem::OnShow() {
  const auto target = World::Find<HarborTarget>();
  World::Instantiate("Constructions/Harbor Old")->SetPosition(target ? target->GetObject().GetPosition() : glm::vec3(0));
}

}  // namespace vantor::harbor
