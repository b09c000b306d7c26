#include <gmock/gmock.h>

#include "game/Core/EventListener.h"
#include "game/Core/FrameworkEvent.h"

namespace vantor::test {

struct Parcel;
ENUM(PostEvent, Opened, Weighed, Delivered)
CARRIES(PostEvent::Weighed, std::optional<int>)
CARRIES(PostEvent::Delivered, Ptr<Parcel>)

struct Parcel : core::EntityIdData {};
struct ExpressParcel : Parcel {};

struct Lamp : core::EntityComponent {
  FIELDS(Lamp, BASE(EntityComponent))
};

class Postbox : public core::EventListener {
 public:
  using EventListener::EventListener;
  void ExpectParcelsFor(int entityId) { ListenFor(entityId, PostEvent::Delivered, &Postbox::OnDelivered); }
  void ListenForTheWrongData() { Listen(PostEvent::Weighed, &Postbox::OnDelivered); }
  void OnDelivered(const Ptr<Parcel>&) { ++Parcels; }
  int Parcels = 0;
};

TEST(EventDataTest, WrongDataIsLoggedWithTheCallersPlace) {
  std::vector<std::string> lines;
  const ConsoleSink sink([&](ConsoleLevel, std::string_view line) { lines.emplace_back(line); });
  const auto events = New<core::EventManager>();
  events->QueueEvent(PostEvent::Opened);
  events->QueueEvent(PostEvent::Weighed);
  events->QueueEvent(PostEvent::Delivered, New<ExpressParcel>());
  EXPECT_THAT(lines, testing::IsEmpty());

  events->QueueEvent(PostEvent::Opened, 1);
  events->FireImmediately(PostEvent::Weighed, 1.5f);
  events->FireDelayed(1, PostEvent::Delivered, New<core::EntityIdData>());
  New<Postbox>(events, nullptr)->ListenForTheWrongData();
  EXPECT_THAT(lines, testing::AllOf(testing::SizeIs(4), testing::Each(testing::HasSubstr("EventDataTest.cpp:"))));
}

TEST(EventDataTest, RecordsTellTheLogWhatTheyHold) {
  const auto status = New<core::ComponentStatusChangedEventData>(7, New<Lamp>());
  const auto names = New<List<std::string>>(std::initializer_list<std::string>{"a", "b"});
  const auto event = New<core::EntityEventData>();
  event->EntityId = 3;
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
    events->FireImmediately(PostEvent::Delivered, parcel);
  };
  deliver(6);
  deliver(7);
  box->DeInit();
  deliver(7);
  EXPECT_EQ(box->Parcels, 1);
}

}  // namespace vantor::test
