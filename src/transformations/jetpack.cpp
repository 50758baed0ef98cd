#include "transformations/jetpack.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rocks.h"
#include "player/core/player.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rocket.h"

DEFINE_KIND(obj_pizzapepper)
DEFINE_KIND(obj_noisejetpack)

// ---- The flight ----------------------------------------------------------------------------------

static void lose_pepper(const obj_player& player) {
  if (player.state == states::jetpackjump && player.sprite != spr_player_jetpackstart2)
    drop_spent(player, spr_jetpackdebris);
}

static void glow_behind(obj_player& player) {
  if (player.firemouth_afterimage-- > 0 || player.collision_flags & obj_player::on_portal) return;
  player.firemouth_afterimage = 8;
  create_firemouth_afterimage(player.x, player.y, player.sprite, player.frame, player.xscale).playerid = player;
}

// Breaks the blocks in the way. Each one pushes the player up.
static void jet_through_blocks(obj_player& player) {
  const Point ahead{player.xscale, 0}, across{player.hsp, 0}, along{0, player.vsp};
  auto push = [&](double rumble) {
    GamepadSetVibration(0, rumble, rumble, 0.8);
    player.vsp = player.vsp < 0 ? -14 : -11;
  };
  for (const Point to : {across, along, ahead, Point{0, -1}})
    for (auto& ice : player.all_touching<obj_iceblock_breakable>(player.x + to.x, player.y + to.y)) {
      destroy(ice);
      push(0.5);
    }
  for (const Point to : {across, along, ahead})
    if (break_all(player, to)) push(0.4);
  for (const Point to : {ahead, Point{0, 1}})
    if (auto* tnt = player.touching<obj_tntblock>(player.x + to.x, player.y + to.y)) {
      destroy(*tnt);
      player.vsp = std::min(player.vsp, -11.0);
    }
}

static void steer_jetpack(obj_player& player) {
  if (player.move != player.xscale) player.movespeed = Approach(player.movespeed, 0, 0.7);
  else if (player.movespeed < 8) player.movespeed += 0.7;
  if (player.move != 0 && player.movespeed <= 0) player.xscale = player.move;
}

static void dash_off_jetpack(obj_player& player) {
  lose_pepper(player);
  player.input_buffer_slap = 0;
  player.state = states::handstandjump;
  player.show(player.spr_suplexdashjumpstart);
  player.flash = true;
  player.movespeed = 5;
  player.puff(Puff::dash);
  scr_event_soundeffect(player.suplexdashsnd, player.x, player.y);
}

void obj_player::scr_player_jetpackjump() {
  const bool powered = sprite == spr_player_jetpackstart2;
  keep_up_form(*this);
  landAnim = false;
  glow_behind(*this);
  if (powered) cut_jump(20);
  if (powered && !jumpstop && !jumpAnim && scr_solid(x, y - 1)) {
    vsp = grav;
    jumpstop = true;
  }
  if (stands() && !gives_way(*this, 0, vsp, {Gives::breakable, Gives::breakable_ice})) {
    lose_pepper(*this);
    state = states::normal;
  }
  jet_through_blocks(*this);
  move = key_left + key_right;
  dir = xscale;

  if (powered && key_jump2) {
    GamepadSetVibration(0, 0.3, 0.3, 0.65);
    vsp = Approach(vsp, key_down ? 0 : -11, 0.8);
    frame_speed = Approach(frame_speed, 0.6, 0.05);
  } else {
    frame_speed = Approach(frame_speed, 0.4, 0.1);
  }
  if (sprite == spr_player_jetpackstart && vsp > 0) show(spr_player_jetpackmid);
  if (ended(spr_player_jetpackmid)) sprite = spr_player_jetpackend;
  steer_jetpack(*this);
  if (input_buffer_slap > 0) dash_off_jetpack(*this);
  if (meets_wall(*this, xscale, {Gives::breakable})) movespeed = 0;
  hsp = xscale * movespeed;

  glow_behind(*this);
  if (punch_afterimage-- > 0) return;
  punch_afterimage = 8 + chance_of_looks.whole(-4, 2);
  create_heatpuff(x - 2 * xscale, y);
}

// ---- The pepper ----------------------------------------------------------------------------------

obj_pizzapepper::obj_pizzapepper() {
  sprite = spr_pizzapepper;
  frame_speed = 0.35;
  depth = 4;
}

void obj_pizzapepper::room_start() {
  if (global.panic && !exists<obj_randomsecret>()) remove(*this);
}

void obj_pizzapepper::alarm(int) {
  alarms[0] = 10 + chance_of_looks.whole(-2, 5);
  if (!visible) return;
  for (int puffs = chance_of_looks.whole(1, 3); puffs > 0; --puffs)
    create_heatpuff(x + chance_of_looks.real(-24, 24), y + 40);
}

void obj_pizzapepper::step() {
  if (timetovisible > 0) --timetovisible;
  visible = timetovisible == 0;
  alpha = visible ? Approach(alpha, 1, 0.1) : 0;
}

void obj_pizzapepper::touch(obj_player& player) {
  if (timetovisible > 0 || player.beyond_reach()) return;
  timetovisible = 100;
  visible = false;
  GamepadSetVibration(0, 0.9, 0.9, 0.8);
  sound_event_one_shot_3d("event:/sfx/pep/jetpackjump", x, y);
  for (int i = 0; i < 6; ++i) {
    const Point at{x + chance_of_looks.real(-40, 40), y + chance_of_looks.real(-40, 40)};
    make<obj_parryeffect>(at.x, at.y).sprite = spr_heatpuff;
  }
  lose_pepper(player);
  hand_over(player, states::jetpackjump);
  player.sprite = spr_player_jetpackstart;
  player.vsp = -14;
  player.doublejump = false;
  make<obj_highjumpcloud2>(player.x, player.y).sprite = spr_player_firemouthjumpdust;
  if (auto* ice = player.touching<obj_iceblock_breakable>(player.x, player.y + 2 * player.vsp)) destroy(*ice);
}

// ---- The jetpack ---------------------------------------------------------------------------------

// Pauses the level's music for the ceremony, or lets it go on.
static void pause_music(bool paused) {
  const auto* controller = first<obj_music>();
  if (!controller || !controller->music) return;
  sound_event_instance_set_parameter(controller->music->event, "state", paused ? 2 : 1);
}

obj_noisejetpack::obj_noisejetpack() {
  sprite = spr_noisejetpack;
  frame_speed = 0.35;
  depth = -6;
}

void obj_noisejetpack::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void obj_noisejetpack::touch(obj_player& player) {
  if (state != waits || !player.grounded || player.beyond_reach()) return;
  global.saveroom.add(id());
  playerid = player;
  depth = -500;
  x = player.x;
  y = player.y - 60;
  go_on(is_shown, 40);
  sound_event_one_shot_3d("event:/sfx/misc/secretfound", player.x, player.y);
  player.state = states::gottreasure;
  player.hsp = player.vsp = 0;
}

void obj_noisejetpack::step() {
  if (state == waits) return;
  if (!playerid || !playerid->in(states::gottreasure, states::actor)) return remove(*this);  // the time has run out
  if (state == descends) return descend();
  orangealpha = std::max(orangealpha - 0.08, 0.0);
  if (state != is_shown) blaze(state == burns ? 1 : 1.5);
  if (--cutscenebuffer > 0) return;
  if (state == is_shown) state = descends;
  else if (state == burns) power_up();
  else end_ceremony();
}

void obj_noisejetpack::descend() {
  const double belly = playerid->y + 30;
  y = Approach(y, belly, movespeed);
  if (belly - y <= 50) movespeed = Approach(movespeed, 0, 0.1);
  if (y != belly && movespeed > tolerance) return;
  create_particle(x, y, Puff::poof);
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  orangealpha = 1.5;
  go_on(burns, 70);
}

void obj_noisejetpack::blaze(double strength) {
  if (!every(flamebuffer, 8)) return;
  for (int i = 0; i < 3; ++i) {
    auto& flame = make<obj_firemouthflame>(x, y);
    flame.hsp *= strength;
    flame.vsp *= strength;
  }
}

void obj_noisejetpack::power_up() {
  pause_music(true);
  global.noisejetpack = true;
  global.combotime = 60;
  playerid->state = states::actor;
  playerid->show(spr_player_poweredup);
  playerid->frame_speed = 0.35;
  for (auto& flame : all<obj_firemouthflame>()) flame.hsp = flame.vsp = 24;
  go_on(powers, 100);
}

void obj_noisejetpack::end_ceremony() {
  pause_music(false);
  playerid->state = states::normal;
  playerid->landAnim = false;
  playerid->flash = true;
  create_transformation_tip(lang_get_value("jetpack2tip"), "jetpack2");
  remove(*this);
}

void obj_noisejetpack::draw() {
  if (state == is_shown) draw::sprite(spr_treasureeffect, cutscenebuffer / 4 % spr_treasureeffect->frames, x, y);
  const bool shows_player = state == burns || state == powers;
  if (!shows_player || !playerid) return draw_self();
  auto draw_player = [&player = *playerid](double opacity, const draw::Effect& effect) {
    draw::sprite(player.likeness(player.sprite), player.frame, player.x, player.y,
                 {.scale_x = player.xscale, .alpha = opacity, .effect = effect});
  };
  if (state == burns) {
    draw_player(orangealpha, draw::flat(afterimages::fire_colour));
  } else {
    draw::pen.colour = white;  // over more than the view, which may shake
    draw::rectangle(view.x - cell, view.y - cell, view.width + 2 * cell, view.height + 2 * cell);
    draw_player(1, clothes_of(*playerid));
    draw_player(1, clothes(playerid->spr_palette, 2));
  }
  for (auto& flame : all<obj_firemouthflame>()) flame.draw_self();
}

static void scr_do_pepperpizzajump(obj_player& player) {
  player.state = states::jetpackjump;
  player.jumpstop = false;
  player.sprite = spr_player_jetpackstart2;
}

// With the jetpack the player can jump once more in the air, and then flies as with a pepper.
void obj_player::jump_by_jetpack() {
  if (!global.noisejetpack) return;
  if (jetpackeffect > 0) {
    --jetpackeffect;
  } else {
    jetpackeffect = 100;
    for (int i = 0; i < 10; ++i) make<obj_firemouthflame>(x, y);
  }
  const bool free_to_fly = is(traits::plain) || state == states::trickjump;
  const bool jumps_on_foot = can_jump && !(grounded && key_up);
  if (!key_jump || !free_to_fly || jumps_on_foot) return;
  sound_event_instance_play(pizzapeppersnd);
  scr_event_soundeffect(jumpsnd, x, y);
  sound_event_instance_set_parameter(pizzapeppersnd, "state", 0);
  vsp = key_down ? 0 : jump_speed;
  if (move != 0) movespeed = std::max(movespeed, 10.0);
  make<obj_highjumpcloud2>(x, y).sprite = spr_player_firemouthjumpdust;
  scr_do_pepperpizzajump(*this);
}
