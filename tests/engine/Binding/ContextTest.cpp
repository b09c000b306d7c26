/*
 * Checks that properties and collections report their changes to listeners, and that members can
 * be reached by name. Screen listens to itself and sums what it hears in one number: a property
 * change adds 1, an item adds ten times its place counted from one.
 */
#include "engine/Binding/Context.h"

namespace vantor::engine {

struct Screen : Context {
  Property<int> Level = 1;
  Property<Ptr<Screen>> Inner;
  Collection<std::string> Names;
  int heard = 0;
  void OnTap() { Level = Level + 1; }
  void Hear() { ++heard; }
  void HearItem(int index) { heard += 10 * (index + 1); }
  FIELDS(Screen, BASE(Context), Level, Inner, Names, OnTap)
};

TEST(ContextTest, PropertiesTellOnlyRealChanges) {
  auto screen = New<Screen>();
  screen->Level.Changed.Add(screen.Get(), &Screen::Hear);
  screen->Level = 1;
  EXPECT_EQ(screen->heard, 0);
  screen->GetType().Find("OnTap")->Invoke(*screen, {});
  EXPECT_EQ(screen->heard, 1);
  // Locate knows no type, so this cast is right only while Level is a Property.
  auto& byName = *static_cast<PropertyBase*>(screen->GetType().Find("Level")->Locate(*screen));
  byName.SetValue(7);
  EXPECT_EQ(screen->Level, 7);
  // Text is refused with an error here instead of being converted to a number.
  EXPECT_THROW(byName.SetValue("seven"), InvalidCastError);
  screen->Inner = New<Screen>();
  EXPECT_EQ(screen->Inner->Level, 1);
}

TEST(ContextTest, CollectionsTellEachItem) {
  auto screen = New<Screen>();
  screen->Names.Inserted.Add(screen.Get(), &Screen::HearItem);
  screen->Names.Removed.Add(screen.Get(), &Screen::HearItem);
  screen->Names.Add("a");
  screen->Names.Add("b");
  // "a" at index 0 adds 10 and "b" at index 1 adds 20; removing "a" from index 0 then adds another
  // 10.
  EXPECT_EQ(screen->heard, 30);
  EXPECT_TRUE(screen->Names.Remove("a"));
  EXPECT_EQ(screen->heard, 40);
  EXPECT_EQ(screen->Names.GetItem(0), Value("b"));
}

}  // namespace vantor::engine
