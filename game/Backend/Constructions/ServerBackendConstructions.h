#pragma once
#include "game/Backend/Constructions/IBackendConstructions.h"
#include "game/Backend/IServerBackend.h"
#include "game/Features/Positioning/Data/HqMap.h"

namespace vantor::backend::constructions {

class ServerBackendConstructions : public ServerService<IBackendConstructions> {
 public:
  using ServerService::ServerService;

  Vector2I GetMapDimensions() const override { return positioning::HqMap::Size; }
  void Build(const std::string& constructionType, Vector2I position, GridRotation rotation, const BuildItems& buildItems, bool useEmeralds,
             OnSuccess<Ptr<BuildResponseData>> onSuccess, OnError onError) override;
  void Demolish(int constructionId, bool useEmeralds, OnSuccess<Ptr<DemolishResponseData>> onSuccess, OnError onError) override;
  void FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError, bool useCachedData) override;
  void FinishBuild(int constructionId, OnSuccess<Ptr<FinishBuildResponseData>> onSuccess, OnError onError) override;
  void MapDump(OnSuccess<std::vector<std::string>> onSuccess, OnError onError) override;
  void Move(int constructionId, Vector2I position, GridRotation rotation, OnSuccess<bool> onSuccess, OnError onError) override;
  void Upgrade(int constructionId, bool useEmeralds, OnSuccess<Ptr<UpgradeResponseData>> onSuccess, OnError onError) override;
  void DepotCredits(OnSuccess<Ptr<DepotCreditsResponseData>> onSuccess) override;
  void GetHQGetResponseData(OnSuccess<Ptr<HQGetResponseData>> onSuccess, OnError onError, bool useCachedData) override;

 private:
  Ptr<HQGetResponseData> cachedHQGetResponseData;
};

}  // namespace vantor::backend::constructions
