// How the second player follows the first one: a pointer calls him back, and a follower shows him.

#include "attic/player/second_player.h"
#include "attic/utilities.h"
#include "player/core/player.h"

DEFINE_KIND(obj_coopplayerfollow)
DEFINE_KIND(obj_cooppointer)

void obj_cooppointer::step() {
  if (!coop) return destroy(*this);
  auto* partner = first<obj_player2>();
  if (!partner || in_one_of({"Realtitlescreen", "rm_levelselect", "characterselect"})) return;
  const auto* leader = first<obj_player1>();
  // The leader's state can only hold up the call by key. A partner outside the view goes back
  // whatever the leader does, even if there is none.
  const bool is_called = partner->key_start && leader && !leader->in(states::mach3, states::grabbed);
  if (is_called || partner->outside_view(48)) partner->state = states::gotoplayer;
}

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
  // Looked up before `same_pose`, so that a loaded leader gives the partner's free-handed picture:
  // `spr_haulingwalk` of the one becomes `spr_move` of the other.
  for (const auto& [shown, instead] : without_load)
    if (from.sprite == from.*shown) return to.*instead;
  const Sprite pose = to.same_pose(from, from.sprite);
  return pose ? pose : to.spr_idle;
}

void obj_coopplayerfollow::step() {
  visible = current_room() != "rank_room";
  // The picture must not run by itself, as `end_step` takes its frame from the queue.
  frame_speed = 0;
  const auto* leader = first<obj_player1>();
  const auto* partner = first<obj_player2>();
  if (leader && partner) spritequeue.push_back({mirrored_pose(*leader, *partner), leader->frame});
}

void obj_coopplayerfollow::end_step() {
  const double before = x;
  obj_followcharacter::end_step();
  constexpr int frames_behind = 20;
  // While both players exist, each step adds one pose, so the 21st is the first to push the queue
  // past 20. The front one is then 20 steps old, and 20 remain after it is taken.
  if (spritequeue.size() > frames_behind) {
    sprite = spritequeue.front().sprite;
    frame = spritequeue.front().frame;
    spritequeue.erase(spritequeue.begin());
  }
  const auto* partner = first<obj_player2>();
  // If he stayed idle while his x changes, he would glide, so he walks instead.
  if (partner && sprite == partner->spr_idle && x != before) sprite = partner->spr_move;
}
