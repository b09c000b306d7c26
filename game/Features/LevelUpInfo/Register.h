#pragma once

namespace vantor::levelupinfo {

void Register();

}  // namespace vantor::levelupinfo
