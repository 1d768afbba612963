#include "ui/start/menuKeyboard.h"

void menuKeyboard::activated()
{
    h.getSandboxInformation();
    Q_EMIT fastScrollUp();
    updateScreenLanguage();
}

void menuKeyboard::redraw(const Texts &texts)
{
    const auto keyFor = [&](const std::string &keys, Text first, Text second) {
        return keys + texts[first] + "/" + texts[second] + "\n";
    };
    const auto switchFor = [&](const std::string &keys, Text subject) {
        return keyFor(keys + texts[subject] + " ", Text::on, Text::off);
    };
    title = texts[Text::GAMEUPDATE1408];
    back = texts[Text::sandbox_1];
    keyboardKeyText = keyFor("Esc - ", Text::BACK, Text::GAMEUPDATE1006) +
                      keyFor("Enter - ", Text::select, Text::GAMEUPDATE1216) + "+/- " + texts[Text::GAMEUPDATE1410] +
                      "\n" + switchFor("S - ", Text::sound) + switchFor("A or F1 ", Text::new_update39) +
                      switchFor("H - ", Text::GAMEUPDATE1405);
}
