/*
 * Breaks at the touch of a player in the rocket state. The touch only destroys the asteroid; its
 * record, sounds, 100 points and debris all come from the destruction itself.
 */
#include "level/objects/toys/asteroid.h"

#include "frame/notifications.h"
#include "global.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_asteroid)

obj_asteroid::obj_asteroid() { sprite = spr_asteroid; }

void obj_asteroid::touched_by(obj_player& player) {
  if (player.state == states::rocket) destroy(*this);
}

void obj_asteroid::destroyed() {
  global.saveroom.add(id());
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  for (int i = 0; i < 2; ++i) sound_event_one_shot_3d("event:/sfx/misc/breakblock", x, y);  // two at once are louder
  pay_for_piece(100, {x, y}, full_combotime);
  shake_older_hud();
  shake(4, 4);
  notification_push(Notice::counted_block_broken, {own_kind()});
  for (int i = 0; i < 10; ++i) {
    const Point place = somewhere_near(*this, 100);
    auto& piece = create_debris(place.x, place.y, spr_asteroid_debris);
    // Falling speeds are positive, so these pieces first fly up, at 6 to 14 pixels a frame.
    piece.vsp = chance_of_looks.whole(-14, -6);
  }
}
