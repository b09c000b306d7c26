#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::shell {

// Loading: each step queues a start event and waits for the event that ends it.
ENUM(LoadingEvent, SystemsInitialized, RescueBaseUILoaded, RealTimeSceneLoading, GameSceneLoading, RescueBaseLoadingFinished,
     RealTimeEventLoadingFinished, RealTimeUILoaded, UpdateLoadingProgress, DontAllowLoading, TutorialLoadingFinish, IncreaseProgress,
     GameLoaded, RTELoaded, HQLoaded, TutorialLoaded, BackToHQLoaded, WaitSomeFrames, WaitedSomeFrames, SpwanVehicles, SpawnFriendVehicles,
     PauseApplication, UnpauseApplication, RestartApplicationAfterPause, LoadPlayerRegistry, PlayerRegistryLoaded)

ENUM(SceneEvent, SceneLoaded, GameSceneLoaded)

// Start-up checks: the first value is the request, the second the response.
ENUM(DeepLinkEvents, AttachDeepLinkListener, DeepLinkListenerAttached)
ENUM(DeviceSupportEvents, CheckDevice, DeviceChecked)
ENUM(BackendSettingsAction, InitBackendSettingsLevel, BackendSettingsInitialized)
ENUM(BenchmarkEvents, StartBenchmark, BenchmarkFinished)

ENUM(FocusEvent, FocusRecived, FocusLost)

// The data of ConstructionEvent::MapInitialized.
struct MapInitializedData : Object {
  Vector2I Dimensions;
};

CARRIES(LoadingEvent::TutorialLoadingFinish, bool)             // true if the tutorial begins with an operation
CARRIES(LoadingEvent::IncreaseProgress, std::optional<float>)  // a fraction of the running step; empty when a step starts
CARRIES(LoadingEvent::SpawnFriendVehicles, bool)

CARRIES(SceneEvent::SceneLoaded, std::string)
CARRIES(SceneEvent::GameSceneLoaded, std::string)

}  // namespace vantor::shell
