/*
 * Creates all bars in advance and moves them between a free and a used list. Owners hold a pointer
 * to their bar and pass it in with each update, which assigns, refreshes or replaces it. Bars come
 * back singly through MakeProgressBarAvailable, or all together when the pool is destroyed or the
 * player switches status bars off.
 */
#include "game/Features/RealTimeOperations/Bars/ProgressbarManager.h"

#include "game/Features/Options/Data/OptionsStorage.h"
#include "game/Features/RealTimeOperations/Objects/VantorGameObject.h"
#include "game/Features/RealTimeOperations/Session/GameSession.h"

namespace vantor::realtimeoperations {

using options::OptionsStorage;

ProgressbarManager::ProgressbarManager() {
  OptionsStorage::StatusBarStyleChanged.Add(this, &ProgressbarManager::UpdateAllBarsAfterOptionsChange);
}

ProgressbarManager& ProgressbarManager::Current() { return *GameSession::Instance().RealTimeProgressbarManager; }

void ProgressbarManager::Init() {
  Destroy();
  root = SceneObject::Create("AvailableProgressbarsList");
  for (int i = 0; i < MaxProgressbarsCount; ++i) availableBars.emplace_back(New<ProgressbarUI>())->Init(root);
}

void ProgressbarManager::Destroy() {
  // Lent bars must return before the free list is cleared, so that their owners let go of them.
  TakeAllBack();
  availableBars.clear();
  if (root) root->DestroyNow();
}

void ProgressbarManager::UpdateBars(float fraction, Ptr<ProgressbarUI>& bar, bool isVisible, const Ptr<VantorGameObject>& owner,
                                    ProgressType type) {
  if (OptionsStorage::IsStatusBarStyleNone()) return;
  // A bar that was taken back has no owner or a new one, so an outdated pointer is replaced here.
  // If the pool is empty the pointer becomes null, and the next call tries again.
  if (!bar || bar->GetOwner() != owner) bar = GetProgressbar(owner);
  if (!bar) return;
  bar->SetProgressType(type);
  bar->SetVisible(isVisible);
  bar->SetAmount(fraction);
}

void ProgressbarManager::UpdateBars(float value, float maxValue, Ptr<ProgressbarUI>& bar, const Ptr<VantorGameObject>& owner,
                                    ProgressType type) {
  // A maximum of 0 or less shows an empty bar and avoids the division.
  UpdateBars(maxValue > 0 ? value / maxValue : 0, bar, true, owner, type);
}

Ptr<ProgressbarUI> ProgressbarManager::GetProgressbar(const Ptr<VantorGameObject>& owner) {
  if (!IsProgressbarAvailable()) return nullptr;
  const auto isInFirstRow = [&](const Ptr<ProgressbarUI>& used) { return used->GetOwner() == owner && used->GetRow() == 0; };
  const auto bar = availableBars.back();
  availableBars.pop_back();
  // An owner's first bar gets row 0 and a further one row 1. Once the bar in row 0 is returned,
  // the next one takes that row again.
  bar->SetOwner(owner, std::ranges::any_of(usedBars, isInFirstRow) ? 1 : 0);
  bar->SetVisible(true);
  return usedBars.emplace_back(bar);
}

void ProgressbarManager::MakeProgressBarAvailable(Ptr<ProgressbarUI>& bar) {
  if (bar) TakeBack(std::exchange(bar, nullptr));
}

void ProgressbarManager::TakeBack(Ptr<ProgressbarUI> bar) {
  // A bar that is not in use is ignored, so it can't enter the free list twice.
  if (std::erase(usedBars, bar) == 0) return;
  bar->SetOwner(nullptr, 0);
  bar->SetVisible(false);
  availableBars.push_back(std::move(bar));
}

// The owners are notified first, so that none keeps a bar that is later lent to another.
void ProgressbarManager::TakeAllBack() {
  while (!usedBars.empty()) {
    // Copies the pointer, because RemoveBars may return this bar and others and so change the
    // list. TakeBack then does nothing for a bar already returned, and the loop starts again from
    // the front.
    const auto bar = usedBars.front();
    if (const auto owner = bar->GetOwner()) owner->RemoveBars();
    TakeBack(bar);
  }
}

void ProgressbarManager::UpdateAllBarsAfterOptionsChange(options::StatusBarStyle style) {
  if (style == options::StatusBarStyle::None) TakeAllBack();
}

}  // namespace vantor::realtimeoperations
