#include "game/Backend/ServerBackend.h"

#include <nlohmann/json.hpp>
#include <ranges>
#include <thread>

#include "engine/Core/TextFormat.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Crypto.h"
#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/ServerAuth.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/ResponseHandler.h"
#include "game/Backend/ServerGameRegistry.h"
#include "game/Backend/ServerPlayerRegistry.h"
#include "game/Backend/ServerServices.h"
#include "game/Backend/ServerSettings.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Backend/ServerUserRegistry.h"
#include "game/Backend/Throttling.h"
#include "game/Backend/Version/ServerBackendVersion.h"
#include "game/Backend/WwwErrors.h"
#include "game/Core/Logging/LogFactory.h"
#include "game/Diagnostics/DebugErrorWindowContext.h"
#include "game/Shell/Checks/BackendSettingsSystem.h"
#include "game/Shell/WindowUtils.h"

namespace vantor::backend {

using auth::AuthStorage;

ServerBackend::ServerBackend(std::string url) : serviceApiUrl(std::move(url)) {
  auth::SecretPreference::Server = serviceApiUrl;
  AddServerServices(*this);
  Auth = New<auth::ServerAuth>(this);
  Version = New<version::ServerBackendVersion>();
  GameRegistry = gameRegistry = New<ServerGameRegistry>(this);
  UserRegistry = userRegistry = New<ServerUserRegistry>(this);
  AutoMissions->Init();
  RealTimeOperations->Init();
}

ServerBackend::~ServerBackend() {
  gameRegistry->DropCalls();
  userRegistry->DropCalls();
}

void ServerBackend::SetServiceApiUrl(const std::string& url) {
  ForgetAccount();
  auth::SecretPreference::Server = serviceApiUrl = url;
}

static std::string AuthorizeStoredAccount() {
  const auto token = AuthStorage::Token.Get();
  if (!AuthStorage::Authenticated && token.empty()) return "";
  return "Basic " + Crypto::ToBase64(AuthStorage::UserName.Get() + ":" + token);
}

void ServerBackend::UseStoredAccount() { authorization = AuthorizeStoredAccount(); }

void ServerBackend::OnAuthSuccess() {
  UseStoredAccount();
  gameRegistry->OnAuth();
  userRegistry->OnAuth();
}

Ptr<IBackendRegistry> ServerBackend::GetPlayerRegistry(int playerId) {
  return playerId == PlayerId ? UserRegistry : New<ServerPlayerRegistry>(this, playerId);
}

void ServerBackend::Update() {
  const Ptr<ServerBackend> keepAlive = this;  // an answer may end the game
  http.Poll();
  if (delayedRequests.IsDue()) SendWaiting();
  if (!call && !pendingNetworkRequest.empty() && --framesToCollect <= 0) DoSendRequest();
  if (!pendingNetworkRequest.empty() && Time::RealNow() - lastNetworkWorking > NetworkTimeout) OnTimeout();
  RunRetries();
}

// --- Queueing

// What the game loads before the player can do anything. A throttled request would leave them behind the loading screen.
static bool IsNeededToPlay(const std::string& endpoint) {
  static const std::set<std::string_view> endpoints{
      "user/play", "user/nw_start", "user/get", "user/counters", "user/achievements", "user/locks",           "get/versions",
      "get/index", "hq/get",        "hq/units", "mission/games", "mission/medals",    "mission/rte_counters", "shop/items"};
  return endpoints.contains(endpoint);
}

void ServerBackend::Send(const std::string& endpoint, FormFields fields, Receiver receiver, OnError onError) {
  const auto onSuccess = [receiver = std::move(receiver)](const nlohmann::json& data, int) { receiver(data); };
  const auto send = [=, this, fields = std::move(fields)](const OnError& onFailed) {
    SendRequest(New<ServerBackendWWW>(serviceApiUrl, endpoint, fields, onSuccess, onFailed));
  };
  if (IsNeededToPlay(endpoint))
    AskUntilServed(this, send, onError);
  else
    send(onError);
}

// A later request never overtakes one that is held back.
void ServerBackend::SendRequest(const Ptr<ServerBackendWWW>& request) {
  if (delayedRequests.HandleNewRequest(request)) return;
  SendWaiting();
  NetworkRequest(request);
}

void ServerBackend::SendWaiting() {
  for (const auto& request : delayedRequests.Release()) NetworkRequest(request);
}

void ServerBackend::NetworkRequest(const Ptr<ServerBackendWWW>& request) {
  pendingNetworkRequest.push_back(request);
  if (pendingNetworkRequest.size() > 1) return;
  lastNetworkWorking = Time::RealNow();
  framesToCollect = 2;
}

// Waits only as long as a player would when quitting.
void ServerBackend::Finish() {
  SendWaiting();
  isFinishing = true;
  for (float waited = 0; waited < SecondsToFinish && !pendingNetworkRequest.empty(); waited += .01f) {
    if (!call) DoSendRequest();
    http.Poll();
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  }
  ClearRequests();
}

// Reports the dropped requests as answered, so that waiting indicators close.
void ServerBackend::ClearRequests() {
  Logger(this).LogInfo("[ServerBackend.ClearRequests] clear {0} pending network requests", pendingNetworkRequest.size());
  pendingNetworkRequest.clear();
  delayedRequests.Clear();
  call = nullptr;
  for (const auto& request : std::exchange(sent, {})) ResponseReceived(request->RequestId);
}

// --- Sending

ServerBackend::Requests ServerBackend::ChooseRequests() const {
  const auto& first = *pendingNetworkRequest.front();
  const auto fits = [&](const ServerBackendWWW& next) {
    return next.Type == RequestType::POST && next.Authorization == first.Authorization && next.BaseUrl == first.BaseUrl;
  };
  size_t count = 1;
  if (AuthStorage::Authenticated && first.Type == RequestType::POST)
    while (count < std::min(pendingNetworkRequest.size(), MaxRequestPerBatch) && fits(*pendingNetworkRequest[count])) ++count;
  return {pendingNetworkRequest.begin(), pendingNetworkRequest.begin() + static_cast<long>(count)};
}

// [["hq/collect", {"item_id": "7"}], ["user/counters", {}]]
static std::string WriteBatch(const std::vector<Ptr<ServerBackendWWW>>& requests) {
  auto batch = nlohmann::ordered_json::array();
  for (const auto& request : requests) {
    auto fields = nlohmann::ordered_json::object();
    for (const auto& [name, value] : request->Fields) fields[name] = value;
    batch.push_back(nlohmann::ordered_json::array({request->Endpoint, fields}));
  }
  return batch.dump(-1, ' ', false, nlohmann::ordered_json::error_handler_t::replace);
}

static std::string ListRequests(const auto& requests, const char* separator = "\n") {
  std::string text;
  for (const auto& request : requests) text += (text.empty() ? "" : separator) + request->ToText();
  return text;
}

static std::string GetUrl(const std::vector<Ptr<ServerBackendWWW>>& requests) {
  const auto& first = *requests.front();
  return first.BaseUrl + (requests.size() > 1 ? "do/batch" : first.Endpoint);
}

void ServerBackend::DoSendRequest() {
  sent = ChooseRequests();
  const auto& first = *sent.front();
  const bool isBatch = sent.size() > 1;
  HttpRequest request{.Method = first.Type == RequestType::POST ? HttpMethod::Post : HttpMethod::Get,
                      .Url = GetUrl(sent),
                      .TimeOut = NetworkTimeout + 30};  // abandoned requests must end eventually too
  if (isBatch)
    request.Fields = {{"json", WriteBatch(sent)}};
  else
    request.Fields = first.Fields;
  if (first.Type == RequestType::GET && !first.Fields.empty())
    Logger(this).LogError("Code | Trying to send a GET request ({0}) with BODY data", first.Endpoint);
  const auto account = authorization.empty() ? AuthorizeStoredAccount() : authorization;
  if (first.Authorization == AuthorizationType::UsernamePassword && !account.empty())
    request.Headers = {{"Authorization", account}, {"Accept-Encoding", "gzip"}};
  if (Device::Current().IsDevelopmentBuild)
    Logger(this).LogInfo("{0}{1}", isBatch ? "do/batch\n" : "", [this] { return ListRequests(sent); });
  call = http.Send(std::move(request), [this, requestTime = Time::UtcMilliseconds()](const HttpCall& answer) {
    if (call.Get() == &answer) OnAnswer(answer, requestTime);  // otherwise its requests were dropped meanwhile
  });
  for (const auto& request : Requests(sent)) RequestSent(request->RequestId);
}

// --- Answers

void ServerBackend::OnAnswer(const HttpCall& answer, int64_t requestTime) {
  Logger(this).LogDebug("Reset network timer by request {0}", [this] { return ListRequests(sent); });
  lastNetworkWorking = Time::RealNow();
  if (answer.Error == HttpError::None && answer.Status < 400)
    OnSuccess(answer, requestTime);
  else if (isFinishing)
    ClearRequests();
  else
    OnFailure(answer);
}

// The next requests are sent before this response is handled.
void ServerBackend::OnSuccess(const HttpCall& answer, int64_t requestTime) {
  const auto answered = std::exchange(sent, {});
  call = nullptr;
  pendingNetworkRequest.erase(pendingNetworkRequest.begin(), pendingNetworkRequest.begin() + static_cast<long>(answered.size()));
  if (!pendingNetworkRequest.empty()) DoSendRequest();
  if (isFinishing) return;

  const auto header = [&](const char* name) {
    const auto found = answer.Headers.find(name);
    return found == answer.Headers.end() ? "" : found->second;
  };
  const auto& first = *answered.front();
  const auto serverTime = ServerTimeSystem::UnixTimestampFromHttpDate(header("DATE"));
  if (serverTime && first.BaseUrl == serviceApiUrl && first.Type == RequestType::POST && ServerTimeSystem::Instance)
    ServerTimeSystem::Instance->UpdateServerTime(serverTime * 1000, requestTime, Time::UtcMilliseconds());

  const auto minimum = header("X-MIN-CLIENT-VERSION");
  const bool isAccepted = minimum.empty() || shell::BackendSettingsSystem::CheckApplicationVersionAgainstRequirement(minimum);
  const ResponseHandler handler(answer.Body);
  ErrorCollector errors;
  for (size_t i = 0; i < answered.size(); ++i) {
    if (isAccepted)
      errors.Run([&] { handler.HandleResponse(*answered[i], answered.size() > 1 ? static_cast<int>(i) : ResponseHandler::Alone); });
    errors.Run([&] { ResponseReceived(answered[i]->RequestId); });
  }
  errors.Finish();
}

// A broken connection may deliver a status without a body. A body that cannot be parsed is the server's fault.
static int64_t GetStatus(const HttpCall& answer) {
  constexpr int64_t unreadable = -1;
  if (answer.Error == HttpError::None) return answer.Status;
  const bool isDamaged = answer.Error == HttpError::TooLarge || answer.Error == HttpError::Other;
  return isDamaged && answer.Status ? unreadable : 0;
}

// The response itself may contain a token.
static std::string Describe(const HttpCall& answer, int64_t status) {
  std::string headers;
  for (const auto& [name, value] : answer.Headers) headers += (headers.empty() ? "" : ",") + name + "=" + value;
  return Format("Code:{0} Error: {1} headers: {{{2}}} userNameEmpty: {3} passWordEmpty: {4}", status, answer.ErrorText, headers,
                AuthStorage::UserName.Get().empty(), AuthStorage::Password.Get().empty());
}

void ServerBackend::OnFailure(const HttpCall& answer) {
  const auto status = GetStatus(answer);
  Logger(this).LogWarning("[ServerBackend] {0} url: {1}\n{2}", Describe(answer, status), GetUrl(sent), ListRequests(sent));
  const auto type = ClassifyWwwError(status, sent.front()->BaseUrl == serviceApiUrl, !AuthStorage::UserName.Get().empty());
  if (type == WwwErrorType::ConnectionFailed) return Probe(0, status);
  ClearRequests();
  HandleWwwError(type, status);
}

// Finds out whether the server is down or this device is offline.
void ServerBackend::Probe(size_t page, int64_t status) {
  const auto& pages = ServerSettings::Current().ConnectivityPages;
  if (page == pages.size()) {
    ClearRequests();
    return HandleWwwError(WwwErrorType::ConnectionFailed, status);
  }
  call = http.Send({.Url = pages[page], .TimeOut = 10}, [=, this](const HttpCall& answer) {
    if (call.Get() != &answer) return;
    if (isFinishing) return ClearRequests();
    if (!answer.Body.empty()) return Probe(page + 1, status);
    ClearRequests();
    HandleWwwError(WwwErrorType::DeviceOffline, status);
  });
}

void ServerBackend::OnTimeout() {
  Logger(this).LogWarning("Network | Timeout");
  if (Device::Current().IsDevelopmentBuild) {
    const auto newestFirst = std::views::reverse(pendingNetworkRequest);
    diagnostics::DebugErrorWindowContext::Open("Timeout\n\n" + ListRequests(newestFirst, "\n\n"));
  }
  ClearRequests();
  HandleWwwError(WwwErrorType::Timeout, 0);
}

// --- Errors that services report

void ServerBackend::OnServerRetryAfter(float waitSeconds, int repeat, std::function<void(OnError)> retry, OnError onError) {
  retries.push_back({Time::Now() + waitSeconds, [=, this] {
                       if (repeat < 2) return retry(onError);
                       retry(Guarded(this, [=, this](const auto&) { OnServerRetryAfter(waitSeconds, repeat - 1, retry, onError); }));
                     }});
}

void ServerBackend::RunRetries() {
  const auto later = std::stable_partition(retries.begin(), retries.end(), [](const Retry& retry) { return retry.DueAt <= Time::Now(); });
  const std::vector<Retry> due(retries.begin(), later);
  retries.erase(retries.begin(), later);
  for (const auto& retry : due) retry.Call();
}

}  // namespace vantor::backend
