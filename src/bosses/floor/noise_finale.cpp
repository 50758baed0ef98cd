// How the prankster's fight ends: after the second brawl he loads the gun from his crate. Then the owner of the cafe
// comes, and tows him away.

#include "bosses/floor/noise.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "presentation/music.h"
#include "sprites.h"

static constexpr const char* waiter_wanted = "Assets_2";  // the layer of a sign that shows while the owner is there

// ---- The crate, and the owner of the cafe ------------------------------------------------------

// A crate that falls from above, and brings the prankster his minigun
struct obj_noisebosscrate : Instance {
  KIND(obj_noisebosscrate, Instance)
  obj_noisebosscrate() { sprite = spr_crate; }
  void step() override {
    y += vsp;
    vsp = std::min(vsp + 0.5, 20.0);
  }

 private:
  double vsp = 0;
};
DEFINE_KIND(obj_noisebosscrate)

// The owner of the cafe, who crosses the ring and tows the prankster away.
struct obj_radovevafinale : Instance {
  KIND(obj_radovevafinale, Instance)
  obj_radovevafinale() {
    sprite = spr_finale_figure;
    frame_speed = 0.35;
  }
  void create() override;
  void step() override;
  void room_end() override { remove(*this); }

 private:
  HeldSound snd{"event:/music/boss/radoveva"};
};
DEFINE_KIND(obj_radovevafinale)

void obj_radovevafinale::create() {
  sound_event_instance_stop(music_of_room(), false);  // fades out
}

void obj_radovevafinale::step() {
  x -= 3;
  snd.sound_while(true, x, y);
  const bool has_left = x < -140;
  if (!has_left) return;
  destroy_all<obj_noiseboss>();
  layer(waiter_wanted).visible = false;
  remove(*this);
}

// ---- The scenes, in order ----------------------------------------------------------------------

void obj_noiseboss::fetch_gun() {
  auto* crate = first<obj_noisebosscrate>();
  if (!crate) {
    make<obj_noisebosscrate>(x, -100);
  } else if (crate->y >= y - 10) {
    for (int i = 0; i < 3; ++i) create_debris(crate->x, crate->y, spr_crate_debris);
    sound_event_one_shot_3d("event:/sfx/pep/shotgunload", x, y);
    sound_event_one_shot_3d("event:/sfx/misc/breakblock", x, y);
    destroy(*crate);
    show(spr_playerN_minigunstart);
    target().show(spr_player_gnomecutscene2);
    substate = loads;
  }
}

void obj_noiseboss::load_gun() {
  if (!at_last_frame()) return;
  obj_player& player = target();
  show(spr_playerN_minigunidle);
  player.show(spr_player_gnomecutscene3);
  sound_event_one_shot_3d("event:/sfx/pep/screamboss", player.x, player.y);
  layer(waiter_wanted).visible = true;
  make<obj_radovevafinale>(room_width() + 100, y);
  substate = waits;
}

void obj_noiseboss::wait_for_owner() {
  const auto* owner = first<obj_radovevafinale>();
  const bool owner_has_come = owner && owner->x <= x;
  if (!owner_has_come) return;
  create_debris(x, y, spr_boss_hit_debris);
  show(spr_playerN_bump);
  target().show(target().spr_idle);
  use_collision = false;  // the prankster is towed through the wall
  substate = is_towed;
}

static void be_towed(obj_noiseboss& boss) {
  const auto* owner = first<obj_radovevafinale>();
  if (owner) boss.x = owner->x + 20;
  const bool screams = boss.sprite == spr_playerN_bossintro, nears_exit = boss.x < room_width() / 5;
  constexpr int scream_begins = 7, scream_ends = 9;  // drawings: it repeats
  if (screams && boss.frame >= scream_ends) boss.frame = scream_begins;
  if (!screams && nears_exit) {
    sound_event_one_shot("event:/sfx/voice/noisescream");
    boss.show(spr_playerN_bossintro);
    boss.scale_x = 1;
  }
  obj_player& player = boss.target();
  if (std::abs(boss.x - player.x) > 50) player.xscale = sign(boss.x - player.x);
}

static void go_on_with_fright(obj_player& player) {
  if (!player.at_last_frame()) return;
  if (player.sprite == spr_player_gnomecutscene2) player.frame = player.frames() - 1;
  if (player.sprite == spr_player_gnomecutscene3) player.show(spr_player_gnomecutscene4);
}

void obj_noiseboss::scr_noise_finale() {
  constexpr int walls = 4, bump = 8;
  go_on_with_fright(target());
  switch (substate) {
    case tumbles: case parts: return brawl(walls, bump);
    case reels:
      brawl(walls, bump);
      if (hsp == 0) fetch_gun();
      return;
    case loads: return load_gun();
    case waits: return wait_for_owner();
    case is_towed: return be_towed(*this);
  }
}
