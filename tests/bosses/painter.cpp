/*
 * Describes the painter to the bot of fighter.h: a table of the pictures that hurt and the statues
 * to break, plus a hook, entered as `thinks`, that decides whether the bot may dash. The roof
 * fight uses the same table, so changes here reach it too.
 */
#include "bosses/fight/boss.h"
#include "sprites.h"
#include "tests/bosses/fighter.h"

// Breaking a statue throws the player back, perhaps into the painter's charge: leave statues alone while he charges.
static void leave_statues_while_he_charges(Fighter& bot) {
  // These four pictures also stand in `harms` below; keep both lists in step.
  const bool charges = bot.sees(spr_dizirozad_shoulderstart) || bot.sees(spr_dizirozad_shoulderloop) ||
                       bot.sees(spr_dizirozad_shoulderturn) || bot.sees(spr_dizirozad_shoulderturnloop);
  // Without prey this is false, so the bot may dash.
  const bool at_statue = bot.prey() && !bot.prey()->is<Boss>();
  // Set either way, so that the ban ends with the charge or when the prey changes.
  bot.may_dash = !(charges && at_statue);
}

const Manners against::painter = {
    .harms = {{.picture = spr_dizirozad_shoulderstart, .hsp = 8},
              {.picture = spr_dizirozad_shoulderloop},
              {.picture = spr_dizirozad_shoulderturn},
              {.picture = spr_dizirozad_shoulderturnloop},
              {.picture = spr_dizirozad_groundpoundstart, .vsp = 12, .wider = 20},
              {.picture = spr_dizirozad_groundpound},
              {.picture = spr_sliding_knight},
              {.picture = spr_sliding_knight_wait},
              {.picture = spr_dizirozad_bowlingball1, .vsp = 9, .wider = 8, .any_time = true},
              {.picture = spr_dizirozad_bowlingball2, .vsp = 9, .wider = 8, .any_time = true},
              {.picture = spr_dizirozad_bowlingball3, .vsp = 9, .wider = 8, .any_time = true},
              {.picture = spr_dizirozad_artdude1},
              {.picture = spr_dizirozad_artdude2},
              {.picture = spr_dizirozad_artdude3}},
    .breaks = {spr_dizirozad_statues1, spr_dizirozad_statues2, spr_dizirozad_statues3},
    .parries_at = 4,
    .thinks = leave_statues_while_he_charges,
};
