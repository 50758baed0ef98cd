// Enemies and a boss of earlier editions, a row a kind.

#include "attic/bosses/hidden_copy.h"
#include "attic/bosses/loose_pieces.h"
#include "attic/bosses/satellite.h"
#include "attic/enemies/balls.h"
#include "attic/enemies/foes.h"
#include "enemies/roster/breeds.h"
#include "sprites.h"
#include "states.h"

const Breeds older_breeds = {
    {.kind = &obj_weenieOLD::kind,
     .looks = {.idlespr = spr_slimeidle, .walkspr = spr_slimemove, .stunfallspr = spr_cheeseslime_stun,
               .scaredspr = spr_cheeseslime_scared, .spr_dead = spr_cheeseslime_dead},
     .spr_palette = spr_cheeseslime_palette,
     .paletteselect = 1,
     .important = true},
    {.kind = &obj_clownmatoOLD::kind,
     .looks = {.idlespr = spr_clownmato_hop, .walkspr = spr_clownmato_hop, .stunfallspr = spr_clownmato_stun,
               .scaredspr = spr_clownmato_scared, .spr_dead = spr_clownmato_dead},
     .movespeed = 4,
     .keeps_speed_in_air = true},
    {.kind = &obj_sausagemanOLD::kind,
     .looks = {.idlespr = spr_sausageman_walk, .walkspr = spr_sausageman_walk, .stunfallspr = spr_sausageman_stun,
               .scaredspr = spr_sausageman_scared, .spr_dead = spr_sausageman_dead},
     .state = states::idle,
     .hp = 5,
     .spr_palette = spr_sausageman_palette,
     .never_scared = true,
     .no_contact_box = true},
    {.kind = &obj_weeniesquireOLD::kind,
     .weaknesses = {.groundpound = false, .shakestun = false, .parryable = false},
     .looks = {.idlespr = spr_weeniesquire_idle, .walkspr = spr_weeniesquire_idle, .stunfallspr = spr_weeniesquire_stun,
               .spr_dead = spr_weeniesquire_dead},
     .movespeed = 0,
     .faces = -1,
     .sight = {.width = 400, .height = 20, .plumb = true},
     .never_scared = true,
     .no_contact_box = true},
    {.kind = &obj_pizzaballOLDOLD::kind,
     .weaknesses = {.destroyable = false},
     .looks = {.idlespr = spr_pizzaball_idle1, .walkspr = spr_pizzaball_walk, .stunfallspr = spr_pizzaball_stun,
               .spr_dead = spr_pizzaball_roll},
     .never_scared = true},
    {.kind = &obj_fakepeplimb::kind,
     .looks = ONE_LOOK(spr_hidden_limb),
     .mask = spr_player_mask,
     .state = states::crouch,
     .faces = -1,
     .never_scared = true,
     .no_contact_box = true,
     .keeps_frame_speed = true,
     .ignores_taunts = true},
    {.kind = &obj_noisesatellite::kind,
     .looks = ONE_LOOK(spr_satellite_body),
     .state = states::stun,
     .never_scared = true,
     .no_contact_box = true,
     .ignores_taunts = true,
     .important = true},
    boss({.kind = &obj_pf_fakepep::kind,
          .weaknesses = {.stompable = false, .killbyenemy = false, .shakestun = false, .parryable = false},
          .looks = {.idlespr = spr_fakevavazuz_idle, .walkspr = spr_fakevavazuz_idle,
                    .stunfallspr = spr_fakevavazuz_vulnerable, .scaredspr = spr_fakevavazuz_idle,
                    .spr_dead = spr_fakevavazuz_stun},
          .mask = spr_player_mask,
          .faces = -1}),
};

const std::initializer_list<BossRow> older_boss_rows = {
    {.kind = &obj_pf_fakepep::kind,
     .hits = 4,
     .waits = spr_fakevavazuz_idle,
     .hops = spr_fakevavazuz_flicker,
     .zadivadaz = true},
};
