#include "level/objects/toys/stringycheese.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "level/cycle/finds/pickup.h"
#include "player/core/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_stringycheese)

obj_stringycheese::obj_stringycheese() {
  sprite = spr_mrpinch_body;
  frame_speed = 0.35;
  depth = -8;
}

void obj_stringycheese::create() {
  drawhandx = handx = x;
  drawhandy = handy = y;
}

void obj_stringycheese::step() {
  if (state == reaches) reach();
  else if (state == rests) rest();
  else if (playerid && !playerid->beyond_reach()) carry(*playerid);
  else release();
}

// ---- Reaching and grabbing ---------------------------------------------------------------------

// A stretched arm only turns towards the player.
Point obj_stringycheese::reachable_place(const obj_player& player) const {
  const double away = distance(*this, player);
  const bool is_stretched = distance_between_points(x, y, handx, handy) >= maxhandlen - 20;
  if (!is_stretched || away == 0) return {player.x, player.y};
  return {x + (player.x - x) * maxhandlen / away, y + (player.y - y) * maxhandlen / away};
}

void obj_stringycheese::stretch_towards(const obj_player& player) {
  const Point goal = reachable_place(player);
  const bool is_tired = shootbuffer > 0;
  const double pace = is_tired ? 3 : 10;  // pixels a frame
  handx = Approach(handx, goal.x, pace);
  handy = std::max<double>(Approach(handy, goal.y, pace), y);  // the hand hangs down
}

void obj_stringycheese::reach() {
  if (const auto* player = nearest<obj_player>(x, y)) stretch_towards(*player);
  drawhandx += (handx - drawhandx) * 0.2;
  drawhandy += (handy - drawhandy) * 0.2;
  if (shootbuffer > 0) --shootbuffer;
  if (shootbuffer > 0) return;
  auto* player = touching<obj_player>(handx, handy);
  const bool can_grab = player && !player->beyond_reach() && !player->in(states::hook, states::stringfall);
  if (can_grab) grab(*player);
}

// Pieces fall off a ball of cheese or a trash can when the player is torn out of it.
static void shed_form(const obj_player& player) {
  if (player.state == states::cheeseball)
    for (int i = 0; i < 3; ++i)
      create_debris(player.x + 30 * player.xscale, player.y + chance_of_looks.whole(-8, 8), spr_slimedebris);
  if (player.in(states::trashstart, states::trashjump)) create_debris(player.x, player.y, spr_trash_debris);
}

void obj_stringycheese::grab(obj_player& player) {
  shed_form(player);
  state = holds;
  playerid = player;
  idlebuffer = 0;
  launch_hsp = sign(player.hsp) * 3;
  hsp = player.hsp;
  vsp = 10;
  player.store_move();
  player.state = states::stringfall;
  player.stringid = this;
  player.movespeed = player.hsp;
  const bool runs_fast = std::abs(player.hsp) >= 16;
  player.movespeeddeccel = runs_fast ? 1.8 : 0.5;  // the string brakes him: see `scr_player_stringfall`
}

// ---- Holding and slinging ----------------------------------------------------------------------

// The player swings on the string, and steers a little. The hand decides when he flies off.
void obj_player::scr_player_stringfall() {
  move = key_left + key_right;
  if (!stringid) return hand_over(*this, states::jump);
  sprite = spr_player_mrpinch;
  if (move != 0) movespeed = Approach(movespeed, 4 * move, 0.25);
  if (move == 0 || grounded) movespeed = Approach(movespeed, 0, 0.1);
  if (std::abs(movespeed) > 12) movespeed = Approach(movespeed, 0, movespeeddeccel);
  hsp = movespeed;
}

static void send_flying(obj_player& player) {
  hand_over(player, player.isvavevar ? states::ratmountjump : states::jump);
  if (!player.isvavevar) player.sprite = player.spr_machfreefall;
}

// A ball of cheese goes on as such; everybody else flies on.
static void tear_off(obj_player& player) {
  const bool was_cheese = player.tauntstoredstate == states::cheesepepjump;
  if (was_cheese) player.state = states::cheesepepjump;
  else send_flying(player);
}

// The hand goes with the player. It lets go when the string is too long, or when he has been stuck for a second.
void obj_stringycheese::carry(obj_player& player) {
  drawhandx = handx = player.x;
  drawhandy = handy = player.y;
  constexpr int longest = 200;  // pixels above the cheese
  if (player.y < y - longest) {
    if (player.state == states::stringfall) tear_off(player);
    return release();
  }
  count_stuck_frames(player);
  if (idlebuffer > 60) {
    shootbuffer = 20;
    set_free(player);
    return release();
  }
  if (state == holds) sink(player);
  else sling(player);
}

// A player is stuck in each frame that does not lead to a sling: he stays where he is, has a ceiling right above him,
// or still falls from above the cheese.
void obj_stringycheese::count_stuck_frames(const obj_player& player) {
  const bool has_moved = player.x != previousx || player.y != previousy;
  const bool hits_ceiling = player.scr_solid(player.x, player.y - 1);
  const bool falls_from_above = player.vsp > 0 && player.y < y;
  const bool is_stuck = !has_moved || hits_ceiling || falls_from_above;
  idlebuffer = is_stuck ? idlebuffer + 1 : 0;
  previousx = player.x;
  previousy = player.y;
}

// The string gives way under the player's weight, until it slings him up. On the ground it pulls him home by 4 pixels a
// frame, or holds him if he runs away faster than that.
void obj_stringycheese::sink(obj_player& player) {
  player.state = states::stringfall;
  player.sprite = spr_player_mrpinch;
  player.stringid = this;
  if (player.stands()) {
    const int home = sign(x - player.x);
    const double runs_away = -home * player.hsp;
    player.hsp_carry = home * std::max(4.0, runs_away);
  }
  const bool is_stretched = player.y > y + maxhandlen / 2;
  if (is_stretched && player.vsp > 0) state = slings;
}

void obj_stringycheese::sling(obj_player& player) {
  const double pull = 0.9 / std::hypot(launch_hsp, launch_vsp);  // 0.9 pixels a frame faster in every frame
  hsp += launch_hsp * pull;
  vsp += launch_vsp * pull;
  player.hsp = hsp;
  player.vsp = vsp;
  if (player.y > y) return;
  player.vsp = launch_vsp;
  player.jumpAnim = player.momemtum = player.jumpstop = true;
  send_flying(player);
  make<obj_speedlinesup>(player.x, player.y).playerid = player;
  state = rests;
  shootbuffer = 80;
  notification_push(Notice::cheese_flung, {current_room(), *this, player});
}

// Clears `stringid`, so that a player who comes out of a hit-stop or a teleporter is not on the string any more.
void obj_stringycheese::release() {
  state = reaches;
  if (playerid) playerid->stringid.reset();
}

void obj_stringycheese::rest() {
  drawhandx = handx = Approach(handx, x - 40, 4);
  drawhandy = handy = Approach(handy, y + 5, 4);
  --shootbuffer;
  if (shootbuffer > 0) return;
  state = reaches;
  shootbuffer = 30;
}

// ---- The picture -------------------------------------------------------------------------------

// A string of cheese with a dark edge joins the three lumps of its arm.
void obj_stringycheese::draw_body_and_arm() {
  for (auto [colour, width] : {std::pair(Colour{36, 26, 56}, 9), std::pair(Colour{255, 208, 74}, 6)}) {
    draw::pen.colour = colour;
    draw::line(x, y, drawhandx, drawhandy, width);
  }
  draw_self();
  const double dx = drawhandx - x, dy = drawhandy - y;
  for (double share : {0.25, 0.5, 0.75}) draw::sprite(spr_mrpinch_arm, 0, x + dx * share, y + dy * share);
}

void obj_stringycheese::draw() {
  draw_body_and_arm();
  Sprite face = spr_mrpinch_face2, hand = spr_mrpinch_handgrab;
  double hand_faces = 1;
  if (state == reaches) {
    face = spr_mrpinch_face1;
    hand = spr_mrpinch_handopen;
    if (drawhandx > x) hand_faces = -1;
  } else if (state == rests) {
    face = spr_mrpinch_face3;
    hand = spr_mrpinch_handrest;
  } else if (playerid) {
    hand_faces = playerid->xscale;
  }
  draw::sprite(face, 0, x, y);
  const double hand_frame = cycle(0.35 * frame_clock.frame(), 0, hand->frames);
  draw::sprite(hand, hand_frame, drawhandx, drawhandy, {.scale_x = hand_faces});
}
