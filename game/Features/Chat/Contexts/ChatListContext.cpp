#include "game/Features/Chat/Contexts/ChatListContext.h"

#include "game/Core/Localization.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Chat/Data/ChatMessage.h"
#include "game/Features/Chat/Events/ChatEvents.h"

namespace vantor::chat {

static constexpr int mostLines = 300;  // older ones are forgotten

void ChatListContext::SetEventListeners() {
  Listen(ChatEvents::ChatStarted, &ChatListContext::Clear);
  Listen(ChatEvents::NewMessageReceived, &ChatListContext::OnNewMessageReceived);
  Listen(ChatEvents::MarkMessageProfanity, &ChatListContext::OnMarkMessageProfanity);
  Listen(ChatEvents::LastMessageTimestampUpdate, &ChatListContext::OnLastMessageTimestampUpdate);
}

void ChatListContext::Clear() {
  Messages.Clear();
  RecountNewMessages();
  EventManager->QueueEvent(ChatEvents::ChatLogItemsUpdate);
}

void ChatListContext::OnNewMessageReceived(const Ptr<ChatTextMessage>& message) {
  // The sender chooses the time. One in the future would carry the read mark along, and hide all later lines from the count.
  const auto timestamp = std::min(message->Timestamp, ServerTime::UnixTimestamp());
  const auto isSame = [&](const auto& line) {
    return line->Timestamp == timestamp && line->Nick.Get() == message->Nick && line->Message.Get() == message->Message;
  };
  if (std::ranges::any_of(Messages, isSame))
    return Logger(this).LogError("Duplicate chat message received: '{0}' from {1}", message->Message, message->Nick);

  const auto line = New<ChatItemContext>();
  line->Message = message->Message;
  line->Nick = message->Nick;
  line->Timestamp = timestamp;
  line->IsSentByMe = message->IsSentByMe;
  line->Refresh();
  const auto newer = std::ranges::count_if(Messages, [&](const auto& other) { return other->Timestamp > timestamp; });
  Messages.Insert(static_cast<int>(newer), line);
  if (Messages.GetCount() > mostLines) Messages.RemoveAt(mostLines);
  for (int i = 0; i < Messages.GetCount(); ++i) Messages[i]->isEven = i % 2 == 0;
  RecountNewMessages();
  EventManager->QueueEvent(ChatEvents::ChatLogItemsUpdate);
}

void ChatListContext::OnMarkMessageProfanity() {
  const auto own = std::ranges::find_if(Messages, [](const auto& line) { return line->IsSentByMe.Get(); });
  if (own != Messages.end()) {
    (*own)->Message = Localization::Get("ChatAndLog.ChatProfanity");
    (*own)->IsProfanityFiltered = true;
  }
  EventManager->QueueEvent(ChatEvents::ChatLogItemsUpdate);
}

void ChatListContext::ResetLastMessageTimestamp() {
  if (!Messages.IsEmpty() && Messages[0]->Timestamp > lastMessageTimestamp)
    EventManager->FireImmediately(ChatEvents::LastMessageTimestampUpdate, Messages[0]->Timestamp.Get());
}

void ChatListContext::OnLastMessageTimestampUpdate(int64_t timestamp) {
  lastMessageTimestamp = timestamp;
  RecountNewMessages();
}

void ChatListContext::RecountNewMessages() {
  const auto unread = std::ranges::count_if(Messages, [&](const auto& line) { return line->Timestamp > lastMessageTimestamp; });
  EventManager->FireImmediately(ChatEvents::NewMessagesUpdate, static_cast<int>(unread));
}

void ChatListContext::RefreshItems(bool markAsRead) {
  for (const auto& line : Messages) {
    if (markAsRead) line->IsRead = true;
    line->Refresh();
  }
}

}  // namespace vantor::chat
