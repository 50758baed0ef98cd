// Blows and hazards that the last boss, the keeper of the clock, had in earlier plans. A room may place them.

#include "attic/bosses/hitboxes.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bombs.h"
#include "player/core/player.h"
#include "sprites.h"

// ---- Blows -------------------------------------------------------------------------------------

// A blow without a picture. A parry turns it against bosses.
struct obj_zadivadaz_attackhitbox : obj_bosshitbox {
  KIND(obj_zadivadaz_attackhitbox, obj_bosshitbox)
  void create() override {
    mask = spr_player_mask;
    parryable = true;
  }
};
DEFINE_KIND(obj_zadivadaz_attackhitbox)

// Half of a moustache. It grows to one side, stays for a while, and shrinks again.
struct obj_moustachehitbox : obj_bosshitbox {
  KIND(obj_moustachehitbox, obj_bosshitbox)
  FIELDS(dir)
  int dir = 1;  // 1: to the right, -1: to the left

  void create() override {
    sprite = spr_moustache;
    dmg = 40;
  }
  void step() override {
    constexpr int waits = 10, stays = 120;  // frames
    constexpr double full_width = 10;       // times its picture's
    ++age;
    if (age <= waits) return;
    if (age <= waits + stays) {
      scale_x = Approach(scale_x, full_width * dir, 3);
      return;
    }
    scale_x = Approach(scale_x, 0, 5);
    if (scale_x == 0) remove(*this);
  }

 private:
  int age = 0;  // frames
};
DEFINE_KIND(obj_moustachehitbox)

// A pair of eyes that hops up to the next wall.
struct obj_sausageeyes : obj_bosshitbox {
  KIND(obj_sausageeyes, obj_bosshitbox)
  void create() override {
    sprite = spr_hopping_eyes;
    frame_speed = 0.35;
    dmg = 40;
  }
  void step() override {
    hsp = 4 * facing();
    if (grounded) vsp = -11;
    if (scr_solid(x + facing(), y)) return remove(*this);
    scr_collide();
  }
};
DEFINE_KIND(obj_sausageeyes)

// ---- Hazards -----------------------------------------------------------------------------------

// A flying sword. It does not hurt a player in a knight's armour.
struct obj_zadivadazsword : Instance {
  KIND(obj_zadivadazsword, Instance)
  TOUCHES(obj_player)
  void create() override { sprite = spr_flying_sword; }
  void step() override {
    constexpr double speed = 16;  // pixels a frame
    x += speed * sign(scale_x);
    if (outside_room()) remove(*this);
  }
  void touch(obj_player& player) {
    if (player.state != states::knightpep) player.scr_hurtplayer(*this);
  }
};
DEFINE_KIND(obj_zadivadazsword)

// The blast of a stomp. It makes the next one beside it, and so runs through the room.
struct obj_zadivadazstomp : obj_canonexplosion {
  KIND(obj_zadivadazstomp, obj_canonexplosion)
  enum Alarms { next_blast };
  void create() override {
    sprite = spr_floor_blast;
    frame_speed = 0.5;
    depth = -1;
    sound_event_one_shot_3d("event:/sfx/vigilante/bazookatrail", x, y);
    alarms[next_blast] = 5;
  }
  void alarm(int) override {
    constexpr double distance = 40;  // pixels from one blast to the next
    const double next = x + distance * sign(scale_x);
    if (next >= 0 && next <= room_width()) make<obj_zadivadazstomp>(next, y).scale_x = scale_x;
  }
};
DEFINE_KIND(obj_zadivadazstomp)

// A goblin's bomb, with a look of its own.
struct obj_zadivadazbomb : obj_pizzagoblinbomb {
  KIND(obj_zadivadazbomb, obj_pizzagoblinbomb)
  void end_step() override {
    obj_pizzagoblinbomb::end_step();
    if (alive()) sprite = spr_goblin_bomb;  // not the one that the goblin's bomb has just chosen
  }
};
DEFINE_KIND(obj_zadivadazbomb)

// Something that flies through the room, `dir` * `spd` pixels a frame.
struct obj_zadivadazgetout : Instance {
  KIND(obj_zadivadazgetout, Instance)
  FIELDS(spd, dir)
  TOUCHES(obj_player)
  double spd = 4;
  int dir = 1;
  void step() override {
    x += dir * spd;
    if (outside_room()) remove(*this);
  }
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};
DEFINE_KIND(obj_zadivadazgetout)

// A box that hurts a player who touches it.
struct obj_surprisebox_boss : Instance {
  KIND(obj_surprisebox_boss, Instance)
  TOUCHES(obj_player)
  void create() override {
    sprite = spr_surprise_box;
    frame_speed = 0.35;
  }
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};
DEFINE_KIND(obj_surprisebox_boss)
