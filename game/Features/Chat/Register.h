#pragma once

namespace vantor::chat {

void Register();

}  // namespace vantor::chat
