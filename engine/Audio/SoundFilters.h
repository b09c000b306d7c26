#pragma once
#include <array>
#include <cstddef>
#include <vector>

namespace vantor::engine {

// Each step yields all three outputs; the frequency may change while the filter runs.
class Filter {
 public:
  void Tune(float frequency, float resonance, float sampleRate);
  void Step(float input);

  float Low = 0, Band = 0, High = 0;

 private:
  float damping = 1, a1 = 0, a2 = 0, a3 = 0, first = 0, second = 0;
};

class Delay {
 public:
  explicit Delay(size_t length) : line(length < 1 ? 1 : length) {}

  float Read() const { return line[place]; }
  void Write(float value) {
    line[place] = value;
    place = (place + 1) % line.size();
  }

 private:
  std::vector<float> line;
  size_t place = 0;
};

// Room reverb: four parallel damped echoes, diffused by two more.
class RoomEffect {
 public:
  RoomEffect(float seconds, float sampleRate, int spread);
  float Step(float input);

 private:
  struct Comb {
    Delay Line;
    float Feedback, Damped = 0;
  };

  std::vector<Comb> combs;
  std::array<Delay, 2> blurs;
};

}  // namespace vantor::engine
