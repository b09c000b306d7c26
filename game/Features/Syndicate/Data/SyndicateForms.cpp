/*
 * Turns the founding and editing forms into request fields; an edit needs its originalData to
 * compare with.
 */
#include "game/Features/Syndicate/Data/SyndicateForms.h"

namespace vantor::syndicate {

backend::FormFields CreateSyndicateData::ToDictionary() const {
  return {{"description", Description},
          {"icon_id", IconId},
          {"open", static_cast<int>(OpenStatus)},
          {"auto_confirm", AutoConfirmNewMembers},
          {"title", Title},
          {"use_em", UseEmeralds}};
}

backend::FormFields UpdateSyndicateData::ToDictionary() const {
  auto fields = CreateSyndicateData::ToDictionary();
  const auto original = originalData->CreateSyndicateData::ToDictionary();
  // Key and value must both match: a new title stays, an unchanged icon_id goes. With no changes,
  // the result is empty.
  std::erase_if(fields, [&](const auto& field) { return std::ranges::count(original, field) > 0; });
  return fields;
}

}  // namespace vantor::syndicate
