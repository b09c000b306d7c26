#pragma once

namespace vantor::camera {

void Register();

}  // namespace vantor::camera
