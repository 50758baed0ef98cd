// Blows. The player's own blow holds him for a moment, and then his move goes on: this hit-stop is the state
// `chainsaw`. A blow that hits him throws him.

#include "player/core/player.h"
#include "sprites.h"

// ---- What holds a move and lets it go on -------------------------------------------------------
// What a taunt or a hit-stop has interrupted. Both use the same fields, which are named after the taunt.
void obj_player::store_move() {
  tauntstoredstate = state;
  tauntstoredsprite = sprite;
  tauntstoredmovespeed = movespeed;
  tauntstoredvsp = vsp;
}

void obj_player::resume_move() {
  state = tauntstoredstate;
  sprite = tauntstoredsprite;
  movespeed = tauntstoredmovespeed;
  vsp = tauntstoredvsp;
}

void obj_player::hit_stop(int frames) {
  if (state != states::chainsaw) {  // a hit-stop during another one keeps the move that is stored
    store_move();
    hitX = x;
    hitY = y;
  }
  state = states::chainsaw;
  hitLag = frames;
}

static void tremble_where_hit(obj_player& player) {
  player.hsp = player.vsp = 0;
  player.x = player.hitX + chance.real(-4, 4);
  // Don't shake the player into a wall: spikes, a spring or a key can end the hit-stop early, and leave him there.
  if (player.scr_solid(player.x, player.hitY)) player.x = player.hitX;
  player.y = player.hitY + chance.real(-4, 4);
  player.frame_speed = 0;
}

// ---- The player's own blow ---------------------------------------------------------------------

static void bounce_off(obj_player& player) {
  player.state = states::jump;
  player.show(player.spr_suplexland);
  player.vsp = player.jump_speed;
  player.jumpAnim = true;
  player.jumpstop = false;
}

// Most moves go on after their blow. A grab dash and a finishing blow end with it; a dash in the air and a piledriver
// throw the player up.
static void end_spent_move(obj_player& player) {
  const bool dashed = player.state == states::handstandjump;
  const bool dashed_in_air = dashed && player.shows(player.spr_suplexdashjumpstart, player.spr_suplexdashjump);
  if (dashed_in_air || player.sprite == player.spr_piledriverland) return bounce_off(player);
  if (!dashed && player.state != states::finishingblow) return;
  player.state = states::normal;
  player.movespeed = std::abs(player.movespeed);
}

void obj_player::scr_player_chainsaw() {
  tremble_where_hit(*this);
  --hitLag;
  if (key_slap2) input_buffer_slap = 0;  // a press during the hit-stop starts no new blow after it
  if (hitLag > 0) return;
  x = hitX;
  y = hitY;
  resume_move();
  end_spent_move(*this);
}

// ---- A boss's blow -----------------------------------------------------------------------------

void obj_player::scr_player_hit() {
  tremble_where_hit(*this);
  --hitLag;
  xscale = hitxscale;
  if (hitLag > 0) return;

  sound_event_one_shot_3d("event:/sfx/pep/hurt", x, y);
  frame_speed = 0.35;
  x = hitX;
  y = hitY;
  if (!scr_solid(x, y - 1)) {  // off the ground, so that the player flies
    --y;
    grounded = false;
  }
  if (scr_solid(x, y)) y -= 5;  // the blow has held him in a floor or a slope
  movespeed = std::abs(hithsp);
  vsp = hitvsp;
  state = states::thrown;
}

static bool is_beaten(const obj_player& player) {
  return player.shows(spr_player_outofpizza1, spr_player_outofpizza2, spr_player_outofpizza3, spr_player_outofpizza4);
}

// A beaten player is startled, flies, drops to the ground, and lies there: a picture for each.
static void show_defeat(obj_player& player, bool lands) {
  if (lands && player.sprite == spr_player_outofpizza2) {
    sound_event_one_shot_3d("event:/sfx/misc/bossdefeattonk", player.x, player.y);
    player.show(spr_player_outofpizza3);
  }
  if (player.ended(spr_player_outofpizza1)) player.show(spr_player_outofpizza2);
  if (player.ended(spr_player_outofpizza3)) player.show(spr_player_outofpizza4);
}

// The player flies backwards. If he has lost the fight, he stays where he lands, until the fight sends him away.
void obj_player::scr_player_thrown() {
  frame_speed = 0.35;
  hsp = -xscale * movespeed;
  if (!grounded && scr_solid(x + sign(hsp), y)) {
    xscale = -xscale;
    movespeed /= 2;
  }
  const bool lands = grounded && vsp > -1;
  if (lands) hsp = 0;
  if (is_beaten(*this)) return show_defeat(*this, lands);
  if (!stands()) return;
  state = states::normal;
  movespeed = 0;
  sprite = spr_idle;
  inv_frames = true;
  alarms[inv_frames_end] = 15;
  hitstunned = 0;
}

// ---- Hurt --------------------------------------------------------------------------------------

// Called in each frame in which the player reels. After the last call he blinks, and nothing hurts him for
// `safe_frames`.
static void reel(obj_player& player, int safe_frames) {
  player.jumpAnim = true;
  player.landAnim = !player.grounded;  // a landing is shown only after a flight
  player.crouchAnim = false;           // a player who ends up in a low gap is ducked at once
  player.jumpstop = false;
  player.hurted = true;
  player.alarms[obj_player::blink_off] = 2;
  player.alarms[obj_player::safety_ends] = safe_frames;
  player.frame_speed = 0.35;
}

void obj_player::scr_player_hurt() {
  if (sprite == spr_hurtjump) hsp = xscale * movespeed;  // struck from behind
  if (sprite == spr_hurt) hsp = -xscale * movespeed;     // struck from the front
  reel(*this, 80);
  skateboarding = false;
  if (stands()) {
    movespeed = 0;
    state = states::normal;
  }
  if (scr_solid(x + hsp, y)) movespeed = 0;
}

// The player was squashed by something that fell on him.
void obj_player::scr_player_stunned() {
  hsp = movespeed = 0;
  reel(*this, 60);
  if (!at_last_frame()) return;
  state = states::normal;
  show(spr_idle);
}

void obj_player::be_safe_on_ride() {
  hurted = true;
  alarms[blink_off].stop();
  alarms[safety_ends] = 120;
  alarms[hurt_ends] = 60;
}
