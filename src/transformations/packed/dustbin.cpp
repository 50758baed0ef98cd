/*
 * Carries the player from a dustbin into a slide. The bin holds him in `trashstart` while its
 * fling animation runs, then throws him up in `trashjump`; when he lands, `trashroll` begins and
 * lasts until a jump or a wall. The bin and the player are tied by `playerid` and by his state:
 * once he has left `trashstart`, the bin lets go of him. The sliding state also serves the surfer
 * on a corpse.
 */
#include "transformations/packed/dustbin.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/movers/water.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/packed/grave.h"

DEFINE_KIND(obj_trash)

obj_trash::obj_trash() {
  sprite = spr_trash;
  frame_speed = 0.35;
  depth = -8;
}

bool obj_trash::rests() const { return sprite == spr_trash; }

void obj_trash::touch(obj_player& player) {
  const bool can_swallow = rests() && trashbuffer == 0;
  if (!can_swallow || player.state == states::trashstart || player.beyond_reach()) return;
  scr_event_soundeffect(global.snd_trashjump1, x, y);
  show(spr_trash_flingstart);
  playerid = player;
  player.state = states::trashstart;
  player.show(spr_player_trashstart);
  player.frame_speed = 0.35;
  // The bin's own direction becomes the player's, whichever way he came from.
  player.xscale = sign(scale_x);
}

static constexpr int spits_on = 10;  // the frame of the sprite
static const AddedRows<FormCue> cue_of_dustbin = {{spr_trash_flingstart, spits_on}};

void obj_trash::step() {
  if (trashbuffer > 0) --trashbuffer;
  scr_collide();
  // Frees the bin both after its own spit, which changes the state, and when something else took
  // the player out. This also keeps it from spitting twice.
  if (playerid && playerid->state != states::trashstart) playerid.reset();
  if (!playerid) return;
  if (picture() < spits_on) hold(*playerid);
  else spit(*playerid);
}

void obj_trash::hold(obj_player& player) const {
  constexpr int sticks_out[] = {56, 53, 48, 44, 44, 40};  // pixels of the player above the bin, for its first pictures
  player.x = x;
  // Picture 0 puts him 56 pixels above the bin and picture 3 puts him 44. From picture 5 on, the
  // last entry, 40, is used again.
  player.y = y - sticks_out[std::min<int>(picture(), std::size(sticks_out) - 1)];
  player.hsp = player.vsp = 0;
  constexpr int drawings_of_struggle = 2;  // the last ones, which repeat until the bin spits the player out
  if (player.at_last_frame()) player.frame -= drawings_of_struggle;
}

void obj_trash::spit(obj_player& player) const {
  sound_event_instance_stop(global.snd_trashjump1, true);
  player.state = states::trashjump;
  player.show(spr_player_trashjump);
  player.x = x;
  player.y = y;
  player.movespeed = 0;
  player.vsp = -25;
  sound_event_one_shot_3d("event:/sfx/misc/trashjump2", x, y - 25);
  make<obj_speedlinesup>(x, y).playerid = player;
}

void obj_trash::animation_end() {
  // The idle animation ends too. Without this return it would set the wait anew at its end.
  if (rests()) return;
  sprite = spr_trash;
  trashbuffer = 30;
}

void obj_trash::room_end() {
  sound_event_instance_stop(global.snd_trashjump1, true);
  // The bin cannot spit him out any more once the room has ended, so a player still inside gets
  // his normal state back.
  if (playerid && playerid->state == states::trashstart) playerid->state = states::normal;
}

// ---- In the bin, or on a corpse -----------------------------------------------------------------

static void turn_over_in_bin(obj_player& player) {
  if (player.sprite == spr_player_trashjump && player.vsp > 0) player.show(spr_player_trashjump2);
  if (player.ended(spr_player_trashjump2)) player.sprite = spr_player_trashfall;
}

void obj_player::scr_player_trashjump() {
  frame_speed = 0.35;
  hsp = movespeed;
  move = key_left + key_right;
  // Here the speed is signed: it nears 6 or -6 by 0.5 a frame, and 0 by 0.25 without a direction.
  movespeed = Approach(movespeed, 6 * move, move != 0 ? 0.5 : 0.25);
  if (vsp < 0) sprite = spr_player_trashjump;
  turn_over_in_bin(*this);
  if (!stands()) return;
  create_transformation_tip(lang_get_value("trashrolltip"), "trashroll");
  // On a slope he slides downhill; on level floor the result is 0 and he keeps his direction.
  if (const int slope = downhill(*this)) xscale = slope;
  state = states::trashroll;
  // From here on the speed has no sign, as the slide multiplies it by `xscale`. The signed speed
  // of the flight is dropped.
  movespeed = 8;
  dir = xscale;
  make<obj_jumpdust>(x, y).scale_x = xscale;
}

static void show_slide_in_bin(obj_player& player) {
  // In the air the turning pictures may play on; on the floor the slide picture replaces them at
  // once.
  const bool turns_over = player.shows(spr_player_trashjump, spr_player_trashjump2, spr_player_trashfall);
  if (player.stands() || !turns_over) player.sprite = spr_player_trashslide;
  turn_over_in_bin(player);
}

static void bump_out_of_slide(obj_player& player) {
  player.state = states::bump;
  player.show(player.spr_bump);
  player.hsp = -3 * player.xscale;
  player.vsp = -3;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
}

// The player slides in a bin, or surfs on a corpse, which does not let him jump off at first (grave.h).
void obj_player::scr_player_trashroll() {
  frame_speed = 0.35;
  hsp = xscale * movespeed;
  if (gravesurfingjumpbuffer > 0) --gravesurfingjumpbuffer;
  if (movespeed < 14) scr_player_addslopemomentum(0.25, 0.25);
  // The slide does not come to rest on its own: uphill, too, at least 3 remains.
  movespeed = std::max(movespeed, 3.0);
  if (!surfs()) show_slide_in_bin(*this);
  else if (at_last_frame()) sprite = spr_player_corpsesurf;
  if (!touching<obj_current>(x, y + 1)) leave_cloud(obj_slidecloud::kind);
  // A surf starts the count at 50, and it is lowered before this test, so the 35th run of this
  // method is the first to allow a jump at 15.
  if (input_buffer_jump > 0 && gravesurfingjumpbuffer <= can_leave_corpse) jump_off_ride(*this);
  // Tested last, so that a wall met in the frame of a jump still ends in a bump.
  if (meets_wall(*this, xscale, {Gives::breakable, Gives::tumbling_rat})) bump_out_of_slide(*this);
}
