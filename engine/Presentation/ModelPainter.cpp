/*
 * Collects model instances by mesh part and draws each part with one instanced call. Find uploads
 * a mesh on first use, Add queues instances on the whole mesh or on its jointed pieces, and Draw
 * submits and empties the queue. The pieces share the whole mesh's buffers and differ in their
 * index range and instances.
 */
#include "engine/Presentation/ModelPainter.h"

#include <glm/gtc/matrix_access.hpp>

namespace vantor::engine {

// The second list must match InstanceData field by field: three matrix rows, tint with opacity,
// highlight and soot.
ModelPainter::Part::Part()
    : Shape({{Ogre::VET_FLOAT3, Ogre::VES_POSITION}, {Ogre::VET_FLOAT3, Ogre::VES_NORMAL}, {Ogre::VET_FLOAT3, Ogre::VES_COLOUR}},
            {{Ogre::VET_FLOAT4, Ogre::VES_TEXTURE_COORDINATES, 0},
             {Ogre::VET_FLOAT4, Ogre::VES_TEXTURE_COORDINATES, 1},
             {Ogre::VET_FLOAT4, Ogre::VES_TEXTURE_COORDINATES, 2},
             {Ogre::VET_FLOAT4, Ogre::VES_TEXTURE_COORDINATES, 3},
             {Ogre::VET_FLOAT4, Ogre::VES_TEXTURE_COORDINATES, 4},
             {Ogre::VET_FLOAT1, Ogre::VES_TEXTURE_COORDINATES, 5}}) {}

ModelPainter::Part::Part(const Geometry& whole, size_t firstIndex, size_t indexCount) : Part() {
  Shape.Share(whole);
  Shape.SetRange(firstIndex, indexCount);
}

ModelPainter::Mesh& ModelPainter::Find(const std::shared_ptr<const MeshData>& source) {
  auto [found, isNew] = meshes.try_emplace(source.get());
  Mesh& mesh = found->second;
  if (!isNew) return mesh;

  // Sorts the triangles so that each joint has one contiguous range.
  std::vector<std::vector<uint32_t>> pieces(source->Joints.size() + 1);
  for (size_t i = 0; i + 2 < source->Indices.size(); i += 3) {
    // Piece 0 is the body, which takes the triangles that belong to no joint.
    size_t piece = 0;
    for (size_t joint = 0; joint < source->Joints.size() && piece == 0; ++joint) {
      const MeshJoint& range = source->Joints[joint];
      // Only the triangle's first index is tested. For a joint with FirstVertex 100 and
      // VertexCount 50, index 120 gives 20 and matches, while 150 gives 50 and does not.
      if (source->Indices[i] - range.FirstVertex < range.VertexCount) piece = joint + 1;
    }
    pieces[piece].insert(pieces[piece].end(), &source->Indices[i], &source->Indices[i] + 3);
  }
  std::vector<uint32_t> indices;
  for (const auto& piece : pieces) indices.insert(indices.end(), piece.begin(), piece.end());

  mesh.Source = source;
  mesh.Whole = std::make_unique<Part>();
  mesh.Whole->Shape.SetVertices(std::span(source->Vertices));
  mesh.Whole->Shape.SetIndices(indices);
  size_t first = 0;
  for (const auto& piece : pieces) {
    // A joint without triangles still gets a piece, which keeps piece i in step with joint i - 1.
    // AddPart skips it later.
    if (!indices.empty()) mesh.Pieces.push_back(std::make_unique<Part>(mesh.Whole->Shape, first, piece.size()));
    first += piece.size();
  }
  return mesh;
}

void ModelPainter::Add(const ModelInstance& model, bool isFar) {
  Mesh& mesh = Find(isFar && model.Mesh->Far ? model.Mesh->Far : model.Mesh);
  // Without joints everything moves together, so a single part is enough.
  if (model.Joints.empty()) return AddPart(*mesh.Whole, model, model.Transform);
  for (size_t i = 0; i < mesh.Pieces.size(); ++i) {
    // If the model has fewer joints than the mesh, the remaining pieces follow the body.
    bool moved = i > 0 && i <= model.Joints.size();
    AddPart(*mesh.Pieces[i], model, moved ? model.Transform * model.Joints[i - 1] : model.Transform);
  }
}

void ModelPainter::AddPart(Part& part, const ModelInstance& model, const glm::mat4& transform) {
  if (part.Shape.IsEmpty()) return;
  // A part is queued with its first instance only, so it appears once however many instances
  // follow. Parts are allocated separately, so the pointer survives growth of the map.
  if (part.Instances.empty()) waiting.push_back(&part);
  // The fourth row of an affine transform is always 0, 0, 0, 1, so three rows suffice.
  part.Instances.push_back({{glm::row(transform, 0), glm::row(transform, 1), glm::row(transform, 2)},
                            glm::vec4(model.Tint, model.Opacity),
                            model.Highlight,
                            model.Soot});
}

void ModelPainter::Draw(const Material& material) {
  for (Part* part : waiting) {
    part->Shape.SetInstances(std::span<const InstanceData>(part->Instances));
    device.Draw(part->Shape, material);
    // Also marks the part as not queued, which AddPart relies on.
    part->Instances.clear();
  }
  waiting.clear();
}

// Call this when nothing is waiting to be drawn, because `waiting` points to parts owned by these
// meshes.
void ModelPainter::DropUnusedMeshes() {
  std::erase_if(meshes, [](const auto& entry) { return entry.second.Source.expired(); });
}

}  // namespace vantor::engine
