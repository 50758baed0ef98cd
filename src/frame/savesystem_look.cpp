// What the screen shows of the save store: an icon while it works, and messages about files.

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "sprites.h"

void obj_savesystem::say(std::string text) {
  message = std::move(text);
  message_frames = 600;  // 10 seconds
}

void obj_savesystem::step() {
  if (message_frames > 0) --message_frames;
  if (state != idle || disk_refuses()) {
    showicon = true;
    icon_alpha = 3;  // above 1, so that the icon stays for a while before it fades
  } else if (showicon) {
    icon_alpha = Approach(icon_alpha, 0, 0.05);
    showicon = !sunk_to(icon_alpha, 0);
  }
  if (showicon) icon_index = std::fmod(icon_index + 0.35, spr_pizzaslice->frames);
}

void obj_savesystem::draw_screen() {
  const int x = draw::width() - 64, y = draw::height() - 60;
  const Colour red{255, 0, 0};
  const bool refused = disk_refuses();
  if (showicon) draw::sprite(spr_pizzaslice, icon_index, x, y, {.tint = refused ? red : white, .alpha = icon_alpha});
  if (!refused && !message_frames) return;

  draw::pen.font = lang_get_font("creditsfont");
  const int message_y = refused ? y - 64 : y;  // above the words beside the icon
  if (message_frames > 0) {
    const double high = draw::text_height(message) + 16;
    draw::pen.colour = black;
    draw::rectangle(0, message_y - high / 2, draw::width(), high);
  }
  draw::pen.colour = red;
  draw::pen.align_y = draw::Align::middle;
  if (message_frames > 0) draw::text(16, message_y, message);
  draw::pen.align_x = draw::Align::right;
  if (refused) draw::text(x - 48, y, lang_get_value("save_failed"));
}
