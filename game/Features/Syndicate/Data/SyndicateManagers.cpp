#include "game/Features/Syndicate/Data/SyndicateManagers.h"

namespace vantor::syndicate {

template <class T>
static T Read(const std::map<std::string, T>& texts, const std::string& text, T otherwise, bool* valid) {
  const auto found = texts.find(text);
  if (valid) *valid = found != texts.end();
  return found == texts.end() ? otherwise : found->second;
}

SyndicateRole SyndicateRoleManager::FromString(const std::string& text, bool* valid) {
  static const std::map<std::string, SyndicateRole> texts{{"leader", SyndicateRole::Leader},
                                                          {"vice", SyndicateRole::Vice},
                                                          {"senior", SyndicateRole::Senior},
                                                          {"officer", SyndicateRole::Officer}};
  return Read(texts, text, SyndicateRole::None, valid);
}

SyndicateStatus SyndicateStatusManager::FromString(const std::string& text, bool* valid) {
  static const std::map<std::string, SyndicateStatus> texts{{"open", SyndicateStatus::Open}, {"closed", SyndicateStatus::Closed}};
  return Read(texts, text, SyndicateStatus::Closed, valid);
}

PlayerSyndicateStatus PlayerSyndicateStatusManager::FromString(const std::string& text, bool* valid) {
  static const std::map<std::string, PlayerSyndicateStatus> texts{
      {"open", PlayerSyndicateStatus::Open},       {"closed", PlayerSyndicateStatus::Closed}, {"invited", PlayerSyndicateStatus::Invited},
      {"applied", PlayerSyndicateStatus::Applied}, {"member", PlayerSyndicateStatus::Member}, {"other", PlayerSyndicateStatus::Other}};
  return Read(texts, text, PlayerSyndicateStatus::Closed, valid);
}

}  // namespace vantor::syndicate
