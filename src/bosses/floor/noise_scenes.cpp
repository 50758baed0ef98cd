// The scenes of the prankster's fight: how he enters, his two brawls with the chef, and how the second phase begins.

#include "bosses/floor/noise.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "story/films/introprop.h"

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

// ---- The brawl ---------------------------------------------------------------------------------

void obj_noiseboss::begin_brawl(obj_player& player, int next_state) {
  state = next_state;
  substate_ = tumbles;
  fightballcount_ = 0;
  show(spr_playerN_fightball);
  player.state = states::actor;
  player.show(spr_player_fightball);
  player.frame_speed = 0.35;
}

// The last hit of the first phase ends in the close-up that all bosses have, that of the second in a brawl.
void obj_noiseboss::last_touch(obj_player& player) {
  if (phase == 1) return scr_boss_do_hurt_phase2(player);
  for (auto& minion : all<obj_noisey>()) remove(minion);
  destroy_all<obj_noiseyspawner2>();
  destroy_all<obj_noiseyspawner>();
  end_wound(player);
  begin_brawl(player, states::finale);
}

// The blow of that close-up begins the first brawl, and another picture of the tent comes up.
void obj_noiseboss::struck_down() {
  Layer& tent = layer(tent_layer);
  tent.visible = false;
  make_introprop(bg_noisebossBG3, 0, 0, tent.depth).frame_speed = 1;
  obj_player& player = target();
  player.hsp = player.vsp = 0;
  x = player.x;
  y = player.y;
  hsp = vsp = hitLag = 0;
  scale_x = player.xscale;
  begin_brawl(player, states::fightball);
}

// The player and the prankster roll to and fro until they have bumped into `walls` walls.
void obj_noiseboss::tumble(int walls) {
  obj_player& player = target();
  hsp = 10 * facing();
  if (grounded && !exists<obj_jumpdust>()) make<obj_jumpdust>(x, y).scale_x = facing();
  const bool has_met_wall = turn_at_wall();
  if (has_met_wall) {
    ++fightballcount_;
    if (fightballcount_ >= walls) substate_ = parts;
  }
  player.hsp = hsp;
  player.xscale = facing();
}

// Brings the two to the middle of the ring, where they are thrown apart, `bump` pixels a frame.
void obj_noiseboss::part_fighters(double bump) {
  obj_player& player = target();
  hsp = player.hsp = 0;
  x = player.x = Approach(x, room_width() / 2, 10);
  if (x != room_width() / 2) return;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  player.show(player.spr_bump);
  player.xscale = 1;
  player.hsp = -bump;
  show(spr_playerN_bump);
  scale_x = -1;
  hsp = bump;
  introbuffer = 50;  // frames until the first brawl is over
  substate_ = reels;
}

// Both tumble through the ring, are thrown apart, and slide to a halt.
void obj_noiseboss::brawl(int walls, double bump) {
  if (substate_ == tumbles) {
    tumble(walls);
  } else if (substate_ == parts) {
    part_fighters(bump);
  } else if (substate_ == reels) {
    hsp = Approach(hsp, 0, 0.2);
    target().hsp = Approach(target().hsp, 0, 0.2);
  }
}

void obj_noiseboss::leave_brawl_dust() {
  if (sprite != spr_playerN_fightball) return;
  for (int* frames_until : {&noisebuffer_, &cloudbuffer_, &piecebuffer_}) --*frames_until;
  if (noisebuffer_ < 0) {
    noisebuffer_ = 15;
    sound_event_one_shot_3d("event:/sfx/noise/fightball", x, y);
  }
  if (cloudbuffer_ < 0) {
    cloudbuffer_ = 20 + chance_of_looks.whole(0, 8);
    for (int puffs = chance_of_looks.whole(1, 5); puffs > 0; --puffs) {
      const double dx = chance_of_looks.whole(-60, 60), dy = chance_of_looks.whole(-20, 60);
      make<obj_gusbrickcloud>(x + dx, y + dy);
    }
  }
  if (piecebuffer_ < 0) {
    piecebuffer_ = 8 + chance_of_looks.whole(0, 5);
    for (int i = 0; i < 2; ++i) create_debris(x, y, spr_boss_hit_debris).vsp = -chance_of_looks.whole(5, 10);
  }
}

void obj_noiseboss::scr_noise_fightball() {
  constexpr int walls = 2;
  constexpr double bump = 5;
  brawl(walls, bump);
  if (substate_ != reels) return;
  --introbuffer;
  if (introbuffer > 0) return;
  --elitehit;
  state = states::walk;
}

// ---- The second phase begins -------------------------------------------------------------------

void obj_noiseboss::start_balloon_crash() {
  ballooncrash_ = false;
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
