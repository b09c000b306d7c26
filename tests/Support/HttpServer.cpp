#include "tests/Support/HttpServer.h"

#include <poll.h>
#include <sys/eventfd.h>
#include <sys/socket.h>
#include <unistd.h>
#include <zlib.h>

namespace vantor::test {

namespace {

std::string Decode(const std::string& text) {
  std::string plain;
  for (std::size_t i = 0; i < text.size(); ++i) {
    if (text[i] == '%') {
      plain += static_cast<char>(std::stoi(text.substr(i + 1, 2), nullptr, 16));
      i += 2;
    } else {
      plain += text[i] == '+' ? ' ' : text[i];
    }
  }
  return plain;
}

engine::HttpFields DecodeForm(const std::string& form) {
  engine::HttpFields fields;
  std::istringstream stream(form);
  for (std::string field; std::getline(stream, field, '&');) {
    const std::size_t equals = std::min(field.find('='), field.size());
    fields.emplace_back(Decode(field.substr(0, equals)), Decode(field.substr(std::min(equals + 1, field.size()))));
  }
  return fields;
}

std::string Gzip(const std::string& text) {
  z_stream stream{};
  deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, 15 + 16, 8, Z_DEFAULT_STRATEGY);
  std::string packed(deflateBound(&stream, text.size()), '\0');
  stream.next_in = reinterpret_cast<Bytef*>(const_cast<char*>(text.data()));
  stream.avail_in = text.size();
  stream.next_out = reinterpret_cast<Bytef*>(packed.data());
  stream.avail_out = packed.size();
  deflate(&stream, Z_FINISH);
  packed.resize(stream.total_out);
  deflateEnd(&stream);
  return packed;
}

// Nullopt until the request is complete.
std::optional<HttpServer::Request> Parse(const std::string& text) {
  const std::size_t end = text.find("\r\n\r\n");
  if (end == std::string::npos) return std::nullopt;
  HttpServer::Request request;
  std::istringstream head(text.substr(0, end));
  std::string target, line;
  head >> request.Method >> target;
  std::getline(head, line);
  while (std::getline(head, line)) {
    if (line.ends_with('\r')) line.pop_back();
    const std::size_t colon = line.find(": ");
    if (colon != std::string::npos) request.Headers[line.substr(0, colon)] = line.substr(colon + 2);
  }
  const std::size_t question = std::min(target.find('?'), target.size());
  request.Path = target.substr(0, question);
  if (question < target.size()) request.Query = DecodeForm(target.substr(question + 1));

  const auto length = request.Headers.find("Content-Length");
  const std::size_t size = length == request.Headers.end() ? 0 : std::stoul(length->second);
  if (text.size() < end + 4 + size) return std::nullopt;
  request.Body = text.substr(end + 4, size);
  if (request.Headers["Content-Type"] == "application/x-www-form-urlencoded") request.Fields = DecodeForm(request.Body);
  return request;
}

}  // namespace

HttpServer::HttpServer(Mode mode) : stop(eventfd(0, EFD_CLOEXEC)) {
  if (mode == Mode::ByHand) return;
  thread = std::thread([this] {
    while (Serve(-1)) {
    }
  });
}

HttpServer::~HttpServer() {
  eventfd_write(stop, 1);
  if (thread.joinable()) thread.join();
  for (const auto& [connection, exchange] : exchanges) close(connection);
  close(stop);
}

void HttpServer::On(const std::string& route, Handler handler) {
  const std::lock_guard lock(mutex);
  handlers[route] = std::move(handler);
}

void HttpServer::Break(const std::string& route, Fault fault) {
  const std::lock_guard lock(mutex);
  faults[route] = fault;
}

std::string HttpServer::Url(const std::string& path) const { return "http://127.0.0.1:" + std::to_string(port) + path; }

void HttpServer::SetReachable(bool isReachable) {
  socket.reset();
  if (isReachable) socket.emplace(port);
}

// False if nothing happens within patience milliseconds, or once the server is stopping.
bool HttpServer::Serve(int patience) {
  std::vector<pollfd> waiting{{stop, POLLIN, 0}, {socket ? socket->Listener : -1, POLLIN, 0}};
  for (const auto& [connection, exchange] : exchanges) {
    const short event = exchange.Answer.empty() ? POLLIN : POLLOUT;
    if (event == POLLIN || bytesLeft > 0) waiting.push_back({connection, event, 0});
  }
  if (poll(waiting.data(), waiting.size(), patience) <= 0 || waiting[0].revents) return false;
  if (waiting[1].revents) {
    const int connection = accept4(socket->Listener, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
    if (connection >= 0) exchanges[connection];
  }
  for (std::size_t i = 2; i < waiting.size(); ++i) {
    if (!waiting[i].revents || Continue(waiting[i].fd)) continue;
    close(waiting[i].fd);
    exchanges.erase(waiting[i].fd);
  }
  return true;
}

// False if the exchange is over.
bool HttpServer::Continue(int connection) {
  auto& [received, answer] = exchanges[connection];
  if (!answer.empty()) {
    const ssize_t count = send(connection, answer.data(), std::min(answer.size(), bytesLeft), MSG_NOSIGNAL);
    if (count < 0) return false;
    answer.erase(0, count);
    bytesLeft -= count;
    return !answer.empty();
  }
  char buffer[65536];
  const ssize_t count = recv(connection, buffer, sizeof buffer, 0);
  if (count <= 0) return false;
  received.append(buffer, count);
  const auto request = Parse(received);
  return !request || Respond(*request, answer);
}

// Returns false to hang up without a response. With an empty response the client waits forever.
bool HttpServer::Respond(const Request& request, std::string& text) {
  const std::string route = request.Method + " " + request.Path;
  Handler handler = [](const Request&) { return Answer{.Status = 404}; };
  std::optional<Fault> fault;
  {
    const std::lock_guard lock(mutex);
    for (const auto& name : {std::string("*"), route})
      if (const auto found = handlers.find(name); found != handlers.end()) handler = found->second;
    if (const auto found = faults.extract(route)) fault = found.mapped();
  }
  if (fault == Fault::Silence) return true;
  if (fault == Fault::Cut) return false;

  Answer answer = handler(request);
  const auto accepted = request.Headers.find("Accept-Encoding");
  if (accepted != request.Headers.end() && accepted->second.find("gzip") != std::string::npos) {
    answer.Body = Gzip(answer.Body);
    answer.Headers["Content-Encoding"] = "gzip";
  }
  if (fault == Fault::Damage) {
    answer.Body = "noise";
    answer.Headers["Content-Encoding"] = "gzip";
  }
  text = "HTTP/1.1 " + std::to_string(answer.Status) + " Answer\r\n";
  for (const auto& [name, value] : answer.Headers) text += name + ": " + value + "\r\n";
  text += "Content-Length: " + std::to_string(answer.Body.size()) + "\r\nConnection: close\r\n\r\n" + answer.Body;
  if (fault == Fault::Half) text.erase(text.size() - answer.Body.size() / 2);
  return true;
}

}  // namespace vantor::test
