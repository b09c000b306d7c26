#pragma once
#include "engine/Graphics/Frame.h"

namespace vantor::engine {

// A headquarters put together by hand, with further depots around it if wanted.
Frame MakeScene(int furtherDepots);

}  // namespace vantor::engine
