#include "enemies/roster/set_pieces/totem.h"

#include "frame/notifications.h"
#include "presentation/effects/afterimages.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_totem)
DEFINE_KIND(obj_totemcloud)
DEFINE_KIND(obj_totemthunder)
DEFINE_KIND(obj_indiancheese)
DEFINE_KIND(obj_arcprojectile)

// ---- The totem ---------------------------------------------------------------------------------

static constexpr int skids_for_a_dance = 70;  // frames

void obj_totem::create() {
  sprite = spr_totemcheese_inactive;
  frame_speed = 0.35;
  depth = -5;
  snd = sound_event_create_instance("event:/sfx/enemies/tribaldance");
}

void obj_totem::step() {
  totem_clear();
  recruit();
  if (totem_empty()) count_skids();
  if (machslidebuffer > 0) {
    --machslidebuffer;
  } else {
    machslidecount = 0;
  }

  active = totem_count() > 0 || machslidecount >= skids_for_a_dance;
  sprite = active ? spr_totemcheese : spr_totemcheese_inactive;
  const bool is_heard = sound_event_instance_is_playing(snd);
  if (active && !is_heard) scr_event_soundeffect(snd, x, y);
  if (!active && is_heard) sound_event_instance_stop(snd);
  const auto* player = first<obj_player1>();
  if (active && player && box_distance(*this, *player) <= 400) hush_music();
}

int obj_totem::totem_count() const {
  return static_cast<int>(std::ranges::count_if(cheeseID, [](const AnyRef& howler) { return bool{howler}; }));
}

void obj_totem::totem_clear() {
  for (auto& howler : cheeseID) {
    if (howler && howler->state == states::totemdance) continue;
    if (howler.exists()) howler->totemID.reset();
    howler.reset();
  }
}

void obj_totem::totem_add(obj_indiancheese& howler) {
  *std::ranges::find_if(cheeseID, [](const AnyRef& slot) { return !slot; }) = howler;
  howler.state = states::totemdance;
  howler.totemID = this;
  howler.head_across();
}

// Makes howlers dance that walk near the totem, with their middle inside the ring.
void obj_totem::recruit() {
  const Box ring{pixel(x) - 72, pixel(y) - 74, pixel(x) + 72, pixel(y) + 50};
  for (auto& howler : all_in<obj_indiancheese>(ring)) {
    const bool inside = howler.x > ring.left && howler.x < ring.right && howler.y > ring.top && howler.y < ring.bottom;
    if (inside && howler.state == states::walk && howler.grounded && totem_empty()) totem_add(howler);
  }
}

void obj_totem::count_skids() {
  for (auto& player : all<obj_player>()) {
    const bool boosts = player.sprite == player.spr_machslideboost || player.sprite == player.spr_mach3boost;
    if (player.state != states::machslide || !boosts || box_distance(*this, player) > 280) continue;
    machslidebuffer = 30;
    ++machslidecount;
    if (machslidecount >= skids_for_a_dance) notification_push(Notice::totem_danced_for, {current_room()});
  }
}

// ---- The weather -------------------------------------------------------------------------------

void obj_totemcloud::create() {
  show(spr_totemcloud_end);
  frame = frames() - 1;
  depth = -5;
  snd_ = sound_event_create_instance("event:/sfx/misc/thundercloud");
}

void obj_totemcloud::step() {
  bool called = false;
  for (auto& totem : all<obj_totem>()) called = called || (totem.active && totem.trigger == trigger);
  if (called != active) {
    active = called;
    show(active ? spr_totemcloud_spawn : spr_totemcloud_end);
    alarms[0].stop();
    sound_event_instance_stop(snd_);
  }
  if (sprite == spr_totemcloud_attack && picture() == strikes_on && !shot) {
    shot = true;
    auto& bolt = make<obj_totemthunder>(x, y);
    bolt.cloudID = this;
    bolt.depth = depth + 1;
  }
  if (!at_last_frame() || sprite == spr_totemcloud_idle) return;
  if (!active) {
    frame_speed = 0;
    return;
  }
  if (sprite == spr_totemcloud_spawn) alarms[0] = 40;
  show(spr_totemcloud_idle);
}

void obj_totemcloud::alarm(int) {
  show(spr_totemcloud_attack);
  shot = false;
  if (do_sound) scr_event_soundeffect(snd_, x, y);
}

void obj_totemthunder::create() {
  sprite = spr_totemthunder_bolt;
  frame_speed = 0.35;
  alarms[0] = 25;
}
void obj_totemthunder::step() {
  if (!cloudID || !cloudID->active) remove(*this);
}
void obj_totemthunder::alarm(int) {
  if (cloudID && cloudID->active) cloudID->alarms[0] = 60;
  remove(*this);
}

// ---- The howler --------------------------------------------------------------------------------

void obj_indiancheese::run_state() {
  if (state == states::totemdance) return totemID ? dance() : walk_on();
  if (state == states::ghostpossess && playerid) return be_steered();
  obj_baddie::run_state();
}

// The howler stops to turn only at a ledge. Anywhere else it turns at once.
void obj_indiancheese::turn_round(bool at_ledge) {
  if (at_ledge) return obj_baddie::turn_round(true);
  scale_x = -scale_x;
}

void obj_indiancheese::head_across() { scale_x = totemdir = x > totemID->x ? -1 : 1; }

// Runs to the far side of the totem, dances there, and leaps back.
void obj_indiancheese::dance() {
  if (sprite == spr_indiancheese_dance) {
    hsp = 0;
    if (!at_last_frame()) return;
    head_across();
    return jump();
  }
  const bool there = (x - totemID->x) * totemdir > 64 || at_wall(facing());
  hsp = there ? 0 : 3 * facing();
  if (sprite == spr_indiancheese_jump && !stands()) {
    hold_last_frame();
  } else {
    sprite = walkspr;
  }
  if (there && stands()) show(spr_indiancheese_dance);
}

void obj_indiancheese::jump() {
  vsp = -11;
  show(spr_indiancheese_jump);
}

void obj_indiancheese::hold_last_frame() { frame = std::min<double>(frame, frames() - 1); }

void obj_indiancheese::rage() {
  go_on_howling(11, 0);
  if (ragedash <= 0) end_rage();
}

void obj_indiancheese::go_on_howling(double knife_rises, int knifes_team) {
  constexpr int knife_leaves_at = 29;  // frames before the end
  hsp = 0;
  sprite = spr_indiancheese_howl;
  --ragedash;
  if (ragedash != knife_leaves_at) return;
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  auto& knife = make<obj_arcprojectile>(x, y);
  knife.scale_x = facing();
  knife.hsp = 6 * facing();
  knife.vsp = -knife_rises;
  knife.team = knifes_team;
}

// Goes on with a leap that another object has begun for the howler.
void obj_indiancheese::charge() {
  hsp = movespeed * facing();
  hold_last_frame();
  if (!stands()) return;
  if (at_wall(facing())) scale_x = -scale_x;
  walk_on();
}

// Obeys a ghost, which can make the howler throw its knife and jump.
void obj_indiancheese::be_steered() {
  const bool howls = sprite == spr_indiancheese_howl;
  const bool jumps = sprite == spr_indiancheese_jump && !stands();
  obj_player& ghost = *playerid;
  scr_enemy_ghostpossess();
  if (state != states::ghostpossess) return;
  if (howls) {
    if (ragedash > 0) go_on_howling(8, 1);
  } else if (ghost.key_slap2) {
    show(spr_indiancheese_howl);
    ragedash = 50;
    flash = true;
    create_heatattack_afterimage(x, y, sprite, frame, scale_x);
  } else if (jumps) {
    sprite = spr_indiancheese_jump;  // `scr_enemy_ghostpossess` has shown another
    hold_last_frame();
  } else if (ghost.input_buffer_jump > 0 && stands()) {
    ghost.input_buffer_jump = 0;
    jump();
  }
}

void obj_arcprojectile::create() {
  sprite = spr_arcprojectile_axe;
  frame_speed = 0.4;
  alarms[0] = 5;
  snd_ = sound_event_create_instance("event:/sfx/enemies/axethrow");
  scr_event_soundeffect(snd_, x, y);
}
void obj_arcprojectile::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x);
  alarms[0] = 5;
}
void obj_arcprojectile::step() {
  x += hsp;
  y += vsp;
  if (vsp < 10) vsp += grav;
  sound_event_instance_set_3d_attributes(snd_, x, y);
  if (outside_room(100)) remove(*this);
}
bool obj_arcprojectile::turn_back(const Instance&) {
  vsp = -7;
  return turn_round(*this);
}
