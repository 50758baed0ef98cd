#include "enemies/framework/spawners.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/bombs.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- Spawners ----------------------------------------------------------------------------------

DEFINE_KIND(Spawner)
DEFINE_KIND(obj_baddiespawner)
DEFINE_KIND(obj_baddiespawnernograv)
DEFINE_KIND(obj_baddiecameraspawner)
DEFINE_KIND(obj_spawner_goblinraid)
DEFINE_KIND(obj_agressivebaddiespawner)

struct Habit {
  const Kind* kind;
  int pause;          // frames from one to the next, counted while one is missing
  int at_a_time = 1;  // how many it may have in the room

  // The spawner itself
  bool falls = false;              // to the ground
  bool without_animation = false;  // does not open when it brings something
  bool waits_for_view = false;     // counts its pause only while it is in view
  bool shuns_view = false;         // brings nothing while it is in or near the view

  // What it brings
  double above = 0;   // pixels above the spawner where the thing comes out
  double vsp = 0;     // the speed of the thing then
  int stunned = 0;    // frames for which an enemy is stunned
  bool lit = false;   // the fuse of a bomb burns
  bool turns = true;  // the thing faces the way the spawner does
};
static constexpr Habit habits[] = {
    {.kind = &obj_baddiespawner::kind, .pause = 100, .falls = true, .above = 20, .vsp = -5, .stunned = 50},
    {.kind = &obj_baddiespawnernograv::kind, .pause = 100, .above = 20},
    {.kind = &obj_baddiecameraspawner::kind, .pause = 50, .falls = true, .without_animation = true, .shuns_view = true,
     .above = 20, .vsp = -2, .stunned = 10, .lit = true},
    {.kind = &obj_agressivebaddiespawner::kind, .pause = 100, .at_a_time = 4, .waits_for_view = true, .above = 35,
     .vsp = -5, .stunned = 50, .turns = false},
    {.kind = &obj_spawner_goblinraid::kind, .pause = 20, .without_animation = true, .lit = true},
};

void Spawner::create() {
  habit = &own_row(*this, habits);
  brought.resize(habit->at_a_time);
  sprite = spr_baddiespawner;
  frame_speed = 0;
}

static bool is_free(const AnyRef& place) { return !place.exists(); }

void Spawner::step() {
  if (habit->falls) scr_collide();
  if (!content) return;
  const bool counts = !habit->waits_for_view || point_in_camera(x, y);
  // With two missing, the next one comes twice as fast.
  if (counts) refresh -= static_cast<int>(std::ranges::count_if(brought, is_free));
  if (refresh > 0) return;
  if (habit->shuns_view && point_in_camera_ext(x, y, 100, 100)) return;
  if (habit->without_animation) return spawn();
  frame_speed = 0.35;
  constexpr int wide_open = 5;  // frame
  if (picture() == wide_open) spawn();
}

void Spawner::spawn() {
  Instance& one = make(*content, x, y - habit->above);
  if (habit->turns) one.scale_x = facing();
  if (auto* thing = one.as<Thing>()) {
    thing->vsp = habit->vsp;
    thing->platformid = platformid;
  }
  if (auto* enemy = one.as<obj_baddie>()) {
    enemy->important = true;
    enemy->stunned = habit->stunned;
    if (habit->stunned) enemy->state = states::stun;
  }
  if (auto* bomb = one.as<obj_pizzagoblinbomb>()) {
    bomb->countdown = countdown;
    if (habit->lit) bomb->light();
  }
  *std::ranges::find_if(brought, is_free) = one;  // there is one: the pause runs only while a place is free
  refresh = habit->pause;
}

void Spawner::animation_end() { frame = frame_speed = 0; }

// ---- Placeholders ------------------------------------------------------------------------------

DEFINE_KIND(Placeholder)
DEFINE_KIND(obj_supriseenemy)
DEFINE_KIND(obj_supriseenemyarea)
DEFINE_KIND(obj_escapeenemy)

static void remove_if_used(Instance& once) {
  if (global.baddieroom.holds(once.id())) remove(once);
}

void Placeholder::room_start() { remove_if_used(*this); }
void Placeholder::alarm(int) {
  global.baddieroom.add(id());
  if (content) {
    Instance& one = make(*content, x, y);
    one.scale_x = sign(scale_x);
    if (auto* bomb = one.as<obj_pizzagoblinbomb>()) bomb->light();
  }
  make<obj_pizzaportalfade>(x, y);
  remove(*this);
}

void obj_supriseenemyarea::create() {
  sprite = spr_supriseenemyarea;
  visible = false;
}
void obj_supriseenemyarea::room_start() { remove_if_used(*this); }
void obj_supriseenemyarea::touch(obj_player&) {
  global.baddieroom.add(id());
  for (auto& enemy : all<obj_supriseenemy>())
    if (enemy.trigger == trigger) enemy.alarms[Placeholder::appears] = 1;  // in the next frame
  remove(*this);
}

void obj_escapeenemy::room_start() {
  Placeholder::room_start();
  if (global.panic) alarms[appears] = 5;  // frames
}
