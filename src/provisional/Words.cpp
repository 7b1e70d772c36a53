/*
 * Uses the key itself as the text; fillings aren't inserted into it.
 */
#include "ui/Words.h"

Words::Words(const char* key) : text(key) {}
Words::Words(const char* key, std::initializer_list<Filling>) : text(key) {}
Filling::Filling(std::string_view placeholder, int number) : placeholder(placeholder), value(std::to_string(number)) {}
