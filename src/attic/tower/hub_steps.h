#pragma once
// What the scenes of the first hub are made of. See cutscene.h.

#include <functional>
#include <initializer_list>
#include <vector>

#include "attic/story/scene_steps.h"
#include "story/story_props.h"

using Steps = std::vector<cutscene_step>;
Steps joined(std::initializer_list<Steps> parts);

// Shows another room, and plays the steps `there`. The view follows the player, who is hidden at that place: on a
// floor, or floating where there is none.
enum HiddenPlayer { on_floor, in_air };
Steps visit(const char* room, Point place, HiddenPlayer player, const Steps& there);

Steps go_and_see(const Steps& visits);  // visits other rooms after a level, and comes back to this one

cutscene_step thud(double pixels);  // a heavy step, which shakes the view

// An actor is known by the picture that it shows.
obj_actor& bring(Sprite picture, Point place);
obj_actor* actor_with(Sprite picture);

// Moves an actor until `act` returns true. A missing actor counts as arrived.
cutscene_step move_actor(Sprite picture, std::function<bool(obj_actor&)> act);

// ---- Scenes ------------------------------------------------------------------------------------

Steps return_scene();  // greets a player who comes back to this room from a level (hub_returns.cpp)

// Scenes after a level that have files of their own:
Steps after_beach();    // the painter comes home by boat (hub_boat.cpp)
Steps after_freezer();  // the dragon wakes up, and breaks the ice in other rooms (hub_dragon.cpp)
Steps after_war();      // a plane drops a bomb on the entrance of the tower (hub_war.cpp)
