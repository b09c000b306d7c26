#pragma once
#include "engine/Binding/BoundPath.h"
#include "engine/Binding/ContextHolder.h"

namespace vantor::engine {

// Connects something in a scene to the enclosing context. Unbind, Bind and OnChange run whenever the context changes, or once at the start
// if it has not been set by then. This also happens on inactive objects, so Bind may come before OnWake. Disabling does not unbind.
class Binding : public Behaviour, public IContextFollower {
 public:
  bool BindOnStart = true;

  // The context of the nearest holder. Each leading "../" in the path goes up one holder.
  Ptr<Context> FindContext(std::string_view path = "") const;
  virtual std::vector<std::string> ReferencedPaths() const { return {}; }

  void OnContextChanged() override;
  void OnStart() override;
  void OnDestroy() override { Unbind(); }
  FIELDS(Binding, BASE(Behaviour), BindOnStart)

 protected:
  virtual void Bind() {}
  virtual void Unbind() {}
  virtual void OnChange() {}

 private:
  bool isBound = false;
};

// Applies the value at a path, or at several comma-separated paths. "." is the context itself. An empty path does nothing, so templates may
// leave it unset.
class PathBinding : public Binding {
 public:
  std::string Path;
  Ref<PathBinding> Provider;  // a DataProvider whose value is used instead of the path's

  std::vector<std::string> ReferencedPaths() const override;
  FIELDS(PathBinding, BASE(Binding), Path, Provider)

 protected:
  void Bind() override;
  void Unbind() override;
  void OnChange() override;

  virtual void Apply() {}  // only called while there is a context
  void OnSourceChanged();  // errors are logged here and never reach the code that changed the value
  Value GetValue() const { return sources.empty() ? Value() : sources.front()->GetValue(); }
  const std::vector<Ptr<BoundPath>>& GetSources() const { return sources; }

 private:
  void AddSource(Ptr<Object> context, std::string_view path);

  std::vector<Ptr<BoundPath>> sources;
};

}  // namespace vantor::engine
