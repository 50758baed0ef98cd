// The phases of a frame, alarms, touches and animation, and what handlers may do to the world during a frame.
#include "tests/engine/world/scribe.h"

namespace {
struct WorldFrame : WithScribes {};

// Has no handlers, and counts how often others touch it.
struct obj_target : Instance {
  KIND(obj_target, Instance)
  int hits = 0;
  // Touches need a box, and this sprite gives one of 32 by 32 pixels.
  obj_target() { sprite = spr_solid; }
};
DEFINE_KIND(obj_target)

TEST_F(WorldFrame, EachPhaseVisitsAllInstancesBeforeTheNextBegins) {
  auto &a = scribe("a"), &b = scribe("b");
  // An alarm of 1 is due in the very next frame.
  b.alarms[3] = a.alarms[3] = 1;
  a.sprite = b.sprite = spr_solid;  // one picture at speed 1: it wraps every frame
  EXPECT_EQ(frame(),
            "a begins, b begins, a alarm 3, b alarm 3, a steps, b steps, a ends, b ends, a wraps, b wraps");
}

TEST_F(WorldFrame, WhatAStepDestroysFreezesOrMakesCountsAtOnce) {
  auto &first = scribe("first"), &villain = scribe("villain");
  auto &neighbour = scribe("neighbour"), &last = scribe("last");
  last.alarms[0] = 2;  // due in the second frame, in which `last` is frozen
  Frozen frozen;
  villain.does["steps"] = [&] {
    villain.does.clear();
    destroy(neighbour);
    EXPECT_EQ(count<obj_scribe>(), 3);
    // This freezes the villain too, in the middle of its own step. The step still runs to its end,
    // but the villain gets no later phase of this frame.
    frozen = freeze_all_but({});
    EXPECT_EQ(count<obj_scribe>(), 0);
    // A freeze takes only those that exist at that moment, so this one is awake.
    scribe("new");
    EXPECT_EQ(count<obj_scribe>(), 1);
    neighbour.name = "a ghost";  // a destroyed instance can be read and written until the frame ends
  };
  EXPECT_EQ(frame(),
            "first begins, villain begins, neighbour begins, last begins, "
            "first steps, villain steps, neighbour is destroyed, neighbour cleans up, "  // `last` is frozen by now
            "new ends");  // a new instance joins in the next phase
  EXPECT_EQ(frame(), "new begins, new steps, new ends");
  EXPECT_TRUE(first.frozen());
  thaw(frozen);
  // The thawed ones step in their old places, before the younger "new".
  EXPECT_EQ(frame("steps"), "first steps, villain steps, last steps, new steps");
}

TEST_F(WorldFrame, AChangeOfRoomComesAtTheEndOfTheFrameAndRemovesAlsoWhatIsFrozen) {
  add_room({.room = room_named("elsewhere")});
  auto &guide = scribe("guide"), &statue = scribe("statue"), &companion = scribe("companion");
  companion.persistent = true;
  guide.does["steps"] = [&] {
    // This only notes the wish. The two freezes below still happen in the old room, and the guide
    // still gets its end phase before it leaves.
    go_to_room(room_named("elsewhere"));
    freeze(statue);
    freeze(companion);
  };
  // Frozen instances are not told of leaving, but the statue cleans up all the same. The
  // persistent companion does neither, because it moves on to the new room.
  EXPECT_EQ(frame(),
            "guide begins, statue begins, companion begins, guide steps, guide ends, "
            "guide leaves, guide cleans up, statue cleans up");
  EXPECT_EQ(current_room(), "elsewhere");
  EXPECT_FALSE(statue.alive());
  EXPECT_TRUE(companion.frozen());
  // The companion arrives still frozen, and nobody else is left to write anything.
  EXPECT_EQ(frame(), "");
  thaw(companion);
  EXPECT_EQ(frame("steps"), "companion steps");
}

TEST_F(WorldFrame, AFaultNamesItsKindAndHandlerAndTheNextFrameRuns) {
  auto &a = scribe("a"), &b = scribe("b");
  a.does["steps"] = [&] {
    destroy(b);
    a.does.clear();
    throw std::logic_error("oops");
  };
  try {
    run_frame();
    FAIL();
  } catch (const std::exception& fault) {
    // The world puts the kind and the handler before the message of the original exception.
    EXPECT_STREQ(fault.what(), "obj_scribe, step: oops");
  }
  // `b` was destroyed in the frame that broke off, and must stay gone in the next one.
  EXPECT_EQ(frame("steps"), "a steps");
}

// ---- Alarms ------------------------------------------------------------------------------------

TEST_F(WorldFrame, AnAlarmSetInAnyHandlerFiresTheSameNumberOfFramesLater) {
  for (const char* handler : {"begins", "alarm 0", "steps", "ends"}) {
    // One instance is older than the setter and one is younger. When the alarm phase reaches the
    // setter, it has passed the first and not yet the last, and neither may gain or lose a frame
    // by that.
    auto &first = scribe("first"), &setter = scribe("setter"), &other = scribe("other");
    // Due in the first frame, so that the handler "alarm 0" runs in the same frame as the others.
    setter.alarms[0] = 1;
    setter.does[handler] = [&] {
      first.alarms[5] = setter.alarms[5] = other.alarms[5] = 3;
      setter.does.clear();
    };
    run_frame();
    // The frame in which an alarm is set does not count. Set to 3 in frame 1, it is silent in
    // frames 2 and 3 and fires in frame 4.
    EXPECT_EQ(other.alarms[5].left(), 3) << handler;
    EXPECT_EQ(frame("alarm") + frame("alarm"), "") << handler;
    EXPECT_TRUE(other.alarms[5].running());
    EXPECT_EQ(frame("alarm"), "first alarm 5, setter alarm 5, other alarm 5") << handler;
    EXPECT_FALSE(other.alarms[5].running());
    EXPECT_EQ(frame("alarm") + frame("alarm"), "") << handler;
    empty_world();
  }
}

TEST_F(WorldFrame, AnAlarmCanBeRepeatedStoppedAndPostponed) {
  auto &again = scribe("again"), &never = scribe("never"), &stopped = scribe("stopped");
  // All three are due in frame 2. `again` is the oldest, so its handler can stop `stopped` just
  // before that one's turn.
  again.alarms[0] = never.alarms[0] = stopped.alarms[0] = 2;
  again.does["alarm 0"] = [&] {
    // An alarm has already ended when its handler runs, so setting it there starts a new count.
    EXPECT_FALSE(again.alarms[0].running());
    again.alarms[0] = 2;
    stopped.alarms[0].stop();
  };
  // The count drops to 1 in each alarm phase, and the step lifts it back to 2 before it can run
  // out.
  never.does["steps"] = [&] { never.alarms[0] = 2; };
  std::string fired;
  for (int i = 1; i <= 6; ++i) fired += std::to_string(i) + ":" + frame("alarm") + " ";
  EXPECT_EQ(fired, "1: 2:again alarm 0 3: 4:again alarm 0 5: 6:again alarm 0 ");
}

TEST_F(WorldFrame, AnAlarmStopsWhileItsInstanceSleeps) {
  auto& sleeper = scribe("sleeper");
  sleeper.alarms[1] = 3;
  put_to_sleep(sleeper);
  run_frame();
  run_frame();
  EXPECT_EQ(sleeper.alarms[1].left(), 3);
  wake(sleeper);
  // Sleep has used up none of the three frames, so two more pass in silence.
  EXPECT_EQ(frame("alarm") + frame("alarm"), "");
  EXPECT_EQ(frame("alarm"), "sleeper alarm 1");
}

TEST_F(WorldFrame, AnAlarmCountsDownAlsoWithoutAHandler) {
  auto& one = make<obj_target>();
  one.alarms[1] = 3;
  run_frame();
  run_frame();
  EXPECT_EQ(one.alarms[1].left(), 1);
}

// ---- Touches -----------------------------------------------------------------------------------

struct obj_small_target : obj_target {
  KIND(obj_small_target, obj_target)
};
DEFINE_KIND(obj_small_target)
struct obj_toucher : Instance {
  KIND(obj_toucher, Instance)
  TOUCHES(obj_target)
  std::function<void(obj_target&)> does;
  obj_toucher() { sprite = spr_solid; }
  void touch(obj_target& target) {
    // Counted before the callback, which may destroy a target or move the toucher away.
    ++target.hits;
    if (does) does(target);
  }
};
DEFINE_KIND(obj_toucher)
struct obj_gentle_toucher : obj_toucher {
  KIND(obj_gentle_toucher, obj_toucher)
  TOUCHES(obj_target)
  void touch(obj_target& target) { target.hits += 10; }
};
DEFINE_KIND(obj_gentle_toucher)

TEST_F(WorldFrame, EachOverlappingPartnerIsTouchedOnceAFrame) {
  constexpr int size = 32;  // of all boxes
  make<obj_toucher>(100, 100);
  // The toucher covers 100 to 131. This target ends at column 100, the next begins at 132, and the
  // child shares just the corner pixel (131, 131).
  auto& beside = make<obj_target>(100 - size + 1, 100);  // by one column of pixels
  auto& beyond = make<obj_target>(100 + size, 100);
  auto& child = make<obj_small_target>(100 + size - 1, 100 + size - 1);
  run_frame();
  run_frame();
  EXPECT_EQ(beside.hits, 2);
  EXPECT_EQ(child.hits, 2);
  EXPECT_EQ(beyond.hits, 0);
}

TEST_F(WorldFrame, ATouchMayPreventTheNextOne) {
  auto& toucher = make<obj_toucher>(100, 100);
  auto &first = make<obj_target>(100, 100), &destroyed = make<obj_target>(100, 100);
  // `first` is older and is touched first. Its touch removes the second partner, which must then
  // be skipped although it overlapped when the phase began.
  toucher.does = [&](obj_target&) { destroy(destroyed); };
  run_frame();
  EXPECT_EQ(first.hits, 1);
  EXPECT_EQ(destroyed.hits, 0);

  auto& left_behind = make<obj_target>(100, 100);
  // Here the toucher itself moves off, so the overlap has to be checked anew before each touch.
  toucher.does = [&](obj_target&) { toucher.x += 1000; };
  run_frame();
  EXPECT_EQ(first.hits, 2);
  EXPECT_EQ(left_behind.hits, 0);
}

TEST_F(WorldFrame, AChildKindsTouchReplacesThatOfItsParent) {
  auto& target = make<obj_target>(100, 100);
  make<obj_gentle_toucher>(100, 100);
  run_frame();
  EXPECT_EQ(target.hits, 10);
}

// ---- Animation ---------------------------------------------------------------------------------

TEST_F(WorldFrame, AnAnimationLastsItsPicturesDividedByItsSpeed) {
  // Twenty steps of 0.35 make 7, which leads from 6.9999 to just below 0.
  constexpr double end_of_seven = 7 - 0.0001;  // where one that runs backwards begins
  const struct {
    int pictures;
    double first_frame, speed;
    int frames;
  } cases[] = {{7, 0, 0.35, 20}, {6, 0, 0.1, 60}, {3, 0, 0.3, 10}, {1, 0, 0.2, 5}, {7, end_of_seven, -0.35, 20}};
  for (const auto& [pictures, first_frame, speed, frames] : cases) {
    auto& one = scribe("it");
    // Any sprite with this number of pictures will do, but there has to be one, as the result is
    // dereferenced unchecked.
    one.sprite = *std::ranges::find(all_sprites(), pictures, [](Sprite sprite) { return sprite->frames; });
    one.frame = first_frame;
    one.frame_speed = speed;
    // Many rounds let rounding errors pile up: sixty times 0.1 need not give exactly 6, and still
    // the wrap may not slip by a frame.
    for (int round = 0; round < 20; ++round)
      for (int i = 1; i <= frames; ++i)
        ASSERT_EQ(frame("wraps"), i == frames ? "it wraps" : "") << pictures << " at " << speed << ", frame " << i;
    empty_world();
  }
}

// From 5, the frame goes to 5.35, 5.7 and 6.05, so it passes the six pictures in the third frame.
obj_scribe& scribe_at_last_of_six_pictures() {
  auto& one = scribe("one");
  one.sprite = sprite_named("spr_mortidle");
  one.frame = 5;
  one.frame_speed = 0.35;
  return one;
}

TEST_F(WorldFrame, TheLastPictureShowsUntilTheAnimationWraps) {
  auto& one = scribe_at_last_of_six_pictures();
  EXPECT_TRUE(one.at_last_frame());
  EXPECT_EQ(frame("wraps") + frame("wraps"), "");
  EXPECT_TRUE(one.at_last_frame());
  EXPECT_EQ(frame("wraps"), "one wraps");
}

TEST_F(WorldFrame, ANewSpriteKeepsTheFrameAndWrapsItWithoutAnEvent) {
  auto& one = scribe_at_last_of_six_pictures();
  one.sprite = sprite_named("spr_mortland");
  ASSERT_EQ(one.frames(), 4);
  EXPECT_EQ(one.frame, 5);
  EXPECT_EQ(frame("wraps"), "");
  // 5 + 0.35 is 5.35, and less the four pictures of the new sprite 1.35.
  EXPECT_DOUBLE_EQ(one.frame, 1.35);
}
}  // namespace
