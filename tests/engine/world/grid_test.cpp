// The grid, by which the world finds instances at a place. Each of its answers is compared with that of a plain search
// of all instances, while these move, change and vanish.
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

// ---- The plain search --------------------------------------------------------------------------

// The stretch of a line that lies between two limits, as parts of its length: 0 is its start, 1 its end.
struct Stretch {
  double enters = 0, leaves = 1;
};
constexpr double never = 2;
Stretch between(double low, double high, double start, double end) {
  const double way = end - start;
  if (way == 0) return start >= low && start <= high ? Stretch{} : Stretch{.enters = never};
  const double at_low = (low - start) / way, at_high = (high - start) / way;
  return {std::min(at_low, at_high), std::max(at_low, at_high)};
}

// How far along the line from `from` to `to` a box is met.
double met_at(const Box& box, Point from, Point to) {
  // A line runs between the middles of pixels, and a box covers its outer pixels whole.
  const Stretch across = between(box.left - 0.5, box.right + 0.5, from.x, to.x);
  const Stretch down = between(box.top - 0.5, box.bottom + 0.5, from.y, to.y);
  const double enters = std::max({0.0, across.enters, down.enters});
  const double leaves = std::min({1.0, across.leaves, down.leaves});
  return enters <= leaves ? enters : never;
}

bool is_in_triangle(Point p, Point a, Point b, Point c) {
  auto side = [&](Point from, Point to) { return (to.x - from.x) * (p.y - from.y) - (to.y - from.y) * (p.x - from.x); };
  const auto [least, most] = std::minmax({side(a, b), side(b, c), side(c, a)});
  return least >= 0 || most <= 0;  // on the same side of all three
}

template <class Test>
std::vector<Instance*> plain_search(const Kind& kind, Test test) {
  std::vector<Instance*> found;
  for (Instance& one : all(kind))
    if (!one.box().empty() && test(one.box())) found.push_back(&one);
  return found;
}

// ---- The comparison ----------------------------------------------------------------------------

struct WorldGrid : testing::Test {
  Chance dice{7};
  int finds = 0;  // searches that have found something

  WorldGrid() { empty_world(); }
  ~WorldGrid() override { empty_world(); }

  double far_or_near() { return dice.one_in(10) ? dice.whole(-100000, 100000) : dice.real(-300, 1300); }
  Point somewhere() { return {double(dice.whole(-300, 1300)), double(dice.whole(-300, 1300))}; }
  Kind& any_kind() {
    Kind* const kinds[] = {&obj_piece::kind, &obj_brick::kind, &obj_loner::kind};
    return *dice.one_of(kinds);
  }

  void change_somehow(Instance& one) {
    const Sprite masks[] = {no_mask, Sprite(), spr_player_mask};
    switch (dice.whole(0, 13)) {  // the cases 10 to 13 are plain moves, which are the most common change
      case 0: one.x = far_or_near(), one.y = far_or_near(); break;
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

  void change_the_world() {
    constexpr int crowd = 150;
    if (count(Instance::kind) < crowd) {
      Kind& kind = any_kind();
      const double x = far_or_near(), y = far_or_near();
      make(kind, x, y);
    }
    for (Instance* one : std::vector(Instance::kind.members))
      if (dice.one_in(20) && one->alive()) change_somehow(*one);
    if (dice.one_in(50)) run_frame();
  }

  void compare_in_box(const Kind& kind, const Box& box) {
    const auto there = plain_search(kind, [&](const Box& other) { return other.touches(box); });
    ASSERT_EQ(all_in(box, kind).found, there);
    ASSERT_EQ(first_in(box, kind), there.empty() ? nullptr : there[0]);
    if (there.empty()) return;
    ASSERT_EQ(first_in(box, kind, there[0]), there.size() > 1 ? there[1] : nullptr);
    ++finds;
  }

  void compare_on_line(const Kind& kind, Point a, Point b) {
    auto met = plain_search(kind, [&](const Box& box) { return met_at(box, a, b) <= 1; });
    std::ranges::stable_sort(met, {}, [&](const Instance* one) { return met_at(one->box(), a, b); });
    ASSERT_EQ(first_on_line(a, b, kind), met.empty() ? nullptr : met[0]);
    finds += !met.empty();
  }

  // A box touches a triangle if a side of the triangle meets it, or if the whole box lies inside, its corner included.
  void compare_in_triangle(const Kind& kind, Point a, Point b, Point c) {
    const auto covered = plain_search(kind, [&](const Box& box) {
      const bool meets_side = met_at(box, a, b) <= 1 || met_at(box, b, c) <= 1 || met_at(box, c, a) <= 1;
      return meets_side || is_in_triangle({double(box.left), double(box.top)}, a, b, c);
    });
    ASSERT_EQ(first_in_triangle(a, b, c, kind), covered.empty() ? nullptr : covered[0]);
    finds += !covered.empty();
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
};

TEST_F(WorldGrid, FindsWhatAPlainSearchFinds) {
  constexpr int rounds = 4000;
  for (int round = 0; round < rounds && !HasFatalFailure(); ++round) {
    SCOPED_TRACE(round);
    change_the_world();
    compare_somewhere();
  }
  EXPECT_GT(finds, rounds) << "too few searches have found anything to compare";
}
}  // namespace
