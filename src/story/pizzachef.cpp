/*
 * Runs the pizza deliveries from the chef's oven, and the taxi that fetches a player after a loss.
 * meet_pizza_chef() picks a scene or a plain offer, and the steps below it put chef and player
 * into their places and let the player go at the end. A delivery starts in begin_delivery(),
 * reached by touching the chef or at the end of the first scene. The taxi's steps and the oven are
 * linked by global.failcutscene: the taxi sets it, and the next meeting plays the scene of the
 * lost pizza.
 */
#include "story/pizzachef.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/passages/fade.h"
#include "level/objects/rides/ride.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(obj_vavevar)
DEFINE_KIND(obj_taxi_cutscene)

// A step that ends when `act` returns true, or at once if the pizza chef or the player is missing.
template <class Act>
static cutscene_step at_the_oven(Act act) {
  // The tests run from left to right, so `act` gets references only to a chef and a player who
  // exist.
  return [act](obj_cutscene_handler& runner) {
    auto* chef = first<obj_vavevar>();
    auto* player = first<obj_player1>();
    if (!chef || !player || act(runner, *chef, *player)) runner.cutscene_end_action();
  };
}

// ---- The pizza chef ----------------------------------------------------------------------------

static void begin_delivery(obj_vavevar& chef) {
  // Lets step() turn him to the player again, after a scene or an offer.
  chef.state = chef.waits;
  global.showgnomelist = global.pizzadelivery = true;
  global.failcutscene = false;
  global.hp = 8;
}

obj_vavevar::obj_vavevar() {
  sprite = spr_vavevar_idle;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_vavevar::step() {
  // Holds the last picture, so that the animation does not start over while he offers the pizza.
  if (sprite == spr_vavevar_showpizza && at_last_frame()) frame = frames() - 1;
  const auto* player = nearest<obj_player>(x, y);
  // Only while he waits, since a scene sets his side itself. At the same x he keeps the side he
  // has.
  if (state == waits && player && player->x != x) scale_x = sign(player->x - x);
  scr_collide();
}

void obj_vavevar::animation_end() {
  if (sprite == spr_vavevar_givepizza) {
    sprite = spr_vavevar_point;
    frame = 0;
  }
}

void obj_vavevar::touch(obj_player&) {
  // The change of sprite below also makes this test fail for a second touch, so one offer starts
  // one delivery.
  if (sprite != spr_vavevar_showpizza) return;
  sprite = spr_vavevar_givepizza;
  frame = 0;
  begin_delivery(*this);
  global.heattime = 60;
}

// Ends the scene, which would go along into the next room, and hold the player there without a pizza chef.
void obj_vavevar::room_end() {
  if (!scene) return;
  destroy(*scene);
  release_actors();
}

static cutscene_step chef_shows(Sprite look) { return cutscene_set_sprite(obj_vavevar::kind, look, 0.35, -1); }
static cutscene_step boy_shows(Sprite look) { return cutscene_set_sprite(obj_player1::kind, look, 0.35, 1); }

void meet_pizza_chef() {
  auto* chef = first<obj_vavevar>();
  constexpr int customers = 5;
  const bool all_delivered = global.pizzasdelivered >= customers;
  if (!chef || global.pizzadelivery || all_delivered || global.panic) return;
  const Kind &cook = obj_vavevar::kind, &boy = obj_player1::kind;
  // Tested before the count: after two deliveries and a loss, this scene plays and not the plain
  // offer.
  if (global.failcutscene) {
    // He charges left until he hits the player, pummels him, and goes back to where he started.
    // Only the last step shows a pizza, which lets touch() start the next delivery.
    chef->scene = do_dialog_cutscene(
        {cutscene_vavevarfail_start(), cutscene_wait(30), chef_shows(spr_vavevar_point), cutscene_wait(30),
         boy_shows(spr_player_gnomecutscene3), cutscene_wait(20), boy_shows(spr_player_gnomecutscene4),
         cutscene_set_hsp(cook, -12), cutscene_check_collision(cook, boy), cutscene_set_hsp(cook, 0),
         cutscene_vavevarfail_end(100), cutscene_move_actor(cook, chef->start_x, chef->start_y, 0.05),
         chef_shows(spr_vavevar_showpizza)});
  } else if (global.pizzasdelivered > 0) {
    // No scene is needed here, as touch() does the rest.
    chef->sprite = spr_vavevar_showpizza;
  } else {
    chef->sprite = spr_vavevar_makepizza;
    // Kept in `scene` so that room_end() can stop it. The player's place is worked out now, not
    // when the step runs: with the chef at 500 he walks to 452.
    chef->scene = do_dialog_cutscene(
        {cutscene_vavevar_start(), cutscene_wait(30), chef_shows(spr_vavevar_showpizza), cutscene_wait(10),
         cutscene_move_player(boy, chef->x - 48, 6, 16), boy_shows(spr_player_gnomepizza),
         chef_shows(spr_vavevar_givepizza), cutscene_vavevar_end()});
  }
}

// Puts the pizza chef and the player into their places. Returns false while the player is still coming in. Ends the
// scene if he has come in on another floor.
static bool take_places(obj_cutscene_handler& runner, obj_vavevar& chef, obj_player& player, Sprite pose) {
  // An older scene could still move the same two, so it goes before this one takes them.
  for (auto& other : all<obj_cutscene_handler>())
    if (other.birth() < runner.birth()) destroy(other);
  // Tried again on the next call, since the start step ends only on true.
  if (exists<obj_fadeout>() || player.is(traits::passing)) return false;
  if (std::abs(player.y - chef.y) > 100) {
    // Returning false keeps at_the_oven() from ending a step of the runner that was just
    // destroyed.
    destroy(runner);
    return false;
  }
  player.state = states::actor;
  // Stops step() from turning him while the scene plays.
  chef.state = chef.acts;
  player.sprite = pose;
  player.visible = true;
  player.frame_speed = chef.frame_speed = 0.35;
  player.alpha = player.xscale = 1;
  player.hsp = player.vsp = 0;
  chef.scale_x = -1;
  chef.sprite = global.failcutscene ? spr_vavevar_idle : spr_vavevar_makepizza;
  return true;
}

cutscene_step cutscene_vavevar_start() {
  return at_the_oven([](obj_cutscene_handler& runner, obj_vavevar& chef, obj_player& player) {
    // While the player is hurt, take_places() is not even called, so nothing is changed yet.
    return player.state != states::hurt && take_places(runner, chef, player, player.spr_idle);
  });
}

cutscene_step cutscene_vavevar_end() {
  return at_the_oven([](obj_cutscene_handler&, obj_vavevar& chef, obj_player& player) {
    // Waits for the animation only while the scene still holds the player. If something else has
    // changed his state, he is left alone, and the delivery begins at once.
    if (player.state == states::actor && !player.ended(spr_player_gnomepizza)) return false;
    if (player.state == states::actor) let_go(player);
    begin_delivery(chef);
    instance_create_unique<obj_gnome_checklist>(0, 0);
    return true;
  });
}

// ---- A lost pizza ------------------------------------------------------------------------------

cutscene_step cutscene_vavevarfail_start() {
  return at_the_oven([](obj_cutscene_handler& runner, obj_vavevar& chef, obj_player& player) {
    if (!take_places(runner, chef, player, spr_player_gnomecutscene1)) return false;
    chef.x = std::max<double>(chef.x, player.x);  // he charges to the left until he reaches the player
    chef.sprite = spr_vavevar_idle;
    global.failcutscene = false;
    return true;
  });
}

cutscene_step cutscene_vavevarfail_end(int frames) {
  return at_the_oven([frames](obj_cutscene_handler& runner, obj_vavevar& chef, obj_player& player) {
    const bool over = ++runner.timer >= frames;
    // Hidden until the last frame, because the player's sprite shows the pummelling meanwhile.
    chef.visible = over;
    chef.sprite = spr_vavevar_idle;
    player.sprite = spr_vavevar_pummel;
    player.xscale = over ? 1 : -1;
    // One loss for each star: when a star has gone and the beating still lasts, the next one costs
    // 50 points again.
    if (!exists<obj_slapstar>()) {
      make<obj_slapstar>(player.x - 20, player.y - 20);
      auto& loss = make<obj_smallnumber>(player.x - 20, player.y - 20);
      loss.number = "-50";
      loss.negative = true;
      // Never below zero: 120 points become 70, and 30 become 0, in which case no toppings fly.
      global.collect = std::max(global.collect - 50, 0);
      for (int i = 0; global.collect > 0 && i < 10; ++i)
        make<obj_pizzaloss>(player.x, player.y).sprite = some_topping();
    }
    if (over) let_go(player);
    return over;
  });
}

cutscene_step cutscene_taxi_start(Ref<obj_player> player) {
  return [=](obj_cutscene_handler& runner) {
    global.failcutscene = true;
    global.showgnomelist = false;
    player->state = states::actor;
    player->show(spr_player_outofpizza1);
    player->frame_speed = 0.35;
    player->vsp = -14;
    runner.cutscene_end_action();
  };
}

cutscene_step cutscene_taxi_end(Ref<obj_player> player, Room room) {
  return [=](obj_cutscene_handler& runner) {
    player->state = states::actor;
    // Waits for the landing, as cutscene_taxi_start() throws him up with a vsp of -14.
    if (!player->stands()) return;
    player->hsp = player->vsp = 0;
    // At 10 pixels a frame the taxi needs at most about 100 frames to reach a player who stands
    // still.
    auto& taxi = make<obj_taxi_cutscene>(player->x - 1000, player->y);
    taxi.targetplayer = player;
    taxi.targetRoom = room;
    global.failcutscene = true;
    runner.cutscene_end_action();
  };
}

obj_taxi_cutscene::obj_taxi_cutscene() {
  sprite = spr_taximove;
  frame_speed = 0.35;
  depth = -127;
}

void obj_taxi_cutscene::step() {
  if (!targetplayer) return remove(*this);
  x += 10;
  y = targetplayer->y;
  if (!pickedup && overlaps(*targetplayer)) {
    pickedup = true;
    take_aboard(*targetplayer, states::taxi);
    make<obj_genericpoofeffect>(x, y);
  }
  // Leaves only with the passenger aboard and out of view. The fade made below also stops this
  // part from running again in the next frames.
  if (!pickedup || !outside_view() || exists<obj_fadeout>()) return;
  // Everyone goes along, not only the passenger, so that all players arrive at the same door.
  for (auto& player : all<obj_player>()) {
    player.lastroom = current_room();
    player.targetRoom = targetRoom;
    player.targetDoor = targetDoor;
    player.frame = 0;
  }
  if (auto* camera = first<obj_camera>()) camera->chargecamera = 0;
  make<obj_fadeout>(x, y).roomreset = targetRoom == current_room();
}
