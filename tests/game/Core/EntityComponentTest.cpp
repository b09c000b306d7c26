/*
 * Checks how attribute keys are formed from component fields, and how strictly an event's data is
 * cast.
 */
#include "game/Core/EntityComponent.h"
#include "game/Core/GameEvent.h"

namespace vantor::core {

struct SampleComponent : EntityComponent {
  int Level = 1;
  std::optional<Vector2I> Position;
  int GameCenterId = 0;
  // KEY replaces the joined name, here because the key is spelled with ID and the field with Id.
  FIELDS(SampleComponent, BASE(EntityComponent), Level, Position, KEY(GameCenterId, "SampleComponent.GameCenterID"))
};
TEST(EntityComponentTest, KeysJoinClassAndField) {
  EXPECT_EQ(AttributeKey<&SampleComponent::Level>(), "SampleComponent.Level");
  EXPECT_EQ(AttributeKey<&SampleComponent::GameCenterId>(), "SampleComponent.GameCenterID");
}

TEST(GameEventTest, CastsItsDataExactly) {
  GameEvent event;
  event.EventData = Vector2I(3, 4);
  EXPECT_EQ(event.CastEventData<Vector2I>().Y, 4);
  EXPECT_THROW(event.CastEventData<int>(), InvalidCastError);
  EXPECT_EQ(event.CastEventDataAllowNull<int>(), 0);
  event.EventData = Value(int64_t(3));
  // The number is an int64_t, not an int, so it is not converted and the result is 0.
  EXPECT_EQ(event.CastEventDataAllowNull<int>(), 0);
}

}  // namespace vantor::core
