#pragma once
#include "game/Features/SyndicateLog/Contexts/LogListContext.h"

namespace vantor::chat {

class ChatItemContext : public GameContext {
 public:
  bool IsSentByMe = false;
  bool IsProfanityFiltered = false;

  Property<std::string> Message, Nick;
  Property<int64_t> Timestamp;  // server time in seconds
  Property<float> ElapsedTime;
  Property<bool> IsRead, isEven;
  FIELDS(ChatItemContext, BASE(GameContext), Message, Nick, Timestamp, ElapsedTime, IsRead, isEven)
};

class ChatListContext : public GameContext {
 public:
  Collection<Ptr<ChatItemContext>> Messages;  // the newest first
  FIELDS(ChatListContext, BASE(GameContext), Messages)
};

// A line of the chat or an entry of the log.
class ChatLogItemContext : public GameContext {
 public:
  Property<bool> IsChatItem, IsLogItem;
  Ptr<ChatItemContext> ChatItem;
  Ptr<syndicatelog::LogItemContext> LogItem;
  FIELDS(ChatLogItemContext, BASE(GameContext), IsChatItem, IsLogItem, ChatItem, LogItem)
};

// The panel with the syndicate's chat and log. It rests while it is closed.
class MainChatLogContext : public GameContext {
 public:
  MainChatLogContext() { UpdateDisabled = true; }

  Ptr<ChatListContext> ChatList = AddSubContext<ChatListContext>();
  Ptr<syndicatelog::LogListContext> LogList = AddSubContext<syndicatelog::LogListContext>();
  Ptr<syndicatelog::RequestSyndicateUnitsContext> RequestUnits = AddSubContext<syndicatelog::RequestSyndicateUnitsContext>();
  Ptr<syndicatelog::ShareSyndicateUnitsContext> ShareUnits = AddSubContext<syndicatelog::ShareSyndicateUnitsContext>();

  Collection<Ptr<ChatLogItemContext>> MixedListItems;  // the earliest first
  Property<int> NewMessages, NewLogEntries, UnreadMessagesCount;
  Property<bool> HasUnreadMessages;
  Property<std::string> MessageText;
  Property<bool> IsSyndicateMember, WaitingForRegistration{true}, ShareUnitsEnabled{true};
  FIELDS(MainChatLogContext, BASE(GameContext), ChatList, LogList, RequestUnits, ShareUnits, MixedListItems, NewMessages, NewLogEntries,
         UnreadMessagesCount, HasUnreadMessages, MessageText, IsSyndicateMember, WaitingForRegistration, ShareUnitsEnabled)
};

}  // namespace vantor::chat
