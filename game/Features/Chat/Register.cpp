#include "game/Features/Chat/Register.h"

#include "game/Features/Chat/Contexts/ChatListContext.h"
#include "game/Features/Chat/Systems/IrcChatManager.h"
#include "game/Features/Chat/Utils/ScrollToEndBinding.h"

namespace vantor::chat {

void Register() { Types::Register<ChatItemContext, IrcChatManager, ScrollToEndBinding>(); }

}  // namespace vantor::chat
