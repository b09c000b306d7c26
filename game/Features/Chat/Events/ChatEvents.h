#pragma once
#include "game/Core/EventData.h"
#include "game/Core/Vectors.h"

namespace vantor::chat {

struct ChatCredentialsData;
struct ChatRefreshCommand;
struct ChatTextMessage;

// The syndicate's chat.
ENUM(ChatEvents, RequestIrcCredentials, IrcCredentialsLoaded, ChatStarted, ChatStopped, NewMessageReceived,
     MarkMessageProfanity,  // the server refused the player's last message
     LastMessageTimestampUpdate, NewMessagesUpdate, ChatLogItemsUpdate, RefreshCommand, LinesCounted,
     Ping)  // periodically while connected

ENUM(ChatErrorEvents, IrcCredentialsNotFound)

ENUM(ChatUIEvents, SendNewTextMessage, SendRefreshCommand)

CARRIES(ChatEvents::IrcCredentialsLoaded, Ptr<ChatCredentialsData>)
CARRIES(ChatEvents::NewMessageReceived, Ptr<ChatTextMessage>)  // including the player's own
CARRIES(ChatEvents::LastMessageTimestampUpdate, int64_t)       // the read mark, in server seconds
CARRIES(ChatEvents::NewMessagesUpdate, int)                    // unread messages
CARRIES(ChatEvents::LinesCounted, int)                         // the chat's and the log's together
CARRIES(ChatEvents::RefreshCommand, Ptr<ChatRefreshCommand>)   // the syndicate has changed

CARRIES(ChatUIEvents::SendNewTextMessage, std::string)

}  // namespace vantor::chat
