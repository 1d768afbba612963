#pragma once

#include "platform/texts.h"

/// While it lives, every text is its own name after an underscore, so that a sentence shows which texts it is made of;
/// amounts of money have their number.
class NamedTexts {
public:
    NamedTexts()
    {
        for (int key = 0; key < numberOfTexts(); ++key)
            texts.set(static_cast<Text>(key), "_" + std::string(nameOf(static_cast<Text>(key))));
        texts.set(Text::millions_of_dollars, "${amount} _million");
        useTexts(&texts);
    }
    ~NamedTexts() { useTexts(nullptr); }
    NamedTexts(const NamedTexts &) = delete;
    NamedTexts &operator=(const NamedTexts &) = delete;

    void set(Text key, std::string text) { texts.set(key, std::move(text)); }

private:
    Texts texts;
};
