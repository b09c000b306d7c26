#pragma once
#include <cstddef>
#include <functional>
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "engine/Core/Object.h"
#include "engine/Net/IgnoreCase.h"

namespace vantor::engine {

enum class HttpMethod { Get, Post };
using HttpFields = std::vector<std::pair<std::string, std::string>>;
using HttpHeaders = std::map<std::string, std::string, IgnoreCase>;

struct HttpRequest {
  HttpMethod Method = HttpMethod::Get;
  std::string Url;
  HttpFields Headers;
  HttpFields Fields;        // the form of a POST, sent in this order
  std::string ContentType;  // when set, Body is posted in place of a form
  std::string Body;
  // Runs just before the first byte leaves this device, over a new connection, so that it really does. If it throws, nothing leaves.
  std::function<void()> OnLeaving;
  double TimeOut = 90;              // seconds for the whole exchange; 0 means no limit
  size_t MaxAnswerSize = 64 << 20;  // in bytes, after decompression
};

enum class HttpError {
  None,          // a response arrived, whatever its status
  NoConnection,  // the host is unreachable or the connection broke
  TimedOut,
  Cancelled,
  TooLarge,
  Other,
};

// A pending request and, later, its response. A routine can wait for it: co_await call;
class HttpCall : public Object {
 public:
  bool IsDone() const { return isDone; }

  HttpError Error = HttpError::None;
  std::string ErrorText;  // empty without an error
  bool WasSent = false;   // otherwise no server knows of it
  int Status = 0;         // 0 if no answer arrived
  HttpHeaders Headers;
  std::string Body;          // decompressed; empty after an error
  float UploadProgress = 0;  // 0 to 1; 0 while the length is unknown
  float DownloadProgress = 0;

 private:
  friend class HttpClient;
  bool isDone = false;
};

}  // namespace vantor::engine
