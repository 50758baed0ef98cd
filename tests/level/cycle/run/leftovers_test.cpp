// However a run ends, the next one begins with the same things, the same music, and the same value in each field.

#include <bit>
#include <cstring>

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/run/losing.h"
#include "menus/pause.h"
#include "presentation/music.h"
#include "sound/sound_event.h"
#include "tests/level/cycle/little_level.h"
#include "tests/transformations/givers.h"

namespace {

using Words = std::vector<std::uint64_t>;

template <class T>
Words words_of(const T& thing) {
  Words words(sizeof thing / sizeof(std::uint64_t));
  std::memcpy(words.data(), &thing, words.size() * sizeof(std::uint64_t));
  return words;
}

struct World {
  std::map<std::string, int> things;
  std::string tunes;
  Words player, globals;
};

struct Leftovers : LittleLevel {
  const Room hub = furnish("hub");
  const Room start = furnish("ruin_hall", {a<obj_lapportalentrance>(300), a<obj_lapportal>(1500)});
  Leftovers() { player.backtohubroom = hub; }

  World begin_anew() {
    global.leveltorestart = start;
    global.leveltosave = "ruin";
    stage.play("start none*2 down none down jump none*100");
    EXPECT_EQ(current_room(), start);
    World now;
    for (const Instance* one : Instance::kind.members)
      if (one->persistent) ++now.things[one->own_kind().name];
    for (const SoundEvent& tune : stage.find<obj_music>().tunes()) now.tunes += tune->name + " ";
    global.file_minutes = global.file_seconds = 0;  // the clock of the save runs on
    global.sound_map.clear();
    // The rooms in which the player has been are not compared.
    const Travels travels = std::exchange(static_cast<Travels&>(player), {});
    player.targetDoor.assign(15, 'A');
    now.player = words_of(player);
    now.globals = words_of(global);
    static_cast<Travels&>(player) = travels;
    return now;
  }

  // Addresses differ between runs and are not compared.
  static bool is_address(std::uint64_t word) { return word >> 47 == 0 && word >> 44 != 0; }

  // The bytes that differ from all usual beginnings. `ptype /o` in a debugger names the field at a byte.
  static std::string changed(Words World::*part, const World& now, const std::vector<World>& usual) {
    std::string bytes;
    for (std::size_t i = 0; i < (now.*part).size(); ++i) {
      const std::uint64_t word = (now.*part)[i];
      if (is_address(word) || std::ranges::any_of(usual, [&](const World& one) { return (one.*part)[i] == word; }))
        continue;
      const std::uint64_t first = (usual[0].*part)[i];
      const bool always_another = std::ranges::any_of(usual, [&](const World& one) { return (one.*part)[i] != first; });
      if (!always_another) bytes += concat(" ", i * sizeof word);
    }
    return bytes;
  }
};

TEST_F(Leftovers, NothingOfARunRemainsInTheNext) {
  std::vector<World> usual;
  for (int i = 0; i < 5; ++i) {
    stage.run(37 * i + 1);
    usual.push_back(begin_anew());
  }
  auto expect_as_usual = [&](const std::string& after) {
    const World now = begin_anew();
    EXPECT_EQ(now.things, usual[0].things) << after;
    EXPECT_EQ(now.tunes, usual[0].tunes) << after;
#ifndef __SANITIZE_ADDRESS__  // the sanitizer fills gaps between fields with anything
    EXPECT_EQ(changed(&World::player, now, usual), "") << "bytes of obj_player1, after " << after;
    EXPECT_EQ(changed(&World::globals, now, usual), "") << "bytes of Global, after " << after;
#endif
  };
  const std::pair<const char*, std::function<void()>> ends[] = {
      {"a lap", [&] { begin_pizza_time(2000, 330); stand_at(1500); wait_until_free_in(start); }},
      {"a lost escape",
       [&] { begin_pizza_time(2000, 330); lose_the_escape(); stage.run(500); wait_until_free_in(hub); }},
      {"a lost fourth lap",
       [&] {
         begin_pizza_time(2000, 330);
         global.laps = 2;
         stand_at(1500);
         wait_until_free_in(start);
         lose_the_escape();
         stage.run(600).tap(Key::slap);
         wait_until([] { return global.pause; });
         stage.find<obj_pause>().resume();
         wait_until_free_in(start);
       }},
  };
  for (const auto& [what, play] : ends) {
    play();
    expect_as_usual(what);
  }
  for (const char* keys : {"right+attack*200 slap*3 none*20", "jump*20 down*40", "taunt*60", "up+jump*30"}) {
    stage.play(keys);
    expect_as_usual(keys);
  }
  for (const Giver& giver : givers) {
    give(stage, giver.form);
    stage.play("right+attack*60 jump*10");
    expect_as_usual(std::string(giver.form));
  }
  for (const Outfit& outfit : outfits) {
    give(stage, outfit.form);
    stage.play("right+attack*60 slap*3 none*20");
    expect_as_usual(std::string(outfit.form));
  }
}

}  // namespace
