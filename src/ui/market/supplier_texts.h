#pragma once

#include "rules/arms_market.h"
#include "state/vantor_handler.h"

/// The supplier's answer to a buyer at that level of relations (100: to itself).
std::string SupplierText(int supplierRelations, bool isAtPeace, bool hasWeaponsToSell);
/// The name of what the supplier would deliver.
std::string modelName(const Country &buyer, int supplier, int type);
/// What keeps arms from a country, an embargo or a blockade, and what ends it; empty for neither.
std::string cutOffText(const Vantor_Handler &h, int country);
/// How often can be bought where countries trade arms, and how much one of them sells; empty elsewhere.
std::string limitsText(const Texts &texts, const Country &buyer, int supplier);
