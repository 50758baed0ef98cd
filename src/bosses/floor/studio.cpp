/*
 * Runs the helpers that come into the painter's studio, in two stages shared through StudioHand.
 * While `fall` is false, appear() brings a helper into view and it does no harm; when fallbuffer
 * has run out, attack() takes over in each step. The derived types set fallbuffer and override the
 * stage that differs. They leave by destroy(), which shows their end, or by remove(), which is
 * used for those that have got out of sight. Last comes the portrait, which stands apart from this
 * scheme.
 */
#include "bosses/floor/studio.h"

#include "bosses/floor/dizirozad.h"
#include "enemies/framework/remains.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(StudioHand)
DEFINE_KIND(obj_dizirozadGIANTbowlingball)  // the knight
DEFINE_KIND(obj_dizirozadbowlingball)       // a bust
DEFINE_KIND(obj_dizirozadbowlingballspawner)
DEFINE_KIND(obj_dizirozadartdude)

// ---- What all helpers do -----------------------------------------------------------------------

StudioHand::StudioHand() {
  frame_speed = 0.2;
  from_copy_to_copy = 8;
}

void StudioHand::touch(obj_player& player) {
  // A helper that is still appearing can be touched without harm.
  if (fall) ArenaHazard::touch(player);
}

void StudioHand::step() {
  if (!fall) {
    appear();
    --fallbuffer;
    // With a fallbuffer of 100, the first 99 steps end here. The 100th sets `fall` and goes
    // straight on to attack(), so no frame is lost between the stages.
    if (fallbuffer > 0) return;
    fall = true;
    // Afterimages are first planned here, so a waiting helper has none.
    plan_next_copy();
  }
  attack();
}

void StudioHand::appear() {
  constexpr double speed = 1, from_edge = 64;  // pixels a frame, and pixels
  // A helper facing right comes to rest 64 pixels from the left side, and one facing left 64
  // pixels from the right side, so both look into the room.
  x = Approach(x, facing() > 0 ? from_edge : room_width() - from_edge, speed);
}

// ---- The knight --------------------------------------------------------------------------------

obj_dizirozadGIANTbowlingball::obj_dizirozadGIANTbowlingball() {
  sprite = spr_sliding_knight_wait;
  fallbuffer = 150;
}
void obj_dizirozadGIANTbowlingball::create() { sound_event_one_shot_3d("event:/sfx/dizirozad/knightappear", x, y); }

void obj_dizirozadGIANTbowlingball::attack() {
  constexpr double speed = 7;  // pixels a frame
  sprite = spr_sliding_knight;
  x += speed * facing();
  snd.sound_while(true, x, y);
  constexpr double wall = 128;  // pixels from the side of the studio, which is as wide as the screen
  const bool is_between_walls = x > wall && x < screen_width - wall;
  constexpr bool animated = true;
  // Dust is left out near the sides, where the knight is within 128 pixels of the edge or beyond
  // it.
  if (is_between_walls)
    create_debris(x - 30 * facing(), y + feet_below, spr_sliding_knight_dust, animated).destroyonanimation = true;
  if (outside_room()) destroy(*this);
}

// ---- Busts -------------------------------------------------------------------------------------

void obj_dizirozadbowlingballspawner::alarm(int) {
  const auto* player = first<obj_player1>();
  const double over = (player ? player->x : room_width() / 2) + chance.whole(-150, 150);
  constexpr double to_wall = 114;  // pixels from the side of the studio
  // A player at x 50 and an offset of -100 give -50, which is raised to 114, so the bust comes
  // down clear of the wall.
  make<obj_dizirozadbowlingball>(std::clamp(over, to_wall, screen_width - to_wall), -15);
  --balls;
  // With `balls` at 3, busts appear at 0, 10 and 20 frames after the first alarm, each aimed
  // afresh at where the player is then.
  if (balls > 0) alarms[next_bust] = 10;
  else remove(*this);
}

obj_dizirozadbowlingball::obj_dizirozadbowlingball() {
  depth = -599;
  fallbuffer = 100;
}
void obj_dizirozadbowlingball::create() {
  sprite = chance.one_of({spr_dizirozad_bowlingball1, spr_dizirozad_bowlingball2, spr_dizirozad_bowlingball3});
  sound_event_one_shot_3d("event:/sfx/dizirozad/statueappear", x, y + 100);
}

void obj_dizirozadbowlingball::appear() {
  constexpr double hangs_at = 32, speed = 2;  // pixels below the room's upper edge, and pixels a frame
  // From y -15 the bust needs 24 frames to reach 32. For the rest of its 100 frames it hangs there
  // as a warning.
  y = Approach(y, hangs_at, speed);
}

void obj_dizirozadbowlingball::attack() {
  // The floor is looked for before the bust moves, so it is seen resting on the floor for a frame
  // before it breaks.
  if (touching<obj_solid>(x, y + 1)) return destroy(*this);
  constexpr int speed = 9;  // pixels a frame, one after the other, so that the bust breaks on the floor and not in it
  for (int i = 0; i < speed && !touching<obj_solid>(x, y + 1); ++i) ++y;
  // Where there is no floor below, the bust goes without sound or pieces.
  if (y > 2 * room_height()) remove(*this);
}

void obj_dizirozadbowlingball::destroyed() {
  sound_event_one_shot_3d("event:/sfx/dizirozad/statuedestroy", x, y);
  make<obj_bangeffect>(x, y + 45);
  constexpr int pieces = 4, spread = 25;
  chip_off(*this, pieces, spread);
}

// ---- Apprentices -------------------------------------------------------------------------------

obj_dizirozadartdude::obj_dizirozadartdude() {
  depth = -1;
  fallbuffer = 220;
}
void obj_dizirozadartdude::create() {
  sprite = chance.one_of({spr_dizirozad_artdude1, spr_dizirozad_artdude2, spr_dizirozad_artdude3});
  alarms[next_cloud] = 30;
}

void obj_dizirozadartdude::alarm(int which) {
  // Two alarms run side by side. The one for afterimages belongs to the parent and has to be
  // passed on, or the copies would stop and clouds would come in their place.
  if (which == next_copy) return StudioHand::alarm(which);
  if (fall) make<obj_cloudeffect>(x, y + 48);
  // This runs from create() on, also while the apprentice waits, so the clouds need no start of
  // their own when he sets off.
  alarms[next_cloud] = 30;
}

void obj_dizirozadartdude::step() {
  snd.sound_while(true, x, y);
  StudioHand::step();
}

void obj_dizirozadartdude::attack() {
  constexpr double speed = 2.5;  // pixels a frame
  x += speed * facing();
  // He walks on for a whole room's width beyond the side before he is taken away, without the
  // effects of destroyed().
  if (x > 2 * room_width() || x < -room_width()) remove(*this);
}

void obj_dizirozadartdude::touch(obj_player& player) {
  if (!fall) return;
  // This replaces the parent's touch(), so the check of `fall` is repeated above. The apprentice
  // is used up by the touch.
  player.scr_hurtplayer(*this);
  destroy(*this);
}
void obj_dizirozadartdude::touch(obj_dizirozad& boss) {
  // A painter who stands still does not knock him over.
  if (fall && boss.hsp != 0) destroy(*this);
}
void obj_dizirozadartdude::touch(obj_dizirozadGIANTbowlingball& knight) {
  // Both must be past their waiting stage, so a knight who is still appearing lets apprentices by.
  if (fall && knight.fall) destroy(*this);
}

void obj_dizirozadartdude::destroyed() {
  burst(*this);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  make<obj_bangeffect>(x, y);
  create_debris(x, y, sprite).frame = 1;
}

// ---- The portrait ------------------------------------------------------------------------------

// The player's portrait on the wall. It is torn off when the player or the painter runs into it.
struct obj_dizirozad_pepportrait : Instance {
  KIND(obj_dizirozad_pepportrait, Instance)
  TOUCHES(obj_player, obj_dizirozad)
  obj_dizirozad_pepportrait() {
    sprite = in_his_looks(spr_portrait_prop);
    depth = 20;
  }
  void touch(const Thing& runner);
};
DEFINE_KIND(obj_dizirozad_pepportrait)

void obj_dizirozad_pepportrait::touch(const Thing& runner) {
  // The runner may be the player or the painter, and the picture flies off with his hsp. What
  // falls is a new object that copies the portrait's looks, so those have to be read before
  // destroy().
  make<obj_bangeffect>(x, y);
  auto& torn_off = make<obj_sausageman_dead>(x, y);
  torn_off.sprite = sprite;
  torn_off.scale_x = scale_x;
  torn_off.vsp = -5;
  torn_off.hsp = runner.hsp;
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  destroy(*this);
}
