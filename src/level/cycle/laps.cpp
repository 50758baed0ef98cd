/*
 * Sends the player round the level again. Touching the open portal hides him and plays its
 * animation, while `step` holds him there. At the last frame `send_on` counts the lap, resets the
 * escape, pays the bonus and leaves by the door "LAP". In the next room `come_out_of_lap_portal`
 * opens the entrance, whose animation lets him go when it ends, and a banner shows the lap. All of
 * it turns on `global.laps`, which is 1 during the second lap.
 */
#include "level/cycle/laps.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/chasers.h"
#include "level/cycle/escape.h"
#include "level/cycle/portals.h"
#include "level/cycle/secrets.h"
#include "presentation/particles.h"
#include "presentation/popups.h"
#include "presentation/television.h"
#include "presentation/tips.h"
#include "sound/music.h"
#include "sprites.h"

DEFINE_KIND(obj_lapportal)
DEFINE_KIND(obj_lapportalentrance)
DEFINE_KIND(obj_lap2visual)
DEFINE_KIND(obj_wartimer)
DEFINE_KIND(obj_helltoggle)
DEFINE_KIND(obj_timeattack)

obj_helltoggle::obj_helltoggle() { sprite = spr_helltoggle, frame_speed = 0; }

// The portal stands while `global.laps` is below this. A limit of 3 lets it be used at 0, 1 and 2,
// so the fourth lap is the last; 4 allows a fifth.
static int lap_limit() {
  if (!global.lapenmu || global.leveltosave == "tutorial") return 1;
  return global.lap5_unlock ? 4 : 3;
}

// ---- A lap begins ------------------------------------------------------------------------------

static void give_back_escape_things() {
  for (Id id : global.escaperoom.ids()) {
    global.saveroom.drop(id);
    global.baddieroom.drop(id);
  }
  // Emptied only after the loop, which reads the ids from it.
  global.escaperoom.clear();
}

static void pay_lap_bonus(double x, double y) {
  global.collect += 2000;
  // Ten icons of 200 stand for the 2000, in two rows of five. Icon 7 gets 2 * 30 - 60 = 0 across
  // and, as 7 / 5 is 1 in whole numbers, 40 up.
  for (int icon = 0; icon < 10; ++icon) create_collect(x + icon % 5 * 30 - 60, y - icon / 5 * 40, some_topping(), 200);
  make<obj_smallnumber>(x, y).number = "2000";
}

static void start_lap_music() {
  auto* music = first<obj_music>();
  if (!music) return;
  // `send_on` has already counted the new lap, so 2 means that the third begins.
  if (global.laps >= 2 && global.panic && current_room() != "war_13")
    for (const SoundEvent& lap : {music->beans, music->beans2, music->consequences}) {
      sound_event_instance_play(lap);
      sound_event_instance_set_paused(lap, false);
    }
  music->step();  // silences those of other laps before they are heard
}

// ---- The portal --------------------------------------------------------------------------------

obj_lapportal::obj_lapportal() { sprite = spr_lapportal; }

void obj_lapportal::create() {
  if (!targetRoom) targetRoom = current_room();
}

void obj_lapportal::room_start() {
  if (global.laps >= lap_limit()) return remove(*this);
  // This only reports the mistake: the portal stays, but `is_open` keeps it shut and `draw` shows
  // it faint.
  if (!room_has_file(targetRoom)) trace(placed_name(*this), " leads to \"", targetRoom, "\", which is no room");
}

bool obj_lapportal::is_open() const { return (global.panic || exists<obj_wartimer>()) && room_has_file(targetRoom); }

void obj_lapportal::touched_by(obj_player& player) {
  if (!is_open() || !portal_may_take(player)) return;
  take_into_portal(player, states::actor);
  player.visible = false;
  player.boxxed = player.boxxeddash = false;
  sprite = spr_lapportal_enter;
  frame = 0;
  sound_event_one_shot("event:/sfx/misc/lapenter");
}

void obj_lapportal::step() {
  auto* player = first<obj_player1>();
  if (!player) return;
  if (sprite != spr_lapportal_enter) return warn(*player);
  if (player->state != states::actor) return;  // the run has ended meanwhile
  hold_in_portal(*player, *this);
  if (!at_last_frame() || frame_speed == 0) return;
  // Marks the portal as done: the test above returns in all later steps, so a lap is not counted
  // twice.
  frame_speed = 0;
  if (!room_change_is_under_way()) send_on();
}

void obj_lapportal::warn(const obj_player&) {}

void obj_lapportal::send_on() {
  ++global.laps;
  global.lap = true;
  global.zerodizazcooldown = 0;
  for (auto& chaser : all<obj_zerodizaz>()) remove(chaser);
  for (auto& tv : all<obj_tv>()) global.fill = tv.chunkmax;
  give_back_escape_things();
  pay_lap_bonus(x, y);
  start_lap_music();
  leave_by_portal(targetRoom, "LAP");
}

void obj_lapportal::draw() { draw::sprite(sprite, frame, x, y, {.alpha = is_open() ? 1 : 0.4}); }

// ---- Arriving ----------------------------------------------------------------------------------

void come_out_of_lap_portal(obj_player& player) {
  auto* mouth = first<obj_lapportalentrance>();
  if (!mouth) {
    stand_at_first_door(player);
    mouth = &make<obj_lapportalentrance>(player.x, player.y);
  }
  mouth->visible = true;
  mouth->frame_speed = 0.35;
  player.state = states::actor;
  player.visible = false;
  hold_in_portal(player, *mouth);
  lock_camera(false);
  if (player.targetDoor != "LAP") return;
  // The banner is persistent, so one from the lap before may still be there.
  destroy_all<obj_lap2visual>();
  make<obj_lap2visual>();
}

obj_lapportalentrance::obj_lapportalentrance() {
  sprite = spr_lapportalentrance;
  frame_speed = 0;
  depth = 11;
  visible = false;
}

void obj_lapportalentrance::end_step() {
  auto* player = first<obj_player1>();
  // Pins the player to the mouth while it opens, but leaves him alone once he is in another state.
  if (frame_speed > 0 && player && player->state == states::actor) hold_in_portal(*player, *this);
}

void obj_lapportalentrance::animation_end() {
  // Back to rest, as the constructor left it, so that the same mouth can open again.
  frame_speed = 0;
  visible = false;
  create_particle(x, y, 9);
  auto* player = first<obj_player1>();
  if (!player || player->state != states::actor) return;
  player->visible = true;
  let_go(*player);
}

void obj_lap2visual::create() {
  persistent = true;
  sprite = spr_lap2visual;
  // The second lap has `laps` at 1 and shows picture 0. Laps beyond the last picture keep that
  // one.
  frame = std::clamp(global.laps - 1, 0, frames() - 1);
  frame_speed = 0;
  depth = -200;
  y = -70;
  alarms[0] = 120;
  sound_event_one_shot("event:/sfx/misc/lap2start");
}

void obj_lap2visual::step() {
  // Comes down from -70 to 110 in 23 steps of at most 8, and goes up again when the alarm has run
  // out. `Approach` ends exactly on its target, so the comparison with -80 is met.
  y = Approach(y, alarms[0].running() ? 110 : -80, 8);
  if (y == -80) remove(*this);
}

void obj_lap2visual::draw_screen() { draw::sprite(sprite, frame, draw::width() / 2.0, y + Wave(-3, 3, 0.5, 0)); }
