// What blows do to the copy: the first one staggers it, and the second brings it down.

#include "bosses/copy/fakepep.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- A touch -----------------------------------------------------------------------------------

// Blows count while the copy walks, and whenever a move begins or ends, but not for a while after the last one.
bool obj_fakepepboss::feels_blows() const {
  if (staggerbuffer > 0 || flickertime > 0) return false;
  switch (state) {
    case states::walk: case states::Sjumpprep: return true;
    case states::jump: return winds_up_slam();
    case states::freefall: return lies_after_slam();
    case states::mach2: return !hurts();
    case states::throwing: return !runs_headless();
    default: return false;
  }
}

bool obj_fakepepboss::hurts() const {
  constexpr double dangerous_speed = 18;  // pixels a frame
  return runs_at(dangerous_speed) || races_for_head() || in(states::freefall, states::Sjump);
}

void obj_fakepepboss::touch(obj_player& player) {
  if (!visible) return;
  const bool strikes = player.state == states::handstandjump || player.instakillmove;
  if (strikes && feels_blows()) return feel_blow(player);
  if (!hurts()) return;
  if (player.flash) flash = false;  // only one of the two flashes when they meet
  player.scr_hurtplayer(*this);
}

void obj_fakepepboss::feel_blow(obj_player& player) {
  throw_pieces(spr_boss_hit_debris);
  flashbuffer = 9;
  if (subhp > 0) be_staggered(player.xscale);
  else be_brought_down(player.xscale);
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", player.x, player.y);
  player.state = states::tackle;
  player.movespeed = 4;
  show_finishing_punch(player);
}

// ---- The first blow ----------------------------------------------------------------------------

void obj_fakepepboss::be_staggered(int way) {
  --subhp;
  staggerbuffer = 100;
  if (state != states::walk) return;  // a move goes on
  state = states::staggered;
  show(spr_fakevavazuz_stagger);
  scale_x = -way;
  hsp = 20 * way;
  vsp = 0;
}

void obj_fakepepboss::scr_fakepepboss_staggered() {
  hsp = Approach(hsp, 0, 0.25);
  cooldown = 0;
  if (!dashcloudid) {
    auto& cloud = make<obj_dashcloud2>(x, y);
    cloud.scale_x = sign(hsp);
    dashcloudid = cloud;
  }
  repeat_last(*this);
  if (at_last_frame() && hsp == 0) state = states::walk;
}

// Fades the copy in and out as long as no further blow is felt.
void obj_fakepepboss::fade_after_blow() {
  --staggerbuffer;
  alpha = staggerbuffer / 5 % 2 ? 0.5 : 1;
}

// ---- The second blow ---------------------------------------------------------------------------

void obj_fakepepboss::be_brought_down(int way) {
  for (auto& head : all<obj_fakepephead>()) {
    create_particle(head.x, head.y, Puff::poof);
    remove(head);
  }
  state = states::stun;
  show(spr_fakevavazuz_vulnerable);
  scale_x = -way;
  hsp = 8 * way;
  vsp = -6;
  thrown = false;
  stunned = birdless;
}

// The copy keeps the picture in which it was brought down, until it is thrown.
Sprite obj_fakepepboss::stunned_look() const {
  const bool lies_there = !thrown && sprite == spr_fakevavazuz_vulnerable;
  return lies_there ? sprite : Boss::stunned_look();
}

void obj_fakepepboss::scr_enemy_hit() {
  Boss::scr_enemy_hit();
  stunned = std::min(stunned, birdless);
}

// ---- A hit, after which the copy is up again ---------------------------------------------------

void obj_fakepepboss::recoil() {
  destroy_all<obj_grabmarker>();
  subhp = 1;
  state = states::walk;
  plan_clones();
  if (phase == 1) formed = false;
  else Boss::recoil();
}
