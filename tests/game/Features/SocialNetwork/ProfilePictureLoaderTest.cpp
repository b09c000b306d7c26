#include <gtest/gtest.h>

#include <thread>

#include "engine/Graphics/Pictures.h"
#include "game/Features/SocialNetwork/Utils/ProfilePictureLoader.h"
#include "tests/Support/HttpServer.h"

namespace vantor::test {

// A PNG's header, followed by nothing.
static std::string PngOf(uint8_t width, uint8_t height256) {
  return std::string("\x89PNG\r\n\x1a\n\0\0\0\rIHDR\0\0\0", 19) + char(width) + std::string(2, '\0') + char(height256) +
         std::string("\0\b\2\0\0\0", 6) + std::string(16, '\0');
}

TEST(ProfilePictureLoaderTest, OnlyDownloadedImagesBecomePicturesAndTheyEndWithTheLoader) {
  HttpServer server(HttpServer::Mode::ByHand);
  int requests = 0;
  const auto serve = [&](const std::string& path, int status, const std::string& body) {
    server.On("GET " + path, [=, &requests](const auto&) {
      ++requests;
      return HttpServer::Answer{.Status = status, .Body = body};
    });
    return server.Url(path);
  };
  std::vector<std::string> pictures;
  {
    socialnetwork::ProfilePictureLoader loader;
    const auto keep = [&](const std::string& picture) { pictures.push_back(picture); };
    for (const auto& address : {serve("/gone", 404, "\x89PNG"), serve("/page", 200, "<html>"), serve("/empty", 200, "\x89PNG"),
                                serve("/huge", 200, PngOf(1, 9)), std::string("file:///etc/passwd")})
      loader.Load(address, keep);
    const auto pollUntil = [&](const auto& isDone) {
      for (int tries = 0; tries < 5000 && !isDone(); ++tries) {
        server.Poll();
        loader.Poll();
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
      }
    };
    pollUntil([&] { return requests == 4; });
    loader.Load(serve("/portrait", 200, PngOf(1, 8)), keep);
    pollUntil([&] { return !pictures.empty(); });
    ASSERT_EQ(pictures.size(), 1u);
    EXPECT_TRUE(Pictures::Exists(pictures[0]));
  }
  EXPECT_FALSE(Pictures::Exists(pictures[0]));
}

}  // namespace vantor::test
