#pragma once
// The first hub: what its people and scenes do beyond its table.

class Instance;
struct obj_cutscene_handler;
struct obj_dialognpc;

void finish_hub_thing(Instance& thing);  // called for each thing that the hub's tables have placed (hub.cpp)

void choose_scene(obj_cutscene_handler& runner);  // that of its room (hub_scenes.cpp)
void choose_dialog(obj_dialognpc& person);        // that of this person (hub_folk.cpp)
