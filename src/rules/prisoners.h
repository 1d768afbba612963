#pragma once

#include "state/vantor_handler.h"

/// Soldiers that one country (the holder) took from another (their origin). A deal loads the countries that it
/// changes into T and Y and stores them.

std::string selectedPrisonersTypeText(int view);
std::string selectedPrisonersTypeImage(int view);

void AddCapturedPoWs(Vantor_Handler &h, int holder, int origin, int amount);
void UpdatePoWCount(Vantor_Handler &h, int holder, int origin, int newCount);

/// The holder lets all soldiers of the origin go.
void ActionReleasePrisoners(Vantor_Handler &h, int holder, int origin);
/// The origin buys its soldiers back, if it can pay for all of them.
void ActionRansomPrisoners(Vantor_Handler &h, int holder, int origin, bool addNews);
/// Both countries let each other's soldiers go.
void ActionExchangePrisoners(Vantor_Handler &h, int player, int target, bool addNews);

/// What a country does in a month with the prisoners it holds.
void HandlePoWLogic(Vantor_Handler &h, int holder);
