#pragma once
#include "game/Features/SyndicateLog/Contexts/TimedEntryContext.h"

namespace vantor::chat {

struct ChatTextMessage;

// A line of the chat.
class ChatItemContext : public syndicatelog::TimedEntryContext {
 public:
  Property<bool> IsSentByMe, IsProfanityFiltered;
  Property<bool> IsRead, isEven;
  FIELDS(ChatItemContext, BASE(syndicatelog::TimedEntryContext), IsSentByMe, IsProfanityFiltered, IsRead, isEven)
};

// The chat's lines, and how many of them are unread.
class ChatListContext : public GameContext {
 public:
  Collection<Ptr<ChatItemContext>> Messages;  // the newest first

  void Clear();
  void ResetLastMessageTimestamp();  // marks everything as read
  void RefreshItems(bool markAsRead);
  FIELDS(ChatListContext, BASE(GameContext), Messages)

 protected:
  void SetEventListeners() override;

 private:
  void OnNewMessageReceived(const Ptr<ChatTextMessage>& message);
  void OnMarkMessageProfanity();
  void OnLastMessageTimestampUpdate(int64_t timestamp);
  void RecountNewMessages();

  int64_t lastMessageTimestamp = 0;
};

}  // namespace vantor::chat
