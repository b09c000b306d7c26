/*
 * Creates the GPU side of named pictures on demand and keeps it until a picture is removed. On a
 * name's first use, Find picks the Load overload for its kind: icons keep their glyphs, models are
 * drawn by the scene painter and copied, files and raw pixels go through Upload. StartFrame drops
 * textures of removed pictures, so references from Find hold only until its next call.
 */
#include "engine/Presentation/PictureStore.h"

#include <Ogre.h>

#include "engine/Core/Console.h"
#include "engine/Core/Errors.h"
#include "engine/Graphics/ImageHeader.h"

namespace vantor::engine {
namespace {

// A small scene with only the model, scaled to fill the picture.
Frame Portrait(const ModelPicture& picture) {
  constexpr float FieldOfView = 24, Margin = 1.04f;
  const Bounds& bounds = picture.Mesh->Bounds;
  // A model over one and a half times as long as wide is turned further to show its side: 2 wide
  // and 4 long gives 58 degrees.
  bool isLong = bounds.Size().z > bounds.Size().x * 1.5f;
  float yaw = glm::radians(picture.Yaw.value_or(isLong ? 58 : 28)), pitch = glm::radians(picture.Pitch);
  glm::vec3 towardsCamera(std::sin(yaw) * std::cos(pitch), std::sin(pitch), std::cos(yaw) * std::cos(pitch));
  glm::quat rotation = glm::quatLookAtLH(-towardsCamera, glm::vec3(0, 1, 0));

  glm::vec3 low(FLT_MAX), high(-FLT_MAX);  // the model's bounds in camera space
  for (const MeshVertex& vertex : picture.Mesh->Vertices) {
    glm::vec3 point = glm::conjugate(rotation) * vertex.Position;
    low = glm::min(low, point);
    high = glm::max(high, point);
  }
  glm::vec3 centre = (low + high) / 2.f;
  float distance = 0, depth = glm::length(bounds.Size());
  for (const MeshVertex& vertex : picture.Mesh->Vertices) {
    glm::vec3 point = glm::conjugate(rotation) * vertex.Position - centre;
    // The least distance at which this vertex fits. Camera space z points away from the camera, so
    // nearer vertices need more: one that is 1 off the centre at z = -0.5 needs 1.04 / tan(12°) +
    // 0.5, about 5.4.
    distance =
        std::max(distance, std::max(std::abs(point.x), std::abs(point.y)) * Margin / std::tan(glm::radians(FieldOfView / 2)) - point.z);
  }

  Frame frame;
  frame.Cameras = {{.Position = rotation * centre + towardsCamera * distance,
                    .Rotation = rotation,
                    .FieldOfView = FieldOfView,
                    .Near = distance / 20,
                    .Far = distance + depth,
                    .ClearColour = glm::vec4(0)}};
  frame.Models = {{.Mesh = picture.Mesh}};
  // The direction is given in camera space, so models are lit from the same side whatever their
  // yaw and pitch.
  frame.Light = {.SunDirection = rotation * glm::vec3(.45f, -.8f, .6f),
                 .SunColour = {.62f, .56f, .45f},
                 .SkyColour = {.66f, .68f, .76f},
                 .Shadows = false,
                 .FogEnd = 0};
  return frame;
}

}  // namespace

static Ogre::TexturePtr MakeTexture(glm::uvec2 size) {
  // Ogre refuses a second texture of the same name, so all stores share this counter.
  static int count = 0;
  return Ogre::TextureManager::getSingleton().createManual("picture/" + std::to_string(count++), Ogre::RGN_DEFAULT, Ogre::TEX_TYPE_2D,
                                                           size.x, size.y, 0, Ogre::PF_BYTE_RGBA);
}

PictureStore::~PictureStore() {
  for (const auto& [name, entry] : entries) Release(entry);
}

void PictureStore::Release(const Entry& entry) {
  // The texture manager holds its own reference, so dropping the entry alone would not free the
  // texture.
  if (entry.Texture) Ogre::TextureManager::getSingleton().remove(entry.Texture);
}

void PictureStore::StartFrame() {
  const int removals = Pictures::GetRemovalCount();
  if (std::exchange(knownRemovals, removals) == removals) return;
  std::erase_if(entries, [](const auto& known) {
    const auto& [name, entry] = known;
    if (!entry.Texture || Pictures::Exists(name)) return false;
    Release(entry);
    return true;
  });
}

const PictureStore::Entry& PictureStore::Find(const std::string& name) {
  auto [found, isNew] = entries.try_emplace(name);
  if (isNew) found->second = std::visit([this](const auto& picture) { return Load(picture); }, Pictures::Find(name));
  return found->second;
}

PictureStore::Entry PictureStore::Load(const ModelPicture& model) {
  constexpr int Samples = 4;
  const glm::ivec2 size(model.Size);
  // The canvas is reused for models of the same size, so each picture needs its own copy.
  if (!studio || studio->Size() != size) studio = std::make_unique<Canvas>(size, Samples);
  painter.Draw(Portrait(model), *studio);
  const auto texture = MakeTexture(size);
  texture->getBuffer()->blit(studio->Texture()->getBuffer());
  return {{}, texture};
}

PictureStore::Entry PictureStore::Load(const ImagePicture& picture) {
  Ogre::Image image;
  try {
    const auto file = Ogre::Root::openFileStream(picture.File.string());
    const auto header = ImageHeader::Read(file->getAsString());
    if (!header) throw FormatError("it is no PNG or JPEG of a reasonable size");
    // Reading the header consumed the stream, so decoding must start over.
    file->seek(0);
    image.load(file, header->Kind);
  } catch (const std::exception& error) {
    // The placeholder is stored under the picture's name, so the warning does not return each
    // frame.
    Console::Warn("Cannot read the picture " + picture.File.string() + ": " + error.what());
    return Load(Pictures::MakePlaceholder());
  }
  return Upload(image);
}

PictureStore::Entry PictureStore::Load(const PixelPicture& picture) {
  Ogre::Image image;
  // Ogre wants writable pixels and does not copy them, so this copy must live until Upload is
  // done.
  std::vector<uint8_t> bytes = picture.Bytes;
  image.loadDynamicImage(bytes.data(), picture.Size.x, picture.Size.y, Ogre::PF_BYTE_RGBA);
  return Upload(image);
}

// Premultiplies by alpha, as for everything that is drawn.
PictureStore::Entry PictureStore::Upload(Ogre::Image& image) {
  std::vector<uint8_t> bytes(size_t(image.getWidth()) * image.getHeight() * 4);
  Ogre::PixelBox pixels(image.getWidth(), image.getHeight(), 1, Ogre::PF_BYTE_RGBA, bytes.data());
  Ogre::PixelUtil::bulkPixelConversion(image.getPixelBox(), pixels);
  for (size_t i = 0; i < bytes.size(); ++i) {
    // i | 3 is the index of the pixel's alpha, such as 7 for 4, 5 and 6. A colour of 200 at alpha
    // 128 becomes 200 * 128 / 255 = 100.
    if (i % 4 != 3) bytes[i] = bytes[i] * bytes[i | 3] / 255;
  }
  const auto texture = MakeTexture({pixels.getWidth(), pixels.getHeight()});
  texture->getBuffer()->blitFromMemory(pixels);
  return {{}, texture};
}

}  // namespace vantor::engine
