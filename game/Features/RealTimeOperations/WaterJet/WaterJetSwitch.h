#pragma once

namespace vantor::realtimeoperations {

class GeometryProvider;

// Turns a water jet on and off. Repeating the last call does nothing, so a running jet doesn't build up again.
class WaterJetSwitch {
 public:
  void Start(GeometryProvider& jet);
  void Stop(GeometryProvider& jet);
  bool IsStarted() const { return started; }

 private:
  bool started = false;
};

}  // namespace vantor::realtimeoperations
