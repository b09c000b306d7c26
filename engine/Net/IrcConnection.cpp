/*
 * Speaks IRC over a raw socket that libcurl opens, without blocking. Outgoing lines wait in one
 * queue, which Poll sends at intervals of SendDelay once the socket is open. Incoming bytes are
 * gathered in Receive, cut into lines and turned into queued events by Read. Poll then delivers
 * the events through Handle, which updates the nick and the joined channels before it calls the
 * handler. That state therefore follows the events delivered, not the bytes received.
 */
#include "engine/Net/IrcConnection.h"

#include <curl/curl.h>

#include "engine/Scene/Time.h"

namespace vantor::engine {

// IRC allows 512 bytes for a line, including the line break that Send appends.
static constexpr size_t LongestLine = 510;
// Both the most read in one go and the most kept of a line whose end has not arrived.
static constexpr size_t LongestAnswer = 16384;

IrcConnection::IrcConnection()
    : multi(curl_multi_init(), [](void* handle) { curl_multi_cleanup(handle); }), line(nullptr, curl_easy_cleanup) {}

IrcConnection::~IrcConnection() { Quit(); }

void IrcConnection::Connect(const IrcLogin& login) {
  Quit();
  // libcurl only opens the socket here; no HTTP is spoken.
  line.reset(curl_easy_init());
  curl_easy_setopt(line.get(), CURLOPT_URL, ("http://" + login.Server + ":" + std::to_string(login.Port)).c_str());
  curl_easy_setopt(line.get(), CURLOPT_CONNECT_ONLY, 1L);
  curl_easy_setopt(line.get(), CURLOPT_PROXY, "");
  curl_easy_setopt(line.get(), CURLOPT_CONNECTTIMEOUT, 30L);
  curl_easy_setopt(line.get(), CURLOPT_QUICK_EXIT, 1L);  // disconnecting must not block on name resolution
  curl_multi_add_handle(multi.get(), line.get());

  // These lines only wait in the queue until the socket opens. The password has to come first,
  // since the server checks it when NICK and USER register the client.
  if (!login.Password.empty()) Send("PASS " + login.Password);
  Send("NICK " + login.Nick);
  Send("USER " + login.UserName + " 0 * :" + login.RealName);
}

void IrcConnection::Join(const std::string& channel) { Send("JOIN " + channel); }
void IrcConnection::Part(const std::string& channel) { Send("PART " + channel); }
void IrcConnection::Say(const std::string& channelOrNick, const std::string& text) { Send("PRIVMSG " + channelOrNick + " :" + text); }

void IrcConnection::Quit(const std::string& reason) {
  if (!IsConnected()) return;
  Send("QUIT :" + reason);
  // The flush ignores SendDelay. It stops when the socket takes no more or was never open, and
  // Disconnect then drops the rest.
  while (!outgoing.empty() && SendNext()) {
  }
  Disconnect();
  events.clear();
  events.emplace_back(&IrcConnection::Disconnected, IrcEvent{});
}

void IrcConnection::Poll(size_t eventLimit) {
  if (IsConnected() && !isOpen) Open();
  if (isOpen) Receive();
  // If Receive has just lost the connection, the queue is empty by now, so nothing is sent on a
  // closed line.
  if (!outgoing.empty() && Time::RealNow() >= nextSend) SendNext();
  for (; eventLimit > 0 && !events.empty(); --eventLimit) {
    // The event is taken out before its handler runs, because a handler may call Quit, which
    // clears the queue.
    const auto [kind, event] = std::move(events.front());
    events.pop_front();
    Handle(kind, event);
  }
}

void IrcConnection::Send(std::string text) {
  if (!IsConnected()) return;
  std::ranges::replace_if(text, [](char c) { return c == '\r' || c == '\n' || c == '\0'; }, ' ');
  if (text.size() > LongestLine) {
    // If a two-byte character fills bytes 509 and 510, byte 510 is a continuation byte, so the cut
    // moves back to 509 and drops the whole character.
    size_t end = LongestLine;
    while ((text[end] & 0xC0) == 0x80) --end;  // not in the middle of a character
    text.resize(end);
  }
  outgoing.push_back(text + "\r\n");
}

// Needs a waiting line. On failure the line stays in front, to be tried again.
bool IrcConnection::SendNext() {
  std::string& text = outgoing.front();
  size_t sent = 0;
  if (!isOpen || curl_easy_send(line.get(), text.data(), text.size(), &sent) != CURLE_OK) return false;
  // The socket may take only a part: of 100 bytes with 60 sent, the last 40 stay in front and go
  // out next.
  text.erase(0, sent);
  if (text.empty()) outgoing.pop_front();
  nextSend = Time::RealNow() + SendDelay;
  return true;
}

void IrcConnection::Open() {
  int count = 0;
  curl_multi_perform(multi.get(), &count);
  const CURLMsg* message = curl_multi_info_read(multi.get(), &count);
  // No message yet means that the connection is still being made; the next Poll asks again.
  if (!message) return;
  isOpen = message->data.result == CURLE_OK;
  if (!isOpen) Fail(curl_easy_strerror(message->data.result));
}

void IrcConnection::Receive() {
  char buffer[LongestAnswer];
  size_t count = 0;
  const CURLcode result = curl_easy_recv(line.get(), buffer, sizeof buffer, &count);
  if (result == CURLE_AGAIN) return;
  incoming.append(buffer, count);
  for (size_t end; (end = incoming.find('\n')) != std::string::npos; incoming.erase(0, end + 1)) {
    Read(std::string_view(incoming).substr(0, end > 0 && incoming[end - 1] == '\r' ? end - 1 : end));
  }
  // Checked after the lines are read, so the server's last words still become events before
  // Disconnect clears the buffer. Success with 0 bytes means that the other side has closed.
  if (result != CURLE_OK || count == 0) return Fail("The server hung up");
  if (incoming.size() > LongestAnswer) Fail("The server sent a line without end");
}

void IrcConnection::Read(std::string_view text) {
  static const std::map<std::string_view, Kind> kinds = {{"001", &IrcConnection::Connected},    {"JOIN", &IrcConnection::Joined},
                                                         {"PART", &IrcConnection::Parted},      {"KICK", &IrcConnection::Parted},
                                                         {"NICK", &IrcConnection::NickChanged}, {"MODE", &IrcConnection::ModeChanged}};

  auto [command, event] = IrcLine::Parse(text);
  if (event.Target.empty()) return;
  if (command == "PING") {
    std::erase_if(outgoing, [](const std::string& waiting) { return waiting.starts_with("PONG "); });  // one answers a flood, too
    return Send("PONG :" + event.Target);
  }
  // The line stays open here; Disconnected follows when the server closes it.
  if (command == "ERROR") return void(events.emplace_back(&IrcConnection::Failed, IrcEvent{.Text = event.Target}));
  if (command == "PRIVMSG") {
    const bool isRequest = event.Text.starts_with('\x01');  // a client-to-client request
    // Only the first character counts: "#a" is a channel, while "a#b" is a nick.
    const bool isForChannel = event.Target.find_first_of("#&+!") == 0;
    if (!isRequest) events.emplace_back(isForChannel ? &IrcConnection::ChannelMessage : &IrcConnection::PrivateMessage, event);
  }
  if (const auto found = kinds.find(command); found != kinds.end()) events.emplace_back(found->second, event);
  // A reply found in the table above can thus queue two events, the special one first.
  if (event.Code > 0) events.emplace_back(&IrcConnection::Replied, event);
}

void IrcConnection::Fail(const std::string& reason) {
  // Unlike Quit, this keeps the events already queued, so they are handled before the failure.
  Disconnect();
  events.emplace_back(&IrcConnection::Failed, IrcEvent{.Text = reason});
  events.emplace_back(&IrcConnection::Disconnected, IrcEvent{});
}

void IrcConnection::Disconnect() {
  curl_multi_remove_handle(multi.get(), line.get());
  line.reset();
  isOpen = false;
  incoming.clear();
  outgoing.clear();
}

void IrcConnection::Handle(Kind kind, const IrcEvent& event) {
  // The server's welcome names the nick it has accepted, and the comparison below relies on it to
  // tell our own joins and parts from those of others.
  if (kind == &IrcConnection::Connected) nick = event.Target;
  if (kind == &IrcConnection::Disconnected) channels.clear();
  if (event.Nick == nick) {
    if (kind == &IrcConnection::Joined) channels.insert(event.Target);
    if (kind == &IrcConnection::Parted) channels.erase(event.Target);
    if (kind == &IrcConnection::NickChanged) nick = event.Target;
  }
  if (const Handler& handler = this->*kind) handler(event);
}

}  // namespace vantor::engine
