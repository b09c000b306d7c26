/*
 * Fetches portraits over HTTP, keeps each in a temporary file and registers it in Pictures under
 * the file's name, which the callback receives. Poll must be called regularly while downloads run.
 * The files and their registrations last as long as the loader.
 */
#include "game/Features/SocialNetwork/Utils/ProfilePictureLoader.h"

#include <unistd.h>

#include <fstream>

#include "engine/Graphics/ImageHeader.h"
#include "engine/Graphics/Pictures.h"
#include "game/Core/Logging/LogFactory.h"

namespace vantor::socialnetwork {

static constexpr size_t largestPortrait = 2 << 20;  // bytes

ProfilePictureLoader::~ProfilePictureLoader() {
  std::error_code ignored;
  for (const auto& file : files) {
    Pictures::Remove(file.filename());
    std::filesystem::remove(file, ignored);
  }
}

void ProfilePictureLoader::Load(const std::string& address, OnLoaded onLoaded) {
  if (!address.starts_with("https://") && !address.starts_with("http://")) {
    if (Pictures::Exists(address)) onLoaded(address);
    return;
  }
  if (!http) http.emplace();
  http->Send({.Url = address, .MaxAnswerSize = largestPortrait}, [this, onLoaded = std::move(onLoaded)](const HttpCall& call) {
    // Only a 200 answer whose body has a readable image header is kept, so an error page never
    // becomes a picture.
    const auto picture = call.Status == 200 && ImageHeader::Read(call.Body) ? Keep(call.Body) : std::nullopt;
    if (!picture) return Logger<ProfilePictureLoader>().LogInfo("A profile picture could not be loaded. {0}", call.ErrorText);
    onLoaded(*picture);
  });
}

void ProfilePictureLoader::Poll() {
  if (http) http->Poll();
}

std::optional<std::string> ProfilePictureLoader::Keep(const std::string& image) {
  std::string path = std::filesystem::temp_directory_path() / "vantor-portrait-XXXXXX";
  const int descriptor = mkstemp(path.data());
  if (descriptor < 0) return std::nullopt;
  close(descriptor);

  // Listed before it is written, so that the destructor removes the file even if writing fails.
  const auto& file = files.emplace_back(path);
  // The temporary stream closes at the end of this condition, before Pictures is given the path.
  if (!(std::ofstream(file, std::ios::binary) << image)) return std::nullopt;
  Pictures::Add(file.filename(), ImagePicture{file});
  return file.filename();
}

}  // namespace vantor::socialnetwork
