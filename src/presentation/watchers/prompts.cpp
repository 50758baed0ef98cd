// The prompts of the television: each is a picture, and mostly a text that runs through a speech bubble beside it.

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"
#include "presentation/hud/television.h"
#include "presentation/palette.h"
#include "sprites.h"

// Shows the first prompt of the list, if there is one.
void obj_tv::begin_prompt() {
  bubblespr = {};
  if (tvprompts_list.empty()) return;
  const tv_prompt& next = tvprompts_list.front();
  state = prompts;
  tvsprite = in_his_looks(next.picture);
  show(next.kind == tv_prompt::normal ? spr_tv_open : tvsprite);

  prompt = next.text;
  promptspd = next.speed;
  promptx = promptxstart;
  bubbleindex = 0;
  const bool has_text = !prompt.empty();
  if (has_text) bubblespr = spr_tv_bubbleopen;
  constexpr int after_bubble = 2;  // frames
  prompt_buffer = has_text ? after_bubble : prompt_max;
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
  const draw::With with({.font = lang_get_font("creditsfont")});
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

// Draws the inside of the speech bubble, which cuts off the text at its edges.
static void draw_inside(draw::Picture& inside, double text_x, const std::string& text) {
  constexpr int width = 290, height = 102, text_y = 50;
  if (!inside) inside = draw::Picture(width, height);
  const draw::Into into(inside);
  draw::clear({0, 0, 0, 0});
  const draw::With with({.colour = black, .font = lang_get_font("creditsfont"), .align_y = draw::Align::middle});
  draw::text(text_x, text_y, text);
}

void obj_tv::draw_prompt() {
  if (!bubblespr) return;
  constexpr Point bubble{-448, 53}, inside{-610, 0};  // from the screen's upper right corner
  draw::sprite(bubblespr, bubbleindex, draw::width() + bubble.x, bubble.y, {.angle = 1, .alpha = alpha});
  if (bubblespr != spr_tv_bubble) return;
  draw_inside(promptsurface, promptx - promptx_at_left_edge, prompt);
  draw::picture(promptsurface, draw::width() + inside.x, inside.y);
}
