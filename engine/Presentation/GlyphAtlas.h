#pragma once
#include <OgreTexture.h>

#include <glm/glm.hpp>
#include <memory>
#include <unordered_map>

#include "engine/Graphics/FontFile.h"
#include "engine/Graphics/Rect.h"

namespace vantor::engine {

// One texture with every letter and icon in the sizes in which they are shown, painted when first needed. It also holds
// what plain shapes are made of: a white spot, and a soft one for shadows.
class GlyphAtlas {
 public:
  // Where something lies in the texture; all is measured in pixels, the place from the pen on the base line.
  struct Glyph {
    glm::vec2 Place{0};
    glm::vec2 Size{0};
    Rect InTexture;
  };

  GlyphAtlas();
  ~GlyphAtlas();

  // The pen may stand between two pixels; small letters are painted for where it stands.
  Glyph Find(const FontFile& font, char32_t letter, float size, float penX = 0);
  const Glyph& White() const { return white; }
  const Glyph& SoftSpot() const { return softSpot; }

  // Between frames: makes room again if the last one ran out of it.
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
