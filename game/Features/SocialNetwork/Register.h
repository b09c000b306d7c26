#pragma once

namespace vantor::socialnetwork {

void Register();

}  // namespace vantor::socialnetwork
