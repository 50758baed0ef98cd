// Bombs, blasts and spikes that touch a player.

#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/spikes.h"
#include "player/core/frame.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Bombs and blasts --------------------------------------------------------------------------

void obj_player::add_touches(Kind& kind) {
  add_touch_rows<obj_player, obj_bombexplosion, obj_pizzagoblinbomb, obj_canongoblinbomb, obj_canonexplosion>(kind);
}

static void be_thrown_up(obj_player& player) {
  player.state = states::bombpepup;
  player.bombup_dir = -1;  // up
  player.show(player.spr_superspringplayer);
}

static void be_thrown_aside(obj_player& player, int way) {
  player.state = states::bombpepside;
  player.xscale = way;
  player.movespeed = 14;
  player.sprite = player.spr_hurt;
}

// A blast below a player in the air throws him up, and one beside him throws him aside. On the ground, one that is
// right under his feet throws him aside, too: always to the left.
void obj_player::touch(obj_bombexplosion& blast) {
  if (beyond_reach() || is_transformed() || in(states::Sjump, states::Sjumpprep)) return;
  const double to_right = x - blast.x, up = blast.y - y;  // pixels from the blast to the player
  const bool blast_is_below = up >= to_right && up > -to_right;  // at most 45 degrees to the side
  const bool under_feet = grounded && std::abs(to_right) < 8;
  if (under_feet) return be_thrown_aside(*this, -1);
  if (!blast_is_below) return be_thrown_aside(*this, to_right < 0 ? -1 : 1);
  if (!grounded) be_thrown_up(*this);
}

static void pick_up(obj_player& player, obj_pizzagoblinbomb& bomb) {
  player.state = states::bombgrab;
  player.show(player.spr_haulingstart);
  player.bombgrabID = bomb;
  bomb.light();
  bomb.state = states::grabbed;
  bomb.playerid = player;
  sound_event_one_shot_3d("event:/sfx/noise/bombbounce", player.x, player.y);
  auto& star = make<obj_parryeffect>(player.x + 25 * player.xscale, player.y);
  star.sprite = spr_grabeffect;
  star.scale_x = player.xscale;
  star.frame_speed = 0.35;
}

void obj_player::touch(obj_pizzagoblinbomb& bomb) {
  if (!bomb.grabbable) return;
  if (state == states::boxxedpepspin) bomb.be_kicked(xscale);
  const bool can_pick_up = is(traits::grabs) && !cutscene && !is_transformed();
  if (can_pick_up && bomb.state == states::normal) pick_up(*this, bomb);
}

void obj_player::touch(obj_canongoblinbomb& bomb) {
  const bool parries = state == states::parry || taunt_parries();
  const bool was_sent_back = bomb.team == bomb.against_enemies;
  if (hurted || parries || was_sent_back || bomb.grounded) return;
  remove(bomb);
  make<obj_canonexplosion>(x, y);
}

void obj_player::touch(obj_canonexplosion& blast) {
  if (blast.mask != spr_masknull) scr_hurtplayer(blast);  // the blast still burns
}

// ---- Spikes ------------------------------------------------------------------------------------

static void bounce_off_spikes(obj_player& player) {
  const Sprite pieces = player.state == states::barrel ? spr_wooddebris : spr_spike_debris;
  player.state = states::bump;
  player.off_spikes = true;
  player.show(player.spr_bump);
  player.hsp = -6 * player.xscale;
  player.vsp = -4;
  for (int i = 0; i < 3; ++i) create_debris(player.x, player.y, pieces);
  sound_event_one_shot_3d("event:/sfx/knight/lose", player.x, player.y);
}

static void meet_spikes(obj_player& player) {
  constexpr Point below{0, 1}, above{0, -1}, right{1, 0}, left{-1, 0};
  for (const Point side : {below, above, right, left}) {
    auto* spike = player.touching<obj_spike>(player.x + side.x, player.y + side.y);
    if (!spike) continue;
    if (spike->spares(player)) return bounce_off_spikes(player);
    const bool was_safe = player.hurted;
    spike->prick(player);
    if (!player.hurted) return bounce_off_spikes(player);
    if (was_safe) continue;  // an earlier hit still protects him
    sound_event_one_shot_3d("event:/sfx/enemies/pizzardelectricity", spike->x, spike->y);  // the spike has hurt him
    return;
  }
}

// Spikes hurt the player at the first pixel beside him, and throw him off if they cannot. A ghost ignores them, and
// so does a player who is held by a door, a tube or a taxi.
void feel_spikes(obj_player& player) {
  const bool touches_spikes = first_in<obj_spike>(player.box().grown(1));
  if (!touches_spikes) player.off_spikes = false;
  const bool ignores_spikes =
      player.is(traits::out_of_play) || player.within(states::ghost) || player.state == states::debugstate;
  if (touches_spikes && !player.off_spikes && !ignores_spikes) meet_spikes(player);
}
