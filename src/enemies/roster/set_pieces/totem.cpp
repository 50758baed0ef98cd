#include "enemies/roster/set_pieces/totem.h"

#include "enemies/roster/set_pieces/howler.h"
#include "frame/notifications.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_totem)
DEFINE_KIND(obj_totemcloud)
DEFINE_KIND(obj_totemthunder)

// ---- The totem ---------------------------------------------------------------------------------

static constexpr int skids_for_a_dance = 70;  // frames of skidding that wake the totem

void obj_totem::create() {
  sprite = spr_totemcheese_inactive;
  frame_speed = 0.35;
  depth = -5;
}

static void drown_music(const obj_totem& totem) {
  constexpr double reach = 400;  // pixels
  const auto* player = first<obj_player1>();
  if (player && box_distance(totem, *player) <= reach) hush_music();
}

void obj_totem::step() {
  totem_clear();
  recruit();
  if (has_room()) count_skids();
  if (machslidebuffer > 0) --machslidebuffer;
  else machslidecount = 0;

  active = totem_count() > 0 || machslidecount >= skids_for_a_dance;
  sprite = active ? spr_totemcheese : spr_totemcheese_inactive;
  snd.sound_while(active, x, y);
  if (active) drown_music(*this);
}

int obj_totem::totem_count() const {
  return static_cast<int>(std::ranges::count_if(cheeseID, [](const AnyRef& howler) { return bool{howler}; }));
}

void obj_totem::totem_clear() {
  for (auto& howler : cheeseID) {
    if (howler && howler->state == states::totemdance) continue;
    if (howler.exists()) howler->leave_dance();
    howler.reset();
  }
}

// Makes the howler dance, if there is room for it.
void obj_totem::totem_add(obj_indiancheese& howler) {
  const auto place = std::ranges::find_if(cheeseID, [](const AnyRef& one) { return !one; });
  if (place == cheeseID.end()) return;
  *place = howler;
  howler.join_dance(*this);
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
  constexpr double sees = 280;  // pixels
  for (auto& player : all<obj_player>()) {
    const bool turns = player.sprite == player.spr_machslideboost || player.sprite == player.spr_mach3boost;
    if (player.state != states::machslide || !turns || box_distance(*this, player) > sees) continue;
    machslidebuffer = 30;
    ++machslidecount;
    if (machslidecount >= skids_for_a_dance) notification_push(Notice::totem_danced_for);
  }
}

// ---- A cloud and its bolt ----------------------------------------------------------------------

static constexpr int first_bolt_after = 40, bolt_lasts = 25, next_bolt_after = 60;  // frames

void obj_totemcloud::create() {
  show(spr_totemcloud_end);
  frame = frames() - 1;
  depth = -5;
}

static bool totem_calls(int trigger) {
  for (auto& totem : all<obj_totem>())
    if (totem.active && totem.trigger == trigger) return true;
  return false;
}

void obj_totemcloud::step() {
  if (totem_calls(trigger) != active) come_or_go();
  const bool attacks = sprite == spr_totemcloud_attack, waits = sprite == spr_totemcloud_idle;
  if (attacks && !shot && picture() == strikes_on) strike();
  if (!waits && at_last_frame()) end_animation();
}

void obj_totemcloud::come_or_go() {
  active = !active;
  show(active ? spr_totemcloud_spawn : spr_totemcloud_end);
  alarms[next_attack].stop();
  sound_event_instance_stop(snd.event);
}

// Begins an attack.
void obj_totemcloud::alarm(int) {
  show(spr_totemcloud_attack);
  shot = false;
  if (do_sound) scr_event_soundeffect(snd.event, x, y);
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
  if (sprite == spr_totemcloud_spawn) attack_after(first_bolt_after);
  show(spr_totemcloud_idle);
}

void obj_totemthunder::create() {
  sprite = spr_totemthunder_bolt;
  frame_speed = 0.35;
  alarms[ends] = bolt_lasts;
}
void obj_totemthunder::step() {
  if (!cloudID || !cloudID->active) remove(*this);  // the cloud has gone
}
void obj_totemthunder::alarm(int) {
  if (cloudID) cloudID->attack_after(next_bolt_after);
  remove(*this);
}
