#include "attic/player/second_player.h"

#include "frame/added_rows.h"
#include "frame/room_facts.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_coopplayerfollow)
DEFINE_KIND(obj_cooppointer)
DEFINE_KIND(obj_coopflag)

static const obj_player* partner_of(const obj_player& player) {
  if (player.is<obj_player2>()) return first<obj_player1>();
  return first<obj_player2>();
}

static void fly_to(obj_player& player, const obj_player& partner) {
  const double way = std::max(distance(player, partner), 1.0);
  player.hsp = 16 * (partner.x - player.x) / way;
  player.vsp = 16 * (partner.y - player.y) / way;
  for (int i = 0; i < 8; ++i) create_particle(player.x, player.y, Puff::step, 16);
  if (box_distance(player, partner) >= 16) return;
  create_particle(player.x, player.y, Puff::poof);
  make<obj_coopplayerfollow>(partner.x, partner.y);
}

// The follower is seen in the player's place, until jump is held.
static void stay_with(obj_player& player, const obj_player& partner, obj_coopplayerfollow& follower) {
  player.x = partner.x;
  player.y = partner.y;
  player.hsp = player.vsp = 0;
  if (!player.key_jump2) return;
  player.xscale = partner.xscale;
  player.state = states::normal;
  player.input_buffer_jump = 0;
  player.hurted = player.visible = true;
  player.alarms[obj_player::blink_off] = 2;
  player.alarms[obj_player::safety_ends] = 60;
  create_particle(player.x, player.y, Puff::poof);
  destroy(follower);
}

// The player flies to the other one and stays with him, unseen, until jump is held.
static void scr_player_gotoplayer(obj_player& player) {
  player.pogochargeactive = false;
  player.movespeed = 0;
  player.visible = false;
  const obj_player* partner = partner_of(player);
  if (!partner) return;
  if (auto* follower = first<obj_coopplayerfollow>()) stay_with(player, *partner, *follower);
  else fly_to(player, *partner);
}

// The player is hurt for a second, and safe for another one.
static void reel(obj_player& player) {
  player.state = states::hurt;
  player.alarms[obj_player::hurt_ends] = 60;
  player.alarms[obj_player::safety_ends] = 120;
}

// The player hangs in the other one's hands, until he is let go.
static void scr_player_grabbed(obj_player& player) {
  const obj_player* holder = partner_of(player);
  if (!holder || !holder->in(states::grab, states::finishingblow, states::superslam, states::mach3)) {
    reel(player);
    return;
  }
  player.xscale = -holder->xscale;
  player.sprite = holder->state == states::mach3 ? player.spr_fightball : player.spr_hurt;
  player.x = holder->x;
  player.y = holder->y - (holder->state == states::grab ? 40 : 0);
}

static const AddedRows<StateRow> states_of_two = {
    {states::gotoplayer, scr_player_gotoplayer, traits::changed | traits::passing},
    {states::grabbed, scr_player_grabbed, traits::trailed | traits::led}};

// ---- Two players who touch each other ----------------------------------------------------------

static void put_in_front(obj_player& front, obj_player& back) {
  front.depth = -7;
  back.depth = -6;
}

static bool is_grabbing(const obj_player& player) { return player.is(traits::grabs); }

static void grab(obj_player& by, obj_player& whom) {
  by.movespeed = 0;
  by.sprite = by.spr_haulingstart;
  by.frame = 0;
  by.state = states::grab;
  whom.state = states::grabbed;
  put_in_front(by, whom);
}

static void squash(obj_player& by, obj_player& whom) {
  whom.state = states::stunned;
  whom.sprite = whom.spr_squished;
  whom.frame = 0;
  put_in_front(by, whom);
}

static void knock_away(obj_player& by, obj_player& whom) {
  for (int i = 0; i < 3; ++i) {
    make<obj_slapstar>(whom.x, whom.y);
    make<obj_baddiegibs>(whom.x, whom.y);
  }
  shake(3, 3);
  whom.xscale = -by.xscale;
  whom.thrown = true;
  reel(whom);
  whom.sprite = whom.spr_hurt;
  whom.x = by.x;
  whom.y = by.y;
  whom.movespeed = 15;
  whom.vsp = -6;
  by.scr_pummel();
  put_in_front(by, whom);
}

static bool is_out_of_play(const obj_player& player) {
  return player.hurted || player.in(states::actor, states::gotoplayer);
}

static bool can_be_grabbed(const obj_player& player) {
  return !player.cutscene && !is_grabbing(player) &&
         !player.in(states::hurt, states::knightpepslopes, states::knightpep, states::tumble, states::fireass,
                    states::bombpep);
}

// Runs once for each of the two players, as `me`. Both may strike at once: each rule looks at the states that the rules
// above it have left.
static void meet(obj_player& me, obj_player& other) {
  if (!coop || other.cutscene || is_out_of_play(me) || is_out_of_play(other)) return;
  if (other.state == states::handstandjump && can_be_grabbed(me)) grab(other, me);
  if (other.state == states::freefall && !me.in(states::stunned, states::hurt)) squash(other, me);
  if (me.state == states::punch && !is_grabbing(other)) knock_away(me, other);
}

// The players' own class knows nothing of two players, and only a kind can add touch rules: so the flag does.
void obj_coopflag::add_touched_by() {
  const auto meet_as_players = [](Instance& me, Instance& other) {
    meet(static_cast<obj_player&>(me), static_cast<obj_player&>(other));
  };
  add_touched_row(obj_player1::kind, {&obj_player2::kind, meet_as_players});
  add_touched_row(obj_player2::kind, {&obj_player1::kind, meet_as_players});
}

// ---- The second player as a follower -----------------------------------------------------------

obj_coopplayerfollow::obj_coopplayerfollow() { yoffset = 0; }

void obj_coopplayerfollow::create() {
  obj_followcharacter::create();
  following_add_to_front(*this);
  if (const auto* partner = first<obj_player2>()) sprite = partner->spr_idle;
}

// The follower's pose: that of the first player, but he carries nothing. He idles when he has no such pose.
static Sprite mirrored_pose(const obj_player& from, const obj_player& to) {
  static constexpr struct {
    Sprite Poses::*shown;
    Sprite Poses::*instead;
  } without_load[] = {
      {&Poses::spr_haulingjump, &Poses::spr_jump}, {&Poses::spr_haulingidle, &Poses::spr_idle},
      {&Poses::spr_haulingwalk, &Poses::spr_move}, {&Poses::spr_haulingfall, &Poses::spr_fall},
      {&Poses::spr_haulingland, &Poses::spr_land},
  };
  for (const auto& [shown, instead] : without_load)
    if (from.sprite == from.*shown) return to.*instead;
  const Sprite pose = to.same_pose(from, from.sprite);
  return pose ? pose : to.spr_idle;
}

void obj_coopplayerfollow::step() {
  visible = current_room() != "rank_room";
  frame_speed = 0;
  const auto* leader = first<obj_player1>();
  const auto* partner = first<obj_player2>();
  if (leader && partner) spritequeue.push_back({mirrored_pose(*leader, *partner), leader->frame});
}

void obj_coopplayerfollow::end_step() {
  const double before = x;
  obj_followcharacter::end_step();
  constexpr int frames_behind = 20;
  if (spritequeue.size() > frames_behind) {
    sprite = spritequeue.front().sprite;
    frame = spritequeue.front().frame;
    spritequeue.erase(spritequeue.begin());
  }
  const auto* partner = first<obj_player2>();
  if (partner && sprite == partner->spr_idle && x != before) sprite = partner->spr_move;
}

// ---- Pointer and flag --------------------------------------------------------------------------

void obj_cooppointer::step() {
  if (!coop) return destroy(*this);
  auto* partner = first<obj_player2>();
  if (!partner || in_one_of({"Realtitlescreen", "rm_levelselect", "characterselect"})) return;
  const auto* leader = first<obj_player1>();
  const bool calls = partner->key_start && leader && !leader->in(states::mach3, states::grabbed);
  if (calls || partner->outside_view(48)) partner->state = states::gotoplayer;
}

obj_coopflag::obj_coopflag() {
  depth = -5;
  frame_speed = 0.35;
}

void obj_coopflag::create() {
  if (const auto* leader = first<obj_player1>()) {
    x = leader->x;
    y = leader->y;
    scale_x = leader->xscale;
  }
}

// The flag stands for 150 frames, then blinks for 50 more.
void obj_coopflag::alarm(int which) {
  constexpr int blink = 3;  // frames
  visible = which == shows;
  if (which == shows) alarms[hides] = blink;
  if (which == hides) alarms[shows] = blink;
  if (which != goes) return;
  alarms[hides].stop();
  alarms[shows].stop();
}

void obj_coopflag::step() {
  if (!coop) return destroy(*this);
  const auto* leader = first<obj_player1>();
  if (!leader) return;
  x = leader->x;
  y = leader->y;
  scale_x = leader->xscale;
  const Sprite flag = leader->character == "N" ? spr_flagnoise : spr_flagvavazuz;
  if (sprite == flag) return;
  sprite = flag;
  alarms[shows].stop();
  alarms[hides] = 150;
  alarms[goes] = 200;
}
