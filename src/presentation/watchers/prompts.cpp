// The prompts of the television: each is a picture, and mostly a text that runs through a speech bubble beside it.

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "presentation/hud/television.h"
#include "presentation/palette.h"
#include "sprites.h"

void obj_tv::begin_prompt() {
  if (tvprompts_list.empty()) {
    bubblespr = {};
    return;
  }
  const tv_prompt& next = tvprompts_list.front();
  prompt = next.text;
  promptspd = next.speed;
  promptx = promptxstart;
  constexpr int after_bubble = 2;  // frames
  prompt_buffer = prompt.empty() ? prompt_max : after_bubble;
  bubblespr = prompt.empty() ? Sprite() : spr_tv_bubbleopen;
  bubbleindex = 0;
  tvsprite = in_his_looks(next.picture);
  sprite = next.kind == tv_prompt::normal ? spr_tv_open : tvsprite;
  frame = 0;
  state = prompts;
}

static bool is_in_use(Sprite bubble) { return bubble && bubble != spr_tv_bubbleclosed; }

void obj_tv::show_prompt() {
  if (sprite == spr_tv_open && at_last_frame()) sprite = tvsprite;
  if (sprite != tvsprite || is_in_use(bubblespr)) return;
  --prompt_buffer;
  if (prompt_buffer > 0) return;
  if (!tvprompts_list.empty()) tvprompts_list.pop_front();
  state = idle;
}

// Moves the text to the left. The bubble closes when the text has run through it.
static void run_text(obj_tv& tv) {
  tv.promptx -= tv.promptspd;
  draw::pen.font = lang_get_font("creditsfont");
  const bool has_run_through = tv.promptx < tv.promptx_at_left_edge - draw::text_width(tv.prompt);
  if (!has_run_through) return;
  tv.bubblespr = spr_tv_bubbleclose;
  tv.bubbleindex = 0;
}

// The picture that follows when that of the speech bubble has played. An open bubble repeats its own.
static Sprite bubble_after(Sprite played) {
  if (played == spr_tv_bubbleopen) return spr_tv_bubble;
  if (played == spr_tv_bubbleclose) return spr_tv_bubbleclosed;
  return played;
}

void obj_tv::move_speech_bubble() {
  if (!is_in_use(bubblespr)) return;
  const bool was_open = bubblespr == spr_tv_bubble;
  bubbleindex += 0.35;
  if (reached(bubbleindex, bubblespr->frames)) {
    bubbleindex = 0;
    bubblespr = bubble_after(bubblespr);
  }
  if (was_open) run_text(*this);
}

void obj_tv::draw_prompt() {
  if (!bubblespr) return;
  constexpr double bubble_x = -448, bubble_y = 53, inside_x = -610;  // from the screen's upper right corner
  constexpr int inside_width = 290, inside_height = 102, text_y = 50;
  draw::sprite(bubblespr, bubbleindex, draw::width() + bubble_x, bubble_y, {.angle = 1, .alpha = alpha});
  if (bubblespr != spr_tv_bubble) return;
  if (!promptsurface) promptsurface = draw::Picture(inside_width, inside_height);
  {
    draw::Into into(promptsurface);
    draw::clear({0, 0, 0, 0});
    draw::pen.font = lang_get_font("creditsfont");
    draw::pen.colour = black;
    draw::pen.align_y = draw::Align::middle;
    draw::text(promptx - promptx_at_left_edge, text_y, prompt);
  }
  draw::picture(promptsurface, draw::width() + inside_x, 0);
}
