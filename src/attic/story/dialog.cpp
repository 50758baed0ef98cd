/*
 * Shows a dialog line by line in a box while the players are held. do_dialog makes the box and
 * hands it the lines, lay_out breaks the present line to the screen's width, and step types it. A
 * jump press completes the line or calls go_on, which moves to the next line or destroys the box;
 * destroyed then gives the players back.
 */
#include "attic/story/dialog.h"

#include "enemies/framework/baddie.h"
#include "engine/utf8.h"
#include "frame/languages.h"
#include "level/objects/rides/ride.h"
#include "player/core/player.h"
#include "presentation/hud/wrap.h"
#include "sprites.h"

DEFINE_KIND(obj_dialogcontroller)

constexpr double outer_margin = 20, inner_margin = 16, portrait_margin = 8;  // pixels
constexpr int textspeed = 1;  // frames that pass between two letters

void step_out_of_host(obj_player& player) {
  if (player.state != states::ghostpossess) return;
  player.visible = true;
  player.state = states::normal;
  if (!player.possessID) return;
  player.possessID->state = states::stun;
  player.possessID->stunned = 50;  // frames
}

void do_dialog(const Instance& owner, Dialog dialog) {
  if (dialog.empty()) return;
  make<obj_dialogcontroller>(owner.x, owner.y).open(owner, std::move(dialog));
  // Stepping out comes first: it sets the state to normal, which must not replace the state of the
  // hold.
  for (auto& player : all<obj_player>()) {
    step_out_of_host(player);
    hold_in_scene(player);
  }
}

void obj_dialogcontroller::open(const Instance& owner, Dialog lines) {
  npcID = owner;
  dialog = std::move(lines);
  depth = -500;
  lay_out();
}

void obj_dialogcontroller::lay_out() {
  laid_out_for = draw::width();
  const double width = laid_out_for - 2 * (outer_margin + inner_margin);
  currenttext = scr_separate_text(dialog[currentdialog].text, lang_get_font("tutorialfont"), width);
  // Typing starts over, even when only the width of the screen has changed.
  currentpos = 0;
  dialogheight = draw::text_height(currenttext);
}

void obj_dialogcontroller::step() {
  if (dialog.empty()) return remove(*this);  // a box that `do_dialog` has not made
  if (laid_out_for != draw::width()) lay_out();
  const auto* player = first<obj_player>();
  const bool pressed = player && player->key_jump;
  // With textspeed 1, a letter appears every second step. The last branch returns, so its press
  // does not also complete the new line.
  if (textbuffer > 0) --textbuffer;
  else if (currentpos < currenttext.size()) type_letter();
  else if (pressed) return go_on();
  if (pressed) currentpos = currenttext.size();  // shows the whole line at once
}

void obj_dialogcontroller::type_letter() {
  std::string_view untyped = std::string_view(currenttext).substr(currentpos);
  // A letter may take several bytes: an é at the start moves currentpos from 0 to 2, so
  // displaytext does not cut it in half.
  utf8::next_letter(untyped);
  currentpos = currenttext.size() - untyped.size();
  textbuffer = textspeed;
}

void obj_dialogcontroller::go_on() {
  if (currentdialog + 1 == dialog.size()) return destroy(*this);
  ++currentdialog;
  textbuffer = textspeed;
  lay_out();
  run_callback();
}

void obj_dialogcontroller::destroyed() {
  // The players are released before the callback runs, so a state that the callback gives them is
  // not overwritten.
  for (auto& player : all<obj_player>()) player.state = player.plain_state();
  run_callback();
}

// Runs the callback of the line that is shown. dialog.h says when.
void obj_dialogcontroller::run_callback() {
  if (currentdialog >= dialog.size()) return;
  const auto& callback = dialog[currentdialog].callback;
  if (callback) callback(npcID ? *npcID.get() : *this);
}

void obj_dialogcontroller::draw_screen() {
  if (dialog.empty()) return;
  const Sprite portrait = dialog[currentdialog].portrait;
  const double portrait_height = portrait ? portrait->height : 0;
  // Uses the height of the whole line, so the box does not grow during typing. Text 40 pixels high
  // without a portrait gives 40 + 32 = 72.
  const double height = dialogheight + 2 * inner_margin + portrait_height;
  const double top = draw::height() - outer_margin - height, left = outer_margin + inner_margin;

  draw::rectangle(outer_margin, top, draw::width() - 2 * outer_margin, height);
  if (portrait) draw::sprite(portrait, 0, left + portrait->origin_x, top + portrait_margin + portrait->origin_y);
  draw::pen.colour = black;
  draw::pen.font = lang_get_font("tutorialfont");
  draw::text(left, top + inner_margin + portrait_height, displaytext());
}
