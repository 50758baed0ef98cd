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
  a.does["is destroyed"] = a.does["cleans up"] = [&] { destroy(a); remove(a); };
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
  EXPECT_EQ(read("b "), "b cleans up");
  auto& stays = scribe("stays");
  stays.destroyed();
  EXPECT_TRUE(stays.alive());
  make<obj_moth>(3, 3).light = 5;
  EXPECT_FALSE(exists<obj_moth>());
}

TEST_F(WorldLife, ALoopSkipsInstancesThatDieOrAppearDuringIt) {
  for (const char* name : {"a", "b", "c", "d"}) scribe(name);
  std::string visited;
  for (auto& one : all<obj_scribe>()) {
    visited += one.name;
    if (one.name != "a") continue;
    destroy(*nth<obj_scribe>(1));
    put_to_sleep(*nth<obj_scribe>(1));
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

  Instance& cub = *first<obj_cub>();
  EXPECT_TRUE(cub.is<obj_scribe>() && cub.is_exactly<obj_cub>() && cub.parent_is<obj_beast>());
  EXPECT_FALSE(cub.is<obj_moth>() || cub.is_exactly<obj_beast>() || cub.parent_is<obj_scribe>());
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

TEST_F(WorldLife, AListOfIdentitiesOutlivesItsInstances) {
  IdList list;
  std::vector<Id> ids;
  for (int i = 0; i < 200; ++i) ids.push_back(scribe("").id());
  for (Id id : ids) EXPECT_TRUE(list.add(id));
  empty_world();
  EXPECT_FALSE(list.add(ids[5]));
  for (int i = 0; i < 200; ++i) EXPECT_TRUE(i % 10 == 0 || list.drop(ids[i]));
  EXPECT_FALSE(list.drop(ids[1]));
  EXPECT_TRUE(list.holds(ids[190]) && !list.holds(ids[191]));
  EXPECT_EQ(list.size(), 20u);
  EXPECT_TRUE(std::is_sorted(ids.begin(), ids.end()));
  EXPECT_EQ(list.ids()[19], ids[190]);
}

TEST_F(WorldLife, FreezesNestAndDoNotMixWithSleep) {
  auto &sleeper = scribe("sleeper"), &a = scribe("a");
  auto& beast = make<obj_beast>();
  auto& cub = make<obj_cub>();
  put_to_sleep(sleeper);
  Frozen pause = freeze_all_but({&obj_beast::kind});  // child kinds are spared too
  EXPECT_EQ(count<obj_scribe>(), 2);
  Frozen lost_pad = freeze_all_but({&obj_cub::kind});
  auto& made = scribe("made meanwhile");
  EXPECT_TRUE(a.frozen());
  EXPECT_TRUE(beast.frozen());
  EXPECT_TRUE(cub.awake());
  EXPECT_TRUE(made.awake());
  wake(sleeper);
  EXPECT_FALSE(sleeper.awake());
  put_to_sleep(a);
  thaw(lost_pad);
  EXPECT_TRUE(beast.awake());
  EXPECT_TRUE(a.frozen());
  destroy(a);
  thaw(pause);
  EXPECT_TRUE(sleeper.awake());
  EXPECT_FALSE(a.awake());
}

// ---- Boxes -------------------------------------------------------------------------------------

TEST_F(WorldLife, ABoxIsThatOfItsMaskScaledAndMirrored) {
  struct Case {
    Sprite sprite, mask;
    double x = 0, y = 0, scale_x = 1, scale_y = 1;
    Box box;
  };
  const Sprite player = spr_player_mask, solid = spr_solid;
  for (auto& [sprite, mask, x, y, scale_x, scale_y, box] : {
           // the last row covered is y + 45
           Case{.sprite = player, .x = 100, .y = 100, .box = {84, 84, 115, 145}},
           // a symmetric box stays in its place
           Case{.sprite = player, .x = 100, .y = 100, .scale_x = -1, .box = {84, 84, 115, 145}},
           Case{.sprite = solid, .x = 100, .y = 100, .scale_x = -1, .box = {68, 100, 99, 131}},
           Case{.sprite = solid, .x = 99.5, .y = 99.49, .scale_x = 2, .scale_y = 0.5, .box = {100, 99, 163, 114}},
           Case{.sprite = solid, .x = -0.5, .y = -0.51, .box = {0, -1, 31, 30}},
           Case{.sprite = solid, .mask = player, .box = {-16, -16, 15, 45}},
           Case{.sprite = solid, .mask = no_mask},
           Case{},
           Case{.sprite = solid, .scale_x = 0.001},
       }) {
    auto& one = scribe("one", x, y);
    one.sprite = sprite;
    one.mask = mask;
    one.scale_x = scale_x;
    one.scale_y = scale_y;
    const Box real = one.box();
    EXPECT_TRUE(real == box || (real.empty() && box.empty()))
        << real.left << ' ' << real.top << ' ' << real.right << ' ' << real.bottom;
    EXPECT_EQ(first_in(box, obj_scribe::kind), box.empty() ? nullptr : &one);
    one.draw_scale_x = 9;
    one.angle = 45;
    EXPECT_EQ(one.box(), real);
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
  view = {100.5, 0, 960, 540};
  auto &boxed = scribe("boxed"), &bare = scribe("bare");
  boxed.sprite = spr_solid;
  boxed.x = 101 - 32;
  bare.x = 100;
  EXPECT_TRUE(boxed.outside_view() && bare.outside_view());
  EXPECT_FALSE(boxed.outside_view(1) || bare.outside_view(1) || boxed.outside_room());
  boxed.x = -32;
  bare.x = room_width();
  EXPECT_TRUE(boxed.outside_room() && bare.outside_room());
  EXPECT_FALSE(boxed.outside_room(1) || bare.outside_room(1));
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
  EXPECT_EQ(first_in_triangle<obj_scribe>({210, 10}, {0, 500}, {400, 500}), &far);
  EXPECT_EQ(first_in_triangle<obj_scribe>({166, 33}, {0, 100}, {400, 100}), nullptr);
}
}  // namespace
