/*
 * Plays the fall of a tower by one clock, the tower's age in frames. The constants say when a
 * storey folds, when the dust rolls and when the watchers change their pose. The tower's step
 * throws out loose pieces at those moments, and its draw works out the folded stack from the age.
 * Watchers read the same age through their reference, while pieces live by a countdown of their
 * own.
 */
#include "story/films/fall.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_fallingtower)
DEFINE_KIND(obj_towerwatcher)
DEFINE_KIND(obj_towerpiece)

// From the lowest up: what flies out when it folds is what one has met there.
static const struct {
  double high;
  Sprite tenants[4];
} storeys[] = {
    {76, {spr_slimemove, spr_forknight_walk, spr_pizzagoblin_walk, spr_pepgoblin_walk}},
    {70, {spr_rancher_walk, spr_banditochicken_chase, spr_farmerbaddie_walk, spr_indiancheese_walk}},
    {66, {spr_treasureguy_walk, spr_ufolive, spr_swedishmonkey_walk, spr_noisey_walk}},
    {62, {spr_pizzice_walk, spr_robot_walk, spr_badrat_walk, spr_shrimp_walk}},
    {58, {spr_ghostknight_move, spr_soldier_walk, spr_patroller_walk, spr_tank_walk}}};
constexpr int storeys_all = std::size(storeys);

constexpr int shakes = 100, between = 62, folding = 16;  // frames
// The storeys start to fold at 100, 162, 224, 286 and 348; for the index after the last this gives
// 410, the moment from which the tower rests.
constexpr int folds_at(int storey) { return shakes + between * storey; }
constexpr int dust_rolls = folds_at(storeys_all) + 10, dust_settles = dust_rolls + 70, joy = dust_settles + 40;

static double folded(int storey, int age) {
  // Slow at first: halfway through the 16 frames the share is 0.5, but only 0.25 is folded. The
  // clamp gives 0 before and 1 after.
  const double share = std::clamp((age - folds_at(storey)) / double{folding}, 0.0, 1.0);
  return share * share;
}

// ---- The tower ---------------------------------------------------------------------------------

void obj_fallingtower::step() {
  ++age;
  // Age rises by one a step, so the equality holds once for each storey, at the end of its fold.
  for (int storey = 0; storey < storeys_all; ++storey)
    if (age == folds_at(storey) + folding) storey_folds(storey);
  if (age < dust_rolls || age >= dust_rolls + 45) return;
  const int side = age % 2 ? 1 : -1;  // it rolls to both, ever farther
  auto& cloud = make<obj_towerpiece>(x + side * (age - dust_rolls) * 9, y + chance_of_looks.whole(-60, 40));
  cloud.sprite = spr_towerending_dust, cloud.frame_speed = 0.15, cloud.depth = -9.5;
  cloud.frame = chance_of_looks.whole(0, 3), cloud.scale_x = side;
  cloud.hsp = side * chance_of_looks.real(1, 4), cloud.vsp = -1.5, cloud.weight = 0.01;
  // Counted back from a fixed moment, so that early and late clouds vanish at about the same time.
  cloud.lasts = dust_settles + chance_of_looks.whole(0, 30) - age;
}

void obj_fallingtower::storey_folds(int storey) {
  sound_event_one_shot("event:/sfx/pep/groundpound");
  for (int i = 0; i < 8; ++i) {
    auto& puff = make<obj_towerpiece>(x + chance_of_looks.whole(-150, 150), y - chance_of_looks.whole(0, 20));
    puff.sprite = spr_towerending_puff, puff.frame_speed = 0.2, puff.depth = -7.5;
    puff.hsp = sign(puff.x - x) * chance_of_looks.real(2, 7), puff.vsp = -2, puff.weight = 0, puff.lasts = 36;
  }
  for (int i = 0; i < 4; ++i) {
    const int side = i % 2 ? 1 : -1;
    auto& tenant = make<obj_towerpiece>(x + side * 90, y - 50);
    tenant.sprite = storeys[storey].tenants[i], tenant.depth = -7.5, tenant.scale_x = side;
    tenant.hsp = side * chance_of_looks.real(3, 9), tenant.vsp = -chance_of_looks.real(9, 15);
    tenant.turn = side * chance_of_looks.real(4, 12);
  }
}

void obj_fallingtower::draw() {
  const bool rests = age > folds_at(storeys_all);
  const double shaken = rests ? 0 : chance_of_looks.whole(-2, 2);
  if (age > dust_rolls + 30) draw::sprite(sprite, storeys_all + 1, x, y + 4);
  // A storey stands on what is left of those below: with the lowest folded by 0.25, the next one
  // starts 57 pixels up instead of 76.
  double at = y;
  for (int storey = 0; storey < storeys_all; ++storey) {
    const double gone = folded(storey, age);
    if (gone < 1)
      draw::sprite(sprite, storey, x + shaken, at, {.scale_x = 1 + 0.2 * gone, .scale_y = 1 - gone,
                                                    .angle = Wave(-1, 1, 1.3, storey * 20)});
    at -= storeys[storey].high * (1 - gone);
  }
  // Falls from 1 at frame 410 to 0 at frame 500, so the swing dies away; max keeps it from growing
  // again.
  const double spins = std::max(0.0, 1 - (age - folds_at(storeys_all)) / 90.0);  // like a coin on a counter
  draw::sprite(sprite, storeys_all, x + shaken, at, {.angle = rests ? spins * Wave(-14, 14, 0.3, 0) : 0});
}

// ---- Who looks on ------------------------------------------------------------------------------

void obj_towerwatcher::step() {
  if (!tower) return;
  const int age = tower->age;
  // For the first storey this holds from frame 112 to 129, around its landing at 116.
  const bool ducks = age > shakes && age < dust_settles && (age - shakes) % between >= folding - 4 &&
                     (age - shakes) % between < folding + 14;
  if (age >= dust_rolls + 40) dust = age < joy ? 0.7 : 0.35;
  // From joy on, pictures 2 and 3 take turns every 9 frames, shifted by x so that neighbours are
  // out of step. Before that the condition itself is the frame: 1 if it holds, else 0.
  frame = age >= joy ? 2 + (age + static_cast<int>(x) / 7) / 9 % 2 : ducks || (age >= dust_rolls && age < dust_settles);
}

void obj_towerwatcher::draw() {
  obj_introprop::draw();
  draw::sprite(sprite, frame, x, y, {.alpha = dust, .effect = draw::flat({104, 96, 112})});
}

void obj_towerpiece::step() {
  obj_introprop::step();
  vsp += weight;
  angle += turn;
  // Fades over the last 15 frames: a piece with 8 left drops to 7 and is drawn at about 0.47.
  alpha = std::min(--lasts / 15.0, 1.0);
  if (lasts <= 0) remove(*this);
}
