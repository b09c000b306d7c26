#include "game/Backend/Purchase.h"

namespace vantor::backend {

Purchase::Purchase(int questions, std::function<void()> send, OnError onRefused)
    : questions(questions), send(std::move(send)), onRefused(std::move(onRefused)) {}

void Purchase::KeepPlace() {
  if (!IsWaiting()) return;
  place = New<PlaceInQueue>();
  std::erase(all, nullptr);
  all.push_back(this);
}

void Purchase::Agree() {
  if (--questions == 0) Send();
}

void Purchase::Send() {
  if (!IsWaiting()) return;
  const auto request = std::exchange(send, nullptr);
  const auto ownPlace = std::exchange(place, nullptr);  // until the request has it
  if (ownPlace) ownPlace->Take();
  request();
}

void Purchase::Refuse(const Ptr<ErrorResponseData>& error) {
  place = nullptr;
  if (std::exchange(send, nullptr)) onRefused(error);
}

OnError Purchase::WhenRefused() {
  return [self = Ptr(this)](const Ptr<ErrorResponseData>& error) { self->Refuse(error); };
}

void Purchase::SendAll() {
  for (const auto& purchase : std::exchange(all, {}))
    if (const auto waiting = purchase.Lock()) waiting->Send();
}

}  // namespace vantor::backend
