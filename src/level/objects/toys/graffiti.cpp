#include "level/objects/toys/graffiti.h"

#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(obj_graffiti)

obj_graffiti::obj_graffiti() {
  sprite = spr_graffiti;
  frame_speed = 0;
  depth = 50;
}

void obj_graffiti::room_start() { frame = global.saveroom.holds(id()) ? 1 : 0; }

void obj_graffiti::touched_by(obj_player& player) {
  const bool taunts = player.state == states::backbreaker;
  if (!taunts || global.saveroom.holds(id())) return;
  global.saveroom.add(id());
  frame = 1;
  player.state = states::graffiti;
  player.show(player.isvavevar ? spr_player_ratmounttaunt : player.spr_victory);
  ++global.graffiticount;
  make<obj_graffiticount>(x, y - 80);
  sound_event_one_shot_3d("event:/sfx/misc/collecttoppin", x, y);
}

// The player hangs in the air before the wall while he paints. The last wall of all gives a key.
void obj_player::scr_player_graffiti() {
  hsp = 0;
  vsp = -grav;
  frame_speed = 0.5;
  if (!at_last_frame()) return;
  state = tauntstoredisvavevar ? states::ratmount : states::normal;  // the taunt has stored who paints
  if (global.graffiticount >= global.graffitimax) make<obj_key>(x, y);
}
