#include "tests/bosses/roof.h"

#include "bosses/copy/fakepep.h"
#include "bosses/final/clock.h"
#include "bosses/final/keeper.h"
#include "bosses/final/showman.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/vigilante.h"
#include "frame/utilities.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

// Taps the key in every second frame only, because a key that is still down starts no jump.
static void leap(Fighter& bot) {
  const bool key_was_up = bot.frames % 2;
  if (bot.stage.player().grounded && key_was_up) bot.stage.tap(Key::jump);
}

// ---- The clock ----------------------------------------------------------------------------------

// The clock aims before it rams. The bot runs as soon as the bells ring, and is somewhere else when it comes.
// `aimed_at`: x of the player when the bells began to ring
static void run_from_ram(Fighter& bot, double& aimed_at) {
  constexpr double middle = 480, far_enough = 350;  // x, and pixels
  const bool rings = bot.sees(spr_zerodizaz_attackstart), rams = bot.sees(spr_zerodizaz_attack);
  if (rings || rams) bot.wanted_x = aimed_at < middle ? aimed_at + far_enough : aimed_at - far_enough;
  else aimed_at = bot.stage.player().x;
  bot.may_dash = !rings;
}

// A knight's fork points forward. The bot leaps over him, and grabs him from behind.
static void leap_over_fork(Fighter& bot) {
  const Instance* prey = bot.prey();
  if (!prey || prey->sprite != spr_forknight_walk) return;
  const double ahead = prey->x - bot.stage.player().x;
  const bool fork_points_away = ahead * prey->scale_x >= 0;
  if (fork_points_away) return;
  constexpr double behind_him = 150, leaps_at = 130;  // pixels
  bot.may_dash = false;
  bot.wanted_x = prey->x + behind_him * sign(ahead);
  if (std::abs(ahead) < leaps_at) leap(bot);
}

static const Manners alarm_clock = {
    .harms = {{.picture = spr_zerodizaz_attack, .wider = 10}, {.picture = spr_spitcheesespike, .wider = 10}},
    .throws_others = true,
    .parries_at = 4,
    .thinks =
        [aimed_at = 0.0](Fighter& bot) mutable {
          run_from_ram(bot, aimed_at);
          leap_over_fork(bot);
        },
};

// ---- The keeper ---------------------------------------------------------------------------------

static bool is_about_to_stamp(const Boss& keeper) {
  constexpr int boot_comes_down = 14, roof_has_shaken = 20;  // drawings
  return keeper.sprite == spr_zadivadaz_stomp && keeper.picture() >= boot_comes_down &&
         keeper.picture() < roof_has_shaken;
}

static bool is_about_to_swing_pendulum(const Boss& keeper) {
  constexpr int swings = 10;  // drawing
  return keeper.sprite == spr_zadivadaz_swingingstart && keeper.picture() >= swings;
}

static bool walks_or_crouches(const Boss& keeper) {
  return keeper.sprite == spr_zadivadaz_phase3walk || keeper.sprite == spr_zadivadaz_phase3walkback ||
         keeper.sprite == spr_zadivadaz_phase3jumpstart;
}

// All attacks of the keeper go forward: the safe place is behind him, and from there the bot reaches him while he
// laughs. His pendulum, and his boot, which shakes the whole roof, must also be jumped over.
static void stay_at_his_back(Fighter& bot) {
  const auto* boss = first<obj_zerodizazboss_p3>();
  if (!boss) return;
  constexpr int out_of_reach = 160, at_his_back = 130;  // pixels
  const int on_this_side = sign(bot.stage.player().x - boss->x);
  if (walks_or_crouches(*boss)) bot.wanted_x = boss->x + on_this_side * out_of_reach;
  else bot.wanted_x = boss->x - boss->facing() * at_his_back;
  if (is_about_to_stamp(*boss) || is_about_to_swing_pendulum(*boss)) leap(bot);
}

static const Manners keeper = {
    .harms = {{.picture = spr_zadivadaz_phase3jumpstart, .hsp = 8, .vsp = -14, .wider = 10},
              {.picture = spr_zadivadaz_phase3jump, .wider = 10},
              {.picture = spr_zadivadaz_phase3jumpland, .wider = 10},
              {.picture = spr_forkhitbox}},
    .leaps_at = 18,
    .thinks = stay_at_his_back,
};

// ---- All rounds ---------------------------------------------------------------------------------

// Up here the gunslinger opens up only when the rider is thrown at him.
static const Manners& gunslinger_on_roof() {
  static Manners manners = against::gunslinger;
  manners.throws_others = true;
  return manners;
}

static const Manners& manners_against(const Boss* boss) {
  if (!boss || boss->is<obj_zerodizazboss>()) return alarm_clock;
  if (boss->is<obj_zerodizazboss_p2>()) return against::gunslinger;  // the keeper, whom the revolver hits, too
  if (boss->is<obj_dizirozad>()) return against::painter;
  if (boss->is<obj_vigilanteboss>()) return gunslinger_on_roof();
  if (boss->is<obj_noiseboss>()) return against::prankster;
  if (boss->is<obj_fakepepboss>()) return against::copycat;
  return keeper;
}

bool RoofFighter::play_frame() {
  const Manners& manners = manners_against(first<Boss>());
  if (manners_ != &manners) {
    manners_ = &manners;
    bot_.emplace(stage_, manners);
  }
  return bot_->play_frame() && current_room() != Roof::ruins;
}

void RoofFighter::fight_until(const std::function<bool()>& done) {
  for (int frames = 0; frames < longest_fight && !done(); ++frames)
    if (!play_frame()) return;
}
