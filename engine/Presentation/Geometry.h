#pragma once
#include <OgreHardwareBufferManager.h>
#include <OgreRenderable.h>
#include <OgreVertexIndexData.h>

#include <cstdint>
#include <initializer_list>
#include <span>

namespace vantor::engine {

// Triangles in GPU buffers.
class Geometry : public Ogre::Renderable {
 public:
  // One attribute of a vertex or an instance; attributes are listed in memory order.
  struct Member {
    Ogre::VertexElementType Type;
    Ogre::VertexElementSemantic Meaning;
    int Index = 0;
  };
  explicit Geometry(std::initializer_list<Member> vertex, std::initializer_list<Member> instance = {});

  template <class Vertex>
  void SetVertices(std::span<const Vertex> data) {
    Write(VertexSource, data.data(), data.size(), sizeof(Vertex));
  }
  // The triangles are drawn once per instance.
  template <class Instance>
  void SetInstances(std::span<const Instance> data) {
    Write(InstanceSource, data.data(), data.size(), sizeof(Instance));
    instanceCount = data.size();
  }
  void SetIndices(std::span<const uint16_t> data) { WriteIndices(data.data(), data.size(), Ogre::HardwareIndexBuffer::IT_16BIT); }
  void SetIndices(std::span<const uint32_t> data) { WriteIndices(data.data(), data.size(), Ogre::HardwareIndexBuffer::IT_32BIT); }

  // Draws only some of the triangles. Their indices count from the first vertex.
  void SetRange(size_t firstIndex, size_t indexCount, size_t firstVertex = 0);
  // Shares another geometry's vertex and index buffers.
  void Share(const Geometry& other);

  bool IsEmpty() const { return indices.indexCount == 0; }

 private:
  static constexpr int VertexSource = 0;
  static constexpr int InstanceSource = 1;

  void Write(int source, const void* data, size_t count, size_t size);
  void WriteIndices(const void* data, size_t count, Ogre::HardwareIndexBuffer::IndexType type);

  void getRenderOperation(Ogre::RenderOperation& operation) override;
  // Required by OGRE, but unused: materials and transforms are passed with each draw call.
  const Ogre::MaterialPtr& getMaterial() const override;
  const Ogre::LightList& getLights() const override;
  void getWorldTransforms(Ogre::Matrix4* transform) const override { *transform = Ogre::Matrix4::IDENTITY; }
  Ogre::Real getSquaredViewDepth(const Ogre::Camera*) const override { return 0; }

  Ogre::VertexData vertices;
  Ogre::IndexData indices;
  size_t instanceCount = 1;
};

}  // namespace vantor::engine
