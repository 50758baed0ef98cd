// Changes of room: which instances go, stay and are made, and the order of their events.
#include "engine/app.h"
#include "engine/files.h"
#include "tests/engine/world/scribe.h"
#include "tests/log_book.h"

namespace {
// Has coins from the room file, and loses them in `create`, as enemies reset their fields there.
struct obj_guest : obj_scribe {
  KIND(obj_guest, obj_scribe)
  FIELDS(coins)
  int coins = 0;
  // The entry is written before the reset, so the diary shows what `create` found, and a later
  // look at `coins` shows whether the room file's value was written once more.
  void create() override {
    note("is created with " + std::to_string(coins) + " coins");
    coins = 0;
  }
};
DEFINE_KIND(obj_guest)

PlacedField field(const std::string& name, const std::string& text) { return {.name = name, .text = {text, {}}}; }
PlacedField early_field(const std::string& name, const std::string& text) {  // written before `create` only
  return {.name = name, .text = {text, {}}, .early = true};
}
// The name is an ordinary field, so it is already there when `create` writes its first entry, and
// `note` can put it in front.
Placed guest(int object, const std::string& name, std::vector<PlacedField> more = {}) {
  Placed placed{.object = object, .kind = &obj_guest::kind, .kind_name = "obj_guest", .fields = std::move(more)};
  placed.fields.push_back(field("name", name));
  return placed;
}

struct WorldRooms : WithScribes {
  // Installs an empty table of scripts while the fixture is constructed and holds the table it
  // replaced, which TearDown puts back for the tests that follow.
  std::vector<RoomScripts> scripts_before = set_room_scripts({});
  LogBook log;
  void TearDown() override {
    set_room_scripts(std::move(scripts_before));
    WithScribes::TearDown();
  }
  // Registers the room and returns its handle. `start` is run on entering, after the placed
  // instances are made and before the room's script.
  static Room add(const std::string& name, std::vector<Placed> placed = {}, std::function<void()> start = {}) {
    const Room room = room_named(name);
    add_room({.room = room, .placed = std::move(placed), .start = std::move(start)});
    return room;
  }
  // The request alone changes nothing; the change takes place at the end of the frame that is run
  // here. The result holds the entries of that frame only.
  static std::string go(Room room) {
    go_to_room(room);
    return frame();
  }
};

TEST_F(WorldRooms, ARoomIsLeftAndEnteredInOrder) {
  const Room hall = add("hall", {guest(1, "clerk")});
  // The dog's 7 coins are written before `create`, lost in it and written again, so the script
  // sees 7. The cat's 9 are written early only, so the script sees 0.
  const Room yard = add("yard", {guest(1, "dog", {field("coins", "7")}), guest(2, "cat", {early_field("coins", "9")})},
                        [] { obj_scribe::diary.push_back("the yard starts"); });
  // `created` is called for each placed instance right after its fields have their final values,
  // before the next one is made.
  set_room_scripts({{.room = "yard",
                     .start = [] { obj_scribe::diary.push_back("its script runs"); },
                     .created = [](Instance& one, int object) {
                       // The cast holds because only guests are placed in the yard.
                       auto& guest = static_cast<obj_guest&>(one);
                       guest.note("is number " + std::to_string(object) + " with " + std::to_string(guest.coins));
                     }}});
  begin_game(hall);
  EXPECT_EQ(read(), "clerk is created with 0 coins, clerk starts the game, clerk enters");

  auto &late = scribe("late"), &sleeper = scribe("sleeper"), &stranger = scribe("stranger");
  // Asleep, it gets no step events and no "leaves", but it is still cleaned up with the room.
  put_to_sleep(sleeper);
  late.does["steps"] = [&] {
    go_to_room(hall);
    go_to_room(yard);  // the last request wins
  };
  late.does["leaves"] = [&] { late.persistent = true; };      // still in time to come along
  stranger.does["cleans up"] = [] { scribe("a leftover"); };  // still removed with the others
  // The change waits until all have ended their step. Then the awake ones leave, those that stay
  // behind are cleaned up, the new ones are made one by one, and the room starts before its
  // script. The "enters" events come last and go by age, so the late one, which came along, is
  // before the dog and the cat.
  EXPECT_EQ(frame(),
            "clerk begins, late begins, stranger begins, "
            "clerk steps, late steps, stranger steps, "
            "clerk ends, late ends, stranger ends, "
            "clerk leaves, late leaves, stranger leaves, "
            "clerk cleans up, sleeper cleans up, stranger cleans up, a leftover cleans up, "
            "dog is created with 7 coins, dog is number 1 with 7, "
            "cat is created with 9 coins, cat is number 2 with 0, "
            "the yard starts, its script runs, "
            "late enters, dog enters, cat enters");
  EXPECT_EQ(current_room(), yard);
  EXPECT_EQ(previous_room(), hall);
}

TEST_F(WorldRooms, ThePlayersRoomStartComesFirst) {
  const Room there = add("there", {guest(1, "player")});
  begin_game(add("here"));
  // It is older than the player, who is made on entering, so by age alone it would enter first.
  scribe("friend").persistent = true;
  // The setting outlives the test, so the former kind is kept and put back at the end.
  const Kind* before = set_first_at_room_start(&obj_guest::kind);
  go_to_room(there);
  EXPECT_EQ(frame("enters"), "player enters, friend enters");
  set_first_at_room_start(before);
}

TEST_F(WorldRooms, APlacedInstanceKeepsItsIdentityAndIsNeverMadeTwice) {
  const Room home = add("home", {guest(1, "traveller"), guest(2, "keeper")});
  const Room away = add("away", {guest(1, "native")});
  begin_game(home);
  auto* traveller = first<obj_guest>();
  const Id of_traveller = traveller->id(), of_keeper = nth<obj_guest>(1)->id();
  traveller->persistent = true;
  // Only the frame that leads away counts this alarm down, from 100 to 99. During the way back the
  // traveller sleeps, and its alarm stands still.
  traveller->alarms[0] = 100;
  traveller->coins = 5;

  go(away);
  EXPECT_EQ(count<obj_guest>(), 2);
  // The native is object 1 of its room, as the traveller is of the other, but the two must not
  // share an id.
  EXPECT_NE(nth<obj_guest>(1)->id(), of_traveller);
  EXPECT_EQ(find(of_keeper), nullptr);

  put_to_sleep(*traveller);
  go(home);
  EXPECT_EQ(find(of_traveller), traveller);  // it is asleep, and still not made a second time
  // Sleepers are not counted, so this is the keeper alone. It was made anew, yet under the id it
  // had before.
  EXPECT_EQ(count<obj_guest>(), 1);
  EXPECT_EQ(first<obj_guest>()->id(), of_keeper);
  wake(*traveller);
  // The fields of the room file are not written again to an instance that came back by itself.
  EXPECT_EQ(traveller->coins, 5);
  EXPECT_EQ(traveller->alarms[0].left(), 99);

  // Once it is really gone, the room makes it again on the next start, under the same id.
  remove(*traveller);
  restart_room();
  run_frame();
  EXPECT_EQ(static_cast<obj_guest*>(find(of_traveller))->name, "traveller");
  EXPECT_EQ(count<obj_guest>(), 2);
}

TEST_F(WorldRooms, ARoomMayLeadOnAtOnceButNotForEver) {
  // A chain of rooms: r1 leads to r2, and so on, and the last one to the end. From r1, that is one change too many.
  constexpr int last = 16;  // as many changes as are allowed in a row
  const auto numbered = [](int number) { return "r" + std::to_string(number); };
  const Room end = add("end");
  for (int number = 1; number <= last; ++number) {
    // The handle of the next room is taken before that room is added, so a name is enough to get
    // one.
    const Room next = number == last ? end : room_named(numbered(number + 1));
    add(numbered(number), {guest(1, std::to_string(number))}, [next] { go_to_room(next); });
  }
  begin_game(end);
  // From r2 there are 15 numbered rooms and the end, which makes 16 changes, just as many as are
  // allowed.
  go_to_room(room_named("r2"));
  EXPECT_TRUE(frame("enters").starts_with("2 enters, 3 enters")) << "each room is entered before the next one";
  EXPECT_EQ(current_room(), end);

  // With r1 in front it is 17 changes. The last of them, from r16 to the end, is refused with an
  // exception that lists the rooms in order.
  go_to_room(room_named("r1"));
  try {
    run_frame();
    FAIL();
  } catch (const std::logic_error& fault) {
    EXPECT_NE(std::string(fault.what()).find("r1 > r2 > r3"), std::string::npos) << fault.what();
  }
  // The refused request must not linger: the next frame runs normally, and play stays in r16, the
  // last room that was entered.
  run_frame();
  EXPECT_EQ(current_room(), "r16");
}

TEST_F(WorldRooms, ChangesToARoomsLayersAreUndoneOnTheNextVisit) {
  const Room room = room_named("tiled");
  add_room({.room = room, .layers = {{.name = "Tiles_1", .columns = 2, .rows = 1, .tiles = {4, 5}}}});
  begin_game(room);
  layer("Tiles_1").set_tile(1, 0, 0);
  layer("Tiles_1").x = 50;
  // Writing to a layer that does not exist is allowed and has no effect, so the place read back
  // below is still 0.
  layer("nowhere").x = 50;
  EXPECT_EQ(layer("Tiles_1").tile(1, 0), 0);
  EXPECT_EQ(layer("nowhere").x, 0);
  // The restart makes the layers from the room's data again: the tile in column 1 is 5 once more,
  // and x is 0.
  restart_room();
  run_frame();
  EXPECT_EQ(layer("Tiles_1").tile(1, 0), 5);
  EXPECT_EQ(layer("Tiles_1").x, 0);
}

TEST_F(WorldRooms, WrongFieldsAreReported) {
  begin_game(add("here", {guest(1, "one", {field("coins", "many"), field("colour", "1")})}));
  // One wrong field does not hide the next: each gets its own line, with the room, the object's
  // number and its kind.
  EXPECT_EQ(log.lines, (std::vector<std::string>{"here: object 1 (obj_guest): coins: \"many\" is not a number",
                                              "here: object 1 (obj_guest): has no field \"colour\""}));
}

TEST_F(WorldRooms, AMissingRoomIsReportedAndPlayGoesOn) {
  const Room here = add("here", {guest(1, "one")});
  begin_game(here);
  // The frame is an ordinary one without "leaves", so the request is refused before anything of
  // the current room is touched.
  EXPECT_EQ(go(room_named("no such room")), "one begins, one steps, one ends");
  EXPECT_EQ(current_room(), here);
  ASSERT_EQ(log.lines.size(), 1);
  EXPECT_NE(log.lines[0].find("no such room"), std::string::npos) << log.lines[0];
}

TEST_F(WorldRooms, ARestartBeginsTheGameAgainInItsFirstRoom) {
  const Room first_room = add("first", {guest(1, "host")}), second = add("second");
  int resets = 0;
  // The callback runs at the beginning of the game and again at each restart, hence 2 calls in the
  // end.
  begin_game(first_room, [&] { ++resets; });
  scribe("companion").persistent = true;
  go(second);
  restart_game();
  // A restart outranks a change of room, even one that is asked for later in the same frame.
  go_to_room(second);
  // Being persistent does not save the companion from a restart. It is cleaned up without a
  // "leaves", and the host starts the game as if for the first time.
  EXPECT_EQ(frame(), "companion begins, companion steps, companion ends, companion cleans up, "
                     "host is created with 0 coins, host starts the game, host enters");
  EXPECT_EQ(current_room(), first_room);
  EXPECT_EQ(resets, 2);
  EXPECT_EQ(count(Instance::kind), 1);
}

TEST_F(WorldRooms, ARestartWaitsUntilEverythingIsSaved) {
  const Room first_room = add("first"), second = add("second");
  begin_game(first_room);
  go(second);
  bool saved = false;
  // The restart is held back, frame after frame, for as long as this returns false. It refers to a
  // local variable, so it has to be taken out again before the test ends.
  app::set_last_save([&] { return saved; });
  restart_game();
  frame();
  EXPECT_EQ(current_room(), second);
  saved = true;
  frame();
  EXPECT_EQ(current_room(), first_room);
  app::set_last_save({});
}

TEST_F(WorldRooms, AnInstancePutToSleepOrFrozenDuringAChangeOfRoomStillEnters) {
  auto &early = scribe("early"), &sleeper = scribe("sleeper"), &frozen = scribe("frozen");
  early.persistent = sleeper.persistent = frozen.persistent = true;
  // The sleeper is put to sleep while the "enters" events are being sent, and must still get its
  // own.
  early.does["enters"] = [&] { put_to_sleep(sleeper); };
  Frozen ice{frozen};
  // The room's start runs before the "enters" events, so this one is already frozen when they are
  // sent. Its event is kept for later.
  go_to_room(add("next", {}, [&] { freeze(frozen); }));
  EXPECT_EQ(frame("enters"), "early enters, sleeper enters");
  thaw(ice);
  // No frame is run in between: thawing itself delivers the event that was held back.
  EXPECT_EQ(read("enters"), "frozen enters");
}
}  // namespace
