#pragma once

#include "ui/toolkit/BaseMenu.h"

/// Stands in for the screen of a tab that has nothing to show yet: its name, and room for what comes.
class EmptyTab : public ScrollableMenu
{
public:
    explicit EmptyTab(const char* title) : title(title) {}
    void InitComponents() override;

private:
    const char* title;
};
