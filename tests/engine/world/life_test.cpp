// How instances live and die, sleep and freeze, and how they are found and remembered.
#include "tests/engine/world/scribe.h"

namespace {
struct WorldLife : WithScribes {};

// A line of three kinds, from obj_scribe over obj_beast to obj_cub, for the questions about
// parents and children.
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
  // The cast is unchecked, so `kind` has to be obj_scribe or a descendant of it. An obj_moth has
  // no name to read.
  for (Instance& one : all(kind)) text += static_cast<obj_scribe&>(one).name;
  return text;
}

// ---- The end -----------------------------------------------------------------------------------

TEST_F(WorldLife, ADestroyedInstanceIsGoneAtOnceButItsHandlerRunsToItsEnd) {
  // Both boxes cover 10 to 41 and so the point (20, 20). As the older one, `a` would be found
  // there first if it still counted.
  auto &a = scribe("a", 10, 10), &other = scribe("other", 10, 10);
  a.sprite = other.sprite = spr_solid;
  // Both calls do nothing, because `a` is being destroyed already.
  a.does["is destroyed"] = a.does["cleans up"] = [&] {
    destroy(a);
    remove(a);
  };
  a.does["steps"] = [&] {
    destroy(a);
    EXPECT_FALSE(a.alive());
    EXPECT_EQ(first<obj_scribe>(), &other);
    EXPECT_EQ(first_at<obj_scribe>(20, 20), &other);
    EXPECT_EQ(find(a.id()), nullptr);
    EXPECT_EQ(std::vector(everyone_to_draw()), std::vector<Instance*>{&other});
    a.x = 77;
  };
  // Both handlers of the end run inside `destroy`, once each despite the calls in them, and there
  // is no "a ends" because later phases skip the dead.
  EXPECT_EQ(frame("a "), "a begins, a steps, a is destroyed, a cleans up");
  EXPECT_EQ(a.x, 77);
}

TEST_F(WorldLife, ARemovedInstanceIsNotDestroyed) {
  remove(scribe("a"));
  // `remove` skips the handler for destruction, but the cleaning up takes place.
  EXPECT_EQ(read(), "a cleans up");
}

TEST_F(WorldLife, CallingDestroyedAloneDestroysNothing) {
  auto& stays = scribe("stays");
  // This is merely the handler that `destroy` calls. Called directly, it does not end the
  // instance.
  stays.destroyed();
  EXPECT_TRUE(stays.alive());
}

TEST_F(WorldLife, AnInstanceMayDestroyItselfWhenItIsMade) {
  make<obj_moth>(3, 3).light = 5;  // the memory stays valid until the frame ends
  EXPECT_FALSE(exists<obj_moth>());
}

// ---- Finding -----------------------------------------------------------------------------------

TEST_F(WorldLife, ALoopSkipsInstancesThatDieOrAppearDuringIt) {
  for (const char* name : {"a", "b", "c", "d"}) scribe(name);
  std::string visited;
  for (auto& one : all<obj_scribe>()) {
    visited += one.name;
    if (one.name != "a") continue;
    // Positions are counted anew at each call. Once `b` is gone, `c` is at 1, and the loop has to
    // skip both as well as the new scribe.
    destroy(*nth<obj_scribe>(1));       // b
    put_to_sleep(*nth<obj_scribe>(1));  // c, which is the second one now
    scribe("new");
  }
  EXPECT_EQ(visited, "ad");
  // `c` is alive but asleep, and loops pass over sleepers.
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
  // Positions start at 0, so 3 is one past the last of three.
  EXPECT_EQ(nth<obj_beast>(3), nullptr);
  // `c` and `d` are both 10 away. The scribe at the origin is nearer, but is no beast.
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
  // Only the direct parent counts here, unlike in `is`, which goes up the whole line.
  EXPECT_FALSE(cub.parent_is<obj_scribe>());
  EXPECT_EQ(kind_named("obj_cub"), &obj_cub::kind);
  EXPECT_EQ(kind_named("obj_Cub"), nullptr);
}

// ---- Remembering -------------------------------------------------------------------------------

TEST_F(WorldLife, AReferenceTellsWhetherItsInstanceIsAwakeAsleepOrGone) {
  auto& other = scribe("other");
  Ref<obj_scribe> ref = other;
  EXPECT_TRUE(ref);
  EXPECT_EQ(ref.get(), &other);
  EXPECT_EQ(ref->name, "other");
  put_to_sleep(other);
  // A reference is true only while its instance is awake. `exists` and `->` also work for a
  // sleeper, which is how it can be woken through the reference.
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
  // Identities are not used again, even where memory is. Otherwise the old reference would
  // suddenly point to a stranger.
  for (int i = 0; i < 10; ++i) EXPECT_NE(scribe("later").id(), id);  // one of these reuses the memory of `other`
  EXPECT_FALSE(ref || ref.exists() || ref.get());
  // Once the frame has ended, access through the reference throws instead of reaching reused
  // memory. An empty reference does the same.
  EXPECT_THROW(ref->name = "", std::logic_error);
  EXPECT_THROW(Ref<obj_scribe>()->name = "", std::logic_error);
}

TEST_F(WorldLife, AListHoldsAnIdentityOnceAndOutlivesItsInstance) {
  IdList list;
  const Id id = scribe("").id();
  EXPECT_TRUE(list.add(id));
  EXPECT_FALSE(list.add(id));
  empty_world();
  // The list keeps plain identities and is not told when an instance goes, so whoever uses it has
  // to drop them or look them up.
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
  // Later instances get greater identities, so sorted by identity also means sorted by age.
  EXPECT_TRUE(std::is_sorted(ids.begin(), ids.end()));
  for (int i = 0; i < 200; ++i) {
    // Every tenth stays, 20 of 200, and these must keep the order in which they were added.
    if (i % 10 == 0) kept.push_back(ids[i]);
    else list.drop(ids[i]);
  }
  EXPECT_EQ(list.ids(), kept);
  EXPECT_EQ(list.size(), kept.size());
  EXPECT_TRUE(list.holds(ids[190]));
  EXPECT_FALSE(list.holds(ids[191]));
}

// ---- Sleep and freeze --------------------------------------------------------------------------

TEST_F(WorldLife, EachThawEndsOnlyItsOwnFreeze) {
  auto& a = scribe("a");
  auto& beast = make<obj_beast>();
  auto& cub = make<obj_cub>();
  // Spares the beast and, as its child kind, the cub, so that only `a` is frozen.
  Frozen pause = freeze_all_but({&obj_beast::kind});
  EXPECT_TRUE(a.frozen());
  EXPECT_TRUE(cub.awake()) << "child kinds should be spared, too";
  Frozen lost_pad = freeze_all_but({&obj_cub::kind});
  // The second freeze names the child kind alone, which does not spare its parent.
  EXPECT_TRUE(beast.frozen());
  EXPECT_TRUE(cub.awake());
  EXPECT_TRUE(scribe("made meanwhile").awake());
  thaw(lost_pad);
  EXPECT_TRUE(beast.awake());
  // `a` was frozen before the second freeze, so ending that one must not free it.
  EXPECT_TRUE(a.frozen());
  destroy(a);
  thaw(pause);
  EXPECT_FALSE(a.awake()) << "a thaw should not bring back the dead";
}

TEST_F(WorldLife, AnInstanceIsAwakeOnlyIfItNeitherSleepsNorIsFrozen) {
  auto &woken = scribe("woken"), &tired = scribe("tired");
  put_to_sleep(woken);
  Frozen pause = freeze_all_but({});
  // Ends the sleep but not the freeze. The tired one goes the other way: it falls asleep while
  // frozen, and the thaw leaves it asleep.
  wake(woken);
  put_to_sleep(tired);
  EXPECT_FALSE(woken.awake());
  thaw(pause);
  EXPECT_TRUE(woken.awake());
  EXPECT_FALSE(tired.awake());
}
}  // namespace
