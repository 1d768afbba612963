#pragma once

/// What a text means to the player. Whatever shows it as a colour says it in words or signs as well.
enum class Tone { neutral, good, danger };
