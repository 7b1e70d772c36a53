#pragma once

#include "services/Store.h"

#include <map>

class StoreSheet;

/// Stands in for a store: it asks by a sheet, charges no money, and keeps its orders in the data folder.
class DesktopStore : public Store
{
public:
    static constexpr const char* ORDER_FILE = "orders.txt";

    enum class Answer
    {
        ASK_THE_PLAYER,
        SUCCESS,
        FAILURE,
        SILENCE,
    };
    /// For tests; also for a purchase that is waiting.
    Answer answer = Answer::ASK_THE_PLAYER;

    void Buy(const std::string& product) override { request = product; }
    int DeliveredOrder() const override { return deliveredOrder; }
    void CloseOrders(int last) override;
    bool OnBackKey() override;

    void OnAttached() override { ReadOrders(); }
    void OnStep(float seconds) override;

private:
    void AnswerRequest();
    void Conclude(const std::string& product, bool bought);
    bool PlaceOrder(const std::string& product);
    void DeliverOpenOrder();
    void Deliver(int order);
    void ReadOrders();
    bool WriteOrders() const;

    std::string request;               // waits for its answer
    std::map<int, std::string> orders; // the product by number
    int deliveredOrder = 0;
    Link<StoreSheet> sheet;
};
