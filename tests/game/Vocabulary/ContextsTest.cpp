#include "game/Features/Currency/Contexts/CurrencyContext.h"
#include "game/Features/DailyScore/Contexts/DailyScoreContext.h"
#include "game/Features/EducationCenter/Contexts/EducationCenterContext.h"
#include "game/Features/Help/Contexts/HelpContext.h"
#include "game/Features/InfoScreen/Contexts/InfoScreenContext.h"
#include "game/Features/RealTimeOperations/UI/RealTimeContext.h"
#include "game/Features/RescueBase/Contexts/RescueBaseContext.h"
#include "game/Features/SupplyCrate/Contexts/SupplyCrateContext.h"

namespace vantor {

// Reads all that screens can bind to, also in the contexts inside, and counts it.
static int ReadAll(Object& context) {
  int count = 0;
  context.GetType().ForEachMember([&](const Member& member) {
    ++count;
    if (member.Kind == MemberKind::Property)
      static_cast<PropertyBase*>(member.Locate(context))->GetValue().ToText();
    else if (member.Kind == MemberKind::Collection)
      EXPECT_LE(static_cast<CollectionBase*>(member.Locate(context))->GetCount(), 5) << member.Name;
    else if (member.Kind == MemberKind::Field)
      if (auto inner = member.Type->Get(member.Locate(context)).AsOr<Ptr<Context>>({})) count += ReadAll(*inner);
  });
  return count;
}

TEST(ContextsTest, ScreenModelsCanBeRead) {
  EXPECT_GT(ReadAll(*New<rescuebase::RescueBaseContext>()), 300);
  EXPECT_GT(ReadAll(*New<realtimeoperations::RealTimeContext>()), 200);
  for (const auto& context : std::vector<Ptr<Context>>{New<currency::CurrencyContext>(), New<dailyscore::DailyScoreContext>(),
                                                       New<educationcenter::EducationCenterContext>(), New<help::HelpContext>(),
                                                       New<infoscreen::InfoScreenContext>(), New<supplycrate::SupplyCrateContext>(),
                                                       New<constructions::ConstructionContext>()})
    ReadAll(*context);
}

}  // namespace vantor
