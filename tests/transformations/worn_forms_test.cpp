// The rules for every form, checked for the rider, the rides and the guns

#include "frame/utilities.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/teleporters.h"
#include "tests/tracks.h"
#include "tests/transformations/givers.h"
#include "transformations/rider/brickball.h"

namespace {

TEST(WornForms, KeepSpeedAndDirectionInATeleporter) {
  for (const WornForm& worn : worn_forms)
    for (const int way : {1, -1}) {
      SCOPED_TRACE(concat(worn.form, ", way ", way));
      Stage s(hall_of(120, 12));
      obj_player& player = s.run(3).player();
      player.xscale = way;
      give(s, worn.form);
      const int state = s.hold(way > 0 ? Key::right : Key::left).run(40).player().state;
      const double speed = player.hsp;
      make<obj_teleporter>(player.x, player.y + 20).start = true;
      make<obj_teleporter>(player.x + 300 * way, player.y + 20);
      s.run(39);  // until the second teleporter has let go of the player
      EXPECT_EQ(states::name(player.state), states::name(state));
      EXPECT_NEAR(player.hsp, speed, 2);
    }
}

TEST(WornForms, EndInAFallOrAPortalExceptTheRidersWhichOnlyARestartEnds) {
  const struct {
    std::string_view what;
    void (*befalls)(obj_player&);
    bool rider_stays = true;
  } ends[] = {
      {.what = "a fall", .befalls = [](obj_player& player) { player.y = room_height() + 400; }},
      {.what = "a portal", .befalls = [](obj_player& player) {
         make<obj_secretportal>(player.x, player.y).targetRoom = room_named("entrance_secret3");
       }},
      {.what = "a restart", .befalls = [](obj_player&) { scr_playerreset(); }, .rider_stays = false},
  };
  Tracks tracks;
  tracks.add("sfx_pep_animatronic", 12);  // so long that it is still heard in the end, if nobody stops it
  for (const WornForm& worn : worn_forms)
    for (const auto& end : ends) {
      SCOPED_TRACE(concat(worn.form, " after ", end.what));
      Stage s(room_named("box_chimney"));
      obj_player& player = s.run(3).player();
      player.backtohubstartx = player.x;  // where a restart puts him
      player.backtohubstarty = player.y;
      give(s, worn.form);
      s.play("up+slap none*2");  // the rider kicks his rat, a gun fires, and the others do nothing
      EXPECT_EQ(sound_event_instance_is_playing(player.animatronicsnd), worn.form == "suit") << "while it is worn";
      end.befalls(player);
      s.run(300);
      const bool still_rides = worn.form == "rider" && end.rider_stays;
      EXPECT_EQ(states::name(player.state), still_rides ? "ratmount" : "normal");
      EXPECT_EQ(player.vedir, still_rides) << "only a rider has his rat with him";
      EXPECT_FALSE(player.instakillmove);
      EXPECT_FALSE(exists<FlungRat>()) << "a kicked rat should be gone";
      EXPECT_FALSE(exists<obj_brickcomeback>()) << "no rat should be on its way back";
      EXPECT_FALSE(sound_event_instance_is_playing(player.animatronicsnd)) << "the suit should be silent";
    }
}

}  // namespace
