#pragma once
#include <OgreTexture.h>

#include <glm/glm.hpp>
#include <memory>
#include <unordered_map>

#include "engine/Graphics/FontFile.h"
#include "engine/Graphics/Rect.h"

namespace vantor::engine {

// One texture with every letter and icon at the sizes in use, rasterised on demand. It also holds a white spot for plain shapes and a soft
// one for shadows.
class GlyphAtlas {
 public:
  // A glyph's place in the texture and its offset from the pen on the baseline, all in pixels.
  struct Glyph {
    glm::vec2 Place{0};
    glm::vec2 Size{0};
    Rect InTexture;
  };

  GlyphAtlas();
  ~GlyphAtlas();

  // Small glyphs are rasterised for the pen's sub-pixel position.
  Glyph Find(const FontFile& font, char32_t letter, float size, float penX = 0);
  const Glyph& White() const { return white; }
  const Glyph& SoftSpot() const { return softSpot; }

  // Call between frames: frees space if the atlas filled up in the last frame.
  void StartFrame();

  const Ogre::TexturePtr& Texture() const { return texture; }

 private:
  struct Packer;
  struct Key {
    const FontFile* Font;
    char32_t Letter;
    int Size;
    int Shift;
    bool operator==(const Key&) const = default;
  };
  struct Hash {
    size_t operator()(const Key& key) const;
  };

  void Clear();
  Glyph Add(const GlyphBitmap& bitmap);

  Ogre::TexturePtr texture;
  std::unique_ptr<Packer> packer;
  std::unordered_map<Key, Glyph, Hash> glyphs;
  Glyph white, softSpot;
  bool isFull = false;
};

}  // namespace vantor::engine
