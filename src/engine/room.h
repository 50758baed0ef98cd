#pragma once
// The current room: how the world moves on to another one, its layers, and the view. A game begins in one room, and
// goes on until `end_game`.
//
//   go_to_room(room_named("tower_1"));   happens after the last phase of this frame
//   layer("Tiles_1").visible = false;    no effect if there is no such layer

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/room_data.h"

Room current_room();
Room previous_room();
int room_width();
int room_height();

// ---- A change of room --------------------------------------------------------------------------
// Requests a change of room, which happens after the last phase of the frame. The last request wins.
//
// 1. Every `room_end` of the old room runs.
// 2. All instances that are not `persistent` are removed, also those asleep or frozen. Nothing that play has changed in
//    the room outlives the visit.
// 3. The new room's placed instances are made, in the order of its file. Each gets its fields, `create`, its fields
//    once more, and its creation script. One that was carried along is not made again.
// 4. The room's start script runs.
// 5. Every `room_start` runs: first for the kind of `set_first_at_room_start`, then for the other persistent instances,
//    then for the rest. An instance that is asleep gets none, and a frozen one gets it when it thaws.
//
// A change that is requested meanwhile follows before anything is drawn. More than 16 in a row throw an error.
void go_to_room(Room room);
void restart_room();
Room requested_room();   // unset: no change is due
void change_room_now();  // for the main loop and tests: enters the requested room, if any
// Sets the kind whose `room_start` comes first: the player's. Returns the previous one.
const Kind* set_first_at_room_start(const Kind* kind);

// ---- The game ----------------------------------------------------------------------------------
// Begins a game without any instance or sound. `on_restart` runs before the first room is entered, to
// reset the globals. `game_start` runs once, after the first room's instances were made. `restart_game`
// does all of it again, as soon as everything is saved.
void begin_game(Room first_room, std::function<void()> on_restart = {});
void restart_game();
bool restart_requested();
void end_game();
bool end_requested();

// ---- Layers, as play has changed them ----------------------------------------------------------
Layer& layer(std::string_view name);  // an unseen one, which has no effect, if there is none of that name
Layer* layer_named(std::string_view name);
std::vector<Layer>& all_layers();
Layer& add_layer(Layer layer);
void move_layers();  // by their speeds, at the end of each frame

// ---- The view ----------------------------------------------------------------------------------
// The part of the room that is seen. Its place may be fractional or negative: only the final picture snaps to pixels.
struct View {
  double x = 0, y = 0, width = screen_width, height = screen_height;
  Box box() const { return {pixel(x), pixel(y), pixel(x + width) - 1, pixel(y + height) - 1}; }
  bool operator==(const View&) const = default;
};
inline View view;

// ---- What the room's file places ---------------------------------------------------------------
// Names a placed instance in a complaint about its fields: "tower_1: object 12 (obj_door)"
std::string placed_name(const Instance& instance);
// Mistakes among the room's placed objects, a line each, which are also logged: what `complaint` says of
// an instance before the first `room_start`, and objects with a scale of 0, which are not made.
const std::vector<std::string>& room_complaints();
// Makes an instance as the file of a room does: its fields are set before `create`, and once more after it. Throws a
// RoomError for a field that is unknown or cannot be read.
Instance& make_with_fields(Kind& kind, double x, double y, const std::vector<PlacedField>& fields);
