// The sounds of the moves that the copy and its clones share. Some of them have two parts.

#include "bosses/copy/shared_moves.h"
#include "sprites.h"

// Sounds as long as it is wanted, and fades out then.
static void sound_and_fade(const HeldSound& sound, bool wanted, const Instance& body) {
  constexpr bool at_once = false;
  sound.sound_while(wanted, body.x, body.y, at_once);
}

// One part is for the start, and one for the flight. The second part ends by itself.
static void sound_super_jump(const HeldSound& sound, int state, const Instance& body) {
  const bool flies = state == states::Sjump;
  const bool jumps = flies || state == states::Sjumpprep;
  const bool rings_out = !jumps && sound_event_instance_get_parameter(sound.event, "state") >= 1;
  if (rings_out) return;
  sound_and_fade(sound, jumps, body);
  if (jumps) sound_event_instance_set_parameter(sound.event, "state", flies);
}

// One part is for the pull at the head, and one for the moment in which it comes off.
static void sound_head(const HeldSound& sound, const Instance& body) {
  constexpr int first_part = 6, second_part = 13;  // drawings of the throw
  const bool comes_off = body.sprite == spr_fakevavazuz_throwhead && body.frame >= first_part;
  if (!comes_off) return sound_and_fade(sound, false, body);
  const bool is_off = body.frame >= second_part;
  const bool would_begin_late = is_off && !sound_event_instance_is_playing(sound.event);
  if (!would_begin_late) sound_and_fade(sound, true, body);
  sound_event_instance_set_parameter(sound.event, "state", is_off);
}

void SharedMoves::update_sounds() {
  sound_event_instance_set_3d_attributes(snd_grab_.event, body_.x, body_.y);
  sound_and_fade(snd_bodyslam_, state_ == states::jump || state_ == states::freefall, body_);
  sound_and_fade(snd_mach_, state_ == states::mach2, body_);
  sound_super_jump(snd_superjump_, state_, body_);
  sound_head(snd_headoff_, body_);
  sound_and_fade(snd_flailing_, body_.sprite == spr_fakevavazuz_flailing, body_);
}
