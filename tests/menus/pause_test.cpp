#include "bosses/floor/controller.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/loadingscreen.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/losing.h"
#include "level/objects/passages/titlecard.h"
#include "level/objects/rides/taxi.h"
#include "menus/achievements/achievements.h"
#include "presentation/music.h"
#include "sprites.h"
#include "story/cutscene.h"
#include "tests/menus/sitting.h"
#include "tests/tracks.h"

namespace {

using Entries = std::vector<std::string>;
struct Pause : Sitting {
  // A room with nothing but a floor
  static void add_bare(const char* name) {
    add_room(room_of_terrain(room_named(name), {"..........", "..........", "..........", "##########"}));
  }
};

TEST_F(Pause, TheStartKeyClosesThePauseFromItsThirdFrameOn) {
  begin_in("entrance_1", "entrance");
  play("right*20 right+start");
  const double x = player().x;
  play("none start right*100");
  EXPECT_FALSE(global.pause);
  EXPECT_GT(player().x, x);
}

TEST_F(Pause, FreezesThePlayerAndTheClock) {
  begin_in("entrance_1", "entrance");
  const double seconds = global.level_seconds;
  play("right*20 start");
  const double stopped_at = player().x, stopped_clock = global.level_seconds;
  EXPECT_GT(stopped_clock, seconds);
  play("slap right*100");
  EXPECT_TRUE(global.pause) << "the back key should not count in the frame after the opening";
  EXPECT_EQ(player().x, stopped_at);
  EXPECT_EQ(global.level_seconds, stopped_clock);
}

TEST_F(Pause, TheBackKeyResumesWhateverIsSelectedAndLeavesNoTrace) {
  begin_in("entrance_1", "entrance");
  Instance& sleeper = make<obj_cheeseslime>(player().x, player().y - 200);
  put_to_sleep(sleeper);
  press("start");
  EXPECT_EQ(pause().pause_menu,
            (Entries{"pause_resume", "pause_options", "pause_restart", "pause_achievements", "pause_exit"}));
  press("up");
  EXPECT_EQ(pause().selected, 4);
  play("slap none*10");
  EXPECT_FALSE(global.pause);
  EXPECT_FALSE(pause().still.world || pause().still.screen);
  EXPECT_TRUE(sleeper.asleep());
  EXPECT_FALSE(sleeper.frozen());
}

TEST_F(Pause, ThePressThatResumesDoesNotMakeThePlayerJump) {
  begin_in("tower_1");
  for (const char* keys : {"start none*3 jump", "pad:start pad*3 pad:face1"}) {
    const double y = player().y;
    play(keys);
    EXPECT_FALSE(global.pause || pressed(bind::player_jump));
    const bool by_pad = std::string_view(keys).starts_with("pad");
    play(by_pad ? "pad:face1*8" : "jump*8");
    EXPECT_EQ(player().y, y) << keys;
  }
}

TEST_F(Pause, DoesNotOpenWhileSomethingElseHasTheScreen) {
  const struct {
    const char* what;
    std::function<void()> begin;
    bool opens = false;
  } cases[] = {
      {"a scene", [] { do_dialog_cutscene({[](auto&) {}}); }},
      {.what = "a scene that repeats",
       .begin = [] { do_dialog_cutscene({[](auto&) {}}).loop = true; },
       .opens = true},
      {"a title card", [] { make<obj_titlecard>(); }},
      {.what = "a taxi that waits",
       .begin = [] { make<obj_taxi>(first<obj_player1>()->x, 100); },
       .opens = true},
      {"a taxi that drives off", [] { make<obj_taxi>(first<obj_player1>()->x, 100).move = true; }},
      {"a player who enters a level",
       [] {
         auto& player = *first<obj_player1>();
         make<obj_startgate>(player.x, player.y - 98);
         player.state = states::victory;
       }},
      {"the options of the door", [] { make<obj_option>().menu_goto(pages::game); }},
      {"a loading screen", [] { textures_offload({}); }},
      {"the first loading bar", start_game},
      {"a change of room", restart_room},
      {"a save on its way",
       [] {
         gamesave_async_save();
         play("none");
       }},
      {.what = "a disk that refuses",
       .begin = [] {
         std::filesystem::remove_all(files::save_folder());
         files::write(files::save_folder() / "saves", "in the way");
         gamesave_async_save();
         play("none*5");
       },
       .opens = true},
  };
  for (const auto& one : cases) {
    begin_in("tower_1");
    one.begin();
    play("start");
    EXPECT_EQ(global.pause, one.opens) << one.what;
  }
}

TEST_F(Pause, ShowsTreasuresAndSecretsOfEarlierRunsHalfTransparent) {
  struct Finds {
    bool treasure = false;
    int secrets = 0;
  };
  const struct {
    const char* what;
    Finds earlier{}, now{}, shown{};
    bool treasure_fades = false, secrets_fade = false;
  } cases[] = {
      {.what = "nothing"},
      {.what = "more in an earlier run",
       .earlier = {.treasure = true, .secrets = 2},
       .now = {.treasure = false, .secrets = 1},
       .shown = {.treasure = true, .secrets = 2},
       .treasure_fades = true,
       .secrets_fade = true},
      {.what = "the same in both runs",
       .earlier = {.treasure = true, .secrets = 2},
       .now = {.treasure = true, .secrets = 2},
       .shown = {.treasure = true, .secrets = 2}},
      {.what = "more in this run",
       .earlier = {.treasure = false, .secrets = 1},
       .now = {.treasure = true, .secrets = 4},
       .shown = {.treasure = true, .secrets = 3}},
  };
  begin_in("entrance_1", "entrance");
  for (const auto& one : cases) {
    savesystem().ini_str.set("Treasure", "entrance", one.earlier.treasure);
    savesystem().ini_str.set("Secret", "entrance", one.earlier.secrets);
    global.treasure = one.now.treasure;
    global.secretfound = one.now.secrets;
    press("start start");
    EXPECT_EQ(pause().treasurefound, one.shown.treasure) << one.what;
    EXPECT_EQ(pause().treasurealpha, one.treasure_fades ? 0.5 : 0) << one.what;
    EXPECT_EQ(pause().secretcount, one.shown.secrets) << one.what;
    EXPECT_EQ(pause().secretalpha, one.secrets_fade ? 0.5 : 0) << one.what;
  }
}

TEST_F(Pause, TheTipFitsThePlayersFormAlsoDuringAHitStop) {
  begin_in("tower_1");
  EXPECT_EQ(pause_tip_key(), nullptr);
  player().shotgunAnim = true;
  EXPECT_STREQ(pause_tip_key(), "shotguntip");
  player().state = states::chainsaw;
  player().tauntstoredstate = states::knightpepslopes;
  EXPECT_STREQ(pause_tip_key(), "knighttip");
  player().state = states::trashroll;
  player().sprite = spr_player_corpsesurf;
  EXPECT_STREQ(pause_tip_key(), "gravesurftip");
  player().shotgunAnim = false;
  for (int without : {states::knightpepattack, states::ghostpossess, states::revolver}) {
    player().state = without;
    EXPECT_EQ(pause_tip_key(), nullptr) << without;
  }
}

TEST_F(Pause, OnlyMusicThatPlayedBeforePlaysAfterwards) {
  Tracks tracks;
  tracks.add("music_w1_entrance music_w1_entrancesecret music_pause_1", 20);
  begin_in("entrance_1", "entrance");
  const music_entry& music = *the<obj_music>().music;
  sound_event_instance_play(music.event_secret);
  play("none");
  sound_event_instance_set_paused(music.event, true);  // as in a secret
  const auto heard = [](const SoundEvent& event) {
    return sound_event_instance_is_playing(event) && !sound_event_instance_get_paused(event);
  };
  const auto all_three = [&] {
    return std::array{heard(music.event), heard(music.event_secret), heard(pause().pausemusicID)};
  };
  press("start");
  EXPECT_EQ(all_three(), (std::array{false, false, true}));
  press("start");
  EXPECT_EQ(all_three(), (std::array{false, true, false}));
  EXPECT_TRUE(sound_event_instance_is_playing(music.event)) << "the level's music should wait";
  audio::close();
}

TEST_F(Pause, LeavingWhileAFightIsRankedDoesNotRankItAgainInTheTower) {
  begin_in("boss_dizirozad", "b_dizirozad");
  player().backtohubroom = room_named("tower_1");
  auto& fight = the<obj_bosscontroller>();
  fight.player_hp = 0;
  fight.start_victory();
  play("none*60");
  ASSERT_TRUE(exists<obj_endlevelfade>());
  press("start up jump");
  play("none@tower_1 none*300");
  EXPECT_EQ(current_room(), "tower_1") << "a second ranking would lead to the room of ranks";
  EXPECT_FALSE(exists<obj_endlevelfade>());
}

TEST_F(Pause, RestartPutsTheLevelBackAtItsDoor) {
  begin_in("entrance_1", "entrance");
  const double door = player().x;
  global.levelattempts = 1;
  play("right*30");
  global.collect = 500;
  global.panic = global.checkpointactive = true;
  global.saveroom.add(Id(77));
  global.baddieroom.add(Id(78));
  press("start down down jump");
  EXPECT_NEAR(player().x, door, 1);
  EXPECT_EQ(global.levelattempts, 2);
  EXPECT_FALSE(global.pause);
  EXPECT_EQ(global.collect, 0);
  EXPECT_FALSE(global.panic);
  EXPECT_FALSE(global.checkpointactive);
  EXPECT_FALSE(global.saveroom.holds(Id(77)));
  EXPECT_FALSE(global.baddieroom.holds(Id(78)));
  EXPECT_EQ(global.leveltosave, "entrance");
}

TEST_F(Pause, ARestartedBossFightSkipsItsIntro) {
  add_bare("boss_zerodizaz");
  begin_in("entrance_1", "b_zerodizaz");
  global.leveltorestart = room_named("boss_zerodizaz");
  play("start none*2 down none down jump none");
  EXPECT_EQ(current_room().name(), "boss_zerodizaz");
  EXPECT_EQ(player().targetDoor, "B");
  EXPECT_TRUE(global.bossintro);
}

TEST_F(Pause, ExitLeadsFromALevelToTheHubAndFromThereToTheTitle) {
  begin_in("entrance_1", "entrance");
  player().backtohubroom = room_named("tower_1");
  player().backtohubstartx = 400;
  player().backtohubstarty = 300;
  global.collect = 500;
  play("start none*2 up jump");
  EXPECT_TRUE(exists<obj_loadingscreen>());
  EXPECT_TRUE(pause().frozen());
  EXPECT_TRUE(player().frozen());
  wait_until([] { return current_room() == "tower_1" && !exists<obj_backtohub_fadeout>(); });
  EXPECT_FALSE(global.leveltorestart);
  EXPECT_EQ(global.leveltosave, "");
  EXPECT_EQ(global.collect, 0);
  wait_until([] { return player().state == states::normal && savesystem().state == obj_savesystem::idle; });

  press("start up");
  EXPECT_EQ(pause().pause_menu, (Entries{"pause_resume", "pause_options", "pause_exit_title"}));
  press("jump");
  wait_until([] { return exists<obj_mainmenu>(); });
  play("none*30");
  EXPECT_EQ(title().state, obj_mainmenu::in_the_dark);
  EXPECT_FALSE(global.pause);
  EXPECT_EQ(pause().fade, 0);
  for (const Instance* one : Instance::kind.members)
    EXPECT_FALSE(one->alive() && one->frozen()) << one->own_kind().name;
}

TEST_F(Pause, LeavingForTheTitleCancelsAChangeOfRoom) {
  begin_in("tower_1");
  global.levelreset = true;  // as on the way home from a level
  make<obj_backtohub_fadeout>();
  press("start up jump");
  wait_until([] { return exists<obj_mainmenu>(); });
  play("none*60");
  EXPECT_TRUE(exists<obj_mainmenu>()) << "the player is in " << current_room().name();
  EXPECT_FALSE(global.levelreset);
}

TEST_F(Pause, AnUnlockJustBeforeAnExitIsSavedAndCountsOnTheTitle) {
  put(1, "[Highscore]\nentrance=9\nruin=9\nfarm=9\n");
  begin_in("tower_1");
  achievement_unlock("entrance1");
  play("start none*2 up jump");
  wait_until([] { return exists<obj_mainmenu>(); });
  play("none*10");
  EXPECT_TRUE(on_disk(1).flag("achievements", "entrance1"));
  EXPECT_TRUE(on_disk(1).has("Highscore", "farm"));
  EXPECT_EQ(global.percentage_1, 1) << "the title should show a percent for the achievement";
}

TEST_F(Pause, ShowsAtMostFivePriestsAndAllLeaveWithIt) {
  begin_in("tower_1");
  press("start");
  std::size_t most = 0;
  for (int i = 0; i < 1500; ++i) {
    play("none");
    most = std::max(most, pause().priest_list.size());
  }
  EXPECT_EQ(most, 5u);
  play("start none*100");
  constexpr double middle = 480, out_of_sight = 600;  // pixels
  for (const pause_priest& priest : pause().priest_list) EXPECT_GT(std::abs(priest.x - middle), out_of_sight);
}

}  // namespace
