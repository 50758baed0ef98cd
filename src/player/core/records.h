#pragma once
// What is known of a player beside his moves, each record for one purpose. All but `Travels` are as new when a run
// ends.

#include <string>

#include "engine/room.h"
#include "engine/sprite.h"
#include "engine/world.h"
#include "states.h"

struct par_camera_editor;

// ---- From room to room -------------------------------------------------------------------------

// How he comes into a room. Whoever sends him there says it, beside `targetRoom` and `targetDoor`.
struct Arrival {
  enum Way { door, hallway, shaft, box, set_down } by = door;  // set down by a car, by whoever starts the game here
  int direction = 0;     // out of a hallway or a shaft: right or down (1), left or up (-1)
  double across = 0;     // in a shaft, from its left (0) to its right (1)
  double vsp = 0;        // there he falls or rises on
  double wallspeed = 0;  // or runs on up its wall
};

struct Travels {
  Room targetRoom;
  std::string targetDoor = "A";
  Arrival arrives;
  Room lastroom;
  double roomstartx = 0, roomstarty = 0;  // where he has come in
  int restartbuffer = 0;                  // frames for which he cannot fall out of the room
  Room backtohubroom;                     // where a level lets him go
  double backtohubstartx = 0, backtohubstarty = 0;
  Id secretportalID;  // the one that he comes out of
  Room lastroom_soundtest;
  Id lastroom_secretportalID;
  double player_x = 0, player_y = 0;  // where the game has begun
  Ref<par_camera_editor> cam;         // the level editor's camera region around him
};

// ---- What he goes on with ----------------------------------------------------------------------

// What a taunt or a hit interrupted
struct Interrupted {
  int tauntstoredstate = states::normal;
  Sprite tauntstoredsprite;
  double tauntstoredmovespeed = 6, tauntstoredratmount_movespeed = 0, tauntstoredvsp = 0;
  bool tauntstoredisvavevar = false;
};

// Presses that are remembered, in frames
struct KeyMemory {
  int input_buffer_jump = 0, input_buffer_slap = 0, input_buffer_shoot = 0;
  int input_buffer_jump_negative = 0;  // so long he does not jump off a wall
  int input_finisher_buffer = 0;       // a taunt
  int breakdance_pressed = 0;          // so long taunt is held on foot
};

// What the poses go by
struct PoseFlags {
  bool jumpAnim = true, landAnim = false, crouchAnim = true;
  bool shotgunAnim = false;  // he holds the shotgun
  int windingAnim = 0;       // how long he has run: he will pant
  bool steppy = false;       // this step was heard
  int steppybuffer = 0;
  bool punch = false;  // the other fist strikes next
};

// What he leaves behind him and has about him
struct Trails {
  int blur_effect = 0;      // frames until the next blurred afterimage
  bool macheffect = false;  // this run leaves afterimages
  int toomuchalarm1 = 0;    // frames until the next of them
  int piledrivereffect = 0, punch_afterimage = 0, firemouth_afterimage = 0, jetpackeffect = 0, dashcloudtimer = 0;
  AnyRef chargeeffectid, dashcloudid, crazyruneffectid, superslameffectid, speedlineseffectid, angryeffectid,
      pizzashieldid;  // one of each at a time
};

struct Safety {
  int invtime = 0;          // cannot be hurt
  bool inv_frames = false;  // nor while he blinks
  bool hurted = false;
  int hitstunned = 0;  // by a boss: so long the next blow holds him less
};

// ---- What he has -------------------------------------------------------------------------------

struct Powers {
  int supercharge = 0;  // ready above 9
  bool supercharged = false;
  int superchargebuffer = 0;
  bool pizzashield = false;
  int holycross = 0;  // frames for which nothing hurts him
  int anger = 0;
};

struct Revolver {
  bool shoot = false;  // he has picked up the old one, which fires once a press
  Sprite pistolanim;   // shown in place of the pose
  double pistolindex = 0;
  int pistolcooldown = 0;
  double pistolcharge = 0;
  bool pistolchargeshooting = false, pistolchargesound = false;
  int pistolchargeshot = 8;
};

// The prankster's, on his pogo stick
struct PogoCharge {
  double pogocharge = 100;
  bool pogochargeactive = false;
  bool flashflicker = false;
  int flashflickertime = 0;
};
