// What earlier editions showed on the screen. Today only a room that places these things does.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "presentation/palette.h"
#include "sprites.h"

// Television noise in the place of a boss's health.
struct obj_bosshealth : Instance {
  KIND(obj_bosshealth, Instance)
  void create() override {
    sprite = spr_tv_whitenoise;
    frame_speed = 0.35;
  }
};
DEFINE_KIND(obj_bosshealth)

// The chef's face, which looks in at the lower right corner for a moment.
struct obj_Ovavazuz : Instance {
  KIND(obj_Ovavazuz, Instance)
  void create() override {
    sprite = in_his_looks(spr_Ovavazuz);
    frame_speed = 0.35;
    alarms[goes_down] = 100;
  }
  void alarm(int) override { up = false; }
  void step() override {
    Oy = Approach(Oy, up ? sprite->height : 0, 10);
    if (!up && Oy == 0) destroy(*this);
  }
  void draw() override {}
  void draw_screen() override {
    draw::sprite(sprite, frame, draw::width() - sprite->width, draw::height() - Oy);
  }

 private:
  enum Alarms { goes_down };
  bool up = true;  // false: the face goes down again
  double Oy = 0;   // height of the visible part, in pixels
};
DEFINE_KIND(obj_Ovavazuz)
