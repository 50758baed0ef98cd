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
  if (machslidebuffer > 0) --machslidebuffer;
  else machslidecount = 0;

  active = totem_count() > 0 || machslidecount >= skids_for_a_dance;
  sprite = active ? spr_totemcheese : spr_totemcheese_inactive;
  sound_dance();
}

void obj_totem::sound_dance() {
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

// Makes the howler dance, if there is room for it.
void obj_totem::totem_add(obj_indiancheese& howler) {
  const auto slot = std::ranges::find_if(cheeseID, [](const AnyRef& one) { return !one; });
  if (slot == cheeseID.end()) return;
  *slot = howler;
  howler.state = states::totemdance;
  howler.totemID = this;
  howler.head_across();
}

// Calls howlers that walk near the totem, with their middle inside the ring.
void obj_totem::recruit() {
  constexpr int aside = 72, above = 74, below = 50;  // pixels from the totem to the ends of the ring
  const Box ring{pixel(x) - aside, pixel(y) - above, pixel(x) + aside, pixel(y) + below};
  for (auto& howler : all_in<obj_indiancheese>(ring)) {
    const bool inside = howler.x > ring.left && howler.x < ring.right && howler.y > ring.top && howler.y < ring.bottom;
    if (inside && howler.state == states::walk && howler.grounded) totem_add(howler);
  }
}

void obj_totem::count_skids() {
  for (auto& player : all<obj_player>()) {
    const bool boosts = player.sprite == player.spr_machslideboost || player.sprite == player.spr_mach3boost;
    if (player.state != states::machslide || !boosts || box_distance(*this, player) > 280) continue;
    machslidebuffer = 30;
    ++machslidecount;
    if (machslidecount == skids_for_a_dance) notification_push(Notice::totem_danced_for, {current_room()});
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
  come_or_go();
  if (sprite == spr_totemcloud_attack && picture() == strikes_on && !shot) strike();
  if (at_last_frame() && sprite != spr_totemcloud_idle) end_animation();
}

// Follows the totems with its `trigger`.
void obj_totemcloud::come_or_go() {
  bool is_called = false;
  for (auto& totem : all<obj_totem>()) is_called |= totem.active && totem.trigger == trigger;
  if (is_called == active) return;
  active = is_called;
  show(active ? spr_totemcloud_spawn : spr_totemcloud_end);
  alarms[attacks].stop();
  sound_event_instance_stop(snd_);
}

void obj_totemcloud::strike() {
  shot = true;
  auto& bolt = make<obj_totemthunder>(x, y);
  bolt.cloudID = this;
  bolt.depth = depth + 1;
}

// A cloud that has gone keeps its last frame. One that has come, or struck, waits for its next attack.
void obj_totemcloud::end_animation() {
  if (!active) {
    frame_speed = 0;
    return;
  }
  if (sprite == spr_totemcloud_spawn) alarms[attacks] = first_bolt_after;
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
  if (cloudID && cloudID->active) cloudID->alarms[obj_totemcloud::attacks] = next_bolt_after;
  remove(*this);
}
