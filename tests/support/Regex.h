#pragma once

#pragma GCC diagnostic push // a false alarm within std::regex when sanitizers are on
#pragma GCC diagnostic ignored "-Wmaybe-uninitialized"
#include <regex>
#pragma GCC diagnostic pop
