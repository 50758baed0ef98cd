// What the screen shows of the save store: an icon while it works, and messages about files.

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "sprites.h"

void obj_savesystem::say(std::string text, bool outlasts) {
  message = std::move(text);
  outlasts_game = outlasts;
  message_frames = message_time;
}

void obj_savesystem::step() {
  constexpr double fade = 0.05, icon_speed = 0.35;  // in each frame
  if (message_frames > 0) --message_frames;
  if (state != idle || disk_refuses()) {
    showicon = true;
    icon_alpha = 3;  // above 1, so that the icon stays for a while before it fades
  } else if (showicon) {
    icon_alpha = Approach(icon_alpha, 0, fade);
    showicon = !sunk_to(icon_alpha, 0);
  }
  if (showicon) icon_index = std::fmod(icon_index + icon_speed, spr_pizzaslice->frames);
}

static constexpr Colour red{255, 0, 0};

static draw::Pen red_words(draw::Align side) {
  return {.colour = red, .font = lang_get_font("creditsfont"), .align_x = side, .align_y = draw::Align::middle};
}

// Draws a message on a black band across the screen, whose middle lies at this height.
static void draw_message(const std::string& message, double middle) {
  constexpr int indent = 16, above_and_below = 8;  // pixels of the band around the words
  draw::pen = red_words(draw::Align::left);
  const double height = draw::text_height(message) + 2 * above_and_below;
  draw::pen.colour = black;
  draw::rectangle(0, middle - height / 2, draw::width(), height);
  draw::pen.colour = red;
  draw::text(indent, middle, message);
}

void obj_savesystem::draw_screen() {
  const int x = draw::width() - 64, y = draw::height() - 60;  // the icon's middle, in the lower right corner
  const bool refused = disk_refuses();
  if (showicon) draw::sprite(spr_pizzaslice, icon_index, x, y, {.tint = refused ? red : white, .alpha = icon_alpha});
  constexpr int beside = 48, above = 64;  // pixels from the icon's middle to the words
  if (message_frames > 0) draw_message(message, refused ? y - above : y);  // leaves room for the words below
  if (!refused) return;
  draw::pen = red_words(draw::Align::right);
  draw::text(x - beside, y, lang_get_value("save_failed"));
}
