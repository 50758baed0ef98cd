// What the bot of fighter.h knows about the prankster: what is dangerous, and how to escape the landing of his crusher

#include "bosses/floor/noise.h"
#include "frame/utilities.h"
#include "sprites.h"
#include "tests/bosses/fighter.h"

static int frames_to_floor(const obj_noiseboss& prankster) {
  constexpr double floor_y = 402, gravity = 1;  // y, and pixels a frame that he gains in each frame
  int frames = 0;
  double vsp = prankster.vsp;
  for (double y = prankster.y; y < floor_y; ++frames) {
    y += vsp;
    vsp += gravity;
  }
  return frames;
}

// When the prankster lands with the crusher, a shock wave runs along the floor to both sides. Returns the frames until
// it reaches something so many pixels away from him; 0 or less once it is there.
static double frames_until_wave(const obj_noiseboss& prankster, double distance) {
  constexpr double starts_beside = 40, width = 36, speed = 8;  // of the wave: pixels, and pixels a frame
  constexpr double drawings_a_frame = 0.35;                    // of his landing
  const bool has_landed = prankster.sprite == spr_noise_crusherland;
  const double until_start = has_landed ? -(prankster.frame / drawings_a_frame) : frames_to_floor(prankster);
  const double way = std::max(distance - (starts_beside + width), 0.0);
  return way / speed + until_start;
}

// The wave lasts longer than a parry. The bot jumps over it, towards the prankster.
static void leap_through_shock(Fighter& bot) {
  const obj_player& player = bot.stage.player();
  const auto* boss = first<obj_noiseboss>();
  const bool crushes = boss && (boss->sprite == spr_noise_crusherfall || boss->sprite == spr_noise_crusherland);
  if (!crushes || !player.in(states::normal, states::jump)) return;
  const double ahead = boss->x - player.x;
  const double until_wave = frames_until_wave(*boss, std::abs(ahead));
  constexpr double in_time = 8;  // frames
  const bool is_time_to_leap = until_wave > 0 && until_wave < in_time;
  const bool is_leaping = !player.grounded;
  if (!is_time_to_leap && !is_leaping) return;
  bot.keys_chosen = true;
  bot.stage.hold(Key::jump).hold(ahead > 0 ? Key::right : Key::left);
}

static constexpr prediction::Bounce of_bombs{.hop = 5, .rests = 14}, of_pogo_stick{.hop = 12, .rests = 50};

const Manners against::prankster = {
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
        {.picture = spr_playerN_pogobounce, .wider = 10, .bounce = of_pogo_stick},
        {.picture = spr_playerN_pogofall, .wider = 10, .bounce = of_pogo_stick},
        {.picture = spr_playerN_bodyslamstart, .vsp = 14, .wider = 10},
        {.picture = spr_playerN_bodyslam},
        {.picture = spr_noise_copyexplode, .wider = 80, .explodes = true},  // an armed trap that looks like him
        // The prankster's bombs, and other things
        {.picture = spr_playerN_noisebomb, .wider = 60, .explodes = true, .bounce = of_bombs},
        {.picture = spr_playerN_noisebombflash, .wider = 60, .explodes = true, .bounce = of_bombs},
        {.picture = spr_playerN_noisebombland, .hsp = 6, .wider = 60, .explodes = true, .from = 5, .bounce = of_bombs},
        {.picture = spr_playerN_noisebombhitwall, .wider = 60, .explodes = true, .bounce = of_bombs},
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
