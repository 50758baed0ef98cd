#pragma once
// The scene after the loss of a pizza: the player despairs, and then a taxi brings him to the cook (story/cook.h).

#include "story/cutscene.h"

struct obj_player;

cutscene_step cutscene_taxi_start(Ref<obj_player> player);           // the player jumps up in despair
cutscene_step cutscene_taxi_end(Ref<obj_player> player, Room room);  // once he has landed, the taxi comes for him
