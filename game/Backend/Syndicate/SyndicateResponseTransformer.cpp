#include "game/Backend/Syndicate/SyndicateResponseTransformer.h"

#include "engine/Core/TextFormat.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/Player/Data/PlayerEntity.h"
#include "game/Features/Syndicate/Data/SyndicateManagers.h"

namespace vantor::backend::syndicate {

using namespace vantor::syndicate;

// A skipped season has no rank.
static int GetPreviousOverallRank(const SyndicateBasicResponseData& details) {
  return details.PreviousSkip == 1 ? 0 : details.PreviousOverallRank;
}

Ptr<SyndicateItem> SyndicateResponseTransformer::ToSyndicateItem(const CreateSyndicateResponseData& created) {
  auto item = New<SyndicateItem>();
  item->Id = created.Id;
  item->IconId = created.IconId;
  item->OpenStatus = SyndicateStatusManager::FromString(created.Status);
  item->AutoConfirmNewMembers = created.AutoConfirmNewMembers > 0;
  item->Title = created.Title;
  item->Description = created.Description;
  item->CreditsPaid = created.CreditsPaid;
  item->EmeraldsPaid = created.EmeraldsPaid;
  item->PreviousOverallRank = GetPreviousOverallRank(created);
  item->PreviousOverallTop = created.PreviousOverallTop;
  return item;
}

void SyndicateResponseTransformer::UpdateSyndicateItem(SyndicateItem& item, const SyndicateBasicResponseData& details) {
  bool isKnown = false;
  item.Id = details.Id;
  item.Title = details.Title;
  item.IconId = details.IconId;
  item.OpenStatus = SyndicateStatusManager::FromString(details.Status, &isKnown);
  if (!isKnown) Console::Warn("Unknown syndicate status [" + details.Status + "] found! Using default Closed instead");
  item.AutoConfirmNewMembers = details.AutoConfirmNewMembers > 0;
  item.MembersCount = details.Members;
  item.Created = details.Created;
  item.Description = details.Description;
  const auto league = details.League ? *details.League : SyndicateLeague();
  item.LeagueId = league.Id;
  item.OperationPoints = league.OperationPoints;
  item.CurrentLeagueLevel = league.Level;
  item.LeagueLevel = details.LeagueLevel;
  item.PreviousLevel = details.PreviousLevel;
  item.PreviousRank = details.PreviousRank;
  item.PreviousSkip = details.PreviousSkip;
  item.PreviousOp = details.PreviousOp;
  item.PreviousOverallRank = GetPreviousOverallRank(details);
  item.PreviousOverallTop = details.PreviousOverallTop;
}

Ptr<SyndicateItem> SyndicateResponseTransformer::CreateDetailsItem(const SyndicateBasicResponseData& details) {
  auto item = New<SyndicateItem>();
  UpdateSyndicateItem(*item, details);
  return item;
}

Ptr<SyndicateItem> SyndicateResponseTransformer::ToSuggestionItem(const SuggestedSyndicateResponseData& suggestion) {
  auto item = CreateDetailsItem(suggestion);
  item->AvgHqLevel = suggestion.AvgHqLevel;
  return item;
}

Ptr<SyndicateItem> SyndicateResponseTransformer::ToItem(const SyndicateDetailsResponseData& details, int myPlayerId) {
  auto item = CreateDetailsItem(*details.Details);
  for (const auto& data : details.Members) {
    const auto& member = item->Members.emplace_back(New<SyndicateItem::MembersData>());
    member->PlayerId = data.PlayerId;
    member->ItsMe = data.PlayerId == myPlayerId;
    member->ScreenName = player::PlayerConversion::ToGuestIfNecessary(data.ScreenName, data.PlayerId);
    member->AccountName = data.ScreenName;
    member->Language = data.Language;
    member->Role = SyndicateRoleManager::FromString(data.Role);
    member->HQ = data.HQ;
    member->PlayerLevel = data.PlayerLevel;
    member->AchievementPoints = data.AchievementPoints;
    member->OperationPoints = data.OperationPoints;
    member->VehiclesRequested = data.VehiclesRequested;
    member->VehiclesSent = data.VehiclesSent;
    member->PreviousEmeralds = data.PreviousEmeralds;
    member->PreviousRank = data.PreviousRank;
    member->PreviousSkip = data.PreviousSkip;
    member->PreviousOp = data.PreviousOp;
  }
  const int listed = static_cast<int>(details.Members.size());
  if (item->MembersCount != listed)
    Console::Warn(Format("Server response is inconsistent: {0} reported but {1} member details specified", item->MembersCount, listed));
  return item;
}

void SyndicateResponseTransformer::UpdateItem(SyndicateItem& item, const CreateSyndicateData& saved) {
  item.Id = saved.Id;
  item.OpenStatus = saved.OpenStatus;
  item.AutoConfirmNewMembers = saved.AutoConfirmNewMembers;
  item.Title = saved.Title;
  item.IconId = saved.IconId;
  item.Description = saved.Description;
}

Ptr<SyndicateStatusData> SyndicateResponseTransformer::ToStatusData(const std::string& id,
                                                                    const PlayerSyndicateStatusResponseData& status) {
  auto data = New<SyndicateStatusData>();
  data->Id = id;
  data->PlayerStatus = PlayerSyndicateStatusManager::FromString(status.PlayerStatus);
  data->Expires = status.Expires;
  data->Role = SyndicateRoleManager::FromString(status.Role);
  return data;
}

Ptr<SyndicateUserData> SyndicateResponseTransformer::ToUserData(const SyndicateApplicationResponseData& application) {
  auto data = New<SyndicateUserData>();
  data->PlayerId = application.PlayerId;
  data->ScreenName = player::PlayerConversion::ToGuestIfNecessary(application.ScreenName, application.PlayerId);
  data->Created = application.Created;
  return data;
}

Ptr<chat::ChatCredentialsData> SyndicateResponseTransformer::ToChatCredentialsData(const ChatCredentialsResponseData& credentials) {
  auto data = New<chat::ChatCredentialsData>();
  data->Server = credentials.Server;
  data->Port = credentials.Port;
  data->Password = credentials.Password;
  data->Channel = credentials.Channel;
  data->Status = chat::ChatStatusManager::FromString(credentials.Status);
  if (const auto name = player::GetPlayerComponent<player::PlayerNameComponent>()) data->UserName = name->Username;
  return data;
}

}  // namespace vantor::backend::syndicate
