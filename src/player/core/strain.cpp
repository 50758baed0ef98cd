// No key is dead. A move that takes him where it wants does not ask for his, and his hands are not free meanwhile; but
// he leans that way, or shakes himself and sweats, and so one sees that the key was heard.

#include "player/core/player.h"

void obj_player::strain(int state_before, Sprite pose_before) {
  constexpr double furthest = 18, a_frame = 3;
  const bool helpless = is(traits::headlong), runs = is(traits::plain);
  const int asked_way = key_left + key_right;
  const bool goes_there = runs && asked_way == xscale;
  lean = Approach(lean, helpless && !goes_there ? -furthest * asked_way : 0, a_frame);

  const bool asks_more = key_jump || key_down2 || key_attack2 || (key_up2 && vsp >= 0);  // which a run answers
  const bool asks = key_slap2 || key_taunt2 || (!runs && asks_more);
  if (refusal > 0) --refusal;
  if (!helpless) refusal = 0;
  else if (asks && state == state_before && sprite == pose_before) refusal = refusal_lasts;
}
