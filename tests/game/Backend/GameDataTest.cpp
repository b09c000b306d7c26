/*
 * Puts JSON text into the registry of a recorded backend and checks what the services make of it.
 * The settings, scalings and trigger tests load once and then look at the parsed result. The boost
 * test also switches the registry between broken and working, so the order of its calls decides
 * what is remembered. The samples mix numbers, numeric texts, nulls, duplicates and missing
 * entries on purpose, because those are the cases the readers must tell apart.
 */
#include "game/Backend/DecoBoost/IBackendDecoBoost.h"
#include "game/Backend/Scalings/IBackendScalings.h"
#include "game/Backend/Settings/IBackendSettings.h"
#include "game/Backend/Triggers/IBackendTrigger.h"
#include "game/Features/Operations/Utils/OperationUtils.h"
#include "tests/game/Backend/RecordedBackend.h"

namespace vantor::test {

// Services that only read the game registry.
struct GameDataTest : testing::Test {
  Ptr<RecordedBackend> backend = New<RecordedBackend>();
};

TEST_F(GameDataTest, SettingsHaveSectionsAndCustomValues) {
  backend->Game->Values["settings"] = R"({"rte": {"timebonus_factor_credits": 1.5}, "syndicate": {"application_expire_days": 7},
    "custom": [{"Key": "TEXT", "value": "0"}, {"Key": "NUMBER", "value": 5}, {"Key": "NOTHING", "value": null}]})";
  auto& settings = *backend->BackendSettings;
  settings.Init({}, {});
  EXPECT_EQ(settings.GetMaxTimebonusCreditsFactor(), 1.5f);
  // The setting counts days and the getter seconds: 7 * 86400 = 604800.
  EXPECT_EQ(settings.GetSyndicateInvitationTimeoutInSeconds(), 7 * 86400);
  // The sample has no league section, so the value falls back to 0.
  EXPECT_EQ(settings.GetLeagueMinHqLevel(), 0);
  EXPECT_EQ(settings.GetKeyValue("NUMBER"), Value(5));
  Value value;
  // The text "0" stays a text and counts as present; a null value is treated like a missing key.
  EXPECT_TRUE(settings.TryGetKeyValue("TEXT", value));
  EXPECT_EQ(value, Value("0"));
  EXPECT_FALSE(settings.TryGetKeyValue("NOTHING", value));
  EXPECT_FALSE(settings.TryGetKeyValue("MISSING", value));
}

TEST_F(GameDataTest, ScalingsAreSortedByTheirNames) {
  backend->Game->Values["scalings"] =
      R"([{"var_name": "scaling_factor", "var_values": [1, 2]}, {"var_name": "scaling_factor", "var_values": [9]},
                                          {"var_name": "D_BEER_TENT", "var_values": [1.0, "1.25"]}, {"var_name": "ELSE", "var_values": [3]}])";
  Answer<Ptr<scalings::ScalingFactors>> scalings;
  backend->Scalings->Init(scalings, {});
  // Of two entries with the same name the first wins, so 9 appears nowhere.
  EXPECT_EQ(scalings->EconomyScalingFactor, std::vector<float>({1, 2}));
  // Numbers may also arrive as text: "1.25" is read as 1.25.
  EXPECT_EQ(scalings->BeerTentScalingFactor, std::vector<float>({1, 1.25}));
  EXPECT_TRUE(scalings->MainScalingFactor.empty());
}

TEST_F(GameDataTest, TriggersNameTheirSceneObjects) {
  backend->Game->Values["triggers"] = R"([{"identifier": "T1", "bools": "c1 && c2", "events": [{"event": "Door.Open", "values": [1, 5]}],
    "conditions": [{"identifier": "c1", "leftOp": "Crowd.Count.Max", "operator": ">", "rightOp": 3}, {"identifier": "c2", "leftOp": "Crowd"}]}])";
  Answer<Ptr<backend::triggers::FindAllTriggerData>> triggers;
  backend->Triggers->FindAll(triggers, {});
  const auto expression = triggers->TriggerExpressionList.at(0);
  // Names are split at the dots: "Crowd.Count.Max" gives the object "Crowd" and the operand
  // "Count". Without a dot the operand stays empty.
  EXPECT_EQ(expression->Conditions.at(0).GameObjectName, "Crowd");
  EXPECT_EQ(expression->Conditions.at(0).LeftOperand, "Count");
  EXPECT_EQ(expression->Conditions.at(1).LeftOperand, "");
  EXPECT_EQ(expression->Events.at(0).EventName, "Open");
  EXPECT_EQ(expression->Events.at(0).Values, std::vector({1, 5}));
}

TEST_F(GameDataTest, BoostsOfDecorationsAreReadOnce) {
  auto& boosts = *backend->DecoBoost;
  EXPECT_FALSE(boosts.GetDecoBoost("D_BEER_TENT"));
  backend->Game->IsBroken = true;
  Answer<std::vector<Ptr<backend::decoboost::DecoBoostResponse>>> read;
  // A failed read must not count as the one read, or the boosts would stay missing after the
  // registry recovers.
  boosts.GetDecoBoosts(read, read.GetError());
  EXPECT_EQ(read.Code, "BROKEN");
  backend->Game->IsBroken = false;
  backend->Game->Values["decoboost"] = R"([{"identifier": "D_BEER_TENT", "boosts": [{"credits_gain_factor": 1.1}]}])";
  boosts.GetDecoBoosts(read, {});
  // With the registry broken again, the boosts can only come from what the previous call kept.
  backend->Game->IsBroken = true;
  boosts.GetDecoBoosts(read, {});
  EXPECT_EQ(read.Value->size(), 1u);
  EXPECT_EQ(boosts.GetDecoBoost("D_BEER_TENT")->Boosts.at(0).CreditsGainFactor, 1.1f);
}

}  // namespace vantor::test
