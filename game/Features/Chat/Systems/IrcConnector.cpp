#include "game/Features/Chat/Systems/IrcConnector.h"

#include "engine/Scene/Time.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Core/ServerTime.h"
#include "game/Features/Player/Data/PlayerConversion.h"
#include "game/Features/Syndicate/Data/SyndicateItem.h"

namespace vantor::chat {

using engine::IrcEvent;

static constexpr int cannotSendToChannel = 404;
static constexpr int nicknameInUse = 433;
static constexpr int firstErrorReply = 400;

// IRC allows only a few ASCII characters in nicks, and no leading digit. Guests are numbered: their names would open their accounts.
static std::string ToNick(std::string name, int playerId) {
  if (player::PlayerConversion::IsGuest(name)) return "Guest" + player::PlayerConversion::GetGeneratedGuestId(playerId);
  std::ranges::replace_if(name, [](unsigned char letter) { return letter > 127 || !std::isalnum(letter); }, '_');
  return name.empty() || std::isdigit(name.front()) ? "_" + name : name;
}

// Other games may use the account's name as it is.
static std::string ForLog(const std::string& nick) { return player::PlayerConversion::ToGuestIfNecessary(nick, 0); }

// Members are shown under their names, which a nick may not be able to hold; two names can have the same nick.
static std::string FindName(const std::string& nick, const std::string& playerId) {
  for (const auto& member : syndicate::SyndicateItem::Mine->Members)
    if (std::to_string(member->PlayerId) == playerId && ToNick(member->AccountName, member->PlayerId) == nick) return member->ScreenName;
  return nick;
}

IrcConnector::IrcConnector(IChatEventBroker& eventBroker) : eventBroker(eventBroker) {
  irc.Connected = [this](const IrcEvent&) {
    Logger<IrcConnector>().LogDebug("Connected to {0}:{1}", credentials->Server, credentials->Port);
    irc.Join(credentials->Channel);
  };
  irc.PrivateMessage = [](const IrcEvent& event) {
    Logger<IrcConnector>().LogDebug("=> IRC QueryMessage: <{0}> {1}", ForLog(event.Nick), event.Text);  // never shown to the player
  };
  irc.Joined = [this](const IrcEvent& event) { OnJoined(event); };
  irc.Disconnected = [this](const IrcEvent&) { OnDisconnected(); };
  irc.ChannelMessage = [this](const IrcEvent& event) { OnChannelMessage(event); };
  irc.Replied = [this](const IrcEvent& event) { OnReply(event); };
  irc.ModeChanged = [this](const IrcEvent& event) { OnModeChanged(event); };
  irc.Parted = [this](const IrcEvent&) {
    if (joined && !IsChatActive()) Disconnect();  // the player was kicked
  };
  irc.Failed = [this](const IrcEvent& event) {
    const std::string problem = joined ? "IRC Connection Error! " : "Couldn't connect! Reason: ";
    if (credentials) Logger<IrcConnector>().LogWarning("{0}{1}. Connection details are {2}", problem, event.Text, credentials->ToText());
  };
}

void IrcConnector::Connect(const Ptr<ChatCredentialsData>& data) {
  Disconnect();
  credentials = data;
  LogIn();
}

void IrcConnector::LogIn() {
  Logger<IrcConnector>().LogDebug("IRC Login: {0}", *credentials);
  reconnectAt.reset();
  const auto nick = ToNick(credentials->UserName, credentials->PlayerId);
  irc.Connect({.Server = credentials->Server,
               .Port = static_cast<uint16_t>(credentials->Port),
               .Password = credentials->Password,
               .Nick = nick,
               .UserName = std::to_string(credentials->PlayerId),
               .RealName = nick});
}

void IrcConnector::Disconnect() {
  irc.Quit();
  reconnectAt.reset();
  if (std::exchange(joined, false)) eventBroker.OnDisconnected();
}

void IrcConnector::Poll() {
  irc.Poll();
  const double now = Time::RealNow();
  if (reconnectAt && now >= *reconnectAt) LogIn();
  if (!IsChatActive() || now < nextPingAt) return;
  nextPingAt = now + PingTime;
  eventBroker.OnPing();
}

void IrcConnector::OnJoined(const IrcEvent& event) {
  if (std::exchange(joined, true)) return;
  Logger<IrcConnector>().LogInfo("{0} joined channel {1}", event.Nick, event.Target);
  nextPingAt = Time::RealNow() + PingTime;
  eventBroker.OnConnected();
}

// A lost connection is retried once. After that it waits for the fresh credentials that come with each syndicate refresh.
void IrcConnector::OnDisconnected() {
  Logger<IrcConnector>().LogDebug("Disconnected from {0}:{1}", credentials->Server, credentials->Port);
  if (!std::exchange(joined, false)) return;
  reconnectAt = Time::RealNow() + ReconnectDelay;
  eventBroker.OnDisconnected();
}

void IrcConnector::OnChannelMessage(const IrcEvent& event) {
  if (VerboseLogging) Logger<IrcConnector>().LogDebug("=> OnChannelMessage: <{0}> {1}", ForLog(event.Nick), event.Text);
  const auto userName = event.UserName.substr(event.UserName.starts_with('~'));  // servers mark names that they could not verify
  Ptr<ChatMessage> message;
  try {
    message = ChatMessage::ParseMessage(event.Text, FindName(event.Nick, userName), userName, ServerTime::UnixTimestamp());
  } catch (const ArgumentError& error) {
    Logger<IrcConnector>().LogWarning("Exception while listening to IRC: {0}", error.what());
  }
  if (message) eventBroker.OnNewMessageReceived(message);
}

void IrcConnector::OnReply(const IrcEvent& event) {
  if (VerboseLogging) Logger<IrcConnector>().LogDebug("RawMsg =>[SERVER({0})] Message: * {1}", event.Code, event.Text);
  if (event.Code < firstErrorReply) return;
  Logger<IrcConnector>().LogInfo("=> IRC error message: {0}", event.Text);
  if (event.Code == nicknameInUse) {
    Logger<IrcConnector>().LogError("Chat nickname already in use, unable to join channel. Disconnecting...");
    Disconnect();
  } else if (event.Code == cannotSendToChannel && event.Text.find("Bad words") != std::string::npos) {
    eventBroker.OnMessageProfanity();
  }
}

void IrcConnector::OnModeChanged(const IrcEvent& event) {
  const auto mask = event.Text.substr(event.Text.find(' ') + 1);
  const auto nick = ForLog(mask.substr(0, mask.find('!')));
  if (event.Text.starts_with("+v ")) Logger<IrcConnector>().LogDebug("=> IRC VOICE: {0}", nick);
  if (event.Text.starts_with("+b ")) eventBroker.OnUserBanned(nick);
  if (event.Text.starts_with("-b ")) eventBroker.OnUserUnbanned(nick);
}

void IrcConnector::SendNewTextMessage(const std::string& text) {
  if (!IsChatActive()) return;
  const auto message = New<ChatTextMessage>();
  message->Nick = player::PlayerConversion::ToGuestIfNecessary(credentials->UserName, credentials->PlayerId);
  message->Message = text;
  Send(message);
}

void IrcConnector::SendRefreshCommand() {
  if (IsChatActive()) Send(New<ChatRefreshCommand>());
}

// The server does not echo a message to its sender.
void IrcConnector::Send(const Ptr<ChatMessage>& message) {
  message->Timestamp = ServerTime::UnixTimestamp();
  message->IsRead = message->IsSentByMe = true;
  irc.Say(credentials->Channel, message->ToIrcMessageString());
  eventBroker.OnNewMessageReceived(message);
}

}  // namespace vantor::chat
