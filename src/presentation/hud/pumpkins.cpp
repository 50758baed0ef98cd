/*
 * Turns the pumpkins taken into a rank and draws it. The counter lives on from room to room while
 * the hunt lasts and works out its rank anew in each step, so a change of `counter` or of the laps
 * in `global` shows by itself. The other type reads that counter and keeps no count of its own.
 */
#include "presentation/hud/pumpkins.h"

#include "engine/draw.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/hud/hud.h"
#include "sprites.h"

DEFINE_KIND(obj_pumpkincounter)
DEFINE_KIND(obj_pumpkinrank)

void obj_pumpkincounter::create() {
  // As it outlives its room, another one may be there already; only the one that `first` finds
  // stays.
  if (first<obj_pumpkincounter>() != this) return destroy(*this);
  persistent = true;
  depth = -500;
}
void obj_pumpkincounter::room_start() {
  if (!room_facts().trick_or_treat) destroy(*this);
}

// The rank for the pumpkins of all laps: 0 to 4 by their number, and the best one for all of two laps or more.
static int pumpkin_rank(int in_this_lap) {
  constexpr int best_rank = 5, all_of_a_lap = obj_pumpkincounter::pumpkins_a_lap;
  const int finished_laps = global.laps;  // `lap_pumpkins` were taken in them
  const bool took_all_before = global.lap_pumpkins >= finished_laps * all_of_a_lap;
  const bool has_all_of_this_lap = in_this_lap >= all_of_a_lap;
  // With one lap finished, 10 in `lap_pumpkins` and 10 now give 5; 9 and 10 make 19, which gives
  // only 4.
  if (finished_laps >= 1 && took_all_before && has_all_of_this_lap) return best_rank;
  const int taken = global.lap_pumpkins + in_this_lap;
  int rank = 0;
  for (const int needed : {3, 6, 10, 15})
    if (taken >= needed) ++rank;
  return rank;
}

void obj_pumpkincounter::step() {
  const int before = rank;
  rank = pumpkin_rank(taken());
  if (rank != before) {
    if (hud_on()) play_rank_change(rank, before);
    rankscale = 3;
  }
  // It shrinks from 3 to 1 in ten steps.
  rankscale = Approach(rankscale, 1, 0.2);
}

void obj_pumpkincounter::draw_screen() {
  if (!hud_on()) return;
  const double x = 64, y = draw::height() - 60;
  draw::sprite(spr_pumpkincounter, 0, x, y);
  draw::sprite(spr_pumpkincounter_rank, rank, x + 106, y + 10, {.scale_x = rankscale, .scale_y = rankscale});
  draw::pen = {.font = global.moneyfont.get(), .align_x = draw::Align::centre, .align_y = draw::Align::middle};
  draw::text(x, y, std::to_string(counter));
}

void obj_pumpkinrank::step() {
  const auto* hunt = first<obj_pumpkincounter>();
  // Without a counter only the pumpkins of finished laps count.
  rank = pumpkin_rank(hunt ? hunt->taken() : 0);
}

void obj_pumpkinrank::draw_screen() {
  if (hud_on()) draw::sprite(spr_pumpkincounter_rank, rank, x, y);
}
