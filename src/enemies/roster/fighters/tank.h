#pragma once

#include "enemies/framework/baddie.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"

// A mincer on tracks. It makes one enemy after the other, and fires the way it faces. An elite also rams the player.
struct obj_tank : obj_baddie {
  KIND(obj_tank, obj_baddie)
  FIELDS(content)
  Kind* content = &usual_enemy();  // what it makes

  void run_state() override;
  void decide() override;
  bool may_rage() const override { return bombreset <= 0; }
  void start_rage(const obj_player& player) override;
  void rage() override;
  Sprite stunned_look() const override;
  void leave_remains() override;
  std::string complaint() const override;

 private:
  static constexpr int patience_at_start = 8, patience_on_the_way = 12;  // frames
  int slope_buffer = patience_at_start;  // frames until a tank that rams gives up, while a slope holds it
  AnyRef spawnenemyID;                   // the enemy that it made last; after that one's death it makes the next
  Kind& product() const;                 // `content`, or the usual enemy if that is no enemy
  bool has_crashed() const;              // lies where it has rammed a wall
  void make_enemy();
  void reel();
  void crash();
};

// The hitbox of a tank that rams. Despite its name no minijohn has it. Unlike that of other attacks, it hurts from its
// first frame.
struct obj_minijohn_hitbox : Instance {
  KIND(obj_minijohn_hitbox, Instance)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  Ref<obj_baddie> ID;  // the tank
  void create() override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
  void touch(obj_parryhitbox& parry) { parry.parry(*this, obj_parryhitbox::faces_it); }
  void draw() override {}
};
