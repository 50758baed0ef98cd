/*
 * Flings the beaten player through the arena and then leads him out of it. `step` holds him in one
 * state, moves him and darkens the screen, while the alarms set at his landing start the last fade
 * and the way out. The scene runs only forwards: `flies`, `slides`, `fades`, `is_gone`.
 */
#include "bosses/fight/defeat.h"

#include "frame/loadingscreen.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/run.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "transformations/weapons/revolver.h"

DEFINE_KIND(obj_bossplayerdeath)

obj_bossplayerdeath::obj_bossplayerdeath() { depth = -600; }

void obj_bossplayerdeath::create() {
  auto* player = first<obj_player1>();
  // The later steps use the player without asking whether he exists, so the scene needs him from
  // the start.
  if (!player) return remove(*this);
  player->state = states::actor;
  player->show(spr_player_outofpizza1);
  player->vsp = -12;
  destroy_all<obj_pistolbullet>();
  make<Interlude>(0, 0);  // no way out lets the player through as he flies
  stop_music();
}

void obj_bossplayerdeath::step() {
  // Once the arena is left, the scene must let go of the player, or the lines below would force
  // him back into `actor`.
  if (state == is_gone) return;
  fade = Approach(fade, 1, 0.03);
  if (state == fades) fade2 = Approach(fade2, 1, 0.06);
  auto& player = *first<obj_player1>();
  player.state = states::actor;
  player.visible = true;
  player.alpha = 1;
  player.flash = false;
  player.frame_speed = 0.35;
  if (state == flies) fly(player);
  else slide(player);
}

static void bounce_off_wall(obj_player1& player) {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  player.xscale = -player.xscale;
  // He has turned by now and faces the wall he hit, so 20 pixels along `xscale` put the bang on
  // its side.
  make<obj_bangeffect>(player.x + 20 * player.xscale, player.y);
}

// The player flies backwards until he comes down.
void obj_bossplayerdeath::fly(obj_player1& player) {
  if (player.sprite == spr_player_outofpizza1 && player.at_last_frame()) player.show(spr_player_outofpizza2);
  // Backwards means against `xscale`: facing right (1) gives -10. After a bounce `xscale` is -1,
  // and the next frame gives +10.
  player.hsp = -deathspeed * player.xscale;
  if (player.scr_solid_player(player.x + sign(player.hsp), player.y)) bounce_off_wall(player);
  if (!player.stands()) return;
  player.show(spr_player_outofpizza3);
  state = slides;
  // Both count from the landing. The slide ends after 20 frames (10 / 0.5). The fade from frame
  // 150 takes 17 frames at 0.06, so all is black before the loading at 200.
  alarms[player_fades] = 150;
  alarms[loading_starts] = 200;
}

void obj_bossplayerdeath::slide(obj_player1& player) {
  if (player.sprite == spr_player_outofpizza3 && player.at_last_frame()) player.show(spr_player_outofpizza4);
  deathspeed = Approach(deathspeed, 0, 0.5);
  player.hsp = -deathspeed * player.xscale;
}

// The view keeps still, whatever has shaken it in this frame.
void obj_bossplayerdeath::end_step() {
  for (auto& camera : all<obj_camera>()) camera.shake_mag = 0;
}

void obj_bossplayerdeath::alarm(int which) {
  if (which == player_fades) state = fades;
  if (which == loading_starts) {
    textures_offload({"hubgroup"});
    alarms[loading_is_over] = 1;  // the game stands still while it loads
  }
  if (which == loading_is_over) leave_arena();
}

// Sets back what the fight has changed, because no `scr_playerreset` runs on this way out.
void obj_bossplayerdeath::leave_arena() {
  start_run();
  zoom_view(1);
  for (auto& camera : all<obj_camera>()) camera.lock = false;
  sound_set_parameter(Mix::clones, 0);
  first<obj_player1>()->pistolanim = {};
  // The screen is already black here, so the next fade starts from full darkness.
  make<obj_backtohub_fadeout>().fadealpha = 1;
  state = is_gone;
}

void obj_bossplayerdeath::draw_screen() {
  const auto& player = *first<obj_player1>();
  // Screen pixels per room pixel. With a view half as wide as the screen, a player 100 pixels from
  // its left edge is drawn at 200.
  const double zoom = draw::width() / view.width;
  const Point on_screen{(player.x - view.x) * zoom, (player.y - view.y) * zoom};
  draw::cover_screen(black, fade);
  draw::sprite(player.likeness(player.sprite), player.frame, on_screen.x, on_screen.y,
               {.scale_x = player.xscale * zoom, .scale_y = zoom, .angle = player.angle, .effect = clothes_of(player)});
  draw::cover_screen(black, fade2);
}
