#include "enemies/roster/set_pieces/presents.h"

#include "enemies/framework/remains.h"
#include "enemies/framework/spawners.h"
#include "enemies/roster/chargers/noisey.h"
#include "enemies/roster/set_pieces/ice.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/passages/doors.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_presentbox)

namespace {

constexpr int hits_in_all = 20, noiseys_come_at = 10, bombs_come_at = 2;  // values of `global.boxhp`

// The fight gets harder as `global.boxhp` counts down.
struct Difficulty {
  int from;     // the value with which it begins
  int pace;     // frames for which the boxes stay shut, and then as long open
  int figures;  // those that come out of their boxes: the prankster, and then one copy after the other
};
constexpr Difficulty difficulties[] = {
    {.from = hits_in_all, .pace = 130, .figures = 1}, {.from = 17, .pace = 100, .figures = 2},
    {.from = 16, .pace = 80, .figures = 3}, {.from = 15, .pace = 80, .figures = 4},
    {.from = 14, .pace = 80, .figures = 5}, {.from = 1, .pace = 5, .figures = 5}};

const Difficulty& difficulty() {
  const Difficulty* now = difficulties;
  for (const Difficulty& one : difficulties)
    if (global.boxhp <= one.from) now = &one;
  return *now;
}

// How a figure comes up, stands there, goes down and is hit. The first one is the prankster.
struct FigureLooks {
  Sprite up, open, down, dead;
};
constexpr FigureLooks figure_looks[obj_presentbox::boxes] = {
    {spr_presentbox0_up, spr_presentbox0_open, spr_presentbox0_down, spr_presentbox0_dead},
    {spr_presentbox1_up, spr_presentbox1_open, spr_presentbox1_down, spr_presentbox1_dead},
    {spr_presentbox2_up, spr_presentbox2_open, spr_presentbox2_down, spr_presentbox2_dead},
    {spr_presentbox3_up, spr_presentbox3_open, spr_presentbox3_down, spr_presentbox3_dead},
    {spr_presentbox4_up, spr_presentbox4_open, spr_presentbox4_down, spr_presentbox4_dead},
};
constexpr int prankster = 0;

std::string name_of(const obj_presentbox& box) { return concat("box", box.box); }

// The place of the box's name in `global.boxlist` says which figure is in it.
int figure_in(const obj_presentbox& box) {
  const auto place = std::ranges::find(global.boxlist, name_of(box));
  return place == global.boxlist.end() ? prankster : static_cast<int>(place - global.boxlist.begin());
}

bool room_has_box(const std::string& name) {
  for (const auto& box : all<obj_presentbox>())
    if (name_of(box) == name) return true;
  return false;
}

}  // namespace

void obj_presentbox::create() {
  sprite = mask = spr_presentbox_shut;
  frame_speed = 0.35;
  depth = 10;
  const bool is_first = first<obj_presentbox>() == this;
  if (!is_first) return;
  global.boxhp = hits_in_all;
  global.boxlist = {"box1", "box2", "box3", "box4", "box5"};
}

void obj_presentbox::room_start() {
  if (!complaint().empty()) box = 1;  // a faulty box counts as the first. The room checker has reported it
  if (global.baddieroom.holds(id())) remove(*this);
}

// ---- A round -----------------------------------------------------------------------------------

void obj_presentbox::begin_round() {
  auto& names = global.boxlist;
  chance.shuffle(names);
  // The prankster has to be in a box that the room has. Otherwise he would never come out, and the round never end.
  if (!room_has_box(names[0])) std::iter_swap(names.begin(), std::ranges::find(names, name_of(*this)));
  for (auto& one : all<obj_presentbox>()) {
    one.getout = one.outtime = difficulty().pace;
    one.enter(shut, spr_presentbox_shut);
  }
}

// Opens the box when its time has come. A box that was hit, or whose figure does not take part yet, stays shut in this
// round.
void obj_presentbox::wait() {
  character = figure_in(*this);
  const bool takes_part = character < difficulty().figures;
  --getout;
  if (getout == 0 && takes_part) enter(comes_up, figure_looks[character].up);
}

static void throw_bomb(const obj_presentbox& box, const obj_player& player) {
  auto& bomb = make<obj_pizzagoblinbomb>(box.x, box.y);
  bomb.scale_x = player.x < box.x ? -1 : 1;
  bomb.movespeed = 10;
  bomb.vsp = -8;
  bomb.light();
}

void obj_presentbox::show_figure() {
  enter(open, figure_looks[character].open);
  const auto* player = first<obj_player1>();
  if (player && character == prankster && global.boxhp == bombs_come_at) throw_bomb(*this, *player);
}

// Once in the fight a spawner joins it, which brings clockwork teeth.
static void bring_noiseys() {
  if (global.boxhp != noiseys_come_at || exists<obj_baddiespawner>()) return;
  constexpr Point at{480, 288};
  make<obj_baddiespawner>(at.x, at.y).content = &obj_noisey::kind;
  for (int i = 0; i < 6; ++i) {
    const double across = chance_of_looks.real(-25, 25), down = chance_of_looks.real(-25, 25);
    make<obj_cloudeffect>(at.x + across, at.y + down);
  }
}

// ---- A hit -------------------------------------------------------------------------------------

static obj_player* puncher_of(const obj_presentbox& box) {
  for (auto& player : box.all_touching<obj_player>())
    if (player.is(traits::grabs)) return &player;
  return nullptr;
}

static bool is_struck_by_thing(const obj_presentbox& box) {
  for (auto& enemy : box.all_touching<obj_baddie>())
    if (enemy.thrown) return true;
  return box.touching<obj_shotgunbullet>();
}

static void bounce_off(obj_player& player) {
  player.scr_pummel();
  player.movespeed = 3;
}

void obj_presentbox::take_hit() {
  burst(*this);
  shake(20, 40);
  sound_event_one_shot_3d("event:/sfx/pep/punch", x, y);
  make<obj_sausageman_dead>(x, y).sprite = figure_looks[character].dead;
  enter(shut, spr_presentbox_shut);
  if (character != prankster) return;
  begin_round();  // at the old pace: only the round after it is harder
  --global.boxhp;
}

// ---- The course of the fight -------------------------------------------------------------------

void obj_presentbox::step() {
  if (global.boxhp <= 0) return destroy_all<obj_presentbox>();
  if (phase == shut) {
    wait();
    return bring_noiseys();
  }
  if (obj_player* player = puncher_of(*this)) {
    bounce_off(*player);
    return take_hit();
  }
  if (is_struck_by_thing(*this)) return take_hit();
  if (phase == open) {
    --outtime;
    if (outtime <= 0) enter(goes_down, figure_looks[character].down);
  } else if (at_last_frame()) {
    if (phase == comes_up) show_figure();
    else begin_round();
  }
}

void obj_presentbox::destroyed() {
  const bool is_first_end = global.baddieroom.add(id());
  if (!is_first_end) return;
  make<obj_bombexplosion>(x, y);
  global.miniboss = false;
  destroy_all<obj_baddiespawner>();
  destroy_all<obj_doorblocked>();
  destroy_all<obj_iceblockminiboss>();
}
