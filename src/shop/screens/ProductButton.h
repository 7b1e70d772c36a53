#pragma once

#include "ui/toolkit/ComponentFullButton.h"

struct Product;

/// The row that starts the purchase of a product and names its price, as this edition writes prices.
class ProductButton : public ComponentFullButton
{
public:
    /// "$PRICE" in the label stands for the price.
    void Create(const Product& sold, const Words& words);
    /// A row that was made while the game loaded had no price yet.
    void Show() override;

private:
    std::string Label() const;

    const Product* product = nullptr;
    std::string label;
};
