#pragma once
#include "engine/Binding/BoundPath.h"
#include "engine/Binding/ContextHolder.h"

namespace vantor::engine {

// Ties something in a scene to the context around it. Each time the context changes, and once at the start if that was not before:
// Unbind, Bind, OnChange. On switched-off objects too, so Bind may come before OnWake. Disabling does not unbind.
class Binding : public Behaviour, public IContextFollower {
 public:
  bool BindOnStart = true;

  // The context of the nearest holder. Each "../" before a path leads to the next one above.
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

// Applies what stands at its path. Several paths may be given, parted by commas. "." is the context itself; without a path it does
// nothing, so that templates may leave it open.
class PathBinding : public Binding {
 public:
  std::string Path;
  Ref<PathBinding> Provider;  // a DataProvider whose value takes the place of the path's

  std::vector<std::string> ReferencedPaths() const override;
  FIELDS(PathBinding, BASE(Binding), Path, Provider)

 protected:
  void Bind() override;
  void Unbind() override;
  void OnChange() override;

  virtual void Apply() {}  // only with a context
  void OnSourceChanged();  // what goes wrong on the screen is logged and never reaches who changed the value
  Value GetValue() const { return sources.empty() ? Value() : sources.front()->GetValue(); }
  const std::vector<Ptr<BoundPath>>& GetSources() const { return sources; }

 private:
  void AddSource(Ptr<Object> context, std::string_view path);

  std::vector<Ptr<BoundPath>> sources;
};

}  // namespace vantor::engine
