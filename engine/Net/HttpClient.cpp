/*
 * Runs HTTP requests side by side on one libcurl multi handle. Send wraps each request in a
 * Transfer, which owns the easy handle and all that libcurl points to while it runs. Poll drives
 * the transfers: libcurl calls Receive, Progress and Leave from there, and a completed one passes
 * through Finish before its callback runs. The caller shares the HttpCall, so the result outlives
 * the Transfer. Destroying an unfinished Transfer is what cancels it, and this marks the call as
 * done without running the callback.
 */
#include "engine/Net/HttpClient.h"

#include <curl/curl.h>

#include "engine/Core/Console.h"
#include "engine/Core/Owned.h"

namespace vantor::engine {

namespace {

HttpError KindOf(CURLcode result) {
  switch (result) {
    case CURLE_OK:
      return HttpError::None;
    case CURLE_OPERATION_TIMEDOUT:
      return HttpError::TimedOut;
    case CURLE_COULDNT_RESOLVE_PROXY:
    case CURLE_COULDNT_RESOLVE_HOST:
    case CURLE_COULDNT_CONNECT:
    case CURLE_SEND_ERROR:
    case CURLE_RECV_ERROR:
    case CURLE_GOT_NOTHING:
    case CURLE_PARTIAL_FILE:
      return HttpError::NoConnection;
    default:
      return HttpError::Other;
  }
}

std::string Escape(const std::string& text) {
  // The string is copied before the temporary owner frees libcurl's buffer.
  return Owned<char, curl_free>(curl_easy_escape(nullptr, text.data(), static_cast<int>(text.size()))).get();
}

}  // namespace

std::string HttpClient::EncodeForm(const HttpFields& fields) {
  std::string form;
  for (const auto& [name, value] : fields) form += (form.empty() ? "" : "&") + Escape(name) + "=" + Escape(value);
  return form;
}

struct HttpClient::Transfer {
  Transfer(CURLM* multi, HttpRequest request, Callback onDone);
  ~Transfer();
  // libcurl holds the address of this object and of its Body and ErrorText, so it must stay in
  // place. The client therefore keeps transfers behind pointers, which don't move them when the
  // vector grows.
  Transfer(const Transfer&) = delete;

  void AddHeader(const std::string& name, const std::string& value);
  void Finish(CURLcode result);
  static size_t Receive(const char* data, size_t, size_t size, Transfer* transfer);
  static int Progress(Transfer* transfer, curl_off_t answerSize, curl_off_t received, curl_off_t bodySize, curl_off_t sent);
  static int Leave(Transfer* transfer, char*, char*, int, int);

  CURLM* Multi;
  CURL* Easy = curl_easy_init();
  curl_slist* Headers = nullptr;
  std::string Body;
  size_t MaxAnswerSize;
  char ErrorText[CURL_ERROR_SIZE] = "";
  Ptr<HttpCall> Call = New<HttpCall>();
  Callback OnDone;
  std::function<void()> OnLeaving;
};

HttpClient::Transfer::Transfer(CURLM* multi, HttpRequest request, Callback onDone)
    : Multi(multi), MaxAnswerSize(request.MaxAnswerSize), OnDone(std::move(onDone)), OnLeaving(std::move(request.OnLeaving)) {
  for (const auto& [name, value] : request.Headers) AddHeader(name, value);
  if (request.Method == HttpMethod::Post) {
    // A ContentType decides for Body, even an empty one; Fields are then ignored.
    Body = request.ContentType.empty() ? EncodeForm(request.Fields) : std::move(request.Body);
    if (!request.ContentType.empty()) AddHeader("Content-Type", request.ContentType);
    curl_easy_setopt(Easy, CURLOPT_POSTFIELDSIZE_LARGE, static_cast<curl_off_t>(Body.size()));
    // libcurl does not copy this data, so it must point into the member Body, which stays
    // unchanged until the transfer ends. The size is given apart because the body may contain zero
    // bytes.
    curl_easy_setopt(Easy, CURLOPT_POSTFIELDS, Body.data());
  }
  // Compressed responses are always decoded, but only requested if the caller sets the header.
  curl_easy_setopt(Easy, CURLOPT_ACCEPT_ENCODING, "gzip");
  Headers = curl_slist_append(Headers, "Accept-Encoding:");

  curl_easy_setopt(Easy, CURLOPT_URL, request.Url.c_str());
  curl_easy_setopt(Easy, CURLOPT_HTTPHEADER, Headers);
  curl_easy_setopt(Easy, CURLOPT_PROTOCOLS_STR, "http,https");
  // What was meant for an encrypted line never leaves by an open one.
  curl_easy_setopt(Easy, CURLOPT_REDIR_PROTOCOLS_STR, request.Url.starts_with("http://") ? "http,https" : "https");
  curl_easy_setopt(Easy, CURLOPT_FOLLOWLOCATION, 1L);
  curl_easy_setopt(Easy, CURLOPT_MAXREDIRS, 5L);
  curl_easy_setopt(Easy, CURLOPT_TIMEOUT_MS, static_cast<long>(request.TimeOut * 1000));
  curl_easy_setopt(Easy, CURLOPT_CONNECTTIMEOUT, 15L);  // a new attempt reaches a server sooner that is back
  // What is written to an old connection may be lost without a word, if the device has changed its network meanwhile.
  curl_easy_setopt(Easy, CURLOPT_MAXAGE_CONN, 1L);
  if (OnLeaving) {
    curl_easy_setopt(Easy, CURLOPT_FRESH_CONNECT, 1L);
    curl_easy_setopt(Easy, CURLOPT_PREREQFUNCTION, &Leave);
    curl_easy_setopt(Easy, CURLOPT_PREREQDATA, this);
  }
  // Without this, aborting a transfer blocks until the host name is resolved.
  curl_easy_setopt(Easy, CURLOPT_QUICK_EXIT, 1L);
  curl_easy_setopt(Easy, CURLOPT_ERRORBUFFER, ErrorText);
  curl_easy_setopt(Easy, CURLOPT_WRITEFUNCTION, &Receive);
  curl_easy_setopt(Easy, CURLOPT_WRITEDATA, this);
  curl_easy_setopt(Easy, CURLOPT_NOPROGRESS, 0L);
  curl_easy_setopt(Easy, CURLOPT_XFERINFOFUNCTION, &Progress);
  curl_easy_setopt(Easy, CURLOPT_XFERINFODATA, this);
  curl_multi_add_handle(Multi, Easy);
}

HttpClient::Transfer::~Transfer() {
  if (!Call->IsDone()) {  // aborted, but a routine may be waiting for it
    // Setting the error first keeps Finish from replacing it with the kind of the result code.
    Call->Error = HttpError::Cancelled;
    Finish(CURLE_ABORTED_BY_CALLBACK);
  }
  // The handle has to leave the multi handle before it is freed, and the header list goes last
  // because the handle refers to it.
  curl_multi_remove_handle(Multi, Easy);
  curl_easy_cleanup(Easy);
  curl_slist_free_all(Headers);
}

void HttpClient::Transfer::AddHeader(const std::string& name, const std::string& value) {
  std::string line = name + ": " + value;
  std::erase_if(line, [](char c) { return c == '\r' || c == '\n'; });  // a line break would begin another header
  Headers = curl_slist_append(Headers, line.c_str());
}

size_t HttpClient::Transfer::Receive(const char* data, size_t, size_t size, Transfer* transfer) {
  std::string& body = transfer->Call->Body;
  // The body never exceeds the limit, so the subtraction can't wrap round. With a limit of 100 and
  // 90 bytes received, a chunk of 10 fits and one of 11 does not. Taking fewer bytes than offered
  // makes libcurl end the transfer with an error.
  if (size > transfer->MaxAnswerSize - body.size()) {
    transfer->Call->Error = HttpError::TooLarge;
    return 0;
  }
  body.append(data, size);
  return size;
}

int HttpClient::Transfer::Progress(Transfer* transfer, curl_off_t answerSize, curl_off_t received, curl_off_t bodySize, curl_off_t sent) {
  // A size of 0 means that it is unknown, so the progress keeps its last value.
  if (bodySize > 0) transfer->Call->UploadProgress = static_cast<float>(sent) / bodySize;
  if (answerSize > 0) transfer->Call->DownloadProgress = static_cast<float>(received) / answerSize;
  return 0;
}

int HttpClient::Transfer::Leave(Transfer* transfer, char*, char*, int, int) {
  // An exception must not travel through libcurl's C code, so it becomes an abort here and the
  // call ends with HttpError::Other.
  try {
    transfer->OnLeaving();
    return CURL_PREREQFUNC_OK;
  } catch (const std::exception& error) {
    Console::Error(std::string("A request stays on this device: ") + error.what());
    return CURL_PREREQFUNC_ABORT;
  }
}

void HttpClient::Transfer::Finish(CURLcode result) {
  long sentBytes = 0, status = 0;
  curl_easy_getinfo(Easy, CURLINFO_REQUEST_SIZE, &sentBytes);
  curl_easy_getinfo(Easy, CURLINFO_RESPONSE_CODE, &status);
  Call->WasSent = sentBytes > 0;
  Call->Status = static_cast<int>(status);
  // The -1 picks the last request, so after redirects only the final response's headers are kept.
  // If a name occurs twice, in whatever case, the later value wins.
  for (curl_header* header = nullptr; (header = curl_easy_nextheader(Easy, CURLH_HEADER, -1, header));) {
    Call->Headers[header->name] = header->value;
  }
  if (result != CURLE_OK) {
    // An error set earlier, such as TooLarge or Cancelled, is more exact than what the result code
    // tells.
    if (Call->Error == HttpError::None) Call->Error = KindOf(result);
    Call->ErrorText = *ErrorText ? ErrorText : curl_easy_strerror(result);
    Call->Body.clear();
  }
  Call->isDone = true;
}

HttpClient::HttpClient() : multi(curl_multi_init(), [](void* handle) { curl_multi_cleanup(handle); }) {}
HttpClient::~HttpClient() = default;

Ptr<const HttpCall> HttpClient::Send(HttpRequest request, Callback onDone) {
  // This only registers the transfer; no callback can run before the caller has the call in hand.
  transfers.push_back(std::make_unique<Transfer>(multi.get(), std::move(request), std::move(onDone)));
  return transfers.back()->Call;
}

void HttpClient::Cancel(const Ptr<const HttpCall>& call) {
  // A call that is already done has no transfer here any more, so cancelling it does nothing.
  std::erase_if(transfers, [&](const auto& transfer) { return transfer->Call == call; });
}

void HttpClient::Poll() {
  int count = 0;
  curl_multi_perform(multi.get(), &count);
  while (const CURLMsg* message = curl_multi_info_read(multi.get(), &count)) {
    const auto place = std::ranges::find(transfers, message->easy_handle, &Transfer::Easy);
    // The transfer leaves the list before its callback runs, because the callback may call Send or
    // Cancel and so change the list. It lives until the end of this round, which keeps the handle
    // and the message valid for Finish. Each handle known to libcurl has its transfer in the list,
    // so the search succeeds.
    const std::unique_ptr<Transfer> transfer = std::move(*place);
    transfers.erase(place);
    transfer->Finish(message->data.result);
    if (transfer->OnDone) transfer->OnDone(*transfer->Call);
  }
}

}  // namespace vantor::engine
