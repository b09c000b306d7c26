/*
 * Sends requests with the HTTP client to a server run by the test and checks what arrives there
 * and what the call reports. Send returns a call at once, and Poll moves the calls on and runs
 * their callbacks, so a test has to keep polling until IsDone. Exchange does this for a single
 * request. The server answers through handlers set with On, or misbehaves as told with Break. The
 * later tests look at callbacks: before a request leaves, several at once, and ones that throw.
 */
#include <chrono>

#include "engine/Net/HttpClient.h"
#include "tests/Support/HttpServer.h"

namespace vantor::test {
namespace {

using engine::HttpCall;
using engine::HttpError;
using engine::HttpMethod;
using engine::HttpRequest;
using testing::ElementsAre;
using testing::Pair;

class HttpClientTest : public testing::Test {
 protected:
  using Call = Ptr<const HttpCall>;

  // Waits as long as the call takes, so a request to a silent server needs a TimeOut or a Cancel.
  void PollUntilDone(const Call& call) {
    while (!call->IsDone()) {
      client.Poll();
      std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
  }

  Call Exchange(HttpRequest request) {
    Call call = client.Send(std::move(request));
    PollUntilDone(call);
    return call;
  }

  // Declared before the client and therefore destroyed after it, so the server outlives the
  // client's open connections.
  HttpServer server;
  engine::HttpClient client;
};

TEST_F(HttpClientTest, PostsAFormInOrderAndReadsTheAnswer) {
  HttpServer::Request seen;
  server.On("POST /v1/do", [&](const HttpServer::Request& request) {
    seen = request;
    // The length is given because the text has a zero byte inside, where a plain literal would
    // end. The odd case of DATE is there for the lookup of "Date" below.
    return HttpServer::Answer{.Status = 503, .Body = std::string("a\0b", 3), .Headers = {{"DATE", "today"}}};
  });

  // The line break in the header value must vanish, or the rest would arrive as a header of its
  // own. The fields hold characters with a meaning in forms, such as & and +, plus an empty value,
  // and must keep their order.
  const Call call = Exchange({.Method = HttpMethod::Post,
                              .Url = server.Url("/v1/do?x=1%202"),
                              .Headers = {{"Authorization", "Basic abc\r\nEvil: 1"}},
                              .Fields = {{"z", "1&2=3 +%"}, {"a", "Größe\n"}, {"empty", ""}}});

  EXPECT_THAT(seen.Query, ElementsAre(Pair("x", "1 2")));
  EXPECT_THAT(seen.Fields, ElementsAre(Pair("z", "1&2=3 +%"), Pair("a", "Größe\n"), Pair("empty", "")));
  EXPECT_EQ(seen.Headers["authorization"], "Basic abcEvil: 1");
  EXPECT_FALSE(seen.Headers.contains("Evil"));
  EXPECT_FALSE(seen.Headers.contains("Accept-Encoding"));
  // Error tells whether an answer came through, not what it says: a 503 is still None.
  EXPECT_EQ(call->Error, HttpError::None);
  EXPECT_EQ(call->Status, 503);
  EXPECT_EQ(call->Headers.at("Date"), "today");
  EXPECT_EQ(call->Body, std::string("a\0b", 3));
}

TEST_F(HttpClientTest, PostsARawBodyAndInflatesTheAnswer) {
  server.On("POST /echo", [](const HttpServer::Request& request) {
    return HttpServer::Answer{.Body = request.Headers.at("Content-Type") + request.Body, .Headers = {}};
  });
  const std::string body(300000, 'x');

  const Call call = Exchange({.Method = HttpMethod::Post,
                              .Url = server.Url("/echo"),
                              .Headers = {{"Accept-Encoding", "gzip"}},
                              .ContentType = "text/plain",
                              .Body = body});

  EXPECT_EQ(call->Body, "text/plain" + body);
  // The body is already inflated although the header still names gzip.
  EXPECT_EQ(call->Headers.at("CONTENT-ENCODING"), "gzip");
  EXPECT_EQ(call->UploadProgress, 1);
  EXPECT_EQ(call->DownloadProgress, 1);
}

TEST_F(HttpClientTest, TellsHowARequestFailed) {
  const std::string text(100000, 'x');
  server.On("GET /", [&](const HttpServer::Request&) { return HttpServer::Answer{.Body = text}; });
  // This server is gone at the end of the line, which leaves an address where nobody listens.
  const std::string gone = HttpServer().Url();

  struct Case {
    const char* Name;
    std::optional<HttpServer::Fault> Fault;
    HttpRequest Request;
    HttpError Error;
  };
  // The answer has 100000 bytes, so a limit of 99999 is too small and 100000 just fits. The limit
  // holds for the inflated size too: so many equal letters are tiny when packed, yet must be
  // refused.
  const Case cases[] = {
      {"silence", HttpServer::Fault::Silence, {.Url = server.Url(), .TimeOut = 0.05}, HttpError::TimedOut},
      {"cut line", HttpServer::Fault::Cut, {.Url = server.Url()}, HttpError::NoConnection},
      {"half an answer", HttpServer::Fault::Half, {.Url = server.Url()}, HttpError::NoConnection},
      {"damaged answer", HttpServer::Fault::Damage, {.Url = server.Url()}, HttpError::Other},
      {"nobody there", {}, {.Url = gone}, HttpError::NoConnection},
      {"too large", {}, {.Url = server.Url(), .MaxAnswerSize = text.size() - 1}, HttpError::TooLarge},
      {"too large when inflated",
       {},
       {.Url = server.Url(), .Headers = {{"Accept-Encoding", "gzip"}}, .MaxAnswerSize = text.size() - 1},
       HttpError::TooLarge},
      {"other protocol", {}, {.Url = "file:///etc/hostname"}, HttpError::Other},
      {"no address", {}, {.Url = ""}, HttpError::Other},
      {"just fits", {}, {.Url = server.Url(), .MaxAnswerSize = text.size()}, HttpError::None},
  };
  for (const Case& each : cases) {
    SCOPED_TRACE(each.Name);
    // Set right before its own request. The later cases without a fault expect a working server
    // again.
    if (each.Fault) server.Break("GET /", *each.Fault);
    const Call call = Exchange(each.Request);
    EXPECT_EQ(call->Error, each.Error) << call->ErrorText;
    EXPECT_EQ(call->ErrorText.empty(), each.Error == HttpError::None);
    // True for requests that reached the server, even if the answer failed; false for the dead
    // address, the other protocol and the empty one.
    EXPECT_EQ(call->WasSent, each.Request.Url.starts_with(server.Url()));
    EXPECT_EQ(call->Body.empty(), each.Error != HttpError::None);
  }
}

TEST_F(HttpClientTest, TellsWhenARequestLeavesAndLetsItBeHeldBack) {
  std::string happened;
  server.On("GET /", [&](const HttpServer::Request&) {
    happened += "arrived ";
    return HttpServer::Answer{};
  });
  const auto leave = [&] { happened += "leaves "; };
  // An exception from OnLeaving holds the request back, so the server's handler must not run.
  const auto refuse = [&] { throw std::runtime_error("The disk is full."); };
  const std::string gone = HttpServer().Url();
  EXPECT_FALSE(Exchange({.Url = gone, .OnLeaving = leave})->WasSent);
  EXPECT_FALSE(Exchange({.Url = server.Url(), .OnLeaving = refuse})->WasSent);
  // Still empty: without a connection OnLeaving is not called, and the refused request did not
  // arrive.
  EXPECT_EQ(happened, "");
  EXPECT_TRUE(Exchange({.Url = server.Url(), .OnLeaving = leave})->WasSent);
  EXPECT_EQ(happened, "leaves arrived ");
}

TEST_F(HttpClientTest, RequestsRunSideBySideAndCallbacksMayStartAndCancelOthers) {
  server.On("GET /fast", [](const HttpServer::Request&) { return HttpServer::Answer{.Body = "fast"}; });
  // This call would not end by itself, so it is surely still open when the fast one is answered.
  server.Break("GET /silent", HttpServer::Fault::Silence);
  bool silentAnswered = false;
  Call next;

  const Call silent = client.Send({.Url = server.Url("/silent")}, [&](const HttpCall&) { silentAnswered = true; });
  const Call fast = client.Send({.Url = server.Url("/fast")}, [&](const HttpCall& call) {
    EXPECT_EQ(call.Body, "fast");
    EXPECT_FALSE(silent->IsDone());
    // Starting and cancelling from inside a callback happens in the middle of Poll, which must
    // cope with its set of calls changing.
    next = client.Send({.Url = server.Url("/fast")});
    client.Cancel(silent);
  });
  // Send does not finish a call by itself; that takes a Poll.
  EXPECT_FALSE(fast->IsDone());
  PollUntilDone(fast);
  ASSERT_TRUE(next);
  PollUntilDone(next);

  EXPECT_EQ(next->Body, "fast");
  EXPECT_TRUE(silent->IsDone());
  EXPECT_EQ(silent->Error, HttpError::Cancelled);
  EXPECT_FALSE(silent->ErrorText.empty());
  // A cancelled call is done and has an error, but its callback is not run.
  EXPECT_FALSE(silentAnswered);
}

TEST_F(HttpClientTest, AFailingCallbackKeepsNoOtherFromRunning) {
  int answered = 0;
  int thrown = 0;
  for (int i = 0; i < 3; ++i) {
    client.Send({.Url = server.Url()}, [&](const HttpCall&) {
      ++answered;
      throw std::runtime_error("callback");
    });
  }
  // An exception from a callback comes out of Poll. If one Poll ran two failing callbacks, it
  // could pass on just one exception and thrown would stay below 3.
  while (answered < 3) {
    try {
      client.Poll();
    } catch (const std::runtime_error&) {
      ++thrown;
    }
  }
  EXPECT_EQ(thrown, 3);
}

}  // namespace
}  // namespace vantor::test
