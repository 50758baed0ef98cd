#include "player/core/effects.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "player/core/player.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(PlayerEffect)
DEFINE_KIND(obj_speedlines)
DEFINE_KIND(obj_angrycloud)
DEFINE_KIND(obj_superslameffect)
DEFINE_KIND(obj_grindeffect)
DEFINE_KIND(obj_chainsaweffect)
DEFINE_KIND(obj_taunteffect)
DEFINE_KIND(obj_crazyruneffect)
DEFINE_KIND(obj_crazyrunothereffect)
DEFINE_KIND(obj_chargeeffect)
DEFINE_KIND(obj_speedlinesup)

// ---- How long an effect lasts, and when it is hidden -------------------------------------------

static bool always(const obj_player&) { return true; }
static bool runs_at_full_speed(const obj_player& player) {
  return player.state == states::mach3 && player.hsp != 0 && player.movespeed > mach3_begins && !player.cutscene &&
         !on_secret_portal(player) && current_room() != "timesuproom";
}
bool is_mad(const obj_player& player) {
  constexpr int maddening_combo = 25;  // kills in a row
  return global.combo >= maddening_combo && player.state == states::normal;
}
static bool slams_down(const obj_player& player) {
  const bool bounces_on_rat = player.sprite == spr_player_ratmountwalljump;  // which ends in a slam
  return player.in(states::freefall, states::superslam) || bounces_on_rat;
}
static bool grinds(const obj_player& player) { return player.state == states::grind; }
// The state `chainsaw` is also the hit-stop.
static bool saws(const obj_player& player) { return player.in(states::chainsaw, states::chainsawpogo); }
static bool taunts(const obj_player& player) {
  return player.state == states::backbreaker || player.sprite == player.spr_taunt;
}
static bool is_crazy(const obj_player& player) { return player.movespeed > mach3_begins; }
static bool charges(const obj_player& player) {
  return player.in(states::rocket, states::mach3, states::crouchslide, states::shoulderbash) ||
         player.gusdashpadbuffer > 0 || player.ratmount_movespeed >= player.full_dash;
}

static bool never(const obj_player&) { return false; }
static bool is_ranked(const obj_player&) { return current_room() == "rank_room"; }
static bool is_ranked_or_on_portal(const obj_player& player) { return is_ranked(player) || on_secret_portal(player); }

// ---- The effects -------------------------------------------------------------------------------

enum Follows { place_and_facing, only_place, only_facing };

struct EffectRule {
  const Kind* kind = nullptr;
  bool (*lasts)(const obj_player&) = always;
  double speed = 0.5;  // of its animation, in pictures a frame
  double depth = 0;
  bool plays_once = false;  // ends with its animation
  Follows follows = place_and_facing;
  bool (*hidden)(const obj_player&) = never;
};
static constexpr EffectRule effect_rules[] = {
    {.kind = &obj_speedlines::kind, .lasts = runs_at_full_speed},
    {.kind = &obj_angrycloud::kind, .lasts = is_mad, .speed = 0.35},
    {.kind = &obj_superslameffect::kind, .lasts = slams_down, .speed = 0.35, .hidden = is_ranked},
    {.kind = &obj_grindeffect::kind, .lasts = grinds, .follows = only_place},
    {.kind = &obj_chainsaweffect::kind, .lasts = saws, .speed = 0.35},
    {.kind = &obj_taunteffect::kind, .lasts = taunts, .depth = -3, .plays_once = true},
    {.kind = &obj_crazyruneffect::kind, .lasts = is_crazy, .depth = -10, .plays_once = true},
    {.kind = &obj_crazyrunothereffect::kind, .depth = -99, .plays_once = true, .follows = only_facing},
    {.kind = &obj_chargeeffect::kind, .lasts = charges, .hidden = is_ranked_or_on_portal},
    {.kind = &obj_speedlinesup::kind},
};

// ---- Every frame -------------------------------------------------------------------------------

void PlayerEffect::create() {
  own_rule = &own_row(*this, effect_rules);
  playerid = first<obj_player1>();
  sprite = own_picture(*this);
  frame_speed = own_rule->speed;
  depth = own_rule->depth;
  scale_x = playerid ? playerid->facing() : 1;
}

void PlayerEffect::step() {
  if (!playerid || !own_rule->lasts(*playerid)) return destroy(*this);
  const obj_player& player = *playerid;
  if (own_rule->follows != only_facing) {
    x = player.x;
    y = player.y;
  }
  if (faces_like) scale_x = faces_like.get()->scale_x;
  else if (own_rule->follows != only_place) scale_x = player.facing();
  visible = player.visible && !own_rule->hidden(player);  // a booth hides the player in his last pose
}

void PlayerEffect::animation_end() {
  if (own_rule->plays_once) destroy(*this);
}

void obj_chargeeffect::step() {
  PlayerEffect::step();
  if (!alive()) return;
  const obj_player& player = *playerid;
  if (player.sprite == player.spr_Sjumpcancel) x += 20 * player.facing();
  if (player.in(states::rocket, states::ratmount)) x += 18 * player.facing();
  if (player.character == "M") y -= 10;  // a character of earlier plans
}

void obj_speedlinesup::create() {
  PlayerEffect::create();
  alarms[begins_to_fade] = 25;
}
void obj_speedlinesup::step() {
  PlayerEffect::step();
  if (!alive()) return;
  depth = playerid->depth - 1;
  const bool still_rises = alarms[begins_to_fade].running() && playerid->vsp <= 0;
  if (still_rises) return;
  alarms[begins_to_fade].stop();  // so that the lines fade to the end, also if the player rises again
  alpha -= 0.1;
  if (sunk_to(alpha, 0)) destroy(*this);
}
