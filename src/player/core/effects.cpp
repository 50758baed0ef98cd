#include "player/core/effects.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- What stays with a player ------------------------------------------------------------------

DEFINE_KIND(PlayerEffect)
PLAYER_EFFECTS(DEFINE_KIND)
DEFINE_KIND(obj_chargeeffect)
DEFINE_KIND(obj_speedlinesup)

static bool always(const obj_player&) { return true; }
static bool runs_at_full_speed(const obj_player& player) {
  return player.state == states::mach3 && player.hsp != 0 && player.movespeed > 12 && !player.cutscene &&
         !on_secret_portal(player) && current_room() != "timesuproom";
}
static bool is_angry(const obj_player& player) { return global.combo >= 25 && player.state == states::normal; }
static bool slams_down(const obj_player& player) {
  return player.state == states::freefall || player.state == states::superslam ||
         player.sprite == spr_player_ratmountwalljump;
}
static bool grinds(const obj_player& player) { return player.state == states::grind; }
static bool saws(const obj_player& player) {
  return player.state == states::chainsaw || player.state == states::chainsawpogo;
}
static bool taunts(const obj_player& player) {
  return player.state == states::backbreaker || player.sprite == player.spr_taunt;
}
static bool is_crazy(const obj_player& player) { return player.movespeed > 12; }
static bool charges(const obj_player& player) {
  return player.state == states::rocket || player.state == states::mach3 || player.state == states::crouchslide ||
         player.state == states::shoulderbash || player.gusdashpadbuffer > 0 || player.ratmount_movespeed >= 12;
}

enum Habits {
  once = 1,              // ends with its animation
  stays_there = 2,       // does not move with the player
  keeps_facing = 4,      // does not turn with him
  not_when_ranked = 8,   // hidden on the rank screen
  not_on_portals = 16,   // hidden while he goes through a secret portal
};
struct Following {
  const Kind* kind = nullptr;
  bool (*lasts)(const obj_player&) = always;
  double speed = 0.5;  // of its animation, in pictures a frame
  double depth = 0;
  int habits = 0;  // `Habits`
};
static constexpr Following followings[] = {
    {.kind = &obj_speedlines::kind, .lasts = runs_at_full_speed},
    {.kind = &obj_angrycloud::kind, .lasts = is_angry, .speed = 0.35},
    {.kind = &obj_superslameffect::kind, .lasts = slams_down, .speed = 0.35, .habits = not_when_ranked},
    {.kind = &obj_grindeffect::kind, .lasts = grinds, .habits = keeps_facing},
    {.kind = &obj_chainsaweffect::kind, .lasts = saws, .speed = 0.35},
    {.kind = &obj_taunteffect::kind, .lasts = taunts, .depth = -3, .habits = once},
    {.kind = &obj_crazyruneffect::kind, .lasts = is_crazy, .depth = -10, .habits = once},
    {.kind = &obj_crazyrunothereffect::kind, .depth = -99, .habits = once | stays_there},
    {.kind = &obj_chargeeffect::kind, .lasts = charges, .habits = not_when_ranked | not_on_portals},
};

void PlayerEffect::create() {
  how_ = &own_row(*this, followings);
  playerid = first<obj_player1>();
  sprite = own_picture(*this);
  frame_speed = how_->speed;
  depth = how_->depth;
  scale_x = playerid ? playerid->facing() : 1;
}

void PlayerEffect::step() {
  if (!playerid || !how_->lasts(*playerid)) return destroy(*this);
  const obj_player& player = *playerid;
  if (!(how_->habits & stays_there)) {
    x = player.x;
    y = player.y;
  }
  if (faces_like) scale_x = faces_like.get()->scale_x;
  else if (!(how_->habits & keeps_facing)) scale_x = player.facing();
  visible = !(how_->habits & not_when_ranked && current_room() == "rank_room") &&
            !(how_->habits & not_on_portals && on_secret_portal(player));
}

void PlayerEffect::animation_end() {
  if (how_->habits & once) destroy(*this);
}

void obj_chargeeffect::step() {
  PlayerEffect::step();
  if (!alive()) return;
  const obj_player& player = *playerid;
  if (player.sprite == player.spr_Sjumpcancel) x += 20 * player.facing();
  if (player.state == states::rocket || player.state == states::ratmount) x += 18 * player.facing();
  if (player.character == "M") y -= 10;
}

void obj_speedlinesup::create() {
  PlayerEffect::create();
  alarms[0] = 25;
}
void obj_speedlinesup::step() {
  PlayerEffect::step();
  if (!alive()) return;
  depth = playerid->depth - 1;
  if (alarms[0].running() && playerid->vsp <= 0) return;
  alarms[0].stop();
  alpha -= 0.1;
  if (sunk_to(alpha, 0)) destroy(*this);
}

// ---- The trail of a run ------------------------------------------------------------------------

static bool keeps_trail(const obj_player& player) {
  return player.is(traits::trailed) || player.shows(player.spr_mach, player.spr_mach4, player.spr_barrelroll) ||
         (player.state == states::jump && player.sprite == spr_playerN_noisebombspinjump) ||
         (player.state == states::ghost && player.ghostpepper >= 2) || player.pogochargeactive ||
         player.gusdashpadbuffer > 0;
}

// The copies behind a running player get stronger with his speed, and vanish when the run ends.
void obj_player::age_copy(afterimage_record& copy) const {
  if (!keeps_trail(*this)) {
    copy.life = 0;
    return;
  }
  if (in(states::mach1, states::mach2, states::mach3)) copy.alpha = std::clamp((movespeed - 4) / 8, 0.0, 1.0);
  copy.visible = visible && !on_secret_portal(*this);
}

// ---- The heat of a furious player --------------------------------------------------------------

DEFINE_KIND(obj_heatafterimage)

static bool player_is_furious() {
  const auto* fight = first<Fight>();
  return fight && fight->mood == Fight::furious;
}

void obj_heatafterimage::create() {
  persistent = true;
  alpha = 0.25;
  alarms[0] = 10 + 3 * count<obj_heatafterimage>();  // so that no two tremble together
}
void obj_heatafterimage::alarm(int) {
  alarms[0] = 10;
  Hspeed = chance_of_looks.real(-1, 1);
  Vspeed = chance_of_looks.real(-1, 1);
  const auto* player = first<obj_player1>();
  is_visible = player && player_is_furious();
  if (!player) return;
  x = player->x;
  y = player->y;
  if (is_visible) alpha = 0.2;
}
void obj_heatafterimage::end_step() {
  const auto* player = first<obj_player1>();
  visible = is_visible && player_is_furious() && player && player->visible && !on_secret_portal(*player);
  if (!player) return;
  x += Hspeed + player->hsp;
  y += Vspeed + player->vsp - 1;
}
