// The duel that ends the gunslinger's fight. The player wins if he draws first, but he must wait for the second sign.

#include "bosses/floor/duel_intro.h"
#include "bosses/floor/vigilante.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/effects.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static constexpr double from_wall = 264, floor_y = 402;      // places of both duellists
static constexpr int ready_stays = 140, time_to_draw = 80;   // frames
static constexpr double ready_slides = 4, shoot_drops = 20;  // speeds of the signs, in pixels a frame

// ---- Taking their places -----------------------------------------------------------------------

static void keep_from_shooting() {
  for (auto& player : all<obj_player>()) {
    player.pistolcharge = 0;
    player.pistolchargeshooting = false;
    player.pistolanim = {};
  }
}

static void take_place(obj_player& player) {
  player.state = states::duel;
  player.hsp = player.vsp = player.movespeed = 0;
  player.xscale = 1;
  player.sprite = player.spr_idle;
  player.x = from_wall;
  player.y = floor_y;
}

void obj_vigilanteboss::prepare_sign(Sprite sign) {
  signspr = sign;
  signy = -sign->height;
}

void obj_vigilanteboss::start_duel() {
  state = states::duel;
  hsp = vsp = 0;
  sprite = spr_playerV_idle;
  flickertime = 0;
  alarms[flicker].stop();
  alpha = 1;
  scale_x = -1;
  x = room_width() - from_wall;
  y = floor_y;
  make<obj_vigilante_duelintro>(0, 0);
  duelphase = ready_comes;
  duelbuffer = ready_stays;
  prepare_sign(spr_duel_ready);
  sound_event_one_shot("event:/sfx/voice/vigiduel");
  clear_yard();
  keep_from_shooting();
  take_place(target());
}

// ---- The duel ----------------------------------------------------------------------------------

static bool somebody_draws() {
  for (const auto& player : all<obj_player>())
    if (player.key_slap2) return true;
  return false;
}

// After a lost duel the gunslinger has one hit left.
static void fight_on(obj_vigilanteboss& boss) {
  boss.sprite = spr_playerV_idle;
  boss.state = states::walk;
  boss.cooldown = 10;
  boss.elitehit = 1;
}

void obj_vigilanteboss::scr_vigilante_duel() {
  if (exists<obj_vigilante_duelintro>()) return;
  keep_from_shooting();
  const bool player_draws = duelphase != has_fired && somebody_draws();
  if (player_draws) return duelphase == may_draw ? win_duel() : lose_duel();

  switch (duelphase) {
    case ready_comes: return show_ready();
    case ready_goes: return hide_ready();
    case may_draw: return show_shoot();
    case has_fired:
      if (at_last_frame()) fight_on(*this);
  }
}

// The sign READY slides down, and stays for a while. Then both take hold of their guns.
void obj_vigilanteboss::show_ready() {
  signy = Approach(signy, 0, ready_slides);
  if (signy < 0) return;
  --duelbuffer;
  if (duelbuffer > 0) return;
  target().show(spr_vavazuz_duel);
  show(spr_vigilante_duel);
  duelphase = ready_goes;
}

// The sign READY slides up again. Then the sign SHOOT follows.
void obj_vigilanteboss::hide_ready() {
  const double hidden = -signspr->height;
  signy = Approach(signy, hidden, ready_slides);
  if (signy > hidden) return;
  sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", room_width() / 2, room_height() / 2);
  sound_event_one_shot_3d("event:/sfx/voice/vigiduel", room_width() / 2, room_height() / 2);
  duelphase = may_draw;
  duelbuffer = time_to_draw;
  prepare_sign(spr_duel_shoot);
}

// The sign SHOOT drops. A player who does not draw in time loses.
void obj_vigilanteboss::show_shoot() {
  signy = Approach(signy, 0, shoot_drops);
  --duelbuffer;
  if (duelbuffer <= 0) lose_duel();
}

// The gunslinger shoots the player.
void obj_vigilanteboss::lose_duel() {
  sound_event_one_shot("event:/sfx/vigilante/finalshot");
  duelphase = has_fired;
  destroyable = false;
  show(spr_playerV_revolvershoot);
  obj_player& player = target();
  player.state = player.plain_state();
  player.invtime = 0;
  player.scr_hurtplayer(*this);
}

static void leave_trail_of_bullet(double from_x, const Instance& to) {
  const double far = std::abs(to.x - from_x);
  for (double share : {0.8, 0.2}) make<obj_crazyrunothereffect>(to.x - share * far, to.y).frame_speed = 0.25;
  const int puffs = 5 + chance_of_looks.whole(0, 2);
  for (int i = 0; i < puffs; ++i) {
    auto& smoke = create_debris(to.x - far + i * far / puffs, to.y, spr_deadjohnsmoke, true);
    smoke.destroyonanimation = true;
    smoke.hsp = smoke.grav = 0;
    smoke.vsp = -chance_of_looks.whole(5, 8);
    smoke.frame_speed = chance_of_looks.real(0.2, 0.5);
  }
}

// Lets the gunslinger fly off in the next frame, which counts as one more hit.
static void take_last_hit(obj_vigilanteboss& boss) {
  boss.state = states::hit;
  boss.hitX = boss.x;
  boss.hitY = boss.y;
  boss.hitLag = 0;
  boss.hithsp = -20 * boss.facing();
  boss.hitvsp = 0;
  boss.destroyable = true;
}

static void light_yard_again(const obj_vigilanteboss& boss) {
  boss.flash_backdrop();
  boss.set_backdrop("Backgrounds_2", bg_vigilante_closingsky);
  boss.set_backdrop("Backgrounds_Ring", bg_vigilante_closingring);
  global.use_dark = false;
}

static void hold_smoking_gun(obj_player& player) {
  player.show(spr_player_pistolshotend);
  player.frame = 2;
  player.state = states::actor;
  player.actorbuffer = 120;
}

void obj_vigilanteboss::win_duel() {
  sound_event_one_shot("event:/sfx/vigilante/finalshot");
  take_last_hit(*this);
  light_yard_again(*this);
  scr_sleep(25);
  make<obj_bangeffect>(x, y);
  leave_trail_of_bullet(target().x, *this);
  hold_smoking_gun(target());
}

bool obj_vigilanteboss::hides_bars() const { return state == states::duel || exists<obj_vigilante_duelintro>(); }

// The sign slides down from the top of the screen.
void obj_vigilanteboss::draw_screen() {
  const double shown = signspr->height + signy;  // pixels, from its lower edge
  if (shown <= 0) return;
  const double top = std::max((draw::height() - room_height()) / 2.0, 0.0);
  draw::sprite_part(signspr, 0, 0, -signy, signspr->width, shown, draw::width() / 2.0 - signspr->width / 2.0, top);
}
