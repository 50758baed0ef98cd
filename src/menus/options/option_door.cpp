#include "menus/options/option_door.h"

#include "frame/languages.h"
#include "menus/options/options.h"
#include "player/core/player.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_optiondoor)

void obj_optiondoor::create() {
  sprite = spr_optiondoor;
  frame_speed = 0.35;
  depth = 99;
}

void obj_optiondoor::step() {
  const auto* player = first<obj_player1>();
  if (!player || box_distance(*this, *player) > 50) return;
  for (auto& tv : all<obj_tv>()) {
    tv.showtext = true;
    tv.message = lang_get_value("shout_option");
    tv.alarms[obj_tv::shout_ends] = 2;
  }
}

void obj_optiondoor::touch(obj_player& player) {
  if (!player.is(traits::walks_in) || !player.key_up || !player.grounded || exists<obj_option>()) return;
  for (const auto& anybody : all<obj_player>())
    if (anybody.state == states::actor) return;
  make<obj_option>(player.x, player.y);
  player.state = states::actor;  // until the options close
  player.hsp = 0;
  player.sprite = player.spr_idle;
}
