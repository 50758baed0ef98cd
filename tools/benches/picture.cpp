// A level at its fullest: three backgrounds, the ground, 60 recoloured enemies, the player in the middle of
// 40 afterimages, 150 pieces and five new puffs in every frame, and the whole HUD.
#include "enemies/framework/baddie.h"
#include "frame/languages.h"
#include "global.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// Eight floors, one above the other, each with slopes and platforms. The player stands on the fifth.
TerrainText eight_floors() {
  TerrainText rows;
  for (int i = 0; i < 8; ++i) rows.insert(rows.end(), {"..//\\\\...===..../\\....===..", "##########################"});
  constexpr int upper_row_of_fifth_floor = 8;
  rows[upper_row_of_fifth_floor][12] = 'P';
  return rows;
}

// Makes a row of recoloured enemies, with the player in its middle.
void line_up_enemies(const obj_player& player) {
  constexpr int enemies = 60, apart = 15;
  for (int i = 0; i < enemies; ++i) {
    auto& enemy = make<obj_baddie>(player.x + (i - enemies / 2) * apart, player.y);
    enemy.sprite = enemy.mask = spr_cheeseslime_stun;
    enemy.spr_palette = spr_cheeseslime_palette;
    enemy.paletteselect = 1;
  }
}

// Makes up for the pieces and afterimages that are gone, and adds new puffs.
void throw_about() {
  constexpr int pieces = 150, new_puffs = 5, afterimages = 40;
  constexpr double radius = 200;  // around the middle of the view
  const double x = view.x + view.width / 2, y = view.y + view.height / 2;
  while (static_cast<int>(global.debris_list.size()) < pieces) create_debris(x, y, spr_debris);
  for (int i = 0; i < new_puffs; ++i) create_particle(x, y, Puff{i % puff_count}, radius);
  while (static_cast<int>(global.afterimage_list.size()) < afterimages)
    create_blur_afterimage(x, y, spr_player_idle, 0, 1).playerid = first<obj_player1>();
}

struct FullLevel {
  Stage stage{eight_floors(), "farm"};

  FullLevel() {
    scr_get_languages();
    make_fonts();
    draw::open_offscreen();
    for (const char* name : {"Backgrounds_1", "Backgrounds_2", "Backgrounds_3"})
      add_layer({.name = name, .depth = 500, .sprite = bg_space1});
    line_up_enemies(stage.player());
    make<obj_tv>();
    make<obj_comboend>().comboscore = 1'000'000;
    make<obj_combotitle>();
    global.panic = true;
    play(240);  // until the clock has risen and has called: a sound that starts asks for memory
  }
  ~FullLevel() { draw::close_offscreen(); }
  void play(int frames) {
    for (int i = 0; i < frames; ++i) {
      global.combo = 12;
      global.combotime = 60;
      throw_about();
      stage.run(1);
    }
  }
};

void a_full_level(benchmark::State& state) {
  FullLevel level;
  for (auto _ : state) level.play(1);
}
BENCHMARK(a_full_level)->Unit(benchmark::kMicrosecond);

draw::Cost cost_of_a_full_level() {
  const FullLevel level;
  return draw::cost();
}

const Figure picture_figures[] = {
    count_at_most(25, "draw calls for a level at its fullest", [] { return cost_of_a_full_level().draw_calls; }),
    count_at_most(4, "changes of target for a level at its fullest",
                  [] { return cost_of_a_full_level().target_changes; }),
    at_most(20, "% of a frame to play and to draw a level at its fullest",
            [] { return percent_of_frame("a_full_level"); }),
    count_at_most(0, "allocations in 100 frames of a level at its fullest",
                  [] {
                    FullLevel level;
                    return allocations([&] { level.play(100); });
                  }),
};

}  // namespace
