#include "sprites.h"
#include "tests/bosses/manners.h"

const Manners prankster = {
    .harms = {{.picture = spr_playerN_spin, .wider = 20},
              {.picture = spr_playerN_mach1, .wider = 10}, {.picture = spr_playerN_mach, .wider = 10},
              {spr_playerN_machslideboost}, {spr_playerN_machslidestart}, {spr_playerN_machslideend},
              {spr_playerN_noisebombkick}, {spr_playerN_secondjump1}, {spr_playerN_secondjump2},
              {spr_playerN_walljumpstart}, {spr_playerN_walljumpend}, {spr_loose_board},
              {spr_playerN_jetpackboost}, {spr_playerN_jetpackslide}, {spr_playerN_noisebombspinjump},
              {spr_playerN_pogobounce}, {spr_playerN_pogofall},
              {.picture = spr_playerN_bodyslamstart, .vsp = 14, .wider = 10}, {spr_playerN_bodyslam},
              {.picture = spr_playerN_noisebomb, .wider = 30}, {.picture = spr_playerN_noisebombflash, .wider = 40},
              {.picture = spr_playerN_noisebombland, .wider = 30}, {.picture = spr_playerN_noisebombhitwall, .wider = 30},
              {spr_bombexplosion}, {spr_floor_blast}, {spr_noisey_walk}},
};
