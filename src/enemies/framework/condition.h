#pragma once
// What changes about an enemy while it lives, beside its state. Each struct is a part of obj_baddie.

// How an enemy moves about
struct Movement {
  double movespeed = 1;       // pixels a frame
  double railmovespeed = 0;   // pixels a frame that a rail adds to its speed
  double momentum = 0;        // pixels a frame that it slides on when it turns while it chases a player
  bool use_collision = true;  // false: it moves through walls
  bool landed = false;        // came down on the ground in the last frame
  int dustbuffer = 0;         // frames until it raises dust again in a chase
  bool steppy = true;         // the current step has raised dust
};

// When an enemy attacks next, and whether it is afraid
struct Temper {
  int bombreset = 0;      // frames until it attacks again, with a bomb or anything else
  bool provoked = false;  // the current taunt has already made it attack
  int ragebuffer = 0;     // frames until its next rage
  int ragedash = 0;       // frames that are left of this rage
  int scaredbuffer = 0;   // frames until it has got over a fright
};

// What blows have done to an enemy
struct Injuries {
  double hp = 1, maxhp = 1;
  int elitehit = 0;           // hits that an elite survives
  int grabbedby = 0;          // the player who holds it or struck it last: 1, 2, or 0 for none
  double stunned = 0;         // frames until it gets up
  bool stun = false;          // a tremor made it hop a moment ago. Says nothing about `states::stun`
  bool thrown = false;        // flies, and dies where the flight ends
  bool linethrown = false;    // flies without slowing down, through blocks that break
  bool mach2 = false;         // the blow that holds it was the bump of a running player, which never kills
  bool mach3destroy = false;  // it dies after the hit-stop, however many hit points it has
  bool instakilled = false;   // it dies of a deadly move
};

// What cannot strike an enemy now
struct Protection {
  bool invincible = false;    // nothing can
  int invtime = 0;            // frames until a deadly move, a grab or a blast can reach it again
  int stompbuffer = 0;        // frames until it can be stomped again
  int stuntouchbuffer = 0;    // frames until a running player can bump it again
  int killbyenemybuffer = 0;  // frames until a thrown enemy can strike it again
};
