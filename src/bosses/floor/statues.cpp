// The statues that the painter has made of himself

#include "bosses/floor/dizirozad.h"
#include "bosses/floor/studio.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_pepper_marblespot)
DEFINE_KIND(obj_pepper_marbleblock)

void chip_off(const Instance& marble, int pieces, double spread) {
  for (int i = 0; i < pieces; ++i) {
    // The looks draw from chance_of_looks, while the choice of a statue below draws from chance.
    // Keep the two apart, so that a change in the number of chips does not shift the draws from
    // chance.
    const double dx = chance_of_looks.real(-spread, spread), dy = chance_of_looks.real(-spread, spread);
    auto& piece = create_debris(marble.x + dx, marble.y + dy, spr_marble_debris);
    piece.hsp = chance_of_looks.real(-5, 5);
    piece.vsp = chance_of_looks.real(-10, 5);
  }
}

// ---- A statue comes down -----------------------------------------------------------------------

void obj_pepper_marblespot::step() {
  const auto* boss = first<obj_dizirozad>();
  // The spot compares the boss's lost hits with its own number, and `created` lets it send one
  // statue in its life.
  if (created || !boss || boss->wastedhits != number) return;
  created = true;
  // The statue of an earlier spot goes first, before the new one is made.
  destroy_all<obj_pepper_marbleblock>();
  // It starts above the room's upper edge and falls through scr_collide() in its own step().
  auto& statue = make<obj_pepper_marbleblock>(x, -85);
  statue.scale_x = scale_x;
  statue.number = number;
}

obj_pepper_marbleblock::obj_pepper_marbleblock() {
  // The mask is the same for all three pictures, so the random choice in create() does not change
  // what the statue collides with.
  mask = spr_dizirozad_statues1;
  frame_speed = 0;
  depth = 50;
}
void obj_pepper_marbleblock::create() {
  sprite = chance.one_of({spr_dizirozad_statues1, spr_dizirozad_statues2, spr_dizirozad_statues3});
}

void obj_pepper_marbleblock::step() {
  // A trembling statue does not move otherwise, since tremble() sets x and y from the place where
  // it was struck.
  if (hitLag > 0) tremble();
  else scr_collide();
  if (!landed && stands()) land();
  // With maxhp 4, an hp of 2.5 gives floor(1.5) = 1, the same drawing as an hp of 3. A half blow
  // does not change the picture, and the second half does.
  frame = std::floor(maxhp - hp);  // a drawing for each piece that is gone
  if (hp <= 0 && grabID) destroy(*grabID);
  watch_painter();
}

void obj_pepper_marbleblock::land() {
  landed = true;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 5);
  // The marker lies 32 pixels in front of the statue. It exists from the landing on, so code that
  // uses grabID has to check it first.
  grabID = make<obj_grabmarker>(x + 32 * facing(), y);
  grabID->ID = this;
  grabID->offset = {32.0 * facing(), 0};
}

// ---- The player's blows ------------------------------------------------------------------------

static void puff_smoke(const obj_player& player) {
  for (int i = 0; i < 3; ++i) {
    const double dx = chance_of_looks.real(-32, 32), dy = chance_of_looks.real(-32, 32);
    auto& smoke = make<obj_parryeffect>(player.x + dx, player.y + dy);
    smoke.sprite = spr_deadjohnsmoke;
    smoke.frame_speed = 0.35;
  }
}

void obj_pepper_marbleblock::touch(obj_player& player) {
  const bool can_be_broken = landed && hp > 0, dashes = player.state == states::handstandjump;
  if (!can_be_broken || !dashes) return;
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  make<obj_bangeffect>(player.x + 25 * player.xscale, player.y);
  // This must be read before hp is lowered. In the later phase, hp 3 is whole, so the first blow
  // throws chips and leaves 2.5, and the second throws none and leaves 2. A half is exact in a
  // double, so the comparison holds.
  const bool is_cracked = hp != std::floor(hp);  // by the first of two blows, which has sent the chips flying
  if (!is_cracked) chip_off(*this, 4, 32);
  puff_smoke(player);
  player.scr_pummel();
  const auto* boss = first<obj_dizirozad>();
  const bool piece_takes_two_blows = boss && boss->phase > 1;
  hp -= piece_takes_two_blows ? 0.5 : 1;
  begin_to_tremble();
}

void obj_pepper_marbleblock::begin_to_tremble() {
  const bool still_trembles = hitLag > 0;
  // During the tremble x and y are up to 4 pixels off. Storing them as the new resting place would
  // let the statue creep away under quick blows.
  if (still_trembles) {
    x = hitX;
    y = hitY;
  } else {
    hitX = x;
    hitY = y;
  }
  hitLag = 10;
}

void obj_pepper_marbleblock::tremble() {
  --hitLag;
  x = hitX;
  y = hitY;
  // The last frame ends exactly on hitX and hitY, so scr_collide() goes on from the true place. A
  // hitLag of 10 gives 9 shaken frames and this one.
  if (hitLag == 0) return;
  x += chance_of_looks.whole(-4, 4);
  y += chance_of_looks.whole(-4, 4);
}

// ---- How a statue ends -------------------------------------------------------------------------

// A statue at which the painter stares breaks when he is struck. When he turns away otherwise, it stays.
void obj_pepper_marbleblock::watch_painter() {
  auto* boss = first<obj_dizirozad>();
  if (!contemplated || !boss) return;
  // This is asked before the states below, because being struck has to win over the states in
  // which the statue keeps waiting.
  if (boss->thrown || boss->state == states::phase1hurt) {
    destroy(*this);
  } else if (!boss->in(states::contemplate, states::hit, states::stun)) {
    // Both sides of the link are cut together, so the statue no longer follows the painter's state
    // and he no longer points at it.
    contemplated = false;
    boss->marbleblockID = nullptr;
  }
}

void obj_pepper_marbleblock::destroyed() {
  chip_off(*this, 8, 32);
  scr_sleep(5);
}
void obj_pepper_marbleblock::clean_up() {
  // The marker was made by land() and goes with its statue. One that is still falling has none.
  if (grabID) remove(*grabID);
}
