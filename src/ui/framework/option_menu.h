#pragma once

#include "ui/framework/screen.h"

/// A title and options to choose from. A menu fills them in its redraw:
///
///     title = texts[Text::choose_difficulty];
///     options.setRows({{.title = texts[Text::difficulty_easy], .press = [this] { selectedDifficulty(1); }}, ...});
///
/// An option shows its title, its detail and its first picture.
class OptionMenu : public Screen {
    Q_OBJECT
    NAME_IN_QML(OptionMenu)
    CONTROL(List, options)
public:
    using Screen::Screen;
    const char *sharedPage() const override { return "OptionMenuPage"; }

protected:
    void redraw(const Texts &texts) override;
    /// The options and the title.
    virtual void redrawOptions(const Texts &texts) = 0;
    /// As a rule the sound keeps playing.
    void goBackButton() override { goBack(); }
};
