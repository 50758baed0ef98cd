// However a run ends, the next one begins with the same things, the same music, and the same value in each field.
//
// The tests compare the whole memory of the player and of `global`, so that no field can be forgotten. Each value must
// be one with which an ordinary run begins. A failure names the record of each value that differs, and its place in
// there: "RunSetting + 24" lies 24 bytes after the beginning of `struct RunSetting`.

#include <cstring>
#include <typeinfo>

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/run/losing.h"
#include "menus/pause.h"
#include "presentation/music.h"
#include "sound/sound_event.h"
#include "tests/level/cycle/little_level.h"
#include "tests/tracks.h"
#include "tests/transformations/givers.h"

namespace {

// ---- Places in memory --------------------------------------------------------------------------

using Words = std::vector<std::uint64_t>;

template <class T>
Words words_of(const T& thing) {
  Words words(sizeof thing / sizeof(std::uint64_t));
  std::memcpy(words.data(), &thing, words.size() * sizeof(std::uint64_t));
  return words;
}

// Names a place in the memory of a thing by the record that holds it.
template <class... Records, class Thing>
std::string place_in(const Thing& thing, std::size_t byte) {
  std::string place = concat("byte ", byte);  // of the thing itself, if no record holds it
  const auto look_in = [&]<class Record>(const Record& record) {
    const std::size_t begin = reinterpret_cast<const std::byte*>(&record) - reinterpret_cast<const std::byte*>(&thing);
    if (byte < begin || byte >= begin + sizeof record) return;
    const std::string_view name = typeid(Record).name();  // "10RunSetting"
    place = concat(name.substr(name.find_first_not_of("0123456789")), " + ", byte - begin);
  };
  (look_in(static_cast<const Records&>(thing)), ...);
  return place;
}

// The places of several bytes
template <class... Records, class Thing>
std::string places_in(const Thing& thing, const std::vector<std::size_t>& bytes) {
  std::string places;
  for (std::size_t byte : bytes) places += place_in<Records...>(thing, byte) + ", ";
  return places;
}

// ---- Runs --------------------------------------------------------------------------------------

// What a run begins with
struct Beginning {
  std::map<std::string, int> things;  // how many of each kind come along from room to room
  std::string tunes;
  Words player, globals;
};

struct Leftovers : LittleLevel {
  static constexpr double portal_x = 1500;
  const Room hub = furnish("hub");
  const Room start = furnish("ruin_hall", {a<obj_lapportalentrance>(300), a<obj_lapportal>(portal_x)});
  std::vector<Beginning> usual;  // several, as some values differ from run to run
  Tracks tracks;                 // the music of the escape: without a file, no track would be heard

  Leftovers() {
    tracks.add("music_pizzatime_1 music_pizzatime_2 music_pizzatime_3 music_lap3 music_lap4 music_lap5", 20);
    player.backtohubroom = hub;
    constexpr int apart = 37;  // frames: each begins at another time, so that what follows a clock differs
    for (int i = 0; i < 5; ++i) {
      stage.run(apart * i + 1);
      usual.push_back(begin_anew());
    }
  }

  // Restarts the level in the pause menu.
  Beginning begin_anew() {
    global.leveltorestart = start;
    global.leveltosave = "ruin";
    stage.play("start none*2 down none down jump none*100");
    EXPECT_EQ(current_room(), start);
    return note_beginning();
  }

  Beginning note_beginning() {
    Beginning now;
    for (const Instance* one : Instance::kind.members)
      if (one->persistent) ++now.things[one->own_kind().name];
    for (const SoundEvent& tune : stage.find<obj_music>().tunes()) now.tunes += tune->name + " ";
    const Travels travels = player;  // the player needs them again afterwards
    forget_what_may_differ();
    now.player = words_of(player);
    now.globals = words_of(global);
    static_cast<Travels&>(player) = travels;
    return now;
  }

  // The clock of the save runs on, sounds are made anew, and the player may come from any room.
  void forget_what_may_differ() {
    global.file_minutes = 0;
    global.file_seconds = 0;
    global.sound_map.clear();
    static_cast<Travels&>(player) = {};
    player.targetDoor.assign(15, 'A');  // overwrites what longer names have left in the string's own memory
  }

  // Addresses differ from run to run. On 64-bit Linux they use 47 bits, and at least one of the highest three is set.
  static bool is_address(std::uint64_t word) { return word >> 47 == 0 && word >> 44 != 0; }

  // The bytes at which a word has the same value in all usual beginnings, and another one now.
  std::vector<std::size_t> changed(Words Beginning::*part, const Beginning& now) const {
    std::vector<std::size_t> bytes;
    for (std::size_t i = 0; i < (now.*part).size(); ++i) {
      const std::uint64_t word = (now.*part)[i], usually = (usual[0].*part)[i];
      if (word == usually || is_address(word)) continue;
      const bool varies = std::ranges::any_of(usual, [&](const Beginning& one) { return (one.*part)[i] != usually; });
      if (!varies) bytes.push_back(i * sizeof word);
    }
    return bytes;
  }

  void expect_as_usual(const std::string& after) {
    const Beginning now = begin_anew();
    EXPECT_EQ(now.things, usual[0].things) << after;
    EXPECT_EQ(now.tunes, usual[0].tunes) << after;
#ifndef SANITIZED  // the sanitizers fill the gaps between fields, which this would compare, too
    const std::string in_player =
        places_in<Struck, Keys, Poses, Travels, Encounters, Grasp, ClownRide, Interrupted, KeyMemory, PoseFlags,
                  Trails, Safety, Powers, Revolver, PogoCharge, HeldSounds, SoundMemory, Notes, Momentum>(
            player, changed(&Beginning::player, now));
    const std::string in_global =
        places_in<Kept, FrameGlobals, SoundGlobals, PlayerGlobals, PresentationGlobals, EnemyGlobals, BossGlobals,
                  StoryGlobals, DevGlobals, RunProgress, RunSetting, RunTally, LapCheckpoint, LevelBeingPlayed,
                  SlotGlobals, ChosenLapRules, SharedSettings>(global, changed(&Beginning::globals, now));
    EXPECT_EQ(in_player, "") << "after " << after;
    EXPECT_EQ(in_global, "") << "after " << after;
#endif
  }

  void begin_escape() { begin_pizza_time(2000, usual_points_clock); }
  void take_lap() {
    stand_at(portal_x);
    wait_until_free_in(start);
  }
};

TEST_F(Leftovers, NothingOfAnEscapeRemainsInTheNextRun) {
  begin_escape();
  take_lap();
  EXPECT_FALSE(stage.find<obj_music>().tunes().empty()) << "the lap should have music";
  expect_as_usual("a lap");

  begin_escape();
  lose_the_escape();
  stage.run(500);  // then the sign that time is up ends the run
  wait_until_free_in(hub);
  expect_as_usual("a lost escape");

  begin_escape();
  global.laps = 2;
  take_lap();
  lose_the_escape();
  stage.run(600).tap(Key::slap);  // the sign asks by then, and the player chooses to continue
  wait_until([] { return global.pause; });
  stage.find<obj_pause>().resume();
  wait_until_free_in(start);
  expect_as_usual("a lost fourth lap");
}

TEST_F(Leftovers, NothingOfAMoveRemainsInTheNextRun) {
  for (const char* keys : {"right+attack*200 slap*3 none*20", "jump*20 down*40", "taunt*60", "up+jump*30"}) {
    stage.play(keys);
    expect_as_usual(keys);
  }
}

TEST_F(Leftovers, NothingOfAFormRemainsInTheNextRun) {
  for (const Giver& giver : givers) {
    give(stage, giver.form);
    stage.play("right+attack*60 jump*10");
    expect_as_usual(std::string(giver.form));
  }
  for (const WornForm& worn : worn_forms) {
    give(stage, worn.form);
    stage.play("right+attack*60 slap*3 none*20");
    expect_as_usual(std::string(worn.form));
  }
}

}  // namespace
