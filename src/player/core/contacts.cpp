// Bombs, blasts and spikes that touch a player.

#include <numbers>

#include "frame/solids.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/spikes.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

void obj_player::add_touches(Kind& kind) {
  add_touch_rows<obj_player, obj_bombexplosion, obj_pizzagoblinbomb,
                 obj_canongoblinbomb, obj_canonexplosion>(kind);
}

// A blast below the player throws him up, and one beside him throws him aside.
void obj_player::touch(obj_bombexplosion& blast) {
  if (beyond_reach() || !scr_transformationcheck() || in(states::Sjump, states::Sjumpprep)) return;
  // The player's direction, as the blast sees it: 0 is right, 90 is up, 180 is left
  const double degrees = std::atan2(blast.y - y, x - blast.x) * 180 / std::numbers::pi;
  const bool above = degrees >= 45 && degrees < 135;
  const bool left = degrees >= 135 || degrees < -90;
  if (above && !grounded) {
    state = states::bombpepup;
    bombup_dir = -1;
    sprite = spr_superspringplayer;
    frame = 0;
    return;
  }
  const bool close = grounded && std::abs(x - blast.x) < 8;
  if (above && !close) return;
  state = states::bombpepside;
  xscale = left || close ? -1 : 1;
  movespeed = 14;
  sprite = spr_hurt;
}

void obj_player::touch(obj_pizzagoblinbomb& bomb) {
  if (!bomb.grabbable) return;
  if (state == states::boxxedpepspin && bomb.kickbuffer <= 0) {
    bomb.vsp = -9;
    bomb.movespeed = 7;
    bomb.scale_x = xscale;
    bomb.kickbuffer = 15;
    --bomb.y;
    bomb.defused = true;
  }
  if (!is(traits::grabs) || bomb.state != states::normal || cutscene || !scr_transformationcheck()) return;
  state = states::bombgrab;
  sprite = spr_haulingstart;
  frame = 0;
  bomb.defused = true;
  bomb.state = states::grabbed;
  bomb.playerid = this;
  bombgrabID = bomb;
  sound_event_one_shot_3d("event:/sfx/noise/bombbounce", x, y);
  auto& star = make<obj_parryeffect>(x + 25 * xscale, y);
  star.sprite = spr_grabeffect;
  star.scale_x = xscale;
  star.frame_speed = 0.35;
}

void obj_player::touch(obj_canongoblinbomb& bomb) {
  const bool parries = state == states::parry || (state == states::backbreaker && parrytimer > 0);
  const bool was_sent_back = bomb.team == bomb.against_enemies;
  if (hurted || parries || was_sent_back || bomb.grounded) return;
  remove(bomb);
  make<obj_canonexplosion>(x, y);
}

void obj_player::touch(obj_canonexplosion& blast) {
  if (blast.mask != spr_masknull) scr_hurtplayer(blast);
}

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

// Spikes hurt the player at the first pixel beside him, and throw him off if they cannot. They spare a ghost, and a
// player who is held by a door, a tube or a taxi.
void obj_player::feel_spikes() {
  if (!first_in<obj_spike>(box().grown(1))) off_spikes = false;
  else if (!off_spikes && !is(traits::out_of_play) && !within(states::ghost) && state != states::debugstate)
    meet_spikes();
}

void obj_player::meet_spikes() {
  constexpr int beside[][2] = {{0, 1}, {0, -1}, {1, 0}, {-1, 0}};
  for (const auto& [dx, dy] : beside) {
    auto* spike = touching<obj_spike>(x + dx, y + dy);
    if (!spike) continue;
    if (!spike->spares(*this)) {
      const bool was_hurt = hurted;
      scr_hurtplayer(*spike);
      if (spike->fake) destroy(*spike);
      if (hurted && !was_hurt) {
        sound_event_one_shot_3d("event:/sfx/enemies/pizzardelectricity", spike->x, spike->y);
        return;
      }
    }
    if (!hurted) return bounce_off_spikes(*this);
  }
}
