#include "enemies/framework/arena.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/screen.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_arenaspawn)
DEFINE_KIND(obj_arenagate)
DEFINE_KIND(obj_arenadoor)
DEFINE_KIND(obj_arena_pizzaportal)

// ---- Waves -------------------------------------------------------------------------------------

void obj_arenaspawn::create() { depth = -100; }

void obj_arenaspawn::room_start() {
  const bool was_won = global.saveroom.holds(id());
  if (was_won) return remove(*this);
  for (auto& enemy : all<obj_baddie>())
    if (enemy.arena) hold_back(enemy);
  for (auto& door : all<obj_arenadoor>()) maxwave = std::max(maxwave, door.last_wave());
}

void obj_arenaspawn::hold_back(obj_baddie& enemy) {
  if (enemy.wave < 0) {
    complain(placed_name(enemy), ": there is no wave before the first");
    enemy.wave = 0;
  }
  maxwave = std::max(maxwave, enemy.wave);
  enemy.maxhp = enemy.hp;
  baddielist.push_back(enemy);
  put_to_sleep(enemy);
}

void obj_arenaspawn::step() {
  const auto* player = first<obj_player1>();
  switch (state) {
    case waits:
      if (player && player->x <= x) begin();
      return;
    case roundintro:
      --round_count;
      if (round_count <= 0) state = wavestart;
      return;
    case wavestart: return start_wave();
    case wavefight:
      if (wave_is_beaten()) end_wave();
      return;
  }
}

void obj_arenaspawn::begin() {
  state = roundintro;
  for (auto& gate : all<obj_arenagate>()) gate.close();
}

void obj_arenaspawn::start_wave() {
  for (const auto& enemy : baddielist) {
    if (!enemy.exists() || enemy.get()->wave != wave) continue;
    make<obj_arena_pizzaportal>(enemy.get()->x, enemy.get()->y).stored_id = enemy;
  }
  for (auto& door : all<obj_arenadoor>()) door.serve(wave);
  state = wavefight;
}

// The enemies of `baddielist` count also while they sleep far from the view, but not before their wave.
bool obj_arenaspawn::wave_is_beaten() const {
  if (exists<obj_baddie>() || exists<obj_arena_pizzaportal>()) return false;
  for (auto& door : all<obj_arenadoor>())
    if (!door.is_done()) return false;
  auto fights_on = [this](const Ref<obj_baddie>& enemy) { return enemy.exists() && enemy.get()->wave <= wave; };
  return std::ranges::none_of(baddielist, fights_on);
}

void obj_arenaspawn::end_wave() {
  state = wavestart;
  ++wave;
  if (wave > maxwave) destroy(*this);
}

void obj_arenaspawn::destroyed() {
  global.saveroom.add(id());
  global.kungfu = false;  // a rule of earlier plans, which ends with the arena
  for (auto& gate : all<obj_arenagate>()) gate.open();
}

void obj_arenaspawn::draw_screen() {
  if (state != roundintro) return;
  draw::pen = {.font = global.bigfont.get(), .align_x = draw::Align::centre};
  constexpr double height = 500;  // of the text, which trembles
  const Point at{screensizer().actual_width / 2 + chance_of_looks.real(-1, 1), height + chance_of_looks.real(-1, 1)};
  draw::text(at.x, at.y, embed_value_string(lang_get_value("arena_round"), {wave + 1}));
}

// ---- Gates -------------------------------------------------------------------------------------

void obj_arenagate::create() {
  sprite = spr_arenagate_opened;
  frame_speed = 0.5;
}

void obj_arenagate::step() {
  if (!shall_close || touching<obj_player>() || touching<obj_baddie>()) return;
  shall_close = false;
  show(spr_arenagate_close);
  auto& block = make<obj_solid>(x, y);
  block.mask = spr_arenagate_open;
  block.scale_x = scale_x;
  block.scale_y = scale_y;
  block.visible = false;
  block_inst = block;
}

void obj_arenagate::open() {
  shall_close = false;
  if (!block_inst) return;
  remove(*block_inst.get());
  show(spr_arenagate_open);
  frame_speed = 0.5;
}

void obj_arenagate::animation_end() {
  const bool is_shut = block_inst.exists();
  if (is_shut) {
    frame = frames() - 1;
    frame_speed = 0;
  } else {
    sprite = spr_arenagate_opened;
  }
}

// ---- Doors -------------------------------------------------------------------------------------

bool obj_arenadoor::is_open() const { return sprite == spr_arenadoor_open; }

void obj_arenadoor::create() {
  sprite = spr_arenadoor;
  frame_speed = 0.35;
}

void obj_arenadoor::room_start() {
  for (const std::string& names : objectlist) {
    auto& wave = waves.emplace_back();
    for (const std::string& name : string_split(names, ' ')) {
      if (name.empty()) continue;
      if (Kind* kind = kind_named(name)) wave.push_back(kind);
      else complain(placed_name(*this), ": there is no kind ", name);
    }
  }
}

void obj_arenadoor::serve(int wave) {
  to_come = wave < std::ssize(waves) ? waves[wave] : std::deque<Kind*>();
  if (!to_come.empty()) alarms[opens] = pause;
}

bool obj_arenadoor::is_done() const { return to_come.empty() && !is_open() && !alarms[opens].running(); }

void obj_arenadoor::alarm(int) {
  if (to_come.empty()) return;
  show(spr_arenadoor_open);
  has_let_one_out = false;
}

void obj_arenadoor::step() {
  if (!is_open()) return;
  constexpr int wide_open = 4;  // frame
  if (picture() == wide_open && !has_let_one_out) {
    has_let_one_out = true;
    make(*to_come.front(), x, y);
    to_come.pop_front();
  }
  if (!at_last_frame()) return;
  sprite = spr_arenadoor;
  alarms[opens] = pause;
}

// ---- Portals -----------------------------------------------------------------------------------

void obj_arena_pizzaportal::create() {
  sprite = spr_arena_pizzaportal_appear;
  frame_speed = 0.35;
  alarms[lets_enemy_in] = 60;
}

void obj_arena_pizzaportal::alarm(int) {
  if (stored_id.exists()) {
    obj_baddie& enemy = *stored_id.get();
    wake(enemy);
    create_particle(enemy.x, enemy.y, Puff::poof);
  }
  show(spr_arena_pizzaportal_vanish);
}

void obj_arena_pizzaportal::animation_end() {
  if (sprite == spr_arena_pizzaportal_vanish) return destroy(*this);
  sprite = spr_arena_pizzaportal;
}
