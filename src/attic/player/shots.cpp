// Shots and blows of earlier editions. Nobody uses them any more, but a room may place them.

#include "devtools/dummy.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blows/bullet.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

// A bullet that breaks one-way blocks from all sides.
struct obj_shotgunbullet857 : obj_shotgunbullet {
  KIND(obj_shotgunbullet857, obj_shotgunbullet)
  bool heeds_one_way() const override { return false; }
};
DEFINE_KIND(obj_shotgunbullet857)

// A flame from a burning mouth. It kills only enemies that deadly moves do not kill.
struct obj_firemouth_projectile : Instance {
  KIND(obj_firemouth_projectile, Instance)
  TOUCHES(obj_baddiecollisionbox, obj_baddiecollisionboxTEST, obj_destructiblerockblock, obj_tntblock)
  double hsp = 0;
  void create() override {
    sprite = spr_firemouth_projectile;
    depth = -99;
  }
  void step() override {
    x += hsp * sign(scale_x);
    hsp += 0.5;
    if (outside_view()) destroy(*this);
  }
  void touch(obj_baddiecollisionbox& box) {
    if (box.baddieID && !box.baddieID->instantkillable) box.baddieID->be_killed();
  }
  void touch(obj_baddiecollisionboxTEST& box) {  // the practice dummy dies without a blow
    if (box.baddieID && !box.baddieID->instantkillable) destroy(*box.baddieID);
  }
  void touch(Breakable& block) { destroy(block); }
};
DEFINE_KIND(obj_firemouth_projectile)

// The charge of a toppin warrior, one of the player's followers. It kills enemies and breaks blocks on its way.
struct obj_toppinwarriorattack : Instance {
  KIND(obj_toppinwarriorattack, Instance)
  TOUCHES(obj_baddiecollisionbox, obj_destructibles)
  AnyRef attackerID;      // the warrior, who is hidden until his charge ends
  double movespeed = 12;  // pixels a frame

  obj_toppinwarriorattack() {
    sprite = spr_toppinwarrior1_run;
    mask = spr_player_mask;
    frame_speed = 0.35;
  }
  void create() override { alarms[charge_ends] = 100; }
  void step() override {
    x += movespeed * scale_x;
    constexpr int frames_between_copies = 10;
    const bool leaves_copy = alarms[charge_ends].left() % frames_between_copies == 0;
    if (leaves_copy) create_afterimage(x, y, sprite, frame).scale_x = scale_x;
  }
  void touch(obj_baddiecollisionbox& box) {
    if (box.baddieID) box.baddieID->be_killed();
  }
  void touch(obj_destructibles& block) { destroy(block); }  // also one-way blocks
  void alarm(int) override {
    if (attackerID) attackerID.get()->visible = true;
    remove(*this);
  }

 private:
  enum Alarms { charge_ends };
};
DEFINE_KIND(obj_toppinwarriorattack)
