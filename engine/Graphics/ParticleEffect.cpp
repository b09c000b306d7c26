/*
 * Reads particle effects from their XML files on first request and keeps them in a map, so that
 * all users of a name share one object.
 */
#include "engine/Graphics/ParticleEffect.h"

#include "engine/Core/XmlFile.h"

namespace vantor::engine {

static Ptr<const ParticleEffect> ReadEffect(const std::string& name) {
  XmlFile file("effects/" + name + ".xml");
  auto effect = New<ParticleEffect>();
  file.Fill(file.GetRoot(), *effect);
  // With a duration of 0, a looping effect would burst again at every step.
  if (effect->Duration <= 0) file.Fail(file.GetRoot(), "an effect lasts some time");
  for (auto element : file.GetRoot().children("emitter")) {
    auto emitter = New<ParticleEmitter>();
    file.Fill(element, *emitter);
    // ParticleCloud interpolates within these lists and needs at least one entry in each.
    if (emitter->Growth.empty() || emitter->Colours.empty()) file.Fail(element, "Growth and Colours need a value");
    effect->Emitters.push_back(emitter);
  }
  return effect;
}

Ptr<const ParticleEffect> ParticleEffect::Get(const std::string& name) {
  static std::map<std::string, Ptr<const ParticleEffect>> effects;
  auto found = effects.find(name);
  // The right side is evaluated first, so a failed read leaves no empty entry behind.
  return found != effects.end() ? found->second : effects[name] = ReadEffect(name);
}

}  // namespace vantor::engine
