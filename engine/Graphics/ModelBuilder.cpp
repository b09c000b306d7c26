/*
 * Turns the text lines of a model into one mesh, with triangles grouped by joint. Build starts at
 * the named model; AddModel walks through its lines and AddLine comes back to it for each model
 * used inside. A Place travels down by value, so transforms, slots and joints set in an inner
 * model never leak into the outer one. Faces collect in sections, the rigid body first, and
 * Assemble joins them at the end. The sections, the depth and the smallest size are shared state
 * that Build resets, so a builder can be used again, even after an error.
 */
#include "engine/Graphics/ModelBuilder.h"

#include <algorithm>
#include <glm/gtc/matrix_transform.hpp>
#include <set>

namespace vantor::engine {

// The fallback is returned as it is, while a given value goes through the slots and may therefore
// refer to one.
static float Option(const ModelLine& line, const char* name, float otherwise, const ModelSlots& slots) {
  auto option = line.Options.find(name);
  return option == line.Options.end() ? otherwise : slots.Number(option->second);
}

// Reads three words from the given index on: parts have their position at 0 and their size at 3,
// while joints and used models have a name at 0 and their position at 1.
static glm::vec3 Vector(const ModelLine& line, size_t first, const ModelSlots& slots) {
  if (line.Words.size() < first + 3) throw FormatError("too few numbers");
  return {slots.Number(line.Words[first]), slots.Number(line.Words[first + 1]), slots.Number(line.Words[first + 2])};
}

// The transforms of a line's parts: one, or several if it is repeated, rotated around the centre or mirrored.
static std::vector<glm::mat4> Placements(const ModelLine& line, const glm::vec3& position, const ModelSlots& slots) {
  const glm::vec3 x(1, 0, 0), y(0, 1, 0), z(0, 0, 1);
  std::vector<float> repeat{1, 0, 0, 0};
  if (auto option = line.Options.find("repeat"); option != line.Options.end()) repeat = slots.Numbers(option->second);
  if (repeat.size() != 4) throw FormatError("expected: repeat=count,x,y,z");
  int around = int(Option(line, "around", 1, slots));
  auto mirror = line.Options.find("mirror");
  std::vector<glm::mat4> placements;
  // The small addition keeps a count such as 2.9999 from being cut down to 2. Counts multiply:
  // repeat=3,0,0,2 with around=4 and a mirror gives 3 * 4 * 2 = 24 transforms.
  for (int i = 0; i < int(repeat[0] + .01f); ++i)
    for (int j = 0; j < around; ++j) {
      // Each matrix is multiplied on the right, so the last one acts on the part first: roll,
      // pitch, yaw, then the shift, then the turn around the centre. With around=4 the turns are
      // 0, 90, 180 and 270 degrees.
      glm::mat4 place = glm::rotate(glm::mat4(1), glm::radians(360.f * j / around), y);
      place = glm::translate(place, position + float(i) * glm::vec3(repeat[1], repeat[2], repeat[3]));
      place = glm::rotate(place, glm::radians(Option(line, "yaw", 0, slots)), y);
      place = glm::rotate(place, glm::radians(Option(line, "pitch", 0, slots)), x);
      place = glm::rotate(place, glm::radians(Option(line, "roll", 0, slots)), z);
      placements.push_back(place);
      if (mirror == line.Options.end()) continue;
      glm::vec3 across = mirror->second == "x" ? glm::vec3(-1, 1, 1) : glm::vec3(1, 1, -1);
      // The reflection is applied last, so it acts across the model's centre plane and not the
      // part's own: a part at x = 2 gets a twin at x = -2. It makes the determinant negative,
      // which AddFace looks for.
      placements.push_back(glm::scale(glm::mat4(1), across) * place);
    }
  return placements;
}

MeshData ModelBuilder::Build(const std::string& model, const ModelSlots& slots, float smallestSize) {
  smallest = smallestSize;
  sections.assign(1, {});
  depth = 0;
  AddModel(model, {glm::mat4(1), Expand(slots)});
  return Assemble();
}

ModelSlots ModelBuilder::Expand(ModelSlots slots) const {
  // Inserting keeps the values that are already there. Slots given directly therefore win over the
  // theme, and the theme wins over the season.
  for (const char* slot : {"theme", "season"}) {
    auto named = slots.find(slot);
    if (named == slots.end()) continue;
    auto theme = folder.Themes.find(named->second);
    if (theme == folder.Themes.end()) throw FormatError("there is no theme " + named->second);
    slots.insert(theme->second.begin(), theme->second.end());
  }
  return slots;
}

void ModelBuilder::AddModel(const std::string& name, Place place) {
  // A slot can resolve to this name, which leaves the used model out.
  if (name == "none") return;
  auto found = folder.Models.find(name);
  if (found == folder.Models.end()) throw FormatError("there is no model " + name);
  if (depth > 20) throw FormatError(name + " uses itself");
  const ModelText& model = found->second;
  ModelSlots own = Expand(model.Slots);
  // The model's own values are defaults: they fill just the slots that the caller has left open.
  place.Slots.insert(own.begin(), own.end());
  std::vector<int> outer;  // the joints that enclose the current one
  int line = model.Number;
  ++depth;
  try {
    for (const ModelLine& part : model.Lines) {
      line = part.Number;
      if (part.Kind == "joint") {
        // Joints nest like brackets. The enclosing joint is kept here until the matching end
        // restores it.
        outer.push_back(place.Joint);
        place.Joint = AddJoint(part, place);
      } else if (part.Kind == "end") {
        if (outer.empty()) throw FormatError("end without a joint");
        place.Joint = outer.back();
        outer.pop_back();
      } else {
        AddLine(part, place);
      }
    }
    if (!outer.empty()) throw FormatError("a joint without its end");
  } catch (const std::exception& error) {
    // Every level of use adds its own file and line in front, so an error in an inner model shows
    // the whole chain of models that led to it.
    throw ModelError(model.File, line, error.what());
  }
  --depth;
}

int ModelBuilder::AddJoint(const ModelLine& line, const Place& place) {
  if (line.Words.size() != 4) throw FormatError("expected: joint NAME x y z");
  glm::vec3 pivot = place.Transform * glm::vec4(Vector(line, 1, place.Slots), 1);
  sections.push_back({{line.Words[0], place.Joint, pivot}});
  // The body takes section 0, so joint 0 lies in section 1 and the new joint's number is the size
  // minus two. A parent is added before its children and thus has the lower number.
  return int(sections.size()) - 2;
}

void ModelBuilder::AddLine(const ModelLine& line, const Place& place) {
  if (line.Kind != "use") return AddPart(line, place);
  if (line.Words.empty()) throw FormatError("expected: use MODEL x y z");
  static const std::set<std::string> placing = {"yaw", "pitch", "roll", "scale", "repeat", "mirror", "around"};
  ModelSlots given;
  // Options that do not place the model are slot values for it. They are resolved here, while the
  // slots of the outer model are at hand.
  for (const auto& [name, value] : line.Options)
    if (!placing.contains(name)) given[name] = place.Slots.Resolve(value);
  // The theme is expanded before the outer slots are merged in, so a theme named on this line
  // beats the colours that surround it. Slots that neither sets are inherited.
  given = Expand(given);
  given.insert(place.Slots.begin(), place.Slots.end());
  glm::vec3 size(Option(line, "scale", 1, place.Slots));
  // The scale acts first, about the used model's own origin, so it does not change the position
  // given on the line. Each placement runs the model anew and gets joints of its own.
  for (const glm::mat4& at : Placements(line, Vector(line, 1, place.Slots), place.Slots))
    AddModel(place.Slots.Resolve(line.Words[0]), {glm::scale(place.Transform * at, size), given, place.Joint});
}

void ModelBuilder::AddPart(const ModelLine& line, const Place& place) {
  static const std::set<std::string> known = {"bevel", "top",   "topx", "topz",   "n",      "axis",   "points",
                                              "yaw",   "pitch", "roll", "repeat", "mirror", "around", "fade"};
  for (const auto& [name, value] : line.Options)
    if (!known.contains(name)) throw FormatError("parts have no option " + name);
  const ModelSlots& slots = place.Slots;
  if (line.Words.size() != 7) throw FormatError("expected: " + line.Kind + " x y z width height depth colour");
  std::string colourName = slots.Resolve(line.Words[6]);
  if (colourName == "none") return;
  const glm::vec3 colour = FindColour(colourName);

  ModelShape shape{line.Kind, Vector(line, 3, slots)};
  float sizes[] = {shape.Size.x, shape.Size.y, shape.Size.z};
  std::sort(sizes, sizes + 3);
  // Once sorted, the middle size tells whether a part is thin in two directions. With a smallest
  // size of 1, a part of 0.2 x 5 x 0.2 stays, since 5 is not below 4, but one of 0.2 x 3 x 0.2
  // goes. The default of 0 drops nothing of positive size.
  if (sizes[1] < smallest && sizes[2] < 4 * smallest) return;
  shape.Bevel = Option(line, "bevel", 0, slots);
  shape.TopX = Option(line, "topx", Option(line, "top", 1, slots), slots);
  shape.TopZ = Option(line, "topz", Option(line, "top", 1, slots), slots);
  shape.Sides = int(Option(line, "n", 0, slots));
  if (auto axis = line.Options.find("axis"); axis != line.Options.end()) shape.Axis = axis->second[0];
  if (auto points = line.Options.find("points"); points != line.Options.end()) {
    std::vector<float> numbers = slots.Numbers(points->second);
    for (size_t i = 0; i + 1 < numbers.size(); i += 2) shape.Points.push_back({numbers[i], numbers[i + 1]});
  }
  const auto fade = line.Options.find("fade");
  shape.Fades = fade != line.Options.end();
  const glm::vec3 second = shape.Fades ? FindColour(slots.Resolve(fade->second)) : colour;

  const auto placements = Placements(line, Vector(line, 0, slots), slots);
  for (const ModelFace& face : shape.MakeFaces()) {
    std::vector<glm::vec3> colours;
    // The fade is measured on the untransformed corner, because FadeAt expects the shape's own
    // space.
    for (const glm::vec3& corner : face) colours.push_back(glm::mix(colour, second, shape.FadeAt(corner)));
    for (const glm::mat4& at : placements) AddFace(face, colours, place.Transform * at, sections[place.Joint + 1]);
  }
}

glm::vec3 ModelBuilder::FindColour(const std::string& name) const {
  const auto colour = folder.Colours.find(name);
  if (colour == folder.Colours.end()) throw FormatError("there is no colour " + name);
  return colour->second;
}

// Baked light: undersides and feet are darker and the two kinds of walls differ, so shapes stay readable in shadow.
static float Shade(const glm::vec3& normal, float height) {
  float shade = normal.y > 0 ? glm::mix(.93f - .07f * std::abs(normal.x), 1.f, normal.y) : glm::mix(.86f, .6f, -normal.y);
  bool isGround = normal.y > .9f && height < .5f;
  // Darkens the foot: the factor is .82 at height 0, .91 at 0.6 and 1 from 1.2 upwards. Low faces
  // that look up are spared, so ground keeps an even colour.
  return isGround ? shade : shade * glm::mix(.82f, 1.f, glm::clamp(height / 1.2f, 0.f, 1.f));
}

void ModelBuilder::AddFace(const ModelFace& face, const std::vector<glm::vec3>& colours, const glm::mat4& transform, Section& section) {
  ModelFace corners;
  for (const glm::vec3& corner : face) corners.push_back(transform * glm::vec4(corner, 1));
  // A mirroring transform turns the winding round. The normal is negated and two corners of each
  // triangle are swapped to make up for it.
  const bool isMirrored = glm::determinant(transform) < 0;
  glm::vec3 normal = NormalOf(corners) * (isMirrored ? -1.f : 1.f);
  // Faces without area, such as the top of a shape that tapers to a point, have no direction to
  // normalize and are dropped.
  if (glm::length(normal) < 1e-6f) return;
  normal = glm::normalize(normal);
  auto first = uint32_t(section.Vertices.size());
  for (size_t i = 0; i < corners.size(); ++i) section.Vertices.push_back({corners[i], normal, colours[i] * Shade(normal, corners[i].y)});
  // A fan from the first corner: a face of four corners gives the triangles 0 1 2 and 0 2 3.
  for (uint32_t i = 2; i < corners.size(); ++i) {
    const uint32_t second = first + i - 1, third = first + i;
    section.Indices.insert(section.Indices.end(), {first, isMirrored ? third : second, isMirrored ? second : third});
  }
}

// The highest triangles come first: seen from above, they hide the others, which then need no painting.
std::vector<uint32_t> ModelBuilder::SortByHeight(const Section& section) {
  std::vector<std::pair<float, uint32_t>> order;
  for (uint32_t i = 0; i < section.Indices.size(); i += 3) {
    const auto height = [&](uint32_t corner) { return section.Vertices[section.Indices[i + corner]].Position.y; };
    // The height of the topmost corner is negated, so an ascending sort puts the highest triangle
    // first. Equal heights keep their order through the index.
    order.push_back({-std::max({height(0), height(1), height(2)}), i});
  }
  std::ranges::sort(order);
  std::vector<uint32_t> indices;
  for (const auto& [height, i] : order) indices.insert(indices.end(), &section.Indices[i], &section.Indices[i] + 3);
  return indices;
}

MeshData ModelBuilder::Assemble() const {
  MeshData mesh;
  for (const Section& section : sections) {
    // Indices count from the start of their section, so they are shifted by the vertices already
    // in the mesh.
    auto first = uint32_t(mesh.Vertices.size());
    for (const MeshVertex& vertex : section.Vertices) mesh.Bounds.Add(vertex.Position);
    mesh.Vertices.insert(mesh.Vertices.end(), section.Vertices.begin(), section.Vertices.end());
    for (uint32_t index : SortByHeight(section)) mesh.Indices.push_back(first + index);
    if (&section == &sections.front()) continue;
    mesh.Joints.push_back(section.Joint);
    mesh.Joints.back().FirstVertex = first;
    mesh.Joints.back().VertexCount = uint32_t(section.Vertices.size());
  }
  mesh.Vertices.shrink_to_fit();
  mesh.Indices.shrink_to_fit();
  return mesh;
}

}  // namespace vantor::engine
