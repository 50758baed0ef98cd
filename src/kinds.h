/*
 * Hands the game's kinds to the engine in one call.
 */
#pragma once

void set_game_kinds();
