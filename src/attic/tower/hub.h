#pragma once
// The first hub: what its people and scenes do beyond its table.

class Instance;
struct obj_cutscene_handler;
struct obj_dialognpc;

void made_in_hub(Instance& thing);  // called for each thing that its table has placed (hub.cpp)

void direct(obj_cutscene_handler& runner);  // gives it the scene of its room (hub_scenes.cpp)
void give_words(obj_dialognpc& person);     // gives him his dialog (hub_folk.cpp)
