/*
 * Counts the living holds, up on construction and down on destruction.
 */
#include "core/PauseHold.h"

namespace
{
int holds = 0;
}

PauseHold::PauseHold()
{
    ++holds;
}

PauseHold::~PauseHold()
{
    --holds;
}

int PauseHold::Count()
{
    return holds;
}
