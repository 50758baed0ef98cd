#pragma once
// The television in the corner shows how the player is doing. Below it hangs the combo's bubble. In pizza time a bar at
// the lower edge of the screen shows the time that is left.
//
// `obj_tv` is all three. In every frame, the files in watchers/ move and draw them: television.cpp, prompts.cpp,
// combo_bubble.cpp and escape_bar.cpp. Play tells the television what to show by the functions, which come first. The
// only fields that play sets itself are marked "set by play".
//
//   tv_do_expression(spr_tv_collect);   shows a face for a while, after some white noise

#include <deque>
#include <string>
#include <string_view>
#include <vector>

#include "engine/draw.h"
#include "engine/world.h"

void tv_do_expression(Sprite face);  // does nothing if the face shows already, or while a text runs
void tv_shout(std::string message, int frames);  // shows a text of the older HUD
void tv_set_idle();
void tv_reset();  // also drops all prompts

// A picture, and a text that runs through a bubble beside it.
struct tv_prompt {
  enum Kind {
    normal,   // comes next
    trigger,  // comes before all prompts of forms
    transfo   // tells of a form; comes last
  };
  std::string text;
  Kind kind = normal;
  Sprite picture;
  double speed = 1;  // of the text, pixels a frame
};

void tv_push_prompt(const tv_prompt& prompt);
void tv_push_prompt_array(const std::vector<tv_prompt>& prompts);
bool tv_push_prompt_once(const tv_prompt& prompt, std::string_view key);  // once in each save file

Sprite scr_tv_get_transfo_sprite();  // the picture for the player's form or weapon; none if he has neither

// The fields that are reset when a run ends.
struct TelevisionOfRun {
  std::deque<tv_prompt> tvprompts_list;  // the first one shows
  std::string prompt;  // the text that runs through the speech bubble, from right to left
  static constexpr double promptxstart = 641;          // the text still lies hidden, right of the bubble's inside
  static constexpr double promptx_at_left_edge = 350;  // the text begins at the left edge of the inside
  double promptx = promptxstart;
  Sprite bubblespr;         // the speech bubble: it opens, is open, closes or is closed. Unset: there is none
  Sprite expressionsprite;  // the face that shows, or will after the noise
  Sprite combospr;          // the combo's bubble; unset: the usual one
  bool shownranka = false, shownrankb = false, shownrankc = false;  // the older HUD has announced this rank
};

// The prompt that shows, and the speech bubble of its text.
struct ShownPrompt {
  Sprite tvsprite;              // the picture
  double promptspd = 1;         // pixels that the text moves in a frame
  int prompt_buffer = 0;        // frames for which the picture still stays, not counted while the bubble is open
  int prompt_max = 150;         // frames for which the picture of a prompt without a text stays
  double bubbleindex = 0;       // frame of the speech bubble
  draw::Picture promptsurface;  // the inside of the speech bubble
};

// The bubble below the television. It shows the hits of the combo, and in a tube the time that is left for the next.
struct ComboBubble {
  int visualcombo = 0;  // the number that shows, also while the bubble leaves
  enum {
    drops,    // waits above the screen, or falls in from there, a little too far
    settles,  // rises to its place
    rests     // is in its place, and hops as the combo runs out
  } combo_state = drops;
  double combo_posX = 0, combo_posY = -500;  // pixels from its place
  double combo_vsp = 0;                      // pixels a frame, downwards
  double combofill_x = 0;                    // where the fill of its tube ends on the screen
  double combofill_y = 0;                    // where the bubble, with its tube, is on the screen
  double combofill_index = 0;                // frame of the fill's end

  void move_combo_bubble(Point television);
  void draw_combo_bubble(double middle, Sprite bubble, double frame) const;

 private:
  void move_fill(Point television);
};

// The bar of pizza time.
struct EscapeBar {
  double chunkmax = 0;       // set by play: `global.fill` at the start of the escape
  double timer_x = 0;        // its left edge on the screen
  double timer_y = 212;      // pixels below its place: at 212 it is out of sight
  bool timer_tower = false;  // it shows the tower's face in place of the alarm clock's
  bool bar_only = false;     // only the bar shows: the player hunts pumpkins
  int showtime_buffer = 0;   // frames for which the bar stays with the clock's angry face
  Sprite zerodizaz_sprite;   // the alarm clock's face, at the end of the bar
  Sprite johnface_sprite;    // the pillar's face, which moves there as the time runs
  double zerodizaz_index = 0, johnface_index = 0;
  double barfill_x = 0;  // how far the pattern of its fill has moved

  void move_escape_bar();
  void draw_escape_bar() const;
};

struct obj_tv : Instance, TelevisionOfRun, ShownPrompt, ComboBubble, EscapeBar {
  KIND(obj_tv, Instance)

  enum {
    idle,    // shows the usual picture for the moment
    noise,   // white noise before or after a face
    face,    // a face, for a while
    prompts  // a prompt
  } state = idle;
  int expressionbuffer = 0;  // frames for which the face still stays; set by play to 0 to end the face
  int waits_for_state = -1;  // these frames count once the player has left this state; -1: they count at once
  double tv_trans = 0;       // frame of the noise
  int idleanim = 180;        // frames until the next gag
  double tv_bg_index = 0;    // frame of the picture behind the face, one for each level
  double tv_x = 0, tv_y = 80;  // the middle of the television on the screen
  double hud_posY = 0;         // pixels by which it and the bubble are moved: up to -300 for a player in its corner

  // What the older HUD shouts, until the alarm `shout_ends`: see `tv_shout`
  std::string message;
  bool showtext = false;

  void create() override;
  void room_start() override;
  enum Alarms { shout_ends, room_is_built };
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
  void drop_combo_mascot();  // out of the bubble, as the last lap begins (combo_bubble.cpp)

 private:
  void show_idle();
  void show_usual_picture();
  void wait_for_gag();
  void end_noise();
  void show_expression();
  void end_expression();
  void make_way_for_player();
  void draw_television() const;

  void begin_prompt();  // prompts.cpp
  void show_prompt();
  void move_speech_bubble();
  void draw_prompt();
};
