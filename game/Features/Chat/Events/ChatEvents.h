#pragma once
#include "game/Core/Vectors.h"

namespace vantor::chat {

// The syndicate's chat. Beside each value stands its data.
ENUM(ChatEvents, RequestIrcCredentials,
     IrcCredentialsLoaded,  // ChatCredentialsData
     ChatStarted, ChatStopped,
     NewMessageReceived,          // ChatTextMessage, also one's own
     MarkMessageProfanity,        // the server refused one's last message
     LastMessageTimestampUpdate,  // int64_t: server time in seconds up to which all is read
     NewMessagesUpdate,           // int: unread messages
     ChatLogItemsUpdate,
     RefreshCommand,  // ChatRefreshCommand: the syndicate has changed
     Ping)            // from time to time while connected

ENUM(ChatErrorEvents, IrcCredentialsNotFound)

ENUM(ChatUIEvents,
     SendNewTextMessage,  // string
     SendRefreshCommand)

}  // namespace vantor::chat
