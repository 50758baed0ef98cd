#pragma once
// The parent of all enemies: what the shared rules know of one. Kinds set their own values in
// `create`; rooms set the last group.

#include "engine/room.h"
#include "frame/thing.h"
#include "sound/events.h"
#include "states.h"

struct obj_escapespawn;
struct obj_player;
namespace draw {
struct Look;
}

struct obj_baddie : Thing {
  KIND(obj_baddie, Thing)
  FIELDS(escape, elite, escapestun, arena, wave, timedgate, important)

  int state = states::walk;
  Ref<obj_player> playerid;

  // Moving
  double movespeed = 1;
  double railmovespeed = 0;
  bool use_collision = true;
  double ventilator_vsp = -5;  // how fast a fan lifts it
  bool turner = false, turnstart = false;
  int turnmax = 200, turntimer = 0;
  int scaredbuffer = 0;
  int bombreset = 0;  // frames until it attacks again
  bool provoked = false;
  int ragebuffer = 0, ragedash = 0, ragecooldown = 0;

  // Being hit
  int stunned = 0;
  int hitLag = 25;
  double hitX = 0, hitY = 0, hithsp = 0, hitvsp = 0;
  bool thrown = false;  // flies, and dies where the flight ends
  bool linethrown = false;
  bool mach2 = false, mach3destroy = false;
  int grabbedby = 0;  // 1 or 2: that player holds or last struck it
  int stuntouchbuffer = 0, stompbuffer = 0, killbyenemybuffer = 0, invtime = 0;
  bool invincible = false;
  int stagger_buffer = -1, stagger_max = 45;
  double stagger_jumpspeed = 4, stagger_movespeed = 1, stagger_dir = 1;

  // Health
  double hp = 1, maxhp = 1;
  bool heavy = false;
  bool elitegrab = false;  // shown green
  int elitehit = 0;  // hits that it takes beyond its death
  bool elitehurt = true;
  bool killprotection = false, instakilled = false, player_instakillmove = false;

  // What reaches it
  bool stompable = true, killbyenemy = true, groundpound = true, shakestun = true, instantkillable = true;
  bool parryable = true, destroyable = true, hittable = true, supertauntable = true;
  bool is_controllable = false;  // a ghost may take it over
  double possess_movespeed = 0;

  // Its companions
  bool boundbox = false;      // it has made its contact box
  bool hitboxcreate = false;  // it has made its attack's hitbox
  bool birdcreated = false;
  Ref<obj_escapespawn> escapespawnID;
  AnyRef santaID, dashcloudid;

  // Look
  double xscale = 1, yscale = 1;  // squashed and stretched, eases back to 1
  double img_angle = 0;
  Sprite spr_dead, stunfallspr, scaredspr;
  bool steppy = true;
  int blur_effect = 0;
  bool flash = false;
  bool usepalette = false;
  Sprite spr_palette;
  int paletteselect = 0;
  bool wears_pattern = false;  // the player's
  SoundEvent chargesnd;

  // Fought in the final boss's way
  bool zadivadazKO = false;
  AnyRef zadivadazKO_ID;
  int zadivadazKO_buffer = 0;
  int zadivadaz_maxsubhp = 3, zadivadaz_subhp = 3;
  double camzoom = 1;

  // Set by rooms
  bool escape = false;  // comes out in pizza time only
  bool escapestun = true;
  bool elite = false;
  bool arena = false;
  int wave = 0;
  bool timedgate = false;
  bool important = false;  // pays nothing, counts nowhere, never sleeps

  // obj_drawcontroller draws it, between the others, but for who draws himself. He then calls draw_enemy.
  bool draws_itself = false;
  void draw() override {}
  virtual double lowered() const;  // pixels that its picture hangs below its place
  virtual void draw_over(double /*shown_y*/, const draw::Look&) const {}  // what lies on its picture
};

// Settles all contacts with its enemy, which makes it anew whenever `boundbox` is false.
struct obj_baddiecollisionbox : Instance {
  KIND(obj_baddiecollisionbox, Instance)
  Ref<obj_baddie> baddieID;
};

// A body that flies off the picture. Whoever makes it gives it its sprite and clothes.
struct obj_sausageman_dead : Thing {
  KIND(obj_sausageman_dead, Thing)
  bool usepalette = false;
  Sprite spr_palette, oldpalettetexture;
  int paletteselect = 0;
  bool gui = false;  // flies over the screen, and draws itself there
  void draw() override {}
};
