/*
 * Checks which sprites and voice the player has as chef, prankster or rider. The character's own
 * sprites are loaded into the player by scr_characterspr, while likeness() translates a picture at
 * the moment it is drawn. Switching to the rider and back must leave the chosen character as it
 * was.
 */
#include "player/core/who_is_played.h"
#include "sound/sound_event.h"
#include "sprites.h"
#include "tests/stage.h"

namespace {

struct Looks : testing::Test {
  Stage stage{{"P..", "###"}};
  obj_player1& player = stage.player();

  // Changes the looks alone: the letter has to be set first, because scr_characterspr loads the
  // sprites for it. cast_chefs is not called, so the tests can tell looks and moves apart.
  void become_prankster() {
    player.character = "N";
    player.scr_characterspr();
  }
};

TEST_F(Looks, AreThoseOfTheCharacterWhoIsPlayed) {
  EXPECT_EQ(player.sprite, spr_player_idle);
  become_prankster();
  stage.run(1);
  EXPECT_EQ(player.spr_idle, spr_playerN_idle);
  EXPECT_EQ(player.spr_wallsplat, spr_playerN_wallsplat);
}

TEST_F(Looks, ThePranksterIsKnownByHisMovesOrByHisLooks) {
  EXPECT_FALSE(prankster_is_played());
  cast_chefs(/*chef_leads=*/false);
  EXPECT_TRUE(prankster_is_played());
  // Hands the lead back to the chef, so that only the looks set on the next line can give the
  // prankster away.
  cast_chefs(/*chef_leads=*/true);
  become_prankster();
  EXPECT_TRUE(prankster_is_played()) << "his own moves should tell, too";
}

TEST_F(Looks, OnlyTheChefHasAPictureForTheFallOffACeiling) {
  EXPECT_NE(player.spr_machfreefall, player.spr_fall);
  become_prankster();
  // The prankster has no picture of his own for this fall and uses that of a plain one.
  EXPECT_EQ(player.spr_machfreefall, player.spr_fall);
}

TEST_F(Looks, ThePranksterIsDrawnAsHimselfWhicheverPictureTheGameAsksFor) {
  become_prankster();
  stage.run(1);
  // Only the beginning of the name is checked: any picture of the prankster will do, even for a
  // sprite of a transformation.
  for (Sprite shown : {spr_player_idle, spr_player_rampjump, spr_cheesepep_walljump})
    EXPECT_TRUE(std::string_view(player.likeness(shown)->name).starts_with("spr_playerN_")) << shown->name;
}

TEST_F(Looks, TheRiderIsDrawnOnHisRatOnlyWhileItIsWithHim) {
  scr_switchvavevar();
  const struct {
    int state;
    Sprite on_rat, alone;
  } cases[] = {{states::Sjump, spr_player_ratmountwalljump, spr_lonevavevar_dashjump},
               {states::fireass, spr_player_ratmounthurt, spr_lonevavevar_hurt},
               {states::actor, spr_player_ratmountidle, spr_lonevavevar_idle}};
  player.grounded = true;
  for (const auto& [state, on_rat, alone] : cases) {
    // The picture asked for is the same idle one each time, so the answer can depend only on the
    // state and on `vedir`, which says whether the rat is with him.
    player.state = state;
    player.vedir = true;
    EXPECT_EQ(player.likeness(spr_player_idle), on_rat) << states::name(state);
    player.vedir = false;
    EXPECT_EQ(player.likeness(spr_player_idle), alone) << states::name(state);
  }
}

TEST_F(Looks, ThePranksterKeepsHisLooksAfterTheRidersTurn) {
  become_prankster();
  scr_switchvavevar();
  EXPECT_EQ(player.state, states::ratmount);
  scr_switchvavazuz();
  EXPECT_EQ(player.state, states::normal);
  // The letter survives the rider's turn, and that lets the switch back load the prankster's
  // sprites instead of the chef's.
  EXPECT_EQ(player.character, "N");
  EXPECT_EQ(player.spr_idle, spr_playerN_idle);
}

TEST_F(Looks, ThePranksterHasTheChefsVoiceAndTheRiderHisOwn) {
  become_prankster();
  scr_switchvavevar();
  EXPECT_EQ(player.snd_voiceok->name, "sfx/voice/gusok");
  scr_switchvavazuz();
  EXPECT_EQ(player.snd_voiceok->name, "sfx/voice/ok");
}

}  // namespace
