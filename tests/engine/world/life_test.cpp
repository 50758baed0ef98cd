// How instances live and die, sleep and freeze, are found and remembered; their boxes and distances.
#include "tests/engine/world/scribe.h"

namespace {
struct WorldLife : WithScribes {};

struct obj_beast : obj_scribe {
  KIND(obj_beast, obj_scribe)
};
DEFINE_KIND(obj_beast)
struct obj_cub : obj_beast {
  KIND(obj_cub, obj_beast)
};
DEFINE_KIND(obj_cub)
struct obj_moth : Instance {  // destroys itself as soon as it is made
  KIND(obj_moth, Instance)
  int light = 0;
  void create() override { destroy(*this); }
};
DEFINE_KIND(obj_moth)

std::string names(const Kind& kind) {
  std::string text;
  for (Instance& one : all(kind)) text += static_cast<obj_scribe&>(one).name;
  return text;
}

TEST_F(WorldLife, ADestroyedInstanceIsGoneAtOnceButItsHandlerRunsToItsEnd) {
  auto &a = scribe("a", 10, 10), &b = scribe("b", 10, 10);
  a.sprite = b.sprite = spr_solid;
  // Both calls do nothing, because `a` is being destroyed already.
  a.does["is destroyed"] = a.does["cleans up"] = [&] {
    destroy(a);
    remove(a);
  };
  a.does["steps"] = [&] {
    destroy(a);
    EXPECT_FALSE(a.alive());
    EXPECT_EQ(first<obj_scribe>(), &b);
    EXPECT_EQ(first_at<obj_scribe>(20, 20), &b);
    EXPECT_EQ(find(a.id()), nullptr);
    EXPECT_EQ(std::vector(everyone_to_draw()), std::vector<Instance*>{&b});
    a.x = 77;
  };
  EXPECT_EQ(frame("a "), "a begins, a steps, a is destroyed, a cleans up");
  EXPECT_EQ(a.x, 77);
  remove(b);
  EXPECT_EQ(read("b "), "b cleans up") << "`remove` should not run `destroyed`";
}

TEST_F(WorldLife, CallingDestroyedAloneDestroysNothing) {
  auto& stays = scribe("stays");
  stays.destroyed();
  EXPECT_TRUE(stays.alive());
}

TEST_F(WorldLife, AnInstanceMayDestroyItselfWhenItIsMade) {
  make<obj_moth>(3, 3).light = 5;  // the memory stays valid until the frame ends
  EXPECT_FALSE(exists<obj_moth>());
}

TEST_F(WorldLife, ALoopSkipsInstancesThatDieOrAppearDuringIt) {
  for (const char* name : {"a", "b", "c", "d"}) scribe(name);
  std::string visited;
  for (auto& one : all<obj_scribe>()) {
    visited += one.name;
    if (one.name != "a") continue;
    destroy(*nth<obj_scribe>(1));       // b
    put_to_sleep(*nth<obj_scribe>(1));  // c, which is the second one now
    scribe("new");
  }
  EXPECT_EQ(visited, "ad");
  EXPECT_EQ(names(obj_scribe::kind), "adnew");
}

TEST_F(WorldLife, KindsAreFoundWithTheirChildrenOldestFirst) {
  scribe("a", 0, 0);
  make<obj_cub>(50, 0).name = "b";
  make<obj_beast>(10, 0).name = "c";
  make<obj_cub>(-10, 0).name = "d";
  EXPECT_EQ(names(obj_scribe::kind) + " " + names(obj_beast::kind) + " " + names(obj_cub::kind), "abcd bcd bd");
  EXPECT_EQ(count<obj_beast>(), 3);
  EXPECT_EQ(nth<obj_beast>(1)->name, "c");
  EXPECT_EQ(nth<obj_beast>(3), nullptr);
  EXPECT_EQ(nearest<obj_beast>(0, 0)->name, "c");  // the oldest of several equally near ones
  EXPECT_EQ(nearest<obj_moth>(0, 0), nullptr);
}

TEST_F(WorldLife, AnInstanceKnowsItsKindAndItsParents) {
  Instance& cub = make<obj_cub>();
  EXPECT_TRUE(cub.is<obj_scribe>());
  EXPECT_FALSE(cub.is<obj_moth>());
  EXPECT_TRUE(cub.is_exactly<obj_cub>());
  EXPECT_FALSE(cub.is_exactly<obj_beast>());
  EXPECT_TRUE(cub.parent_is<obj_beast>());
  EXPECT_FALSE(cub.parent_is<obj_scribe>());
  EXPECT_EQ(kind_named("obj_cub"), &obj_cub::kind);
  EXPECT_EQ(kind_named("obj_Cub"), nullptr);
}

TEST_F(WorldLife, AReferenceTellsWhetherItsInstanceIsAwakeAsleepOrGone) {
  auto& other = scribe("other");
  Ref<obj_scribe> ref = other;
  EXPECT_TRUE(ref);
  EXPECT_EQ(ref.get(), &other);
  EXPECT_EQ(ref->name, "other");
  put_to_sleep(other);
  EXPECT_FALSE(ref);
  EXPECT_TRUE(ref.exists());
  ref->name = "woken";
  wake(*ref);
  EXPECT_TRUE(ref);

  const Id id = other.id();
  destroy(other);
  EXPECT_FALSE(ref || ref.exists());
  EXPECT_EQ(ref->name, "woken");  // the memory stays valid until the frame ends
  run_frame();
  for (int i = 0; i < 10; ++i) EXPECT_NE(scribe("later").id(), id);  // one of these reuses the memory of `other`
  EXPECT_FALSE(ref || ref.exists() || ref.get());
  EXPECT_THROW(ref->name = "", std::logic_error);
  EXPECT_THROW(Ref<obj_scribe>()->name = "", std::logic_error);
}

TEST_F(WorldLife, AListHoldsAnIdentityOnceAndOutlivesItsInstance) {
  IdList list;
  const Id id = scribe("").id();
  EXPECT_TRUE(list.add(id));
  EXPECT_FALSE(list.add(id));
  empty_world();
  EXPECT_TRUE(list.holds(id));
  EXPECT_TRUE(list.drop(id));
  EXPECT_FALSE(list.drop(id));
  EXPECT_FALSE(list.holds(id));
}

TEST_F(WorldLife, AListKeepsItsOrderWhenMostOfItIsDropped) {
  IdList list;
  std::vector<Id> ids, kept;
  for (int i = 0; i < 200; ++i) {
    ids.push_back(scribe("").id());
    list.add(ids.back());
  }
  EXPECT_TRUE(std::is_sorted(ids.begin(), ids.end()));
  for (int i = 0; i < 200; ++i) {
    if (i % 10 == 0) kept.push_back(ids[i]);
    else list.drop(ids[i]);
  }
  EXPECT_EQ(list.ids(), kept);
  EXPECT_EQ(list.size(), kept.size());
  EXPECT_TRUE(list.holds(ids[190]));
  EXPECT_FALSE(list.holds(ids[191]));
}

TEST_F(WorldLife, EachThawEndsOnlyItsOwnFreeze) {
  auto& a = scribe("a");
  auto& beast = make<obj_beast>();
  auto& cub = make<obj_cub>();
  Frozen pause = freeze_all_but({&obj_beast::kind});
  EXPECT_TRUE(a.frozen());
  EXPECT_TRUE(cub.awake()) << "child kinds should be spared, too";
  Frozen lost_pad = freeze_all_but({&obj_cub::kind});
  EXPECT_TRUE(beast.frozen());
  EXPECT_TRUE(cub.awake());
  EXPECT_TRUE(scribe("made meanwhile").awake());
  thaw(lost_pad);
  EXPECT_TRUE(beast.awake());
  EXPECT_TRUE(a.frozen());
  destroy(a);
  thaw(pause);
  EXPECT_FALSE(a.awake()) << "a thaw should not bring back the dead";
}

TEST_F(WorldLife, AnInstanceIsAwakeOnlyIfItNeitherSleepsNorIsFrozen) {
  auto &woken = scribe("woken"), &tired = scribe("tired");
  put_to_sleep(woken);
  Frozen pause = freeze_all_but({});
  wake(woken);
  put_to_sleep(tired);
  EXPECT_FALSE(woken.awake());
  thaw(pause);
  EXPECT_TRUE(woken.awake());
  EXPECT_FALSE(tired.awake());
}

// ---- Boxes -------------------------------------------------------------------------------------

TEST_F(WorldLife, ABoxIsThatOfItsMaskScaledAndMirrored) {
  const Sprite player = spr_player_mask, solid = spr_solid;
  const struct {
    const char* what;
    Sprite sprite, mask;
    double x = 0, y = 0, scale_x = 1, scale_y = 1;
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
    EXPECT_TRUE(real == want.box || (real.empty() && want.box.empty()))
        << real.left << ' ' << real.top << ' ' << real.right << ' ' << real.bottom;
    EXPECT_EQ(first_in(want.box, obj_scribe::kind), want.box.empty() ? nullptr : &one);
    one.draw_scale_x = 9;
    one.angle = 45;
    EXPECT_EQ(one.box(), real) << "what is only for the picture should not change the box";
    destroy(one);
  }
}

TEST_F(WorldLife, TouchingMeansSharingAPixelAndAskingMovesNothing) {
  auto &a = scribe("a", 0, 0), &b = scribe("b", 32, 32), &c = scribe("c", 32, 0);
  for (auto* one : {&a, &b, &c}) one->sprite = spr_solid;
  EXPECT_EQ(a.touching<obj_scribe>(), nullptr);
  EXPECT_EQ(a.touching<obj_scribe>(1, 1), &b);
  EXPECT_EQ(a.all_touching<obj_scribe>(1, 1).size(), 2u);
  EXPECT_TRUE(a.overlaps(c, 0.5, 0));
  EXPECT_FALSE(a.overlaps(c, 0.49, 0) || a.overlaps(a));
  EXPECT_EQ(a.x, 0);
  b.x += 200;  // the next query already knows the new place
  EXPECT_EQ(a.touching<obj_scribe>(1, 1), &c);

  EXPECT_DOUBLE_EQ(distance(a, b), std::hypot(232, 32));
  EXPECT_DOUBLE_EQ(box_distance(a, b), std::hypot(201, 1));
  EXPECT_EQ(box_distance(a, c), 1);
  c.x = 31;
  EXPECT_EQ(box_distance(a, c), 0);
}

TEST_F(WorldLife, OutsideMeansTheWholeBoxBeyondAMargin) {
  add_room({.room = room_named("plain")});
  begin_game(room_named("plain"));
  auto &boxed = scribe("boxed"), &bare = scribe("bare");  // without a box, an instance counts as one pixel
  boxed.sprite = spr_solid;
  const int width = spr_solid->width;

  view = {100.5, 0, 960, 540};
  constexpr int first_pixel = 101;  // of the view, rounded. Both instances end right before it
  boxed.x = first_pixel - width;
  bare.x = first_pixel - 1;
  for (const Instance* one : {&boxed, &bare}) {
    EXPECT_TRUE(one->outside_view());
    EXPECT_FALSE(one->outside_view(1));
    EXPECT_FALSE(one->outside_room());
  }
  boxed.x = -width;
  bare.x = room_width();
  for (const Instance* one : {&boxed, &bare}) {
    EXPECT_TRUE(one->outside_room());
    EXPECT_FALSE(one->outside_room(1));
  }
  view = {};
}

// ---- Lines and triangles -----------------------------------------------------------------------

TEST_F(WorldLife, ALineMeetsTheNearestInstanceFirst) {
  auto &near = scribe("near", 100, 0), &far = scribe("far", 200, 0);
  near.sprite = far.sprite = spr_solid;
  EXPECT_EQ(first_on_line<obj_scribe>({0, 31}, {300, 31}), &near);
  EXPECT_EQ(first_on_line<obj_scribe>({300, 31}, {0, 31}), &far);
  EXPECT_EQ(first_on_line<obj_scribe>({0, 32}, {300, 32}), nullptr);
  EXPECT_FALSE(any_on_line<obj_scribe>({0, 0}, {99, 0}));
  EXPECT_TRUE(any_on_line<obj_scribe>({0, 0}, {100, 0}));
  // The first point of each triangle is its tip, the others are its foot.
  EXPECT_EQ(first_in_triangle<obj_scribe>({210, 10}, {0, 500}, {400, 500}), &far) << "its tip lies in `far`";
  EXPECT_EQ(first_in_triangle<obj_scribe>({166, 33}, {0, 100}, {400, 100}), nullptr) << "it lies below both";
}
}  // namespace
