#pragma once
// What the scenes of the first hub are made of. See cutscene.h.

#include "attic/tower/hub.h"
#include "story/cutscene.h"
#include "story/story_props.h"

using Steps = std::vector<cutscene_step>;
Steps joined(std::initializer_list<Steps> parts);

// Shows another room, and plays the steps `there`. The view follows the player, who is hidden at that place: on a
// floor, or floating where there is none.
enum HiddenPlayer { on_floor, in_air };
Steps visit(const char* room, double x, double y, HiddenPlayer player, const Steps& there);

// Shows other rooms after a level, and comes back to this one.
Steps go_and_see(const Steps& visits, const Steps& end);

// Puts the players where they left the hub, frees them, and marks the story as told.
cutscene_step arrive(const char* flag);

cutscene_step thud(double pixels);  // a heavy step, which shakes the view

obj_actor& bring(Sprite sprite, double x, double y);
obj_actor* actor_with(Sprite sprite);

// Moves an actor until `act` returns true. A missing actor counts as arrived.
cutscene_step move_actor(Sprite sprite, std::function<bool(obj_actor&)> act);

// ---- Scenes with a file of their own -----------------------------------------------------------

Steps return_scene();   // of a return from a level to this room (hub_returns.cpp)
Steps after_freezer();  // the dragon wakes up, and breaks the ice in other rooms (hub_dragon.cpp)
Steps after_war();      // a plane drops a bomb on the entrance of the tower (hub_war.cpp)
