#pragma once
// The portals into secret rooms and out of them. The floor lies 48 below the middle of each.

#include <string>
#include <vector>

#include "level/cycle/finds/pickup.h"

// Swallows a player who touches it, and takes him to its secret room, or back.
struct obj_secretportal : Pickup {
  KIND(obj_secretportal, Pickup)
  FIELDS(targetRoom, trigger, active, secret, soundtest)
  Room targetRoom;
  int trigger = 0;         // the number by which the level's rules open it (secrets.h)
  bool active = true;      // open, or opening
  bool secret = false;     // leads back out of a secret room
  bool soundtest = false;  // leads to the jukebox
  bool touched = false;    // is swallowing the player

  obj_secretportal();
  bool used() const;     // in this run; it does not open again
  bool is_shut() const;  // or is closing
  void create() override;
  void room_start() override;
  void touched_by(obj_player& player) override;
  void end_step() override;
  void animation_end() override;
  void draw() override;

 private:
  void turn_to(Sprite look);  // begins an animation
  void swallow(obj_player& player);
  void enter_secret(obj_player& player);
  void release_after_failed_load(obj_player& player);
  bool sent = false;  // the player is on his way to the target room
};

// What a room needs in a random run, in which the player brings nothing along from its level.
struct RandomRunNeeds {
  std::string form;  // "knightpepslopes", "firemouth" or "boxxedpep"; "ratmount" for the rider
  bool jetpack = false;
  bool shotgun = false;        // on the first round only: on laps he has to do without
  Kind* with = nullptr;        // a companion for the player
  std::vector<Kind*> without;  // kinds that are removed
  bool side_games = false;     // its golf stays: other rooms lose their side games, which take too long
};

// Lets the player out of a portal. Placed in a secret room, it says where he arrives, and what the room needs.
struct obj_secretportalstart : Instance, RandomRunNeeds {
  KIND(obj_secretportalstart, Instance)
  FIELDS(form, jetpack, shotgun, with, without, side_games)
  obj_secretportalstart();
  void open_for(obj_player& player);  // lets him out once it is open
  void room_start() override;
  void end_step() override;
  void animation_end() override;

 private:
  bool holds = false;  // the player is still inside
};

void secret_close_portalID(obj_secretportal& portal);  // shuts this one at once, without the animation
void come_out_of_secret_portal(obj_player& player);    // as a room begins
bool on_secret_portal(const Instance& who);
