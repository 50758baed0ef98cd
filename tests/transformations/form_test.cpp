// The rules for every form

#include "transformations/form.h"

#include <set>

#include "frame/notifications.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/losing.h"
#include "level/objects/blocks/special_blocks.h"
#include "level/objects/blows/hen_blow.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/teleporters.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "tests/transformations/givers.h"
#include "transformations/bubble.h"
#include "transformations/ghost.h"
#include "transformations/packed/grave.h"
#include "transformations/priest.h"

namespace {

TEST(Givers, SpareAPlayerInADoorwayASceneOrAfterALoss) {
  for (const char* giver : {"obj_cheeseblob", "obj_cheeseball", "obj_bombexplosion", "obj_kentukykenny_projectile",
                            "obj_farmerbaddie3_projectile", "obj_pizzapepper", "obj_trash", "obj_gravesurfing",
                            "obj_balloongrabbable", "obj_antigrav", "obj_rocket", "obj_noisejetpack"})
    for (const int state : {states::normal, states::teleport, states::secretportal, states::actor, states::gameover}) {
      Stage s(plain);
      obj_player& player = s.run(3).player();
      player.state = state;
      make(*kind_named(giver), player.x, player.y);
      EXPECT_EQ(s.run(2).player().state == state, state != states::normal) << giver << ", " << states::name(state);
    }
}

void expect_plain_chef(const obj_player& player) {
  EXPECT_EQ(player.grav, 0.5);
  EXPECT_EQ(player.mask, spr_player_mask);
  EXPECT_EQ(player.alpha, 1);
  EXPECT_EQ(player.tint, white);
  EXPECT_FALSE(player.instakillmove);
  EXPECT_FALSE(player.boxxed);
  EXPECT_FALSE(player.ghostdash);
  EXPECT_EQ(count<obj_antigravbubble>() + count<obj_gravecorpse>() + count<obj_morthitbox>(), 0);
  for (const SoundEvent& loop : {player.ghostspeedsnd, player.gravecorpsesnd, player.knightslidesnd})
    EXPECT_FALSE(sound_event_instance_is_playing(loop));
}

TEST(Forms, MoveTheSameToTheLeftAndToTheRight) {
  for (const Giver& giver : givers) {
    double went[2];
    for (const bool left : {false, true}) {
      Stage s(hall_of(200, 40));
      obj_player& player = s.run(3).player();
      player.xscale = player.dir = left ? -1 : 1;
      give(s, giver.form);
      const double start = player.x;
      const std::string way = left ? "left" : "right";
      s.play(way + "*40 " + way + "+jump*20 " + way + "+slap " + way + "+attack*60");
      went[left] = player.x - start;
    }
    EXPECT_GT(went[false], 100) << giver.form;
    EXPECT_NEAR(went[false], -went[true], 1) << giver.form;
  }
}

TEST(Forms, KeepTheDirectionOfTheirSpeedInTheNextForm) {
  for (const char* from : {"box", "barrel", "hen", "ghost", "bubble", "balloon"}) {
    Stage s(hall_of(80, 40));
    give(s.run(3), from);
    s.play("left*25");
    give(s, "pepper");
    EXPECT_LT(s.run(1).player().hsp, -4) << from;
  }
}

TEST(Forms, ThatDriftBackwardsLoseSpeedInAJump) {
  for (const char* form : {"bubble", "balloon"}) {
    Stage s(hall_of(80, 40));
    give(s.run(3), form);
    const double speed = s.play("left*25 left+jump left*2").player().hsp;
    EXPECT_TRUE(speed < 0 && speed > -4) << form << ", " << speed;
  }
}

TEST(Forms, ThatDriftBackwardsAreTurnedByAGrave) {
  for (const char* form : {"bubble", "balloon"}) {
    Stage s(hall_of(80, 40));
    give(s.run(3), form);
    s.play("left*25");
    give(s, "grave");
    EXPECT_EQ(s.play("left").player().hsp, 13) << form;
  }
}

// What a form adds to the player: its gravity, its box, and the things that go with him.
std::string belongings(const obj_player& player) {
  return concat(", gravity ", player.grav, ", boxed ", player.boxxed, ", bubbles ", count<obj_antigravbubble>(),
                ", corpses ", count<obj_gravecorpse>(), ", sheets ", count<obj_ghostdrapes>());
}
std::string state_and_belongings(const obj_player& player) {
  return concat(states::name(player.state), player.movespeed < 0 ? " left" : "", belongings(player));
}

TEST(Forms, StayCompleteInATeleporter) {
  for (const Giver& giver : givers) {
    Stage s(hall_of(80, 40));
    give(s.run(3), giver.form);
    obj_player& player = s.play("left*6").player();
    const std::string before = state_and_belongings(player);
    make<obj_teleporter>(player.x, player.y + 20).start = true;
    make<obj_teleporter>(player.x + 300, player.y + 20);
    s.play("left?teleport left*36");
    EXPECT_EQ(state_and_belongings(player), before) << giver.form;
  }
}

TEST(Forms, StayCompleteInAHallway) {
  for (const Giver& giver : givers) {
    Stage s(room_named("dustbin"));
    give(s.run(3), giver.form);
    obj_player& player = s.play("right*2").player();
    auto form = [&] {  // not the exact state, because the player may land on the way
      return concat("listed ", !player.scr_transformationcheck(), ", on foot ",
                    player.in(states::normal, states::jump), belongings(player));
    };
    const std::string before = form();
    auto& hallway = make<obj_hallway>(player.x - 16, player.y - 32);
    hallway.scale_y = 3;
    hallway.targetRoom = room_named("hen");
    s.play("right@hen right*2");
    EXPECT_EQ(form(), before) << giver.form << ": " << states::name(player.state);
  }
}

TEST(Forms, GoOnAfterAPauseAsIfThereHadBeenNone) {
  for (const Giver& giver : givers) {
    std::vector<std::string> frames[2];  // without and with a pause: the player in each frame
    for (const bool pauses : {false, true}) {
      Stage s(room_named("dustbin"));
      give(s.run(90), giver.form);
      s.play("left*8 left+jump*3 left+slap left*2");
      if (pauses) {
        s.play("left+start left*60");
        ASSERT_TRUE(global.pause) << giver.form;
        s.play("left+start");
      }
      s.play("left*40", [&](const obj_player& player) {
        frames[pauses].push_back(concat(state_and_belongings(player), " ", +player.x, ",", +player.y));
      });
    }
    // The pause ends some frames late, so the same moment has another number in the run without a pause.
    const std::string& after_pause = frames[true][30];
    EXPECT_TRUE(std::ranges::count(frames[false], after_pause)) << giver.form << ": " << after_pause;
  }
}

// Moves on, and brings out what the form could leave behind: the ghost's dash, the swing of the hen.
void use(Stage& s, const Giver& giver) {
  if (giver.form == "ghost") make<obj_ghostdashpad>(s.player().x, s.player().y);
  s.play(giver.form == "hen" ? "right*4 slap" : "right*4");
}

TEST(Forms, EndWhenTimeIsUp) {
  for (const Giver& giver : givers) {
    SCOPED_TRACE(giver.form);
    Stage s(room_named("dustbin"));
    give(s.run(3), giver.form);
    use(s, giver);
    lose_the_escape();
    s.play("none@timesuproom none*10");
    EXPECT_EQ(states::name(s.player().state), "timesup");
    expect_plain_chef(s.player());
  }
}

TEST(Forms, ShowThePlayedCharacter) {
  for (const Giver& giver : givers)
    for (const bool second : {false, true}) {
      Stage s(hall_of(200, 40));
      s.run(3).player().character = second ? "N" : "P";
      s.player().scr_characterspr();
      give(s, giver.form);
      std::set<std::string_view> of_the_other;
      s.play("right*30 right+jump*12 right right+jump*9 slap right*30 down up+right+attack*60", [&](auto& player) {
        const std::string_view name = player.likeness(player.sprite)->name;
        const bool hides_him = name == "spr_boxxedpep_spin";
        if (name.starts_with("spr_playerN_") != second && !hides_him) of_the_other.insert(name);
      });
      EXPECT_EQ(of_the_other, std::set<std::string_view>{}) << giver.form;
    }
}

TEST(Forms, LeaveNothingBehind) {
  const std::pair<const char*, void (*)(obj_player&)> ends[] = {
      {"a hit", [](obj_player& player) { player.scr_hurtplayer(make<obj_solid>(-500, 0)); }},
      {"a priest", [](obj_player& player) { make<obj_priest>(player.x, player.y); }},
      {"a fall", [](obj_player& player) { player.y = room_height() + 400; }},
      {"a restart", [](obj_player& player) {
         player.backtohubstartx = player.x;
         player.backtohubstarty = player.y;
         scr_playerreset();
       }},
  };
  for (const Giver& giver : givers)
    for (const auto& [end, act] : ends) {
      Stage s(hall_of(80, 30));
      give(s.run(3), giver.form);
      obj_player& player = s.player();
      use(s, giver);
      const bool is_listed = !player.scr_transformationcheck();
      const bool is_safe = player.in(states::knightpep, states::ghost, states::rocket);
      if ((end == std::string("a hit") && is_safe) || (end == std::string("a priest") && !is_listed)) continue;
      act(player);
      s.run(260);
      SCOPED_TRACE(concat(giver.form, " after ", end));
      EXPECT_EQ(states::name(player.state), "normal");
      expect_plain_chef(player);
    }
}

// Places below the player's origin: in the floor on which he stands, and for a cell that lies on this floor.
constexpr double in_floor = 46, on_floor = in_floor - 32;

TEST(Forms, EndOrStayDependingOnWhatTheyTouch) {
  const struct {
    const char *form, *meets, *becomes;
    double below = 0;
  } meetings[] = {
      {"knight", "obj_spike", "bump", in_floor},
      {"knight", "obj_movingoutlet", "bump"},
      {"knight", "obj_superspring", "Sjump", on_floor},
      {"knight", "obj_iceblock", "knightpepslopes", in_floor},
      {"knight", "obj_canonexplosion", "knightpep"},
      {"knight", "obj_bombexplosion", "knightpep"},
      {"knight", "obj_boilingsauce", "fireass", in_floor},
      {"box", "obj_cleaningwater", "normal"},
      {"box", "obj_movingoutlet", "bump"},
      {"box", "obj_dashpad", "boxxedpep", on_floor},
      {"barrel", "obj_spike", "bump", in_floor},
      {"barrel", "obj_current", "barrelslide", in_floor},
      {"barrel", "obj_canonexplosion", "hurt"},
      {"hen", "obj_canonexplosion", "hurt"},
      {"ghost", "obj_spike", "ghost", on_floor},
      {"rocket", "obj_canonexplosion", "rocket"},
      {"bubble", "obj_priest", "antigrav"},
      {"bubble", "obj_canonexplosion", "hurt"},
      {"cheese", "obj_cleaningwater", "normal"},
      {"cheese", "obj_movingoutlet", "bump"},
  };
  for (const auto& meeting : meetings) {
    Stage s(hall_of(60, 20));
    give(s.run(3), meeting.form);
    const obj_player& player = s.run(1).player();
    make(*kind_named(meeting.meets), player.x - 8, player.y + meeting.below);
    EXPECT_EQ(states::name(s.run(2).player().state), meeting.becomes) << meeting.form << " and " << meeting.meets;
  }
}

TEST(Forms, AreThrownBackBySpikesAndNotHurt) {
  for (const char* form : {"knight", "barrel", "steed"})
    for (const char* keys : {"right?bump none*60", "left?bump none*60"}) {
      Stage s(hall_of(120, 20));
      give(s.run(3), form);
      const double x = s.player().x, y = s.player().y + on_floor;
      for (int side : {-1, 1})
        for (int cell = 0; cell < 3; ++cell) make<obj_spike>(x + side * (300 + 32 * cell), y);
      s.play(keys);
      EXPECT_EQ(global.player_damage, 0) << form << " " << keys;
    }
}

TEST(Forms, DoNotProtectFromTheSpikesAfterTheFirst) {
  Stage s(hall_of(120, 20));
  give(s.run(3), "knight");
  const double x = s.player().x, y = s.player().y + on_floor;
  for (int cell = -8; cell < 8; ++cell) make<obj_spike>(x + 32 * cell, y);
  s.player().y -= 100;
  s.play("none?bump none?hurt");
  EXPECT_EQ(global.player_damage, 1);
}

TEST(Forms, OfABarrelProtectFromSpikesOnlyWhileItRolls) {
  for (const int state : {states::barreljump, states::barrelslide, states::barrelclimbwall}) {
    Stage s(hall_of(60, 20));
    obj_player& player = s.run(3).player();
    player.y -= 60;
    s.hold(Key::attack).run(1);
    player.state = state;
    make<obj_spike>(player.x - 16, player.y);
    s.run(1);
    EXPECT_EQ(player.state, states::hurt) << states::name(state);
  }
}

TEST(Forms, AreReportedToTheAchievements) {
  const struct {
    const char *room, *keys;
    Notice news;
    int times = 1;
  } deeds[] = {
      {"knight", "right>660 right+slap?knightpep none*100", Notice::sword_drawn},
      {"knight", "right>660 right+slap?knightpep none*100 right>800 right+jump*22 right right+jump*25 "
                 "right?knightpepbump none*90", Notice::knight_bumped},
      {"grave", "right?trashroll none*60", Notice::grave_surfed},
      {"hen", "right>735 none?duva right>900 right+slap none*20", Notice::duva_block_broken, 2},
  };
  for (const auto& deed : deeds) {
    Stage s(room_named(deed.room));
    remove(s.find<Listener>());
    const auto& heard = make<Listener>().notify_queue;
    s.play(deed.keys);
    EXPECT_EQ(std::ranges::count(heard, deed.news, &notification::type), deed.times) << deed.keys;
  }
}

TEST(Forms, AreLostInASecretPortalExceptKnightAndFireMouth) {
  for (const Giver& giver : givers) {
    Stage s(room_named("hen"));
    give(s.run(3), giver.form);
    const int form = s.player().state;
    make<obj_secretportal>(s.player().x, s.player().y).targetRoom = room_named("entrance_secret3");
    s.play("none@entrance_secret3 none*200");
    EXPECT_EQ(s.player().state, giver.outlasts_portals ? form : states::normal) << giver.form;
    EXPECT_FALSE(exists<obj_antigravbubble>()) << giver.form;
    EXPECT_FALSE(exists<obj_gravecorpse>()) << giver.form;
    EXPECT_FALSE(s.player().boxxed) << giver.form;
  }
}

TEST(Forms, ThatSlideOrFlyStopAtTheShutSideOfAOneWayBlock) {
  for (const char* form : {"rocket", "grave"}) {
    Stage s(hall_of(80, 12));
    obj_player& player = s.run(3).player();
    make<obj_onewaybigblock>(player.x + 800, player.box().bottom - 63);
    give(s, form);
    s.play("none?bump none?normal");
    EXPECT_TRUE(exists<obj_onewaybigblock>()) << form;
  }
}

}  // namespace
