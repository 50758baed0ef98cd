#include "presentation/hud/widgets.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/hud.h"
#include "presentation/wearer.h"
#include "sound/events.h"
#include "sprites.h"

DEFINE_KIND(obj_roomname)
DEFINE_KIND(obj_clock)
DEFINE_KIND(obj_objecticontracker)
DEFINE_KIND(obj_gnome_checklist)
DEFINE_KIND(obj_graffiticount)
DEFINE_KIND(obj_smallletters)

// ---- The banner --------------------------------------------------------------------------------

static bool has_banner() {
  const RoomFacts& room = room_facts();
  const std::string& name = room.letters;
  if (!name.starts_with("tower") && !name.starts_with("streethouse")) return false;
  for (const char* silent : {"towertutorial", "towerup", "towersoundtest", "towersoundtestlevel"})
    if (name == silent) return false;
  return !global.panic && !is_bossroom();
}

void name_room(std::string_view key) {
  global.roommessage = lang_get_value(key);
  make<obj_roomname>();
}

void obj_roomname::create() {
  if (global.roommessage.empty()) global.roommessage = lang_get_value("room_unnamed");
}
void obj_roomname::room_start() {
  if (room_facts().menu) return;
  msg = global.roommessage;
  showtext = true;
  alarms[0] = 200;
}
void obj_roomname::alarm(int) { showtext = false; }

void obj_roomname::step() {
  visible = hud_on() && has_banner();
  if (showtext && yi < shown_y) yi += 5;
  if (!showtext && yi > hidden_y) yi -= 1;
}

void obj_roomname::draw_screen() {
  const double middle = (draw::width() + 40) / 2.0;
  draw::sprite(spr_roomname, 0, middle, yi);
  draw::pen.font = lang_get_font("smallfont");
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::top;
  draw::text(middle, yi, msg);
}

// ---- The clock ---------------------------------------------------------------------------------

void obj_clock::create() {
  sprite = spr_clock;
  frame_speed = 0;
  depth = -80;
  if (global.leader) create_particle(global.leader->x, global.leader->y - ypad, Puff::poof);
  sound_event_one_shot_3d("event:/sfx/misc/timerbegin", x, y);
}
void obj_clock::destroyed() {
  create_particle(x, y, Puff::poof);
  sound_event_one_shot_3d("event:/sfx/misc/timerend", x, y);
}

void obj_clock::end_step() {
  const Instance* owner = objectID.get();
  if (!owner || (timedgate && !global.timedgatetimer)) return destroy(*this);
  x = owner->x;
  y = owner->y - ypad;

  if (timedgate) left = global.timedgatetimemax > 0 ? global.timedgatetime / global.timedgatetimemax : 0;
  const int index = pixel(std::clamp(left, 0.0, 1.0) * (frames() - 1));
  if (last_index >= 0 && index != last_index)
    sound_event_one_shot_3d(index < last_index ? "event:/sfx/misc/timercount" : "event:/sfx/misc/timerbegin", x, y);
  frame = last_index = index;
}

// ---- Icons at the edge of the view -------------------------------------------------------------

static constexpr int edge = 12;  // pixels between an icon and the edge

void obj_objecticontracker::create() { depth = -80; }

void obj_objecticontracker::end_step() {
  const Instance* tracked = objectID.get();
  if (!tracked) return destroy(*this);
  // Keeps an icon of this half size inside the view, which begins at `from`.
  auto keep_in = [](double place, double from, double length, double half) {
    const double first = from + half + edge, last = from + length - half - edge;
    return std::clamp(place, first, std::max(last, first));
  };
  x = keep_in(tracked->x, view.x, view.width, sprite->width * std::abs(scale_x) / 2);
  y = keep_in(tracked->y, view.y, view.height, sprite->height * std::abs(scale_y) / 2);
  yoffset = Wave(-4, 4, 2, 8);
  visible = tracked->outside(view.box().grown(-edge));
}

void obj_objecticontracker::draw() {
  draw::sprite(sprite, frame, x, y + yoffset,
               {.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .tint = tint, .alpha = alpha});
}

// ---- The pizza delivery ------------------------------------------------------------------------

void obj_gnome_checklist::create() {
  if (first<obj_gnome_checklist>() != this) return destroy(*this);
  persistent = true;
}

// The list fades at the right edge of the room, and where it covers the player.
static bool list_is_in_the_way() {
  constexpr double covered = 215;  // pixels from the lower right corner of the room
  if (view.x + view.width >= room_width()) return true;
  const auto& leader = global.leader;
  return leader && leader->x > room_width() - covered && leader->y > room_height() - covered;
}

void obj_gnome_checklist::step() {
  constexpr double in_place = 326, out_of_sight = 755;
  if (global.panic) finish = true;
  if (start) {
    yy = std::max(yy - 4, in_place);
    start = yy > in_place;
  } else if (finish) {
    yy += 2;
    if (yy >= out_of_sight) return destroy(*this);
  }
  alpha = Approach(alpha, list_is_in_the_way() ? 0.5 : 1, 0.1);
  visible = hud_on() && global.showgnomelist && current_room() != "timesuproom";
}

void obj_gnome_checklist::draw_screen() {
  static constexpr Point ticks[] = {{82, 55}, {47, 109}, {129, 105}, {48, 159}, {137, 160}};
  const double x = draw::width() - 224, y = draw::height() - screen_height + yy;
  draw::sprite(spr_gnome_checklist, 0, x, y, {.alpha = alpha});
  for (std::size_t i = 0; i < gnome_check.size(); ++i)
    if (gnome_check[i]) draw::sprite(spr_gnome_checklist_tick, 0, x + ticks[i].x, y + ticks[i].y, {.alpha = alpha});
}

// ---- Words in the room -------------------------------------------------------------------------

void obj_graffiticount::create() {
  sprite = spr_graffiticount;
  frame_speed = 0.15;
}
void obj_graffiticount::animation_end() { destroy(*this); }
void obj_graffiticount::draw() {
  draw_self();
  draw::pen.font = global.combofont.get();
  draw::pen.align_x = draw::Align::centre;
  draw::pen.align_y = draw::Align::middle;
  draw::text(x, y, concat(global.graffiticount, "/", global.graffitimax));
}

static constexpr int life_of_letters = 50;  // frames

void obj_smallletters::create() { alarms[0] = life_of_letters; }
void obj_smallletters::alarm(int) { destroy(*this); }
void obj_smallletters::step() {
  y -= 3;
  const int age = life_of_letters - alarms[0].left();
  flash = age % 25 < 5;
}
void obj_smallletters::draw() {
  draw::pen.font = lang_get_font("smallfont");
  draw::pen.align_x = draw::Align::centre;
  if (negative) draw::pen.colour = {248, 0, 0};
  if (flash) draw::pen.effect = draw::flat(white);
  draw::text(x, y, letters);
}
