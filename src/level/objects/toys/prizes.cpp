#include "level/objects/toys/prizes.h"

#include "engine/draw.h"
#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/piece.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_freemilk)
DEFINE_KIND(obj_weaponmachine)
DEFINE_KIND(obj_pizzacoinindicator)
DEFINE_KIND(obj_flush)
DEFINE_KIND(obj_nuketerminal)
DEFINE_KIND(obj_asteroid)
DEFINE_KIND(obj_ufoexterior)
DEFINE_KIND(obj_alienbyebye)
DEFINE_KIND(obj_alienpickup)

// ---- Milk --------------------------------------------------------------------------------------

obj_freemilk::obj_freemilk() {
  sprite = spr_freemilk;
  frame_speed = 0.35;
  depth = 10;
}

void obj_freemilk::touch(obj_player& player) {
  if (!global.noisejetpack || playerid || player.beyond_reach()) return;
  playerid = player;
  player.state = states::actor;
  player.show(player.spr_firemouthend);
  player.frame_speed = 0.35;
  player.hsp = player.vsp = 0;
  player.landAnim = false;
  sound_event_one_shot_3d("event:/sfx/pep/cheesejump", player.x, player.y);
  sprite = spr_freemilksuprised;
  frame = 0;
}

void obj_freemilk::step() {
  if (playerid && playerid->state != states::actor) playerid.reset();
  if (!playerid) return;
  const bool burps = playerid->picture() >= 9;
  if (burps && global.noisejetpack) {
    global.noisejetpack = false;
    sound_event_one_shot_3d("event:/sfx/misc/cow", x, y);
  }
  if (!playerid->at_last_frame()) return;
  let_go(*playerid);
  playerid.reset();
  if (!global.saveroom.add(id())) return;
  global.collect += 1000;
  global.combotime = 60;
  make<obj_smallnumber>(x, y).number = "1000";
}

void obj_freemilk::animation_end() { sprite = spr_freemilk; }

// ---- The weapon machine ------------------------------------------------------------------------

obj_weaponmachine::obj_weaponmachine() {
  sprite = spr_weaponmachine;
  visible = true;
}

void obj_weaponmachine::room_start() {
  if (global.saveroom.holds(id())) return remove(*this);
  instance_create_unique<obj_pizzacoinindicator>(x, y);
}

// Looks one move ahead: once the player's head has hit the machine, he no longer rises.
static bool will_hit_from_below(const obj_player& player, const Instance& machine) {
  return player.vsp < 0 && player.box().top > machine.box().bottom &&
         player.overlaps(machine, player.x, player.y + player.vsp - 1);
}

void obj_weaponmachine::step() {
  constexpr int price = 4;
  const auto* player = first<obj_player1>();
  const bool runs = frame_speed > 0;
  if (runs || global.pizzacoin < price || !player || !will_hit_from_below(*player, *this)) return;
  global.pizzacoin -= price;
  frame_speed = 0.35;
}

void obj_weaponmachine::animation_end() {
  global.saveroom.add(id());
  remove(*this);
}

void obj_pizzacoinindicator::draw() {
  const auto* player = first<obj_player1>();
  if (!player || !exists<obj_weaponmachine>()) return;
  draw::sprite(spr_pizzacoin, frame_clock.frame() / 4 % spr_pizzacoin->frames, player->x - 18, player->y - 90);
  draw::pen.font = global.smallnumber_fnt.get();
  draw::pen.align_y = draw::Align::middle;
  draw::text(player->x + 4, player->y - 90, std::to_string(global.pizzacoin));
}

// ---- Cards -------------------------------------------------------------------------------------

namespace {
struct Suit {
  Sprite turning, face;
  int points;
};
}  // namespace
static const Suit suits[] = {{spr_flush_pizzatransition, spr_flush_pizza, 50},
                             {spr_flush_skulltransition, spr_flush_skull, 100},
                             {spr_flush_rattransition, spr_flush_rat, 150}};

obj_flush::obj_flush() {
  sprite = spr_flush_facedown;
  frame_speed = 0;
}

std::string obj_flush::complaint() const { return type < 0 || type > 2 ? "has none of the types 0 to 2" : ""; }

int obj_flush::points() const { return suits[type].points; }

void obj_flush::room_start() {
  if (global.baddieroom.holds(id())) remove(*this);
}

void obj_flush::touched_by(obj_player&) {
  if (state != face_down || !complaint().empty()) return;
  state = face_up;
  sprite = suits[type].turning;
  frame_speed = 0.35;
  scr_event_soundeffect(global.snd_cardflip, x, y);
  for (const auto& card : all<obj_flush>())
    if (card.trigger == trigger && card.state == face_down) return;
  pay_hand();
}

void obj_flush::animation_end() {
  sprite = suits[type].face;
  frame = frame_speed = 0;
}

void obj_flush::pay_hand() const {
  auto& payout = make<obj_flushcount>(x, y);
  payout.val = points();
  payout.spr = suits[type].face;
  for (auto& card : all<obj_flush>()) {
    if (card.trigger != trigger) continue;
    ++payout.count;
    create_particle(card.x, card.y, Puff::poof);
    global.baddieroom.add(card.id());
    remove(card);
  }
  if (!exists<SecretRoom>())
    notification_push(Notice::cards_turned, {current_room(), type, payout.count, payout.val});
}

// ---- Terminals and asteroids -------------------------------------------------------------------

obj_nuketerminal::obj_nuketerminal() {
  sprite = spr_nuketerminal;
  frame_speed = 0.1;
  depth = 1;
}
void obj_nuketerminal::add_touched_by() {
  add_touched_rows<obj_nuketerminal, obj_player, obj_bombexplosion, obj_shotgunbullet, obj_swordhitbox>();
}

void obj_nuketerminal::room_start() {
  if (global.saveroom.holds(id())) destroy(*this);
}

void obj_nuketerminal::destroyed() {
  scr_destroy_tiles(*this, "Tiles_1");
  if (!global.saveroom.add(id())) return;
  instance_create_unique<obj_wartimer>(x, y);
  first<obj_wartimer>()->addseconds += minutes * 60 + seconds;  // the timer rings as it adds them
  for (int piece = 0; piece < spr_warterminal_debris->frames; ++piece)
    create_debris(x + 32, y + 32, spr_warterminal_debris).frame = piece;
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  notification_push(Notice::block_broken, {current_room()});
}

obj_asteroid::obj_asteroid() { sprite = spr_asteroid; }

void obj_asteroid::touched_by(obj_player& player) {
  if (player.state == states::rocket) destroy(*this);
}

void obj_asteroid::destroyed() {
  global.saveroom.add(id());
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
  for (int i = 0; i < 2; ++i) sound_event_one_shot_3d("event:/sfx/misc/breakblock", x, y);
  pay_for_piece(100, {x, y}, 60);
  if (auto* camera = first<obj_camera>()) camera->healthshaketime = 30;
  shake(4, 4);
  notification_push(Notice::counted_block_broken, {own_kind()});
  for (int i = 0; i < 10; ++i) {
    const Point place = somewhere_near(*this, 100);
    auto& piece = create_debris(place.x, place.y, spr_asteroid_debris);
    piece.vsp = chance_of_looks.whole(-14, -6);
  }
}

// ---- Visitors ----------------------------------------------------------------------------------

obj_ufoexterior::obj_ufoexterior() {
  sprite = spr_ufoexterior;
  frame_speed = 0.35;
  depth = 10;
}

void obj_ufoexterior::room_start() {
  if (global.saveroom.holds(id())) remove(*this);
}

void obj_ufoexterior::step() {
  if (frames_ == 0) sound_event_one_shot_3d("event:/sfx/misc/ufo", x, y);
  ++frames_;
  y -= vsp;
  vsp += 0.25;
  if (frames_ % 3 == 0) create_blur_afterimage(x, y, sprite, frame, scale_x);
  if (y >= -400) return;
  make<obj_alienbyebye>(500, 154);  // a place on the sky's layer
  global.saveroom.add(id());
  global.escaperoom.add(id());
  remove(*this);
}

obj_alienbyebye::obj_alienbyebye() {
  sprite = spr_alienbyebye;
  frame_speed = 0.1;
  depth = 200;
}

void obj_alienbyebye::draw() {
  const Layer* sky = layer_named("Backgrounds_still1");
  draw::sprite(sprite, frame, x + (sky ? sky->x : view.x), y + (sky ? sky->y : view.y));
}

obj_alienpickup::obj_alienpickup() { sprite = spr_alienpickup; }

void obj_alienpickup::touched_by(obj_player&) {
  if (!content) return;
  global.saveroom.add(id());
  remove(*this);
  make(*content, x, y);
}
