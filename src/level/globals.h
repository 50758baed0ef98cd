#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/room.h"

// ---- A run -------------------------------------------------------------------------------------
// A field that belongs to a run goes into one of these three. That is all it takes to have it cleared when a
// run begins, ends or begins anew, and to have a checkpoint keep it.

inline constexpr int full_combotime = 60;  // the most that `combotime` and `heattime` hold

// What the player has done in the level so far.
struct RunProgress {
  // Ids of what is used up
  IdList saveroom;               // placed objects
  IdList baddieroom;             // enemies
  IdList escaperoom;             // things of the escape, which a new lap gives back
  std::vector<Room> scarerooms;  // rooms in which a monster has caught the player

  // Score and finds
  int collect = 0, collectN = 0;  // points; the rank counts both
  int enemykilled = 0;
  int secretfound = 0;  // secret rooms that were entered
  int tauntcount = 0;   // paid taunts at the exit gate
  int pizzacoin = 0;    // coins for the weapon machine
  bool treasure = false;
  bool key_inv = false;  // the player carries the key of the level's locked door
  bool pistol = false;   // he has the revolver of the boss fights
  bool prank_cankillenemy = true, prank_enemykilled = false;  // rank P asks for a kill in the first room
  bool shroomfollow = false, cheesefollow = false, tomatofollow = false, sausagefollow = false,
       pineapplefollow = false;  // the toppins that were freed

  // Combo
  int combo = 0;          // kills in a row
  int previouscombo = 0;  // `combo` when it was last announced
  int savedcombo = 0;     // the last combo that has ended
  int comboscore = 0;     // points of the present combo
  double combotime = 0;   // what is left of the combo's clock
  double heattime = 0;    // a clock of the same kind, for a rule of earlier plans

  // Pizza time and its laps
  bool panic = false;             // pizza time is on
  int minutes = 1, seconds = 59;  // the clock of pizza time: each of its seconds costs points
  int zerodizazcooldown = 0;      // frames until the alarm clock may return after a parry
  int zerodizazparrycount = 0;    // how often it was parried
  int laps = 0;                   // lap portals that the player has taken: 0 in the first escape
  bool lap = false;               // he has taken any
  int lap_pumpkins = 0;           // pumpkins that were found before the present lap of the Halloween level
  bool showl3vedir = false, showl4vedir = false;  // bricks fall through the picture, as on laps 3 and 4

  // The people who follow the player out of the tower, in the final escape
  bool vavevarexitfollower = false, stickexitfollower = false, zuraziexitfollower = false,
       fakepepexitfollower = false, noiseexitfollower = false, vigiexitfollower = false,
       mortexitfollower = false, dizirozadexitfollower = false, divovuexitfollower = false;
};

inline constexpr int fill_a_second = 12;  // `fill`, the time of the escape, is counted in twelfths of a second

// How the level stands. Its first room may set these fields, so a restart clears them before that room begins.
struct RunSetting {
  double fill = 500;            // the time that is left of the escape
  std::vector<Room> lap4rooms;  // rooms that have given their extra seconds
  bool combodropped = false;    // a combo was lost, which rules out rank P
  double style = 0;             // earned by kills
  int stylethreshold = 0;       // how angry the enemies are, 0 to 3; play leaves it at 0
  int heatmeter_count = 0;      // kills that fill the meter of hard mode
  double baddiespeed = 1;       // makes charging knights faster; play leaves it at 1
  double monsterspeed = 0;      // how fast the figure in the suit has moved, 0 to 2
  int monsterlives = 3;         // only shown, beside the map of the monsters: nothing lowers it
  bool chase = false;           // the false chef has been let out, see enemies/monsters/fake_player.h
  bool baddierage = false;      // trembling copies surround the player; play leaves it false

  // What the player carries, and who follows him
  bool giantkey = false;        // the dragon's key
  bool divovu = false;          // the janitor
  bool pepanimatronic = false;  // the figure in the suit
  std::array<bool, 3> hasfarmer{};
  std::array<bool, 5> haswarrior{};
  bool noisejetpack = false;
  int fuel = 3;
  int hats = 0, extrahats = 0;  // health cards of a boss fight: kept to its end, and found with a full bar

  // Things that levels are built from
  bool spaceblockswitch = true;  // the switches of space blocks look happy, and shut one half of the blocks
  bool timedgatetimer = false;   // a timed gate is open
  double timedgatetime = 0;      // frames until the timed gate shuts
  Id timedgateid;                // the button that opened the timed gate
  double railspeed = 2;          // present power of all conveyor belts, from 0 to `maxrailspeed`
  double temperature = 0;        // melts obj_iceblock_temp by a step for every 100
  int golfhit = 0;               // strokes of the golf hole that is being played
  bool horse = false;            // a race is on
  int graffiticount = 0;         // graffiti that the player has sprayed
  bool pizzadelivery = false;    // pizzas are delivered: the player has health, and loses no points
  int pizzasdelivered = 0;
  bool failcutscene = false;     // the scene after a lost delivery is on: nothing hurts the player

  // Modes of earlier plans, for which rules still ask. No gate begins them
  bool skorvchallenge = false, kungfu = false;
};

// Counts that go on when a lap begins anew from its checkpoint.
struct RunTally {
  int player_damage = 0, vavazuz_damage = 0, vavevar_damage = 0;  // hits, all and for each character
  bool bossplayerhurt = false;  // a boss has hurt the player
  int playerhit = 0;            // hits that a boss has taken since his last health card
  int highest_combo = 0;
};

// What a lap portal keeps, so that a lost lap can begin anew.
struct LapCheckpoint {
  bool checkpointactive = false;
  Room check_room;
  RunProgress check_progress;
  RunSetting check_setting;

  // Values of the run that other objects hold. checkpoint.cpp copies them to and fro.
  double check_level_minutes = 0, check_level_seconds = 0;
  int check_war_time = 0;                           // seconds left on the war timer; 0: it did not run
  double check_chunkmax = 0;                        // `chunkmax` of the television
  Sprite check_combospr;                            // `combospr` of the television
  double check_charge = 0;                          // `supercharge` of the player
  bool check_super = false, check_shotgun = false;  // `supercharged` and `shotgunAnim` of the player
  int check_triggers = 0;                           // `touchedtriggers` of the secret manager
  int check_pump = 0;                               // the pumpkin counter
};

// ---- Around a run ------------------------------------------------------------------------------

struct LevelBeingPlayed {
  std::string leveltosave;  // its key in the save; empty outside levels
  Room leveltorestart;      // its first room
  bool exitrank = false;    // the way out of the tower ends with a rank
  std::string rank;         // of the run that has just ended: "d", "c", "b", "a", "s" or "p"
  int srank = 0, arank = 0, brank = 0, crank = 0;  // points that each letter asks for
  bool t_done = false;                             // the tutorial was finished in an earlier run
};

// What belongs to the save slot that is played. It is cleared when the player goes back to the title.
struct SlotGlobals {
  // The level that was played last
  int levelattempts = 0;            // runs that the save has not counted yet: a restart begins one more
  bool levelcomplete = false;       // the player is on his way from a rank screen to the hub
  std::string levelcompletename;    // the level that he has finished, like "SPACE", for earlier plans; nothing sets it
  std::array<bool, 5> newtoppin{};  // saved for the first time by this run

  // Money of the tower, in dollars
  int pigtotal = 0;      // earned
  int pigreduction = 0;  // spent
  int pigtotal_add = 0;  // earned by the last run, and still to fly to the counter
  std::array<int, 5> stickreq{100, 150, 200, 200, 210};  // price of each floor's boss door
};

// The rules of the long laps. The first three are positions of switches, see lap_switches.h.
struct ChosenLapRules {
  int quorvex = 0;  // 1: the extended rules
  int zembla = 0;   // 1: each long lap has the music of the next one
  enum { checkpoint_on_long_laps, checkpoint_on_fourth_lap, no_checkpoint };
  int check_type = checkpoint_on_long_laps;
  bool lap5_unlock = false;  // the player may take a fourth lap portal
  bool has_extended_laps() const { return quorvex == 1; }
};

// What all things of one sort have in common
struct SharedSettings {
  Sprite door_sprite;  // how doors look on this floor of the tower; unset: plain
  double door_index = 0;
  double maxrailspeed = 2;      // full power of all conveyor belts
  double timedgatetimemax = 0;  // frames for which the timed gate was opened
  int graffitimax = 20;         // graffiti that the player has to spray for a key
};

struct LevelGlobals : RunProgress, RunSetting, RunTally, LapCheckpoint, LevelBeingPlayed, SlotGlobals, ChosenLapRules,
                      SharedSettings {};
