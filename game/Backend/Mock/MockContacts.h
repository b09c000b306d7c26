#pragma once
#include "game/Backend/Friends/IBackendFriends.h"
#include "game/Backend/Mock/MockService.h"

namespace vantor::backend::mock {

// The player's friends and friend requests.
class MockContacts : public MockService {
 public:
  using MockService::MockService;

  void AddEndpoints() override;
  void Reset() override;
  void FinishTimers() override;

 private:
  using Contact = friends::ContactServerResponse;
  using FoundContact = friends::SearchResultFriends;

  std::vector<Contact> GetContacts(const MockRequest& request);
  std::string Ask(const MockRequest& request);
  std::string Accept(const MockRequest& request);
  std::string Cancel(const MockRequest& request);
  std::vector<FoundContact> Search(const MockRequest& request);
  bool Link(const MockRequest& request);

  std::map<int, MockContact>& GetData() { return server->State.Contacts; }
};

}  // namespace vantor::backend::mock
