#include "enemies/framework/spawners.h"

#include "engine/draw.h"
#include "engine/files.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/bombs.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// Makes an instance of `kind`. An enemy comes out stunned for so many frames; at 0 it is awake.
static Instance& bring(Kind& kind, double x, double y, int stunned, double vsp = 0) {
  Instance& one = make(kind, x, y);
  if (auto* thing = one.as<Thing>()) thing->vsp = vsp;
  if (auto* enemy = one.as<obj_baddie>()) {
    enemy->important = true;
    enemy->stunned = stunned;
    if (stunned) enemy->state = states::stun;
  }
  return one;
}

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
  enum { anywhere, seen, unseen } where = anywhere;  // whether the spawner must be in view
  bool turns = true;     // what it brings faces as the spawner does
};
static constexpr Habit habits[] = {
    {.kind = &obj_baddiespawner::kind, .again = 100, .above = 20, .stunned = 50, .vsp = -5, .falls = true},
    {.kind = &obj_baddiespawnernograv::kind, .again = 100, .above = 20},
    {.kind = &obj_baddiecameraspawner::kind, .again = 50, .above = 20, .stunned = 10, .vsp = -2, .falls = true,
     .at_once = true, .where = Habit::unseen},
    {.kind = &obj_agressivebaddiespawner::kind, .again = 100, .above = 35, .stunned = 50, .vsp = -5,
     .where = Habit::seen, .turns = false},
    {.kind = &obj_spawner_goblinraid::kind, .again = 20, .at_once = true},
};

void Spawner::create() {
  for (const Habit& habit : habits)
    if (habit.kind == &own_kind()) habit_ = &habit;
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
  if (!waits_for_view) refresh -= free_places();  // each free place shortens the wait by a frame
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
  Instance& one = bring(*content, x, y - habit_->above, habit_->stunned, habit_->vsp);
  if (habit_->turns) one.scale_x = facing();
  if (auto* thing = one.as<Thing>()) thing->platformid = platformid;
  if (auto* bomb = one.as<obj_pizzagoblinbomb>()) {
    bomb->countdown = countdown;
    bomb->defused |= habit_->at_once;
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

// ---- Hard mode ---------------------------------------------------------------------------------

DEFINE_KIND(obj_hardmode_ghost)

void obj_hardmode_ghost::create() {
  sprite = spr_hardmode_ghost;
  frame_speed = 0.35;
  depth = -108;
  alpha = 0.8;
  fake_y_ = y;
  random_buffer = 300 + chance.whole(-121, 120);
}

// The higher the heat, the sooner the ghost drops the next enemy.
static int frames_to_next_drop() {
  const int heat = global.heatmeter_threshold;
  return 300 - 50 * heat + chance.whole(-60 * heat, 120 - 30 * heat);
}

// The ghost floats 118 to 192 pixels above the player, or 46 to 120 below a roof that is lower.
void obj_hardmode_ghost::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  constexpr double highest = 270, swing = 288;  // pixels above the player, and to either side of him
  const auto* roof = first_on_line<obj_solid>({player->x, player->y}, {player->x, player->y - highest});
  const double height = roof ? -(player->y - roof->box().bottom) - 32 : -highest;
  x = player->x + Wave(-swing, swing, 10, 0);
  y = player->y + player->vsp + Wave(height + 78, height + 152, 1, 0);
  fake_y_ = Approach(fake_y_, y, 5);

  --random_buffer;
  if (random_buffer > 0) return;
  const bool in_wall = first_at<obj_solid>(x, y) || first_at<obj_slope>(x, y);
  if (in_wall || any_on_line<obj_solid>({x, y}, {player->x, player->y})) return;
  const std::vector<Kind*> kinds = breeds_with(&Breed::dropped_by_ghost);
  bring(*chance.one_of(kinds), x, y, 50);
  random_buffer = frames_to_next_drop();
}

void obj_hardmode_ghost::draw() { draw::sprite(sprite, frame, x, fake_y_, {.alpha = alpha}); }
