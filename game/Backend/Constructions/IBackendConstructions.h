#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/Constructions/ServerConstruction.h"

namespace vantor::building {
struct BuildItemData;
}

namespace vantor::backend::constructions {

struct HQGetResponseData : Object {
  std::string BaseName;
  int64_t FrozenTimeStamp = 0;
  int Id = 0;
  std::vector<HQItemData> Items;  // on the map or stored
  int MapId = 0;
  int PlayerId = 0;
  int64_t StartedTimeStamp = 0;
  FIELDS(HQGetResponseData, KEY(BaseName, "base_name"), KEY(FrozenTimeStamp, "frozen_timestamp"), Id, Items, KEY(MapId, "map_id"),
         KEY(PlayerId, "player_id"), KEY(StartedTimeStamp, "started_timestamp"))
};

struct FindAllResponseData : Object {
  std::map<int, Ptr<ServerConstruction>> Constructions;  // on the map, by server id
};

struct BuildItemResponseData : Object {
  float BuildTime = 0;  // seconds until it is built; complete if 0 or less
  int ConstructionId = 0;
  int64_t ValidFrom = 0;
  int PositionX = 0;
  int PositionY = 0;
  std::string Rotation;
  int EstimatedBuildTime = 0;
  FIELDS(BuildItemResponseData, KEY(BuildTime, "build_time"), KEY(ConstructionId, "new_id"), KEY(ValidFrom, "valid_from"),
         KEY(PositionX, "pos_x"), KEY(PositionY, "pos_y"), KEY(Rotation, "rotation"), KEY(EstimatedBuildTime, "eta"))
};

struct BuildResponseData : BuildItemResponseData {
  std::vector<BuildItemResponseData> BuildItems;  // one per new building; an empty list is an error
  int EmeraldsPaid = 0;
  int CreditsPaid = 0;

  bool HasBuildItems() const { return !BuildItems.empty(); }
  FIELDS(BuildResponseData, BASE(BuildItemResponseData), KEY(BuildItems, "items"), KEY(EmeraldsPaid, "em_paid"),
         KEY(CreditsPaid, "cr_paid"))
};

struct FinishBuildResponseData : Object {
  int ConstructionId = 0;
  int NewLevel = 0;
  int64_t ValidFrom = 0;
  int EmeraldsPaid = 0;
  FIELDS(FinishBuildResponseData, KEY(NewLevel, "building_level"), KEY(ValidFrom, "valid_from"), KEY(EmeraldsPaid, "em_paid"))
};

struct UpgradeResponseData : Object {
  int NewLevel = 0;
  float UpgradeDuration = 0;  // seconds
  int64_t ValidFrom = 0;
  int EmeraldsPaid = 0;
  FIELDS(UpgradeResponseData, KEY(NewLevel, "new_level"), KEY(UpgradeDuration, "build_time"), KEY(ValidFrom, "valid_from"),
         KEY(EmeraldsPaid, "em_paid"))
};

struct DemolishResponseData : Object {};

struct DepotCreditsData : Object {
  int Id = 0;  // the depot's server id
  std::string TypeId;
  float ElapsedSeconds = 0;  // since the last collection
  int64_t CreditsLastFetched = 0;
  int MaxCredits = 0;
  int Credits = 0;
  int CreditsPerHour = 0;
  FIELDS(DepotCreditsData, KEY(Id, "id"), KEY(TypeId, "identifier"), KEY(ElapsedSeconds, "elapsed_sec"),
         KEY(CreditsLastFetched, "credits_last_fetched"), KEY(MaxCredits, "max_credits"), KEY(Credits, "credits"),
         KEY(CreditsPerHour, "credits_per_hour"))
};

struct DepotCreditsResponseData : Object {
  std::vector<DepotCreditsData> DepotCreditsInfo;
};

// Its refusals to finish what is finished: a build or an upgrade, and a demolition.
constexpr const char* FinishedAlready = "2";
constexpr const char* GoneAlready = "1";

// The server's record of the player's HQ: reads it and carries out every change on the map.
class IBackendConstructions : public Object {
 public:
  using BuildItems = std::vector<Ptr<building::BuildItemData>>;

  virtual Vector2I GetMapDimensions() const = 0;
  // A street is built as a list of pieces; for a single construction the list is empty.
  virtual void Build(const std::string& constructionType, Vector2I position, GridRotation rotation, const BuildItems& buildItems,
                     bool useEmeralds, OnSuccess<Ptr<BuildResponseData>> onSuccess, OnError onError) = 0;
  virtual void Demolish(int constructionId, bool useEmeralds, OnSuccess<Ptr<DemolishResponseData>> onSuccess, OnError onError) = 0;
  virtual void FindAll(OnSuccess<Ptr<FindAllResponseData>> onSuccess, OnError onError, bool useCachedData) = 0;
  virtual void FinishBuild(int constructionId, OnSuccess<Ptr<FinishBuildResponseData>> onSuccess, OnError onError) = 0;
  // One string per row starting at Y = 0, with one MapTileState digit per tile.
  virtual void MapDump(OnSuccess<std::vector<std::string>> onSuccess, OnError onError) = 0;
  virtual void Move(int constructionId, Vector2I position, GridRotation rotation, OnSuccess<bool> onSuccess, OnError onError) = 0;
  virtual void Upgrade(int constructionId, bool useEmeralds, OnSuccess<Ptr<UpgradeResponseData>> onSuccess, OnError onError) = 0;
  virtual void DepotCredits(OnSuccess<Ptr<DepotCreditsResponseData>> onSuccess) = 0;  // until there is an answer
  virtual void GetHQGetResponseData(OnSuccess<Ptr<HQGetResponseData>> onSuccess, OnError onError, bool useCachedData) = 0;
};

}  // namespace vantor::backend::constructions
