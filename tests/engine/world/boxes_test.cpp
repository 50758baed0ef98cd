// Collision boxes: their shape, what they touch, how far they are apart, and which of them a line meets.
#include "tests/engine/world/scribe.h"

namespace {
struct WorldBoxes : WithScribes {};
// The box of spr_solid covers the pixels 0 to 31 in both directions, that of spr_player_mask -16 to 15 across and -16
// to 45 down.

TEST_F(WorldBoxes, ABoxIsThatOfItsMaskScaledAndMirrored) {
  const Sprite player = spr_player_mask, solid = spr_solid;
  // Scaling acts on the edges of the pixels around the origin. The 32 columns of spr_solid at x =
  // 100, mirrored, therefore cover 68 to 99, not 69 to 100. At twice the width, x = 99.5 first
  // rounds to 100, and 64 columns end at 163.
  const struct {
    const char* what;
    Sprite sprite, mask;
    double x = 0, y = 0, scale_x = 1, scale_y = 1;
    // Left, top, right and bottom, the last pixels included. A case that leaves it out expects an
    // empty box.
    Box box;
  } cases[] = {
      {.what = "plain", .sprite = player, .x = 100, .y = 100, .box = {84, 84, 115, 145}},
      {.what = "symmetric, mirrored", .sprite = player, .scale_x = -1, .box = {-16, -16, 15, 45}},
      {.what = "mirrored", .sprite = solid, .x = 100, .y = 100, .scale_x = -1, .box = {68, 100, 99, 131}},
      {.what = "wide", .sprite = solid, .x = 99.5, .y = 99.49, .scale_x = 2, .box = {100, 99, 163, 130}},
      {.what = "low", .sprite = solid, .x = 99.5, .y = 99.49, .scale_y = 0.5, .box = {100, 99, 131, 114}},
      {.what = "between pixels", .sprite = solid, .x = -0.5, .y = -0.51, .box = {0, -1, 31, 30}},
      {.what = "with another mask", .sprite = solid, .mask = player, .box = {-16, -16, 15, 45}},
      {.what = "without a mask", .sprite = solid, .mask = no_mask},
      {.what = "without a sprite"},
      {.what = "too narrow", .sprite = solid, .scale_x = 0.001},
  };
  for (const auto& want : cases) {
    SCOPED_TRACE(want.what);
    auto& one = scribe("one", want.x, want.y);
    one.sprite = want.sprite;
    one.mask = want.mask;
    one.scale_x = want.scale_x;
    one.scale_y = want.scale_y;
    const Box real = one.box();
    // Empty boxes count as equal whatever their edges are.
    EXPECT_TRUE(real == want.box || (real.empty() && want.box.empty()))
        << real.left << ' ' << real.top << ' ' << real.right << ' ' << real.bottom;
    // The search has to agree with `box()`, and an empty box finds nothing. This needs a world in
    // which no scribe of an earlier case is left, hence the `destroy` at the end of the round.
    EXPECT_EQ(first_in(want.box, obj_scribe::kind), want.box.empty() ? nullptr : &one);
    one.draw_scale_x = 9;
    one.angle = 45;
    EXPECT_EQ(one.box(), real) << "what is only for the picture should not change the box";
    destroy(one);
  }
}

TEST_F(WorldBoxes, TouchingMeansSharingAPixelAndAskingMovesNothing) {
  auto &a = scribe("a", 0, 0), &b = scribe("b", 32, 32), &c = scribe("c", 32, 0);  // they meet at a corner and a side
  for (auto* one : {&a, &b, &c}) one->sprite = spr_solid;
  EXPECT_EQ(a.touching<obj_scribe>(), nullptr);
  // Moved by one pixel, `a` covers 1 to 32 both ways. It then shares the pixel (32, 32) with `b`
  // and a column with `c`, and the older of the two is the answer.
  EXPECT_EQ(a.touching<obj_scribe>(1, 1), &b);
  EXPECT_EQ(a.all_touching<obj_scribe>(1, 1).size(), 2u);
  // The shifted place is rounded like any other: 0.5 becomes one pixel, which reaches column 32,
  // and 0.49 becomes none. An instance does not overlap itself.
  EXPECT_TRUE(a.overlaps(c, 0.5, 0));
  EXPECT_FALSE(a.overlaps(c, 0.49, 0) || a.overlaps(a));
  EXPECT_EQ(a.x, 0);
  b.x += 200;  // the next query already knows the new place
  EXPECT_EQ(a.touching<obj_scribe>(1, 1), &c);
}

TEST_F(WorldBoxes, DistancesLieBetweenOriginsOrBetweenBoxes) {
  auto &a = scribe("a", 0, 0), &far = scribe("far", 232, 32), &near = scribe("near", 32, 0);
  for (auto* one : {&a, &far, &near}) one->sprite = spr_solid;
  EXPECT_DOUBLE_EQ(distance(a, far), std::hypot(232, 32));
  // Box distances count from outer pixel to outer pixel: from column 31 to 232 are 201, from row
  // 31 to 32 is 1. Neighbours without a gap are thus 1 apart, and only a shared pixel gives 0.
  EXPECT_DOUBLE_EQ(box_distance(a, far), std::hypot(201, 1));
  EXPECT_EQ(box_distance(a, near), 1);
  near.x = 31;
  EXPECT_EQ(box_distance(a, near), 0);
}

TEST_F(WorldBoxes, OutsideMeansTheWholeBoxBeyondAMargin) {
  add_room({.room = room_named("plain")});
  begin_game(room_named("plain"));
  auto &boxed = scribe("boxed"), &bare = scribe("bare");  // without a box, an instance counts as one pixel
  boxed.sprite = spr_solid;
  const int width = spr_solid->width;

  view = {100.5, 0, 960, 540};
  constexpr int first_pixel = 101;  // of the view, rounded. Both instances end right before it
  // The box now covers 69 to 100, and the bare instance stands at 100. A margin of 1 takes in
  // column 100, so neither is outside any more.
  boxed.x = first_pixel - width;
  bare.x = first_pixel - 1;
  for (const Instance* one : {&boxed, &bare}) {
    EXPECT_TRUE(one->outside_view());
    EXPECT_FALSE(one->outside_view(1));
    EXPECT_FALSE(one->outside_room());
  }
  // One ends at column -1, the other stands in the first column behind the right edge, so both
  // sides of the room are tried.
  boxed.x = -width;
  bare.x = room_width();
  for (const Instance* one : {&boxed, &bare}) {
    EXPECT_TRUE(one->outside_room());
    EXPECT_FALSE(one->outside_room(1));
  }
  // The view is shared state and would otherwise stay shifted for later tests.
  view = {};
}

TEST_F(WorldBoxes, ALineMeetsTheNearestInstanceFirst) {
  auto &near = scribe("near", 100, 0), &far = scribe("far", 200, 0);
  near.sprite = far.sprite = spr_solid;
  // Row 31 is the last that the boxes cover. Nearness counts from the line's start, so the
  // reversed line meets the younger `far` first.
  EXPECT_EQ(first_on_line<obj_scribe>({0, 31}, {300, 31}), &near);
  EXPECT_EQ(first_on_line<obj_scribe>({300, 31}, {0, 31}), &far);
  EXPECT_EQ(first_on_line<obj_scribe>({0, 32}, {300, 32}), nullptr);
  EXPECT_FALSE(any_on_line<obj_scribe>({0, 0}, {99, 0}));
  // The end point belongs to the line: column 100 is the first of `near`.
  EXPECT_TRUE(any_on_line<obj_scribe>({0, 0}, {100, 0}));
}

TEST_F(WorldBoxes, ATriangleMeetsWhatItsTipTouches) {
  auto &beside = scribe("beside", 100, 0), &touched = scribe("touched", 200, 0);
  beside.sprite = touched.sprite = spr_solid;
  // At row 31, the left side of the upper triangle is at x = 201, well clear of `beside`, which
  // ends at 131. A search by the triangle's bounding rectangle would return `beside`, as it is the
  // older one.
  const Point left{0, 500}, right{400, 500}, tip_inside{210, 10}, tip_below{210, 33};
  EXPECT_EQ(first_in_triangle<obj_scribe>(tip_inside, left, right), &touched);
  EXPECT_EQ(first_in_triangle<obj_scribe>(tip_below, left, right), nullptr);
}
}  // namespace
