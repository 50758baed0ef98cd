// How every form ends

#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/losing.h"
#include "level/objects/blows/hen_blow.h"
#include "sound/layer.h"
#include "sprites.h"
#include "tests/tracks.h"
#include "tests/transformations/givers.h"
#include "transformations/bubble.h"
#include "transformations/ghost.h"
#include "transformations/packed/grave.h"
#include "transformations/priest.h"

namespace {

// The lasting sounds of forms. Without a file, none of them would be heard.
struct SoundsOfForms {
  Tracks tracks;
  SoundsOfForms() {
    // A sound that ran out by itself would pass the check for silence even if the end of the form
    // had not stopped it.
    constexpr double longer_than_the_test = 12;  // seconds
    tracks.add("sfx_pep_ghostspeed_1 sfx_pep_gravecorpse sfx_knight_slide", longer_than_the_test);
  }
};

// Both the helper that starts the sounds and the one that expects silence use this list, so a
// sound added here is covered by both.
std::vector<SoundEvent> lasting_sounds_of(const obj_player& player) {
  return {player.ghostspeedsnd, player.gravecorpsesnd, player.knightslidesnd};
}

void expect_plain_chef(const obj_player& player) {
  EXPECT_EQ(player.grav, 0.5);
  EXPECT_EQ(player.mask, spr_player_mask);
  EXPECT_EQ(player.alpha, 1);
  EXPECT_EQ(player.tint, white);
  EXPECT_FALSE(player.instakillmove);
  EXPECT_FALSE(player.boxxed);
  EXPECT_FALSE(player.ghostdash());
  // No count can be negative, so a sum of 0 means that none of the three kinds is left.
  EXPECT_EQ(count<obj_antigravbubble>() + count<obj_gravecorpse>() + count<obj_morthitbox>(), 0);
  for (const SoundEvent& sound : lasting_sounds_of(player)) EXPECT_FALSE(sound_event_instance_is_playing(sound));
}

// The player moves on, and brings out what his form could leave behind: the ghost's dash, the swing of the hen.
void leave_traces(Stage& s, std::string_view form) {
  if (form == "ghost") make<obj_ghostdashpad>(s.player().x, s.player().y);
  s.play(form == "hen" ? "right*4 slap" : "right*4");
  for (const SoundEvent& sound : lasting_sounds_of(s.player())) {  // which would begin only later
    // The sounds are started by hand for each form, so every end has to stop all of them, even
    // those its form would not play.
    sound_event_instance_set_parameter(sound, "state", 1);
    sound_event_instance_play(sound);
  }
}

TEST(Forms, EndWhenTimeIsUp) {
  const SoundsOfForms sounds;
  for (const Giver& giver : givers) {
    SCOPED_TRACE(giver.form);
    Stage s(room_named("dustbin"));
    give(s.run(3), giver.form);
    leave_traces(s, giver.form);
    lose_the_escape();
    s.play("none@timesuproom none*10");
    // Names are compared instead of numbers, so that a failure tells which state the player was
    // in.
    EXPECT_EQ(states::name(s.player().state), "timesup");
    expect_plain_chef(s.player());
  }
}

TEST(Forms, LeaveNothingBehind) {
  const struct {
    std::string_view what;
    void (*befalls)(obj_player&);
    // Null means that this end spares nobody, as with a fall or a restart.
    bool (*spares)(const obj_player&) = nullptr;  // whether the player keeps his form
  } ends[] = {
      {.what = "a hit",
       .befalls = [](obj_player& player) { player.scr_hurtplayer(make<obj_solid>(-500, 0)); },  // by any thing
       .spares = [](const obj_player& player) { return player.in(states::knightpep, states::ghost, states::rocket); }},
      {.what = "a priest",
       .befalls = [](obj_player& player) { make<obj_priest>(player.x, player.y); },
       .spares = [](const obj_player& player) { return !player.is_transformed(); }},
      {.what = "a fall", .befalls = [](obj_player& player) { player.y = room_height() + 400; }},
      {.what = "a restart", .befalls = [](obj_player& player) {
         // The place to return to is set to where he stands, so that it lies inside this hall.
         player.backtohubstartx = player.x;
         player.backtohubstarty = player.y;
         scr_playerreset();
       }},
  };
  const SoundsOfForms sounds;
  // Each pair of form and end gets a fresh stage, so nothing left by one pair can be counted in
  // the next.
  for (const Giver& giver : givers)
    for (const auto& end : ends) {
      Stage s(hall_of(80, 30));
      make<obj_soundlayer>();  // which a drawn stage lacks
      give(s.run(3), giver.form);
      obj_player& player = s.player();
      leave_traces(s, giver.form);
      // Asked after the traces are laid, because moving on can change the state that decides it.
      // The pointer is tested first, since calling a null one would crash.
      if (end.spares && end.spares(player)) continue;
      end.befalls(player);
      constexpr int until_he_is_back = 260;  // frames, also after a fall out of the room
      s.run(until_he_is_back);
      // Names the form and its end in each failure below, which the loops would otherwise leave
      // unclear.
      SCOPED_TRACE(concat(giver.form, " after ", end.what));
      EXPECT_EQ(states::name(player.state), "normal");
      expect_plain_chef(player);
    }
}

TEST(Forms, AreLostInASecretPortalExceptKnightAndFireMouth) {
  for (const Giver& giver : givers) {
    Stage s(room_named("hen"));
    give(s.run(3), giver.form);
    // Kept before the portal, because a form that outlasts it must come out in this same state,
    // not merely in some form.
    const int form = s.player().state;
    make<obj_secretportal>(s.player().x, s.player().y).targetRoom = room_named("entrance_secret3");
    // The 200 frames in the new room give the player time to come out of the portal before he is
    // judged.
    s.play("none@entrance_secret3 none*200");
    EXPECT_EQ(s.player().state, giver.outlasts_portals ? form : states::normal) << giver.form;
    EXPECT_FALSE(exists<obj_antigravbubble>()) << giver.form;
    EXPECT_FALSE(exists<obj_gravecorpse>()) << giver.form;
    EXPECT_FALSE(s.player().boxxed) << giver.form;
  }
}

}  // namespace
