#pragma once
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
  struct SyndicateBadge : Object {
    std::string Title;
    int IconId = 0;
    FIELDS(SyndicateBadge, KEY(Title, "title"), KEY(IconId, "icon_id"))
  };
  struct Contact : Object {
    std::string Id;
    std::string Name;
    std::string Status;
    bool IsOnline = false;
    std::string Flag;
    int Level = 0;
    SyndicateBadge Syndicate;
    FIELDS(Contact, KEY(Id, "id"), KEY(Name, "name"), KEY(Status, "status"), KEY(IsOnline, "online"), KEY(Flag, "flag"), KEY(Level, "lvl"),
           KEY(Syndicate, "syndicate"))
  };

  struct FoundContact : Object {
    std::string Id, SocialId, Name;
    FIELDS(FoundContact, KEY(Id, "id"), KEY(SocialId, "fb_id"), KEY(Name, "screen_name"))
  };

  std::vector<Contact> GetContacts(const MockRequest& request);
  std::string Ask(const MockRequest& request);
  std::string Accept(const MockRequest& request);
  std::string Cancel(const MockRequest& request);
  std::vector<FoundContact> Search(const MockRequest& request);
  bool Link(const MockRequest& request);

  std::map<int, MockContact>& GetData() { return server->State.Contacts; }
};

}  // namespace vantor::backend::mock
