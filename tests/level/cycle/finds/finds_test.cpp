/*
 * Checks what the finds of a level pay and when they may be taken: toppings, cards, boards,
 * toppins, treasures, the key and pumpkins. Most tests furnish a room, bring the player to the
 * find and compare `global.collect`, then enter again to see whether it is gone. Three memories
 * must be kept apart here: the lists in `global` that last for a run, the save file that outlives
 * it, and the objects that are made anew on entering a room.
 */
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/pumpkin.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/finds/treasures.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/toys/cards.h"
#include "level/objects/toys/golf/boards.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "tests/level/cycle/little_level.h"
#include "tests/tracks.h"
#include "transformations/rider/brickball.h"

namespace {

struct Finds : LittleLevel {
  static constexpr int topping = 10, large_topping = 100;  // points
  void enter_and_walk(Room room) {
    enter(room);
    stage.hold(Key::right).run(90).release();
  }
};

// ---- Points ------------------------------------------------------------------------------------

TEST_F(Finds, ToppingsPayOnceARunAndFeedTheCombo) {
  // The two small toppings lie on the walk, while the large one at 1500 is beyond it and must wake
  // up when the player arrives. Together they pay 10 + 10 + 100 = 120.
  const Room room = furnish("finds", {a<obj_collect>(300), a<obj_collect>(340), a<obj_bigcollect>(1500)});
  enter_and_walk(room);
  EXPECT_EQ(global.collect, 2 * topping);
  // The combo's time is emptied first, so the 50 found later can come only from the large topping.
  // The tolerance allows for what drains away while the player stands there.
  global.combotime = 0;
  stand_at(1500, 30);  // this topping slept far from the view
  EXPECT_EQ(global.collect, 2 * topping + large_topping);
  EXPECT_NEAR(global.combotime, 50, 5);
  enter_and_walk(room);
  EXPECT_EQ(global.collect, 2 * topping + large_topping) << "a second visit should pay nothing";
}

TEST_F(Finds, ToppingsOfTheEscapePayOnlyInPizzaTime) {
  const Room room = furnish("finds", {a<obj_escapecollect>(420)});
  // The first visit is made without an escape. It must neither pay nor mark the topping as taken,
  // or the second visit would find nothing to pay for.
  enter_and_walk(room);
  EXPECT_EQ(global.collect, 0);
  global.panic = true;
  enter_and_walk(room);
  EXPECT_EQ(global.collect, topping);
  EXPECT_EQ(global.escaperoom.size(), 1u);
}

TEST_F(Finds, AToppingIsTakenByThePlayerAndTheBallButNotInIceOrInAPortal) {
  enter(furnish("finds"));
  // Whether a topping is taken at once that lies as `arrange` puts it. Clears it away for the next one.
  auto gone_after = [&](auto arrange) {
    arrange();
    stage.run(2);
    const bool gone = !exists<Collectible>();
    // A topping that was not taken is removed as well, because it would count as still present in
    // the next case.
    destroy_all<Collectible>();
    return gone;
  };
  // A frame speed of 0 is how a topping in ice is told apart from others.
  EXPECT_FALSE(gone_after([&] { make<obj_collect>(player.x, player.y).frame_speed = 0; })) << "a topping in ice";
  EXPECT_TRUE(gone_after([&] { make<obj_collect>(player.x, player.y); })) << "the same topping without ice";
  make<obj_brickball>(400, 300).mask = spr_solid;  // with its own mask, the ball would lie below the topping
  EXPECT_TRUE(gone_after([&] { make<obj_collect>(400, 300); })) << "a topping on the ball";
  // This case comes last because it leaves the player hidden and in a state in which he takes
  // nothing.
  player.state = states::actor;
  player.visible = false;
  EXPECT_FALSE(gone_after([&] { make<obj_collect>(player.x, player.y); })) << "a player inside a portal";
  EXPECT_EQ(global.collect, 2 * topping);
}

TEST_F(Finds, ThingsThatPayGiveTheirPointsAndDisappear) {
  enter(furnish("finds"));
  const auto cards = [](int number, int points_for_each) {
    auto& hand = make<obj_flushcount>();
    hand.count = number;
    hand.val = points_for_each;
  };
  // The points are paid in portions, and the last one may be smaller: 25 points in portions of 10
  // are 10 + 10 + 5, not 30. A portion of 0 must not keep the board waiting for ever, so 2 points
  // are still paid and the board goes.
  const auto golf_board = [](int points, int points_a_payment) {
    auto& board = make<obj_pizzaball_rank>();
    board.collect = points;
    board.collectminus = points_a_payment;
  };
  const struct {
    const char* what;
    const Kind& kind;
    std::function<void()> make_payer;
    int points;
  } cases[] = {
      {"three cards", obj_flushcount::kind, [&] { cards(3, 50); }, 3 * 50},
      {"a board of the golf course", obj_pizzaball_rank::kind, [&] { golf_board(25, 10); }, 25},
      {"a board without a payment set", obj_pizzaball_rank::kind, [&] { golf_board(2, 0); }, 2},
      {"a fairy", obj_ratfairy::kind, [&] { make<obj_ratfairy>(player.x, player.y); }, 10},
      {"a slice", obj_pizzaslice::kind, [&] { make<obj_pizzaslice>(player.x, player.y); }, 10},
  };
  for (const auto& row : cases) {
    global.collect = 0;
    row.make_payer();
    // One span has to be enough for the slowest payer, since the row also checks that the payer
    // has disappeared.
    stage.run(220);
    EXPECT_EQ(global.collect, row.points) << row.what;
    EXPECT_EQ(count(row.kind), 0) << row.what;
  }
}

// ---- Toppins, treasures and the key ------------------------------------------------------------

TEST_F(Finds, ABoxFreesItsToppinOnceARun) {
  const Room room = furnish("finds", {a<obj_pizzaboxunopen>(400, {{"content", "obj_pizzakintomato"}})});
  enter(room);
  stand_at(400, 5);
  EXPECT_EQ(global.collect, 1000);
  EXPECT_TRUE(global.tomatofollow);
  EXPECT_EQ(stage.find<obj_tv>().message, "YOU NEED 4 MORE TOPPINS!");
  // This box stands in another room and was never opened, so its absence must come from the toppin
  // being free, not from a memory of the box itself.
  enter(furnish("finds_b", {a<obj_pizzaboxunopen>(400, {{"content", "obj_pizzakintomato"}})}));
  EXPECT_FALSE(exists<obj_pizzaboxunopen>()) << "the toppin is already free";
  EXPECT_EQ(count<obj_pizzakintomato>(), 1);

  scr_playerreset();
  enter(room);
  EXPECT_TRUE(exists<obj_pizzaboxunopen>());
  EXPECT_FALSE(exists<obj_pizzakinparent>());
}

// A treasure pays when its pose ends, however that happens, except when the run is reset, which
// drops the points. `end` brings about the ending, and the treasure must be there on the next
// visit exactly when nothing was paid.
TEST_F(Finds, ATreasurePaysOnceUnlessTheRunEndsDuringItsPose) {
  const Room room = furnish("finds", {a<obj_treasure>(400)});
  const struct {
    const char* how;
    std::function<void()> end;
    int points;
  } cases[] = {
      {"held to the end", [&] { EXPECT_EQ(stage.run(140).player().state, states::gottreasure); }, 3000},
      {"interrupted by a blow", [&] { player.state = states::hurt; }, 3000},
      {"the room ends", [&] { enter(furnish("finds_b")); }, 3000},
      {"the run ends", [&] { scr_playerreset(); }, 0},
  };
  for (const auto& row : cases) {
    start_run();
    // A row can leave the player hurt, and the state is set back so that he can take the treasure
    // in the next one.
    player.state = states::normal;
    enter(room);
    stand_at(400);
    ASSERT_EQ(player.state, states::gottreasure) << row.how;
    row.end();
    // Gives the pose time to finish and pay. In the first row it has already lasted 140 frames, so
    // its end falls within these 20.
    stage.run(20);
    EXPECT_NE(player.state, states::gottreasure) << row.how;
    EXPECT_EQ(global.collect, row.points) << row.how;
    enter(room);
    EXPECT_EQ(exists<obj_treasure>(), row.points == 0) << row.how;
  }
}

TEST_F(Finds, AStoryTreasureIsFoundOncePerSave) {
  const Room room = furnish("finds", {a<obj_papertreasure>(400)});
  enter(room);
  stand_at(400, 160);
  EXPECT_TRUE(save().flag("cutscene", "paper"));
  global.papercutscene = StoryFlag("paper");  // forgotten, so that the answer must come from the save
  enter(room);
  EXPECT_FALSE(exists<obj_papertreasure>());
}

TEST_F(Finds, AKeyIsNotTakenInFormsThatCannotHoldIt) {
  enter(furnish("finds"));
  // The first pair is spelled out because the type of the list is deduced from it; the others are
  // then converted. Both forms refuse the key on the ground but take it in their jumping states.
  for (const auto& [state, taken] : {std::pair{states::normal, true}, {states::knightpepslopes, false},
                                    {states::boxxedpep, false}, {states::boxxedpepjump, true},
                                    {states::cheesepep, false}, {states::cheesepepjump, true}}) {
    global.key_inv = false;
    player.state = state;
    // The touch is called directly, away from the player, so no movement or collision of these
    // states plays a part. The flag is cleared for each state, as a key already held would hide a
    // refusal.
    make<obj_key>(600, 100).touched_by(player);
    EXPECT_EQ(global.key_inv, taken) << states::name(state);
  }
}

// ---- Pumpkins ----------------------------------------------------------------------------------

TEST_F(Finds, PumpkinsAreThereOnlyInTheirSeason) {
  const Room room = furnish("finds", {a<obj_pumpkin>(400)});
  global.game_judgement[0] = "yes";  // a holiday needs a finished game
  for (const bool autumn : {false, true}) {
    global.holiday = autumn;
    enter(room);
    EXPECT_EQ(exists<obj_pumpkin>(), autumn);
  }
}

TEST_F(Finds, APumpkinIsHeardOnlyWhileItFliesUpTheScreen) {
  Tracks tracks;
  tracks.add("sfx_misc_halloweenpumpkin");
  const Room room = furnish("finds", {a<obj_pumpkin>(400)});
  // Forces the season, which spares the test the finished game that a holiday otherwise needs.
  global.forcehalloween = true;
  enter(room);
  stand_at(400, 10);
  ASSERT_TRUE(exists<obj_pumpkineffect>());
  const char* const song = "event:/sfx/misc/halloweenpumpkin";
  EXPECT_TRUE(sound_event_instance_is_playing(song));
  stage.run(100);
  EXPECT_FALSE(sound_event_instance_is_playing(song));
}

TEST_F(Finds, APumpkinIsSavedOnceButCountedInEachRun) {
  const Room room = furnish("trickytreat_2", {a<obj_pumpkin>(400), a<obj_pumpkin>(800), a<obj_pumpkincounter>(0)});
  global.forcehalloween = true;
  global.option_hud = false;
  for (int run : {1, 2}) {
    // Forgetting the room's taken things imitates a new run without resetting the counter. The
    // pumpkins are there again, but the save already knows both, so its count stays at 2 while the
    // counter goes on to 4.
    global.saveroom.clear();
    stage.run(1);
    enter(room);
    stand_at(400);
    enter(room);  // the second pumpkin keeps its identity without the first
    stand_at(800);
    EXPECT_EQ(save().whole("halloween", "pumpkincount"), 2) << "in run " << run;
  }
  const auto& counter = stage.find<obj_pumpkincounter>();
  EXPECT_EQ(counter.taken(), 2 * 2);
  EXPECT_EQ(counter.rank, 1) << "the rank should count with the HUD off, too";
}

}  // namespace
