#include "ui/market/supplier_texts.h"

#include "news/words.h"

std::string cutOffText(const Vantor_Handler &h, int country)
{
    if (underArmsEmbargo(h, country))
        return textOf(Text::barred_from_weapons);
    return isBlockaded(h, country) ? blockadeText(h) : "";
}

std::string limitsText(const Texts &texts, const Country &buyer, int supplier)
{
    if (buyer.Mode != mode::armsTrade)
        return "";
    return texts[Text::buy_once_a_month] +
           (sellsOwnArms(buyer, supplier) ? " " + texts[Text::how_much_countries_sell] : "");
}
