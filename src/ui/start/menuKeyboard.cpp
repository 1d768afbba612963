#include "ui/start/menuKeyboard.h"

void menuKeyboard::activated()
{
    h.getSandboxInformation();
    Screen::activated();
}

void menuKeyboard::redraw(const Texts &texts)
{
    const auto keyFor = [&](const std::string &keys, Text first, Text second) {
        return Row{.title = keys + texts[first] + "/" + texts[second]};
    };
    const auto switchFor = [&](const std::string &keys, Text subject) {
        return keyFor(keys + texts[subject] + " ", Text::on, Text::off);
    };
    title = texts[Text::keyboard];
    back = texts[Text::settings];
    keyboardKeys.setRows({{.title = "Tab - " + texts[Text::to_next_entry]},
                          keyFor("Esc - ", Text::back, Text::close),
                          keyFor("Enter - ", Text::choose, Text::switch_on),
                          {.title = "+/- " + texts[Text::zoom_the_map]},
                          switchFor("S - ", Text::sound),
                          switchFor("A or F1 ", Text::screen_reader),
                          switchFor("H - ", Text::show_help)});
}
