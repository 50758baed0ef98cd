// How the prankster enters, and how the second phase of his fight begins.

#include "bosses/floor/noise.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The entrance ------------------------------------------------------------------------------

// The prankster greets the audience, and the chef screams.
static void greet_audience(obj_noiseboss& boss) {
  constexpr int greets = 16;  // first of the drawings that repeat
  const obj_player& player = boss.target();
  if (boss.frame > greets && player.sprite == spr_player_gnomecutscene2) {
    boss.hold_players(spr_player_gnomecutscene3);
    sound_event_one_shot_3d("event:/sfx/pep/screamboss", player.x, player.y);
  }
  if (boss.at_last_frame()) boss.frame = greets;
  if (boss.introbuffer > 0) return;
  boss.show(spr_noise_intro2);
  boss.introbuffer = 80;
  boss.hold_players(spr_player_idlefrown);
}

static void pose_for_audience(obj_noiseboss& boss) {
  constexpr int poses = 7;  // first of the drawings that repeat
  if (boss.at_last_frame()) boss.frame = poses;
  if (boss.introbuffer > 0) return;
  boss.show(spr_noise_intro3);
  boss.introbuffer = 80;
}

// Each picture of the entrance shows until `introbuffer` is over, or, for the last one, until its end.
void obj_noiseboss::arenaintro() {
  if (introbuffer > 0) --introbuffer;
  if (sprite == spr_playerN_idle) {
    show(spr_noise_intro1);
    introbuffer = 130;
    return hold_players(spr_player_gnomecutscene2);
  }
  hold_players();
  if (sprite == spr_noise_intro1) return greet_audience(*this);
  if (sprite == spr_noise_intro2) return pose_for_audience(*this);
  const bool has_posed = at_last_frame() || introbuffer <= 0;
  if (!has_posed) return;
  state = states::walk;
  begin_fight();
}

// ---- The second phase begins -------------------------------------------------------------------

void obj_noiseboss::start_balloon_crash() {
  ballooncrash = false;
  hsp = 0;
  for (auto& minion : all<obj_noisey>()) {
    create_particle(minion.x, minion.y, Puff::poof);
    remove(minion);
  }
  make<obj_noiseballooncrash>(0, 0);
  state = states::noiseballooncrash;
  scale_x = x > room_width() / 2 ? -1 : 1;
  show(spr_noise_phasetrans1);
  obj_player& player = target();
  player.state = states::actor;
  player.hsp = player.vsp = 0;
  player.show(spr_noise_phasetrans1P);
  player.frame_speed = 0.35;
}

void obj_noiseboss::scr_noise_noiseballooncrash() {
  obj_player& player = target();
  hsp = 0;
  if (const int way = way_to_target()) player.xscale = way;  // the chef turns away from the prankster
  constexpr int scream = 24;  // drawing of the chef
  const bool begins_to_scream = player.frame > scream && player.frame - player.frame_speed <= scream;
  if (begins_to_scream) {
    sound_event_one_shot_3d("event:/sfx/pep/screamboss", player.x, player.y);
    sound_event_one_shot_3d("event:/sfx/voice/noisescream", x, y);
  }
  if (player.at_last_frame()) player.frame = player.frames() - 1;
  if (!at_last_frame()) return;
  state = states::walk;
  player.state = states::normal;
  player.landAnim = false;
  throw_pieces(spr_boss_hit_debris);
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
}
