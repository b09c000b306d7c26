#pragma once
#include "game/Features/Chat/Contexts/ChatListContext.h"
#include "game/Features/SyndicateLog/Contexts/LogListContext.h"
#include "game/Features/SyndicateLog/Contexts/RequestSyndicateUnitsContext.h"
#include "game/Features/SyndicateLog/Contexts/ShareSyndicateUnitsContext.h"

namespace vantor::syndicate {
struct SyndicateItem;
}

namespace vantor::chat {

// The panel with the syndicate's chat and log. It rests while it is closed.
class MainChatLogContext : public GameContext {
 public:
  static constexpr const char* LastChatMessageTimestampKey = "LastChatMessageTimestamp";  // preferences, followed by the player's id
  static constexpr const char* LastChatMessageSyndicateKey = "LastChatMessageSyndicate";

  MainChatLogContext() { UpdateDisabled = true; }

  Ptr<ChatListContext> ChatList = AddSubContext<ChatListContext>();
  Ptr<syndicatelog::LogListContext> LogList = AddSubContext<syndicatelog::LogListContext>();
  Ptr<syndicatelog::RequestSyndicateUnitsContext> RequestUnits = AddSubContext<syndicatelog::RequestSyndicateUnitsContext>();
  Ptr<syndicatelog::ShareSyndicateUnitsContext> ShareUnits = AddSubContext<syndicatelog::ShareSyndicateUnitsContext>();

  Collection<Ptr<syndicatelog::TimedEntryContext>> MixedListItems;  // chat lines and log entries, the earliest first
  Property<int> NewMessages, NewLogEntries, UnreadMessagesCount;
  Property<bool> HasUnreadMessages;
  Property<std::string> MessageText;
  Property<bool> IsSyndicateMember, WaitingForRegistration{true}, ShareUnitsEnabled{true};

  void OnSendButtonClick();
  void OnRequestUnitsButtonClick();

  FIELDS(MainChatLogContext, BASE(GameContext), ChatList, LogList, RequestUnits, ShareUnits, MixedListItems, NewMessages, NewLogEntries,
         UnreadMessagesCount, HasUnreadMessages, MessageText, IsSyndicateMember, WaitingForRegistration, ShareUnitsEnabled,
         OnSendButtonClick, OnRequestUnitsButtonClick)

 protected:
  void SetEventListeners() override;

 private:
  void OnChatButtonClicked(bool isVisible);
  void OnChatStarted();
  void OnChatStopped() { WaitingForRegistration = true; }
  void OnPing() { ChatList->RefreshItems(false); }
  void OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& syndicate);
  void OnNewMessagesUpdate(int count) { SetUnread(count, NewLogEntries); }
  void OnNewLogEntriesUpdate(int count) { SetUnread(NewMessages, count); }
  void SetUnread(int messages, int logEntries);
  void OnLastMessageTimestampUpdate(int64_t timestamp);
  void OnEnableShareUnits(bool isEnabled) { ShareUnitsEnabled = isEnabled; }
  void OnOpenShareUnitsWindow(const Ptr<syndicatelog::LogItemContext>& request);
  void OnChatLogItemsUpdate();

  std::string syndicateId;  // of the player's own; empty without one
};

}  // namespace vantor::chat
