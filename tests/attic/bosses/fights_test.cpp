// Whole fights of earlier plans, played with real keys against the four bosses who fight in rounds.

#include "attic/bosses/rounds.h"
#include "presentation/camera.h"
#include "sprites.h"
#include "tests/bosses/fighter.h"
#include "tests/bosses/seeds.h"
#include "tests/frame/slot.h"

namespace {

// What the bot knows of each boss: `harms` are the pictures that mean danger, and `open` those in which the boss can be
// hit. The rest is explained at `Manners`.
const Manners painter = {
    .harms = {{.picture = spr_dizirozad_shoulderstart, .hsp = 12},
              {.picture = spr_dizirozad_shoulderloop},
              {.picture = spr_dizirozad_fall, .vsp = 20, .wider = 20},
              {.picture = spr_dizirozad_groundpound},
              {.picture = spr_falling_brick, .wider = 10}},
    .open = {spr_dizirozad_idle, spr_dizirozad_move, spr_dizirozad_stun, spr_dizirozad_jump},
    .parries_at = 5};
const Manners gunslinger = {
    .harms = {{.picture = spr_playerV_divekick},
              {.picture = spr_playerV_divekickstart},
              {.picture = spr_playerV_bodyslam},
              {.picture = spr_playerV_crazyrun},
              {.picture = spr_playerV_superjump},
              {.picture = spr_playerV_mach3boost},
              {.picture = spr_revolver_shot},
              {.picture = spr_dynamite, .wider = 32, .explodes = true},
              {.picture = spr_bombexplosion}},
    .open = {spr_playerV_idle, spr_playerV_bootsmove, spr_playerV_crouchmove, spr_playerV_hurt, spr_playerV_fall}};
const Manners prankster = {
    .harms = {{.picture = spr_playerN_spin},
              {.picture = spr_playerN_crouchslip},
              {.picture = spr_playerN_mach},
              {.picture = spr_playerN_mach1},
              {.picture = spr_playerN_mach3},
              {.picture = spr_playerN_jetpackboost},
              {.picture = spr_playerN_jetpackslide},
              {.picture = spr_playerN_noisebombspinjump},
              {.picture = spr_playerN_noisebomb, .wider = 20},
              {.picture = spr_bombexplosion}},
    .open = {spr_playerN_idle, spr_playerN_move, spr_playerN_fall, spr_playerN_hurt}};
// The seller's helpers fight beside him, so what harms in their fights harms here, too.
const Manners seller = [] {
  Manners all{.harms = {{.picture = spr_mrstick_shield}},
              .open = {spr_mrstick_idle, spr_mrstick_run, spr_mrstick_hurt, spr_mrstick_tauntanim, spr_mrstick_jump,
                       spr_mrstick_fall, spr_mrstick_helicopterhat},
              .parries_at = 5};
  for (const Manners* helper : {&painter, &gunslinger, &prankster})
    all.harms.insert(all.harms.end(), helper->harms.begin(), helper->harms.end());
  return all;
}();

struct Arena {
  const char *room, *story;  // the save notes the victory under the name `story`
  const Manners& manners;
  int seed = 1;  // with this one the bot wins
};
const Arena arenas[] = {{.room = "boss_dizirozadOLD", .story = "dizirozad2", .manners = painter},
                        {.room = "boss_vigilanteOLD", .story = "vigilante2", .manners = gunslinger},
                        {.room = "boss_noiseOLD", .story = "noise2", .manners = prankster},
                        {.room = "boss_mrstick", .story = "mrstick3", .manners = seller}};

constexpr int longest_fight = 12 * 60 * 60;  // frames: 12 minutes

// The bot starts the player's super attack as soon as its meter is full.
Manners with_super(Manners manners) {
  manners.other_kind = &par_boss::kind;
  manners.thinks = [](Fighter& chef) {
    const auto* fight = first<obj_bosscontrollerOLD>();
    if (fight && fight->super >= fight->supermax) chef.stage.tap(Key::shoot);
  };
  return manners;
}

// Fights until the bot has left the arena, and returns the health that he had last.
double fight_to_end(Fighter& chef) {
  double health_left = 0;
  while (chef.frames < longest_fight && chef.play_frame())
    if (const auto* fight = first<obj_bosscontrollerOLD>()) health_left = fight->player_hp;
  return health_left;
}

void expect_home(Stage& s) {
  s.run(60);
  EXPECT_EQ(current_room(), "hub_mrstickarena");
  EXPECT_EQ(s.player().state, states::normal);
  EXPECT_EQ(s.player().targetDoor, "A");
  EXPECT_TRUE(s.player().visible && s.player().grounded);
  EXPECT_EQ(s.find<obj_camera>().targetzoom, 1);
  EXPECT_FALSE(exists<obj_bosscontrollerOLD>());
}

}  // namespace

struct OlderFight : testing::TestWithParam<Arena> {};
TEST_P(OlderFight, CanBeWon) {
  const Arena& arena = GetParam();
  const int seed = seed_or(arena.seed);
  Stage s(room_named(arena.room));
  open_slot(s);
  restart_room();  // the fight has begun without the slot
  s.run(2);
  chance.seed(seed);
  Fighter chef(s, with_super(arena.manners));
  ASSERT_GT(fight_to_end(chef), 0) << out_of_luck(seed);
  expect_home(s);
  wait_for_disk(s);
  EXPECT_TRUE(savesystem().text_of_slot(1).flag("cutscene", arena.story));
}
INSTANTIATE_TEST_SUITE_P(Each, OlderFight, testing::ValuesIn(arenas),
                         [](const auto& row) { return std::string(row.param.story); });

TEST(OlderFights, APlayerWhoStandsStillLoses) {
  for (const Arena& arena : arenas) {
    SCOPED_TRACE(arena.room);
    Stage s(room_named(arena.room));
    bool fell = false;
    for (int frames = 0; frames < longest_fight && current_room() == arena.room; ++frames) {
      s.run(1);
      const auto* fight = first<obj_bosscontrollerOLD>();
      fell |= fight && fight->player_hp <= 0;
    }
    EXPECT_TRUE(fell);
    expect_home(s);
  }
}
