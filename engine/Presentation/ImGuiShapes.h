#pragma once
#include <glm/glm.hpp>

// Dear ImGui's points and ours turn into each other.
#define IM_VEC2_CLASS_EXTRA                                  \
  ImVec2(const glm::vec2& point) : x(point.x), y(point.y) {} \
  operator glm::vec2() const { return {x, y}; }

#include <imgui.h>
#include <imgui_internal.h>
