#pragma once
// The values in which kinds of enemies differ. Each kind has a row of them in a table of the roster. What only one kind
// does stands in its class.

#include <vector>

#include "frame/thing.h"
#include "states.h"

// The pictures of a kind. It has the same collision box in all of them.
struct Looks {
  Sprite idlespr, walkspr, stunfallspr, scaredspr, spr_dead;
};

// What can harm an enemy. These are the values at its start, which its class may change in play. None of them prevents
// a grab: `no_contact_box` does, and so does an `invtime` above 0.
struct Weaknesses {
  bool stompable = true;
  bool killbyenemy = true;       // by a thrown enemy
  bool groundpound = true;       // by a player who lands heavily beside it
  bool shakestun = true;         // a tremor makes it hop
  bool instantkillable = true;   // by deadly moves, shots and blasts
  bool parryable = true;
  bool destroyable = true;       // false: no blow kills it
  bool supertauntable = true;    // by a super taunt
  bool killprotection = false;   // a deadly move does not set its `instakilled`
  bool is_controllable = false;  // a ghost may take it over
};

// Up to three states
struct States {
  int a = -1, b = -1, c = -1;
  bool hold(int state) const { return state == a || state == b || state == c; }
  bool empty() const { return a < 0; }
};

// The area in which an enemy sees a player: less than `width` pixels to either side, and at most `height` up or down.
// `above`, `below` and `behind` follow from the other fields. A row names them only where they differ.
struct Sight {
  double width = 0, height = 0;
  double above = height, below = height;
  bool without_edge = false;              // a player at exactly this height or depth is not seen
  bool ahead = false;                     // it sees nobody behind its back
  double behind = ahead ? 0 : width;
  bool needs_clear_way = false;           // walls and slopes hide a player
  bool plumb = false;                     // it also sees a player at exactly its own x
};

// A throw, or a shot. An enemy without a `sight` throws as often as it can, whether or not a player is near.
struct Throw {
  int frame = 0;        // the frame of its animation on which the thing leaves; 0: it never throws
  Sprite look;
  int reload = 0;       // frames from one throw to the next
  int first_after = 0;  // frames until its first throw
  Kind* what = nullptr;
  double ahead = 0, above = 0;  // pixels from the enemy to where the thing starts; `above` < 0: below the enemy
  double hsp = 0, vsp = 0;      // the speed of the thing
  const char* sound = "event:/sfx/enemies/projectile";  // when the thing leaves; never null
  const char* aims = nullptr;   // the sound when it begins to aim
  States spares;                // it does not throw at players in these states
  bool also_at_rest = true;     // it also throws while it rests
  bool also_in_air = false;     // it also throws in the air
  bool without_aiming = false;  // it shows `look` only when the thing leaves
  bool turns = true;            // it turns to the player first; otherwise it throws the way it faces
  bool reloads_on_patrol = false;  // it reloads only while it walks
  bool exists() const { return frame > 0; }
};

// The additional attack of an elite. All times are in frames.
struct Rage {
  Sprite look;
  Sight sight;
  int again = 0;   // shortest time from the start of one rage to the next
  int rest = 0;    // shortest time from the end of one to the next, unless it was broken off: see `end_rage`
  int length = 0;  // for those kinds whose rage ends after a time
  States from{states::walk};
  bool flares = true;    // it begins with a flash, and leaves red copies
  bool in_heat = false;  // at the highest `stylethreshold`, enemies that are no elite rage too
};

// The hitbox of an enemy's attack (obj_hurtbox).
struct Blow {
  double ahead = 0, above = 0;  // its place, seen from the enemy
  States lasts;                 // the enemy's states in which it exists; none: as long as the enemy lives
  States rests;                 // the enemy's states in which it is harmless
  States spares;                // it does not hurt players in these states
};

// A frame of an animation on which a class acts. The game checks at its start that the animation is longer than that.
struct Cue {
  Sprite look;
  int frame = 0;
};

struct Breed {
  Kind* kind = nullptr;
  Weaknesses weaknesses;
  Looks looks;
  Sprite mask;               // its collision box; unset: that of `walkspr`
  int state = states::walk;  // its first state
  double hp = 1;
  int elitehit = 0;      // hits that an elite survives; 0: it has one more hit point instead
  double movespeed = 1;  // pixels a frame; 0: it stands still
  double chases = 0;     // pixels a frame after each turn of a chase; 0: it does not chase players
  int faces = 1;         // -1: starts to the left
  Sprite spr_palette;    // unset: in its own colours
  int paletteselect = 0;
  bool has_elite_colours = false;  // an elite wears column 1 of `spr_palette`
  bool wears_pattern = false;      // it wears the pattern of the player's clothes
  double birds_above = 40;         // pixels from its origin up to the birds of a stunned enemy; 0: it has none
  double dust_below = feet_below;  // pixels below its origin where its steps raise dust
  double depth = 0;                // at which it is drawn, while no player holds it

  Sight sight;  // where it sees a player to throw at
  Throw throws;
  Rage rage;
  Blow blow;
  Cue cues[3];

  // Exceptions from the shared rules: how it behaves on its own
  Sprite turnspr;                  // if set, it stands still to turn, and shows this
  int turns_after = 0;             // frames after which it turns without a wall; 0: never
  bool never_scared = false;
  bool keeps_speed_in_air = false;  // false: it walks only on the ground, so one that `flies` stays where it is
  bool sets_own_speed = false;     // walking leaves its `hsp` alone
  bool walks_off_ledges = false;
  bool flies = false;              // at the height of its start. It falls when stunned; `vsp` moves it only in a rage
  bool moves_by_itself = false;    // its class moves it; walls do not stop it but kill it
  bool stays_in_room = false;      // it neither dies nor disappears outside the room
  bool keeps_frame_speed = false;  // its class sets the speed of its animations

  // What can reach, harm and provoke it
  bool no_contact_box = false;     // of a player's moves, only parries, tremors and super taunts reach it
  bool shrugs_off_stomps = false;  // a stomp makes the player bounce, and does nothing to it
  bool tumble_proof = false;       // a rolling player does not kill it
  bool bump_proof = false;         // a running player does not knock it away
  bool spike_proof = false;
  bool wall_proof = false;         // it survives inside a wall
  bool swims = false;              // water does not kill it
  bool bomb_proof = false;         // an obj_bombexplosion does not kill it
  bool blast_proof = false;        // an obj_canonexplosion does not kill it
  bool armoured = false;           // thrown enemies do not harm it while it has hit points
  bool catches_balls = false;      // the golf ball does not kill it
  bool dreads_balls = false;       // the golf ball kills it even while it is `invincible`
  bool ignores_taunts = false;
  bool is_boss = false;            // its class counts its hits, and it is not drawn in the yellow of elites

  // What else its kind is
  bool is_meat = false;            // a meat grinder makes a block of it
  bool dropped_by_ghost = false;   // the ghost of hard mode may drop it
  bool heavy = false;              // it slows down the player who carries it, and blows to it have a longer hit-stop
  bool important = false;          // every one starts as `important`: see baddie.h
  bool elite = false;              // every one is an elite, also if its room does not say so

  int hit_stop() const { return heavy ? 15 : 5; }  // frames for which a deadly blow holds it and its attacker
};

const Breed& breed_of(const Kind& kind);  // the kind's own row, or its parent's
std::vector<Kind*> breeds_with(bool Breed::*flag);

// The kinds that a spawner makes if its room names none
Kind& usual_enemy();
Kind& usual_bomb();
