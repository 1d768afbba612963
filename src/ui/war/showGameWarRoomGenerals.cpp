#include "ui/war/showGameWarRoomGenerals.h"

#include "news/words.h"
#include "rules/generals.h"

void showGameWarRoomGenerals::activated()
{
    Screen::activated();
    PlaySound("warroom.ogg", true);
}

void showGameWarRoomGenerals::redraw(const Texts &texts)
{
    const Country own = ownCountry(h);
    showLeader();
    title = texts[Text::generals];
    subtitle = texts[Text::for_the_head_of_state];
    std::string rule = texts[Text::one_general_at_a_time] + " " + texts[Text::generals_serve_6_months];
    if (own.GeneralsSelectTime > 0)
        rule += " " + texts[Text::months_left] + " " + std::to_string(own.GeneralsSelectTime);
    warCommitText_generals = rule;
    back = texts[Text::war_room];
    menu = texts[Text::menu];
    std::vector<Row> rows;
    for (int general = 1; general <= static_cast<int>(allGenerals().size()); ++general)
        rows.push_back(generalRow(texts, general));
    generals.setRows(std::move(rows));
}

Row showGameWarRoomGenerals::generalRow(const Texts &texts, int number)
{
    const Country own = ownCountry(h);
    const General &general = allGenerals()[static_cast<std::size_t>(number) - 1];
    const bool leads = own.Generals == number;
    return {.title = texts[general.name],
            .detail = leads ? texts[Text::active] : "",
            .pictures = {{.picture = "general_" + std::to_string(number), .kind = Picture::Portrait}},
            .cells = {{.label = warOperationTypeText(general.operation), .value = "+10%"},
                      {.label = texts[general.strongUnit], .value = "+5%"},
                      {.label = texts[general.weakerUnit], .value = "+3%"}},
            .press = [this, number] { selectGeneral(number); },
            .marked = leads,
            .enabled = whyNot(h, Appointment{own.PlayerID, number}) == message::none};
}

void showGameWarRoomGenerals::selectGeneral(int general)
{
    carryOut(h, Appointment{ownCountry(h).PlayerID, general});
    redrawNow();
}

void showGameWarRoomGenerals::goBackButton()
{
    h.windowType = warWindow::attacks;
    backKey();
}
