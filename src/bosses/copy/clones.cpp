/*
 * Sends the clones of an attack, and runs each one from its puddle until it has melted. A record
 * becomes one clone, two, or a spawner that lays out a row, and goes along with each clone to
 * choose its move. A clone rises, walks or moves at once, and melts as soon as it is back in the
 * walk state with its move behind it. Rising and melting share one state, which the sprite tells
 * apart. The moves that the copy knows too come from SharedMoves, which works on the clone's own
 * state.
 */
#include "bosses/copy/clones.h"

#include "bosses/copy/heads.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepepclone)
DEFINE_KIND(obj_fakepepspawner)

using Record = fakepep_projectile_record;

static constexpr double arena_floor = 402;  // y of a clone that stands in the arena

// x of clones that start beside the left or the right wall
struct Sides {
  double left, right;
  // A clone that goes right starts at the left wall, with the arena before it: for runners a way
  // of 1 gives 94, and -1 gives 862.
  double behind(int way) const { return way > 0 ? left : right; }
};
static constexpr Sides of_runners{94, 862}, of_flailers{100, 850}, of_taunters{125, 825};

static obj_fakepepclone& send_clone(const Record& record, double at_x, int way) {
  auto& clone = make<obj_fakepepclone>(at_x, arena_floor);
  clone.scale_x = way;
  clone.attack = record;
  return clone;
}

static void send_beside_player(const Record& record, const Thing& from) {
  const obj_player& player = *first<obj_player1>();
  double there = player.x + record.direction * chance.whole(50, 120);
  if (from.scr_solid(there, from.y)) there = player.x;
  constexpr double from_wall = 100;  // pixels, at least
  // With the player at 150, a direction of -1 and a draw of 80, the clone would stand at 70, and
  // is moved to 100.
  there = std::clamp<double>(there, from_wall, room_width() - from_wall);
  auto& clone = send_clone(record, there, record.direction);
  // Replaces arena_floor: the clone drops from the player's height, and so can land on the floor
  // that he uses.
  clone.y = player.y;
  clone.face_player();
  clone.drop_to_floor();
}

void send_clones(const Record& record, const Thing& from) {
  const int way = record.direction;
  switch (record.attack) {
    case Record::grab: case Record::slam: return send_beside_player(record, from);
    case Record::mach: send_clone(record, of_runners.behind(way), way); return;
    case Record::flailing: send_clone(record, of_flailers.behind(way), way); return;
    // No clone yet: the spawner keeps the record, and hands it to each clone of the row over the
    // next frames.
    case Record::superjumps: make<obj_fakepepspawner>(0, 0).attack = record; return;
    case Record::taunts:
      // Both get the same record. The way they face later picks vsp1 or vsp2.
      send_clone(record, of_taunters.left, 1);
      send_clone(record, of_taunters.right, -1);
  }
}

// ---- A clone -----------------------------------------------------------------------------------

obj_fakepepclone::obj_fakepepclone() : SharedMoves(*this, state) {
  // More than a look: a clone that still wears this sprite at its last frame counts as risen, and
  // any other is removed.
  sprite = spr_fakevavazuz_reform;
  mask = spr_player_mask;
  frame_speed = 0.35;
}
void obj_fakepepclone::create() { sound_event_one_shot_3d("event:/sfx/fakepep/reform", x, y); }

void obj_fakepepclone::step() {
  // These two states keep a speed of their own. A clone that crouches for its super jump is held
  // at 0 until its row is complete, and a reset here would let it jump alone.
  if (state != states::mach2 && state != states::Sjumpprep) frame_speed = 0.35;
  switch (state) {
    case states::transitioncutscene: scr_fakepepclone_transitioncutscene(); break;
    case states::walk: scr_fakepepclone_walk(); break;
    case states::grabdash: scr_fakepepboss_grabdash(); break;
    case states::grabthrow: scr_fakepepboss_grabthrow(); break;
    case states::jump: scr_fakepepboss_jump(); break;
    case states::freefall: scr_fakepepboss_freefall(); break;
    case states::mach2: scr_fakepepboss_mach2(); break;
    case states::backbreaker: scr_fakepepboss_backbreaker(single_word); break;
    case states::Sjumpprep: scr_fakepepclone_Sjumpprep(); break;
    case states::Sjump: scr_fakepepclone_Sjump(); break;
    case states::throwing: scr_fakepepclone_throwing(); break;
  }
  // The state's function may have removed the clone, as at the end of melting.
  if (!alive()) return;
  follow_state();
  // An alarm that still runs is left alone, since setting it in every frame would keep it from
  // ever going off.
  if (leaves_copies() && !alarms[next_copy].running()) alarms[next_copy] = state == states::freefall ? 5 : 10;
  scr_collide();
  update_sounds();
}

bool obj_fakepepclone::leaves_copies() const { return dashes() || state == states::freefall || runs_headless(); }

void obj_fakepepclone::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x).scale_y = scale_y;
  if (grounded && !lies_after_slam()) make<obj_dashcloud2>(x, y).scale_x = scale_x;
}

// Both touch functions ask this, so a clone can be parried exactly when it can hurt. While it
// rises, walks, crouches or melts it does neither.
bool obj_fakepepclone::hurts() const {
  const bool falls = state == states::freefall && !lies_after_slam();
  return falls || state == states::Sjump || runs_headless();
}

// Clones are pale red, whatever the player and the copy wear.
void obj_fakepepclone::draw_between() const {
  draw::sprite(sprite, frame, x, y,
               {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .alpha = alpha,
                .effect = clothes(spr_player_palette, pale_red)});
}

// ---- Rising and melting ------------------------------------------------------------------------

void obj_fakepepclone::scr_fakepepclone_transitioncutscene() {
  hsp = vsp = 0;
  const bool melts_on_ceiling = sprite == spr_fakevavazuz_deformdown;
  if (is_liquid()) drip(melts_on_ceiling ? on_ceiling : on_floor);
  if (!at_last_frame()) return;
  const bool has_risen = sprite == spr_fakevavazuz_reform;
  if (has_risen) stand_up();
  else remove(*this);
}

// Clones that jump do so at once. The others walk first.
void obj_fakepepclone::stand_up() {
  const bool jumps = move() == Record::superjumps || move() == Record::taunts;
  if (jumps) return begin_move();
  state = states::walk;
  const bool stands_beside_player = move() == Record::grab || move() == Record::slam;
  // The walk takes one off before it tests, so the move begins in the fifteenth frame of walking
  // at the earliest. Other walkers have 0 here, and begin in their first.
  if (stands_beside_player) cooldown = 15;
}

void obj_fakepepclone::scr_fakepepclone_walk() {
  // A clone comes here a second time only after its move, which makes this the common way out of
  // all moves that end in a walk.
  if (attacked) return melt();
  walk_to_player();
  if (cooldown > 0) --cooldown;
  if (cooldown > 0) return;
  constexpr double reach = 150;  // pixels
  const auto* player = first<obj_player1>();
  // False without a player, so that a grab then begins and does not wait for ever.
  const bool out_of_reach = player && std::abs(player->x - x) > reach;
  // The cooldown stays at 0, so the distance is tested again in each frame while the clone walks.
  // A slam does not wait for it.
  if (move() == Record::grab && out_of_reach) return;
  begin_move();
}

void obj_fakepepclone::melt() {
  sound_event_one_shot_3d("event:/sfx/fakepep/deform", x, y);
  state = states::transitioncutscene;
  // A super jump ends at the ceiling, so that clone needs the sprite that melts downwards. The
  // transition also reads it to choose where the drips go.
  show(move() == Record::superjumps ? spr_fakevavazuz_deformdown : spr_fakevavazuz_deform);
}

void obj_fakepepclone::begin_move() {
  // Set before the move starts, so that even a move that ends at once leads to melting, and none
  // is done twice.
  attacked = true;
  switch (move()) {
    case Record::grab: return start_grabdash();
    case Record::slam: return start_bodyslam();
    case Record::mach: {  // runs up the nearer wall, and over the ceiling until it is above the player
      constexpr int for_ever = 10000;  // frames
      // Overrides the way that the record gave: a runner that starts near 94 in a room 960 wide is
      // left of 480, and turns left to the wall beside it.
      scale_x = x > room_width() / 2 ? 1 : -1;
      return start_mach({.speed = 4, .speeds_up_for = for_ever, .ends_in_slam = true});
    }
    case Record::flailing:
      if (attack.throwing) return start_head_throw();
      make<obj_fakepepheaddebris>(x, y);
      return start_headless_run();
    case Record::superjumps:
      state = states::Sjumpprep;
      frame_speed = 0;  // until the row is complete
      return show(spr_fakevavazuz_superjumpstart);
    case Record::taunts:
      // Taunting clones skip the walk, which could turn them, so they still face as send_clones
      // set them: the left one to the right.
      const bool is_left_one = facing() > 0;
      return start_taunt(is_left_one ? attack.vsp1 : attack.vsp2);
  }
}

// ---- A row of super jumps ----------------------------------------------------------------------

void obj_fakepepclone::scr_fakepepclone_Sjumpprep() {
  hsp = vsp = 0;
  // Cannot come true while frame_speed is 0, unless the crouch has only one frame. The spawner
  // starts the animation for the whole row.
  if (!at_last_frame()) return;
  take_off();
  sprite = spr_fakevavazuz_superjump;
  sound_event_one_shot_3d("event:/sfx/fakepep/superjumpclonerelease", x, y);
}

void obj_fakepepclone::scr_fakepepclone_Sjump() {
  hsp = 0;
  // Set anew in each frame, so that the clone rises at an even speed up to the ceiling.
  vsp = -18;
  show_flight();
  if (!scr_solid(x, y - 1)) return;
  // The move is done, so the next walk step melts the clone right where it hangs.
  state = states::walk;
  vsp = 0;
  splash(on_ceiling);
}

static constexpr int last_place = 10;  // in a row of clones

void obj_fakepepspawner::fill_next_place() {
  --spawnbuffer;
  // The first place is filled in the third frame, and one more every three frames after that: 33
  // frames for the eleven places.
  if (spawnbuffer > 0) return;
  spawnbuffer = to_next_clone;
  // A direction of -1 fills the row from the right, so spawn 0 is place 10. Places count from the
  // left either way, as emptyspot does.
  const int place = attack.direction > 0 ? spawn : last_place - spawn;
  ++spawn;
  // The gap has used up its turn by now, so a row takes equally long wherever the gap lies.
  if (place == attack.emptyspot) return;
  constexpr double from = 100, apart = 75;  // x of place 0, and pixels between two places
  // Place 4 stands at 400, and place 10 at 850. The link back to this spawner lets step() find its
  // own row among other clones.
  send_clone(attack, from + apart * place, 1).spawnerID = this;
}

void obj_fakepepspawner::step() {
  if (spawn <= last_place) return fill_next_place();
  std::vector<obj_fakepepclone*> row;
  for (auto& clone : all<obj_fakepepclone>())
    if (clone.spawnerID == AnyRef(this)) row.push_back(&clone);
  // Tested before all_of, which is true for an empty list. The spawner stays until the last clone
  // of its row has gone.
  if (row.empty()) return remove(*this);
  const bool all_crouch = std::ranges::all_of(row, [](auto* clone) { return clone->state == states::Sjumpprep; });
  // Holds back the early clones until the last has risen. After the jump it returns here until the
  // row has melted.
  if (!all_crouch) return;
  for (auto* clone : row) clone->frame_speed = 0.35;  // lets them jump
}

// ---- A throw of the head, or a run without it ---------------------------------------------------

void obj_fakepepclone::scr_fakepepclone_throwing() {
  if (pulls_at_head()) throw_own_head();
  else if (!flail(0.1, 14)) state = states::walk;
}

void obj_fakepepclone::throw_own_head() {
  face_player();
  // Once headID is set, further frames that would let go of the head throw no second one.
  if (lets_go_of_head() && !headID) headID = throw_head(*this);
  if (at_last_frame()) state = states::walk;
}
