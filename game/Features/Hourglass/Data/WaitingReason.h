#pragma once

namespace vantor::hourglass {

// The text's key for whoever has waited for the server since then, in real time; empty for the first seconds.
const char* ExplainWaiting(double since, bool isLineAway);

}  // namespace vantor::hourglass
