/*
 * Fills the tab with one wooden box that holds its title; the text is kept as a pointer and must
 * outlive it.
 */
#include "ui/screens/EmptyTab.h"

#include "ui/toolkit/ComponentText.h"
#include "ui/toolkit/MenuBaseComponent.h"

namespace
{
class TitleBox : public MenuBaseComponent
{
public:
    const char* title = "";

    void AddComponents() override { AddHeadline(title); }
};
}

void EmptyTab::InitComponents()
{
    AddBox<TitleBox>({ MenuBaseComponent::MENU_WOODEN_BOX, true }, [&](TitleBox& box) { box.title = title; });
}
