#include "enemies/monsters/jumpscare.h"

#include "enemies/monsters/alert.h"
#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/screen_fit.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/objects/blows/missiles.h"
#include "level/objects/rides/ride.h"
#include "player/core/player.h"
#include "presentation/hud/popups.h"
#include "presentation/scenery/decorations.h"
#include "presentation/scenery/layer_effects.h"
#include "sprites.h"

DEFINE_KIND(obj_jumpscare)

static constexpr double portrait_top = 4;  // where the rising portrait stops and trembles

void obj_jumpscare::create() {
  depth = -600;
  alarms[static_begins] = 100;  // frames for which the portrait shows
  notification_push(Notice::jump_scare);
  GamepadSetVibration(/*player=*/0, /*left=*/1, /*right=*/1, /*decay=*/0.9);
  destroy_all<obj_kidspartybg>();
  destroy_all<obj_bazooka>();
  for (auto& player : all<obj_player>()) {
    if (!check_player_coop(player)) continue;  // the second player stays parked
    player.state = states::actor;
    player.hsp = player.vsp = 0;
  }
  scr_monster_deactivate(/*stopmusic=*/false);  // ends the hunt, but its music goes on until the static begins
}

// Covers the screen with the static of a television, which runs from its last frame to its first. Behind it, the player
// goes back to the door by which he came, and gets his suit.
void obj_jumpscare::alarm(int) {
  state = tv_static;
  sprite = spr_tvstatic;
  frame = frames() - 1;
  frame_speed = 0;
  for (auto& player : all<obj_player>()) {
    if (!check_player_coop(player) || player.is(traits::lost)) continue;
    player.state = states::animatronic;
    player.x = player.roomstartx;
    player.y = player.roomstarty;
  }
  warbg_stop();
  scr_monster_deactivate();  // now ends the hunt's music, too
}

void obj_jumpscare::step() {
  global.combotime = 0;
  destroy_all<obj_comboend>();
  if (state == portrait) {
    yy = std::max(yy - 32, portrait_top);  // rises by 32 pixels a frame
    for (auto& player : all<obj_player>()) player.hsp = player.vsp = 0;
    return;
  }
  frame = Approach(frame, 0, 0.35);
  if (picture() > 0) return;
  for (auto& player : all<obj_player>())  // also one whom another scene has stopped meanwhile
    if (player.state == states::actor) player.state = states::animatronic;
  sound_event_one_shot("event:/sfx/ui/tvswitchback");
  remove(*this);
}

void obj_jumpscare::room_end() { release_actors(); }

void obj_jumpscare::draw_screen() {
  if (state == tv_static) return calc_fit(ScreenFit::fills).draw_sprite_fit(sprite, frame, 0, 0);
  auto tremble = [&] { return yy > portrait_top ? 0 : chance_of_looks.whole(-4, 4); };
  const double aside = tremble();
  const double top = yy + tremble();
  const ScreenFit fit = calc_fit(ScreenFit::fits_height);
  if (oktoberfest) {
    draw::clear({88, 192, 0});
    fit.draw_sprite_fit(spr_jumpscare_oktoberfestbg, 0, 0, 0);
    fit.draw_sprite_fit(spr_jumpscare_oktoberfest, 0, aside, top);
  } else {
    draw::clear({248, 0, 0});
    fit.draw_sprite_fit(spr_jumpscare_bg, 0, 0, 0);
    fit.draw_sprite_fit(spr_jumpscare_portrait, monsterid, aside, top);
  }
}
