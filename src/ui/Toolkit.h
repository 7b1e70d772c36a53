#pragma once

// Everything that a screen is written with. docs/screens.md tells how.

#include "ui/BaseMenu.h"
#include "ui/BlockingLayer.h"
#include "ui/ComponentBaseItemList.h"
#include "ui/ComponentFullButton.h"
#include "ui/ComponentText.h"
#include "ui/DefaultButton.h"
#include "ui/InfoTouchText.h"
#include "ui/InputControlManager.h"
#include "ui/InputRows.h"
#include "ui/Layout.h"
#include "ui/MenuBaseComponent.h"
#include "ui/PurchaseDefaultButton.h"
#include "ui/TiledBar.h"
#include "ui/TiledBox.h"
#include "ui/ToggleSpritePrefab.h"
