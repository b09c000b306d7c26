#pragma once
#include <nlohmann/json_fwd.hpp>

#include "game/Backend/IBackend.h"
#include "game/Backend/IBackendRegistry.h"
#include "game/Backend/ServerBackendWWW.h"

namespace vantor::backend {

// A backend with a game server behind it: what the live services build on.
class IServerBackend : public IBackend {
 public:
  // Posts a request that changes something, and parses the response's data as T: a Ptr to a record, a list, a map, a string or a bool.
  // What is kept comes back to the service at the next start if the game ends before there is an answer. The server must know it again, and
  // refuse what it has done already: the error's outcome is then uncertain.
  template <class T>
  void Change(const std::string& endpoint, FormFields fields, OnSuccess<T> onSuccess, OnError onError, Asking asking = Asking::Openly,
              std::string kept = {}) {
    Send(RequestKind::Change, endpoint, std::move(fields), Parsed(std::move(onSuccess), false), std::move(onError), asking,
         std::move(kept));
  }
  // The same, ignoring the response's data.
  void Change(const std::string& endpoint, FormFields fields, OnSuccess<> onSuccess, OnError onError, Asking asking = Asking::Openly) {
    Send(RequestKind::Change, endpoint, std::move(fields), Ignored(std::move(onSuccess)), std::move(onError), asking);
  }
  // Posts a change that the server makes once, however often it is asked: the request says what shall be, or up to which time credits are
  // collected, or the server refuses it the second time, as when a reward is claimed by its id. So it is asked again if an answer is lost,
  // and only if that is refused, nobody knows what became of it. What may be wanted twice, as the next level, isn't like that.
  // It is Repeatable if the server would agree each time.
  template <class T>
  void Ensure(const std::string& endpoint, FormFields fields, OnSuccess<T> onSuccess, OnError onError,
              RequestKind kind = RequestKind::Ensure) {
    Send(kind, endpoint, std::move(fields), Parsed(std::move(onSuccess), false), std::move(onError));
  }
  void Ensure(const std::string& endpoint, FormFields fields, OnSuccess<> onSuccess, OnError onError,
              RequestKind kind = RequestKind::Ensure) {
    Send(kind, endpoint, std::move(fields), Ignored(std::move(onSuccess)), std::move(onError));
  }
  // Posts a request that only reads. An empty answer is a record without values, as a new player's counters are.
  template <class T>
  void Read(const std::string& endpoint, FormFields fields, OnSuccess<T> onSuccess, OnError onError, Asking asking = Asking::Openly) {
    Send(RequestKind::Read, endpoint, std::move(fields), Parsed(std::move(onSuccess), true), std::move(onError), asking);
  }
  // The same for what every player has: an empty answer is an error.
  template <class T>
  void ReadVital(const std::string& endpoint, FormFields fields, OnSuccess<T> onSuccess, OnError onError, Asking asking = Asking::Openly) {
    Send(RequestKind::Read, endpoint, std::move(fields), Parsed(std::move(onSuccess), false), std::move(onError), asking);
  }
  // Delays requests to the endpoint until this long after the latest one, so that a burst is sent together.
  virtual void AddDelayTime(const std::string& endpoint, float seconds) = 0;

  virtual Ptr<IBackendRegistry> GetPlayerRegistry(int playerId) = 0;  // for any player
  virtual bool IsWaiting() const = 0;                                 // for an answer
  // Tries at once what could not be sent in time and is kept for the next run. False if nothing has to wait for it.
  virtual bool HurryKeptRequests() { return false; }

  void OnServerErrorDefault(const Ptr<ErrorResponseData>& error, MessageErrorCodes code) override;

 protected:
  // If it throws, because of malformed data or a failing callback, onError is called.
  using Receiver = std::function<void(const nlohmann::json& data)>;
  virtual void Send(RequestKind kind, const std::string& endpoint, FormFields fields, Receiver receiver, OnError onError,
                    Asking asking = Asking::Openly, std::string kept = {}) = 0;

 private:
  static Receiver Ignored(OnSuccess<> onSuccess) {
    return [onSuccess = std::move(onSuccess)](const nlohmann::json&) { onSuccess(); };
  }
  template <class T>
  static Receiver Parsed(OnSuccess<T> onSuccess, bool mayBeEmpty) {
    return [onSuccess = std::move(onSuccess), mayBeEmpty](const nlohmann::json& data) {
      T value{};
      Convert(data, ValueTypeOf<T>(), &value, mayBeEmpty);
      onSuccess(value);
    };
  }
  static void Convert(const nlohmann::json& data, const ValueType& type, void* value, bool mayBeEmpty);
};

// The base of the live services. They live as long as their backend, which also cancels their requests.
template <class Service>
class ServerService : public Service {
 public:
  explicit ServerService(IServerBackend* backend) : backend(backend) {}

 protected:
  Ref<IServerBackend> backend;
};

}  // namespace vantor::backend
