#include "ui/market/menuBuyWeaponsFromSupplier.h"
#include "ui/market/menuTechnologyQuantityBuy.h"
#include "ui/market/showGameBuyWeapons.h"
#include "ui/market/showGameBuyWeaponsMarket.h"
#include "ui/market/showGameBuyWeaponsSupplier.h"
#include "ui/market/showGameTechnologyScreen.h"
#include "ui/market/showGameWorldMissions.h"

void addMarketScreens(Screens &screens)
{
    screens.add<menuBuyWeaponsFromSupplier>(To::menuBuyWeaponsFromSupplier);
    screens.add<menuTechnologyQuantityBuy>(To::menuTechnologyQuantityBuy);
    screens.add<showGameBuyWeapons>(To::showGameBuyWeapons);
    screens.add<showGameBuyWeaponsMarket>(To::showGameBuyWeaponsMarket);
    screens.add<showGameBuyWeaponsSupplier>(To::showGameBuyWeaponsSupplier);
    screens.add<showGameTechnologyScreen>(To::showGameTechnologyScreen);
    screens.add<showGameWorldMissions>(To::showGameWorldMissions);
}
