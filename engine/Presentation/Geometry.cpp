/*
 * Wraps vertex, instance and index buffers as an OGRE renderable that is drawn as an indexed
 * triangle list. Writing data reuses a buffer that is large enough and replaces one that is not.
 * Counts and ranges are kept apart from the buffers, so several geometries can share buffers and
 * still draw different triangles.
 */
#include "engine/Presentation/Geometry.h"

#include <OgreMaterial.h>
#include <OgreRenderOperation.h>

namespace vantor::engine {

Geometry::Geometry(std::initializer_list<Member> vertex, std::initializer_list<Member> instance) {
  mPolygonModeOverrideable = false;
  auto declare = [&](int source, const std::initializer_list<Member>& members) {
    size_t offset = 0;
    for (const Member& member : members) {
      // Each element starts where the previous one ended: three floats followed by four give
      // offsets 0 and 12, and the next element starts at 28.
      offset += vertices.vertexDeclaration->addElement(source, offset, member.Type, member.Meaning, member.Index).getSize();
    }
  };
  declare(VertexSource, vertex);
  declare(InstanceSource, instance);
}

void Geometry::Write(int source, const void* data, size_t count, size_t size) {
  Ogre::VertexBufferBinding& buffers = *vertices.vertexBufferBinding;
  if (source == VertexSource) vertices.vertexCount = count;
  if (count == 0) return;
  // Buffers never shrink. One made for 100 vertices also takes 60, but 150 need a new one.
  if (!buffers.isBufferBound(source) || buffers.getBuffer(source)->getNumVertices() < count) {
    auto buffer = Ogre::HardwareBufferManager::getSingleton().createVertexBuffer(size, count, Ogre::HBU_CPU_TO_GPU);
    if (source == InstanceSource) {
      buffer->setIsInstanceData(true);
      // Advances the instance data once per instance instead of once per vertex.
      buffer->setInstanceDataStepRate(1);
    }
    buffers.setBinding(source, buffer);
  }
  // Discarding the old contents lets the driver supply fresh memory instead of waiting for draws
  // that still read them.
  buffers.getBuffer(source)->writeData(0, count * size, data, true);
}

void Geometry::WriteIndices(const void* data, size_t count, Ogre::HardwareIndexBuffer::IndexType type) {
  // Selects the whole list and drops any earlier range. It comes before the early return so that
  // empty data makes IsEmpty true.
  SetRange(0, count);
  if (count == 0) return;
  if (!indices.indexBuffer || indices.indexBuffer->getNumIndexes() < count) {
    indices.indexBuffer = Ogre::HardwareBufferManager::getSingleton().createIndexBuffer(type, count, Ogre::HBU_CPU_TO_GPU);
  }
  indices.indexBuffer->writeData(0, count * indices.indexBuffer->getIndexSize(), data, true);
}

void Geometry::SetRange(size_t firstIndex, size_t indexCount, size_t firstVertex) {
  vertices.vertexStart = firstVertex;
  indices.indexStart = firstIndex;
  indices.indexCount = indexCount;
}

// Copies references to the buffers, not their contents, so the other geometry must have been
// filled. The index range and instances stay separate; call SetRange afterwards. If the other
// geometry later replaces a buffer, this one keeps the old one.
void Geometry::Share(const Geometry& other) {
  vertices.vertexCount = other.vertices.vertexCount;
  vertices.vertexBufferBinding->setBinding(VertexSource, other.vertices.vertexBufferBinding->getBuffer(VertexSource));
  indices.indexBuffer = other.indices.indexBuffer;
}

void Geometry::getRenderOperation(Ogre::RenderOperation& operation) {
  operation.vertexData = &vertices;
  operation.indexData = &indices;
  operation.operationType = Ogre::RenderOperation::OT_TRIANGLE_LIST;
  operation.useIndexes = true;
  operation.useGlobalInstancingVertexBufferIsAvailable = false;
  operation.numberOfInstances = instanceCount;
}

const Ogre::MaterialPtr& Geometry::getMaterial() const {
  // It is returned by reference, so it has to outlive the call.
  static const Ogre::MaterialPtr none;
  return none;
}

const Ogre::LightList& Geometry::getLights() const {
  static const Ogre::LightList none;
  return none;
}

}  // namespace vantor::engine
