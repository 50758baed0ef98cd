/*
 * Makes the title fall and supplies the steps of the scene around it. cutscene_title_start holds
 * the player, cutscene_title_middle sets collide, without which step leaves the title hanging, and
 * cutscene_title_end waits for a device.
 */
#include "attic/story/falling_title.h"

#include "attic/story/scene_steps.h"
#include "input/devices.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_title)

void obj_title::create() { sprite = spr_title; }

// Falls onto the floor, bounces once, and stays there.
void obj_title::step() {
  constexpr double floor = 112;
  if (!collide) return;
  if (vsp < 20) vsp += grav;
  y += vsp;
  if (y <= floor) return;
  y = floor;
  vsp = 0;
  // Only the first landing bounces: grounded stays true afterwards, so the second landing leaves
  // vsp at 0.
  const bool lands_first_time = !grounded;
  grounded = true;
  if (lands_first_time) bounce();
}

void obj_title::bounce() {
  vsp = -6;
  const double left = x - sprite->origin_x, bottom = y - sprite->origin_y + sprite->height;
  for (int piece = 0; piece < 8; ++piece)
    scatter_debris(left + chance_of_looks.real(0, sprite->width), bottom, spr_debris);
  shake(3, 3);
}

cutscene_step cutscene_title_start() {
  return for_all<obj_player>(obj_player1::kind, [](obj_player& player) { player.state = states::actor; });
}
cutscene_step cutscene_title_middle() {
  return until_required<obj_title>([](Runner&, obj_title& title) {
    title.collide = true;
    // True from the first touch of the floor, so the scene goes on while the title still bounces.
    return title.grounded;
  });
}
cutscene_step cutscene_title_end() {
  return until_required<obj_inputAssigner>([](Runner&, obj_inputAssigner& devices) {
    const bool chosen = devices.device_selected[0];
    if (!chosen) devices.press_start = true;  // asks for a press
    for (auto& player : all<obj_player1>()) {
      // The idle picture is set during the wait too, but the keys come back only once a device is
      // chosen.
      player.sprite = player.spr_idle;
      if (chosen) player.state = states::normal;
    }
    return chosen;
  });
}
