#pragma once
// The first hub, with the stories that its table cannot tell.

class Instance;
struct obj_cutscene_handler;
struct obj_dialognpc;

void made_in_hub(Instance& thing);  // for each that its table has placed: hub.cpp

void direct(obj_cutscene_handler& runner);  // gives a placed one its scene: hub_scenes.cpp
void give_words(obj_dialognpc& person);     // hub_folk.cpp
