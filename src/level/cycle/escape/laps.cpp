#include "level/cycle/escape/laps.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/checkpoint.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/random_runs.h"
#include "level/cycle/run/run.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/television.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_lapportal)
DEFINE_KIND(obj_lapportalentrance)
DEFINE_KIND(obj_lap2visual)

// ---- The laps, by the number of portals taken ----------------------------------------------------

struct Lap {
  double time = 1;  // share of the first escape's time
  int clock = 0;    // seconds on the lap's own timer; 0: it has none
  Kind* chasers[2] = {};
  const char* warning = nullptr;  // key of the text that announces the lap
  Colour colour;                  // of the warning
};
static constexpr Lap laps[] = {
    {},  // the first escape
    {},  // lap 2
    // Lap 3
    {.time = 0.75, .chasers = {&obj_lapghost::kind}, .warning = "lap3_warning", .colour = {255, 70, 70}},
    // Lap 4
    {.clock = 37, .chasers = {&obj_skorvexe::kind}, .warning = "lap4_warning", .colour = {170, 170, 170}},
    // Lap 5
    {.clock = 33, .chasers = {&obj_skorvexe::kind, &obj_ghostfollow::kind}, .warning = "lap5_warning",
     .colour = {200, 110, 255}},
};
static const Lap& lap(int portals) { return laps[std::clamp<int>(portals, 0, std::size(laps) - 1)]; }
int clock_of_lap(int portals) { return lap(portals).clock; }

// How many lap portals the player may take in this level. The first one leads to lap 2.
static int portals_allowed() {
  if (exists<obj_pumpkincounter>()) return 4;
  if (global.leveltosave == "tutorial") return 1;
  return global.lap5_unlock ? 4 : 3;
}

static bool from_lap_3_on() { return global.laps >= 2; }

static bool keeps_its_own_clock() {
  return global.leveltosave == "war" || exists<obj_pumpkincounter>() || exists<obj_randomsecret>();
}

int seconds_for_a_new_room() {
  if (keeps_its_own_clock() || clock_of_lap(global.laps) == 0) return 0;
  const Level* level = level_named(global.leveltosave);
  return level ? level->room_seconds : 0;
}

void send_lap_chasers() {
  for (const Kind* kind : {&obj_zerodizaz::kind, &obj_lapghost::kind, &obj_skorvexe::kind, &obj_ghostfollow::kind})
    for (Instance& chaser : all(*kind))
      if (chaser.persistent) remove(chaser);
  for (Kind* kind : lap(global.laps).chasers)
    if (kind) make(*kind, -1000, -1000).persistent = true;  // the next room places it
}

// ---- A lap begins ------------------------------------------------------------------------------

static void set_clocks() {
  global.lap4rooms.clear();
  if (keeps_its_own_clock()) {
    for (auto& timer : all<obj_wartimer>()) timer.addseconds += 75;
    return;
  }
  for (auto& tv : all<obj_tv>()) global.fill = tv.chunkmax * lap(global.laps).time;
  if (clock_of_lap(global.laps) == 0) return;
  for (auto& timer : all<obj_wartimer>()) remove(timer);
  make<obj_wartimer>().set(clock_of_lap(global.laps));
}

static void give_back_escape_things() {
  for (Id id : global.escaperoom.ids()) {
    global.saveroom.drop(id);
    global.baddieroom.drop(id);
  }
  global.escaperoom.clear();
}

static void pay_lap_bonus(double x, double y) {
  constexpr int bonus = 2000, icons = 10, icons_a_row = 5;
  global.collect += bonus;
  for (int icon = 0; icon < icons; ++icon)
    create_collect(x + icon % icons_a_row * 30 - 60, y - icon / icons_a_row * 40, some_topping(), bonus / icons);
  make<obj_smallnumber>(x, y).number = std::to_string(bonus);
}

// In the Halloween level a lap gives new pumpkins in place of points. Its first portal starts pizza time, as it has no
// pillar.
static void refill_pumpkins(obj_pumpkincounter& counter) {
  notification_push(Notice::pumpkin_run_began, {room_named("trickytreat_1")});
  global.saveroom.clear();
  global.scarerooms.clear();
  constexpr int all_pumpkins = 10;
  global.lap_pumpkins += all_pumpkins - counter.counter;
  counter.counter = all_pumpkins;
  constexpr int four_and_a_half_laps = 310;  // seconds
  if (!global.panic) begin_pizza_time(four_and_a_half_laps * fill_a_second, usual_points_clock);
}

static void start_lap_music() {
  auto* music = first<obj_music>();
  if (!music) return;
  if (from_lap_3_on() && global.panic && current_room() != "war_13")
    for (const SoundEvent& track : {music->beans, music->beans2, music->consequences}) {
      sound_event_instance_stop(track);  // or the fifth lap's track would sound twice
      sound_event_instance_play(track);
      sound_event_instance_set_paused(track, false);
    }
  music->step();  // silences the tracks of other laps before they are heard
}

// Drops the combo's mascot out of the television: the last lap has begun.
static void drop_combo_mascot() {
  auto* tv = first<obj_tv>();
  if (!tv) return;
  tv->combospr = spr_tv_deadcombobubble;
  if (tv->combo_posY < -100) return;
  tv->combo_state = obj_tv::drops;
  tv->combo_vsp = -4;
  auto& mascot = make<obj_fallingHUDface>();
  mascot.sprite = spr_tv_combomascot;
  mascot.x = tv->combofill_x;
  mascot.y = tv->combofill_y;
  mascot.vsp = -6;
  sound_event_one_shot("event:/QVMsfx/combodie");
}

void obj_lapportal::begin_lap() {
  ++global.laps;
  global.lap = true;
  global.zerodizazcooldown = 0;
  global.showl3vedir = from_lap_3_on();  // bricks fall through the picture
  global.showl4vedir = global.laps >= 3;  // and more of them on lap 4
  set_clocks();
  give_back_escape_things();
  if (auto* counter = first<obj_pumpkincounter>()) refill_pumpkins(*counter);
  else pay_lap_bonus(x, y);
  start_lap_music();
  const bool is_last_lap = global.laps >= portals_allowed();
  if (from_lap_3_on() && is_last_lap) drop_combo_mascot();
  if (exists<obj_randomsecret>()) return;
  send_lap_chasers();
  take_checkpoint(targetRoom);  // last, so that it keeps the lap as it has begun
}

// ---- The portal --------------------------------------------------------------------------------

obj_lapportal::obj_lapportal() { sprite = spr_lapportal; }

void obj_lapportal::create() {
  if (targetRoom) return;
  const Level* level = level_of(current_room());
  targetRoom = level && !level->pillars.empty() ? room_named(level->pillars.back().room) : current_room();
}

void obj_lapportal::room_start() {
  if (global.laps >= portals_allowed()) return remove(*this);
  if (!room_has_file(targetRoom)) trace(placed_name(*this), " leads to \"", targetRoom, "\", which is no room");
}

static bool starts_secret_world() { return current_room() == "secret_entrance" && !exists<obj_randomsecret>(); }

bool obj_lapportal::is_open() const {
  return (in_escape() || exists<obj_pumpkincounter>() || starts_secret_world()) && room_has_file(targetRoom);
}

void obj_lapportal::warn(const obj_player& player) {
  const Lap& next = lap(global.laps + 1);
  constexpr double in_time = 1000;  // pixels from which a runner can still read the warning and stop
  if (warned_ || !next.warning || keeps_its_own_clock()) return;
  if (distance(*this, player) > in_time || !is_open()) return;
  warned_ = true;
  if (auto* tip = create_transformation_tip(lang_get_value(next.warning))) tip->color = next.colour;
}

void obj_lapportal::touched_by(obj_player& player) {
  if (!is_open() || !portal_may_take(player)) return;
  take_into_portal(player, states::actor);
  player.visible = false;
  sprite = spr_lapportal_enter;
  frame = 0;
  sound_event_one_shot("event:/sfx/misc/lapenter");
}

// Puts the player back in front of a portal whose target room could not be loaded.
static void give_up(obj_lapportal& portal, obj_player& player) {
  player.visible = true;
  let_go(player);
  remove(portal);
}

void obj_lapportal::step() {
  auto* player = first<obj_player1>();
  if (!player) return;
  if (sprite != spr_lapportal_enter) return warn(*player);
  if (player->state != states::actor) return;  // the run has ended meanwhile
  hold_in_portal(*player, *this);
  if (!at_last_frame()) return;
  frame_speed = 0;
  if (leaving_room()) return;
  if (sent_) give_up(*this, *player);  // the fade is over, but he is still here
  else send_on();
}

void obj_lapportal::send_on() {
  sent_ = true;
  if (starts_secret_world()) make<obj_randomsecret>().start = true;
  else begin_lap();
  if (auto* chain = first<obj_randomsecret>()) chain->begin_round();
  else leave_by_portal(targetRoom, "LAP");
}

void obj_lapportal::draw() { draw::sprite(sprite, frame, x, y, {.alpha = is_open() ? 1 : 0.4}); }

// ---- Arriving ----------------------------------------------------------------------------------

static obj_lapportalentrance& mouth_for(obj_player& player) {
  if (auto* placed = first<obj_lapportalentrance>()) return *placed;
  if (const auto* start = first<obj_secretportalstart>()) return make<obj_lapportalentrance>(start->x, start->y);
  stand_at_first_door(player);
  return make<obj_lapportalentrance>(player.x, player.y);
}

void come_out_of_lap_portal(obj_player& player) {
  auto& mouth = mouth_for(player);
  mouth.visible = true;
  mouth.frame_speed = 0.35;
  player.state = states::actor;
  player.visible = false;
  player.scale_xs = player.scale_ys = 1;
  hold_in_portal(player, mouth);
  lock_camera(false);
  if (player.targetDoor != "LAP") return;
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
  if (frame_speed > 0 && player && player->state == states::actor) hold_in_portal(*player, *this);
}

void obj_lapportalentrance::animation_end() {
  frame_speed = 0;
  visible = false;
  create_particle(x, y, Puff::poof);
  auto* player = first<obj_player1>();
  if (!player || player->state != states::actor) return;
  player->visible = true;
  let_go(*player);
  if (player->targetDoor == "RUSH") take_stored_form(*player);
}

void obj_lap2visual::create() {
  persistent = true;
  sprite = global.zembla ? spr_lap2visual_zembla : spr_lap2visual;
  frame = std::clamp(global.laps - 1, 0, frames() - 1);
  frame_speed = 0;
  depth = -200;
  y = -70;          // above the screen
  alarms[0] = 120;  // frames for which the sign stays
  sound_event_one_shot("event:/sfx/misc/lap2start");
}

void obj_lap2visual::step() {
  constexpr double shown_at = 140, hidden_at = -80;
  y = Approach(y, alarms[0].running() ? shown_at : hidden_at, 8);
  if (y == hidden_at) remove(*this);
}

void obj_lap2visual::draw_screen() { draw::sprite(sprite, frame, draw::width() / 2.0, y + Wave(-3, 3, 0.5, 0)); }
