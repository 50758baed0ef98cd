/*
 * Checks what breaks blocks, and what breaking does to the one who breaks them. Whole runs are
 * played twice, with and without walls, and compared frame by frame. For single blocks, the tests
 * set the player's state and speed by hand and call scr_collide_destructibles once, without
 * running a frame, so that he neither moves nor changes state in between. Slams are played with
 * keys, because there the end of the fall matters. Weapons are made on top of a block, far from
 * the player, and get one frame to act.
 */
#include "level/objects/blocks/breaking.h"

#include "global.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/blows/hen_blow.h"
#include "sprites.h"
#include "tests/level/objects/blocks/in_the_air.h"

namespace {

using Breaking = InTheAir;

// ---- Running through walls of blocks -----------------------------------------------------------

// Builds walls of blocks, from the floor to the sky, with gaps between them. The player gets room to start.
void build_walls(const TerrainText& ground, double player_x) {
  const int columns = static_cast<int>(ground[0].size()), rows = static_cast<int>(ground.size());
  constexpr int wall = 3, gap = 2, room_to_start = 4;  // cells
  for (int column = 0; column < columns; ++column) {
    // For a player in column 80, columns 76 to 84 stay free on both sides, so the same walls serve
    // runs to the left and to the right.
    const bool near_player = std::abs(column - static_cast<int>(player_x) / cell) <= room_to_start;
    // The pattern repeats every 5 columns: 0, 1 and 2 are wall, 3 and 4 are gap. To the right of a
    // player in column 80, the first wall takes columns 85 to 87.
    if (near_player || column % (wall + gap) >= wall) continue;
    for (int row = 0; row < rows; ++row) {
      const double x = column * cell, y = row * cell;
      // Looks at the middle of the cell, as a point on its edge could touch a neighbour. Cells of
      // solid ground get no block.
      if (!first_at<obj_solid>(x + cell / 2, y + cell / 2)) make<obj_destroyable>(x, y);
    }
  }
}

// The player's places in each frame of a run, with or without walls of blocks in his way
std::vector<std::pair<double, double>> places_in_run(const TerrainText& ground, Key way, bool walled) {
  Stage s(ground);
  if (walled) build_walls(ground, s.player().x);
  std::vector<std::pair<double, double>> places;
  s.hold(way, Key::attack);
  for (int frame = 0; frame < 150; ++frame) {
    s.run(1);
    places.push_back({s.player().x, s.player().y});
  }
  // Without this, equal places could also mean that the walls were missing or out of his way. What
  // he breaks is entered in global.saveroom.
  EXPECT_TRUE(!walled || global.saveroom.size() > 50) << "the runner should have broken the walls";
  return places;
}

TEST(BlocksInTheWay, DoNotSlowARunnerOnFlatGroundOrUphill) {
  const std::string air(160, '.'), floor(160, '#'), hill(36, '#');
  std::string flat = air;
  flat[80] = 'P';
  // The raw string holds four backslashes, a slope down into the valley, and the four slashes lead
  // up again, so he runs uphill in either direction. The parts are 36, 4, 80, 4 and 36 cells, 160
  // in all, which keeps the player in column 80.
  const std::string valley = hill + R"(\\\\)" + flat.substr(40, 80) + "////" + hill;
  for (const std::string& row : {flat, valley})
    for (Key way : {Key::right, Key::left}) {
      SCOPED_TRACE((way == Key::right ? "to the right in " : "to the left in ") + row);
      const TerrainText ground{air, air, air, air, row, floor};
      const auto free = places_in_run(ground, way, false), walled = places_in_run(ground, way, true);
      // The places must be exactly equal, not just close. The first difference ends the test,
      // since later frames would only carry it on.
      for (std::size_t frame = 0; frame < free.size(); ++frame)
        ASSERT_EQ(walled[frame], free[frame]) << "in frame " << frame;
    }
}

// ---- Single blocks -----------------------------------------------------------------------------

enum Where { ahead, above, below };

// The place for a block of one cell that touches this body
Point beside(const Box& body, Where where) {
  const double left = body.left, top = body.top;
  // The right and bottom edges of a box are its last pixels, so the next free place is one
  // farther. Above, the block has to start a whole cell higher for its lower side to meet the top.
  if (where == ahead) return {body.right + 1.0, top};
  if (where == above) return {left, top - cell};
  return {left, body.bottom + 1.0};
}

TEST_F(Breaking, EachMoveBreaksItsOwnBlocks) {
  struct Case {
    int state;
    double hsp = 0, vsp = 0;
    Where where;  // the place of the block, next to the player
    Kind* block;
    bool breaks;
    // Other moves keep or change their speed: a Sjump slows from -14 to -11, a fall with freefall
    // stays at 15, and firemouth is thrown up from 5 to -11.
    double vsp_after = 0;  // a jump ends at the block overhead, also if it breaks
  };
  Kind* const small = &obj_destroyable::kind;
  Kind* const big = &obj_bigdestructibles::kind;
  Kind* const metal = &obj_metalblock::kind;
  Kind* const marble = &obj_marbleblock::kind;
  // Several cases come in pairs that differ in one thing, to pin down a limit: marble holds at a
  // speed of 16 and breaks at 17, and at a speed of 10 a big block withstands mach2 but not
  // machroll.
  const Case cases[] = {
      {.state = states::normal, .hsp = 6, .where = ahead, .block = small, .breaks = false},
      {.state = states::mach3, .hsp = 14, .where = ahead, .block = small, .breaks = true},
      {.state = states::mach2, .hsp = 10, .where = ahead, .block = small, .breaks = true},
      {.state = states::mach2, .hsp = 10, .where = ahead, .block = big, .breaks = false},
      {.state = states::machroll, .hsp = 10, .where = ahead, .block = big, .breaks = true},
      {.state = states::crouchslide, .hsp = 10, .where = ahead, .block = big, .breaks = false},
      {.state = states::punch, .hsp = 10, .where = ahead, .block = big, .breaks = true},
      {.state = states::jump, .vsp = -8, .where = above, .block = small, .breaks = true},
      {.state = states::Sjump, .vsp = -14, .where = above, .block = small, .breaks = true, .vsp_after = -11},
      {.state = states::climbwall, .vsp = -8, .where = above, .block = small, .breaks = true, .vsp_after = -8},
      {.state = states::normal, .vsp = -8, .where = above, .block = small, .breaks = false, .vsp_after = -8},
      {.state = states::freefall, .vsp = 15, .where = below, .block = big, .breaks = true, .vsp_after = 15},
      {.state = states::jump, .vsp = 15, .where = below, .block = small, .breaks = false, .vsp_after = 15},
      {.state = states::firemouth, .vsp = 5, .where = below, .block = small, .breaks = true, .vsp_after = -11},
      {.state = states::mach2, .hsp = 11, .where = ahead, .block = metal, .breaks = false},
      {.state = states::mach3, .hsp = 12, .where = ahead, .block = metal, .breaks = true},
      {.state = states::mach3, .hsp = 16, .where = ahead, .block = marble, .breaks = false},
      {.state = states::mach3, .hsp = 17, .where = ahead, .block = marble, .breaks = true},
  };
  for (const Case& c : cases) {
    const Point place = beside(player.box(), c.where);
    Instance& block = make(*c.block, place.x, place.y);
    player.state = c.state;
    // Both speeds are set alike, so the outcome does not depend on which of them a rule reads.
    player.hsp = player.movespeed = c.hsp;
    player.vsp = c.vsp;
    scr_collide_destructibles();
    const std::string what = states::name(c.state) + " at a " + c.block->name;
    EXPECT_EQ(!block.alive(), c.breaks) << what;
    EXPECT_EQ(player.vsp, c.vsp_after) << what;
    // A block that held would otherwise still touch the player in the next case and affect its
    // result.
    if (block.alive()) remove(block);
  }
}

TEST_F(Breaking, OnlyALongSlamBreaksMetal) {
  const Box body = player.box();
  const auto& metal = make<obj_metalblock>(body.left, body.bottom + 1);
  player.state = states::freefall;
  player.vsp = 10;
  // One below the limit must fail and the limit itself must do, so the comparison includes it. The
  // same block serves for both, as the first blow leaves it whole.
  player.freefallsmash = player.force_of_heavy_blow - 1;
  scr_collide_destructibles();
  EXPECT_TRUE(metal.alive());
  player.freefallsmash = player.force_of_heavy_blow;
  scr_collide_destructibles();
  EXPECT_FALSE(metal.alive());
}

TEST(Slam, GoesOnThroughMetalThatItBreaks) {
  // The fall from row 2 down to row 16 gives the slam time to gather the force that metal takes.
  constexpr int metal_row = 16, floor_row = 23;
  TerrainText rows(floor_row + 1, "....");
  rows[2] = ".P..";
  rows[floor_row] = "####";
  Stage s(rows);
  make<obj_metalblock>(cell, metal_row * cell);
  s.play("none*2 down?freefallland");
  // If the metal had ended the slam, he would stand at the top of row 16 and not at that of row
  // 23.
  EXPECT_EQ(s.player().box().bottom + 1, floor_row * cell);
}

// The player lands on the edge of the floor, half above a block whose top is 5 pixels lower. From some heights, the
// last frame of his fall is too short to reach the block.
TEST(Slam, EndsBesideABlockThatItDoesNotReach) {
  // The floor covers columns 0 to 3, so it ends at 4 cells, where the block begins.
  constexpr int floor_row = 9, edge = 4 * cell, fastest_fall = 20;
  TerrainText rows(floor_row + 1, "........");
  rows[3] = "...P....";
  rows[floor_row] = "####....";
  // Starts from 0 to 20 pixels higher span one frame of the fastest fall, so the distance left for
  // the last frame differs from one start to the next.
  for (int higher = 0; higher <= fastest_fall; ++higher) {
    Stage s(rows);
    make<obj_destroyable>(edge, floor_row * cell + 5);
    s.player().x = edge;
    s.player().y -= higher;
    s.play("none*2 down none*120");
    // A slam that waited for the block after he has landed on the floor would keep him out of
    // states::normal.
    EXPECT_EQ(s.player().state, states::normal) << "after a fall from " << higher << " pixels higher";
  }
}

TEST_F(Breaking, EachWeaponBreaksItsOwnBlocks) {
  const struct {
    Kind &weapon, &block;
    bool breaks;
  } cases[] = {
      {.weapon = obj_bombexplosion::kind, .block = obj_tntblock::kind, .breaks = true},
      {.weapon = obj_bombexplosion::kind, .block = obj_rockblock::kind, .breaks = false},
      {.weapon = obj_dynamiteexplosion::kind, .block = obj_bombblock::kind, .breaks = true},
      {.weapon = obj_bombexplosion::kind, .block = obj_rattumble::kind, .breaks = false},
      {.weapon = obj_bombexplosion::kind, .block = obj_rattumble_big::kind, .breaks = true},
      {.weapon = obj_morthitbox::kind, .block = obj_ratblock::kind, .breaks = true},
  };
  constexpr Point place{600, 0};  // far from the player
  constexpr Box around_place{500, -100, 700, 100};
  for (const auto& c : cases) {
    // The block may be gone after the frame, so it is held by a reference that can be asked
    // whether it still exists.
    const AnyRef block = make(c.block, place.x, place.y);
    // The shift of 10 pixels still leaves the two overlapping. A common mask gives all weapons the
    // same shape, so only their kind decides.
    make(c.weapon, place.x + 10, place.y + 10).mask = spr_player_mask;
    s.run(1);
    EXPECT_EQ(!block, c.breaks) << c.weapon.name << " at a " << c.block.name;
    // Clears away the weapon, a block that held and anything that a broken one left, as the next
    // case uses the same place.
    for (auto& one : all_in<Instance>(around_place)) remove(one);
  }
}

}  // namespace
