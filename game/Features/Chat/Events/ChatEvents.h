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
     LastMessageTimestampUpdate, NewMessagesUpdate, ChatLogItemsUpdate, RefreshCommand,
     Ping)  // from time to time while connected

ENUM(ChatErrorEvents, IrcCredentialsNotFound)

ENUM(ChatUIEvents, SendNewTextMessage, SendRefreshCommand)

CARRIES(ChatEvents::IrcCredentialsLoaded, Ptr<ChatCredentialsData>)
CARRIES(ChatEvents::NewMessageReceived, Ptr<ChatTextMessage>)  // the player's own as well
CARRIES(ChatEvents::LastMessageTimestampUpdate, int64_t)       // server time in seconds up to which all is read
CARRIES(ChatEvents::NewMessagesUpdate, int)                    // unread messages
CARRIES(ChatEvents::RefreshCommand, Ptr<ChatRefreshCommand>)   // the syndicate has changed

CARRIES(ChatUIEvents::SendNewTextMessage, std::string)

}  // namespace vantor::chat
