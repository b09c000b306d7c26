#include "game/Backend/ServerBackend.h"

#include <ranges>
#include <thread>

#include "engine/Core/TextFormat.h"
#include "engine/Scene/Time.h"
#include "engine/Storage/Device.h"
#include "game/Backend/Auth/AuthStorage.h"
#include "game/Backend/Auth/LoginRequest.h"
#include "game/Backend/Auth/ServerAuth.h"
#include "game/Backend/AutoMissions/IBackendAutoMissions.h"
#include "game/Backend/Frontend.h"
#include "game/Backend/GrowingPause.h"
#include "game/Backend/RealTimeOperations/IBackendRealTimeOperations.h"
#include "game/Backend/RequestBatch.h"
#include "game/Backend/ResponseHandler.h"
#include "game/Backend/ServerGameRegistry.h"
#include "game/Backend/ServerPlayerRegistry.h"
#include "game/Backend/ServerServices.h"
#include "game/Backend/ServerSettings.h"
#include "game/Backend/ServerTimeSystem.h"
#include "game/Backend/ServerUserRegistry.h"
#include "game/Backend/Version/ServerBackendVersion.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::backend {

using auth::AuthStorage;
using auth::LoginRequest;

ServerBackend::ServerBackend(std::string url) : serviceApiUrl(std::move(url)) {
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
  serviceApiUrl = url;
}

void ServerBackend::UseStoredAccount() { account = AuthStorage::GetAccount(); }

void ServerBackend::OnAuthSuccess() {
  UseStoredAccount();
  GoOnWithLastRun();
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
  if (framesToCollect > 0) --framesToCollect;
  if (!call && framesToCollect == 0) DoSendRequest();
  const auto arrived = call ? call->Body.size() : 0;
  if (std::exchange(received, arrived) != arrived) lastNetworkWorking = Time::RealNow();  // however slow the line is
  if (call && Time::RealNow() - lastNetworkWorking > GetPatience()) OnTimeout();
}

// The application may never be resumed.
void ServerBackend::OnPause(bool isPaused) {
  isInBackground = isPaused;
  if (!isPaused) return;
  SendWaiting();
  HurryAll();
}

// --- Queueing

// Also that of the guest that the player was.
static std::vector<KeptRequest> FindKept(const std::string& server, const auth::Account& account) {
  auto all = KeptRequest::FindAll(server, account.UserName);
  if (!account.IsGuest()) std::ranges::move(KeptRequest::FindAll(server, account.UniqueGameAndUserId), std::back_inserter(all));
  return all;
}

void ServerBackend::Send(RequestKind kind, const std::string& endpoint, FormFields fields, Receiver receiver, OnError onError,
                         Asking asking, std::string kept) {
  const auto onSuccess = [receiver = std::move(receiver)](const nlohmann::json& data, int) { receiver(data); };
  const auto request = New<ServerBackendWWW>(serviceApiUrl, endpoint, std::move(fields), onSuccess, std::move(onError));
  request->Kind = kind;
  request->Asking = asking;
  if (!kept.empty()) {
    request->TravelsAlone = true;
    request->Kept.emplace(serviceApiUrl, account.UserName, std::move(kept));
    for (const auto& former : FindKept(serviceApiUrl, account))
      if (former.GetText() == request->Kept->GetText() && former.MayBeDone) request->LostBefore = Loss();
  }
  Send(request);
}

// A later request never overtakes one that is held back.
void ServerBackend::Send(const Ptr<ServerBackendWWW>& request) {
  if (!delayedRequests.HandleNewRequest(*request)) SendWaiting();
  if (!call && framesToCollect == 0) framesToCollect = 2;
  if (request->Asking == Asking::UntilAnswered) TakeOver(request);
  Enqueue(request);
  if (request != pendingNetworkRequest.back()) SendWaiting();  // it had kept its place, and must not hold up those behind it
}

void ServerBackend::Enqueue(const Ptr<ServerBackendWWW>& request) {
  request->Keep();
  ServerBackendWWW::Enqueue(pendingNetworkRequest, request);
}

bool ServerBackend::IsWaiting() const { return call || !RequestBatch::Choose(pendingNetworkRequest, serviceApiUrl).empty(); }

void ServerBackend::SendWaiting() { delayedRequests.Release(pendingNetworkRequest); }

// Until its next attempt.
void ServerBackend::Postpone(const Ptr<ServerBackendWWW>& request) {
  if (!request->IsAwaited()) ResponseReceived(request->RequestId);
  request->Attempts.Postpone();
  Enqueue(request);
}

// What nobody waits for is asked for anew by whoever needs it again. One answer, the newest, will do for all.
void ServerBackend::TakeOver(const Ptr<ServerBackendWWW>& newest) {
  const auto isSame = [&](const auto& each) {
    return each->Kind == RequestKind::Read && each->Asking == Asking::UntilAnswered && each->Endpoint == newest->Endpoint &&
           each->Fields == newest->Fields && !each->Attempts.MayLeave();
  };
  for (const auto& older : pendingNetworkRequest)
    if (isSame(older))
      newest->OnSuccess = [older = older->OnSuccess, newer = newest->OnSuccess](const nlohmann::json& data, int version) {
        older(data, version);
        newer(data, version);
      };
  std::erase_if(pendingNetworkRequest, isSame);
}

// Tells the owner that it has failed, unless it is asked for until there is an answer. A "no" to a change is one. But to what was lost
// before, it may mean that it is done, so the loss counts.
void ServerBackend::Refuse(const Ptr<ServerBackendWWW>& request, Ptr<ErrorResponseData> error) {
  const bool isAnswer = request->IsChange() && error->Outcome == Outcome::Refused && !error->FindPassingReason();
  if (error->Outcome == Outcome::Uncertain && !error->HttpStatus) request->OnLost({.Status = Loss::Unreadable});
  if (request->Asking == Asking::UntilAnswered && !isAnswer) return AskAgain(request, *error);
  if (request->LostBefore && error->Outcome == Outcome::Refused) error = request->LostBefore->Describe(*request);
  if (request->Kind == RequestKind::Read)
    error->AskAgain = [this, request, error = error.Get()] {
      AskAgain(request, *error);
      return true;
    };
  if (error->HttpStatus)
    request->OnError(error);
  else
    ResponseHandler::HandleError(*request, error);
}

// The pauses grow for the server's sake, so not while there is no line.
void ServerBackend::AskAgain(const Ptr<ServerBackendWWW>& request, const ErrorResponseData& error) {
  if (!error.HttpStatus) Logger(this).LogWarning("Server | There is no answer to {0}: {1}", request->ToText(), error.ToText());
  request->Asking = Asking::UntilAnswered;
  request->Attempts.StartAnew();
  request->Attempts.Wait(GetGrowingPause(isLineAway ? 0 : request->TimesAskedAgain++));
  Enqueue(request);
}

// Whatever waits for its next attempt.
void ServerBackend::HurryAll() {
  for (const auto& request : pendingNetworkRequest) request->Attempts.Hurry();
}

// What the server fails at again and again may be its own fault, and keeps nobody from playing. If it says nothing, it may only be slow,
// and gets three minutes.
bool ServerBackend::HurryKeptRequests() {
  constexpr int mostSilences = 12;  // of a quarter of a minute
  bool isAnyLate = false;
  for (const auto& request : pendingNetworkRequest) {
    if (!request->Kept || request->Asking != Asking::UntilAnswered) continue;
    request->Attempts.Hurry();
    const auto& loss = request->LostBefore;
    isAnyLate |= !loss || request->TimesAskedAgain < (loss->Status == Loss::NoAnswer ? mostSilences : Attempts::MostRepeats);
  }
  return isAnyLate;
}

static bool IsUnderWay(const KeptRequest& kept, const ServerBackendWWW::List& requests) {
  return std::ranges::any_of(requests, [&](const auto& each) { return each->Kept == kept; });
}

void ServerBackend::GoOnWithLastRun() {
  for (const auto& kept : FindKept(serviceApiUrl, account)) try {
      if (IsUnderWay(kept, pendingNetworkRequest)) continue;  // the player has logged in once more
      RealTimeOperations->FinishFromLastRun(kept.GetText());
      // It was kept for the guest that he was, or written otherwise by an earlier version.
      if (!IsUnderWay(kept, pendingNetworkRequest)) kept.Delete();
    } catch (const Error& error) {
      Logger(this).LogWarning("What the last run has left to send can't be read: {0}", error.what());
      kept.Delete();
    }
}

// Waits only as long as a player would when quitting. Nobody reads the answers any more, so a slow one holds up nothing for long, and a
// busy server is asked again soon.
void ServerBackend::Finish() {
  constexpr int patience = 50;  // hundredths of a second
  SendWaiting();
  std::erase_if(pendingNetworkRequest, [&](const auto& request) {
    const bool isNeedless = request->Kind == RequestKind::Read || (keepsStates && request->Kind == RequestKind::Store);
    return isNeedless && std::ranges::find(sent, request) == sent.end();
  });
  isFinishing = true;
  std::vector<Requests> givenUp;  // nobody knows what became of them, and what depends on that waits for the next run
  Ptr<const HttpCall> last = call;
  const int end = static_cast<int>(SecondsToFinish * 100);
  for (int now = 0, sentAt = call ? 0 : -patience; now < end && !pendingNetworkRequest.empty(); ++now) {
    const bool isAnyoneBehind = pendingNetworkRequest.size() > sent.size();
    if (now - sentAt >= patience && (!call || isAnyoneBehind)) {
      givenUp.push_back(TakeSent());
      SendWaiting();
      for (const auto& request : pendingNetworkRequest) request->Attempts.StartAnew();
      DoSendRequest();
    }
    if (call && call != last) sentAt = now;
    last = call;
    http.Poll();
    std::this_thread::sleep_for(std::chrono::milliseconds(10));
  }
  TakeSent();
  pendingNetworkRequest.clear();
}

// Those in flight are answered, or never will be.
ServerBackend::Requests ServerBackend::TakeSent() {
  call = nullptr;
  std::erase_if(pendingNetworkRequest, [&](const auto& request) { return std::ranges::find(sent, request) != sent.end(); });
  return std::exchange(sent, {});
}

void ServerBackend::ClearRequests() {
  Logger(this).LogInfo("[ServerBackend.ClearRequests] clear {0} pending network requests", pendingNetworkRequest.size());
  SendWaiting();
  call = nullptr;
  sent.clear();
  const auto all = pendingNetworkRequest;
  std::erase_if(pendingNetworkRequest, [](const auto& request) { return request->Kind != RequestKind::Store; });
  for (const auto& request : all) ResponseReceived(request->RequestId);  // nobody waits any longer
}

// --- Sending

static std::string ListRequests(const auto& requests, const char* separator = "\n") {
  std::string text;
  for (const auto& request : requests) text += (text.empty() ? "" : separator) + request->ToText();
  return text;
}

void ServerBackend::DoSendRequest() {
  sent = RequestBatch::Choose(pendingNetworkRequest, serviceApiUrl);
  if (sent.empty()) return;
  lastNetworkWorking = Time::RealNow();
  for (const auto& request : sent) request->Attempts.Begin();
  const auto& first = *sent.front();
  HttpRequest request{.Method = first.Type == RequestType::POST ? HttpMethod::Post : HttpMethod::Get,
                      .Url = RequestBatch::GetUrl(sent),
                      .Fields = RequestBatch::GetFields(sent),
                      .TimeOut = 600};  // a slow line needs its time, but abandoned requests must end eventually
  if (first.Type == RequestType::GET && !first.Fields.empty())
    Logger(this).LogError("Code | Trying to send a GET request ({0}) with BODY data", first.Endpoint);
  auto authorization = LoginRequest::GetAccount(first);
  if (authorization.empty()) authorization = account.GetAuthorization();
  if (authorization.empty()) authorization = AuthStorage::GetAccount().GetAuthorization();
  if (first.Authorization == AuthorizationType::UsernamePassword && !authorization.empty())
    request.Headers = {{"Authorization", authorization}, {"Accept-Encoding", "gzip"}};
  // From now on, the server may have carried it out. Over an old connection, it could vanish without a word if the line is gone.
  if (std::ranges::any_of(sent, [](const auto& each) { return each->IsChange(); }))
    request.OnLeaving = [kept = first.Kept] {
      if (kept) kept->Write(true);
    };
  if (Device::Current().IsDevelopmentBuild)
    Logger(this).LogInfo("{0}{1}", sent.size() > 1 ? "do/batch\n" : "", [this] { return ListRequests(sent); });
  call = http.Send(std::move(request), [this, requestTime = Time::UtcMilliseconds()](const HttpCall& answer) {
    if (call.Get() == &answer) OnAnswer(answer, requestTime);  // otherwise its requests were dropped meanwhile
  });
  for (const auto& request : Requests(sent)) RequestSent(request->RequestId);
}

// --- Answers

void ServerBackend::OnAnswer(const HttpCall& answer, int64_t requestTime) {
  Logger(this).LogDebug("Reset network timer by request {0}", [this] { return ListRequests(sent); });
  lastNetworkWorking = Time::RealNow();
  if (std::exchange(isLineAway, !answer.WasSent) && answer.WasSent) HurryAll();
  if (answer.Error == HttpError::None && answer.Status < 400) return OnSuccess(answer, requestTime);
  if (Loss::Of(answer).IsTurnedAway())
    for (const auto& request : sent) request->Keep();
  if (!isFinishing) return OnFailure(answer);
  for (const auto& request : TakeSent())  // given up, so that the rest can leave
    if (request->Kind == RequestKind::Store) Enqueue(request);
}

// A change may have been carried out, and is repeated only if the server was too busy, or would do it only once.
static bool IsWorthRepeating(const ServerBackendWWW& request, Verdict verdict) {
  if (verdict == Verdict::Refused) return request.Kind == RequestKind::Store;
  if (verdict == Verdict::Damaged) return request.Kind != RequestKind::Change;
  return verdict == Verdict::Busy;
}

// The next requests are sent before this response is handled. What had to follow a throttled request, but was sent together with it, is
// repeated after it, unless it has changed something already. Neither a busy server nor a damaged answer is a state's fault.
void ServerBackend::OnSuccess(const HttpCall& answer, int64_t requestTime) {
  const auto answered = TakeSent();
  const ResponseHandler handler(answer.Body);
  const auto indexOf = [&](size_t i) { return answered.size() > 1 ? static_cast<int>(i) : ResponseHandler::Alone; };
  std::vector<bool> isPostponed;
  Requests postponed;
  for (size_t i = 0; i < answered.size(); ++i) {
    const auto& request = answered[i];
    const auto verdict = handler.Judge(indexOf(i));
    const bool isBusy = verdict == Verdict::Busy, isDamaged = verdict == Verdict::Damaged;
    const Loss loss{.Status = isBusy ? Loss::TooManyRequests : Loss::Unreadable};
    if (isBusy) request->Keep();
    if (isBusy || isDamaged) loss.Excuse(*request);
    const bool hasChangedNothing = request->Kind == RequestKind::Read || isBusy || verdict == Verdict::Refused;
    const bool isTooEarly = hasChangedNothing && RequestBatch::MustFollow(*request, postponed);
    isPostponed.push_back((isTooEarly || IsWorthRepeating(*request, verdict)) && request->Attempts.MayRepeat());
    if (!isPostponed[i]) continue;
    if (isDamaged && !isTooEarly) request->OnLost(loss);
    Postpone(request);
    postponed.push_back(request);
  }
  DoSendRequest();
  const auto handle = [&](size_t i) {
    if (const auto error = handler.HandleResponse(*answered[i], indexOf(i))) Refuse(answered[i], error);
  };
  if (isFinishing) {  // only the states need to know
    for (size_t i = 0; i < answered.size(); ++i)
      if (answered[i]->Kind == RequestKind::Store && !isPostponed[i]) handle(i);
    return;
  }

  const auto header = [&](const char* name) {
    const auto found = answer.Headers.find(name);
    return found == answer.Headers.end() ? "" : found->second;
  };
  const auto& first = *answered.front();
  const auto serverTime = ServerTimeSystem::UnixTimestampFromHttpDate(header("DATE"));
  if (serverTime && first.BaseUrl == serviceApiUrl && first.Type == RequestType::POST && ServerTimeSystem::Instance)
    ServerTimeSystem::Instance->UpdateServerTime(serverTime * 1000, requestTime, Time::UtcMilliseconds());

  const auto minimum = header("X-MIN-CLIENT-VERSION");
  const bool isAccepted = minimum.empty() || Frontend::Current->IsNewEnough(minimum);
  ErrorCollector errors;
  for (size_t i = 0; i < answered.size(); ++i) {
    if (isAccepted && !isPostponed[i]) errors.Run([&] { handle(i); });
    if (!isPostponed[i]) errors.Run([&] { ResponseReceived(answered[i]->RequestId); });
    const auto& kept = answered[i]->Kept;
    if (kept && !IsUnderWay(*kept, pendingNetworkRequest)) kept->Delete();
  }
  errors.Finish();
}

// The response itself may contain a token.
static std::string Describe(const HttpCall& answer, int64_t status) {
  std::string headers;
  for (const auto& [name, value] : answer.Headers) headers += (headers.empty() ? "" : ",") + name + "=" + value;
  return Format("Code:{0} Error: {1} headers: {{{2}}} userNameEmpty: {3} passWordEmpty: {4}", status, answer.ErrorText, headers,
                AuthStorage::UserName.Get().empty(), AuthStorage::Password.Get().empty());
}

void ServerBackend::OnFailure(const HttpCall& answer) {
  const auto loss = Loss::Of(answer);
  const auto status = loss.Status;
  Logger(this).LogWarning("[ServerBackend] {0} url: {1}\n{2}", Describe(answer, status), RequestBatch::GetUrl(sent), ListRequests(sent));
  if ((status == 401 || status == 403) && LoginRequest::IsForAnother(*sent.front())) return RefuseLogin(status);
  const auto type = ClassifyWwwError(status, sent.front()->BaseUrl == serviceApiUrl, !AuthStorage::UserName.Get().empty());
  const bool isLockedOut = type == WwwErrorType::Unauthorized || type == WwwErrorType::PlayerBanned || type == WwwErrorType::Outdated;
  if (isLockedOut) {
    for (const auto& request : TakeSent()) ResponseReceived(request->RequestId);
    ClearRequests();  // they would end like that, too
  } else if (Recover(loss)) {
    return;
  }
  EndGame(type, status);
}

// The running game, if there is one, goes on.
void ServerBackend::RefuseLogin(int64_t status) {
  for (const auto& login : TakeSent()) {
    ResponseReceived(login->RequestId);
    const bool hasAccount = !LoginRequest::GetAccount(*login).empty();  // without one, none has been closed
    const auto* reason = status == 401 ? auth::Account::Unknown : hasAccount ? auth::Account::Closed : "1";
    ResponseHandler::HandleError(*login, New<ErrorResponseData>(reason, "HTTP status " + std::to_string(status)));
  }
}

// What can't be repeated any more is refused to its owner, if nothing has changed, or if nobody waits for it. False if nobody knows what
// has changed, or if the player waits to be let in: only this ends the game.
bool ServerBackend::Recover(const Loss& loss) {
  const auto lost = TakeSent();
  if (!loss.WasSent && !isInBackground)  // whatever waits behind them has no line either
    for (const auto& request : pendingNetworkRequest)
      if (request->Kind != RequestKind::Store) request->Attempts.Begin();
  bool isEnough = !lost.empty();  // otherwise the probe after a failure was under way
  Requests refused;
  for (const auto& request : lost) {
    if (isInBackground) request->Attempts.StartAnew();  // a sleeping device may have no line, and nobody waits
    if (loss.MayRepeat(*request)) {
      Postpone(request);
      continue;
    }
    ResponseReceived(request->RequestId);
    if (!request->IsAwaited() || (AuthStorage::Authenticated && loss.HasChangedNothing(*request)))
      refused.push_back(request);
    else
      isEnough = false;
  }
  if (!isEnough) return false;
  ErrorCollector errors;
  for (const auto& request : refused) errors.Run([&] { Refuse(request, loss.Describe(*request)); });
  errors.Finish();
  return true;
}

void ServerBackend::OnServerErrorDefault(const Ptr<ErrorResponseData>& error, MessageErrorCodes code) {
  if (error && Frontend::Current->IsLoaded() && error->AskAgain()) return;
  if (!error || !error->HttpStatus) return IServerBackend::OnServerErrorDefault(error, code);
  EndGame(ClassifyWwwError(*error->HttpStatus, true, !AuthStorage::UserName.Get().empty()), *error->HttpStatus);
}

// Whoever plays loses only what has failed: the rest leaves while he reads why, or as the game restarts.
void ServerBackend::EndGame(WwwErrorType type, int64_t status) {
  if (!Frontend::Current->IsLoaded()) ClearRequests();
  if (type == WwwErrorType::ConnectionFailed && status == Loss::NoConnection && !call) return Probe(0);
  Frontend::Current->HandleWwwError(type, status);
}

// Finds out whether the server is down or this device is offline, if there was no answer at all.
void ServerBackend::Probe(size_t page) {
  const auto& pages = ServerSettings::Current().ConnectivityPages;
  if (page == pages.size()) return Frontend::Current->HandleWwwError(WwwErrorType::ConnectionFailed, Loss::NoConnection);
  call = http.Send({.Url = pages[page], .TimeOut = 10}, [=, this](const HttpCall& answer) {
    if (call.Get() != &answer) return;
    call = nullptr;
    if (isFinishing) return;
    if (!answer.Body.empty()) return Probe(page + 1);
    Frontend::Current->HandleWwwError(WwwErrorType::DeviceOffline, Loss::NoConnection);
  });
}

// What can be asked for again may find a better line, unless it only takes long and is refused the second time. What is asked for until
// there is an answer doesn't hold up the rest, nor does a victory, for which the next operation waits.
float ServerBackend::GetPatience() const {
  constexpr float untilRepeat = 30, whileOthersWait = 15;
  if (sent.empty()) return Loss::LongestWait;
  const bool isAnyoneBehind = pendingNetworkRequest.size() > sent.size();
  const auto canWait = [=](const auto& request) { return request->Kept || (isAnyoneBehind && request->Asking == Asking::UntilAnswered); };
  if (std::ranges::all_of(sent, canWait)) return whileOthersWait;
  const auto isRepeatable = [](const auto& request) { return request->Kind != RequestKind::Ensure && Loss().IsSafeToRepeat(*request); };
  return std::ranges::all_of(sent, isRepeatable) ? untilRepeat : Loss::LongestWait;
}

void ServerBackend::OnTimeout() {
  Logger(this).LogWarning("Network | Timeout");
  const auto late = call;
  http.Cancel(late);  // or it might still leave, though it is repeated
  isLineAway = !late->WasSent;
  lastNetworkWorking = Time::RealNow();
  if (Device::Current().IsDevelopmentBuild)
    Frontend::Current->TellDeveloper("Timeout\n\n" + ListRequests(std::views::reverse(pendingNetworkRequest), "\n\n"));
  if (!Recover({late->WasSent ? Loss::NoAnswer : Loss::NoConnection, late->WasSent})) EndGame(WwwErrorType::Timeout, Loss::NoAnswer);
}

}  // namespace vantor::backend
