#pragma once

#include "rules/diplomacy_orders.h"
#include "state/vantor_handler.h"
#include "ui/framework/row.h"

/// How the pages of diplomacy tell of countries and of what can be done about them.

/// How one country stands with another, or who holds it. Those who don't talk are named.
std::string relationText(const Vantor_Handler &h, int country, int other);
/// Green for treaties, red for war.
Role roleOfRelation(int relation);
std::string leaderPicture(const Vantor_Handler &h, int country);

/// What an action does and what it is likely to bring: its chance, the allies that take part, a president's approval.
std::string expectationText(const Texts &texts, const Vantor_Handler &h, const DiplomacyOrder &order);
/// What an action would take that isn't offered now.
std::string termsText(const Texts &texts, int action, int relation);
