#pragma once
// What can be told of a room by its name alone.

#include <optional>
#include <string>
#include <string_view>

#include "engine/room.h"

// What a room says of itself, in its row of room_facts.cpp. Most rooms have no row, and are none of this.
struct RoomTraits {
  bool menu = false;            // a title, a menu or a rank: a room without a HUD
  bool fight = false;           // one of the five in which a boss is fought
  bool without_score = false;   // a fight, a room around one, or an ending
  bool film = false;            // a film or an ending, which hard mode's ghost leaves alone
  bool unplayed = false;        // the player only stands by
  bool without_player = false;  // a player who falls out of it stays parked out of sight
  bool without_pits = false;    // nothing happens to a player who leaves it above or below
  bool dark = false;            // figures far from every light turn black
  bool after_level = false;     // tells how the level has ended: nothing of the level goes on there
  bool borderless = false;      // nothing black is drawn around it
  bool veiled = false;          // dark but for the light of its sentries, see obj_veil
  bool trick_or_treat = false;  // the street that is open in autumn
  bool usual_size = false;      // its picture has the usual size, whatever the options say
  bool ending = false;          // the game is won: a pause offers neither restart nor exit
  bool reward = false;          // for all secrets of the tower: the jukebox, and the room before it
  bool nameless = false;        // no banner shows its name
  int floor = 0;                // 1 to 5: a floor of the tower, or the room of its chef tasks. 0: neither
  int hats = 0;                 // that can be won in its fight, besides the six at the start

  bool without_pause = false;  // the start key opens no pause
  bool without_finds = false;  // a pause shows neither a treasure nor secrets
  bool hides_score = false;    // the score is not shown, but the combo and the television are
  bool hides_time = false;     // the play time is not shown
  bool stops_time = false;     // the play time does not run
  bool holds_combo = false;    // the combo's clock stands still: the room holds nothing but tips
  bool pays_no_combo = false;  // a combo that ends there is worth nothing

  bool hides_touch = false;  // no touch controls are shown, except those in the corner
  bool taps_jump = false;    // a finger anywhere presses jump
  bool only_taps = false;    // the touch controls press nothing
  bool heavy = false;        // has so many pictures that phones have no memory left for the hub's

  bool without_pineapple = false;  // no pineapple springs at the player in pizza time, and no monster follows one
  // The letter of an entrance at which no door stands, so that the player does not come out of one
  std::optional<std::string_view> entrance_without_door{};
};

// What a room's name says about it
struct RoomFacts : RoomTraits {
  Room room;
  std::string letters;  // the name without digits and marks, which rooms of one family share: "kidspartyfloor"
  bool tower = false;   // the hub, the rooms around it and the tutorial
  bool tutorial = false;
};
RoomFacts facts_of(Room room);

bool is_fight(Room room);         // one of the five in which a boss is fought
bool is_top_floor(Room room);     // of the tower
bool is_last_hall(Room room);     // between the top floor and the last fight
bool is_last_fight(Room room);    // on the tower's roof
bool is_pumpkin_home(Room room);  // trips for pumpkins begin and end there
bool is_editor(Room room);        // the level editor, in which things are placed and keep still

// ---- The current room --------------------------------------------------------------------------

const RoomFacts& room_facts();
// Whether the score, the combo and the television are hidden: not only in the rooms of the bosses, but also in the
// endings and, at Halloween, in the street of trick-or-treat.
bool is_bossroom();
