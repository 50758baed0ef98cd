#pragma once
// What is known of a player beside his moves, each record for one purpose. The end of a run makes them new, but keeps
// `Encounters`, most of `Travels`, and the clocks that run out by themselves (reset.cpp).

#include <string>
#include <vector>

#include "engine/room.h"
#include "engine/sprite.h"
#include "engine/world.h"
#include "states.h"

struct obj_baddie;
struct obj_hamkuff;
struct par_camera_editor;

// ---- From room to room -------------------------------------------------------------------------

// How the player enters a room. What sends him there sets this, together with `targetRoom` and `targetDoor`.
struct Arrival {
  enum Way { door, hallway, shaft, box, set_down } by = door;  // set_down: by a car, or by a start in this room
  int direction = 0;     // out of a hallway or a shaft: right or down (1), left or up (-1)
  double across = 0;     // place in a shaft, from its left (0) to its right (1)
  double vsp = 0;        // speed of a fall or rise through a shaft
  double wallspeed = 0;  // speed of a run up a shaft's wall
};

struct Travels {
  // From one room to the next
  Room lastroom;
  Room targetRoom;
  std::string targetDoor = "A";
  Arrival arrives;
  double roomstartx = 0, roomstarty = 0;  // where the player entered the room
  int restartbuffer = 0;                  // frames for which he cannot fall out of the room

  // Back to the hub, out of a secret, and back from the jukebox
  Room backtohubroom;  // the hub's room to which the level leads back
  double backtohubstartx = 0, backtohubstarty = 0;
  Id secretportalID;           // the portal to come out of
  Room lastroom_soundtest;     // the room from which the player came to the jukebox
  Id lastroom_secretportalID;  // the portal there

  double player_x = 0, player_y = 0;  // where the game has begun; only the attic's fights read it
  Ref<par_camera_editor> cam;         // the level editor's camera region around the player
};

// ---- Enemies and things that the player has met -------------------------------------------------

struct Encounters {
  AnyRef baddiegrabbedID;        // the enemy or object that the player holds
  Ref<obj_hamkuff> hamkuffID;    // the hamkuff that has chained the player
  Ref<obj_baddie> parryID;       // the enemy whose fork was parried: later parries strike it from any distance
  AnyRef tube_id;                // the last piece of a tube, which does not take the player again
  std::vector<Sprite> animlist;  // poses of blows that were shown already: each comes once before any comes again
  int farmerpos = 0;             // which of the three farmers walks in front
};

// What the player's hands hold and hit
struct Grasp {
  bool heavy = false;  // what the player holds is heavy
  IdList hitlist;      // what this lunge has hit
};

struct ClownRide {
  bool skateboarding = false;  // rides a skateboard, as a clown
  int clowntimer = 0;          // frames until the ride ends
};

// ---- During a move -----------------------------------------------------------------------------

// What a taunt or a hit interrupted
struct Interrupted {
  int tauntstoredstate = states::normal;
  Sprite tauntstoredsprite;
  double tauntstoredmovespeed = 6, tauntstoredratmount_movespeed = 0, tauntstoredvsp = 0;
  bool tauntstoredisvavevar = false;
};

// Frames for which a press still counts
struct KeyMemory {
  static constexpr int jump_press_lasts = 15;
  int input_buffer_jump = 0, input_buffer_slap = 0, input_buffer_shoot = 0;
  int input_buffer_jump_negative = 0;  // frames in which the rider cannot jump off a wall
  int input_finisher_buffer = 0;       // frames for which a press of taunt is remembered
  int breakdance_pressed = 0;          // frames for which taunt has been held on foot
};

// Frames until a move is possible again
struct Cooldowns {
  int ladderbuffer = 0;        // until a ladder or a hook can catch the player
  int walljumpbuffer = 0;      // after a jump off a wall
  static constexpr int clings_again_after = 10;
  int wallclingcooldown = clings_again_after;  // counts up to that: the frames since the prankster was on a wall
};

// For notifications and sounds
struct MovesToTell {
  bool bodyslam_notif = false;  // a slam has been told of, but not yet its end
  int sjumptimer = 0;           // frames of the present super jump
  int notecreate = 50;          // frames of dancing until the next note
  int spinsndbuffer = 5;        // frames until the next turn of a whirled enemy may be heard
};

// What decides between poses
struct PoseFlags {
  bool jumpAnim = true;      // a jump still shows its beginning
  bool landAnim = false;     // a landing is shown before the player stands or walks
  bool crouchAnim = true;    // going down is shown before the player is ducked
  bool shotgunAnim = false;  // holds the shotgun
  int windingAnim = 0;       // frames of running; from 1800 on, the player pants afterwards
  bool punch = false;        // the other fist strikes next
};

// Effects behind and around the player. A number counts the frames until the next effect of its kind.
struct Trails {
  // Steps and dust
  int steppybuffer = 0;    // until the next step is heard, or raises dust
  bool steppy = false;     // this step of the box has been heard
  int dashcloudtimer = 0;  // until the barrel or the steed raises dust

  // Copies of the player
  bool macheffect = false;       // is fast, and leaves copies
  int toomuchalarm1 = 0;         // until a fast player leaves the next one
  int blur_effect = 0;           // until the next blurred one
  int punch_afterimage = 0;      // until a blow or a fall leaves the next one, or the jetpack its next heat
  int firemouth_afterimage = 0;  // until the next fiery one

  // Air and flames
  int piledrivereffect = 0;  // until the next flash of air beside a fast fall or rise
  int jetpackeffect = 0;     // until the jetpack spits flames

  AnyRef chargeeffectid, dashcloudid, crazyruneffectid, superslameffectid, speedlineseffectid, angryeffectid,
      pizzashieldid;  // the present effect of each kind
};

// What keeps the player from being hurt, beside the traits of his state
struct Safety {
  bool hurted = false;       // was hurt, and is safe for a moment
  bool inv_frames = false;   // cannot be hurt by a boss, shortly after its last blow
  int invtime = 0;           // frames for which the present move protects him
  int holycross = 0;         // frames for which a cross protects him
  bool pizzashield = false;  // has a shield, which takes the next hit
  int hitstunned = 0;        // frames for which a blow of the attic's bosses stuns: fewer after each further one
};

// ---- Powers and weapons ------------------------------------------------------------------------

struct Powers {
  int supercharge = 0;  // enemies killed since the last super taunt; above 9 the next one is ready
  bool supercharged = false;
  int superchargebuffer = 0;  // frames until the next sparkle of a supercharged player
  int anger = 0;              // frames for which a grab still shows in the face
};

struct Revolver {
  bool shoot = false;      // has picked up the older revolver, which fires once a press
  Sprite pistolanim;       // shown in place of the pose
  double pistolindex = 0;  // its frame
  int pistolcooldown = 0;  // frames until the next shot

  double pistolcharge = 0;            // the picture of the charge, which grows while slap is held
  bool pistolchargesound = false;     // the present level of the charge has clicked
  bool pistolchargeshooting = false;  // the charge is full, and its shot goes off as soon as it can
  int pistolchargeshot = 8;           // shots that are left of a full charge; each charge begins with 1
};

// What the prankster gains by hopping on his pogo stick
struct PogoCharge {
  static constexpr int full_pogocharge = 100;
  double pogocharge = full_pogocharge;  // frames for which the charge still lasts
  bool pogochargeactive = false;
  bool flashflicker = false;  // flashes now and then, because he is charged
  int flashflickertime = 0;   // frames since the last flash
};

// ------------------------------------------------------------------------------------------------

struct PlayerRecords : Travels, Encounters, Grasp, ClownRide, Interrupted, KeyMemory, Cooldowns, MovesToTell,
                       PoseFlags, Trails, Safety, Powers, Revolver, PogoCharge {};
