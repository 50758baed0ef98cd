#include "story/frights.h"

#include "engine/draw.h"
#include "frame/holidays.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/scenery/backgrounds.h"
#include "sprites.h"

DEFINE_KIND(obj_halloweenjumpscare)
DEFINE_KIND(obj_pigdark)

// ---- The sheet on its spring -------------------------------------------------------------------

obj_halloweenjumpscare::obj_halloweenjumpscare() {
  sprite = spr_halloweenjumpscare;
  frame_speed = 0.35;
  depth = 10;
}

void obj_halloweenjumpscare::room_start() {
  if (global.panic || !is_holiday(holidays::halloween)) return remove(*this);
  y = start_y + sprite->height;  // under the floor
}

void obj_halloweenjumpscare::step() {
  if (active) {
    y += (start_y - y) * 0.4;
    return;
  }
  constexpr double startles_within = 250;  // pixels
  const auto* player = first<obj_player1>();
  if (!player || box_distance(*this, *player) > startles_within) return;
  active = true;
  sound_event_one_shot_3d("event:/sfx/misc/pepbotkick", x, y);
}

// Draws only the part that has come out of the floor.
void obj_halloweenjumpscare::draw() {
  const int risen = sprite->height - pixel(y - start_y);
  if (risen <= 0) return;
  const double left = x - sprite->origin_x * scale_x, top = pixel(y) - sprite->origin_y;
  draw::sprite_part(sprite, frame, 0, 0, sprite->width, risen, left, top, {.scale_x = scale_x});
}

// ---- The pig -----------------------------------------------------------------------------------

void obj_pigdark::create() {
  sprite = bg_pigdark;
  alpha = 0.25;
  depth = behind_it_all - 1;
  scale_x /= 2;
  scale_y /= 2;
}

void obj_pigdark::step() {
  if (fade) alpha = Approach(alpha, 0, 0.5);  // in a single frame, as the pig is nearly transparent
  if (sprite == bg_pigdark) grow();
}

// Grows behind the player, and shows its thumb when it has its full size.
void obj_pigdark::grow() {
  if (const auto* player = first<obj_player1>()) {
    // `chance`, not `chance_of_looks`: the recorded runs count on these draws.
    x = player->x + chance.whole(-2, 2);
    y = player->y + chance.whole(-2, 2);
  }
  constexpr double growth = 0.0001;  // a frame: from half its size to all of it in 83 seconds
  scale_x = Approach(scale_x, 1, growth);
  scale_y = Approach(scale_y, 1, growth);
  if (!reached(scale_x, 1)) return;
  sound_event_one_shot_3d("event:/sfx/voice/pig", room_width() / 2.0, room_height() / 2.0);
  sound_event_one_shot("event:/sfx/ending/star");
  sprite = bg_pigdarkthumb;
  alarms[fades_out] = 120;
}
