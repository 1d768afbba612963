#pragma once

#include "platform/texts.h"

/// While it lives, every text is the name of its key.
class NamedTexts {
public:
    NamedTexts()
    {
        for (int key = 0; key < static_cast<int>(Text::count); ++key)
            texts.set(static_cast<Text>(key), std::string(nameOf(static_cast<Text>(key))));
        useTexts(&texts);
    }
    ~NamedTexts() { useTexts(nullptr); }
    NamedTexts(const NamedTexts &) = delete;
    NamedTexts &operator=(const NamedTexts &) = delete;

    Texts texts;
};
