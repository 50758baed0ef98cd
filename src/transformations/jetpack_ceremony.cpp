// How the player gets the jetpack: the phases of obj_noisejetpack, one after the other.

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/looks.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "presentation/palette.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/jetpack.h"

// Plays a scene that the jetpack and the player act out together. A touch binds the player and
// starts the clock, step leads from phase to phase, and draw shows each phase in its own way. Most
// phases count cutscenebuffer down, while the descent ends by its own motion. The player has to be
// in states::gottreasure at first and in states::actor from power_up on; any other state makes
// step remove the jetpack.
DEFINE_KIND(obj_noisejetpack)

static void set_music_paused(bool paused) {
  constexpr int plays = 1, rests = 2;
  sound_event_instance_set_parameter(music_of_room(), "state", paused ? rests : plays);
}

obj_noisejetpack::obj_noisejetpack() {
  sprite = spr_noisejetpack;
  frame_speed = 0.35;
  depth = -6;
}

void obj_noisejetpack::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void obj_noisejetpack::go_on(Phase next, int frames) {
  state = next;
  cutscenebuffer = frames;
}

void obj_noisejetpack::touch(obj_player& player) {
  // The test for waits keeps a player who still overlaps the jetpack from starting the scene
  // again.
  if (state != waits || !player.grounded || player.beyond_reach()) return;
  // The id is stored at the touch, and room_start removes a jetpack whose id it finds there.
  global.saveroom.add(id());
  playerid = player;
  depth = -500;
  x = player.x;
  y = player.y - 60;
  go_on(is_shown, 40);
  sound_event_one_shot_3d("event:/sfx/misc/secretfound", player.x, player.y);
  player.state = states::gottreasure;
  player.hsp = player.vsp = 0;
}

void obj_noisejetpack::step() {
  if (state == waits) return;
  const bool player_is_called_away = !playerid || !playerid->in(states::gottreasure, states::actor);  // time is up
  if (player_is_called_away) return remove(*this);
  if (state == descends) return descend();
  orangealpha = std::max(orangealpha - 0.08, 0.0);
  if (state == burns) blaze(1);
  if (state == powers) blaze(1.5);
  --cutscenebuffer;
  if (cutscenebuffer > 0) return;
  if (state == is_shown) state = descends;
  else if (state == burns) power_up();
  else end_ceremony();
}

// The speed fades over the last 50 pixels, so the jetpack stops short of the belly. From 60 above
// the player it covers 40 pixels at 2 a frame, then 1.9 + 1.8 + ... + 0.1 = 19 more, and halts
// about 1 above his y.
void obj_noisejetpack::descend() {
  const double belly = playerid->y + 30;
  y = Approach(y, belly, movespeed);
  if (belly - y <= 50) movespeed = Approach(movespeed, 0, 0.1);
  if (y != belly && movespeed > tolerance) return;
  create_particle(x, y, Puff::poof);
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  // With 0.08 lost a frame, the glow stays above 1 for six frames and is gone after 19.
  orangealpha = 1.5;
  go_on(burns, 70);
}

void obj_noisejetpack::blaze(double strength) {
  if (!tick_every(flamebuffer, 8)) return;
  for (int i = 0; i < 3; ++i) {
    auto& flame = make<obj_firemouthflame>(x, y);
    flame.hsp *= strength;
    flame.vsp *= strength;
  }
}

void obj_noisejetpack::power_up() {
  set_music_paused(true);
  global.noisejetpack = true;
  global.combotime = full_combotime;
  playerid->state = states::actor;
  playerid->show(spr_player_poweredup);
  playerid->frame_speed = 0.35;
  constexpr double flies_off = 24;  // pixels a frame
  // Applies to the flames that exist now; those that blaze makes in the next phase keep their own
  // speed.
  for (auto& flame : all<obj_firemouthflame>()) flame.hsp = flame.vsp = flies_off;
  go_on(powers, 100);
}

void obj_noisejetpack::end_ceremony() {
  set_music_paused(false);
  playerid->state = states::normal;
  playerid->landAnim = false;
  playerid->flash = true;
  create_transformation_tip(lang_get_value("jetpack2tip"), "jetpack2");
  remove(*this);
}

static void draw_in_front(const obj_player& player, double opacity, const draw::Effect& effect) {
  draw::sprite(player.likeness(player.sprite), player.frame, player.x, player.y,
               {.scale_x = player.xscale, .alpha = opacity, .effect = effect});
}

// The player stands alone on a white screen.
static void draw_powered(const obj_player& player) {
  draw::cover_view(white);
  draw_in_front(player, 1, clothes_of(player));
  constexpr int powered = 2;  // the palette's column, which lies over his own clothes
  draw_in_front(player, 1, clothes(player.spr_palette, powered, pattern_of(player)));
}

void obj_noisejetpack::draw() {
  // The count falls, so the effect runs through its pictures backwards, four frames each.
  if (state == is_shown) draw::sprite(spr_treasureeffect, cutscenebuffer / 4 % spr_treasureeffect->frames, x, y);
  const bool shows_player = state == burns || state == powers;
  if (!shows_player || !playerid) return draw_self();
  if (state == burns) draw_in_front(*playerid, orangealpha, draw::flat(afterimages::fire_colour));
  else draw_powered(*playerid);
  // The flames come last, since the white screen of draw_powered would cover them.
  for (auto& flame : all<obj_firemouthflame>()) flame.draw_self();
}
