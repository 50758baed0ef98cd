// Compares every answer of the grid with a plain search of all instances, while these move, change and vanish.
#include <gtest/gtest.h>

#include <algorithm>
#include <vector>

#include "engine/world.h"
#include "sprites.h"

namespace {
struct obj_piece : Instance {
  KIND(obj_piece, Instance)
};
DEFINE_KIND(obj_piece)
struct obj_brick : obj_piece {
  KIND(obj_brick, obj_piece)
};
DEFINE_KIND(obj_brick)
struct obj_loner : Instance {
  KIND(obj_loner, Instance)
};
DEFINE_KIND(obj_loner)

Chance dice(7);
double far_or_near() { return dice.one_in(10) ? dice.whole(-100000, 100000) : dice.real(-300, 1300); }
Point somewhere() { return {double(dice.whole(-300, 1300)), double(dice.whole(-300, 1300))}; }

void change_somehow(Instance& one) {
  const Sprite masks[] = {no_mask, Sprite(), spr_player_mask};
  switch (dice.whole(0, 13)) {  // the cases 10 to 13 are plain moves, which are the most common change
    case 0:
      one.x = far_or_near();
      one.y = far_or_near();
      break;
    case 1: one.scale_x = dice.real(-3, 3); break;
    case 2: one.scale_y = dice.one_in(20) ? dice.whole(-300, 300) : dice.real(-2, 2); break;
    case 3: one.mask = dice.one_of(masks); break;
    case 4: one.sprite = all_sprites()[dice.whole(0, 400)]; break;
    case 5: put_to_sleep(one); break;
    case 6: wake(one); break;
    case 7: freeze(one); break;
    case 8: thaw(one); break;
    case 9:
      if (dice.one_in(4)) destroy(one);
      break;
    default:
      one.x += dice.real(-20, 20);
      one.y += dice.real(-20, 20);
  }
}

// How far along the line from `from` to `to` a box is met: 0 is the start, 1 the end. On one stretch the line lies
// between the box's left and right, on another between its top and bottom. Where both overlap, it is inside the box.
constexpr double never = 2;
double met_at(const Box& box, Point from, Point to) {
  double enters = 0, leaves = 1;
  const double starts[] = {from.x, from.y}, ways[] = {to.x - from.x, to.y - from.y};
  // A line runs between the middles of pixels, and a box covers its outer pixels whole.
  const double lows[] = {box.left - 0.5, box.top - 0.5}, highs[] = {box.right + 0.5, box.bottom + 0.5};
  for (int i = 0; i < 2; ++i) {
    if (ways[i] == 0 && (starts[i] < lows[i] || starts[i] > highs[i])) return never;
    if (ways[i] == 0) continue;
    const double at_low = (lows[i] - starts[i]) / ways[i], at_high = (highs[i] - starts[i]) / ways[i];
    enters = std::max(enters, std::min(at_low, at_high));
    leaves = std::min(leaves, std::max(at_low, at_high));
  }
  return enters <= leaves ? enters : never;
}
bool inside(Point p, Point a, Point b, Point c) {
  auto side = [&](Point from, Point to) {
    return (to.x - from.x) * (p.y - from.y) - (to.y - from.y) * (p.x - from.x);
  };
  const double sides[] = {side(a, b), side(b, c), side(c, a)};
  return std::min({sides[0], sides[1], sides[2]}) >= 0 || std::max({sides[0], sides[1], sides[2]}) <= 0;
}

template <class Test>
std::vector<Instance*> plain_scan(const Kind& kind, Test test) {
  std::vector<Instance*> found;
  for (Instance& one : all(kind))
    if (!one.box().empty() && test(one.box())) found.push_back(&one);
  return found;
}

int hits = 0;  // searches that have found something

void compare_in_box(const Kind& kind, const Box& box) {
  const auto there = plain_scan(kind, [&](const Box& other) { return other.touches(box); });
  ASSERT_EQ(all_in(box, kind).found, there);
  ASSERT_EQ(first_in(box, kind), there.empty() ? nullptr : there[0]);
  if (there.empty()) return;
  ASSERT_EQ(first_in(box, kind, there[0]), there.size() > 1 ? there[1] : nullptr);
  ++hits;
}

void compare_on_line(const Kind& kind, Point a, Point b) {
  auto met = plain_scan(kind, [&](const Box& other) { return met_at(other, a, b) <= 1; });
  std::stable_sort(met.begin(), met.end(),
                   [&](Instance* p, Instance* q) { return met_at(p->box(), a, b) < met_at(q->box(), a, b); });
  ASSERT_EQ(first_on_line(a, b, kind), met.empty() ? nullptr : met[0]);
  if (!met.empty()) ++hits;
}

// A box touches a triangle if a side of the triangle meets it, or if the whole box lies inside, its corner included.
void compare_in_triangle(const Kind& kind, Point a, Point b, Point c) {
  const auto covered = plain_scan(kind, [&](const Box& other) {
    return met_at(other, a, b) <= 1 || met_at(other, b, c) <= 1 || met_at(other, c, a) <= 1 ||
           inside({double(other.left), double(other.top)}, a, b, c);
  });
  ASSERT_EQ(first_in_triangle(a, b, c, kind), covered.empty() ? nullptr : covered[0]);
  if (!covered.empty()) ++hits;
}

Kind& any_kind() {
  Kind* const kinds[] = {&obj_piece::kind, &obj_brick::kind, &obj_loner::kind};
  return *dice.one_of(kinds);
}

void change_the_world() {
  if (count(Instance::kind) < 150) {
    Kind& kind = any_kind();
    const double x = far_or_near(), y = far_or_near();
    make(kind, x, y);
  }
  for (Instance* one : std::vector(Instance::kind.members))
    if (dice.one_in(20) && one->alive()) change_somehow(*one);
  if (dice.one_in(50)) run_frame();
}

void compare_somewhere() {
  const Kind& kind = dice.one_in(4) ? Instance::kind : any_kind();
  // A few lines and boxes are far longer than the grid is high.
  constexpr int very_long = 50000;
  const Point a = somewhere(), b = dice.one_in(9) ? Point{a.x, a.y + very_long} : somewhere(), c = somewhere();
  const int highest = dice.one_in(9) ? very_long : 200;
  const int width = dice.whole(0, 200), height = dice.whole(0, highest);
  compare_in_box(kind, {int(a.x), int(a.y), int(a.x) + width, int(a.y) + height});
  compare_on_line(kind, a, b);
  compare_in_triangle(kind, a, b, c);
}

TEST(WorldGrid, FindsWhatAPlainSearchFinds) {
  empty_world();
  constexpr int rounds = 4000;
  for (int round = 0; round < rounds && !HasFatalFailure(); ++round) {
    SCOPED_TRACE(round);
    change_the_world();
    compare_somewhere();
  }
  EXPECT_GT(hits, rounds) << "too few searches have found anything to compare";
  empty_world();
}
}  // namespace
