/*
 * Wraps a Bullet collision world that is used for queries and trigger detection only. Each
 * collider id maps to a Body, which holds the Bullet object and its shape; disabling takes the
 * object out of Bullet but keeps the Body, so queries no longer see it. Queries run through
 * callbacks that filter by layer and trigger flag and collect hits by id. Step compares the pairs
 * now inside triggers with those of the previous step and reports the differences.
 */
#include "engine/Physics/PhysicsWorld.h"

#include <btBulletCollisionCommon.h>

#include <set>
#include <unordered_map>

#include "engine/Core/Errors.h"

namespace vantor::engine {
namespace {

btVector3 ToBullet(const glm::vec3& v) { return {v.x, v.y, v.z}; }
glm::vec3 FromBullet(const btVector3& v) { return {v.x(), v.y(), v.z()}; }
btTransform ToBullet(const Placement& p) {
  // Bullet's quaternion constructor takes w last.
  return btTransform({p.Rotation.x, p.Rotation.y, p.Rotation.z, p.Rotation.w}, ToBullet(p.Position));
}

// Owns the Bullet counterpart of a Shape. Bullet objects only point to their shape, so it has to
// outlive its use in the world or in a query.
class BulletShape {
 public:
  explicit BulletShape(const Shape& shape) {
    std::visit([this](auto& form) { Make(form); }, shape);
  }
  btCollisionShape* Get() const { return shape.get(); }
  const btConvexShape* GetConvex() const {
    // Bullet can only sweep convex shapes, and the cast below is valid only after this check.
    if (!shape->isConvex()) throw ArgumentError("A mesh cannot be moved through the world.", "shape");
    return static_cast<const btConvexShape*>(shape.get());
  }

 private:
  // Bullet expects half extents: a size of 2 becomes 1 to each side of the centre.
  void Make(const CuboidShape& box) { shape = std::make_unique<btBoxShape>(ToBullet(box.Size / 2.f)); }
  void Make(const SphereShape& sphere) { shape = std::make_unique<btSphereShape>(sphere.Radius); }
  void Make(const CapsuleShape& capsule) {
    // Bullet expects the height between the centres of the round ends. Radius 0.5 and height 2
    // give 2 - 1 = 1; a height below the diameter gives 0, which is a sphere.
    shape = std::make_unique<btCapsuleShape>(capsule.Radius, std::max(0.f, capsule.Height - 2 * capsule.Radius));
  }
  void Make(const MeshShape& mesh) {
    triangles = std::make_unique<btTriangleMesh>();
    // Corners left over after the last full triangle are ignored: 7 corners make two triangles.
    for (size_t i = 0; i + 2 < mesh.Corners.size(); i += 3)
      triangles->addTriangle(ToBullet(mesh.Corners[i]), ToBullet(mesh.Corners[i + 1]), ToBullet(mesh.Corners[i + 2]));
    // The constructor builds its search tree from the triangles, so they must all have been added
    // by now.
    shape = std::make_unique<btBvhTriangleMeshShape>(triangles.get(), true);
  }

  std::unique_ptr<btTriangleMesh> triangles;  // Bullet's mesh shape only points to it
  std::unique_ptr<btCollisionShape> shape;
};

// A collider's data together with its Bullet object. The object's user pointer leads back here, so
// a Body must stay at one address; the unordered_map that holds them never moves its elements.
struct Body {
  Body(ColliderId id, const Shape& shape, const ColliderSettings& settings) : Id(id), Shape(shape), Settings(settings) {
    Object.setUserPointer(this);
  }
  // Bullet assigns this handle when the object is added and clears it on removal, so no separate
  // flag can get out of step.
  bool IsEnabled() const { return Object.getBroadphaseHandle(); }

  ColliderId Id;
  BulletShape Shape;
  ColliderSettings Settings;
  btCollisionObject Object;
};

// Works only for objects inside a Body. The temporary object of an overlap query has no user
// pointer.
const Body& BodyOf(const btCollisionObject* object) { return *static_cast<const Body*>(object->getUserPointer()); }

// A Bullet query that only considers what passes the filter.
template <class Callback>
struct Filtered : Callback {
  explicit Filtered(const QueryFilter& filter) : Filter(filter) {}
  bool needsCollision(btBroadphaseProxy* proxy) const override {
    auto& settings = BodyOf(static_cast<btCollisionObject*>(proxy->m_clientObject)).Settings;
    // A layer passes if its bit is set: Layers = 5, binary 101, lets through layers 0 and 2. This
    // override replaces Bullet's own group test, so the groups chosen in Enter don't limit
    // queries.
    return (Filter.Layers >> settings.Layer & 1) && (Filter.Triggers || !settings.IsTrigger);
  }
  QueryFilter Filter;
};

// Keeps the nearest hit of all, or the nearest on each collider.
template <class Callback>
struct HitQuery : Filtered<Callback> {
  HitQuery(const QueryFilter& filter, const Ray& path, float length, bool nearestOnly)
      : Filtered<Callback>(filter), Path(path), Length(length), NearestOnly(nearestOnly) {}

  // Bullet looks no farther than the fraction that is returned.
  btScalar Add(const btCollisionObject* object, btScalar fraction, const btVector3& normal, const glm::vec3& point) {
    auto& body = BodyOf(object);
    Hit hit{body.Id, fraction * Length, point, FromBullet(normal)};
    // With NearestOnly the list holds at most one hit, so begin() is either that hit or the end.
    // Otherwise a collider's earlier hit is looked up, as a mesh can report several triangles.
    auto known = NearestOnly ? Hits.begin() : std::ranges::find(Hits, hit.Collider, &Hit::Collider);
    if (known == Hits.end())
      Hits.push_back(hit);
    else if (hit.Distance < known->Distance)
      *known = hit;
    // Narrows the search: with a length of 10, a hit at fraction 0.4 is 4 away, and farther ones
    // are then skipped. When all hits are wanted the fraction stays at its initial 1, so that no
    // collider is cut off.
    if (NearestOnly) this->m_closestHitFraction = fraction;
    return this->m_closestHitFraction;
  }
  std::optional<Hit> Nearest() const { return Hits.empty() ? std::nullopt : std::optional(Hits.front()); }
  std::vector<Hit> Sorted() {
    std::ranges::stable_sort(Hits, {}, &Hit::Distance);
    // Empties the query, so this can be called only once.
    return std::move(Hits);
  }

  Ray Path;
  float Length;
  bool NearestOnly;
  std::vector<Hit> Hits;
};

struct RayQuery : HitQuery<btCollisionWorld::RayResultCallback> {
  using HitQuery::HitQuery;
  btScalar addSingleResult(btCollisionWorld::LocalRayResult& result, bool inWorld) override {
    // Unless Bullet says that the normal is in world space, it is relative to the collider and
    // needs the collider's rotation.
    btVector3 normal =
        inWorld ? result.m_hitNormalLocal : result.m_collisionObject->getWorldTransform().getBasis() * result.m_hitNormalLocal;
    // A ray result carries no point, so it is worked out from the distance along the ray.
    return Add(result.m_collisionObject, result.m_hitFraction, normal, Path.At(result.m_hitFraction * Length));
  }
};

struct SweepQuery : HitQuery<btCollisionWorld::ConvexResultCallback> {
  using HitQuery::HitQuery;
  btScalar addSingleResult(btCollisionWorld::LocalConvexResult& result, bool inWorld) override {
    return Add(result.m_hitCollisionObject, result.m_hitFraction, result.m_hitNormalLocal, FromBullet(result.m_hitPointLocal));
  }
};

struct OverlapQuery : Filtered<btCollisionWorld::ContactResultCallback> {
  OverlapQuery(const QueryFilter& filter, const btCollisionObject& shape) : Filtered(filter), Shape(shape) {}
  btScalar addSingleResult(btManifoldPoint& contact, const btCollisionObjectWrapper* a, int, int, const btCollisionObjectWrapper* b, int,
                           int) override {
    // Bullet may pass the two objects in either order.
    auto* other = a->getCollisionObject() == &Shape ? b : a;
    // Contacts with a positive distance are close but not touching. The set keeps one id however
    // many contact points a collider has.
    if (contact.getDistance() <= 0) Found.insert(BodyOf(other->getCollisionObject()).Id);
    return 0;
  }
  const btCollisionObject& Shape;
  std::set<ColliderId> Found;
};

}  // namespace

// Bullet keeps pointers to the configuration, dispatcher and broadphase, so these are declared
// before it and destroyed after it.
struct PhysicsWorld::World {
  btDefaultCollisionConfiguration Configuration{GetSizes()};
  btCollisionDispatcher Dispatcher{&Configuration};
  btDbvtBroadphase Broadphase;
  btCollisionWorld Bullet{&Dispatcher, &Broadphase, &Configuration};
  std::unordered_map<ColliderId, Body> Bodies;
  std::set<std::pair<ColliderId, ColliderId>> Inside;  // pairs of a trigger and a collider inside it
  ColliderId LastId = 0;

  // Bullet reserves memory for 4,096 contacts unless told otherwise. Only triggers have any here, and beyond these it allocates singly.
  static btDefaultCollisionConstructionInfo GetSizes() {
    btDefaultCollisionConstructionInfo sizes;
    sizes.m_defaultMaxPersistentManifoldPoolSize = sizes.m_defaultMaxCollisionAlgorithmPoolSize = 256;
    return sizes;
  }

  std::set<std::pair<ColliderId, ColliderId>> FindInside() {
    // Finds the pairs whose bounding boxes overlap. The dispatcher then computes the contacts of
    // these pairs, so the order matters.
    Bullet.computeOverlappingPairs();
    Dispatcher.dispatchAllCollisionPairs(Bullet.getPairCache(), Bullet.getDispatchInfo(), &Dispatcher);
    std::set<std::pair<ColliderId, ColliderId>> inside;
    for (int i = 0; i < Dispatcher.getNumManifolds(); ++i) {
      auto* manifold = Dispatcher.getManifoldByIndexInternal(i);
      auto &a = BodyOf(manifold->getBody0()), &b = BodyOf(manifold->getBody1());
      if (!Touches(*manifold)) continue;
      // Two triggers that touch each contain the other: ids 3 and 5 yield both (3, 5) and (5, 3).
      if (a.Settings.IsTrigger) inside.emplace(a.Id, b.Id);
      if (b.Settings.IsTrigger) inside.emplace(b.Id, a.Id);
    }
    return inside;
  }
  // Bullet also reports contacts that are merely close.
  static bool Touches(const btPersistentManifold& manifold) {
    for (int i = 0; i < manifold.getNumContacts(); ++i)
      if (manifold.getContactPoint(i).getDistance() <= 0) return true;
    return false;
  }

  void Enter(Body& body) {
    // Solids are only paired with triggers, which saves Bullet needless comparisons.
    enum { Solid = 1, Trigger = 2 };
    // Set on each entry because Change may have replaced the shape. Bullet computes the bounding
    // box from it while adding the object.
    body.Object.setCollisionShape(body.Shape.Get());
    // Bullet pairs two objects only if each one's mask contains the other's group, so two solids
    // are never paired.
    if (body.Settings.IsTrigger)
      Bullet.addCollisionObject(&body.Object, Trigger, Solid | Trigger);
    else
      Bullet.addCollisionObject(&body.Object, Solid, Trigger);
  }
  void Leave(Body& body) {
    if (body.IsEnabled()) Bullet.removeCollisionObject(&body.Object);
  }
};

PhysicsWorld::PhysicsWorld() : world(std::make_unique<World>()) {}

PhysicsWorld::~PhysicsWorld() {
  // The bodies are destroyed before the Bullet world, whose destructor still visits the objects it
  // contains, so they have to be taken out first.
  for (auto& [id, body] : world->Bodies) world->Leave(body);
}

ColliderId PhysicsWorld::Add(const Shape& shape, const Placement& placement, const ColliderSettings& settings) {
  // The first id is 1, which leaves 0 free to mean no collider.
  ColliderId id = ++world->LastId;
  Body& body = world->Bodies.try_emplace(id, id, shape, settings).first->second;
  // Has to precede Enter, which places the bounding box by this transform.
  body.Object.setWorldTransform(ToBullet(placement));
  world->Enter(body);
  return id;
}

void PhysicsWorld::Remove(ColliderId collider) {
  // Bullet would otherwise keep a pointer to the erased object.
  world->Leave(world->Bodies.at(collider));
  world->Bodies.erase(collider);
  // Without its pairs, the next Step can't report an exit for an id that no longer exists.
  std::erase_if(world->Inside, [=](auto& pair) { return pair.first == collider || pair.second == collider; });
}

void PhysicsWorld::Move(ColliderId collider, const Placement& placement) {
  Body& body = world->Bodies.at(collider);
  body.Object.setWorldTransform(ToBullet(placement));
  // A disabled body only stores the transform; its bounding box is computed when it enters again.
  if (body.IsEnabled()) world->Bullet.updateSingleAabb(&body.Object);
}

void PhysicsWorld::Change(ColliderId collider, const Shape& shape, const ColliderSettings& settings) {
  Body& body = world->Bodies.at(collider);
  // Read before Leave, which clears the handle that this depends on.
  bool enabled = body.IsEnabled();
  // The object has to be out of Bullet while its shape is replaced, and its group is only chosen
  // on entry. Inside is left alone, so a collider that still touches a trigger afterwards causes
  // no events.
  world->Leave(body);
  body.Shape = BulletShape(shape);
  body.Settings = settings;
  if (enabled) world->Enter(body);
}

void PhysicsWorld::SetEnabled(ColliderId collider, bool enabled) {
  Body& body = world->Bodies.at(collider);
  if (enabled == body.IsEnabled()) return;
  enabled ? world->Enter(body) : world->Leave(body);
}

Bounds PhysicsWorld::GetBounds(const Shape& shape, const Placement& placement) {
  btVector3 min, max;
  // Uses a temporary shape and no world, so it also works for colliders that were never added.
  BulletShape(shape).Get()->getAabb(ToBullet(placement), min, max);
  return {FromBullet(min), FromBullet(max)};
}

std::optional<Hit> PhysicsWorld::CastRay(const Ray& ray, float length, const QueryFilter& filter) const {
  RayQuery query(filter, ray, length, true);
  world->Bullet.rayTest(ToBullet(ray.Origin), ToBullet(ray.At(length)), query);
  return query.Nearest();
}

std::vector<Hit> PhysicsWorld::CastRayAll(const Ray& ray, float length, const QueryFilter& filter) const {
  RayQuery query(filter, ray, length, false);
  world->Bullet.rayTest(ToBullet(ray.Origin), ToBullet(ray.At(length)), query);
  return query.Sorted();
}

std::vector<Hit> PhysicsWorld::SweepAll(const Shape& shape, const Ray& path, float length, const QueryFilter& filter) const {
  BulletShape form(shape);
  Placement start{path.Origin}, end{path.At(length)};
  // False asks for one hit on each collider instead of only the nearest.
  SweepQuery query(filter, path, length, false);
  world->Bullet.convexSweepTest(form.GetConvex(), ToBullet(start), ToBullet(end), query);
  return query.Sorted();
}

std::vector<ColliderId> PhysicsWorld::Overlap(const Shape& shape, const Placement& placement, const QueryFilter& filter) const {
  BulletShape form(shape);
  // This object is never added to the world, so the query can't find itself.
  btCollisionObject object;
  object.setCollisionShape(form.Get());
  object.setWorldTransform(ToBullet(placement));
  OverlapQuery query(filter, object);
  world->Bullet.contactTest(&object, query);
  return {query.Found.begin(), query.Found.end()};
}

std::vector<TriggerEvent> PhysicsWorld::Step() {
  // FindInside runs before the exchange, so before receives the old pairs and Inside the new ones.
  // If (1, 2) becomes (1, 3), the loops report that 2 leaves and then that 3 enters.
  auto before = std::exchange(world->Inside, world->FindInside());
  std::vector<TriggerEvent> events;
  for (auto& [trigger, other] : before)
    if (!world->Inside.contains({trigger, other})) events.push_back({false, trigger, other});
  for (auto& [trigger, other] : world->Inside)
    if (!before.contains({trigger, other})) events.push_back({true, trigger, other});
  return events;
}

}  // namespace vantor::engine
