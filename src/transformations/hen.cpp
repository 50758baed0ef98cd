#include "transformations/hen.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/hen_blow.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_duva)
DEFINE_KIND(obj_well)
DEFINE_KIND(obj_mortgrain)
DEFINE_KIND(obj_morthook)
DEFINE_KIND(obj_chickenfollow)
DEFINE_KIND(obj_chickenpickup)
DEFINE_KIND(obj_mortfollow)

bool has_hen(const obj_player& player) { return wears(player, traits::with_hen); }

static void lose_feathers(const Instance& hen, int feathers) {
  for (int i = 0; i < feathers; ++i) create_debris(hen.x, hen.y, spr_duva_debris);
}

// ---- With the hen --------------------------------------------------------------------------------

struct Swing {
  int direction;
  Sprite pose, arc;
  const char* sound;
};

static Swing choose_swing(const obj_player& player) {
  if (player.key_up) return {swings_up, spr_player_mortattackup, spr_mortswingup, "event:/sfx/duva/up"};
  if (player.key_down && !player.grounded)
    return {swings_down, spr_player_mortattackdown, spr_mortswingdown, "event:/sfx/duva/down"};
  return {swings_ahead, spr_player_mortattackfront, spr_mortswing, "event:/sfx/duva/side"};
}

// On a press of slap
static void swing_hen(obj_player& player) {
  if (player.input_buffer_slap <= 0) return;
  const Swing swing = choose_swing(player);
  player.input_buffer_slap = 0;
  player.state = states::mortattack;
  player.show(swing.pose);
  if (player.move != 0) player.xscale = player.move;
  if (swing.direction == swings_down) player.vsp = 3;
  if (swing.direction == swings_ahead) player.movespeed = 10 * player.xscale;
  make<obj_morthitbox>(player.x, player.y).aim(player, swing.direction);
  auto& arc = make<obj_parryeffect>(player.x, player.y);
  arc.sprite = swing.arc;
  arc.scale_x = player.xscale;
  arc.follow = true;
  sound_event_one_shot_3d(swing.sound, player.x, player.y);
}

static void jump_with_hen(obj_player& player, Sprite pose) {
  player.leap(pose);
  player.state = states::mortjump;
  player.jumpstop = false;
  player.doublejump = pose == spr_player_mortdoublejump;
}

static void carry_hen(obj_player& player, double gain) {
  player.hsp = player.movespeed;
  steer_signed(player, gain, gain);
  if (meets_wall(player, sign(player.hsp))) player.movespeed = 0;
}

void obj_player::scr_player_duva() {
  doublejump = jumpstop = false;
  carry_hen(*this, 0.8);
  if (move != 0 && stands()) step_every(*this, 16);
  frame_speed = move == 0 ? 0.35 : pace_of_legs(std::abs(movespeed), 3, 6);
  if (sprite != spr_player_mortland || at_last_frame()) {
    landAnim = false;
    sprite = move != 0 ? spr_player_mortwalk : spr_player_mortidle;
  }
  if (!grounded) {
    state = states::mortjump;
    sprite = spr_player_mortjump;
  } else if (input_buffer_jump > 0) {
    jump_with_hen(*this, spr_player_mortjumpstart);
    puff(Puff::jumpcloud);
  }
  swing_hen(*this);
}

void obj_player::scr_player_mortjump() {
  frame_speed = 0.35;
  cut_jump(20);
  carry_hen(*this, 0.5);
  if (ended(spr_player_mortjumpstart)) sprite = spr_player_mortjump;
  if (ended(spr_player_mortdoublejump) || ended(spr_mortdoublejumpstart)) sprite = spr_mortdoublejump;
  if (input_buffer_jump > 0 && can_jump) {
    jump_with_hen(*this, spr_player_mortjumpstart);
    puff(Puff::dash);
  } else if (stands()) {
    state = states::duva;
    landAnim = true;
    show(spr_player_mortland);
  } else if (key_jump && !doublejump) {
    jump_with_hen(*this, spr_player_mortdoublejump);
    sound_event_one_shot_3d("event:/sfx/duva/doublejump", x, y);
    lose_feathers(*this, 4);
  }
  swing_hen(*this);
}

void obj_player::scr_player_mortattack() {
  frame_speed = 0.45;
  hsp = movespeed;
  if (at_last_frame()) {
    state = stands() ? states::duva : states::mortjump;
    sprite = stands() ? spr_player_mortidle : spr_player_mortjump;
  }
  leave_copy();
}

void obj_player::scr_player_morthook() {
  jumpstop = true;
  doublejump = false;
  hsp = vsp = 0;
  frame_speed = 0.35;
  if (!morthookID) {
    state = states::mortjump;
    sprite = spr_player_mortjump;
    return;
  }
  const Instance& hook = *morthookID.get();
  x = Approach(x, hook.x, 12);
  y = Approach(y, hook.y, 12);
  if (std::floor(x) != std::floor(hook.x) || std::floor(y) != std::floor(hook.y)) return;
  state = states::mortjump;
  show(spr_mortdoublejumpstart);
  vsp = -14;
  sound_event_one_shot_3d("event:/sfx/duva/doublejump", x, y);
  lose_feathers(*this, 4);
  make<obj_speedlinesup>(x, y).playerid = this;
}

// ---- The hen on the ground, the well, the cob and the hook ---------------------------------------

obj_duva::obj_duva() {
  sprite = spr_mortspawn;
  mask = spr_player_mask;
  frame_speed = 0.35;
  vsp = -10;
}

void obj_duva::step() {
  if (sprite == spr_mortspawn && at_last_frame()) sprite = spr_mortfall;
  if (sprite == spr_mortfall && grounded) {
    sprite = spr_mortland;
    frame = 0;
  }
  if (sprite == spr_mortland && at_last_frame()) sprite = spr_mortidle;
  scr_collide();
  if (y > room_height() + 100) remove(*this);
}

void obj_duva::touch(obj_player& player) {
  if (sprite == spr_mortspawn || player.beyond_reach() || has_hen(player) || player.state == states::ridecow) return;
  lose_feathers(player, 6);
  instance_create_unique<obj_mortfollow>(player.x, player.y);
  player.state = states::duva;
  player.movespeed = player.hsp;
  sound_event_one_shot_3d("event:/sfx/duva/mortpickup", player.x, player.y);
  create_transformation_tip(lang_get_value("morttip"), "morttip");
  remove(*this);
}

obj_well::obj_well() {
  sprite = spr_well;
  depth = 10;
}

void obj_well::touch(obj_player1& player) {
  if (ID.exists() || has_hen(player)) return;
  for (auto& stray : all<obj_duva>()) remove(stray);
  ID = make<obj_duva>(x, y - 50);
}

obj_mortgrain::obj_mortgrain() {
  sprite = spr_mortgrain;
  frame_speed = 0.35;
  visible = true;
}

void obj_mortgrain::room_start() {
  if (global.saveroom.holds(id())) sprite = spr_corneaten;
}

void obj_mortgrain::step() {
  for (const int side : {-1, 1}) {
    auto* player = touching<obj_player>(x + side, y);
    if (!player || player->state != states::duva) continue;
    hand_over(*player, states::normal);
    global.saveroom.add(id());
    sprite = spr_corneaten;  // this sprite has no box, and blocks nobody
  }
}

obj_morthook::obj_morthook() {
  sprite = spr_morthook;
  frame_speed = 0.35;
}

// The hook is bright as soon as any player has the hen.
void obj_morthook::step() {
  alpha = 0.5;
  for (const auto& player : all<obj_player>())
    if (has_hen(player)) alpha = 1;
}

// ---- Hens that follow ----------------------------------------------------------------------------

obj_chickenfollow::obj_chickenfollow() {
  yoffset = 0;
  sprite = spr_mortidle;
}

void obj_chickenfollow::end_step() {
  const double before = x;
  obj_followcharacter::end_step();
  sprite = x != before ? spr_mortwalk : spr_mortidle;
}

obj_chickenpickup::obj_chickenpickup() {
  sprite = spr_chickenpickup;
  content = &obj_chickenfollow::kind;
}

void obj_mortfollow::create() {
  obj_followcharacter::create();
  sprite = idlespr = spr_mortidle;
  walkspr = spr_mortwalk;
  make<obj_parryeffect>(x, y).sprite = spr_taunteffect;
}
