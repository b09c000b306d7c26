#pragma once
#include "engine/Presentation/ShapePainter.h"

namespace vantor::engine {

// Draws the widgets' shapes over the scene and shows both in the window.
class WidgetPainter {
 public:
  WidgetPainter(GraphicsDevice& device, PictureStore& pictures) : device(device), shapes(brush, pictures) {}

  void Draw(const DrawList& widgets, const Canvas* scene, bool smoothScene);

 private:
  GraphicsDevice& device;
  Brush brush;
  ShapePainter shapes;
  Material plain{"widget"};
  Material smoothing{"scene"};
  Geometry geometry{{{Ogre::VET_FLOAT2, Ogre::VES_POSITION},
                     {Ogre::VET_FLOAT2, Ogre::VES_TEXTURE_COORDINATES},
                     {Ogre::VET_UBYTE4_NORM, Ogre::VES_COLOUR}}};
};

}  // namespace vantor::engine
