#pragma once

#include "ui/toolkit/BaseMenu.h"

#include <functional>

struct Product;

/// The desktop store's question. It lies in front of everything, and nothing closes it but its one answer.
class StoreSheet : public StaticOverlayMenu
{
public:
    using OnAnswer = std::function<void(bool bought)>;

    static StoreSheet& Open(const Product& product, OnAnswer onAnswer);
    StoreSheet(const Product& product, OnAnswer onAnswer) : product(product), onAnswer(std::move(onAnswer)) {}

    void Decide(bool bought);
    void InitComponents() override;
    void OnEventReceived(const GameEvent& event) override;

private:
    const Product& product;
    OnAnswer onAnswer;
};
