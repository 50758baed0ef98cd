#include "frame/utilities.h"
#include "sprites.h"
#include "tests/bosses/fighter.h"

// The prankster falls one pixel a frame faster in each frame.
static int frames_to_floor(const Thing& prankster) {
  constexpr double floor_y = 402;
  int frames = 0;
  double vsp = prankster.vsp;
  for (double y = prankster.y; y < floor_y; ++frames) {
    y += vsp;
    ++vsp;
  }
  return frames;
}

// Frames until the crusher's shock wave reaches something so many pixels away. It starts where the prankster lands.
static double frames_until_wave(const Instance& prankster, double distance) {
  constexpr double starts_beside = 40, width = 36;  // pixels
  constexpr double speed = 8;                       // pixels a frame
  constexpr double frame_speed = 0.35;              // drawings a frame
  const bool has_landed = prankster.sprite == spr_noise_crusherland;
  const double starts_in =  // below 0: the wave has been running for so many frames
      has_landed ? -(prankster.frame / frame_speed) : frames_to_floor(static_cast<const Thing&>(prankster));
  const double way = std::max(distance - (starts_beside + width), 0.0);
  return way / speed + starts_in;
}

// When the prankster lands with the crusher, a shock wave runs along the floor to both sides, and lasts longer than a
// parry. The bot jumps over it, towards him.
static void leap_through_shock(Fighter& bot) {
  const obj_player& player = bot.stage.player();
  const Instance* lands = bot.sees(spr_noise_crusherland);
  const Instance* boss = lands ? lands : bot.sees(spr_noise_crusherfall);
  if (!boss || !player.in(states::normal, states::jump)) return;
  const double ahead = boss->x - player.x;
  constexpr double in_time = 8;  // frames
  const double until_wave = frames_until_wave(*boss, std::abs(ahead));
  const bool has_passed = until_wave <= 0;
  const bool is_time_to_leap = !has_passed && until_wave < in_time;
  const bool is_leaping = !player.grounded;
  if (!is_time_to_leap && !is_leaping) return;
  bot.keys_chosen = true;
  bot.stage.hold(Key::jump).hold(ahead > 0 ? Key::right : Key::left);
}

const Manners prankster = {
    .harms = {
        // The prankster himself
        {.picture = spr_playerN_spin, .hsp = 2, .from = 3},
        {.picture = spr_playerN_mach1, .wider = 10, .bounce = {.gains = 0.25}},
        {.picture = spr_playerN_mach, .wider = 10, .bounce = {.gains = 0.25}},
        {.picture = spr_playerN_machslideboost},
        {.picture = spr_playerN_machslidestart},
        {.picture = spr_playerN_machslideend},
        {.picture = spr_playerN_noisebombkick},
        {.picture = spr_playerN_secondjump1},
        {.picture = spr_playerN_secondjump2},
        {.picture = spr_playerN_walljumpstart},
        {.picture = spr_playerN_walljumpend},
        {.picture = spr_playerN_jetpackboost, .bounce = {.leap = 10}},
        {.picture = spr_playerN_jetpackslide, .bounce = {.leap = 10}},
        {.picture = spr_playerN_noisebombspinjump, .bounce = {.hop = 8, .leap = 10}},
        {.picture = spr_playerN_pogobounce, .wider = 10, .bounce = {.hop = 12, .rests = 50}},
        {.picture = spr_playerN_pogofall, .wider = 10, .bounce = {.hop = 12, .rests = 50}},
        {.picture = spr_playerN_bodyslamstart, .vsp = 14, .wider = 10},
        {.picture = spr_playerN_bodyslam},
        {.picture = spr_noise_copyexplode, .wider = 80, .explodes = true},  // an armed trap that looks like him
        // His bombs, and other things
        {.picture = spr_playerN_noisebomb, .wider = 60, .explodes = true, .bounce = {.hop = 5, .rests = 14}},
        {.picture = spr_playerN_noisebombflash, .wider = 60, .explodes = true, .bounce = {.hop = 5, .rests = 14}},
        {.picture = spr_playerN_noisebombland, .hsp = 6, .wider = 60, .explodes = true, .from = 5,
         .bounce = {.hop = 5, .rests = 14}},
        {.picture = spr_playerN_noisebombhitwall, .wider = 60, .explodes = true, .bounce = {.hop = 5, .rests = 14}},
        {.picture = spr_bombexplosion},
        {.picture = spr_loose_board},
        {.picture = spr_floor_blast, .hsp = 8, .any_time = true},
        {.picture = spr_noisey_walk},
    },
    .in_a_ring = true,
    .open_for = 75,
    .leaps_at = 6,
    .leaps_to_safety_at = 40,
    .parries_at = 5,
    .thinks = leap_through_shock,
};
