#include "bosses/final/rush.h"

#include "bosses/copy/clones.h"
#include "bosses/copy/fakepep.h"
#include "bosses/copy/words.h"
#include "bosses/fight/controller.h"
#include "bosses/fight/defeat.h"
#include "bosses/final/backdrop.h"
#include "bosses/final/keeper.h"
#include "bosses/final/thunderdark.h"
#include "bosses/floor/deliveries.h"
#include "bosses/floor/dizirozad.h"
#include "bosses/floor/noise.h"
#include "bosses/floor/stunt_props.h"
#include "bosses/floor/vigilante.h"
#include "enemies/roster/chargers/noisey.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/heat_copies.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// Removes all things of these kinds, without the blasts and sounds that `destroy` would cause.
template <class... Kinds>
static void clear_away() {
  const auto clear = [](auto things) {
    for (auto& thing : things) remove(thing);
  };
  (clear(all<Kinds>()), ...);
}

static void show_hits_of(const Boss& boss, Sprite pip) {
  for (auto& fight : all<obj_bosscontroller>()) {
    fight.bossID = boss;
    fight.boss_hpsprite = pip;
  }
}

static void shoot_up(Boss& boss, double speed, Sprite look) {
  boss.state = states::zadivadazjump;
  boss.vsp = -speed;
  boss.use_collision = false;  // the boss comes up through the roof
  boss.show(look);
}

static constexpr int hits_of_guard = 4;

static void prepare(Boss& guard, Sprite pip) {
  if (guard.spotlightID) remove(*guard.spotlightID);
  guard.zadivadaz = true;  // see `Boss::in_rush`
  show_hits_of(guard, pip);
}

template <class Guard>
static Guard& send_up(Sprite look, Sprite pip) {
  auto& guard = make<Guard>(room_width() / 4, room_height() + 100);
  prepare(guard, pip);
  guard.leave_hits(hits_of_guard);
  shoot_up(guard, 18, look);
  return guard;
}

static void show_stormy_sky(const Boss& boss) {
  boss.set_backdrop("Backgrounds_2", sprite_named("bg_clockroof_storm"));
  boss.set_backdrop("Backgrounds_scroll2", sprite_named("bg_clockroof_scroll2"), 2);
  boss.set_backdrop("Backgrounds_scroll", sprite_named("bg_clockroof_scroll"), 1.5);
  layer("Backgrounds_zigzag1").visible = false;
  layer("Backgrounds_rain").visible = true;
  boss.flash_backdrop();
}

// The player already holds the painter. So he has one hit more than the other guards, and loses it at once.
static void bring_painter(obj_player1& player) {
  auto& painter = make<obj_dizirozad>(player.x, player.y);
  prepare(painter, spr_pip_dizirozad);
  painter.elitehit = hits_of_guard + 1;
  // `playerhit` counts the hits until the next health card. The painter's first frame adds one, because he has fewer
  // hits left than in his studio: -1 makes up for it.
  global.playerhit = -1;
  painter.state = states::grabbed;
  painter.grabbedby = 1;  // the first player
  painter.zoom(0.5);  // as close as the scene before has come
  show_stormy_sky(painter);
  painter.music_state(rush_music);
  player.state = states::normal;
  player.baddiegrabbedID = painter;
}

void begin_rush() {
  auto& player = *first<obj_player1>();
  make<obj_zadivadaz_whitefade>(0, 0);
  clear_away<obj_zadivadazTV_bg, obj_zadivadazTVspawner>();
  instance_create_unique<obj_zerodizaz_thunderdark>(0, 0);
  while (count<obj_heatafterimage>() < 3) make<obj_heatafterimage>(player.x, player.y);  // show the chef's fury
  instance_create_unique<obj_zadivadaz_blackfade>(0, 0);
  for (auto& fight : all<obj_bosscontroller>()) {
    fight.player_hp = fight.player_maxhp;
    constexpr int full_bar = 8;  // pips
    fight.boss_hp = fight.boss_prevhp = full_bar;
    fight.mood = Fight::furious;
  }
  bring_painter(player);
}

// The guards come in the order of their floors: painter, gunslinger, prankster, copy. After them comes the keeper.
void go_on_with_rush(const Boss& beaten) {
  if (exists<obj_bossplayerdeath>()) return;
  clear_away<ArenaHazard, obj_vigilantecow, obj_vigilantedynamite, obj_noisey, obj_noisebombboss, obj_noisehotairempty,
             obj_fakepepspawner, obj_fakepeptauntspawner>();
  if (beaten.is<obj_dizirozad>()) {
    instance_create_unique<obj_viginoiseyspawner>(0, 0);  // the gunslinger must be dazed by the rider
    send_up<obj_vigilanteboss>(spr_playerV_hurt, spr_pip_vigilante).destroyable = true;
  } else if (beaten.is<obj_vigilanteboss>()) {
    send_up<obj_noiseboss>(spr_playerN_jump, spr_pip_noise).cooldown = 0;
  } else if (beaten.is<obj_noiseboss>()) {
    auto& copy = send_up<obj_fakepepboss>(spr_fakevavazuz_jump, spr_pip_fakepep);
    copy.phase = 2;
    copy.hits = hits_of_guard;
  } else {
    beaten.music_state(last_music);
    clear_away<obj_viginoiseyspawner, obj_vavevargrabbable>();
    begin_last_round();
  }
}

void begin_last_round() {
  auto& keeper = make<obj_zerodizazboss_p3>(room_width() / 2, room_height() + 100);
  shoot_up(keeper, 26, spr_zadivadaz_intro3);
  show_hits_of(keeper, spr_pip_final);
}

void clear_for_blows() { clear_away<obj_vigilantecow, obj_vigilanteshot>(); }

// ---- Up through the roof -----------------------------------------------------------------------

// The picture that follows when that of the rise has ended
static void show_fall(obj_baddie& who) {
  static constexpr struct {
    Sprite rises, falls;
  } pictures[] = {{spr_playerV_jump, spr_playerV_fall},
                  {spr_lonevavevar_jumpstart, spr_lonevavevar_jump},
                  {spr_playerN_jump, spr_playerN_fall},
                  {spr_fakevavazuz_jump, spr_fakevavazuz_fall}};
  for (const auto& [rises, falls] : pictures)
    if (who.sprite == rises) return who.show(falls);
}

void rise_through_roof(obj_baddie& who) {
  who.hsp = 0;
  who.use_collision = who.vsp >= 0;
  if (!who.use_collision) {
    who.y += who.vsp;
    who.vsp += who.grav;
  } else if (who.stands()) {
    who.state = states::walk;
  }
  if (who.at_last_frame()) show_fall(who);
}
