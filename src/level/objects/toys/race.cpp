#include "level/objects/toys/race.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/objects/piece.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(obj_racestart)
DEFINE_KIND(obj_raceend)
DEFINE_KIND(obj_horsey)
DEFINE_KIND(obj_horseyright)
DEFINE_KIND(obj_horseyleft)
DEFINE_KIND(obj_horseyup)
DEFINE_KIND(obj_horseydown)
DEFINE_KIND(obj_horseyblock)

// Tells the finish whether a race is on, and by `global.horse` the doors, which stay shut meanwhile.
static void set_race_on(bool on) {
  global.horse = on;
  for (auto& finish : all<obj_raceend>()) finish.start = on;
}

// ---- Start and finish --------------------------------------------------------------------------

obj_racestart::obj_racestart() {
  sprite = spr_racestart;
  frame_speed = 0.35;
  depth = 10;
}

std::string obj_racestart::complaint() const {
  if (!exists<obj_horsey>()) return "has no horse";
  if (!exists<obj_raceend>()) return "has no finish line";
  return "";
}

void obj_racestart::room_start() {
  if (global.saveroom.holds(id())) sprite = spr_racestart_finished;
}

void obj_racestart::touch(obj_player&) {
  const bool is_used_up = start || global.saveroom.holds(id());
  if (is_used_up || !complaint().empty()) return;
  start = true;
  set_race_on(true);
  show(spr_racestart_start);
  sound_event_one_shot_3d("event:/sfx/misc/racestart", x, y);
  for (auto& horse : all<obj_horsey>()) horse.start_race({hsp, vsp}, spd);
}

void obj_racestart::animation_end() {
  if (start) sprite = spr_racestart_finished;
}

// Leaving the room during the race uses it up.
void obj_racestart::room_end() {
  if (!start) return;
  global.saveroom.add(id());
  set_race_on(false);
}

obj_raceend::obj_raceend() {
  sprite = spr_raceend;
  frame_speed = 0.35;
  depth = 10;
}

void obj_raceend::touch(obj_player&) {
  if (!start) return;
  set_race_on(false);
  sound_event_one_shot_3d("event:/sfx/misc/winrace", x, y);
  for (auto& horse : all<obj_horsey>()) horse.end_race(obj_horsey::has_lost);
  for (auto& line : all<obj_racestart>()) global.saveroom.add(line.id());
  destroy_all<obj_horseyblock>();
}

// ---- The horse ---------------------------------------------------------------------------------

// Pixels between the foot of the finish and the horse: when it arrives, and at later visits
static constexpr int height_at_arrival = 34, height_at_rest = 32;

static Point above_finish(const obj_raceend& finish, double height) {
  return {middle(finish.box()).x, finish.box().bottom + 1 - height};
}

obj_horsey::obj_horsey() {
  sprite = spr_horsey;
  frame_speed = 0.35;
}

// The run remembers a horse that has won on its list of enemies, and one that has lost on its list of used things.
static IdList& memory_of(obj_horsey::State outcome) {
  return outcome == obj_horsey::has_won ? global.baddieroom : global.saveroom;
}

void obj_horsey::room_start() {
  const bool won = memory_of(has_won).holds(id()), lost = memory_of(has_lost).holds(id());
  if (!won && !lost) return;
  end_race(won ? has_won : has_lost);
  if (const auto* finish = first<obj_raceend>()) {
    const Point place = above_finish(*finish, height_at_rest);
    x = place.x;
    y = place.y;
  }
}

void obj_horsey::start_race(Point direction, double speed) {
  state = runs;
  spd = speed;
  hsp = direction.x * spd;
  vsp = direction.y * spd;
  icon = make<obj_objecticontracker>(x, y);
  icon->objectID = this;
  icon->sprite = spr_icon_horsey;
}

void obj_horsey::end_race(State outcome) {
  state = outcome;
  memory_of(outcome).add(id());
  sprite = outcome == has_lost ? spr_horsey_lose : spr_horsey_win;
  frame_speed = outcome == has_lost ? 0.35 : 0.1;
  if (icon) remove(*icon);
}

void obj_horsey::step() {
  if (state != runs) return;
  x += hsp;
  y += vsp;
  ++blur_effect;
  if (blur_effect % 6 == 0) create_blur_afterimage(x, y, sprite, frame, scale_x).spd = 0.05;
  follow_track();
}

// The piece at the horse that has not turned it yet, of any direction: all of them are kinds of obj_horseyright.
static obj_horseyright* next_piece(const obj_horsey& horse) {
  for (auto& piece : horse.all_touching<obj_horseyright>())
    if (!piece.used) return &piece;
  return nullptr;
}

// The horse goes to the very middle of the finish or of a direction piece before anything happens there.
void obj_horsey::follow_track() {
  auto* finish = touching<obj_raceend>();
  auto* piece = finish ? nullptr : next_piece(*this);
  if (!finish && !piece) return;
  const Point goal = finish ? above_finish(*finish, height_at_arrival) : middle(piece->box());
  hsp = vsp = 0;
  x = Approach(x, goal.x, spd);
  y = Approach(y, goal.y, spd);
  if (x != goal.x || y != goal.y) return;
  if (finish) win(*finish);
  else take_turn(*piece);
}

void obj_horsey::take_turn(obj_horseyright& piece) {
  piece.used = true;
  hsp = piece.hsp * spd;
  vsp = piece.vsp * spd;
  if (hsp != 0) scale_x = sign(hsp);
}

void obj_horsey::win(obj_raceend& finish) {
  const bool is_first_horse = !finish.horseyfinish;
  if (is_first_horse) sound_event_one_shot_3d("event:/sfx/misc/loserace", x, y);
  finish.horseyfinish = true;
  set_race_on(false);
  end_race(has_won);
}

// ---- The track, and the blocks behind the finish -----------------------------------------------

obj_horseyright::obj_horseyright() {
  sprite = spr_horseyright;
  visible = false;
}

obj_horseyblock::obj_horseyblock() { sprite = spr_horseyblock; }
void obj_horseyblock::give_way() { create_particle(middle(box()).x, middle(box()).y, Puff::poof); }
