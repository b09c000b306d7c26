#include "game/Backend/Constructions/ServerBackendConstructions.h"

#include <nlohmann/json.hpp>

#include "game/Features/Building/Events/BuildEvents.h"
#include "game/Features/Positioning/Data/GridRotationConversion.h"

namespace vantor::backend::constructions {

using positioning::GridRotationConversion;

// [[130,110,"n"],[131,110,"n"]]
static std::string ToBackendJsonString(const IBackendConstructions::BuildItems& items) {
  auto json = nlohmann::json::array();
  for (const auto& item : items)
    json.push_back({item->Position.X, item->Position.Y, GridRotationConversion::ToBackendString(item->Rotation)});
  return json.dump();
}

// The flag is sent only when paying with emeralds.
static FormFields PaidAction(int constructionId, bool useEmeralds) {
  FormFields fields{{"item_id", constructionId}};
  if (useEmeralds) fields.Add("use_emeralds", true);
  return fields;
}

void ServerBackendConstructions::Build(const std::string& constructionType, Vector2I position, GridRotation rotation,
                                       const BuildItems& buildItems, bool useEmeralds, OnSuccess<Ptr<BuildResponseData>> onSuccess,
                                       OnError onError) {
  FormFields fields{
      {"identifier", constructionType}, {"x", position.X}, {"y", position.Y}, {"r", GridRotationConversion::ToBackendString(rotation)}};
  if (!buildItems.empty()) fields.Add("json", ToBackendJsonString(buildItems));
  if (useEmeralds) fields.Add("use_emeralds", true);
  backend->Change("hq/build", fields, onSuccess, onError);
}

void ServerBackendConstructions::Demolish(int constructionId, bool useEmeralds, OnSuccess<Ptr<DemolishResponseData>> onSuccess,
                                          OnError onError) {
  backend->Ensure("hq/demolish", PaidAction(constructionId, useEmeralds), [=] { onSuccess(New<DemolishResponseData>()); }, onError);
}

void ServerBackendConstructions::FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError, bool useCachedData) {
  GetHQGetResponseData(
      [=](const Ptr<HQGetResponseData>& hq) {
        auto response = New<FindAllResponseData>();
        for (const auto& item : hq->Items)
          if (!item.IsInventory()) response->Constructions[item.Id] = New<ServerConstruction>(item);
        onSuccess(response);
      },
      onError, useCachedData);
}

void ServerBackendConstructions::FinishBuild(int constructionId, OnSuccess<Ptr<FinishBuildResponseData>> onSuccess, OnError onError) {
  // Asked again, it could pay for the next level, if another device has begun that meanwhile.
  backend->Change<Ptr<FinishBuildResponseData>>(
      "hq/finish", {{"item_id", constructionId}},
      [=](const Ptr<FinishBuildResponseData>& response) {
        response->ConstructionId = constructionId;
        onSuccess(response);
      },
      onError);
}

void ServerBackendConstructions::MapDump(OnSuccess<std::vector<std::string>> onSuccess, OnError onError) {
  backend->Read("hq/mapdump", {{"mode", "compact"}}, onSuccess, onError);
}

void ServerBackendConstructions::Move(int constructionId, Vector2I position, GridRotation rotation, OnSuccess<bool> onSuccess,
                                      OnError onError) {
  backend->Ensure(
      "hq/move",
      {{"item_id", constructionId}, {"x", position.X}, {"y", position.Y}, {"r", GridRotationConversion::ToBackendString(rotation)}},
      onSuccess, onError, RequestKind::Repeatable);
}

void ServerBackendConstructions::Upgrade(int constructionId, bool useEmeralds, OnSuccess<Ptr<UpgradeResponseData>> onSuccess,
                                         OnError onError) {
  backend->Change("hq/upgrade", PaidAction(constructionId, useEmeralds), onSuccess, onError);
}

void ServerBackendConstructions::DepotCredits(OnSuccess<Ptr<DepotCreditsResponseData>> onSuccess) {
  backend->Read<std::vector<DepotCreditsData>>(
      "hq/depot_credits", {},
      [=](const std::vector<DepotCreditsData>& depots) {
        auto response = New<DepotCreditsResponseData>();
        response->DepotCreditsInfo = depots;
        onSuccess(response);
      },
      {}, Asking::UntilAnswered);
}

void ServerBackendConstructions::GetHQGetResponseData(OnSuccess<Ptr<HQGetResponseData>> onSuccess, OnError onError, bool useCachedData) {
  if (useCachedData && cachedHQGetResponseData) return onSuccess(cachedHQGetResponseData);
  backend->ReadVital<Ptr<HQGetResponseData>>(
      "hq/get", {},
      [=, this](const Ptr<HQGetResponseData>& hq) {
        cachedHQGetResponseData = hq;
        onSuccess(hq);
      },
      onError);
}

}  // namespace vantor::backend::constructions
