// The parry: an attack on the player in the first frames of a taunt does not hurt him, but strikes the enemies near by.

#include "enemies/framework/baddie.h"
#include "frame/notifications.h"
#include "global.h"
#include "player/core/player.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_parryhitbox)

// ---- The area in which a taunt parries ---------------------------------------------------------

void obj_parryhitbox::create() { sprite = spr_parryhitbox; }

void obj_parryhitbox::step() {
  if (!player_id || !player_id->in(states::backbreaker, states::parry) || player_id->parrytimer <= 0)
    return destroy(*this);
  scale_x = player_id->xscale;
  x = player_id->x;
  y = player_id->y;
}

void scr_create_parryhitbox(obj_player& player) {
  player.parrytimer = 8;  // frames at the start of a taunt that parry
  if (player.parry_inst) destroy(*player.parry_inst);
  auto& hitbox = make<obj_parryhitbox>(player.x, player.y);
  hitbox.player_id = player;
  hitbox.scale_x = player.xscale;
  player.parry_inst = hitbox;
}

void count_down_parry(obj_player& player) {
  --player.parrytimer;
  if (player.parrytimer == 0 && player.parry_inst) destroy(*player.parry_inst);
}

// The way an attack flies, or the way it faces if it does not move: 1 is right, -1 is left.
static int direction_of(const Instance& attack) {
  const auto* flying = attack.is<Thing>() ? static_cast<const Thing*>(&attack) : nullptr;
  return flying && flying->hsp != 0 ? sign(flying->hsp) : sign(attack.scale_x);
}

// The player recoils. A lethal parry also strikes the enemies near by.
static void start_parry(obj_player& player, bool lethal) {
  if (player.state != states::parry) sound_event_one_shot_3d("event:/sfx/pep/parry", player.x, player.y);
  player.state = states::parry;
  player.show(player.isvavevar ? spr_player_ratmountspit
                               : chance.one_of({player.spr_parry1, player.spr_parry2, player.spr_parry3}));
  make<obj_parryeffect>(player.x, player.y).scale_x = player.xscale;
  player.flash = true;
  player.movespeed = 8;
  player.parry_lethal = lethal;
  player.parry_count = 8;
  player.parry_inst.reset();
}

void obj_parryhitbox::parry(const Instance& attack, Turn turn) {
  if (!player_id || collisioned || player_id->state == states::hurt) return;
  const int direction = direction_of(attack);
  const int side = sign(attack.x - player_id->x);
  if (turn == faces_it) player_id->xscale = side != 0 ? side : -direction;
  if (turn == goes_along) player_id->xscale = direction;
  if (turn == goes_against) player_id->xscale = -direction;
  collisioned = true;
  alarms[ends] = 3;  // frames in which the hitbox still sends things back
  start_parry(*player_id, lethal);
}

// ---- The player's part -------------------------------------------------------------------------

// The blow throws the enemy off in a straight line, the way the player faces.
static void throw_flat(const obj_player& player, obj_baddie& enemy) {
  enemy.be_struck(/*frames=*/5, /*frames_to_bang=*/1);
  enemy.set_holder(player);
  enemy.hithsp = 25 * player.xscale;
  enemy.hitvsp = 0;
  enemy.linethrown = true;
  enemy.stunned = 100;
  if (!enemy.takes_more_hits()) enemy.mach3destroy = true;  // it dies when the blow lets go of it
}

static void strike_back(obj_player& player, obj_baddie& enemy) {
  notification_push(Notice::enemy_parried, {enemy, enemy.own_kind(), current_room()});
  player.xscale = -enemy.facing();
  throw_flat(player, enemy);
  if (enemy.pays()) global.combotime = global.heattime = full_combotime;
  player.hsp = -6 * player.xscale;
  if (!player.grounded) player.vsp = -6;
}

// The fork of an enemy reaches far: once it was parried, the player strikes that enemy from any distance.
static bool reaches_enemy(const obj_player& player, const obj_baddie& enemy) {
  constexpr double reach = 84;  // pixels between the boxes
  return player.parryID == enemy || box_distance(player, enemy) <= reach;
}

static void strike_back_at_all(obj_player& player) {
  --player.parry_count;
  for (auto& enemy : all<obj_baddie>()) {
    const bool is_beaten_already = enemy.in(states::hit, states::grabbed, states::stun);
    if (enemy.parryable && !is_beaten_already && reaches_enemy(player, enemy)) strike_back(player, enemy);
  }
}

void obj_player::scr_player_parry() {
  const bool has_shown_last_picture = frame > frames() - 1;  // `at_last_frame` is true as soon as it begins to show
  if (has_shown_last_picture) state = tauntstoredisvavevar ? states::ratmount : states::normal;
  hsp = -xscale * movespeed;
  frame_speed = 0.5;
  movespeed = std::max(movespeed - 0.5, 0.0);
  if (parry_count > 0 && parry_lethal) strike_back_at_all(*this);
}
