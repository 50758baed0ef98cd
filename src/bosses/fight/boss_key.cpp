/*
 * Runs the key from its drop to the rank screen. The spawn point makes the key above the room, and
 * the key's `state` then decides what each step does: it falls, bounces, lies, and can be taken
 * only while it lies. Taking it writes the save and starts the victory, or the key's own alarm if
 * there is no fight. A thief who arrives after that carries the key off.
 */
#include "bosses/fight/boss_key.h"

#include "bosses/fight/controller.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "level/cycle/run/rank.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_bosskeyspawn)
DEFINE_KIND(obj_bosskeynoise)
DEFINE_KIND(obj_bosskey)

// ---- The key -----------------------------------------------------------------------------------

bool obj_bosskeyspawn::was_key_taken() const { return savesystem().ini_str.flag(save, "bosskey"); }

void obj_bosskeyspawn::drop_key() const {
  constexpr double above_room = -100;
  auto& key = make<obj_bosskey>(x, above_room);
  key.save = save;
  key.y_to = y;
}

obj_bosskey::obj_bosskey() {
  sprite = spr_bosskey;
  frame_speed = 0.35;
}

void obj_bosskey::step() {
  const auto* thief = first<obj_bosskeynoise>();
  // Compares with `start_x` because `touch` has moved the key itself over the player's head.
  const bool thief_has_come = thief && thief->x <= start_x;
  if (state == is_taken && thief_has_come) state = is_stolen;
  if (state == falls || state == bounces) fall();
  if (state == is_stolen) follow(thief);
}

void obj_bosskey::fall() {
  y += vsp;
  vsp = std::min(vsp + 0.5, 20.0);
  // After the first landing the key leaves the floor at speed -8 and gains 0.5 a step. It rises 68
  // pixels in 16 steps and is back at `y_to` on the 33rd, where the second landing makes it lie.
  if (y < y_to || vsp < 0) return;
  const bool has_bounced = state == bounces;
  y = y_to;
  vsp = -8;
  state = has_bounced ? lies : bounces;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 5);
  auto& dust = make<obj_explosioneffect>(x, y);
  dust.frame_speed = 0.4;
  dust.sprite = has_bounced ? spr_groundpoundeffect : spr_highjumpcloud2;
}

static constexpr double above_head = 50;  // pixels from whoever holds the key up to it

void obj_bosskey::follow(const obj_bosskeynoise* thief) {
  constexpr double out_of_sight = -100;  // once the thief has left with the key
  x = thief ? thief->x : out_of_sight;
  y = thief ? thief->y - above_head : out_of_sight;
}

void obj_bosskey::touch(obj_player& player) {
  if (state != lies) return;
  state = is_taken;
  player.state = states::gottreasure;
  player.show(player.spr_gottreasure);
  player.hsp = player.vsp = player.movespeed = 0;
  sound_event_one_shot_3d("event:/sfx/misc/bosskey", player.x, player.y);
  x = player.x;
  y = player.y - above_head;
  depth = -20;
  // Set before the save is started, so that the flag is part of what is written. `was_key_taken`
  // reads it back from the same section.
  savesystem().ini_str.set(save, "bosskey", 1);
  gamesave_async_save();
  if (auto* fight = first<obj_bosscontroller>()) fight->start_victory();
  else alarms[shows_rank] = 150;  // without a fight, the key itself shows the rank
}

void obj_bosskey::alarm(int) { scr_do_rank({.toppinvisible = false, .boss = true}); }

// ---- The thief ---------------------------------------------------------------------------------

obj_bosskeynoise::obj_bosskeynoise() {
  sprite = spr_bosskey_thief;
  frame_speed = 0.35;
  depth = -10;
}
void obj_bosskeynoise::create() {
  sound_event_one_shot_3d("event:/sfx/noise/woag", room_width() / 2.0, room_height() / 2.0);
}
void obj_bosskeynoise::step() {
  x += hsp;
  y += vsp;
  vsp = std::min(vsp + 0.4, 20.0);
  // The check of `vsp` spares a thief who is still on his way up from below the room.
  if (vsp > 0 && y > room_height() + 100) remove(*this);
}
