/*
 * Turns the breaking of a level's pillar into the escape. `destroyed` notes the pillar in
 * `global.saveroom`, looks up both clocks by the name of the present room, passes them to
 * `begin_pizza_time`, and then makes the blast, the sounds and the banner. `begin_pizza_time`
 * needs no pillar and can be called alone, as the pumpkin laps do. The flag that it sets,
 * `global.panic`, also makes pillars vanish when a room starts.
 */
#include "level/cycle/escape/pillar.h"

#include "enemies/framework/remains.h"
#include "frame/notifications.h"
#include "frame/progress.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/levels.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_hungrypillar)
DEFINE_KIND(obj_itspizzatime)

// ---- How much time there is --------------------------------------------------------------------

// Seconds for which time costs points, by the pillar's room. Only levels of earlier plans have a number of their own
static constexpr struct {
  const char* room;
  int seconds;
} points_clocks[] = {
    {"dragonlair_1", 59}, {"desert_16", 150},    {"pinball_17", 192},
    {"beach_13", 210},    {"strongcold_1", 240}, {"kidsparty_lastroom", 210},
};

static double escape_time() {
  // The level table gives whole seconds, so they are turned into units of `fill` here. The 4000
  // below is in those units already and must not be multiplied again.
  for (const Level& level : all_levels())
    for (const auto& [room, seconds] : level.pillars)
      if (current_room() == room) return std::round(seconds * fill_a_second);
  return 4000;  // five and a half minutes for any other room
}

// A pillar in "desert_16" gives 150, which `begin_pizza_time` splits into 2 minutes and 30
// seconds. A room that is not in the table gets 330, so 5 minutes and 30 seconds.
static int seconds_that_cost_points() {
  for (const auto& [room, seconds] : points_clocks)
    if (current_room() == room) return seconds;
  return usual_points_clock;
}

void begin_pizza_time(double fill, int points_clock) {
  global.panic = true;
  global.fill = fill;
  // `chunkmax` keeps the full time for later: `set_clocks` in laps.cpp takes each new lap's share
  // from it, such as 0.75 of it for lap 3.
  for (auto& tv : all<obj_tv>()) tv.chunkmax = fill;
  global.minutes = points_clock / 60;
  global.seconds = points_clock % 60;
  for (auto& camera : all<obj_camera>()) camera.start_clock();
}

// ---- The pillar --------------------------------------------------------------------------------

obj_hungrypillar::obj_hungrypillar() {
  sprite = spr_hungrypillar;
  frame_speed = 0.2;
  depth = 4;
  visible = true;
}

void obj_hungrypillar::room_start() {
  // During the escape an unbroken pillar goes too, or breaking it would set both clocks anew.
  if (global.panic || global.saveroom.holds(id())) remove(*this);
}

static bool frightens_pillar(const obj_player& player) {
  return player.is(traits::frightening) || player.in(states::mach2, states::handstandjump);
}

void obj_hungrypillar::step() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  constexpr double near_beside = 400, near_above = 300;  // pixels
  const bool player_is_near = distance_to_pos(x, y, player->x, player->y, near_beside, near_above);
  const bool afraid = player_is_near && frightens_pillar(*player);
  sprite = afraid ? spr_hungrypillar_angry : spr_hungrypillar;
  frame_speed = afraid ? 0.35 : 0.2;

  const bool strikes = player->instakillmove || player->is(traits::grabs);
  // The pillar is solid, so a player who runs into it stops at its edge. Growing the box by 1 lets
  // mere contact count as a hit.
  if (strikes && box().grown(1).touches(player->box())) destroy(*this);
}

// A bullet of the older revolver bursts on the pillar. Any other breaks it.
void obj_hungrypillar::touch(obj_shotgunbullet& bullet) {
  const bool is_of_revolver = bullet.sprite == spr_vavazuzbullet;
  if (is_of_revolver) destroy(bullet);
  else destroy(*this);
}

void blow_up_pillar(const Instance& pillar) {
  shake(3, 3);
  make<obj_explosioneffect>(pillar.x, pillar.y).sprite = spr_bombexplosion;
  make<obj_bangeffect>(pillar.x, pillar.y);
  for (int i = 0; i < 3; ++i) {
    make<obj_slapstar>(pillar.x, pillar.y);
    make<obj_baddiegibs>(pillar.x, pillar.y);
  }
  make<obj_sausageman_dead>(pillar.x, pillar.y).sprite = spr_hungrypillar_dead;
}

// Music, television, enemies and rooms need no call here: they all watch `global.panic`.
void obj_hungrypillar::destroyed() {
  // `add` returns false for an id that is already held, so a pillar that is destroyed twice starts
  // the clocks and effects once.
  if (!global.saveroom.add(id())) return;
  notification_push(Notice::pillar_broken);
  begin_pizza_time(escape_time(), seconds_that_cost_points());
  blow_up_pillar(*this);
  sound_event_one_shot("event:/sfx/enemies/killingblow");
  scr_event_soundeffect(global.snd_johndead, x, y);
  sound_event_instance_play(global.snd_escaperumble);
  make<obj_itspizzatime>();
}

// Levels without a pillar are left out, and of several pillars the last one listed counts. Each
// key in `tower_levels` has to name a level, because the pointer is used without a test.
std::vector<Room> pillar_rooms() {
  std::vector<Room> rooms;
  for (const char* key : tower_levels)
    if (const Level* level = level_named(key); !level->pillars.empty())
      rooms.push_back(room_named(level->pillars.back().room));
  return rooms;
}

// ---- The banner --------------------------------------------------------------------------------

void obj_itspizzatime::create() {
  sprite = spr_itspizzatime;
  frame_speed = 0.35;
  depth = -200;
  y = draw::height() / 2 + 600;  // below the screen
}

// At 10 a frame the banner needs 60 frames from its start, 600 below the middle of the screen, to
// that middle. It then goes on until it is a full picture height above the top edge.
void obj_itspizzatime::step() {
  y -= 10;
  if (y < -sprite->height) remove(*this);
}

void obj_itspizzatime::draw_screen() { draw::sprite(sprite, frame, draw::width() / 2, y); }
