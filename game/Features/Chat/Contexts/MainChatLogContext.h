#pragma once
#include "engine/Core/FieldsInSource.h"
#include "game/Features/Chat/Contexts/ChatListContext.h"

namespace vantor::syndicatelog {
class ShareSyndicateUnitsContext;
class RequestSyndicateUnitsContext;
class LogItemContext;
class LogListContext;
}  // namespace vantor::syndicatelog
namespace vantor::syndicate {
struct SyndicateItem;
}

namespace vantor::chat {

// The panel with the syndicate's chat and log. It is not updated while closed.
class MainChatLogContext : public GameContext {
 public:
  static constexpr const char* LastChatMessageTimestampKey = "LastChatMessageTimestamp";  // preferences, followed by the player's id
  static constexpr const char* LastChatMessageSyndicateKey = "LastChatMessageSyndicate";

  MainChatLogContext();
  ~MainChatLogContext() override;

  Ptr<ChatListContext> ChatList;
  Ptr<syndicatelog::LogListContext> LogList;
  Ptr<syndicatelog::RequestSyndicateUnitsContext> RequestUnits;
  Ptr<syndicatelog::ShareSyndicateUnitsContext> ShareUnits;

  Collection<Ptr<syndicatelog::TimedEntryContext>> MixedListItems;  // chat lines and log entries, the earliest first
  Property<int> NewMessages, NewLogEntries, UnreadMessagesCount;
  Property<bool> HasUnreadMessages;
  Property<std::string> MessageText;
  Property<int> WrittenLines;  // by the player, who wants to see them
  Property<bool> IsSyndicateMember, WaitingForRegistration{true}, ShareUnitsEnabled{true};

  void OnSendButtonClick();
  void OnRequestUnitsButtonClick();

  FIELDS_IN_SOURCE(MainChatLogContext)

 protected:
  void SetEventListeners() override;

 private:
  void OnChatButtonClicked(bool isVisible);
  void OnChatStarted();
  void OnChatStopped() { WaitingForRegistration = true; }
  void OnPing() { ChatList->RefreshItems(false); }
  void OnMySyndicateLoaded(const Ptr<syndicate::SyndicateItem>& syndicate);
  void OnMembershipEnded();
  void OnNewMessagesUpdate(int count) { SetUnread(count, NewLogEntries); }
  void OnNewLogEntriesUpdate(int count) { SetUnread(NewMessages, count); }
  void SetUnread(int messages, int logEntries);
  void OnLastMessageTimestampUpdate(int64_t timestamp);
  void OnEnableShareUnits(bool isEnabled) { ShareUnitsEnabled = isEnabled; }
  void OnOpenShareUnitsWindow(const Ptr<syndicatelog::LogItemContext>& request);
  void OnChatLogItemsUpdate();
};

}  // namespace vantor::chat
