/*
 * Connects scene behaviours to the contexts above them. A context change unbinds, binds and then
 * applies the current value; later changes of a source arrive through its delegate and apply
 * again. PathBinding keeps one source per path, in the order of the paths.
 */
#include "engine/Binding/Binding.h"

#include "engine/Core/TextValue.h"

namespace vantor::engine {

constexpr std::string_view above = "../";

Ptr<Context> Binding::FindContext(std::string_view path) const {
  auto holder = ContextHolder::Find(GetObject());
  // Only the leading "../" steps matter here; the rest of the path is left to BoundPath. Running
  // out of holders gives null.
  for (; holder && path.starts_with(above); path.remove_prefix(above.size())) {
    const auto parent = holder->GetObject().GetParent();
    holder = parent ? ContextHolder::Find(*parent) : nullptr;
  }
  return holder ? holder->GetContext() : nullptr;
}

void Binding::OnContextChanged() {
  Unbind();
  Bind();
  OnChange();
  // Keeps OnStart from binding a second time.
  isBound = true;
}

void Binding::OnStart() {
  // The qualified call runs this version even if a derived class overrides it.
  if (BindOnStart && !isBound) Binding::OnContextChanged();
}

std::vector<std::string> PathBinding::ReferencedPaths() const { return Split(Path, ','); }

void PathBinding::Bind() {
  // A provider takes precedence over the path.
  if (Provider) return AddSource(Provider.Lock(), "Value");
  if (Path.empty()) return;
  for (const auto& path : ReferencedPaths()) AddSource(FindContext(path), path);
}

void PathBinding::AddSource(Ptr<Object> context, std::string_view path) {
  const auto whole = path;
  while (path.starts_with(above)) path.remove_prefix(above.size());
  // The path is bound without its "../" steps, as FindContext has already climbed them.
  auto source = New<BoundPath>();
  source->Bind(std::move(context), std::string(path), {this, &PathBinding::OnSourceChanged});
  if (!source->GetFault().empty())
    Console::Error(GetObject().GetPath() + ": " + GetType().Name + " \"" + std::string(whole) + "\": " + source->GetFault());
  // A source with a fault is kept too, so the positions still match the paths.
  sources.push_back(std::move(source));
}

void PathBinding::Unbind() {
  for (const auto& source : sources) source->Unbind();
  sources.clear();
}

void PathBinding::OnSourceChanged() {
  Protect(*this, [&] { OnChange(); });
}

void PathBinding::OnChange() {
  // The first source alone decides whether there is a context.
  if (!sources.empty() && sources.front()->HasContext()) Apply();
}

}  // namespace vantor::engine
