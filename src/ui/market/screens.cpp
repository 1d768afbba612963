#include "ui/market/menuBuyWeaponsFromSupplier.h"
#include "ui/market/menuTechnologyQuantityBuy.h"
#include "ui/market/showGameBuyWeapons.h"
#include "ui/market/showGameBuyWeaponsMarket.h"
#include "ui/market/showGameBuyWeaponsSupplier.h"
#include "ui/market/showGameTechnologyScreen.h"
#include "ui/market/showGameWorldMissions.h"

void addMarketScreens(Screens &screens)
{
    screens.add<menuBuyWeaponsFromSupplier>();
    screens.add<menuTechnologyQuantityBuy>();
    screens.add<showGameBuyWeapons>();
    screens.add<showGameBuyWeaponsMarket>();
    screens.add<showGameBuyWeaponsSupplier>();
    screens.add<showGameTechnologyScreen>();
    screens.add<showGameWorldMissions>();
}
