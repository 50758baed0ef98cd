// The rows of earlier bosses, and of their parts, in the tables of all enemies and of all bosses.

#include "attic/bosses/hidden_copy.h"
#include "attic/bosses/limbs.h"
#include "attic/bosses/satellite.h"
#include "enemies/roster/breeds.h"
#include "frame/added_rows.h"
#include "sprites.h"

static const AddedRows<Breed> breeds_of_earlier_bosses = {
    {.kind = &obj_fakepeplimb::kind,
     .looks = ONE_LOOK(spr_hidden_limb),
     .mask = spr_player_mask,
     .state = states::crouch,
     .faces = -1,
     .blow = {.lasts = {states::punch}},
     .never_scared = true,
     .keeps_frame_speed = true,
     .no_contact_box = true,
     .ignores_taunts = true},
    {.kind = &obj_noisesatellite::kind,
     .looks = ONE_LOOK(spr_satellite_body),
     .state = states::stun,
     .birds_above = 0,
     .never_scared = true,
     .no_contact_box = true,
     .ignores_taunts = true,
     .important = true},
    as_boss({.kind = &obj_pf_fakepep::kind,
             .weaknesses = {.killbyenemy = false, .shakestun = false},
             .looks = {.idlespr = spr_fakevavazuz_idle, .walkspr = spr_fakevavazuz_idle,
                       .stunfallspr = spr_fakevavazuz_vulnerable, .scaredspr = spr_fakevavazuz_idle,
                       .spr_dead = spr_fakevavazuz_stun},
             .mask = spr_player_mask,
             .faces = -1}),
};

static const AddedRows<BossRow> earlier_bosses = {
    {.kind = &obj_pf_fakepep::kind,
     .hits = 4,
     .waits = spr_fakevavazuz_idle,
     .hops = spr_fakevavazuz_flicker,
     .as_in_rush = true},  // a grab starts a series of blows, and after the last one the keeper of the clock comes
};
