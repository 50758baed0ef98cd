#pragma once
// The first hub: what its people and scenes do beyond its table, rooms/legacy/hub.txt.

#include "engine/world.h"

struct obj_cutscene_handler;
struct obj_dialognpc;

inline constexpr Point boat_at_shore{1696, 576};  // in the room hub_island

void prepare_hub_thing(Instance& thing);          // called for each thing that the hub's table has placed (hub.cpp)
void choose_scene(obj_cutscene_handler& runner);  // gives the runner the scene of its room (hub_scenes.cpp)
void choose_dialog(obj_dialognpc& person);        // gives the person his lines (hub_folk.cpp)
