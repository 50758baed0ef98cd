#pragma once

#include "engine/world.h"

// Situations in the practice rooms that random keys hardly ever find. The player is put beside the first thing of this
// kind, which is made if there is none. He plays `keys` before the random ones begin.
struct Opening {
  const char *room, *kind;
  Point beside;      // from the thing to the player, in pixels. Found by trying
  const char* keys;  // "slap?knightpep" slaps until he is in that state (devtools/key_script.h)
  const char* form = nullptr;  // given to the player before all this
};
inline constexpr Opening openings[] = {
    {"knight", "obj_swordstone", {-40, 0}, "slap?knightpep"},
    {"knight", "obj_metalblock", {-420, -100}, "none?knightpepslopes none?knightpepbump", "knight"},
    {"box", "obj_boxcrusher", {0, 100}, "none?boxxedpep"},
    {"barrel", "obj_barrel", {0, -100}, "none?barrel"},
    {"barrel", "obj_barrelblock", {160, 60}, "right+attack?barrelclimbwall", "barrel"},
    {"hen", "obj_duva", {0, 0}, "none?duva"},
    {"hen", "obj_morthook", {-60, 0}, "right+slap?morthook", "hen"},
    {"rocket", "obj_rocket", {0, 0}, "none?rocket none*30 left+down?rocketslide"},
    {"dustbin", "obj_trash", {0, -60}, "none?trashjump"},
    {"balloon", "obj_balloongrabbable", {0, 0}, "none?balloon"},
    {"pepper", "obj_pizzapepper", {0, 0}, "none?jetpackjump"},
    {"firemouth", "obj_kentukykenny_projectile", {0, 0}, "none?firemouth"},
    {"cheese", "obj_cheeseball", {0, 0}, "none?cheeseball"},
    {"bombs", "obj_bombdelete", {-40, -20}, "slap?bombdelete"},
    {"bombs", "obj_bombexplosion", {0, -40}, "none?bombpepup"},
    {"bombs", "obj_bombexplosion", {40, 0}, "none?bombpepside"},
    {"bombs", "obj_pizzagoblinbomb", {-40, 0}, "slap?bombgrab"},
    {"steed", "obj_weeniemount", {-40, 0}, "slap?rideweenie"},
    {"car", "obj_motodude", {0, -150}, "none*4 down?motorcycle"},
    {"shotgun", "obj_shotgun", {-40, -20}, "slap?shotgun none?normal slap?shotgunshoot"},
    {"revolver", "obj_pistolpickup", {-40, -20}, "none?ground slap?animation"},
    {"suit", "obj_soundtrap", {16, -20}, "none?animatronic"},
    {"rider_cellar", "obj_pinballlauncher", {20, -46}, "none?ratmounttrickjump", "rider"},
    {"rider_cellar", "obj_grindrail", {64, -60}, "none?ratmountgrind", "rider"},
    {"rider_heights", "obj_ladder", {16, 100}, "up?ratmountladder", "rider"},
    {"rider_heights", "obj_ladder", {16, 100}, "up?ladder"},
    {"rider_heights", "obj_balloongrabbable", {0, 0}, "none?ratmountballoon", "rider"},
    {"golf", "obj_pizzaball", {-60, 0}, "slap?golf"},
    {"rides_a", "obj_taxi", {0, -20}, "up?taxi"},
    {"ghost", "obj_ghosthazard", {0, 0}, "none?ghost"},
    {"folk", "obj_stringycheese", {0, 0}, "none?stringfall"},
    {"foes_bee", "obj_bee", {0, 0}, "none?bee"},
};
