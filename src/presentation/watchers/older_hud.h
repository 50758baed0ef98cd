#pragma once
// The HUD of an earlier edition, which the option "toppingals" turns on. It replaces the score and the television, and
// shows tips in capitals. obj_mods makes its two parts.

#include <string>

#include "engine/world.h"

struct obj_player;
struct obj_tv;

bool older_hud_gives_way();  // whether both parts hide, during a fight or a speech
bool older_hud_shows_chef(const obj_player& player);  // otherwise it has the prankster's face and name
inline constexpr int older_hud_corner = 200;  // pixels: a part grows faint while the player is so near its corner

// Shows the player's face, his speed and his key in the upper left corner, and the time in the middle.
struct obj_oldhuddraw : Instance {
  KIND(obj_oldhuddraw, Instance)
  void create() override;
  void room_start() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// Shows a television with the score and the combo in the upper right corner, and a text at the lower edge: `message` of
// `obj_tv`, which other code sets by `tv_shout`.
struct obj_oldhud : Instance {
  KIND(obj_oldhud, Instance)
  bool golf = false;  // the strokes are shown; a golf ball sets this every frame

  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  // The picture on the television, which is `sprite`
  static constexpr int for_a_moment = 50, for_news = 200;  // frames for which a picture or a text stays
  static constexpr double still = 0, usual_speed = 0.1, alarmed = 0.25;  // of a picture's animation
  int alarm0 = 0;                      // frames for which the picture and its text still stay
  int imageindexstore = 0;             // the frame that will show the end of the combo: 0 to 3, by its length
  int oldcombo = 0;                    // the combo of the frame before
  int hurtcountP = 0, hurtcountG = 0;  // hurts that are already counted: on foot, and on the rat
  bool chose = false;                  // a hurt brings no new text until the score is back

  int count_hurts(const obj_player& player);
  void choose_picture(const obj_player& player, int hurts_to_tell);
  void show_for_a_while(Sprite picture, int frames = for_a_moment, double speed = usual_speed);
  void announce(const char* key, Sprite picture, int frames = for_a_moment, double speed = usual_speed);
  void show_hurt();
  void show_hurt_count(const obj_player& player, int hurts);
  void show_combo();
  void show_combo_end();
  void name_chosen_file();
  void close_when_over();
  void draw_television() const;

  // The text: older_hud_text.cpp
  double xi = 500, yi = 600;  // its place on a screen of 960 by 540 pixels
  std::string lines;          // the text, broken into lines that fit
  static void take_over_tips();
  void move_text(obj_tv& tv);
  void break_lines(const std::string& message);
  void draw_text() const;
};
