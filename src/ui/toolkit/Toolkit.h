#pragma once

// Everything that a screen is written with. docs/screens.md tells how.

#include "ui/toolkit/BaseMenu.h"
#include "ui/toolkit/BlockingLayer.h"
#include "ui/toolkit/ComponentBaseItemList.h"
#include "ui/toolkit/ComponentFullButton.h"
#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/DefaultButton.h"
#include "ui/toolkit/InfoTouchText.h"
#include "ui/toolkit/InputControlManager.h"
#include "ui/toolkit/InputRows.h"
#include "ui/toolkit/Layout.h"
#include "ui/toolkit/MenuBaseComponent.h"
#include "ui/toolkit/PurchaseDefaultButton.h"
#include "ui/toolkit/TiledBar.h"
#include "ui/toolkit/TiledBox.h"
#include "ui/toolkit/ToggleSpritePrefab.h"
