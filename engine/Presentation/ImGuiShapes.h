#pragma once
#include <glm/glm.hpp>

// Implicit conversions between Dear ImGui's vectors and ours.
#define IM_VEC2_CLASS_EXTRA                                  \
  ImVec2(const glm::vec2& point) : x(point.x), y(point.y) {} \
  operator glm::vec2() const { return {x, y}; }

#include <imgui.h>
#include <imgui_internal.h>
