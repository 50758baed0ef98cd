// Things of the painter's old studio. Today's painter uses none of them, but a room may place them.

#include "bosses/floor/dizirozad.h"
#include "frame/thing.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/passages/hallways.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// A bomb that hangs in the air for a moment, and then falls and rolls.
struct obj_dizirozadbomb : Thing {
  KIND(obj_dizirozadbomb, Thing)
  TOUCHES(obj_player, obj_hallway)
  void create() override {
    sprite = spr_rolling_bomb;
    frame_speed = 0.35;
    const auto* player = first<obj_player>();
    if (player && player->x < x) scale_x = -1;
    make<obj_bangeffect>(x, y);
    alarms[falls] = 50;
  }
  void alarm(int) override { hangs = false; }
  void room_start() override { remove(*this); }
  void step() override {
    if (hangs) return;
    if (grounded) hsp = 5 * facing();
    scr_collide();
  }
  void touch(obj_player&) {
    if (hangs) return;
    make<obj_bombexplosion>(x, y);
    destroy(*this);
  }
  void touch(obj_hallway&) { remove(*this); }

 private:
  enum Alarms { falls };
  bool hangs = true;
};
DEFINE_KIND(obj_dizirozadbomb)

// Drops one rolling bomb after the other, from the moment when today's painter is weak.
struct obj_pepperbombspawner : Instance {
  KIND(obj_pepperbombspawner, Instance)
  void room_start() override { alarms[next_bomb].stop(); }
  void step() override {
    constexpr double weak = 6;  // points of health, or fewer
    const auto* painter = first<obj_dizirozad>();
    if (!painter) return destroy(*this);
    const bool has_begun = alarms[next_bomb].running();
    if (!has_begun && painter->hp <= weak) alarms[next_bomb] = between_bombs;
  }
  void alarm(int) override {
    make<obj_dizirozadbomb>(x, y);
    alarms[next_bomb] = between_bombs;
  }

 private:
  enum Alarms { next_bomb };
  static constexpr int between_bombs = 500;  // frames
};
DEFINE_KIND(obj_pepperbombspawner)

// A block that throws its own debris.
struct obj_dizirozaddestroyable : obj_destructibles {
  KIND(obj_dizirozaddestroyable, obj_destructibles)
  obj_dizirozaddestroyable() { look_like(spr_breakable_block); }
  void shatter() override {
    for (int i = 0; i < 4; ++i) create_debris(x + 16, y, spr_destroyable_debris);
  }
};
DEFINE_KIND(obj_dizirozaddestroyable)

// A statue. It only falls to the floor and stands there.
struct obj_pepper_marblestatue : Thing {
  KIND(obj_pepper_marblestatue, Thing)
  obj_pepper_marblestatue() {
    sprite = spr_statue_prop;
    frame_speed = 0;
  }
  void step() override { scr_collide(); }
};
DEFINE_KIND(obj_pepper_marblestatue)

// Sparks ahead of today's painter while he charges.
struct obj_dizirozadcharge : Instance {
  KIND(obj_dizirozadcharge, Instance)
  void create() override {
    sprite = spr_charge_fx;
    frame_speed = 0.35;
  }
  void step() override {
    const auto* painter = first<obj_dizirozad>();
    if (!painter || painter->sprite != spr_dizirozad_charge) return remove(*this);
    x = painter->x + 35 * painter->facing();
    y = painter->y + 20;
    scale_x = painter->facing();
  }
};
DEFINE_KIND(obj_dizirozadcharge)

// A shock that runs along the floor, and ends where the floor does.
struct obj_crushershockwave : Thing {
  KIND(obj_crushershockwave, Thing)
  double movespeed = 3;  // pixels a frame
  void create() override {
    sprite = spr_floor_blast;
    frame_speed = 0.5;
  }
  void step() override {
    x += movespeed * facing();
    if (scr_solid(x, y) || !scr_solid(x, y + 1)) remove(*this);
  }
};
DEFINE_KIND(obj_crushershockwave)
