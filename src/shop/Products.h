#pragma once

#include "core/EventType.h"
#include "core/player/Offer.h"

#include <span>
#include <string>
#include <string_view>

class TreasureData;

/// Products of one kind are on sale, and leave their marks, by the same rules.
enum class ProductKind
{
    DIAMONDS,
    GOBLIN,
    ONE_TIME,
    BOTANIST, // one offer for each spring and summer
    BLITZ,
    STATUE,
    SUPER_TRADER,
    SANTA_OFFER,
    SANTA, // alone, from his card
    EXTRA_TIME,
    TOKENS,
};

/// Something that is sold for real money: what it costs, what it gives and what is said about it.
struct Product
{
    struct Goods
    {
        bool goblin = false; // the second one, with its places in the treasure room
        int diamonds = 0, gold = 0, charges = 0, doubleGoldHours = 0, darkFlowers = 0, darkSeeds = 0;
        void (TreasureData::*chest)(int, float) = nullptr;
        int chests = 1;
        int employee = 0, training = 0;
        int seasonDays = 0, adTokens = 0, vipPoints = 0;
    };
    struct Thanks
    {
        const char* key;
        float duration, heightShare;
    };

    const char* id;
    ProductKind kind;
    UniqueOfferType offer; // under which it is offered and remembered
    int yuan;
    float otherPrice;   // as the store lists it for reference
    float countedPrice; // as money spent
    Goods goods;
    EventType startEvent;
    const char* description;
    Thanks thanks;

    /// Says that it is paid.
    EventType FinishEvent() const { return static_cast<EventType>(startEvent + 1); }
    /// Tells it from the others that share its events: the size of a pack, the id of a super trader. Otherwise 0.
    int Number() const;
    std::string Description() const;
    /// Its price on the chat platform.
    int Vossiks() const;
};

std::span<const Product> Products();
/// Null when there is none.
const Product* FindProduct(std::string_view id);
const Product* FindProduct(UniqueOfferType offer);
bool IsBotanistOffer(UniqueOfferType offer);

/// The words under which a Chinese store lists a product.
struct Listing
{
    std::string_view id, name, description;
};
const Listing& ListingOf(const Product& product);
