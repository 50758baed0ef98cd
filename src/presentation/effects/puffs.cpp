#include "presentation/effects/puffs.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(Puffs)

struct PuffKind {
  Puff name;
  Sprite sprite;
  double speed = 0.5;  // frames of its animation in a frame of the game
  double depth = 0;
};
static constexpr PuffKind puff_kinds[] = {  // in the order of `Puff`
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
static_assert(std::size(puff_kinds) == puff_count);
static_assert(std::ranges::is_sorted(puff_kinds, {}, &PuffKind::name));

void Puffs::create() {
  persistent = true;
  scales.fill({1, 1});
}

void Puffs::begin_step() {
  for (Live& puff : puffs) puff.frame += puff.kind->speed;
  std::erase_if(puffs, [](const Live& puff) { return reached(puff.frame, puff.kind->sprite->frames); });
}

void Puffs::draw() {
  for (const Live& puff : puffs)
    draw::sprite(puff.kind->sprite, puff.frame, puff.x, puff.y, {.scale_x = puff.scale_x, .scale_y = puff.scale_y});
}

void create_particle(double x, double y, Puff kind, double radius) {
  auto* puffs = first<Puffs>();
  if (!puffs) return;
  if (radius > 0) {
    x += chance_of_looks.real(-radius, radius);
    y += chance_of_looks.real(-radius, radius);
  }
  const auto row = static_cast<std::size_t>(kind);
  const Point scale = puffs->scales[row];
  puffs->puffs.push_back({x, y, &puff_kinds[row], scale.x, scale.y});
  puffs->depth = puff_kinds[row].depth;  // of all puffs, see puffs.h
}
void particle_set_scale(Puff kind, double xscale, double yscale) {
  if (auto* puffs = first<Puffs>()) puffs->scales[static_cast<std::size_t>(kind)] = {xscale, yscale};
}
