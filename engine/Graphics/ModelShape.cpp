/*
 * Makes the faces of the primitive shapes that models consist of. MakeFaces picks a function by
 * the kind; most of these work in a unit space, scale it by the size and may taper it towards the
 * top. Shapes are centred in x and z and stand on y = 0, while a plain flat one lies at the full
 * height. Corners are ordered so that NormalOf points outwards: convex bodies get this from
 * TurnOutwards, while flat faces and outlines set their own order.
 */
#include "engine/Graphics/ModelShape.h"

#include <algorithm>
#include <cmath>
#include <functional>
#include <glm/gtc/constants.hpp>
#include <map>

#include "engine/Core/Errors.h"

namespace vantor::engine {

using Faces = std::vector<ModelFace>;

// Adds up the cross products of a fan from the first corner, so the length is twice the area of a
// plane face. The sum still has a direction if some corners coincide, as when one edge has shrunk
// to a point.
glm::vec3 NormalOf(const ModelFace& face) {
  glm::vec3 normal{0};
  for (size_t i = 0; i < face.size(); ++i) normal += glm::cross(face[i] - face[0], face[(i + 1) % face.size()] - face[0]);
  return normal;
}

// Scales x and z by a factor that runs from 1 at the foot to TopX and TopZ at the full height.
// With a TopX of 0.5, a point halfway up has its x multiplied by 0.75. The height is a divisor and
// must not be zero.
static glm::vec3 Taper(const ModelShape& shape, glm::vec3 point) {
  float height = point.y / shape.Size.y;
  return {point.x * glm::mix(1.f, shape.TopX, height), point.y, point.z * glm::mix(1.f, shape.TopZ, height)};
}

// Every primitive is convex, so faces can be oriented away from the centroid, whatever the order of their corners.
static Faces TurnOutwards(Faces faces) {
  glm::vec3 middle{0};
  size_t count = 0;
  for (const ModelFace& face : faces)
    for (const glm::vec3& corner : face) {
      middle += corner;
      ++count;
    }
  // Corners shared by several faces count more than once, but a weighted mean still lies inside a
  // convex body, which is all the test below needs.
  middle /= float(count);
  for (ModelFace& face : faces)
    if (glm::dot(NormalOf(face), face[0] - middle) < 0) std::reverse(face.begin(), face.end());
  return faces;
}

// The body between two equal outlines.
static Faces Connect(const ModelFace& lower, const ModelFace& upper) {
  // Both outlines need the same number of corners in the same order, since corners are joined by
  // their index.
  Faces faces{lower, upper};
  for (size_t i = 0; i < lower.size(); ++i) {
    size_t next = (i + 1) % lower.size();
    faces.push_back({lower[i], lower[next], upper[next], upper[i]});
  }
  return faces;
}

static ModelFace Circle(int sides) {
  ModelFace circle;
  for (int i = 0; i < sides; ++i) {
    // The half step turns the circle so that four sides give a square parallel to the axes. The
    // diameter through the corners is 1.
    float angle = (i + .5f) / sides * glm::two_pi<float>();
    circle.push_back({std::cos(angle) / 2, 0, std::sin(angle) / 2});
  }
  return circle;
}

static Faces Box(const ModelShape& shape) {
  // The corner's vertex on the face across one axis; a bevel separates the three faces of a corner.
  auto corner = [&](glm::ivec3 side, int face) {
    glm::vec3 inset{shape.Bevel};
    inset[face] = 0;
    // With a size of 2 x 2 x 2 and a bevel of 0.2, the upper corner at positive x and z lies at
    // (1, 1.8, 0.8) on the x face. The bevel has to stay below half the shortest side, or opposite
    // corners change places.
    return Taper(shape, glm::vec3(side) * (shape.Size / 2.f - inset) + glm::vec3(0, shape.Size.y / 2, 0));
  };
  Faces faces;
  for (int axis = 0; axis < 3; ++axis) {
    int u = (axis + 1) % 3, v = (axis + 2) % 3;
    for (int end : {-1, 1}) {
      auto at = [&](int alongU, int alongV) {
        glm::ivec3 side;
        side[axis] = end;
        side[u] = alongU;
        side[v] = alongV;
        return side;
      };
      faces.push_back({corner(at(-1, -1), axis), corner(at(1, -1), axis), corner(at(1, 1), axis), corner(at(-1, 1), axis)});
      if (shape.Bevel <= 0) continue;
      // Each axis adds just the strips towards the next axis, so the twelve edges are covered
      // once: 3 axes * 2 ends * 2 edges.
      for (int edge : {-1, 1})
        faces.push_back({corner(at(edge, -1), axis), corner(at(edge, -1), u), corner(at(edge, 1), u), corner(at(edge, 1), axis)});
    }
  }
  if (shape.Bevel > 0)
    for (int i = 0; i < 8; ++i) {
      glm::ivec3 side{i & 1 ? 1 : -1, i & 2 ? 1 : -1, i & 4 ? 1 : -1};
      // The small triangle that closes the gap between the three faces at a corner.
      faces.push_back({corner(side, 0), corner(side, 1), corner(side, 2)});
    }
  return TurnOutwards(std::move(faces));
}

// A top face only: ground, markings, signs on a roof.
static Faces Flat(const ModelShape& shape) {
  int sides = shape.Sides ? shape.Sides : 4;
  // The corners of the four-sided circle lie at about 0.354 from the middle in x and z; the square
  // root of 2 brings them to 0.5, so the face fills its size exactly.
  float scale = sides == 4 ? std::sqrt(2.f) : 1;
  ModelFace face = Circle(sides);
  for (glm::vec3& corner : face) corner = corner * shape.Size * scale + glm::vec3(0, shape.Size.y, 0);
  // The circle's own order would face downwards.
  std::reverse(face.begin(), face.end());
  // Colours belong to corners, so a round fade needs a corner in the middle. Slices around the
  // centre supply it; a rectangle fades along z and does without.
  if (!shape.Fades || sides == 4) return {face};
  Faces slices;
  for (size_t i = 0; i < face.size(); ++i) slices.push_back({{0, shape.Size.y, 0}, face[i], face[(i + 1) % face.size()]});
  return slices;
}

// A gable roof along z; with the ridge at its left edge, a wedge.
static Faces Ridge(const ModelShape& shape, float ridge) {
  glm::vec3 half = shape.Size / 2.f;
  // TopZ pulls in the ends of the ridge: at 1 the gables are upright, and at 0 both ends meet in
  // one point.
  ModelFace front{{-half.x, 0, half.z}, {half.x, 0, half.z}, {ridge, shape.Size.y, half.z * shape.TopZ}}, back = front;
  for (glm::vec3& corner : back) corner.z = -corner.z;
  return TurnOutwards(Connect(back, front));
}

// Swaps the unit shape's upward direction with x or z and moves it so that it still rests on y =
// 0. The size is applied afterwards, so its three numbers keep their meaning whatever the axis:
// along x, the point (0, 1, 0) becomes (0.5, 0.5, 0) times the size.
static glm::vec3 PlaceAlongAxis(const ModelShape& shape, glm::vec3 point) {
  if (shape.Axis == 'x') point = {point.y - .5f, point.x + .5f, point.z};
  if (shape.Axis == 'z') point = {point.x, point.z + .5f, point.y - .5f};
  return point * shape.Size;
}

static Faces Cylinder(const ModelShape& shape) {
  ModelFace lower, upper;
  for (const glm::vec3& point : Circle(shape.Sides ? shape.Sides : 10)) {
    lower.push_back(PlaceAlongAxis(shape, point));
    // The taper acts before the shape is laid along its axis, so it narrows the far end and not
    // the upper side.
    upper.push_back(PlaceAlongAxis(shape, {point.x * shape.TopX, 1, point.z * shape.TopZ}));
  }
  return TurnOutwards(Connect(lower, upper));
}

static Faces Cone(const ModelShape& shape) {
  ModelFace foot = Circle(shape.Sides ? shape.Sides : 10);
  for (glm::vec3& point : foot) point = PlaceAlongAxis(shape, point);
  Faces faces{foot};
  for (size_t i = 0; i < foot.size(); ++i) faces.push_back({foot[i], foot[(i + 1) % foot.size()], PlaceAlongAxis(shape, {0, 1, 0})});
  return TurnOutwards(std::move(faces));
}

// An icosahedron; unless it has only one side a corner, each of its faces is divided into four.
static Faces Ball(const ModelShape& shape) {
  const float golden = glm::golden_ratio<float>();
  std::vector<glm::vec3> corners;
  for (int axis = 0; axis < 3; ++axis)
    for (int i = 0; i < 4; ++i) {
      glm::vec3 corner{0};
      corner[(axis + 1) % 3] = i & 1 ? 1 : -1;
      corner[(axis + 2) % 3] = i & 2 ? golden : -golden;
      corners.push_back(glm::normalize(corner));
    }
  auto place = [&](glm::vec3 point) { return Taper(shape, (glm::normalize(point) / 2.f + glm::vec3(0, .5f, 0)) * shape.Size); };
  // On the unit sphere, neighbouring corners are about 1.05 apart and the next ones about 1.70, so
  // 1.1 tells them apart. Three corners that are all neighbours form one of the 20 faces.
  auto near = [](glm::vec3 a, glm::vec3 b) { return glm::distance(a, b) < 1.1f; };
  Faces faces;
  for (size_t i = 0; i < corners.size(); ++i)
    for (size_t j = i + 1; j < corners.size(); ++j)
      for (size_t k = j + 1; k < corners.size(); ++k) {
        glm::vec3 a = corners[i], b = corners[j], c = corners[k];
        if (!near(a, b) || !near(b, c) || !near(a, c)) continue;
        if (shape.Sides == 1) {
          faces.push_back({place(a), place(b), place(c)});
          continue;
        }
        // The sum of two corners points to the middle of their edge, and place normalizes it onto
        // the sphere. Three triangles at the corners and one in the middle make 80 faces in all.
        faces.push_back({place(a), place(a + b), place(a + c)});
        faces.push_back({place(b), place(b + c), place(a + b)});
        faces.push_back({place(c), place(a + c), place(b + c)});
        faces.push_back({place(a + b), place(b + c), place(a + c)});
      }
  return TurnOutwards(std::move(faces));
}

static float Cross(glm::vec2 a, glm::vec2 b) { return a.x * b.y - a.y * b.x; }

// Triangulates by ear clipping.
static std::vector<glm::ivec3> Triangulate(const std::vector<glm::vec2>& points) {
  std::vector<int> left(points.size());
  for (size_t i = 0; i < left.size(); ++i) left[i] = int(i);
  auto isEar = [&](int a, int b, int c) {
    glm::vec2 p = points[a], q = points[b], r = points[c];
    // Expects the points counterclockwise, so a positive cross product means a convex corner.
    // Straight and inward corners are no ears.
    if (Cross(q - p, r - q) <= 0) return false;
    return std::none_of(left.begin(), left.end(), [&](int i) {
      glm::vec2 s = points[i];
      // Points on the border count as inside, so no triangle is cut off across a point that lies
      // on its edge.
      return i != a && i != b && i != c && Cross(q - p, s - p) >= 0 && Cross(r - q, s - q) >= 0 && Cross(p - r, s - r) >= 0;
    });
  };
  std::vector<glm::ivec3> triangles;
  while (left.size() > 2) {
    size_t count = left.size(), i = 0;
    while (i < count && !isEar(left[i], left[(i + 1) % count], left[(i + 2) % count])) ++i;
    // A simple outline has an ear as long as more than three points are left, so finding none is
    // reported as an error.
    if (i == count) throw FormatError("the outline crosses itself");
    triangles.push_back({left[i], left[(i + 1) % count], left[(i + 2) % count]});
    left.erase(left.begin() + (i + 1) % count);
  }
  return triangles;
}

// An outline extruded along an axis, as seen from above, from the right or from the front; or the top face of one.
static Faces Outline(const ModelShape& shape) {
  std::vector<glm::vec2> points = shape.Points;
  if (points.size() < 3) throw FormatError("an outline needs three points or more");
  glm::vec2 least = points[0], most = points[0];
  float area = 0;
  for (size_t i = 0; i < points.size(); ++i) {
    least = glm::min(least, points[i]);
    most = glm::max(most, points[i]);
    area += Cross(points[i], points[(i + 1) % points.size()]);
  }
  // The sum is twice the signed area; a negative one means clockwise, which Triangulate could not
  // clip. Authors may thus list the points either way round.
  if (area < 0) std::reverse(points.begin(), points.end());
  // Stretches the outline to the unit square, so just the proportions of the points matter: if
  // they span 4 x 2 from zero, (1, 1) becomes (0.25, 0.5).
  for (glm::vec2& point : points) point = (point - least) / (most - least);

  auto place = [&](glm::vec2 point, float along) {
    glm::vec3 at{point.x - .5f, along, point.y - .5f};
    if (shape.Axis == 'x') at = {along - .5f, point.y, point.x - .5f};
    if (shape.Axis == 'z') at = {point.x - .5f, point.y, along - .5f};
    return Taper(shape, at * shape.Size);
  };
  // Seen along z the first direction runs to the right and the second upwards; along x and y the two are the other way round.
  bool isReversed = shape.Axis == 'z';
  Faces faces;
  auto add = [&](ModelFace face) {
    if (isReversed) std::reverse(face.begin(), face.end());
    faces.push_back(std::move(face));
  };
  const std::vector<glm::ivec3> triangles = Triangulate(points);
  // The two ends look in opposite directions, so this one takes the corners of each triangle
  // backwards and the other one forwards.
  for (const glm::ivec3& corner : triangles) add({place(points[corner.z], 1), place(points[corner.y], 1), place(points[corner.x], 1)});
  if (shape.Kind == "flat") return faces;
  for (const glm::ivec3& corner : triangles) add({place(points[corner.x], 0), place(points[corner.y], 0), place(points[corner.z], 0)});
  for (size_t i = 0; i < points.size(); ++i) {
    glm::vec2 from = points[i], to = points[(i + 1) % points.size()];
    add({place(from, 0), place(from, 1), place(to, 1), place(to, 0)});
  }
  return faces;
}

// Gives 0 where the first colour is pure and 1 where the second is. Bodies fade from foot to top,
// rectangles and flat outlines without a side count along z, and other flat shapes from the centre
// to the rim, where a distance of 0.5 becomes 1.
float ModelShape::FadeAt(const glm::vec3& point) const {
  const glm::vec3 part = point / Size;
  if (Kind != "flat") return part.y;
  return Sides == 0 || Sides == 4 ? part.z + .5f : glm::length(glm::vec2(part.x, part.z)) * 2;
}

std::vector<ModelFace> ModelShape::MakeFaces() const {
  static const std::map<std::string, std::function<Faces(const ModelShape&)>> Kinds = {
      {"box", Box},
      {"flat", [](const ModelShape& shape) { return shape.Points.empty() ? Flat(shape) : Outline(shape); }},
      {"roof", [](const ModelShape& shape) { return Ridge(shape, 0); }},
      {"wedge", [](const ModelShape& shape) { return Ridge(shape, -shape.Size.x / 2); }},
      {"cyl", Cylinder},
      {"cone", Cone},
      {"ball", Ball},
      {"outline", Outline},
  };
  auto kind = Kinds.find(Kind);
  if (kind == Kinds.end()) throw FormatError("there is no part called " + Kind);
  return kind->second(*this);
}

}  // namespace vantor::engine
