/*
 * Runs the toppins' boxes and the freed toppins themselves from one table with a row for each of
 * the five. A box calls for help while the player is near; once touched, it makes its content and,
 * if that is a toppin, sets that toppin's follow flag in `global`, pays points and shouts how many
 * are missing. The same flag answers whether a freed toppin goes on, and makes its box vanish when
 * a room starts.
 */
#include "level/cycle/finds/toppins.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzakinparent)
DEFINE_KIND(obj_pizzakinshroom)
DEFINE_KIND(obj_pizzakincheese)
DEFINE_KIND(obj_pizzakintomato)
DEFINE_KIND(obj_pizzakinsausage)
DEFINE_KIND(obj_pizzakinpineapple)
DEFINE_KIND(obj_pizzaboxunopen)

struct Toppin {
  Kind* kind;
  // A pointer to a member, so that one row can both read and set its own flag in `global`.
  bool LevelGlobals::*follows;
  Sprite icon, intro, intro_in_winter, idle, walk, panic, taunt;
};
// All pictures of a toppin bear its name.
#define TOPPIN(name)                                                                                             \
  {&obj_pizzakin##name::kind, &LevelGlobals::name##follow, spr_collect_##name, spr_pizzakin##name##_intro,       \
   spr_pizzakin##name##_introwinter, spr_pizzakin##name##_idle, spr_pizzakin##name##_walk,                       \
   spr_pizzakin##name##_panic, spr_pizzakin##name##_taunt}
// The order matters: toppin_picture() takes a place in this row, so 0 is the shroom and 4 the
// pineapple.
static constexpr Toppin toppins[] = {TOPPIN(shroom), TOPPIN(cheese), TOPPIN(tomato), TOPPIN(sausage),
                                     TOPPIN(pineapple)};
#undef TOPPIN

static bool follows(const Toppin& toppin) { return global.*toppin.follows; }

// Gives null for a kind without a row, such as the bomb that some boxes hold, so callers test the
// result first.
static const Toppin* toppin_of(const Kind* kind) {
  for (const Toppin& toppin : toppins)
    if (toppin.kind == kind) return &toppin;
  return nullptr;
}

Sprite toppin_picture(int which, bool cheering) { return cheering ? toppins[which].taunt : toppins[which].idle; }

// ---- Freed toppins -----------------------------------------------------------------------------

void obj_pizzakinparent::create() {
  Companion::create();
  const Toppin* toppin = toppin_of(&own_kind());
  if (!toppin) return;
  const bool in_winter = room_facts().letters == "strongcold";  // the Christmas level
  sprite = introspr = in_winter ? toppin->intro_in_winter : toppin->intro;
  idlespr = toppin->idle;
  walkspr = toppin->walk;
  panicspr = toppin->panic;
  tauntspr = toppin->taunt;
}

// Asks the flag afresh at each call, so clearing it is enough to make this false.
bool obj_pizzakinparent::goes_on() const {
  const Toppin* toppin = toppin_of(&own_kind());
  return toppin && follows(*toppin);
}

// ---- Their boxes -------------------------------------------------------------------------------

obj_pizzaboxunopen::obj_pizzaboxunopen() { sprite = spr_pizzaboxunopen; }

void obj_pizzaboxunopen::room_start() {
  const Toppin* toppin = toppin_of(content);
  // The flag belongs to the toppin and not to the box, so every box with the same content goes
  // once that toppin is free.
  if (toppin && follows(*toppin)) return remove(*this);
  Pickup::room_start();
}

// The toppin inside calls for help while the player is near.
void obj_pizzaboxunopen::step() {
  const auto* player = first<obj_player1>();
  constexpr double earshot = 200;  // pixels
  if (!player || alarms[may_call_again].running() || distance(*this, *player) > earshot) return;
  sound_event_one_shot_3d("event:/sfx/misc/toppinhelp", x, y);
  // Holds back the next call, which would otherwise sound at every step within earshot.
  alarms[may_call_again] = 180;
}

// Shows on the lid which toppin is inside.
void obj_pizzaboxunopen::draw() {
  draw_self();
  const Toppin* toppin = toppin_of(content);
  const double half_pace = frame / 2;  // the icon moves half as fast as the box
  if (toppin) draw::sprite(toppin->icon, half_pace, x, y - 52 + Wave(-3, 3, 1, 0));
}

static void count_toppin(const Toppin& toppin, double x, double y) {
  global.*toppin.follows = true;
  pay_points(x, y, 1000, toppin.icon);
  // Counts the rows whose flag is still false. The flag above must be set first: the third toppin
  // then leaves 2, and the fifth leaves 0, which picks the other shout.
  const auto missing = std::ranges::count(toppins, false, follows);
  const std::string shout = lang_get_value(missing ? "shout_toppins" : "shout_alltoppins");
  tv_shout(embed_value_string(shout, {concat(missing)}), 150);
  tv_do_expression(spr_tv_collect);
}

void obj_pizzaboxunopen::touched_by(obj_player&) {
  global.saveroom.add(id());
  global.combotime = full_combotime;
  const bool is_gift = !visible;  // a customer hands over his toppin in a box that nobody sees
  if (!is_gift) {
    sound_event_one_shot_3d("event:/sfx/misc/collecttoppin", x, y);
    for (int piece = 0; piece < 6; ++piece) create_debris(x, y, spr_pizzaboxunopen_debris).frame = piece;
  }
  if (content) make(*content, x, y - 16);  // puts the toppin's feet where the box stood
  // A bomb has no row, so it is made above but neither pays nor counts.
  if (const Toppin* toppin = toppin_of(content)) count_toppin(*toppin, x, y);
  if (content == &obj_noisebomb::kind) start_escape_by_bomb();  // some old levels hide their bomb in such a box
  remove(*this);
}
