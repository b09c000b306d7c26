/*
 * Translates the server's words for roles and statuses into enum values through three fixed
 * tables. FromString and IsValidString look at the same table, so a word added there is known to
 * both. Matching is exact, case included: "leader" is known, "Leader" isn't. SyndicateRole::None
 * and the two Unknown values have no word, so a valid result is never one of them.
 */
#include "game/Features/Syndicate/Data/SyndicateManagers.h"

namespace vantor::syndicate {

static const std::map<std::string, SyndicateRole> roleTexts{{"leader", SyndicateRole::Leader},
                                                            {"vice", SyndicateRole::Vice},
                                                            {"senior", SyndicateRole::Senior},
                                                            {"officer", SyndicateRole::Officer}};
static const std::map<std::string, SyndicateStatus> statusTexts{{"open", SyndicateStatus::Open}, {"closed", SyndicateStatus::Closed}};
static const std::map<std::string, PlayerSyndicateStatus> playerStatusTexts{
    {"open", PlayerSyndicateStatus::Open},       {"closed", PlayerSyndicateStatus::Closed}, {"invited", PlayerSyndicateStatus::Invited},
    {"applied", PlayerSyndicateStatus::Applied}, {"member", PlayerSyndicateStatus::Member}, {"other", PlayerSyndicateStatus::Other}};

template <class T>
static T Read(const std::map<std::string, T>& texts, const std::string& text, T otherwise, bool* valid) {
  const auto found = texts.find(text);
  // valid may be null, for callers that are content with the fallback. Otherwise it is written in
  // both cases, so the caller needn't set it first.
  if (valid) *valid = found != texts.end();
  return found == texts.end() ? otherwise : found->second;
}

SyndicateRole SyndicateRoleManager::FromString(const std::string& text, bool* valid) {
  return Read(roleTexts, text, SyndicateRole::None, valid);
}

SyndicateStatus SyndicateStatusManager::FromString(const std::string& text, bool* valid) {
  return Read(statusTexts, text, SyndicateStatus::Closed, valid);
}

PlayerSyndicateStatus PlayerSyndicateStatusManager::FromString(const std::string& text, bool* valid) {
  // Falls back to Closed rather than Unknown, so CanApply and CanLeave both refuse.
  return Read(playerStatusTexts, text, PlayerSyndicateStatus::Closed, valid);
}

bool SyndicateRoleManager::IsValidString(const std::string& text) { return roleTexts.contains(text); }
bool SyndicateStatusManager::IsValidString(const std::string& text) { return statusTexts.contains(text); }
bool PlayerSyndicateStatusManager::IsValidString(const std::string& text) { return playerStatusTexts.contains(text); }

}  // namespace vantor::syndicate
