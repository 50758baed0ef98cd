// The painter's jumps and ground pounds.

#include "attic/bosses/painter.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// Jumps at the player, to land where he stands.
void leap(obj_dizirozadOLD& boss) {
  boss.state = states::jump;
  boss.show(spr_dizirozad_jump);
  boss.vsp = -18;
  boss.target_x = boss.target().x;
  constexpr double stride = 120, faster = 3;  // for each stride to the player, he is so many pixels a frame faster
  boss.hsp = boss.way_to_target() * std::ceil(boss.gap_to_target() / stride) * faster;
  if (boss.hsp != 0) boss.scale_x = sign(boss.hsp);
}

void start_jump(obj_dizirozadOLD& boss) {
  leap(boss);
  if (boss.plan.crosses) {
    constexpr double in_air = 72;  // frames
    const double other_end = boss.x < room_width() / 2 ? right_end() : left_end();
    boss.scale_x = boss.way_to_centre();
    boss.hsp = boss.scale_x * std::ceil(std::abs(other_end - boss.x) / in_air);  // in whole pixels
  }
  make<obj_highjumpcloud2>(boss.x, boss.y - 5).scale_x = boss.facing();
}

static bool free_below(const obj_dizirozadOLD& boss, double pixels) {
  for (double at = 16; at <= pixels; at += 16)
    if (boss.scr_solid(boss.x, boss.y + at)) return false;
  return true;
}

// Whether he is above his target or falls already, and is high enough. With a long aim, he needs more room to hang in.
static bool is_time_to_pound(const obj_dizirozadOLD& boss) {
  if (boss.plan.crosses) return false;
  constexpr double above = 24;                            // pixels to either side
  constexpr double room_to_fall = 50, room_to_aim = 102;  // pixels down to the floor
  const bool falls = boss.vsp > 3, is_above_target = std::abs(boss.x - boss.target_x) <= above;
  if (boss.plan.aims_long) return (falls || is_above_target) && free_below(boss, room_to_aim);
  const bool is_above_player = boss.gap_to_target() <= above;
  return (falls || is_above_target || is_above_player) && free_below(boss, room_to_fall);
}

static void aim(obj_dizirozadOLD& boss) {
  boss.target_x = boss.target().x;
  boss.frames_of_aim = 16;
}

static void prepare_pound(obj_dizirozadOLD& boss) {
  boss.state = states::freefallprep;
  boss.show(spr_dizirozad_fall);
  boss.hsp = boss.vsp = 0;
  if (boss.plan.aims_long) aim(boss);
}

static void boss_dizirozad_jump(obj_dizirozadOLD& boss) {
  boss.be_safe(2);
  boss.frame_speed = 0.35;
  if (boss.sprite == spr_dizirozad_jump && boss.at_last_frame()) boss.sprite = spr_dizirozad_fall;
  if (is_time_to_pound(boss)) return prepare_pound(boss);
  if (!boss.stands()) return;
  boss.hsp = 0;
  boss.state = states::freefallland;
  boss.show(spr_dizirozad_jump);
}

// ---- The ground pound --------------------------------------------------------------------------

static constexpr double pound_speed = 20;  // pixels a frame

static void pound(obj_dizirozadOLD& boss) {
  boss.state = states::freefall;
  boss.show(spr_dizirozad_groundpound);
  boss.vsp = pound_speed;
  boss.grounded = false;
}

// Slides to above his target, and waits there for a moment. Then he aims anew, or pounds.
static void follow_aim(obj_dizirozadOLD& boss) {
  constexpr double slides = 8;  // pixels a frame
  boss.x = Approach(boss.x, boss.target_x, slides);
  if (std::abs(boss.x - boss.target_x) >= slides) return;
  --boss.frames_of_aim;
  if (boss.frames_of_aim > 0) return;
  if (boss.plan.aims_left <= 0) return pound(boss);
  --boss.plan.aims_left;
  aim(boss);
}

static void boss_dizirozad_freefallprep(obj_dizirozadOLD& boss) {
  boss.hsp = boss.vsp = boss.grav = 0;
  if (boss.plan.aims_long) follow_aim(boss);
  else if (boss.at_last_frame()) pound(boss);
}

static void boss_dizirozad_freefall(obj_dizirozadOLD& boss) {
  if (!boss.stands()) {
    boss.vsp = pound_speed;
    return;
  }
  shake(3, 3);
  boss.state = states::freefallland;
  boss.show(spr_dizirozad_jump);
  boss_dizirozad_summonbricks(boss);
}

static void boss_dizirozad_freefallland(obj_dizirozadOLD& boss) {
  boss.hsp = 0;
  if (!boss.at_last_frame()) return;
  if (boss.plan.crosses && boss.plan.bashes_after_crossing) return start_run(boss, states::shoulderbash);
  boss.state = states::normal;
  boss.show(boss.idlespr);
}

static const AddedRows<MoveOf<obj_dizirozadOLD>> painters_jumps = {
    {states::jump, boss_dizirozad_jump},
    {states::freefallprep, boss_dizirozad_freefallprep, {.attacks = true}},
    {states::freefall, boss_dizirozad_freefall, {.attacks = true}},
    {states::freefallland, boss_dizirozad_freefallland},
};
