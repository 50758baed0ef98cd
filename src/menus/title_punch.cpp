// A small game on the title: the chef can be punched. He hops, glares for a while, and looks at the television again.
#include "engine/input.h"
#include "input/devices.h"
#include "menus/options/options.h"
#include "menus/title.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

bool obj_mainmenu::is_punched() const { return sprite == spr_titlepep_punch || sprite == spr_titlepep_angry; }

void obj_mainmenu::look_for_punches() {
  const auto punch_if_hit = [this](double screen_x, double screen_y) {
    const Point place{view.x + screen_x, view.y + screen_y};
    const bool hits = box().holds(place.x, place.y);
    if (hits) punch(place.x, place.y);
    return hits;
  };
  const input::Snapshot& now = input::now();
  // The system reports a finger as a mouse, too: that is one punch.
  if (now.mouse_went_down & input::left_button && punch_if_hit(now.mouse_x, now.mouse_y)) return;
  for (const input::Touch& finger : now.touches)
    if (finger.went_down && punch_if_hit(finger.x, finger.y)) return;
  if (!input::pad_pressed(player_device(), pad::trigger_right)) return;
  // A pad does not point at anything: the punch lands somewhere on the chef.
  const int across = chance_of_looks.whole(-40, 40), down = chance_of_looks.whole(-30, 30);
  punch(x + across, y + down);
}

void obj_mainmenu::punch(double punch_x, double punch_y) {
  if (state != chooses || exists<obj_option>()) return;
  if (!is_punched()) savedindex = frame;
  sprite = spr_titlepep_punch;
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
  vsp = -2;
  alarms[gets_angry] = 20;
  sound_event_one_shot_3d("event:/sfx/misc/cowkick", middle_x, middle_y);
  make<obj_bangeffect>(punch_x, punch_y).depth = depth - 1;
  for (int piece = 0; piece < 2; ++piece) {
    debris_record& star = scatter_debris(punch_x, punch_y, spr_slapstar);
    star.vsp = -chance_of_looks.whole(8, 11);
  }
}

void obj_mainmenu::get_angry() {
  sprite = spr_titlepep_angry;
  frame_speed = 0.35;
  angrybuffer = 80;
}

// Called every frame, until the player chooses another slot or the chef has calmed down.
void obj_mainmenu::recover_from_punch() {
  if (sprite == spr_titlepep_punch) return hop();
  y = start_y;
  --angrybuffer;
  if (angrybuffer > 0) return;
  sprite = resting_pose();
  frame = savedindex;
}

void obj_mainmenu::hop() {
  constexpr double gravity = 0.5, fastest_fall = 20;
  if (vsp < fastest_fall) vsp += gravity;
  y += vsp;
  const bool lands = y >= start_y && vsp > 0;
  if (lands) y = start_y, vsp = 0;
}
