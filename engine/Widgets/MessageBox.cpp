/*
 * Shows a message by binding a new context to an instantiated object, and runs the callback when
 * it is closed.
 */
#include "engine/Widgets/MessageBox.h"

#include "engine/Binding/ContextHolder.h"
#include "engine/Scene/World.h"

namespace vantor::engine {

void MessageBox::Show(const std::string& title, const std::string& text, std::function<void()> closed) {
  const auto box = New<MessageBox>();
  box->Title = title;
  box->Text = text;
  box->closed = std::move(closed);
  const auto object = World::Instantiate("widgets/MessageBox");
  box->shown = object;
  World::KeepAlive(object);
  object->GetOrAdd<ContextHolder>()->SetContext(box);
}

void MessageBox::OnClose() {
  if (!shown) return;
  shown->Destroy();
  // Cleared before the callback, so that a second OnClose does nothing.
  shown = nullptr;
  if (closed) closed();
}

}  // namespace vantor::engine
