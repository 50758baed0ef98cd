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
  int again;             // frames until it brings the next one
  double above = 0;      // pixels above the spawner where it comes out
  int stunned = 0;       // frames for which it is stunned
  double vsp = 0;        // with which it comes out
  bool falls = false;    // the spawner itself falls to the ground
  bool at_once = false;  // without the spawner's animation
  bool lit = false;      // the fuse of a bomb burns as it comes out
  enum { anywhere, seen, unseen } where = anywhere;  // whether the spawner must be in view
  bool turns = true;     // what it brings faces as the spawner does
};
static constexpr Habit habits[] = {
    {.kind = &obj_baddiespawner::kind, .again = 100, .above = 20, .stunned = 50, .vsp = -5, .falls = true},
    {.kind = &obj_baddiespawnernograv::kind, .again = 100, .above = 20},
    {.kind = &obj_baddiecameraspawner::kind, .again = 50, .above = 20, .stunned = 10, .vsp = -2, .falls = true,
     .at_once = true, .lit = true, .where = Habit::unseen},
    {.kind = &obj_agressivebaddiespawner::kind, .again = 100, .above = 35, .stunned = 50, .vsp = -5,
     .where = Habit::seen, .turns = false},
    {.kind = &obj_spawner_goblinraid::kind, .again = 20, .at_once = true, .lit = true},
};

void Spawner::create() {
  habit_ = &own_row(*this, habits);
  sprite = spr_baddiespawner;
  frame_speed = 0;
}

bool Spawner::may_spawn() const {
  if (habit_->where == Habit::unseen) return !point_in_camera_ext(x, y, 100, 100);
  return habit_->where == Habit::anywhere || point_in_camera(x, y);
}

void Spawner::step() {
  if (habit_->falls) scr_collide();
  if (!content) return;
  const bool waits_for_view = habit_->where == Habit::seen && !may_spawn();
  if (!waits_for_view) refresh -= free_places();  // with two enemies missing, the next one comes twice as fast
  if (refresh > 0) return;
  if (!habit_->at_once) {
    frame_speed = 0.35;
    constexpr int wide_open = 5;
    if (picture() == wide_open) spawn();
  } else if (may_spawn()) {
    spawn();
  }
}

void Spawner::spawn() {
  Instance& one = make(*content, x, y - habit_->above);
  if (habit_->turns) one.scale_x = facing();
  if (auto* thing = one.as<Thing>()) {
    thing->vsp = habit_->vsp;
    thing->platformid = platformid;
  }
  if (auto* enemy = one.as<obj_baddie>()) {
    enemy->important = true;
    enemy->stunned = habit_->stunned;
    if (habit_->stunned) enemy->state = states::stun;
  }
  if (auto* bomb = one.as<obj_pizzagoblinbomb>()) {
    bomb->countdown = countdown;
    if (habit_->lit) bomb->defused = true;  // despite the name, the fuse burns then
  }
  remember(one);
  refresh = habit_->again;
}

void Spawner::animation_end() { frame = frame_speed = 0; }

static bool is_free(const AnyRef& place) { return !place.exists(); }

int obj_agressivebaddiespawner::free_places() { return static_cast<int>(std::ranges::count_if(all_, is_free)); }
void obj_agressivebaddiespawner::remember(Instance& one) { *std::ranges::find_if(all_, is_free) = one; }

// ---- Placeholders ------------------------------------------------------------------------------

DEFINE_KIND(Placeholder)
DEFINE_KIND(obj_supriseenemy)
DEFINE_KIND(obj_supriseenemyarea)
DEFINE_KIND(obj_escapeenemy)

void Placeholder::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}
void Placeholder::alarm(int) {
  global.baddieroom.add(id());
  if (content) {
    Instance& one = make(*content, x, y);
    one.scale_x = sign(scale_x);
    if (auto* bomb = one.as<obj_pizzagoblinbomb>()) bomb->defused = true;
  }
  make<obj_pizzaportalfade>(x, y);
  remove(*this);
}

void obj_supriseenemyarea::create() {
  sprite = spr_supriseenemyarea;
  visible = false;
}
void obj_supriseenemyarea::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}
void obj_supriseenemyarea::touch(obj_player&) {
  global.baddieroom.add(id());
  for (auto& enemy : all<obj_supriseenemy>())
    if (enemy.trigger == trigger) enemy.alarms[0] = 1;
  remove(*this);
}

void obj_escapeenemy::room_start() {
  Placeholder::room_start();
  if (global.panic) alarms[0] = 5;
}
