/*
 * Sends players off at speed when they touch a spring, a dash pad or a kicking robot. Each `touch`
 * first decides whether the player qualifies, then sets his state, speed and direction, and shows
 * the launcher's own animation where it has one; `animation_end` puts the resting picture back.
 * `Launcher::step` lets those with `use_collision` move, ride belts and leave the room. The kick
 * is split into a test and an action that take any instance as the kicker, and the test has to
 * come first.
 */
#include "level/objects/movers/launchers.h"

#include "frame/room_facts.h"
#include "frame/solids.h"
#include "global.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/piece.h"
#include "player/core/effects.h"
#include "player/core/hurt.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(Launcher)
DEFINE_KIND(obj_superspring)
DEFINE_KIND(obj_sidesuperspring)
DEFINE_KIND(obj_dashpad)
DEFINE_KIND(obj_pinballlauncher)

void Launcher::step() {
  // Without collision a launcher stays where it is, and the belt and room checks are skipped too.
  if (!use_collision) return;
  scr_collide();
  // Comes after the move, so the belt's push counts in the next step's `scr_collide`.
  if (rides_belts()) scr_rail_phy(*this);
  if (has_left_room(*this)) remove(*this);
}

// ---- Springs -----------------------------------------------------------------------------------

struct SpringSkin {
  Sprite rests, throws;  // while it rests, and while it throws
};
// The skins are told apart by address, so `skin` must point at one of these and not at a copy.
static constexpr SpringSkin present{spr_superspring, spr_superspring_activate},
    bottle{spr_superspring_bottle, spr_superspring_bottleactivate},
    robot{spr_superspring_robot, spr_superspring_robotactivate};

obj_superspring::obj_superspring() {
  sprite = spr_superspring;
  frame_speed = 0.35;
}
void obj_superspring::create() {
  const std::string& family = room_facts().letters;  // the room's name without its number
  const bool is_factory = family == "industrial" || family == "industrialsecret";
  // The factory look wins over the direction: a spring that hangs upside down there is a robot,
  // and so makes no bubbles.
  if (is_factory) skin = &robot;
  else skin = scale_y < 0 ? &bottle : &present;
  sprite = skin->rests;
}
void obj_superspring::animation_end() { sprite = skin->rests; }
void obj_superspring::draw() {
  alpha = touching<obj_iceblock_breakable>() ? 0.5 : 1;
  draw_self();
}

// Shows that the player loses his form.
static void burst_form(const obj_player& player) {
  // Gives the six pieces the frames 0 to 5, so that each shows a different part.
  if (player.is(traits::knight) && player.state != states::knightpepbump)
    for (int piece = 0; piece < 6; ++piece) make<obj_knightdebris>(player.x, player.y).frame = piece;
  if (player.state == states::bombpep) make<obj_bombexplosion>(player.x, player.y);
}

static void start_super_jump(obj_player& player) {
  make<obj_bangeffect>(player.x, player.y - 20);
  player.sprite = player.spr_superspringplayer;
  player.state = states::Sjump;
  player.vsp = -10;
}

void obj_superspring::throw_down(obj_player& player) const {
  player.sprite = player.spr_rockethitwall;
  player.state = states::freefall;
  player.vsp = 10;
  if (skin != &bottle) return;
  for (int i = 0; i < 5; ++i) make<obj_bubbles>(x, y + 40);
  sound_event_one_shot_3d("event:/sfx/misc/bottlepop", player.x, player.y);
}

void obj_superspring::touch(obj_player& player) {
  // A player already in a super jump is left alone, or he would be launched anew on every frame of
  // contact.
  if (player.is(traits::out_of_play) || player.state == states::Sjump) return;
  // Must come before the throw, which overwrites the state that this reads.
  burst_form(player);
  player.x = x;
  if (scale_y > 0) start_super_jump(player);
  else throw_down(player);
  auto& lines = make<obj_speedlinesup>(player.x, player.y);
  lines.playerid = player;
  lines.scale_y = scale_y;
  // Has to be asked before `show` changes the picture. While the throwing animation still runs,
  // another throw makes no second sound.
  if (sprite != skin->throws) sound_event_one_shot_3d("event:/sfx/misc/superspring", player.x, player.y);
  show(skin->throws);
}

obj_sidesuperspring::obj_sidesuperspring() {
  sprite = spr_sidesuperspring;
  frame_speed = 0.35;
}

void obj_sidesuperspring::bounce() { show(spr_sidesuperspring_bounce); }

void obj_sidesuperspring::touch(obj_player& player) {
  // Only fast movements are turned round; in any other state the player passes without effect.
  const bool races = player.in(states::mach2, states::mach3, states::machroll, states::tumble, states::grind,
                               states::slipnslide, states::knightpepslopes, states::bombpepside, states::cheeseball,
                               states::rocket, states::motorcycle);
  if (!races) return;
  player.xscale = sign(scale_x);  // sends him the way the spring faces
  bounce();
}

void obj_sidesuperspring::animation_end() { sprite = spr_sidesuperspring; }

// ---- Dash pads ---------------------------------------------------------------------------------

static constexpr double dash_speed = 14;  // pixels a frame
static constexpr double dash_gain = 0.5;  // for a player who is faster already

obj_dashpad::obj_dashpad() {
  sprite = spr_dashpad;
  frame_speed = 0.5;
  use_collision = true;
}

void obj_dashpad::step() {
  Launcher::step();
  if (buffer > 0) --buffer;
  // A pad switched off by a thrown-back rider works again once the player no longer touches it.
  if (!touching<obj_player1>()) is_off = false;
}

bool obj_dashpad::is_ready_for(const obj_player& player) const {
  // The countdown keeps one pass over the pad from adding speed on each frame of contact.
  if (buffer > 0 || is_off || player.is(traits::out_of_play | traits::ghostly)) return false;
  if (player.isvavevar) return player.gusdashpadbuffer <= 0;  // the last pad no longer drives the rider
  // A pad with any picture but the plain one serves boxed players, and the plain one serves those
  // on foot. Riders have returned above and can use both.
  const bool is_for_boxes = sprite != spr_dashpad;
  return player.boxxed == is_for_boxes;
}

static void dash_on_foot(obj_player& player) {
  const Sprite runs = player.character == "N" ? player.spr_crazyrun : player.spr_dashpadmach;
  if (player.sprite != runs) player.show(runs);
  scr_event_soundeffect(player.snd_dashpad, player.x, player.y);
  player.state = states::mach3;
  // A speed of 12 becomes 14, while 16 becomes 16.5, so a pad never slows a runner down.
  player.movespeed = player.movespeed < dash_speed ? dash_speed : player.movespeed + dash_gain;
  player.hsp = player.xscale * player.movespeed;
}

// The speed of a player in his box has a sign.
static void dash_in_box(obj_player& player) {
  scr_event_soundeffect(global.snd_ventilator, player.x, player.y);
  player.boxxeddash = true;
  player.boxxeddashbuffer = 40;
  // Compares the size of the speed and then applies the sign of his direction: facing left, -10
  // becomes -14 and -15 becomes -15.5.
  if (std::abs(player.movespeed) < dash_speed) player.movespeed = dash_speed * player.xscale;
  else player.movespeed += dash_gain * player.xscale;
  player.sprite = player.spr_boxxedpepwalk;
  player.state = states::boxxedpep;
}

static void dash_as_rider(obj_player& player) {
  constexpr int frames_driven = 25;
  sound_event_one_shot_3d("event:/sfx/misc/dashpad", player.x, player.y);
  make<obj_crazyrunothereffect>(player.x, player.y).scale_x = player.xscale;
  make<obj_superdashcloud>(player.x, player.y).scale_x = player.xscale;
  player.state = states::ratmount;
  player.ratmount_movespeed = dash_speed;
  // Unlike the other two dashes, this adds nothing for a rider who is already at 14 or more.
  if (std::abs(player.movespeed) < dash_speed) player.movespeed = dash_speed * player.xscale;
  player.vavevardash = true;
  // Until this has run out, `is_ready_for` refuses him at every pad, not only at this one.
  player.gusdashpadbuffer = frames_driven;
}

void obj_dashpad::touch(obj_player& player) {
  const bool was_thrown_back = player.isvavevar && player.state == states::bump;
  // Set before the readiness test, so that a rider in `bump` is refused now and stays refused
  // until he has left the pad.
  if (was_thrown_back) is_off = true;
  if (!is_ready_for(player)) return;

  buffer = 30;
  const bool on_foot = !player.isvavevar && !player.boxxed;
  if (on_foot && player.state != states::trashroll) throw_off_costume(player);
  constexpr int above_pad = 14;  // pixels at which he runs off
  // A player who also touches a spring keeps his height.
  if (!player.touching<obj_superspring>()) player.y = y - above_pad;
  player.vsp = 0;
  // Must precede the dash functions, which multiply his speed by `xscale`.
  player.xscale = player.dir = sign(scale_x);
  create_particle(player.x, player.y, Puff::dash);
  if (on_foot) dash_on_foot(player);
  else if (player.isvavevar) dash_as_rider(player);
  else dash_in_box(player);
}

// ---- The kicking robot -------------------------------------------------------------------------

obj_pinballlauncher::obj_pinballlauncher() {
  sprite = spr_goblinbot;
  frame_speed = 0.35;
}
void obj_pinballlauncher::animation_end() { sprite = spr_goblinbot; }

void obj_pinballlauncher::touch(obj_player& player) {
  if (!can_be_kicked(player, *this)) return;
  kick_into_tumble(player, *this);
  show(spr_goblinbot_kick);
}

bool can_be_kicked(const obj_player& player, const Instance& kicker) {
  if (player.is(traits::out_of_play) || player.state == states::backbreaker) return false;
  // A kick turns him the kicker's way, so the same robot does not kick him again while he tumbles
  // off; one that faces the other way can.
  if (player.state == states::tumble) return player.facing() != sign(kicker.scale_x);
  // The hand gives this state and picture to an unboxed player who was not running when caught.
  const bool hangs_from_a_hand = player.state == states::bump && player.sprite == spr_player_catched;
  return player.scr_transformationcheck() && !hangs_from_a_hand;
}

// Moves the player out of a wall, first sideways and then up.
static void push_out_of_wall(obj_player& player, int direction) {
  constexpr int farthest = 46;  // pixels, each time
  // Tests before each pixel, so a player who is already free is not moved. If 46 pixels sideways
  // do not free him, he keeps that shift and is then raised from there.
  for (int i = 0; i < farthest && player.scr_solid(player.x, player.y); ++i) player.x += direction;
  for (int i = 0; i < farthest && player.scr_solid(player.x, player.y); ++i) --player.y;
}

void kick_into_tumble(obj_player& player, const Instance& kicker) {
  const int direction = sign(kicker.scale_x);
  sound_event_one_shot_3d("event:/sfx/misc/pepbotkick", player.x, player.y);
  player.state = states::tumble;
  player.sprite = player.spr_tumble;
  // Set before the wall tests below, so that they are made with the low shape in which he tumbles.
  player.mask = spr_crouchmask;
  player.xscale = direction;
  player.movespeed = 8;
  player.vsp = 0;

  // Starts every kick from the same point, 45 pixels above the kicker's origin, wherever he
  // touched it. That point may lie in a wall, hence the push at the end.
  player.x = kicker.x;
  player.y = kicker.y - 45;
  if (player.touching<obj_platform>()) --player.y;
  push_out_of_wall(player, direction);
}
