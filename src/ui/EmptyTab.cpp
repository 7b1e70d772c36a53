/*
 * Fills the tab with one wooden box, which receives the tab's title and shows it as its headline.
 */
#include "ui/EmptyTab.h"

#include "ui/ComponentText.h"
#include "ui/MenuBaseComponent.h"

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
