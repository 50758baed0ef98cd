#pragma once
// Blows in a fight in rounds that reach beyond a body: a boss's shots and blasts, and the player's lunge.

#include "attic/bosses/round_boss.h"
#include "player/core/player.h"

// A boss's blow, which strikes once. A parry sends it back, and then it strikes a boss.
struct obj_bosshitbox : Thing {
  KIND(obj_bosshitbox, Thing)
  TOUCHES(obj_player, par_boss, obj_parryhitbox)
  double dmg = 30;           // points that it costs
  Team team = Team::bosses;  // whose blow it is. It strikes the other team
  bool parryable = false, parried = false;
  bool collisioned = false;  // it has struck, and strikes no more
  static constexpr double parried_damage = 100, parried_speed = 30;  // of shots that fly back

  void touch(obj_player& player);
  void touch(par_boss& boss);
  void touch(obj_parryhitbox& box);
  virtual void player_hurt(double damage, obj_player& player);
  virtual void parry();  // sends the blow back, once
};

// The blast of the dynamite that a boss throws.
struct obj_dynamiteexplosion_boss : obj_bosshitbox {
  KIND(obj_dynamiteexplosion_boss, obj_bosshitbox)
  void create() override;
  void animation_end() override;
};

// A word that flies at the player. A parry sends it back with more force. No boss throws it, but a room may place it.
struct obj_wordhitbox : obj_bosshitbox {
  KIND(obj_wordhitbox, obj_bosshitbox)
  double direction = 0;  // degrees, counter-clockwise
  double speed = 10;     // pixels a frame
  void create() override;
  void step() override;
  void parry() override;
};

// The blow in front of a lunging player. It strikes each boss once a lunge, and throws him up ahead. No move of today
// makes one.
struct obj_lungehitbox : Instance {
  KIND(obj_lungehitbox, Instance)
  Ref<obj_player> playerid;
  void strike(par_boss& boss);
};

// Whether the player parries. Blows that can be parried do not hurt him then.
bool parries_now(const obj_player& player);
