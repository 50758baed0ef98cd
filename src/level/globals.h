#pragma once

#include <array>
#include <string>
#include <vector>

#include "engine/room.h"

// What a lap portal keeps, so that a lost lap can begin anew.
struct LapCheckpoint {
  bool checkpointactive = false;
  Room check_room;
  int check_lap = 0, check_score = 0;
  IdList check_saveroom, check_baddieroom, check_escaperoom;
  std::vector<Room> check_lap4rooms;
  int check_min = 0, check_sec = 0, check_pump = 0;
  bool check_panic = false, check_divovu = false, check_treasure = false, check_dropped = false;
  int check_secret = 0;
  std::array<bool, 5> check_toppin{};
  int check_combo = 0, check_cscore = 0, check_enemy = 0;
  double check_charge = 0;
  bool check_super = false;
  double check_fill = 0, check_chunkmax = 0;
  int check_tauntcount = 0;
  bool check_prank = false;
  double check_level_minutes = 0, check_level_seconds = 0;
};

struct LevelGlobals : LapCheckpoint {
  // The level being played
  std::string leveltosave;  // its key in the save; empty outside levels
  Room leveltorestart;      // its first room
  bool startgate = false;   // entered through a gate
  int levelattempts = 0;
  bool levelcomplete = false;
  std::string levelcompletename;
  bool exitrank = false;  // the way out of the tower ends with a rank
  std::string rank;       // "s"
  int srank = 0, arank = 0, brank = 0, crank = 0;  // points that each letter asks for

  // What this run has used up
  IdList saveroom;    // placed objects
  IdList baddieroom;  // enemies
  IdList escaperoom;  // what a lap gives back

  // Pizza time
  bool panic = false;
  double fill = 500;              // twelfths of a second that are left
  int minutes = 1, seconds = 59;  // the clock that takes points
  int zerodizazcooldown = 0, zerodizazparrycount = 0;

  // Score and finds
  int collect = 0, collectN = 0;
  bool treasure = false;
  int secretfound = 0;
  bool shroomfollow = false, cheesefollow = false, tomatofollow = false, sausagefollow = false,
       pineapplefollow = false;
  int toppintotal = 1;
  std::array<bool, 5> newtoppin{};  // saved for the first time by this run
  bool key_inv = false, giantkey = false, divovu = false;
  int pizzacoin = 0;
  int tauntcount = 0;  // paid taunts at the exit gate

  // What rank P asks for
  bool combodropped = false;
  bool prank_cankillenemy = true, prank_enemykilled = false;

  // Money of the tower
  int pigtotal = 0, pigreduction = 0, pigtotal_add = 0;
  std::array<int, 5> stickreq{100, 150, 200, 200, 210};  // what the floors' gates cost

  // Laps
  bool lap = false;
  int laps = 0;
  int lap_pumpkins = 0;
  std::vector<Room> lap4rooms;  // have given their extra seconds
  bool lap5_unlock = false, lapenmu = true;
  std::string ranklap = "DONTSAVE";
  int quorvex = 0, zembla = 0, check_type = 0;  // rules, music and checkpoints of the long laps
  int difficulty = 0;
  bool showl3vedir = false, showl4vedir = false;
  int player_deaths = 0;
  bool t_done = false;  // the tutorial was finished before

  // The final escape
  bool finallap = false;
  bool vavevarexitfollower = false, stickexitfollower = false, zuraziexitfollower = false,
       fakepepexitfollower = false, noiseexitfollower = false, vigiexitfollower = false,
       mortexitfollower = false, dizirozadexitfollower = false, divovuexitfollower = false;

  // Things that levels are built from
  Sprite door_sprite;  // how doors look on this floor of the tower; unset: plain
  double door_index = 0;
  double maxrailspeed = 2, railspeed = 2;
  bool spaceblockswitch = true;
  bool timedgatetimer = false;  // a timed gate is open
  double timedgatetime = 0, timedgatetimemax = 0;
  Id timedgateid;  // the button that opened it
  double temperature = 0;
  int golfhit = 0;
  bool horse = false;  // a race is on
  bool pepanimatronic = false;
  int graffiticount = 0, graffitimax = 20;

  // Modes that no gate leads to any more
  bool skorvchallenge = false, timeattack = false;
  int taminutes = 0, taseconds = 0;
};
