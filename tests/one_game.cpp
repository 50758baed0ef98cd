#include "tests/one_game.h"

#include "frame/utilities.h"
#include "level/cycle/escape/exit_followers.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/unlock_card.h"
#include "tests/bosses/manners.h"
#include "tests/bosses/roof.h"
#include "tools/rooms/runs.h"

// ---- The ways through the tower ----------------------------------------------------------------
// Each is a script of keys (devtools/key_script.h): "right>760" walks until the player's x is 760, "none?normal" waits
// until he can act, "none?ground" until he has landed, and "up?ladder up?normal" climbs a ladder.

struct Floor {
  std::vector<Outing> outings;
  const char* to_seller;   // the man who sells the door to the floor's boss
  const char* guard;       // the boss, as his arena and his rank are named
  const Manners& manners;  // how the bot fights him
  const char* to_lift;     // from the seller
  const char* first_ride;  // through the rooms behind the lift's door, which are passed only once
  const char* passing;     // from the lower lift to the upper one, on later days
};
static const Floor floors[] = {
    {.outings = {{"right>760", "tutorial"},
                 {"right+attack@tower_johngutterhall none?normal right>660", "entrance"},
                 {"right+attack@tower_1 none?normal right>1050", "medieval"},
                 {"right>2070", "ruin"},
                 {"right>3030", "dungeon"}},
     .to_seller = "right>3560",
     .guard = "dizirozad",
     .manners = against::painter,
     .to_lift = "right>3850",
     .first_ride = "right+attack>1900 none?normal none?ground right+up?door",
     .passing = "right+attack@tower_johngutterhall none?normal right+attack@tower_1 none?normal right>3850"},
    {.outings = {{"left<1700", "badland"},
                 {"left<1460 none*15 up?ladder up?normal left<840", "graveyard"},
                 {"right+attack>1900 none?ground none?normal right>3100", "farm"},
                 {"right>3400 none*15 up?ladder up?normal right>4030", "saloon"}},
     .to_seller = "left<2560",
     .guard = "vigilante",
     .manners = against::gunslinger,
     .to_lift = "right>2850",
     .first_ride = "right?Sjump none?ground right>1000 none?normal none?ground right+up?door",
     .passing = "right>3400 none*15 up?ladder up?normal left<2870"},
    {.outings = {{"left<610", "forest"},
                 {"right>2300", "plage"},
                 {"right?Sjump none?ground right>3130", "space"},
                 {"right>3600 none?ground", "minigolf"}},
     .to_seller = "right>4360",
     .guard = "noise",
     .manners = against::prankster,
     .to_lift = "right>4610",
     .first_ride = "right+attack>544 right+attack+jump*30 right+attack>1600 none?normal none?ground left+up?door",
     .passing = "right+attack>2650 right+attack+jump*30 right+attack>3500 none?normal none?ground right>4610"},
    {.outings = {{"left<520", "freezer"},
                 {"right>1980", "street"},
                 {"right>2870 none?ground left<1990", "sewer"},
                 {"right+attack>3050 none?normal left<3165 none*15 up?ladder up?normal left<2690", "industrial"}},
     .to_seller = "left+attack<2400 none?normal left<2040",
     .guard = "fakepep",
     .manners = against::copycat,
     .to_lift = "left<1590",
     .first_ride = "right+attack>1400 none?normal none?ground left+up?door",
     .passing = "right>2870 none?ground right+attack>3050 none?normal left<3165 none*15 up?ladder up?normal "
                "left+attack<2400 none?normal left<1590"},
};
static const Outing under_the_roof[] = {{"left<780", "war"}, {"right>1850", "kidsparty"}, {"right>3290", "chateau"}};
static constexpr int floor_under_the_roof = std::size(floors) + 1;
static const char* const to_the_last_seller =  // from the floor below the landing of the last seller's stairs
    "right>2990 none*10 jump*24 none?ground left<2900 left+jump*24 none?ground left+attack<1800 none?normal left<1470";
static const char* const up_the_outside =  // by three ladders, to the last fight
    "none?normal right>690 right+jump*20 right>1066 none*12 up?ladder up?normal right>1418 none*12 up?ladder "
    "up?normal left<725 none*14 up?ladder up?normal right>1376 none*20 up none@boss_zerodizaz";

std::span<const Outing> outings_of_floor(int number) {
  if (number == floor_under_the_roof) return under_the_roof;
  return floors[number - 1].outings;
}

// ---- A day -------------------------------------------------------------------------------------

static std::set<std::string> persistent_kinds() {
  std::set<std::string> kinds;
  for (const Instance* one : Instance::kind.members)
    if (one->persistent) kinds.insert(one->own_kind().name);
  return kinds;
}

void OneGame::begin_day() {
  day.emplace(room_named("Loadiingroom"));
  if (global.longintro) play("none*3000");  // most of the opening film
  wait_until([] { return exists<obj_mainmenu>(); });
  switch_on_the_lights();
  play("jump none@");
  if (current_room() == "characterselect") play("none*30 right none jump");  // chooses the prankster
  play("none@tower_entrancehall none?normal");
  kinds_that_stay = persistent_kinds();
  kinds_that_stay.insert("obj_cheftask");  // a medal may still be shown
}

void OneGame::ride_to_floor(int number) {
  for (int below = 1; below < number; ++below) play(concat(floors[below - 1].passing, " none*20 up@ none?normal"));
}

// ---- A level -----------------------------------------------------------------------------------

static const char* name_of_run(const std::string& level, const std::set<std::string>& hurries_through) {
  if (level == "tutorial") return "first";
  return hurries_through.contains(level) ? "fast" : "perfect";
}

void OneGame::play_level(const Outing& outing) {
  play(concat(outing.way, " none*10"));
  const std::string level = outing.level;
  const PlayedRun run = run_named(level, name_of_run(level, hurries_through));
  ASSERT_EQ(misses(run, play_run_from_gate(run)), std::vector<std::string>{})
      << "./test Played plays this run by itself, and says what to do";
  if (level != "tutorial") leave_rank_screen();
  play("none*600");  // until all that soon ends by itself is gone
  // Wait until the cards of new medals are gone, and their confetti.
  wait_until([] { return !exists<obj_cheftask>() && !exists<obj_confettieffect>(); });
  look_around_after(level);
}

void OneGame::look_around_after(const std::string& level) {
  // Clouds of dust and other short effects do not count.
  const std::size_t crowd = Instance::kind.members.size() - OneShot::kind.members.size();
  const std::size_t first_crowd = crowds.try_emplace(current_room().name(), crowd).first->second;
  constexpr int tolerated = 5;  // more or fewer
  EXPECT_NEAR(first_crowd, crowd, tolerated) << "after " << level;
  for (const std::string& kind : persistent_kinds())
    EXPECT_TRUE(kinds_that_stay.contains(kind)) << kind << " is no PartOfRun: it came back to the tower from " << level;
}

void OneGame::expect_saved_rank() {
  EXPECT_TRUE(on_disk(1).has("Ranks", global.leveltosave)) << "the rank should be saved";
}

void OneGame::leave_rank_screen() {
  ASSERT_EQ(current_room().name(), "rank_room");
  play("none*70");  // by then the rank is saved
  expect_saved_rank();
  play("none*530");  // until the whole rank is shown
  play("jump none*60 jump none?normal");
}

// ---- The fights --------------------------------------------------------------------------------

static constexpr int most_fights = 20;  // against one boss

void OneGame::beat_boss_of(const Floor& floor) {
  play(concat(floor.to_seller, " none*120 up none*100"));
  const std::string arena = concat("boss_", floor.guard);
  constexpr int longest_fight = 10 * 60 * 60;  // frames
  for (int fights = 0; fights < most_fights; ++fights) {
    play("none?normal up none@" + arena);
    Fighter(*day, floor.manners).fight(longest_fight);
    const bool is_won = current_room() == "rank_room";
    if (!is_won) continue;
    leave_rank_screen();
    const std::string rank = savesystem().ini_str.text("Ranks", concat("b_", floor.guard));
    if (rank == "s" || rank == "p") return;
  }
  FAIL() << floor.guard << " was not beaten with rank S in " << most_fights << " fights. "
         << "If a new move begins with keys that the bot presses, teach it other keys in tests/bosses/fighter.cpp, or "
         << "let the move begin with others";
}

void OneGame::ride_to_next_floor(const Floor& floor) {
  play(concat(floor.to_lift, " none*20 up@ none?normal ", floor.first_ride, " none@ none?normal"));
}

void OneGame::walk_to_the_last_seller() { play(to_the_last_seller); }

void OneGame::beat_final_boss() {
  play("none*120 up none*100");
  for (int fights = 0; fights < most_fights && current_room() != "boss_zerodizazhub"; ++fights) {
    // The way from the seller, before the first fight: a lost one leads back to tower_outside.
    if (current_room() == "tower_5") play("none?normal up none@tower_zerodizazhall");
    if (current_room() == "tower_zerodizazhall") play("none?normal right@tower_outside");
    play(up_the_outside);
    RoofFighter(*day).fight_until([] { return current_room() == "boss_zerodizazhub"; });
  }
  ASSERT_EQ(current_room().name(), "boss_zerodizazhub");
}

// ---- The end -----------------------------------------------------------------------------------

void OneGame::flee() {
  play("none?normal right>820 none*5 up@tower_zerodizazhall none?normal left<1610 none*5");
  play("up@tower_finalhallwaytitlecard none@tower_finalhallway none?normal");
  // The run's line for the entrance hall waits for a rank, which the first way out does not get.
  for (const RunLine& line : run_named("exit", "fast").lines)
    if (line.room != "tower_entrancehall") play(line.keys);
  constexpr int people_of_the_tower = 9;
  EXPECT_EQ(count<obj_exitfollower>(), people_of_the_tower);
  play("left+attack<896 none?normal up*2");
}

void OneGame::watch_the_end() {
  play("none@Endingroom none@Johnresurrectionroom none@Creditsroom");
  for (int seconds = 0; seconds < 600 && current_room() != "Mainmenu"; ++seconds) play("jump none*59");
  ASSERT_EQ(current_room().name(), "Mainmenu");
}

void OneGame::play_to_the_verdict() {
  for (int number = 0; const Floor& floor : floors) {
    ++number;
    begin_day();
    ride_to_floor(number);
    for (const Outing& outing : floor.outings) play_level(outing);
    beat_boss_of(floor);
    ride_to_next_floor(floor);
    end_program();
  }
  begin_day();
  ride_to_floor(floor_under_the_roof);
  for (const Outing& outing : under_the_roof) play_level(outing);
  play("left<3040");
  walk_to_the_last_seller();
  beat_final_boss();
  flee();
  watch_the_end();
  end_program();
}
