/*
 * Defines the confirmation call with an empty body: no dialog opens.
 */
#include "core/ConfirmDialogs.h"

void CreateMenuConfirmStopCheating() {}
