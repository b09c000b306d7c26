#pragma once

namespace vantor::toolbox {

// Small general-purpose behaviours that any scene may use.
void Register();

}  // namespace vantor::toolbox
