// The sounds of the moves that the copy and its clones share. A sound follows the body, and fades out with its move.

#include "bosses/copy/shared_moves.h"
#include "sprites.h"

static void sound_during(bool move, const HeldSound& sound, const Instance& body) {
  constexpr bool at_once = false;
  sound.sound_while(move, body.x, body.y, at_once);
}

// Two of the sounds have a second part, which begins in the middle of the move. It ends by itself.
static constexpr double first_part = 0, second_part = 1;  // values of the parameter "state"

// The first part is for the start, the second for the flight.
static void sound_super_jump(const HeldSound& sound, int state, const Instance& body) {
  const bool flies = state == states::Sjump;
  const bool jumps = flies || state == states::Sjumpprep;
  const bool rings_out = !jumps && sound_event_instance_get_parameter(sound.event, "state") >= second_part;
  if (!rings_out) sound_during(jumps, sound, body);
  if (jumps) sound_event_instance_set_parameter(sound.event, "state", flies ? second_part : first_part);
}

// The first part is for the pull at the head, the second for the moment in which it comes off.
static void sound_head(const HeldSound& sound, const Instance& body) {
  constexpr int pull_begins = 6, head_is_off = 13;  // drawings of the throw
  const bool pulls = body.sprite == spr_fakevavazuz_throwhead && body.frame >= pull_begins;
  const bool is_off = pulls && body.frame >= head_is_off;
  const bool has_ended = is_off && !sound_event_instance_is_playing(sound.event);
  if (!has_ended) sound_during(pulls, sound, body);
  if (pulls) sound_event_instance_set_parameter(sound.event, "state", is_off ? second_part : first_part);
}

void SharedMoves::update_sounds() {
  sound_event_instance_set_3d_attributes(snd_grab.event, body.x, body.y);
  sound_during(body_state == states::jump || body_state == states::freefall, snd_bodyslam, body);
  sound_during(body_state == states::mach2, snd_mach, body);
  sound_super_jump(snd_superjump, body_state, body);
  sound_head(snd_headoff, body);
  sound_during(runs_headless(), snd_flailing, body);
}
