// The corner of the older HUD: the player's face, his speed and his key. It also shows the time.
#include <algorithm>
#include <cstdio>
#include <initializer_list>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/pillar.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/hud.h"
#include "presentation/hud/popups.h"
#include "presentation/palette.h"
#include "presentation/watchers/older_hud.h"
#include "sprites.h"

DEFINE_KIND(obj_oldhuddraw)

// ---- The player's face -------------------------------------------------------------------------

static bool poses_as(const obj_player& player, std::initializer_list<Sprite> poses) {
  return std::find(poses.begin(), poses.end(), player.sprite) != poses.end();
}

static bool looks_knightly(const obj_player& player) {
  return player.in(states::knightpep, states::knightpepslopes) && player.sprite != player.spr_knightpepstart;
}
static bool looks_panicked(const obj_player& player) {
  return exists<obj_itspizzatime>() || poses_as(player, {player.spr_bombpepintro, player.spr_bombpeprun,
                                                         player.spr_bombpeprunabouttoexplode, player.spr_fireass});
}
static bool has_hit_the_ground(const obj_player& player) {
  const auto* camera = first<obj_camera>();
  const bool ground_shakes = camera && camera->shake_mag > 0;
  return player.in(states::Sjumpland) || (player.in(states::freefallland) && ground_shakes);
}
static bool looks_happy(const obj_player& player) {
  return player.sprite == player.spr_victory || player.in(states::keyget, states::smirk, states::gottreasure) ||
         (player.in(states::bossintro) && player.sprite == spr_player_levelcomplete);
}
static bool attacks(const obj_player& player) {
  return player.in(states::mach1, states::chainsaw, states::freefallprep, states::freefall, states::tackle,
                   states::Sjump, states::slam, states::Sjumpprep, states::grab, states::punch, states::backkick,
                   states::uppunch, states::shoulder);
}
static bool goes_fast(const obj_player& player) {
  return player.in(states::mach2, states::climbwall, states::handstandjump, states::superslam) ||
         poses_as(player, {player.spr_dive, player.spr_machslideboost}) ||
         (player.character == "N" && player.in(states::pogo));
}
static bool looks_hurt(const obj_player& player) {
  return player.in(states::hurt, states::timesup, states::bombpep) ||
         poses_as(player, {player.spr_bombpepend, player.spr_fireassend}) ||
         (player.in(states::bossintro) && poses_as(player, {spr_player_bossintro, player.spr_idle}));
}

// The first row whose test is true says which face shows: `face` for the chef, `faceN` for everybody else. Rows that
// lack the face that is needed do not count: only the chef has one for rolling.
using P = const obj_player;
static constexpr struct {
  bool (*test)(P& player);
  Sprite face, faceN;
} older_faces[] = {
    {[](P& p) { return p.sprite == p.spr_knightpepthunder; }, spr_oldhud_face_knightthunder,
     spr_oldhud_faceN_knightthunder},
    {looks_knightly, spr_oldhud_face_knight, spr_oldhud_faceN_knight},
    {[](P& p) { return p.sprite == p.spr_bombpepend; }, spr_oldhud_face_bombend, spr_oldhud_faceN_bombend},
    {looks_panicked, spr_oldhud_face_panic, spr_oldhud_faceN_panic},
    {has_hit_the_ground, spr_oldhud_face_landing, spr_oldhud_faceN_landing},
    {looks_happy, spr_oldhud_face_happy, spr_oldhud_faceN_happy},
    {[](P& p) { return poses_as(p, {p.spr_machroll, p.spr_tumble, p.spr_backslide}); }, spr_oldhud_face_rolling, {}},
    {attacks, spr_oldhud_face_action, spr_oldhud_faceN_action},
    {goes_fast, spr_oldhud_face_mach2, spr_oldhud_faceN_mach2},
    {[](P& p) { return p.in(states::mach3) && p.sprite == p.spr_crazyrun; }, spr_oldhud_face_crazyrun,
     spr_oldhud_faceN_crazyrun},
    {[](P& p) { return p.in(states::mach3) || p.sprite == p.spr_mach3boost; }, spr_oldhud_face_mach3,
     spr_oldhud_faceN_mach3},
    {looks_hurt, spr_oldhud_face_hurt, spr_oldhud_faceN_hurt},
    {[](P&) { return global.combo >= 3; }, spr_oldhud_face_combo, spr_oldhud_faceN_combo},
    {[](P& p) { return p.anger > 0; }, spr_oldhud_face_angry, spr_oldhud_faceN_angry},
    {[](P& p) { return poses_as(p, {p.spr_hurtidle, p.spr_hurtwalk}); }, spr_oldhud_face_hurtwalk,
     spr_oldhud_faceN_hurtwalk},
    {[](P&) { return global.panic || global.skorvchallenge || global.miniboss; }, spr_oldhud_face_escape,
     spr_oldhud_faceN_panic},
    {[](P& p) { return p.sprite == p.spr_shotgunpullout; }, spr_oldhud_face_combo, spr_oldhud_faceN_combo},
    {[](P&) { return true; }, spr_oldhud_face_idle, spr_oldhud_faceN_idle},
};

static Sprite face_of(const obj_player& player) {
  if (player.state == states::gameover) return spr_oldhud_face_gameover;
  const auto* camera = first<obj_camera>();
  const bool chef = older_hud_shows_chef(player);
  const bool heals = camera && camera->playerhealthup && camera->healthshaketime > 0;
  if (chef && heals) return spr_oldhud_face_happy;
  for (const auto& row : older_faces)
    if (Sprite face = chef ? row.face : row.faceN; face && row.test(player)) return face;
  return spr_oldhud_face_idle;
}

// ---- The upper left corner, and the time -------------------------------------------------------

void obj_oldhuddraw::create() {
  persistent = true;
  sprite = spr_oldhud_face_idle;  // all faces have as many frames as this one
  frame_speed = 0.35;
}

// The first picture of a room is drawn before the first `step` in it, so the score has to be hidden here, too.
void obj_oldhuddraw::room_start() {
  if (auto* camera = first<obj_camera>()) camera->visible = false;
}

void obj_oldhuddraw::step() {
  visible = hud_on() && hud_in_room();
  destroy_all<obj_negativenumber>();  // they belong to the newer score, which the camera draws
  auto* camera = first<obj_camera>();
  const auto* player = first<obj_player1>();
  if (!camera || !player) return;
  depth = camera->depth + 1;
  camera->visible = false;
  camera->alpha = player->x < 200 && player->y < 200 ? 0.5 : 1;
}

static constexpr int full_speed = 5;  // steps of the speed's bar

static int steps_of_speed(const obj_player& player) {
  const bool is_prankster = player.character == "N" && !player.isvavevar;
  if (is_prankster) {  // only the speed of his pogo stick shows
    if (player.pogospeed >= 14) return full_speed;
    return player.pogospeed >= 10 ? 3 : 0;
  }
  constexpr double speed_a_step = 2.4;
  if (!player.in(states::mach1, states::mach2, states::mach3, states::climbwall, states::machslide, states::machroll,
                 states::handstandjump))
    return 0;
  return std::clamp(static_cast<int>((player.movespeed + tolerance) / speed_a_step), 0, full_speed);
}

static void draw_speed(const obj_player& player, double frame, double x, double y, double alpha) {
  const int steps = steps_of_speed(player);
  if (steps == full_speed) draw::sprite(spr_oldhud_speedbarfull, frame, x, y, {.alpha = alpha});
  else draw::sprite(spr_oldhud_speedbar, steps, x, y, {.alpha = alpha});
}

static void draw_time() {
  const bool time_counts = global.panic || global.skorvchallenge || global.miniboss || global.timedgatetimer;
  if (!time_counts) return;
  constexpr int fill_a_second = 12;
  const int seconds = std::max(static_cast<int>(global.fill / fill_a_second), 0);
  char text[16];
  std::snprintf(text, sizeof text, "%d:%02d", seconds / 60, seconds % 60);
  draw::pen.font = lang_get_font("bigfont");
  draw::pen.align_x = draw::Align::centre;
  if (seconds <= 30) draw::pen.colour = {255, 0, 0};
  draw::text(draw::width() / 2.0 + chance_of_looks.whole(-1, 1), 32 + chance_of_looks.whole(-1, 1), text);
}

void obj_oldhuddraw::draw_screen() {
  const auto* player = first<obj_player1>();
  const auto* camera = first<obj_camera>();
  if (!player || !camera || older_hud_gives_way()) return;
  const double seen = camera->alpha;
  if (global.pizzadelivery) {
    constexpr int full_health = 8;
    const int lost_health = full_health - std::clamp(global.hp, 0, full_health);
    draw::sprite(spr_oldhud_pizzahealth, lost_health, 220 + camera->healthshake, 80);
  }
  draw::sprite(face_of(*player), frame, 80, 64, {.alpha = seen, .effect = clothes_of(*player)});
  draw_speed(*player, frame, 80, 128, seen);
  draw_time();
  if (global.key_inv) draw::sprite(spr_oldhud_key, 0, 40, 168, {.alpha = seen});
  draw::sprite(spr_oldhud_inventory, 0, 40, 168, {.alpha = seen});
}
