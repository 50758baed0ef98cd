// The sounds of the moves that the copy and its clones share. A sound follows the body, and fades out with its move.

#include "bosses/copy/shared_moves.h"

void SharedMoves::update_sounds() {
  const double x = body.x, y = body.y;
  sound_event_instance_set_3d_attributes(snd_grab.event, x, y);
  snd_bodyslam.sound_while(body_state == states::jump || body_state == states::freefall, x, y);
  snd_mach.sound_while(body_state == states::mach2, x, y);
  sound_super_jump();
  sound_throw_of_head();
  snd_flailing.sound_while(runs_headless(), x, y);
}

// The parameter "state" tells two of the sounds which part of their move is on. Only the sound of the super jump
// changes with it.
static constexpr double first_part = 0, second_part = 1;  // its values

static void choose_part(const HeldSound& sound, double part) {
  sound_event_instance_set_parameter(sound.event, "state", part);
}

// The first part is for the start, the second for the flight. The second one ends by itself.
void SharedMoves::sound_super_jump() const {
  const bool starts = body_state == states::Sjumpprep, flies = body_state == states::Sjump;
  if (starts || flies) {
    snd_superjump.sound_while(true, body.x, body.y);
    choose_part(snd_superjump, flies ? second_part : first_part);
  } else if (sound_event_instance_get_parameter(snd_superjump.event, "state") < second_part) {
    snd_superjump.sound_while(false, body.x, body.y);
  }
}

// The sound begins with the pull at the head. It does not begin anew once the head comes off.
void SharedMoves::sound_throw_of_head() const {
  constexpr int pull_begins = 6, neck_gives_way = 13;  // drawings of the throw
  const bool pulls = pulls_at_head() && body.frame >= pull_begins;
  const bool head_comes_off = pulls && body.frame >= neck_gives_way;
  if (head_comes_off) sound_event_instance_set_3d_attributes(snd_headoff.event, body.x, body.y);
  else snd_headoff.sound_while(pulls, body.x, body.y);
  if (pulls) choose_part(snd_headoff, head_comes_off ? second_part : first_part);
}
