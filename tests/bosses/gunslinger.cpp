#include "bosses/floor/vigilante.h"
#include "global.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

// He fetches the revolver, shoots from afar, and draws when the second sign is there.
static void outdraw(Fighter& chef) {
  const auto* enemy = first<obj_vigilanteboss>();
  if (!enemy) return;
  if (enemy->signspr == spr_duel_shoot && enemy->signy > -80) {
    chef.stage.tap(Key::slap);
  } else if (!global.pistol) {
    const Instance* box = chef.sees(spr_pistolpickup);
    if (!box) return;
    chef.wants = box->x;
    if (std::abs(box->x - chef.stage.player().x) < 90 && chef.frames % 20 == 0) chef.stage.tap(Key::slap);
  } else if (enemy->state != states::duel) {
    chef.shoot_at(*enemy);
  }
}

const Manners gunslinger = {
    .harms = {{.picture = spr_playerV_mach1, .wider = 10}, {.picture = spr_playerV_bootsmove, .wider = 10},
              {spr_playerV_divekickstart}, {spr_playerV_divekick},
              {.picture = spr_vigilante_flamethrowerintro, .ahead = 190}, {.picture = spr_vigilante_flamethrower, .ahead = 190},
              {spr_revolver_shot}, {spr_rapid_bullet}, {spr_cowbounce}, {spr_cowidle}, {spr_johnecheese}, {spr_crate},
              {.picture = spr_dynamite, .wider = 40}, {spr_dynamiteexplosion}, {spr_bombexplosion},
              {.picture = spr_bossrocket, .wider = 60}},
    .thinks = outdraw,
};
