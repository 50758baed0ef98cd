#pragma once
// Small things of enemies in earlier editions: blows, projectiles, remains. A room may place them.

#include <map>
#include <optional>

#include "enemies/framework/hurtboxes.h"
#include "level/cycle/run/run.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"

// ---- Blows and contact boxes -------------------------------------------------------------------

// A plaster that sticks to an enemy.
struct obj_enemybandaid : Instance {
  KIND(obj_enemybandaid, Instance)
  Ref<obj_baddie> baddieid;
  void end_step() override;
};

// The blow of a thrown enemy: it kills other enemies on its way.
struct obj_chargeenemyhitbox : Instance {
  KIND(obj_chargeenemyhitbox, Instance)
  TOUCHES(obj_baddiecollisionbox)
  Ref<obj_baddie> baddieID;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
};

// An older contact box of an enemy: a bullet kills him, and so does any blow while he is stunned.
struct obj_baddiecollisionboxother : Instance {
  KIND(obj_baddiecollisionboxother, Instance)
  TOUCHES(obj_player, obj_shotgunbullet)
  Ref<obj_baddie> baddieID;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_shotgunbullet&) { kill(); }
  void draw() override {}

 private:
  void kill();
};

// A blow in front of and below an enemy, as long as he is on guard.
struct obj_enguardehitbox : Instance {
  KIND(obj_enguardehitbox, Instance)
  TOUCHES(obj_player)
  Ref<obj_baddie> baddieID;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void draw() override {}
};

// A bomb of the goblins that burns from the start, and cannot be picked up.
struct obj_banditobomb : obj_pizzagoblinbomb {
  KIND(obj_banditobomb, obj_pizzagoblinbomb)
  obj_banditobomb();
};

// ---- Arenas ------------------------------------------------------------------------------------

// A place where an arena's enemies would appear.
struct obj_arenaspawnpoint : Instance {
  KIND(obj_arenaspawnpoint, Instance)
  FIELDS(spawn_id)
  int spawn_id = 0;
};
// An enemy of an arena. A plan has them by wave and turn.
struct WaveEntry {
  Kind* kind = nullptr;
  std::optional<int> spawn_id;  // of an obj_arenaspawnpoint; none: any
};
using WavePlan = std::map<std::pair<int, int>, WaveEntry>;
inline void scr_add_wave(WavePlan& plan, int wave, int index, Kind& kind, bool random, int spawn_id) {
  plan[{wave, index}] = {&kind, random ? std::nullopt : std::optional(spawn_id)};
}

// ---- Falling enemies, and what is left of them -------------------------------------------------

// Drops enemies around the player.
struct obj_enemyrain : Instance {
  KIND(obj_enemyrain, Instance)
  void create() override { alarms[0] = 150; }
  void alarm(int which) override;
};

// A piece of an enemy that stays where it lands.
struct obj_baddiegibsstick : Thing {
  KIND(obj_baddiegibsstick, Thing)
  bool rests = false;  // lies where it has landed
  void create() override;
  void step() override;
};
// Puts such pieces back whenever the player returns to their room in the same run.
struct obj_baddietombcontroller : Instance, PartOfRun {
  KIND(obj_baddietombcontroller, Instance)
  struct Tomb {
    Room room;
    double x = 0, y = 0;
  };
  std::vector<Tomb> baddietomb;
  obj_baddietombcontroller() { persistent = true; }
  void room_start() override;
};

// ---- The cool pineapple ------------------------------------------------------------------------

// An older blow of the cool pineapple, which lasts as long as its walk.
struct obj_pineahitbox : Instance {
  KIND(obj_pineahitbox, Instance)
  Ref<obj_baddie> ID;
  States lasts{states::idle, states::walk};
  void step() override;
  void draw() override {}
};

// The blow of the cool pineapple's spin, its state `punch`. This blow also moves the pineapple.
struct obj_pineabreakdancehitbox : obj_pineahitbox {
  KIND(obj_pineabreakdancehitbox, obj_pineahitbox)
  int breakdance = 0;  // frames that are left of the spin
  double breakdance_movespeed = 0;
  obj_pineabreakdancehitbox() { lasts = {states::punch}; }
  void step() override;

 private:
  int trail_frames_ = 0;
  void spin(obj_baddie& pineapple);
};

// ---- Balloons ----------------------------------------------------------------------------------

// A balloon that rises, and bursts into two projectiles that put a player on a skateboard.
struct obj_clownballoon : Instance {
  KIND(obj_clownballoon, Instance)
  void create() override;
  void alarm(int which) override;
  void step() override { --y; }
};

struct obj_clownballoon_projectile : Thing {
  KIND(obj_clownballoon_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// ---- Cheese and bones --------------------------------------------------------------------------

// The dying slime as a single effect.
struct obj_slimedead : OneShot {
  KIND(obj_slimedead, OneShot)
  void create() override;
};

// A falling drop of cheese, which turns a player into a cheese monster.
struct obj_stickycheeseprojectile : Thing {
  KIND(obj_stickycheeseprojectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// A projectile of the chicken.
struct obj_banditochicken_projectile : obj_baddiehurtbox {
  KIND(obj_banditochicken_projectile, obj_baddiehurtbox)
  void create() override;
  void step() override { scr_collide(); }
  void alarm(int which) override;
  bool turn_back(const Instance&) override {
    turn_round(*this);
    return true;
  }
};
