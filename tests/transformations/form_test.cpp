// The rules for every form

#include "transformations/form.h"

#include <set>

#include "frame/notifications.h"
#include "global.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/passages/teleporters.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"
#include "tests/transformations/givers.h"
#include "transformations/bubble.h"
#include "transformations/ghost.h"
#include "transformations/packed/grave.h"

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
      const bool is_spared = s.run(2).player().state == state;
      EXPECT_EQ(is_spared, state != states::normal) << giver << ", " << states::name(state);
    }
}

// How far a form walks, jumps, strikes and runs to the right (1) or to the left (-1), in pixels
double distance_in_form(std::string_view form, int way) {
  Stage s(hall_of(200, 40));
  obj_player& player = s.run(3).player();
  player.xscale = player.dir = way;
  give(s, form);
  const double start = player.x;
  const std::string key = way > 0 ? "right" : "left";
  s.play(key + "*40 " + key + "+jump*20 " + key + "+slap " + key + "+attack*60");
  return way * (player.x - start);
}

TEST(Forms, MoveTheSameToTheLeftAndToTheRight) {
  for (const Giver& giver : givers) {
    const double to_right = distance_in_form(giver.form, 1);
    EXPECT_GT(to_right, 100) << giver.form;
    EXPECT_NEAR(distance_in_form(giver.form, -1), to_right, 1) << giver.form;
  }
}

TEST(Forms, KeepTheDirectionOfTheirSpeedInTheNextForm) {
  for (const char* from : {"box", "barrel", "hen", "ghost", "bubble", "balloon"}) {
    Stage s(hall_of(80, 40));
    give(s.run(3), from);
    s.play("left*25");
    give(s, "pepper");
    constexpr double flies_on = -4;  // at least so fast to the left
    EXPECT_LT(s.run(1).player().hsp, flies_on) << from;
  }
}

// In these forms the player does not turn round, and so he can drift backwards.
constexpr const char* drifting_forms[] = {"bubble", "balloon"};

TEST(Forms, DriftingBackwardsLoseSpeedInAJump) {
  for (const char* form : drifting_forms) {
    Stage s(hall_of(80, 40));
    give(s.run(3), form);
    const double speed = s.play("left*25 left+jump left*2").player().hsp;
    EXPECT_LT(speed, 0) << form;
    EXPECT_GT(speed, -4) << form << " should be slower than its drift";
  }
}

TEST(Forms, DriftingBackwardsAreTurnedByAGrave) {
  for (const char* form : drifting_forms) {
    Stage s(hall_of(80, 40));
    give(s.run(3), form);
    s.play("left*25");
    give(s, "grave");
    constexpr double surf_speed = 13;  // to the right, as the grave faces
    EXPECT_EQ(s.play("left").player().hsp, surf_speed) << form;
  }
}

// What a form adds to the player: its gravity, its box, and the things that go with him. It is a text, so that a
// failure shows what differs.
std::string belongings(const obj_player& player) {
  return concat("gravity ", player.grav, ", boxed ", player.boxxed, ", bubbles ", count<obj_antigravbubble>(),
                ", corpses ", count<obj_gravecorpse>(), ", sheets ", count<obj_ghostdrapes>());
}
std::string state_and_belongings(const obj_player& player) {
  return concat(states::name(player.state), player.movespeed < 0 ? " left, " : ", ", belongings(player));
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
      return concat("listed ", player.is_transformed(), ", on foot ",
                    player.in(states::normal, states::jump), ", ", belongings(player));
    };
    const std::string before = form();
    auto& hallway = make<obj_hallway>(player.x - 16, player.y - 32);
    hallway.scale_y = 3;
    hallway.targetRoom = room_named("hen");
    s.play("right@hen right*2");
    EXPECT_EQ(form(), before) << giver.form << ": " << states::name(player.state);
  }
}

// The player in each of 40 frames, with or without a pause before them
std::vector<std::string> frames_in_form(std::string_view form, bool after_pause) {
  Stage s(room_named("dustbin"));
  give(s.run(90), form);
  s.play("left*8 left+jump*3 left+slap left*2");
  if (after_pause) {
    s.play("left+start left*60");
    EXPECT_TRUE(global.pause) << form;
    s.play("left+start");
  }
  std::vector<std::string> frames;
  s.play("left*40", [&](const obj_player& player) {
    frames.push_back(concat(state_and_belongings(player), " ", +player.x, ",", +player.y));
  });
  return frames;
}

TEST(Forms, GoOnAfterAPauseAsIfThereHadBeenNone) {
  for (const Giver& giver : givers) {
    const auto without_pause = frames_in_form(giver.form, false), with_pause = frames_in_form(giver.form, true);
    // The same moment is in the other run, too, but not in the same frame: the pause ends late.
    constexpr int well_after_pause = 30;
    const std::string& moment = with_pause[well_after_pause];
    EXPECT_TRUE(std::ranges::count(without_pause, moment)) << giver.form << ": " << moment;
  }
}

TEST(Forms, ShowThePlayedCharacter) {
  for (const Giver& giver : givers)
    for (const bool prankster : {false, true}) {
      Stage s(hall_of(200, 40));
      s.run(3).player().character = prankster ? "N" : "P";
      s.player().scr_characterspr();
      give(s, giver.form);
      std::set<std::string_view> wrong_pictures;
      const std::string jumps_twice = "right+jump*12 right right+jump*9", runs_with_up_held = "up+right+attack*60";
      s.play("right*30 " + jumps_twice + " slap right*30 down " + runs_with_up_held, [&](auto& player) {
        const std::string_view name = player.likeness(player.sprite)->name;
        const bool hides_him = name == "spr_boxxedpep_spin";
        if (name.starts_with("spr_playerN_") != prankster && !hides_him) wrong_pictures.insert(name);
      });
      EXPECT_EQ(wrong_pictures, std::set<std::string_view>{}) << giver.form;
    }
}

TEST(Forms, AreReportedToTheAchievements) {
  // The numbers are places in these rooms: a sword in its stone, a wall, the hen and her block.
  const std::string draw_sword = "right>660 right+slap?knightpep none*100";  // in the room "knight"
  const struct {
    const char* room;
    std::string keys;
    Notice news;
    int times = 1;
  } deeds[] = {
      {"knight", draw_sword, Notice::sword_drawn},
      {"knight", draw_sword + " right>800 right+jump*22 right right+jump*25 right?knightpepbump none*90",
       Notice::knight_bumped},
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

}  // namespace
