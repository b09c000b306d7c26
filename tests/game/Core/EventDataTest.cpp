/*
 * Covers the data that travels with events: which types an event accepts, how records are written
 * as text, and how a listener is limited to one entity. CARRIES ties an event to its data type,
 * and the static_asserts check those ties while compiling. At run time a Postbox listens for
 * parcels of one id until DeInit.
 */
#include <gmock/gmock.h>

#include "game/Core/EventListener.h"
#include "game/Core/FrameworkEvent.h"

namespace vantor::test {

// Declared ahead because the event below names Ptr<Parcel>.
struct Parcel;
// The jump from 2 to 6 matters: the data types are looked up by the event's number, so the gap has
// to be covered.
ENUM(PostEvent, Opened, Weighed, Delivered, Returned = 6)
CARRIES(PostEvent::Weighed, std::optional<int>)
CARRIES(PostEvent::Delivered, Ptr<Parcel>)
CARRIES(PostEvent::Returned, Value)

struct Parcel : core::EntityIdData {};

struct Lamp : core::EntityComponent {
  FIELDS(Lamp, BASE(EntityComponent))
};

class Postbox : public core::EventListener {
 public:
  using EventListener::EventListener;
  void ExpectParcelsFor(int entityId) { ListenFor(entityId, PostEvent::Delivered, &Postbox::OnDelivered); }
  void OnDelivered(const Ptr<Parcel>&) { ++Parcels; }
  int Parcels = 0;
};

// Whether the event carries this data, or nothing.
template <class... Data>
consteval bool Carries(PostEvent event) {
  return core::EventDataOf<PostEvent>[static_cast<int>(event)].Accepts(core::EventDataTypeOf<Data...>::Value);
}
// An event without CARRIES accepts no data at all.
static_assert(Carries<>(PostEvent::Opened) && !Carries<int>(PostEvent::Opened));
// An optional type allows the event to go without data but still fixes the type: a float does not
// pass for an int.
static_assert(Carries<>(PostEvent::Weighed) && Carries<int>(PostEvent::Weighed) && !Carries<float>(PostEvent::Weighed));
static_assert(Carries<Ptr<Parcel>>(PostEvent::Delivered) && !Carries<>(PostEvent::Delivered) && !Carries<int>(PostEvent::Delivered));
// The pointer type must match exactly; one to the base class is refused.
static_assert(!Carries<Ptr<core::EntityIdData>>(PostEvent::Delivered));
static_assert(Carries<>(PostEvent::Returned) && Carries<const char*>(PostEvent::Returned));

TEST(EventDataTest, RecordsTellTheLogWhatTheyHold) {
  const auto status = New<core::ComponentStatusChangedEventData>(7, New<Lamp>());
  const auto names = New<List<std::string>>(std::initializer_list<std::string>{"a", "b"});
  const auto event = New<core::EntityEventData>();
  event->EntityId = 3;
  // The texts are compared literally. A duration that is not set leaves a blank, a bool is written
  // False, and a Parcel appears as just its class name.
  const std::pair<Value, const char*> cases[] = {{New<core::EntityComponentData>(7, New<Lamp>()), "Entity id: 7, component: Lamp"},
                                                 {New<core::Entity2Data>(1, 2), "First: 1, Second: 2"},
                                                 {event, "EntityId: 3"},
                                                 {status, "Component: Lamp, Duration: , EntityId: 7, IsEnabled: False"},
                                                 {names, "[a, b]"},
                                                 {New<Parcel>(), "Parcel"}};
  for (const auto& [data, text] : cases) EXPECT_EQ(data.ToText(), text);
}

TEST(EventDataTest, AListenerForOneEntityHearsOnlyItsOwnUntilItEnds) {
  const auto events = New<core::EventManager>();
  const auto box = New<Postbox>(events, nullptr);
  box->ExpectParcelsFor(7);
  const auto deliver = [&](int entityId) {
    const auto parcel = New<Parcel>();
    parcel->EntityId = entityId;
    // Immediate events reach the listener inside this call, so no update of the manager is needed.
    events->FireImmediately(PostEvent::Delivered, parcel);
  };
  deliver(6);
  deliver(7);
  box->DeInit();
  deliver(7);
  // The parcel for 6 is filtered out, the first for 7 counts, and the last comes after DeInit.
  EXPECT_EQ(box->Parcels, 1);
}

}  // namespace vantor::test
