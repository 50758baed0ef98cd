#pragma once

#include "frame/thing.h"
#include "level/objects/hazards/junk.h"
#include "player/core/player.h"

// A dragon of cheese at the right end of its room, which stomps or breathes fire. Only junk hurts it.
struct obj_cheesedragon : Instance {
  KIND(obj_cheesedragon, Instance)
  FIELDS(lastform)
  TOUCHES(obj_player, obj_junk)
  static constexpr int stomps_on = 13, breathes_from = 14, breathes_until = 20;  // frames of its attacks
  bool lastform = false;     // the last dragon of the level dies of a hit, and leaves the giant key. Others fly away
  bool stomps_next = false;  // its next attack is a stomp, not a breath of fire

  void create() override;
  void room_start() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_junk& junk);
  void destroyed() override;

 private:
  enum Alarms { attack_alarm, flame_alarm };
  enum Phase { rests, stomps, breathes, reels, flies_away } phase = rests;
  bool attacked = false;  // this stomp has struck
  void begin(Phase next);
  bool spits_flames() const;
  void stomp();
  void end_animation();
  void fly_away();
  void show_hit() const;
  void leave_key();
};

// A flame of its breath, which flies to the left and sets players on fire.
struct obj_cheesedragonflames : Instance {
  KIND(obj_cheesedragonflames, Instance)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// A bowling ball that falls through everything, but bounces off a player's head.
struct obj_bowlingball : Thing {
  KIND(obj_bowlingball, Thing)
  TOUCHES(obj_player)
  bool drop = false;  // has bounced off a head, and harms nobody any more
  void create() override;
  void step() override;
  void touch(obj_player& player);
};
