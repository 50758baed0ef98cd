// Checks the numbers in rooms/practice/forms.md with the keys that gave them. If a move changes, the failures name the
// numbers to correct.

#include "frame/utilities.h"
#include "tests/transformations/givers.h"

namespace {

// Place of the ledge or the gap, in cells. In keys the edge is at x = 1920: `right>1925` goes 5 pixels beyond it. Each
// form starts its jump as late as it can.
constexpr int edge = 60, floor_row = 50;

constexpr const char* on_foot = "nothing";  // as `give` calls it

struct Feat {
  const char* form;
  const char* how;
  std::string keys;
  int cells;       // the highest ledge, or the widest gap
  int from = far;  // cells between the edge and the place where the player gets the form
  static constexpr int far = 40;
};

// Flies as long as possible: the first flap starts from the ground, nine more follow in the air. Each is held for its
// time of rising, times `held_for`. With more than 1, the player also falls a while before the next flap.
std::string flaps(double held_for) {
  constexpr double first_flap = 10, last_flap = 3.8, next_flap = 0.9;  // pixels a frame, and the share that is left
  constexpr double gravity = 0.3;
  std::string keys;
  for (double strength = first_flap; strength > last_flap; strength *= next_flap)
    keys += concat("right+jump*", int(strength / gravity * held_for), " right ");
  return keys + "right*120";
}

enum class Obstacle { ledge, gap };

// A long floor with a ledge of this height, or a gap of this width
TerrainText ground_with(Obstacle obstacle, int cells) {
  constexpr int width = 300;
  TerrainText rows(floor_row, std::string(width, '.'));
  rows.resize(floor_row + 4, std::string(width, '#'));
  if (obstacle == Obstacle::ledge)
    for (int row = floor_row - cells; row < floor_row; ++row) rows[row].replace(edge, width, width - edge, '#');
  else
    for (int row = floor_row; row < floor_row + 3; ++row) rows[row].replace(edge, cells, cells, '.');
  return rows;
}

// Whether the player gets onto the ledge, or over the gap
bool takes(const Feat& feat, int cells, Obstacle obstacle) {
  const bool is_gap = obstacle == Obstacle::gap;
  const int up = is_gap ? 0 : cells, ahead = is_gap ? cells : 0;  // from the edge to the ground behind it
  TerrainText rows = ground_with(obstacle, cells);
  rows[floor_row - 1][edge - feat.from] = 'P';
  Stage s(rows);
  const double goal_y = s.run(3).player().y - up * cell;
  const double goal_x = (edge + ahead) * cell;
  give(s, feat.form);
  bool is_there = false, fell = false;
  s.play(feat.keys, [&](const obj_player& player) {
    fell |= is_gap && player.y > goal_y + cell;
    is_there |= !fell && player.grounded && player.y == goal_y && player.box().right >= goal_x;
  });
  return is_there;
}

// Expects each feat to take an obstacle of its number of cells, and none that is larger.
void expect_cells(Obstacle obstacle, std::initializer_list<Feat> feats) {
  for (const Feat& feat : feats) {
    int most = feat.cells;
    while (most > 0 && !takes(feat, most, obstacle)) --most;
    while (most >= feat.cells && takes(feat, most + 1, obstacle)) ++most;
    const char* measured = obstacle == Obstacle::ledge ? "highest ledge: " : "widest gap: ";
    EXPECT_EQ(most, feat.cells) << measured << feat.form << ", " << feat.how
                                << ". If that is meant, correct it here and in rooms/practice/forms.md";
  }
}

TEST(FormsTable, HighestLedges) {
  expect_cells(Obstacle::ledge, {
      // form, how, keys, cells, and `from` if the player gets the form near the edge
      {on_foot, "a jump", "right+jump*60", 4, 1},
      {on_foot, "a jump and an uppercut", "right+jump*20 right+up+slap right*80", 7, 1},
      {"knight", "a jump", "right*20 jump*16 right+jump*60", 4, 1},
      {"knight", "two jumps", "right*20 jump*22 none right+jump*80", 8, 1},
      {"box", "a flap", "right+jump*80", 5, 2},
      {"box", "all flaps", flaps(1), 25, 2},
      {"barrel", "a hop", "right+jump*60", 2, 1},
      {"hen", "a jump", "right+jump*60", 4, 1},
      {"hen", "two jumps", "right+jump*22 right right+jump*60", 8, 1},
      {"dustbin", "being shot out", "right*140", 20, 2},
      {"grave", "being thrown off", "none*80", 4, 9},
      {"balloon", "floating to the end", "right*300", 39, 2},
      {"balloon", "a jump off it at the end", "right*245 right+jump*60", 42, 2},
      {"pepper", "one flight", "right*90", 6, 2},
      {"fire mouth", "a jump", "right+jump*90", 7, 1},
      {"cheese", "a hop", "jump?cheesepepjump jump*10 right+jump*50", 4, 2},
      {"washing machine", "hopping", "right*120", 1, 3},
      {"rider", "a jump", "right+jump*60", 4, 1},
      {"rider", "a jump and a bounce", "right+jump*21 right right+jump right*90", 12, 1},
      {"steed", "a jump off it", "right>1590 right+jump*60", 4},
      {"car", "a jump", "none>1700 jump*60", 4},
      {"suit", "a jump", "right+jump*60", 4, 1},
      {"shotgun", "a jump and a blast downward", "right+jump*21 right+down right*90", 8, 1},
      {"revolver", "a jump, and no uppercut", "right+jump*20 right+up+slap right*80", 4, 1},
  });
}

TEST(FormsTable, WidestGaps) {
  expect_cells(Obstacle::gap, {
      // form, how, keys, cells, and `from` if the player gets the form near the edge
      {on_foot, "walking", "right>1925 right+jump*80", 10},
      {on_foot, "at mach 3", "right+attack>1920 right+attack+jump*80", 19},
      {"knight", "a jump", "right>1925 right+jump*80", 9},
      {"knight", "two jumps", "right>1925 right+jump*42 right right+jump*80", 17},
      {"box", "a flap", "right>1915 right+jump*100", 25},
      {"box", "all flaps", "right>1915 " + flaps(1.9), 166},
      {"barrel", "a hop", "right>1925 right+jump*80", 9},
      {"barrel", "rolling", "right+attack>1920 right+attack+jump*80", 15},
      {"hen", "a jump", "right>1925 right+jump*80", 12},
      {"hen", "two jumps", "right>1925 right+jump*42 right right+jump*80", 23},
      {"dustbin", "being shot out", "right*160", 17, 1},
      {"grave", "being thrown off", "none*80", 18, 1},
      {"balloon", "floating to the end", "right*400", 63, 1},
      {"pepper", "one flight", "right*90", 12, 1},
      {"fire mouth", "a jump", "right>1925 right+jump*90", 17},
      {"fire mouth", "a jump and a dash", "right>1925 right+jump*30 right+jump+slap right+jump*90", 25},
      {"cheese", "a hop", "right>1900 right+jump*90", 4},
      {"washing machine", "hopping", "right*300", 4},
      {"rider", "trotting", "right>1925 right+jump*80", 11},
      {"rider", "at full dash", "right+attack>1922 right+attack+jump*80", 18},
      {"rider", "a dash, a jump and a bounce", "right+attack>1922 right+attack+jump*42 right right+jump right*90", 31},
      {"steed", "galloping", "right*140", 2},
      {"steed", "a jump off it", "right>1918 right+attack+jump*80", 24},
      {"car", "a jump", "none>1921 jump*80", 13},
      {"suit", "a jump", "right>1928 right+jump*80", 6, 2},
      {"shotgun", "a jump and a blast downward", "right>1925 right+jump*42 right+down right*90", 19},
      {"revolver", "walking", "right>1925 right+jump*80", 10},
      {"revolver", "at mach 3", "right+attack>1920 right+attack+jump*80", 19},
  });
}

TEST(FormsTable, TopSpeedsAndRunUps) {
  const struct {
    const char *form, *keys;
    int speed, cells;  // the top speed, and the cells after which the player has it
  } runs[] = {
      {on_foot, "right*60", 8, 3},
      {on_foot, "right+attack*300", 20, 111},
      {"knight", "right*60", 6, 2},
      {"box", "right*60", 12, 3},
      {"barrel", "right*60", 8, 3},
      {"barrel", "right+attack*120", 14, 24},
      {"hen", "right*60", 8, 2},
      {"ghost", "right*60", 6, 2},
      {"rocket", "right*90", 16, 17},
      {"bubble", "right*40", 8, 3},
      {"balloon", "right*40", 6, 2},
      {"pepper", "right*40", 8, 2},
      {"bomb", "none right*60", 5, 1},
      {"fire mouth", "right*60", 8, 3},
      {"cheese", "right*60", 6, 3},
      {"rider", "right*60", 8, 3},
      {"rider", "right+attack*60", 12, 11},
      {"steed", "right*60", 16, 12},
      {"car", "none*60", 13, 6},
      {"suit", "right*60", 4, 1},
      {"washing machine", "right*60", 8, 5},
  };
  for (const auto& run : runs) {
    Stage s(hall_of(400, 24));
    s.run(3);
    give(s, run.form);
    const double start = s.player().x;
    int top = 0, cells = 0;
    s.play(run.keys, [&](const obj_player& player) {
      if (!reached(player.hsp, top + 1)) return;
      top = int(player.hsp + tolerance);
      cells = std::ceil((player.x - start) / cell);
    });
    EXPECT_EQ(top, run.speed) << run.form << ": " << run.keys;
    EXPECT_EQ(cells, run.cells) << run.form << ": " << run.keys;
  }
}

}  // namespace
