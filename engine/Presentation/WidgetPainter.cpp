#include "engine/Presentation/WidgetPainter.h"

#include <Ogre.h>

namespace vantor::engine {

void WidgetPainter::Draw(const DrawList& widgets, const Canvas* scene, bool smoothScene) {
  glm::vec2 size(device.Screen().getWidth(), device.Screen().getHeight());
  brush.Start(size);
  if (scene) brush.List.AddImage(Brush::IdOf(*scene->Texture()), glm::vec2(0), size);
  shapes.Paint(widgets);

  const ImDrawList& list = brush.List;
  geometry.SetVertices(std::span<const ImDrawVert>(list.VtxBuffer.begin(), list.VtxBuffer.end()));
  geometry.SetIndices(std::span<const ImDrawIdx>(list.IdxBuffer.begin(), list.IdxBuffer.end()));
  for (Material* material : {&plain, &smoothing}) material->Set("pixel", 2.f / size);
  if (scene) smoothing.Set("texel", 1.f / glm::vec2(scene->Size()));

  device.SetTarget(device.Screen());
  device.Clear({0, 0, 0, 1});
  for (const ImDrawCmd& command : list.CmdBuffer) {
    if (command.ElemCount == 0) continue;
    const bool isSmoothed = smoothScene && scene && command.TextureId == Brush::IdOf(*scene->Texture());
    Material& material = isSmoothed ? smoothing : plain;
    material.SetTexture(Brush::TextureOf(command.TextureId));
    geometry.SetRange(command.IdxOffset, command.ElemCount, command.VtxOffset);
    device.SetClip({{command.ClipRect.x, command.ClipRect.y}, {command.ClipRect.z, command.ClipRect.w}});
    device.Draw(geometry, material);
  }
  device.EndClip();
  device.Screen().swapBuffers();
}

}  // namespace vantor::engine
