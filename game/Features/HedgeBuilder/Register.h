#pragma once

namespace vantor::hedgebuilder {

void Register();

}  // namespace vantor::hedgebuilder
