#include "game/Features/Research/Dummy/DummyResearchWindowContext.h"

namespace vantor::research {

namespace {

struct SampleUpgrade {
  const char* TypeId;
  int Level = 0;
  float Remaining = 0, Duration = 2000;  // seconds
  int Cost = 12000;
  int VisibleFrom = 0, LockedUntil = 0;  // levels of the building
  bool HasAttributes = false;
};

constexpr SampleUpgrade sampleUpgrades[] = {
    {.TypeId = "F_CAR_RW", .Level = 4, .Remaining = 130, .Duration = 300, .Cost = 123, .HasAttributes = true},
    {.TypeId = "R_CAR_NA", .Level = 1, .VisibleFrom = 3},
    {.TypeId = "P_CAR_SW"},
    {.TypeId = "P_CAR_SW", .Level = 2, .Duration = 144, .Cost = 666, .LockedUntil = 5, .HasAttributes = true},
    {.TypeId = "R_CAR_NA", .Level = 12},
};

Ptr<ResearchUpgradeLevelContext> MakeSampleLevel(const SampleUpgrade& sample) {
  const auto level = New<ResearchUpgradeLevelContext>();
  level->DisplayLevel = sample.Level + 1;
  level->Duration = sample.Duration;
  level->Cost = sample.Cost;
  level->VisibleAtResearchLevel = sample.VisibleFrom;
  level->IsLocked = sample.LockedUntil > 0;
  level->LockData = sample.LockedUntil;
  level->UnitSettings = New<UnitSettingsContext>();
  if (!sample.HasAttributes) return level;

  for (const auto& [key, value, bonus] : {std::tuple{"Movespeed", 30, 6}, {"CutTime", 33, 3}}) {
    const auto attribute = New<UnitAttributeContext>();
    attribute->Set(key, value, value + bonus, 100);
    level->UnitSettings->Settings.Add(attribute);
  }
  return level;
}

}  // namespace

DummyResearchWindowContext::DummyResearchWindowContext() {
  Research = New<ResearchContext>();
  Research->ConstructionLevel = 1;
  for (const auto& sample : sampleUpgrades) {
    const auto upgrade = New<ResearchUpgradeContext>();
    upgrade->Image = upgrade->TypeId = std::string(sample.TypeId);
    upgrade->Name = "Unit." + upgrade->TypeId.Get();
    upgrade->DisplayLevel = upgrade->Level = sample.Level;
    upgrade->RemainingUpgradeDuration = sample.Remaining;
    upgrade->IsRunning = sample.Remaining > 0;
    upgrade->Visible = true;
    upgrade->NextLevel = MakeSampleLevel(sample);
    Research->Upgrades.Add(upgrade);
    if (upgrade->IsRunning) Research->RunningUpgrade = upgrade;
  }
  Research->SetFilterActive("F_");
}

}  // namespace vantor::research
