#pragma once
#include "game/Shell/GameContext.h"

namespace vantor::educationcenter {

struct EducationNextVideoInfoData;

// The education center at the HQ: films that pay emeralds.
class EducationCenterContext : public GameContext {
 public:
  Property<std::string> Visualization;  // its model; empty while only its site is there
  Property<int64_t> RemainingTime;      // seconds to the next video
  Property<int> Reward{2};              // emeralds
  Property<bool> VideoAvailable, RewardAvailable;

  void PlayVideo();
  void GetReward();

  void Update(float seconds) override;
  FIELDS(EducationCenterContext, BASE(GameContext), Visualization, RemainingTime, Reward, VideoAvailable, RewardAvailable)

 protected:
  void SetEventListeners() override;

 private:
  void OnOpenWindow();
  void OnAppeared(const std::string& model) { Visualization = model; }
  void OnSetEducationInfos(const Ptr<EducationNextVideoInfoData>& infos);
  void OnSetAdvertisingWatched(bool watched);
  void OnTriggerUnlock();
  void OnEMeraldsAdded();
  void UpdateInfos();
  static bool HasFilms();
  void OfferVideo();

  int64_t nextVideoTimeStamp = 0;  // on the server's clock, in seconds; 0 until the server has told it
};

}  // namespace vantor::educationcenter
