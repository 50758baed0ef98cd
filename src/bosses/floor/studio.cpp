#include "bosses/floor/studio.h"

#include "bosses/floor/dizirozad.h"
#include "enemies/framework/remains.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_pepper_marblespot)
DEFINE_KIND(obj_pepper_marbleblock)
DEFINE_KIND(StudioHand)
DEFINE_KIND(obj_dizirozadGIANTbowlingball)  // the knight
DEFINE_KIND(obj_dizirozadbowlingball)       // a bust
DEFINE_KIND(obj_dizirozadbowlingballspawner)
DEFINE_KIND(obj_dizirozadartdude)
DEFINE_KIND(obj_dizirozad_pepportrait)

static void chip_off(double x, double y, int pieces, double spread, double force) {
  for (int i = 0; i < pieces; ++i) {
    const double dx = chance_of_looks.real(-spread, spread), dy = chance_of_looks.real(-spread, spread);
    auto& piece = create_debris(x + dx, y + dy, spr_marble_debris);
    piece.hsp = chance_of_looks.real(-5, 5);
    piece.vsp = chance_of_looks.real(-force, force / 2);
  }
}

// ---- Statues -----------------------------------------------------------------------------------

void obj_pepper_marblespot::step() {
  const auto* boss = first<obj_dizirozad>();
  if (created || !boss || boss->wastedhits != number) return;
  created = true;
  destroy_all<obj_pepper_marbleblock>();
  auto& statue = make<obj_pepper_marbleblock>(x, -85);
  statue.scale_x = scale_x;
  statue.number = number;
}

obj_pepper_marbleblock::obj_pepper_marbleblock() {
  mask = spr_dizirozad_statues1;
  frame_speed = 0;
  depth = 50;
}
void obj_pepper_marbleblock::create() {
  sprite = chance.one_of({spr_dizirozad_statues1, spr_dizirozad_statues2, spr_dizirozad_statues3});
}

void obj_pepper_marbleblock::step() {
  if (hitLag_ > 0) tremble();
  else scr_collide();
  if (!landed_ && stands()) land();
  frame = std::floor(3 - hp);  // a drawing for each piece that is gone
  if (hp <= 0 && grabID_) destroy(*grabID_);
  follow_painter();
}

void obj_pepper_marbleblock::begin_to_tremble() {
  const bool still_trembles = hitLag_ > 0;
  if (still_trembles) {
    x = hitX_;
    y = hitY_;
  }
  hitX_ = x;
  hitY_ = y;
  hitLag_ = 10;
}

void obj_pepper_marbleblock::tremble() {
  --hitLag_;
  x = hitX_;
  y = hitY_;
  if (hitLag_ == 0) return;
  x += chance_of_looks.whole(-4, 4);
  y += chance_of_looks.whole(-4, 4);
}

// A statue at which the painter stares breaks when he is struck. When he turns away otherwise, it stays.
void obj_pepper_marbleblock::follow_painter() {
  auto* boss = first<obj_dizirozad>();
  if (!contemplated || !boss) return;
  if (boss->thrown || boss->state == states::phase1hurt) {
    destroy(*this);
  } else if (!boss->in(states::contemplate, states::hit, states::stun)) {
    contemplated = false;
    boss->marbleblockID = nullptr;
  }
}

void obj_pepper_marbleblock::land() {
  landed_ = true;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 5);
  grabID_ = make<obj_grabmarker>(x + 32 * facing(), y);
  grabID_->ID = this;
  grabID_->offset = {32.0 * facing(), 0};
}

static void puff_smoke(const obj_player& player) {
  for (int i = 0; i < 3; ++i) {
    const double dx = chance_of_looks.real(-32, 32), dy = chance_of_looks.real(-32, 32);
    auto& smoke = make<obj_parryeffect>(player.x + dx, player.y + dy);
    smoke.sprite = spr_deadjohnsmoke;
    smoke.frame_speed = 0.35;
  }
}

void obj_pepper_marbleblock::touch(obj_player& player) {
  if (!landed_ || hp <= 0 || player.state != states::handstandjump) return;
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  make<obj_bangeffect>(player.x + 25 * player.xscale, player.y);
  const bool is_cracked = hp != std::floor(hp);
  if (!is_cracked) chip_off(x, y, 4, 32, 10);
  puff_smoke(player);
  player.scr_pummel();
  const auto* boss = first<obj_dizirozad>();
  const bool first_blow_only_cracks = boss && boss->phase > 1;
  hp -= first_blow_only_cracks ? 0.5 : 1;
  begin_to_tremble();
}

void obj_pepper_marbleblock::destroyed() {
  chip_off(x, y, 8, 32, 10);
  scr_sleep(5);
}
void obj_pepper_marbleblock::clean_up() {
  if (grabID_) remove(*grabID_);
}

// ---- What all helpers do -----------------------------------------------------------------------

void StudioHand::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x).playerid = this;
  leave_copies();
}

void StudioHand::touch(obj_player& player) {
  if (fall) player.scr_hurtplayer(*this);
}

void StudioHand::count_down() {
  --wait;
  if (wait > 0) return;
  fall = true;
  leave_copies();
}

// Moves a helper in from the side until it can be seen.
void StudioHand::come_in(double speed) {
  constexpr double from_edge = 64;  // pixels
  x = Approach(x, facing() > 0 ? from_edge : room_width() - from_edge, speed);
}

// ---- The knight --------------------------------------------------------------------------------

obj_dizirozadGIANTbowlingball::obj_dizirozadGIANTbowlingball() {
  sprite = spr_sliding_knight_wait;
  frame_speed = 0.2;
  wait = 150;
}
void obj_dizirozadGIANTbowlingball::create() { sound_event_one_shot_3d("event:/sfx/dizirozad/knightappear", x, y); }

void obj_dizirozadGIANTbowlingball::step() {
  if (!fall) {
    come_in(1);
    count_down();
    if (!fall) return;
    sprite = spr_sliding_knight;
  }
  constexpr double speed = 7;  // pixels a frame
  x += speed * facing();
  snd_.sound_while(true, x, y);
  constexpr double wall = 128;  // pixels from the side of the studio, which is as wide as the screen
  const bool is_between_walls = x > wall && x < screen_width - wall;
  if (is_between_walls)
    create_debris(x - 30 * facing(), y + feet_below, spr_sliding_knight_dust, true).destroyonanimation = true;
  if (outside_room()) destroy(*this);
}

// ---- Busts -------------------------------------------------------------------------------------

void obj_dizirozadbowlingballspawner::alarm(int) {
  const auto* player = first<obj_player1>();
  const double over = (player ? player->x : room_width() / 2) + chance.whole(-150, 150);
  constexpr double to_wall = 114;  // pixels from the side of the studio
  make<obj_dizirozadbowlingball>(std::clamp(over, to_wall, screen_width - to_wall), -15);
  --balls;
  if (balls > 0) alarms[0] = 10;
  else remove(*this);
}

obj_dizirozadbowlingball::obj_dizirozadbowlingball() {
  frame_speed = 0.2;
  depth = -599;
  wait = 100;
}
void obj_dizirozadbowlingball::create() {
  sprite = chance.one_of({spr_dizirozad_bowlingball1, spr_dizirozad_bowlingball2, spr_dizirozad_bowlingball3});
  sound_event_one_shot_3d("event:/sfx/dizirozad/statueappear", x, y + 100);
}

void obj_dizirozadbowlingball::step() {
  if (!fall) {
    y = Approach(y, 32, 2);
    count_down();
    if (!fall) return;
  }
  if (touching<obj_solid>(x, y + 1)) return destroy(*this);
  constexpr int speed = 9;  // pixels a frame, one after the other, so that the bust breaks on the floor and not in it
  for (int i = 0; i < speed && !touching<obj_solid>(x, y + 1); ++i) ++y;
  if (y > 2 * room_height()) remove(*this);
}

void obj_dizirozadbowlingball::destroyed() {
  sound_event_one_shot_3d("event:/sfx/dizirozad/statuedestroy", x, y);
  make<obj_bangeffect>(x, y + 45);
  chip_off(x, y, 4, 25, 10);
}

// ---- Apprentices -------------------------------------------------------------------------------

obj_dizirozadartdude::obj_dizirozadartdude() {
  frame_speed = 0.2;
  depth = -1;
  wait = 220;
}
void obj_dizirozadartdude::create() {
  sprite = chance.one_of({spr_dizirozad_artdude1, spr_dizirozad_artdude2, spr_dizirozad_artdude3});
  alarms[cloud] = 30;
}

void obj_dizirozadartdude::alarm(int which) {
  if (which == copy) return StudioHand::alarm(which);
  if (fall) make<obj_cloudeffect>(x, y + 48);
  alarms[cloud] = 30;
}

void obj_dizirozadartdude::step() {
  snd_.sound_while(true, x, y);
  if (!fall) {
    come_in(1);
    count_down();
    if (!fall) return;
  }
  constexpr double speed = 2.5;  // pixels a frame
  x += speed * facing();
  if (x > 2 * room_width() || x < -room_width()) remove(*this);
}

void obj_dizirozadartdude::touch(obj_player& player) {
  if (!fall) return;
  player.scr_hurtplayer(*this);
  destroy(*this);
}
void obj_dizirozadartdude::touch(obj_dizirozad& boss) {
  if (fall && boss.hsp != 0) destroy(*this);
}
void obj_dizirozadartdude::touch(obj_dizirozadGIANTbowlingball& knight) {
  if (fall && knight.fall) destroy(*this);
}

void obj_dizirozadartdude::destroyed() {
  burst(*this);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  make<obj_bangeffect>(x, y);
  create_debris(x, y, sprite).frame = 1;
}

// ---- The portrait ------------------------------------------------------------------------------

obj_dizirozad_pepportrait::obj_dizirozad_pepportrait() {
  sprite = in_his_looks(spr_portrait_prop);
  depth = 20;
}
void obj_dizirozad_pepportrait::touch(obj_dizirozad& boss) { be_torn_off(boss); }

void obj_dizirozad_pepportrait::be_torn_off(const Thing& by) {
  make<obj_bangeffect>(x, y);
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = sprite;
  body.scale_x = scale_x;
  body.vsp = -5;
  body.hsp = by.hsp;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  destroy(*this);
}
