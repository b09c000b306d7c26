#pragma once
#include "game/Backend/Callbacks.h"
#include "game/Backend/PlaceInQueue.h"

namespace vantor::backend {

// A paid deed whose price the server is asked for before it leaves. It keeps its place in the queue meanwhile, so that whatever the player
// does next reaches the server after it. Held by the callbacks of the questions, so it is forgotten with them.
class Purchase : public Object {
 public:
  Purchase(int questions, std::function<void()> send, OnError onRefused);

  bool IsWaiting() const { return send != nullptr; }  // otherwise, an answer comes too late
  void Agree();                                       // for each question
  void Refuse(const Ptr<ErrorResponseData>& error);
  OnError WhenRefused();
  void KeepPlace();  // behind the questions, if they have no answer yet

  // The game may end before the server answers, and the player has bought them.
  static void SendAll();

 private:
  void Send();

  int questions;
  std::function<void()> send;  // null once it was sent or refused
  OnError onRefused;
  Ptr<PlaceInQueue> place;
  static inline std::vector<Ref<Purchase>> all;  // a restart sends them, and only then are they gone
};

}  // namespace vantor::backend
