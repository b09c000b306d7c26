#pragma once

namespace vantor::ui {

void Register();

}  // namespace vantor::ui
