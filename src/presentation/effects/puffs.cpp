// The puffs of `create_particle`: how each kind looks, and the instance that draws them.

#include <algorithm>
#include <array>
#include <vector>

#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// Live puffs point at their row instead of copying it, which holds because the table is static and
// constant.
struct PuffLook {
  Puff name;
  Sprite sprite;
  double speed = 0.5;  // frames of its animation in a frame of the game
  double depth = 0;
};
static constexpr PuffLook puff_looks[] = {  // in the order of `Puff`
    {.name = Puff::step, .sprite = spr_particle_step, .depth = -4},
    {.name = Puff::grab, .sprite = spr_particle_dash, .depth = -99},
    {.name = Puff::formjump, .sprite = spr_particle_formjump},
    {.name = Puff::jumpcloud, .sprite = spr_particle_jumpcloud},
    {.name = Puff::dash, .sprite = spr_particle_startdust, .speed = 0.35},
    {.name = Puff::pop, .sprite = spr_particle_pop},
    {.name = Puff::explosion, .sprite = spr_particle_explosion},
    {.name = Puff::impact, .sprite = spr_particle_impact},
    {.name = Puff::poof, .sprite = spr_particle_poof, .speed = 0.35},
    {.name = Puff::keysparkle, .sprite = spr_particle_keysparkle, .speed = 0.35},
    {.name = Puff::teleport, .sprite = spr_particle_teleport},
    {.name = Puff::landing, .sprite = spr_particle_landing},
    {.name = Puff::deflate, .sprite = spr_particle_deflate, .speed = 0.7},
    {.name = Puff::groundpound, .sprite = spr_particle_groundpound, .speed = 0.35},
    {.name = Puff::bubblepop, .sprite = spr_particle_bubblepop, .speed = 0.35},
};
// `create_particle` uses the kind as an index into the table, so a new kind needs its row at the
// same place as in `Puff`.
static_assert(std::size(puff_looks) == puff_count);
static_assert(std::ranges::is_sorted(puff_looks, {}, &PuffLook::name));

// All puffs. One instance draws them, and therefore at one depth: that of the newest puff.
struct Puffs : Instance {
  KIND(Puffs, Instance)
  struct Live {
    Point at, scale;
    const PuffLook* look;
    double frame = 0;
  };
  std::vector<Live> puffs;
  // A puff copies its scale when it is made, so a later change leaves the puffs already there
  // alone. Unlike them, the scales outlast the end of a room.
  std::array<Point, puff_count> scales;  // of the next puff of each kind

  // A kind whose scale was never set is drawn at the size of its picture.
  Puffs() { scales.fill({1, 1}); }
  void create() override { persistent = true; }
  void begin_step() override;
  void room_end() override { puffs.clear(); }
  void draw() override;
};
DEFINE_KIND(Puffs)

void Puffs::begin_step() {
  // At a speed of 0.5 a puff needs two frames of the game for one of its animation. Ageing comes
  // first, so that a puff that has run out is gone before the next drawing.
  for (Live& puff : puffs) puff.frame += puff.look->speed;
  std::erase_if(puffs, [](const Live& puff) { return reached(puff.frame, puff.look->sprite->frames); });
}

void Puffs::draw() {
  // New puffs are added at the end, so they cover older ones.
  for (const Live& puff : puffs)
    draw::sprite(puff.look->sprite, puff.frame, puff.at.x, puff.at.y, {puff.scale.x, puff.scale.y});
}

void make_puffs() { make<Puffs>(); }

void create_particle(double x, double y, Puff kind, double radius) {
  auto* layer = first<Puffs>();
  // Before `make_puffs` has run, the call does nothing.
  if (!layer) return;
  if (radius > 0) {
    // Each axis gets its own offset: with a radius of 10, an x of 100 lands between 90 and 110,
    // and the possible places fill a square.
    x += chance_of_looks.real(-radius, radius);
    y += chance_of_looks.real(-radius, radius);
  }
  const auto row = static_cast<std::size_t>(kind);
  layer->puffs.push_back({{x, y}, layer->scales[row], &puff_looks[row]});
  // This moves the older puffs as well: a `grab` takes them all to -99, and the next `step` to -4.
  layer->depth = puff_looks[row].depth;
}
void particle_set_scale(Puff kind, double xscale, double yscale) {
  if (auto* layer = first<Puffs>()) layer->scales[static_cast<std::size_t>(kind)] = {xscale, yscale};
}
