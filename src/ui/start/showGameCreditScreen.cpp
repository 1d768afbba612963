#include "ui/start/showGameCreditScreen.h"

#include "state/constants.h"

static constexpr auto acknowledgements =
    "Icons: game-icons.net, drawn by Lorc, Delapouite and many others (package @iconify-json/game-icons), "
    "licence CC BY 3.0. Scenes and banners use them changed.\n"
    "Flags: iso-flags-svg, in the public domain\n"
    "Outlines of the countries: Natural Earth, in the public domain\n"
    "Names of countries and languages: Unicode CLDR (cldr-localenames-full, cldr-dates-full), Unicode License\n"
    "Instruments: Fluid R3 Mono GM by Frank Wen, Michael Cowgill and others (fluidr3mono-gm-soundfont), MIT licence\n"
    "Their player and sound files: FluidSynth and libsndfile, GNU Lesser General Public License\n"
    "Letters: Noto Sans and Noto Sans CJK (fonts-noto-core, fonts-noto-cjk), SIL Open Font License\n"
    "Pictures from drawings: librsvg, GNU Lesser General Public License\n"
    "Window, sound and speech: Qt 6, GNU Lesser General Public License\n"
    "Files: pugixml, MIT licence; zlib, zlib licence\n"
    "Online play: OpenSSL, Apache License 2.0";

void showGameCreditScreen::activated()
{
    title = "Credits";
    subtitle.setEnglish("Fifty countries, one month at a time");
    creditsText.setEnglish(acknowledgements);
    back = "Start menu";
    showDevice();
}

void showGameCreditScreen::showDevice()
{
    const DeviceFacts device = game.platform.deviceFacts();
    h.getTokensInformation();
    androidVersion.setEnglish("Game: Quorvant \r\nOperating System: " + device.operatingSystem + " - Game version: " +
                              std::string(Constants::GameVersionNum) + " - PlayerID: " + std::to_string(h.uID));
    screenMetrics.setEnglish("Screen Metrics - ScreenHeight: " + std::to_string(device.screenHeight) +
                             ", ScreenWidth: " + std::to_string(device.screenWidth));
    screenDensity.setEnglish("Screen Density: " + QString::number(device.screenDensity).toStdString());
    screenSize.setEnglish("Screen Size: " + device.resolution);
    networkConnectivityTxt.setEnglish("Network Connectivity: " + device.reachability);
}
