#include "enemies/roster/set_pieces/totem.h"

#include "enemies/roster/set_pieces/howler.h"
#include "frame/notifications.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_totem)
DEFINE_KIND(obj_totemcloud)
DEFINE_KIND(obj_totemthunder)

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
  if (has_room()) count_skids();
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

// The totem must have room for the howler.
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
    if (inside && howler.state == states::walk && howler.grounded && has_room()) totem_add(howler);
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

static constexpr int first_bolt_after = 40, bolt_lasts = 25, next_bolt_after = 60;  // frames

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
  if (sprite == spr_totemcloud_spawn) alarms[0] = first_bolt_after;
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
  alarms[0] = bolt_lasts;
}
void obj_totemthunder::step() {
  if (!cloudID || !cloudID->active) remove(*this);
}
void obj_totemthunder::alarm(int) {
  if (cloudID && cloudID->active) cloudID->alarms[0] = next_bolt_after;
  remove(*this);
}
