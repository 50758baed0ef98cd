// What one sees of a key that can do nothing just now, since a move has him or his hands are not free: he leans that
// way, or shakes himself and sweats. So no key seems dead.

#include "level/objects/passages/doors.h"
#include "player/core/player.h"
#include "transformations/form.h"

// On foot, up is for doors and people, or begins a blow. He gives them a moment before he shakes his head.
bool obj_player::knocks_at_nothing() {
  constexpr int patience = 8;
  const bool waits = state == states::normal && grounded && move == 0 && !touching<obj_uparrowhitbox>();
  if (!waits) unanswered = 0;
  else if (key_up2) unanswered = patience;
  else if (unanswered > 0) return --unanswered == 0;
  return false;
}

// Still on foot with Run held: there is no way to run, and he puts his shoulder to the wall.
bool obj_player::shoves_wall() const {
  return state == states::normal && character == "P" && key_attack && move != -xscale && stands() && faces_wall();
}

void obj_player::strain(int state_before, Sprite pose_before) {
  constexpr double furthest = 18, a_frame = 3;
  const bool helpless = is(traits::headlong), runs = is(traits::plain), in_gauntlets = is(traits::knight);
  const int asked_way = key_left + key_right;
  const bool goes_there = runs && asked_way == xscale;
  const bool pushes = state == states::knightpep && stands() && meets_wall(*this, asked_way);
  const bool shoves = shoves_wall();
  const int leans_to = shoves ? xscale : (helpless && !goes_there) || pushes ? asked_way : 0;
  lean = Approach(lean, -furthest * leans_to, a_frame);

  const bool asks_more = key_jump || key_down2 || key_attack2 || (key_up2 && vsp >= 0);  // which a run answers
  const bool asks = key_slap2 || key_taunt2 || (!runs && asks_more);
  const bool in_vain = (helpless && asks) || (in_gauntlets && (key_slap2 || key_attack2));
  const bool held_up = in_vain && state == state_before && sprite == pose_before;
  if (refusal > 0) --refusal;
  if (!helpless && !in_gauntlets && state != states::normal) refusal = 0;
  if (knocks_at_nothing() || held_up || (shoves && refusal == 0)) refusal = refusal_lasts;
}
