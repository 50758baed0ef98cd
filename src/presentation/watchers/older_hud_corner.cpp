// The corner of the older HUD: the player's face, his speed, his health and his key. It also shows the time.

#include <algorithm>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/pillar.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/popups.h"
#include "presentation/palette.h"
#include "presentation/watchers/older_hud.h"
#include "presentation/watchers/timer.h"
#include "sprites.h"

// Draws the upper left corner of the older HUD, and the clock in the middle of the screen. In each
// frame `step` hides the camera's own score and stores in the camera's `alpha` how faint this
// corner is. `draw_screen` reads that value back, then draws the health, the face, the speed, the
// time and the key. The face comes from a table of yes-or-no questions about the player, read from
// top to bottom. The camera also holds the health fields that `watch_health` keeps, which make the
// pizza shake and the healed chef smile.
DEFINE_KIND(obj_oldhuddraw)

// ---- The player's face -------------------------------------------------------------------------
// These questions group the player's states by the face that he makes, which no trait of a state tells.

static bool throws_thunder(const obj_player& player) { return player.shows(player.spr_knightpepthunder); }
// While the start picture shows, this is false, so the face is left to the rows further down the
// table.
static bool looks_knightly(const obj_player& player) {
  return player.in(states::knightpep, states::knightpepslopes) && !player.shows(player.spr_knightpepstart);
}
static bool has_lost_fuse(const obj_player& player) { return player.shows(player.spr_bombpepend); }
// While an `obj_itspizzatime` exists, this is true whatever the player does, so it hides every row
// below it in the table.
static bool looks_panicked(const obj_player& player) {
  return exists<obj_itspizzatime>() || player.shows(player.spr_bombpepintro, player.spr_bombpeprun,
                                                    player.spr_bombpeprunabouttoexplode, player.spr_fireass);
}
// A landing from `freefallland` counts only as long as the camera shakes, while `Sjumpland` counts
// by itself. Without a camera nothing shakes.
static bool has_hit_the_ground(const obj_player& player) {
  const auto* camera = first<obj_camera>();
  const bool ground_shakes = camera && camera->shake_mag > 0;
  return player.in(states::Sjumpland) || (player.in(states::freefallland) && ground_shakes);
}
// `playerhealthup` keeps its value until the health changes again, so the shake's timer is what
// ends the happy face.
static bool gains_health() {
  const auto* camera = first<obj_camera>();
  return camera && camera->playerhealthup && camera->healthshaketime > 0;
}
// The state `bossintro` is split by picture: with `spr_player_levelcomplete` the player is happy
// here, and with his intro or idle picture `looks_hurt` takes him.
static bool looks_happy(const obj_player& player) {
  const bool is_healed_chef = older_hud_shows_chef(player) && gains_health();
  return is_healed_chef || player.shows(player.spr_victory) ||
         player.in(states::keyget, states::smirk, states::gottreasure) ||
         (player.in(states::bossintro) && player.shows(spr_player_levelcomplete));
}
// The prankster has no face for this, so while he rolls the search goes on to the later rows, and
// ends at his idle face if none is true.
static bool rolls(const obj_player& player) {
  return player.shows(player.spr_machroll, player.spr_tumble, player.spr_backslide);
}
static bool attacks(const obj_player& player) {
  return player.in(states::mach1, states::chainsaw, states::freefallprep, states::freefall, states::tackle,
                   states::Sjump, states::slam, states::Sjumpprep, states::grab, states::punch, states::backkick,
                   states::uppunch, states::shoulder);
}
static bool goes_fast(const obj_player& player) {
  return player.in(states::mach2, states::climbwall, states::handstandjump, states::superslam) ||
         player.shows(player.spr_dive, player.spr_machslideboost) ||
         (player.character == "N" && player.in(states::pogo));
}
// Has to stand above `goes_faster` in the table: that one is true for every `mach3`, so this face
// would never show below it.
static bool runs_like_mad(const obj_player& player) {
  return player.in(states::mach3) && player.shows(player.spr_crazyrun);
}
static bool goes_faster(const obj_player& player) {
  return player.in(states::mach3) || player.shows(player.spr_mach3boost);
}
static bool looks_hurt(const obj_player& player) {
  return player.in(states::hurt, states::timesup, states::bombpep) ||
         player.shows(player.spr_fireassend) ||
         (player.in(states::bossintro) && player.shows(spr_player_bossintro, player.spr_idle));
}
// The player is not needed here, but the table wants the same parameter for each question.
static bool has_combo(const obj_player&) { return global.combo >= 3; }
static bool is_angry(const obj_player& player) { return player.anger > 0; }
static bool limps(const obj_player& player) { return player.shows(player.spr_hurtidle, player.spr_hurtwalk); }
static bool is_in_a_hurry(const obj_player&) { return global.panic || global.skorvchallenge || global.miniboss; }
static bool draws_shotgun(const obj_player& player) { return player.shows(player.spr_shotgunpullout); }

// The first of these that is true chooses the face. A row without the face that is needed does not count.
static constexpr struct {
  bool (*is_true)(const obj_player& player);
  Sprite chef, prankster;
} older_faces[] = {
    {throws_thunder, spr_oldhud_face_knightthunder, spr_oldhud_faceN_knightthunder},
    {looks_knightly, spr_oldhud_face_knight, spr_oldhud_faceN_knight},
    {has_lost_fuse, spr_oldhud_face_bombend, spr_oldhud_faceN_bombend},
    {looks_panicked, spr_oldhud_face_panic, spr_oldhud_faceN_panic},
    {has_hit_the_ground, spr_oldhud_face_landing, spr_oldhud_faceN_landing},
    {looks_happy, spr_oldhud_face_happy, spr_oldhud_faceN_happy},
    {rolls, spr_oldhud_face_rolling, {}},
    {attacks, spr_oldhud_face_action, spr_oldhud_faceN_action},
    {goes_fast, spr_oldhud_face_mach2, spr_oldhud_faceN_mach2},
    {runs_like_mad, spr_oldhud_face_crazyrun, spr_oldhud_faceN_crazyrun},
    {goes_faster, spr_oldhud_face_mach3, spr_oldhud_faceN_mach3},
    {looks_hurt, spr_oldhud_face_hurt, spr_oldhud_faceN_hurt},
    {has_combo, spr_oldhud_face_combo, spr_oldhud_faceN_combo},
    {is_angry, spr_oldhud_face_angry, spr_oldhud_faceN_angry},
    {limps, spr_oldhud_face_hurtwalk, spr_oldhud_faceN_hurtwalk},
    {is_in_a_hurry, spr_oldhud_face_escape, spr_oldhud_faceN_panic},
    {draws_shotgun, spr_oldhud_face_combo, spr_oldhud_faceN_combo},
};

// The end of the game is asked first and has one face for both characters. After that the order of
// the table decides.
static Sprite face_of(const obj_player& player) {
  if (player.state == states::gameover) return spr_oldhud_face_gameover;
  const bool chef = older_hud_shows_chef(player);
  for (const auto& row : older_faces) {
    const Sprite face = chef ? row.chef : row.prankster;
    if (face && row.is_true(player)) return face;
  }
  return chef ? spr_oldhud_face_idle : spr_oldhud_faceN_idle;
}

// ---- Health ------------------------------------------------------------------------------------

// The camera, which has these fields, calls this in every frame.
void HealthDisplay::watch_health() {
  // The shake is worked out before the timer goes down. A change of health sets the timer to 30
  // after this line, so the next 30 calls shake, and the one after them sets the shift back to 0.
  healthshake = healthshaketime > 0 ? chance_of_looks.real(-2, 2) : 0;
  if (healthshaketime > 0) --healthshaketime;
  const auto* player = first<obj_player1>();
  // With another character `healthold` stays as it is, so a change made meanwhile is noticed once
  // the character is "P" again.
  if (!player || player->character != "P" || global.hp == healthold) return;
  // Has to come before `healthold` is updated, as the two would be equal afterwards. From 5 to 6
  // this is true, from 6 to 5 false.
  playerhealthup = healthold < global.hp;
  healthshaketime = 30;
  healthold = global.hp;
}

static void draw_health_pizza(double x, double y) {
  constexpr int full_health = 8;
  // The picture's frame is the health that is missing: 8 gives frame 0, 3 gives frame 5, and 0 or
  // less gives frame 8. More than 8 counts as 8.
  const int lost_health = full_health - std::clamp(global.hp, 0, full_health);
  draw::sprite(spr_oldhud_pizzahealth, lost_health, x, y);
}

// ---- Speed and time ----------------------------------------------------------------------------

static constexpr int full_speed = 5;  // steps of the speed's bar

// The bar of the prankster shows only how fast his pogo stick is.
static int steps_of_pogo(double speed) {
  // Below 10 the bar is empty, from 10 it has 3 steps, and from 14 it is full.
  constexpr double fast = 10, fastest = 14;  // pixels a frame
  if (speed >= fastest) return full_speed;
  return speed >= fast ? 3 : 0;
}

static int steps_of_speed(const obj_player& player) {
  const bool is_prankster = player.character == "N" && !player.isvavevar;
  if (is_prankster) return steps_of_pogo(player.pogospeed);
  const bool runs = player.in(states::mach1, states::mach2, states::mach3, states::climbwall, states::machslide,
                              states::machroll, states::handstandjump);
  if (!runs) return 0;
  constexpr double speed_a_step = 2.4;
  // The division is cut down to whole steps: a speed of 7.5 gives 3, and 12 or more fills the bar
  // with 5. `tolerance` is added first, so that a speed a hair below a step still reaches it.
  return std::clamp(static_cast<int>((player.movespeed + tolerance) / speed_a_step), 0, full_speed);
}

static void draw_speed(const obj_player& player, double frame, Point at, double alpha) {
  const int steps = steps_of_speed(player);
  // The full bar is a moving picture, which runs with the face's `frame`. In the other one the
  // frame is the number of steps, 0 to 4.
  if (steps == full_speed) draw::sprite(spr_oldhud_speedbarfull, frame, at.x, at.y, {.alpha = alpha});
  else draw::sprite(spr_oldhud_speedbar, steps, at.x, at.y, {.alpha = alpha});
}

static void draw_time() {
  // Part of a second is dropped, so 30.9 seconds already read as 30 and turn red below. A negative
  // `fill` shows as 0.
  const int seconds = std::max(static_cast<int>(global.fill / fill_a_second), 0);
  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_x = draw::Align::centre;
  if (seconds <= 30) draw::pen.colour = {255, 0, 0};
  const int tremble_y = chance_of_looks.whole(-1, 1), tremble_x = chance_of_looks.whole(-1, 1);
  draw::text(draw::width() / 2.0 + tremble_x, 32 + tremble_y, clock_text(seconds));
}

// ---- Frame by frame ----------------------------------------------------------------------------

void obj_oldhuddraw::create() {
  persistent = true;
  // This sprite itself is not drawn. It gives `frame` its run, which `draw_screen` uses for
  // whichever face is chosen.
  sprite = spr_oldhud_face_idle;  // all faces have as many frames as this one
  frame_speed = 0.35;
}

// The first picture of a room is drawn before the first `step` in it, so the score has to be hidden here, too.
void obj_oldhuddraw::room_start() {
  if (auto* camera = first<obj_camera>()) camera->visible = false;
}

void obj_oldhuddraw::step() {
  // Set before the return below, so it stays right even while there is no camera or player.
  visible = hud_on() && hud_in_room();
  destroy_all<obj_negativenumber>();  // they belong to the newer score, which the camera draws
  auto* camera = first<obj_camera>();
  const auto* player = first<obj_player1>();
  if (!camera || !player) return;
  depth = camera->depth + 1;
  camera->visible = false;
  // These are places in the room, not on the screen: at 150, 199 the corner is faint, at 150, 200
  // it is not.
  const bool covers_player = player->x < older_hud_corner && player->y < older_hud_corner;
  camera->alpha = covers_player ? 0.5 : 1;  // of this corner, too: it takes the place of the camera's score
}

void obj_oldhuddraw::draw_screen() {
  const auto* player = first<obj_player1>();
  const auto* camera = first<obj_camera>();
  if (!player || !camera || older_hud_gives_way()) return;
  constexpr Point health{220, 80}, face{80, 64}, speed{80, 128}, key{40, 168};
  const double opacity = camera->alpha;
  // `healthshake` moves the pizza sideways, by up to 2 pixels either way.
  if (global.pizzadelivery) draw_health_pizza(health.x + camera->healthshake, health.y);
  draw::sprite(face_of(*player), frame, face.x, face.y, {.alpha = opacity, .effect = clothes_of(*player)});
  draw_speed(*player, frame, speed, opacity);
  const bool time_counts = global.panic || global.skorvchallenge || global.miniboss || global.timedgatetimer;
  if (time_counts && !exists<Countdown>()) draw_time();  // a Countdown shows a clock of its own, at the same place
  // The key comes first, so that the inventory's picture lies over it at the same place. Without a
  // key that picture stands alone.
  if (global.key_inv) draw::sprite(spr_oldhud_key, 0, key.x, key.y, {.alpha = opacity});
  draw::sprite(spr_oldhud_inventory, 0, key.x, key.y, {.alpha = opacity});
}
