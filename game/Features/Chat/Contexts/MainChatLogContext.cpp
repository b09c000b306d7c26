#include "game/Features/Chat/Contexts/MainChatLogContext.h"

#include "engine/Core/TextValue.h"
#include "engine/Storage/Preferences.h"
#include "game/Backend/IBackend.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Chat/Events/ChatEvents.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"
#include "game/Features/Syndicate/Events/SyndicateEvents.h"
#include "game/Features/SyndicateLog/Contexts/LogListContext.h"
#include "game/Features/SyndicateLog/Contexts/RequestSyndicateUnitsContext.h"
#include "game/Features/SyndicateLog/Contexts/ShareSyndicateUnitsContext.h"
#include "game/Features/SyndicateLog/Contexts/SyndicateUnitsWindowContexts.h"
#include "game/Features/SyndicateLog/Events/SyndicateLogEvents.h"
#include "game/UI/Events/MenuBarUIEvent.h"
#include "game/UI/ValidationRules.h"

namespace vantor::chat {

using syndicatelog::SyndicateLogUIEvent;

FIELDS_OF(MainChatLogContext, BASE(GameContext), ChatList, LogList, RequestUnits, ShareUnits, MixedListItems, NewMessages, NewLogEntries,
          UnreadMessagesCount, HasUnreadMessages, MessageText, WrittenLines, IsSyndicateMember, WaitingForRegistration, ShareUnitsEnabled,
          OnSendButtonClick, OnRequestUnitsButtonClick)

MainChatLogContext::~MainChatLogContext() = default;

MainChatLogContext::MainChatLogContext()
    : ChatList(AddSubContext<ChatListContext>()),
      LogList(AddSubContext<syndicatelog::LogListContext>()),
      RequestUnits(AddSubContext<syndicatelog::RequestSyndicateUnitsContext>()),
      ShareUnits(AddSubContext<syndicatelog::ShareSyndicateUnitsContext>()) {
  UpdateDisabled = true;
}

static std::string ForPlayer(const char* preferenceKey) { return preferenceKey + std::to_string(GetBackend()->PlayerId); }

void MainChatLogContext::SetEventListeners() {
  using Self = MainChatLogContext;
  Listen(ui::MenuBarUIEvent::ChatButtonClicked, &Self::OnChatButtonClicked);
  Listen(ChatEvents::ChatStarted, &Self::OnChatStarted);
  Listen(ChatEvents::ChatStopped, &Self::OnChatStopped);
  Listen(ChatEvents::Ping, &Self::OnPing);
  Listen(ChatEvents::NewMessagesUpdate, &Self::OnNewMessagesUpdate);
  Listen(ChatEvents::LastMessageTimestampUpdate, &Self::OnLastMessageTimestampUpdate);
  Listen(ChatEvents::ChatLogItemsUpdate, &Self::OnChatLogItemsUpdate);
  Listen(syndicate::SyndicateEvent::MySyndicateLoaded, &Self::OnMySyndicateLoaded);
  Listen(syndicate::SyndicateEvent::MembershipEnded, &Self::OnMembershipEnded);
  Listen(syndicatelog::SyndicateLogEvent::NewLogEntriesUpdate, &Self::OnNewLogEntriesUpdate);
  Listen(SyndicateLogUIEvent::OpenShareUnitsWindow, &Self::OnOpenShareUnitsWindow);
  Listen(SyndicateLogUIEvent::EnableShareUnits, &Self::OnEnableShareUnits);
}

// --- Unread lines

// What arrived while the panel was open has been seen as well.
void MainChatLogContext::OnChatButtonClicked(bool isVisible) {
  UpdateDisabled = !isVisible;
  ChatList->RefreshItems(true);
  ChatList->ResetLastMessageTimestamp();
  LogList->ResetLastLogTimestamp();
  SetUnread(0, 0);
}

void MainChatLogContext::SetUnread(int messages, int logEntries) {
  NewMessages = messages;
  NewLogEntries = logEntries;
  UnreadMessagesCount = messages + logEntries;
  HasUnreadMessages = UnreadMessagesCount > 0;
}

// In a new syndicate, all earlier messages count as read.
void MainChatLogContext::OnChatStarted() {
  WaitingForRegistration = false;
  std::optional<int64_t> readMark;
  if (Preferences::Get(ForPlayer(LastChatMessageSyndicateKey), std::string()) == syndicate::SyndicateItem::Mine->Id)
    readMark = ParseNumber<int64_t>(Preferences::Get(ForPlayer(LastChatMessageTimestampKey), std::string()));
  EventManager->FireImmediately(ChatEvents::LastMessageTimestampUpdate, readMark.value_or(ServerTime::UnixTimestamp()));
}

void MainChatLogContext::OnLastMessageTimestampUpdate(int64_t timestamp) {
  Preferences::Set(ForPlayer(LastChatMessageTimestampKey), std::to_string(timestamp));
  Preferences::Set(ForPlayer(LastChatMessageSyndicateKey), syndicate::SyndicateItem::Mine->Id);
}

void MainChatLogContext::OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& syndicate) { IsSyndicateMember = syndicate->IsValid(); }

void MainChatLogContext::OnMembershipEnded() {
  ChatList->Clear();
  Preferences::Delete(ForPlayer(LastChatMessageTimestampKey));
  Preferences::Delete(ForPlayer(LastChatMessageSyndicateKey));
}

// --- The list and the buttons

// Rows that stay keep their widgets, so a new line costs one row.
void MainChatLogContext::OnChatLogItemsUpdate() {
  std::vector<Ptr<syndicatelog::TimedEntryContext>> rows(ChatList->Messages.begin(), ChatList->Messages.end());
  rows.insert(rows.end(), LogList->Entries.begin(), LogList->Entries.end());
  std::ranges::reverse(rows);
  std::ranges::stable_sort(rows, {}, [](const auto& row) { return row->Timestamp.Get(); });
  std::set<const Object*> kept;
  for (const auto& row : rows) kept.insert(row.Get());
  for (int i = MixedListItems.GetCount() - 1; i >= 0; --i)
    if (!kept.contains(MixedListItems[i].Get())) MixedListItems.RemoveAt(i);
  const int count = static_cast<int>(rows.size());
  for (int i = 0; i < count; ++i)
    if (i == MixedListItems.GetCount() || MixedListItems[i] != rows[i]) MixedListItems.Insert(i, rows[i]);
  while (MixedListItems.GetCount() > count) MixedListItems.RemoveAt(count);
  EventManager->FireImmediately(ChatEvents::LinesCounted, count);
}

void MainChatLogContext::OnSendButtonClick() {
  if (MessageText.Get().empty() || WaitingForRegistration) return;
  EventManager->QueueEvent(ChatUIEvents::SendNewTextMessage, ui::ValidationRules::GetValidChatMessage(MessageText));
  MessageText = "";
  WrittenLines = WrittenLines + 1;
}

void MainChatLogContext::OnRequestUnitsButtonClick() { syndicatelog::RequestSyndicateUnitsWindowContext::Open(RequestUnits); }

void MainChatLogContext::OnOpenShareUnitsWindow(const Ptr<syndicatelog::LogItemContext>& request) {
  if (!ShareUnitsEnabled) return;
  ShareUnits->Reset(*request);
  syndicatelog::ShareSyndicateUnitsWindowContext::Open(ShareUnits);
}

}  // namespace vantor::chat
