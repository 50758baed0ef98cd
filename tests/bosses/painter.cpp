#include "bosses/floor/boss.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

// A statue throws back who breaks it: into the charge, if there is one.
static void leave_statues_while_he_charges(Fighter& chef) {
  const bool charges = chef.sees(spr_dizirozad_shoulderstart) || chef.sees(spr_dizirozad_shoulderloop) ||
                       chef.sees(spr_dizirozad_shoulderturn) || chef.sees(spr_dizirozad_shoulderturnloop);
  chef.dares = !charges || !chef.prey() || chef.prey()->is<Boss>();
}

const Manners painter = {
    .harms = {{.picture = spr_dizirozad_shoulderstart, .hsp = 8}, {spr_dizirozad_shoulderloop},
              {spr_dizirozad_shoulderturn}, {spr_dizirozad_shoulderturnloop},
              {.picture = spr_dizirozad_groundpoundstart, .vsp = 12, .wider = 20}, {spr_dizirozad_groundpound},
              {spr_sliding_knight}, {spr_sliding_knight_wait},
              {.picture = spr_dizirozad_bowlingball1, .vsp = 9, .wider = 8, .any_time = true},
              {.picture = spr_dizirozad_bowlingball2, .vsp = 9, .wider = 8, .any_time = true},
              {.picture = spr_dizirozad_bowlingball3, .vsp = 9, .wider = 8, .any_time = true},
              {spr_dizirozad_artdude1}, {spr_dizirozad_artdude2}, {spr_dizirozad_artdude3}},
    .breaks = {spr_dizirozad_statues1, spr_dizirozad_statues2, spr_dizirozad_statues3},
    .parries_at = 4,
    .thinks = leave_statues_while_he_charges,
};
