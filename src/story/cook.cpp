#include "story/cook.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/passages/fade.h"
#include "level/objects/rides/ride.h"
#include "level/objects/toys/delivery.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"
#include "story/step_making.h"

DEFINE_KIND(obj_vavevar)

// ---- The cook ----------------------------------------------------------------------------------

obj_vavevar::obj_vavevar() {
  sprite = spr_vavevar_idle;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

bool obj_vavevar::holds_out_pizza() const { return sprite == spr_vavevar_showpizza; }

void obj_vavevar::step() {
  if (holds_out_pizza() && at_last_frame()) frame = frames() - 1;
  const auto* player = nearest<obj_player>(x, y);
  if (state == waits && player && player->x != x) scale_x = sign(player->x - x);
  scr_collide();
}

void obj_vavevar::animation_end() {
  if (sprite != spr_vavevar_givepizza) return;
  show(spr_vavevar_point);
}

void obj_vavevar::touch(obj_player&) {
  if (!holds_out_pizza()) return;
  show(spr_vavevar_givepizza);
  begin_delivery();
  global.heattime = full_combotime;
}

void obj_vavevar::begin_delivery() {
  state = waits;
  global.showgnomelist = global.pizzadelivery = true;
  global.failcutscene = false;  // the player can be hurt again
  global.hp = delivery_health;
}

// Ends the scene, which would go along into the next room, and hold the player there without a cook.
void obj_vavevar::room_end() {
  if (!scene) return;
  destroy(*scene);
  release_actors();
}

// ---- What both scenes share --------------------------------------------------------------------

// A step that ends when `act` returns true, or at once if the cook or the player is missing.
template <class Act>
static cutscene_step at_the_oven(Act act) {
  return until([act](obj_cutscene_handler& runner) {
    auto* cook = first<obj_vavevar>();
    auto* player = first<obj_player1>();
    if (!cook || !player) return true;
    return act(runner, *cook, *player);
  });
}

static void take_places(obj_vavevar& cook, obj_player& player) {
  player.state = states::actor;
  cook.state = cook.acts;
  player.visible = true;
  player.frame_speed = cook.frame_speed = 0.35;
  player.alpha = player.xscale = 1;
  player.hsp = player.vsp = 0;
  cook.scale_x = -1;
}

// Ends the scenes that have come along from an earlier room.
static void end_older_scenes(const obj_cutscene_handler& runner) {
  for (auto& other : all<obj_cutscene_handler>())
    if (other.birth() < runner.birth()) destroy(other);
}

// Begins the scene once the player has come in, and returns whether it has begun. A player who comes in on another
// floor than the cook's gets no scene.
static bool begin_scene(obj_cutscene_handler& runner, obj_vavevar& cook, obj_player& player) {
  end_older_scenes(runner);
  const bool has_come_in = !exists<obj_fadeout>() && !player.is(traits::passing);
  if (!has_come_in) return false;
  const bool is_on_cooks_floor = std::abs(player.y - cook.y) <= 100;
  if (!is_on_cooks_floor) {
    destroy(runner);
    return false;
  }
  take_places(cook, player);
  return true;
}

// ---- The first pizza ---------------------------------------------------------------------------

// Waits until the player has arrived, on his feet.
static cutscene_step cutscene_vavevar_start() {
  return at_the_oven([](obj_cutscene_handler& runner, obj_vavevar& cook, obj_player& player) {
    if (player.state == states::hurt || !begin_scene(runner, cook, player)) return false;
    player.sprite = player.spr_idle;
    cook.sprite = global.failcutscene ? spr_vavevar_idle : spr_vavevar_makepizza;
    return true;
  });
}

// Waits until the player has admired the pizza.
static cutscene_step cutscene_vavevar_end() {
  return at_the_oven([](obj_cutscene_handler&, obj_vavevar& cook, obj_player& player) {
    if (player.state == states::actor) {
      if (!player.ended(spr_player_gnomepizza)) return false;
      set_free(player);
    }
    cook.begin_delivery();
    instance_create_unique<obj_gnome_checklist>(0, 0);
    return true;
  });
}

// ---- A lost pizza ------------------------------------------------------------------------------

static cutscene_step cutscene_vavevarfail_start() {
  return at_the_oven([](obj_cutscene_handler& runner, obj_vavevar& cook, obj_player& player) {
    if (!begin_scene(runner, cook, player)) return false;
    player.sprite = spr_player_gnomecutscene1;
    cook.sprite = spr_vavevar_idle;
    cook.x = std::max<double>(cook.x, player.x);  // to the right of the player, since he will charge to the left
    global.failcutscene = false;
    return true;
  });
}

static void lose_points(const obj_player& player) {
  make<obj_slapstar>(player.x - 20, player.y - 20);
  auto& loss = make<obj_smallnumber>(player.x - 20, player.y - 20);
  constexpr int price = 50;  // of each blow
  loss.number = concat("-", price);
  loss.negative = true;
  global.collect = std::max(global.collect - price, 0);
  if (global.collect == 0) return;
  for (int i = 0; i < 10; ++i) make<obj_pizzaloss>(player.x, player.y).sprite = some_topping();
}

// A thrashing, which costs points again and again: as soon as the star of the last blow is gone.
static cutscene_step cutscene_vavevarfail_end(int frames) {
  return at_the_oven([frames](obj_cutscene_handler& runner, obj_vavevar& cook, obj_player& player) {
    ++runner.timer;
    const bool over = runner.timer >= frames;
    cook.visible = over;  // until then the player's picture shows the thrashing
    cook.sprite = spr_vavevar_idle;
    player.sprite = spr_vavevar_pummel;
    player.xscale = over ? 1 : -1;
    if (!exists<obj_slapstar>()) lose_points(player);
    if (over) set_free(player);
    return over;
  });
}

// ---- The scenes --------------------------------------------------------------------------------

static cutscene_step cook_shows(Sprite look) { return cutscene_set_sprite(obj_vavevar::kind, look, 0.35, -1); }
static cutscene_step player_shows(Sprite look) { return cutscene_set_sprite(obj_player1::kind, look, 0.35, 1); }

static std::vector<cutscene_step> first_pizza(const obj_vavevar& cook) {
  return {cutscene_vavevar_start(),
          cutscene_wait(30),
          cook_shows(spr_vavevar_showpizza),
          cutscene_wait(10),
          cutscene_move_player(obj_player1::kind, cook.x - 48, 6, 16),
          player_shows(spr_player_gnomepizza),
          cook_shows(spr_vavevar_givepizza),
          cutscene_vavevar_end()};
}

// The cook points at the player, charges at him, and returns to his oven.
static std::vector<cutscene_step> lost_pizza(const obj_vavevar& cook) {
  const Kind &cooks = obj_vavevar::kind, &players = obj_player1::kind;
  return {cutscene_vavevarfail_start(),
          cutscene_wait(30),
          cook_shows(spr_vavevar_point),
          cutscene_wait(30),
          player_shows(spr_player_gnomecutscene3),
          cutscene_wait(20),
          player_shows(spr_player_gnomecutscene4),
          cutscene_set_hsp(cooks, -12),
          cutscene_check_collision(cooks, players),
          cutscene_set_hsp(cooks, 0),
          cutscene_vavevarfail_end(100),
          cutscene_move_actor(cooks, cook.start_x, cook.start_y, 0.05),
          cook_shows(spr_vavevar_showpizza)};
}

void obj_vavevar::greet() {
  if (global.failcutscene) {
    scene = do_dialog_cutscene(lost_pizza(*this));
  } else if (global.pizzasdelivered > 0) {
    sprite = spr_vavevar_showpizza;  // the player takes the next pizza by touching him
  } else {
    sprite = spr_vavevar_makepizza;
    scene = do_dialog_cutscene(first_pizza(*this));
  }
}

void meet_cook() {
  constexpr int customers = 5;
  const bool all_delivered = global.pizzasdelivered >= customers;
  if (global.pizzadelivery || all_delivered || global.panic) return;
  if (auto* cook = first<obj_vavevar>()) cook->greet();
}
