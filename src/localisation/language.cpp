#include "localisation/language.h"

#include "platform/log.h"

#include <pugixml.hpp>

constexpr int english = 1;

Language *Language::Instance = nullptr;

Language::Language(LanguageContainers languageContainers, SaveManager &saveManager, LanguageWindow languageWindow)
    : saves(saveManager), window(std::move(languageWindow)), files(std::move(languageContainers))
{
    if (Instance)
        logLine("Warning: multiple Language in scene!");
    else
        Instance = this;
    setGlobalLanguageVariable(0);
}

Language::~Language()
{
    useTexts(nullptr);
    if (Instance == this)
        Instance = nullptr;
}

/// The text of an element, that of all markup inside it included.
static std::string innerText(const pugi::xml_node &node)
{
    std::string text = node.value();
    for (const pugi::xml_node &child : node)
        text += innerText(child);
    return text;
}

static void readTexts(const LanguageContainer &file, Texts &texts)
{
    std::string xml = xmlOf(file);
    if (xml.empty())
        return;
    pugi::xml_document document;
    const pugi::xml_parse_result result =
        document.load_buffer_inplace(xml.data(), xml.size(), pugi::parse_default | pugi::parse_ws_pcdata);
    if (!result) {
        logLine("The language file " + file.LanguageName + " is damaged: " + result.description());
        return;
    }
    for (const pugi::xml_node &element : document.child("resources").children("string"))
        if (const Text key = textNamed(element.attribute("name").value()); key != noText)
            texts.set(key, innerText(element));
}

const Texts &Language::textsIn(int languageID)
{
    const bool isKnown = languageID >= 0 && languageID < static_cast<int>(files.size());
    const auto id = static_cast<std::size_t>(isKnown ? languageID : english);
    if (!language[id]) {
        language[id] = std::make_unique<Texts>();
        readTexts(files[id], *language[id]);
        if (id != english)
            language[id]->fallBackTo(textsIn(english));
    }
    return *language[id];
}

void Language::start()
{
    FinalSettings(saves.PlayerSettings().langID);
    LoadFonts();
    tellListeners(saves.PlayerSettings().langID);
}

void Language::setLanguage(int languageID)
{
    FinalSettings(languageID);
    saves.PlayerSettings().langID = languageID;
    saves.Save();
    LoadFonts();
    tellListeners(languageID);
}

void Language::FinalSettings(int languageID)
{
    setGlobalLanguageVariable(languageID);
    UpdateUI();
}

void Language::UpdateUI()
{
    window.activateStartScreen();
    updateScreenLanguage();
}

void Language::updateScreenLanguage()
{
    for (std::size_t i = 0; i < languageChangeBases.size(); ++i)
        languageChangeBases[i]->ChangeLanguage(currentTexts());
}

void Language::setGlobalLanguageVariable(int languageID)
{
    currentID = languageID;
    useTexts(&textsIn(languageID));
}

std::string Language::code() const
{
    const int known = kindOfLanguage(saves.PlayerSettings().langID).id;
    const std::string &label = files[static_cast<std::size_t>(known)].LanguageName; // "11-de"
    return label.empty() ? "en" : label.substr(label.find('-') + 1);
}

void Language::tellListeners(int languageID) const
{
    for (const auto &listener : onLanguageChanged)
        listener(languageID);
}

std::string getLanguageText(int languageID)
{
    if (languageID == 40)
        return textOf(Text::portuguese) + " (Brazil)";
    const Text name = numbered(TextFamily::TEXT_LANG_, languageID);
    return textOf(name == noText ? Text::english : name);
}
