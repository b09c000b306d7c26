#pragma once

namespace vantor::audio {

void Register();

}  // namespace vantor::audio
