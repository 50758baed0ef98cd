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
  double behind(int way) const { return way > 0 ? left : right; }
};
static constexpr Sides of_runners{94, 862}, of_flailers{100, 850}, of_taunters{125, 825};

static obj_fakepepclone& send_clone(const Record& attack, double at_x, int way) {
  auto& clone = make<obj_fakepepclone>(at_x, arena_floor);
  clone.scale_x = way;
  clone.attack = attack;
  return clone;
}

static void send_beside_player(const Record& attack, const Thing& from) {
  const obj_player& player = *first<obj_player1>();
  double there = player.x + attack.direction * chance.whole(50, 120);
  if (from.scr_solid(there, from.y)) there = player.x;
  auto& clone = send_clone(attack, std::clamp<double>(there, 100, room_width() - 100), attack.direction);
  clone.y = player.y;
  clone.face_player();
  clone.drop_to_floor();
}

void send_clones(const Record& attack, const Thing& from) {
  const int way = attack.direction;
  switch (attack.attack) {
    case Record::grab:
    case Record::slam:
      send_beside_player(attack, from);
      return;
    case Record::mach:
      send_clone(attack, of_runners.behind(way), way);
      return;
    case Record::superjumps:
      make<obj_fakepepspawner>(0, 0).attack = attack;
      return;
    case Record::flailing:
      send_clone(attack, of_flailers.behind(way), way);
      return;
    case Record::taunts:
      send_clone(attack, of_taunters.left, 1);
      send_clone(attack, of_taunters.right, -1);
  }
}

// ---- A clone -----------------------------------------------------------------------------------

obj_fakepepclone::obj_fakepepclone() : SharedMoves(*this, state) {
  sprite = spr_fakevavazuz_reform;
  mask = spr_player_mask;
  frame_speed = 0.35;
}
void obj_fakepepclone::create() { sound_event_one_shot_3d("event:/sfx/fakepep/reform", x, y); }

void obj_fakepepclone::step() {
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
  if (!alive()) return;
  if (state != states::grabthrow) free_player();
  if (leaves_copies() && !alarms[next_copy].running()) alarms[next_copy] = state == states::freefall ? 5 : 10;
  grav = state == states::jump ? 0.4 : 0.5;
  scr_collide();
  update_sounds();
}

bool obj_fakepepclone::leaves_copies() const {
  return state == states::grabdash || state == states::freefall || (state == states::mach2 && attackspeed >= 10) ||
         sprite == spr_fakevavazuz_flailing;
}

void obj_fakepepclone::alarm(int) {
  create_red_afterimage(x, y, sprite, frame, scale_x).scale_y = scale_y;
  if (grounded && sprite != spr_fakevavazuz_bodyslamland) make<obj_dashcloud2>(x, y).scale_x = scale_x;
}

bool obj_fakepepclone::hurts() const {
  const bool falls = state == states::freefall && sprite != spr_fakevavazuz_bodyslamland;
  return falls || state == states::Sjump || sprite == spr_fakevavazuz_flailing;
}
void obj_fakepepclone::touch(obj_player& player) {
  if (hurts()) player.scr_hurtplayer(*this);
}

// Clones are pale red, whatever the player and the copy wear.
void obj_fakepepclone::draw_between() const {
  draw::sprite(sprite, frame, x, y,
               {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .alpha = alpha,
                .effect = clothes(spr_player_palette, clones_column)});
}

// ---- Rising and melting ------------------------------------------------------------------------

void obj_fakepepclone::scr_fakepepclone_transitioncutscene() {
  hsp = vsp = 0;
  const bool melts_on_ceiling = sprite == spr_fakevavazuz_deformdown;
  if (is_liquid()) drip(melts_on_ceiling ? on_ceiling : on_floor);
  if (!at_last_frame()) return;
  if (sprite != spr_fakevavazuz_reform) return remove(*this);
  switch (move()) {
    case Record::superjumps:  // waits until its row is complete
      state = states::Sjumpprep;
      show(spr_fakevavazuz_superjumpstart);
      frame_speed = 0;
      return;
    case Record::taunts: {
      const bool is_left_one = facing() > 0;
      attacked_ = true;
      return start_taunt(is_left_one ? attack.vsp1 : attack.vsp2);
    }
    case Record::grab: case Record::slam:
      state = states::walk;
      cooldown_ = 15;
      return;
    case Record::mach: case Record::flailing:
      state = states::walk;
      cooldown_ = 0;
  }
}

void obj_fakepepclone::scr_fakepepclone_walk() {
  if (attacked_) {
    sound_event_one_shot_3d("event:/sfx/fakepep/deform", x, y);
    state = states::transitioncutscene;
    return show(move() == Record::superjumps ? spr_fakevavazuz_deformdown : spr_fakevavazuz_deform);
  }
  walk_to_player();
  if (cooldown_ > 0) --cooldown_;
  if (cooldown_ > 0) return;
  const auto* player = first<obj_player1>();
  const bool out_of_reach = player && std::abs(player->x - x) > 150;
  if (move() == Record::grab && out_of_reach) return;
  attacked_ = true;
  begin_move();
}

void obj_fakepepclone::begin_move() {
  switch (move()) {
    case Record::grab: return start_grabdash();
    case Record::slam: return start_bodyslam();
    case Record::mach: {  // runs up the nearer wall, and over the ceiling until it is above the player
      constexpr int for_ever = 10000;  // frames
      scale_x = x > room_width() / 2 ? 1 : -1;
      attackspeed = 4;
      bodyslam = true;
      return start_mach(for_ever);
    }
    case Record::flailing:
      state = states::throwing;
      hsp = 0;
      if (!attack.throwing) make<obj_fakepepheaddebris>(x, y);
      return show(attack.throwing ? spr_fakevavazuz_throwhead : spr_fakevavazuz_flailing);
    case Record::superjumps: case Record::taunts: return;  // these clones do not walk before their move
  }
}

// ---- A row of super jumps ----------------------------------------------------------------------

void obj_fakepepclone::scr_fakepepclone_Sjumpprep() {
  hsp = vsp = 0;
  if (!at_last_frame()) return;
  state = states::Sjump;
  sprite = spr_fakevavazuz_superjump;
  in_flight_ = 0;
  sound_event_one_shot_3d("event:/sfx/fakepep/superjumpclonerelease", x, y);
}

void obj_fakepepclone::scr_fakepepclone_Sjump() {
  hsp = 0;
  vsp = -18;
  ++in_flight_;
  rise_with_force(in_flight_);
  if (!scr_solid(x, y - 1)) return;
  state = states::walk;
  attacked_ = true;
  vsp = 0;
  splash(on_ceiling);
}

static constexpr int last_place = 10;  // in a row of clones

void obj_fakepepspawner::fill_next_place() {
  --spawnbuffer_;
  if (spawnbuffer_ > 0) return;
  spawnbuffer_ = 3;
  const int place = attack.direction > 0 ? spawn_ : last_place - spawn_;
  ++spawn_;
  if (place == attack.emptyspot) return;
  constexpr double from = 100, apart = 75;  // x of place 0, and pixels between two places
  auto& clone = make<obj_fakepepclone>(from + apart * place, arena_floor);
  clone.attack = attack;
  clone.spawnerID = this;
}

void obj_fakepepspawner::step() {
  std::vector<obj_fakepepclone*> row;
  for (auto& clone : all<obj_fakepepclone>())
    if (clone.spawnerID == AnyRef(this)) row.push_back(&clone);
  if (released_) {
    if (row.empty()) remove(*this);
    return;
  }
  if (spawn_ <= last_place) return fill_next_place();
  released_ = std::ranges::all_of(row, [](const auto* clone) { return clone->state == states::Sjumpprep; });
  if (!released_) return;
  for (auto* clone : row) clone->frame_speed = 0.35;
}

// ---- A throw of the head, or a run without it ---------------------------------------------------

void obj_fakepepclone::scr_fakepepclone_throwing() {
  if (sprite == spr_fakevavazuz_throwhead) throw_own_head();
  else run_headless();
}

void obj_fakepepclone::throw_own_head() {
  face_player();
  if (picture() >= head_leaves && !headID_) {
    auto& head = throw_head(*this);
    head.is_clones = true;
    headID_ = head;
  }
  if (at_last_frame()) state = states::walk;
}

void obj_fakepepclone::run_headless() {
  attackspeed = std::min(attackspeed + 0.1, 14.0);
  hsp = facing() * attackspeed;
  if (scr_solid(x + facing(), y)) state = states::walk;
}
