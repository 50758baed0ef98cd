// The older revolver (`shoot`), which fires only in the air, in a short dash.

#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/guns.h"
#include "player/moveset/kicked_bomb.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "sprites.h"

void fire_older_revolver(obj_player& player) {
  player.state = states::handstandjump;  // also the state of a grab dash
  player.flash = true;
  player.show(player.spr_pistolshot);
  player.movespeed = 5;
  shake(3, 3);
  scr_create_parryhitbox(player);  // an attack that hits the player in this very frame is parried
  if (player.isvavazuz) {
    auto& bullet = make<obj_shotgunbullet>(player.x + 20 * player.xscale, player.y);
    bullet.sprite = spr_vavazuzbullet;
    bullet.pistol = true;
    bullet.scale_x = player.xscale;
  } else {  // the prankster
    make<obj_playerbomb>(player.x, player.y).scale_x = player.xscale;
  }
}
