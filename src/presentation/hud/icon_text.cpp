#include "presentation/hud/icon_text.h"

#include "engine/draw.h"
#include "engine/utf8.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/icons.h"
#include "presentation/wearer.h"

constexpr int deepest = 8;  // how many groups may lie in one another

// ---- Icons -------------------------------------------------------------------------------------

// The action whose button a code shows; none for [S], a gap. icon_text.h explains the codes. A code that is unknown,
// or cut short, shows the button for up.
static std::optional<bind::Name> binding_of(std::string_view code) {
  static constexpr struct {
    char letter;
    bind::Name binding;
  } plain[] = {
      {'U', bind::player_up},    {'D', bind::player_down},  {'L', bind::player_left},   {'R', bind::player_right},
      {'J', bind::player_jump},  {'G', bind::player_slap},  {'M', bind::player_attack}, {'T', bind::player_taunt},
      {'u', bind::menu_up},      {'d', bind::menu_down},    {'l', bind::menu_left},     {'r', bind::menu_right},
      {'c', bind::menu_select},  {'b', bind::menu_back},    {'x', bind::menu_delete},   {'q', bind::menu_quit},
      {'p', bind::menu_start},   {'y', bind::menu_reset_binds},
  };
  const bool is_whole = code.size() == 3 && code[2] == ']';
  if (!is_whole) return bind::player_up;
  const auto& player = global.leader;
  const bool pad = player_device() >= 0, looks_left = player && player->facing() < 0;
  const char letter = code[1];
  switch (letter) {  // these depend on the moment. Without a player, forward and backward are both the right
    case 'S': return {};
    case 'F': return looks_left ? bind::player_left : bind::player_right;
    case 'B': return player && !looks_left ? bind::player_left : bind::player_right;
    // A pad has buttons of its own for these two moves, unless up and down count as them.
    case 'g': return pad && !global.gamepad_groundpound ? bind::player_groundpound : bind::player_down;
    case 's': return pad && !global.gamepad_superjump ? bind::player_superjump : bind::player_up;
  }
  for (const auto& row : plain)
    if (row.letter == letter) return row.binding;
  return bind::player_up;
}

static std::optional<input_icon> icon_of(std::string_view code) {
  const auto binding = binding_of(code);
  return binding ? qfn_get_tutorial_icon(*binding) : std::nullopt;
}
static double width_of(const std::optional<input_icon>& icon) { return icon ? icon->width() : input_icon().width(); }

// ---- Reading -----------------------------------------------------------------------------------

// Takes so many letters off the front of the text.
static std::string_view take(std::string_view& text, std::size_t letters) {
  const std::string_view taken = text.substr(0, letters);
  text.remove_prefix(taken.size());
  return taken;
}

// The functions below read an element, and move the cursor to its end.

static icon_text_element read_icon(std::string_view& text, Point& cursor) {
  const std::string_view code = take(text, 3);
  const Point at = cursor;
  const double width = width_of(icon_of(code));
  cursor.x += width;
  return {.x = at.x, .y = at.y, .width = width, .kind = icon_text_element::icon, .text = std::string(code)};
}

static icon_text_element read_words(std::string_view& text, Point& cursor) {
  const std::string_view words = take(text, text.find_first_of("[\n{/"));
  const Point at = cursor;
  cursor.x += draw::text_width(words);
  return {.x = at.x, .y = at.y, .text = std::string(words)};
}

static IconText read_group(std::string_view& text, Point& cursor, int depth);

static icon_text_element read_effect(std::string_view& text, Point& cursor, int depth) {
  const auto effect = take(text, 3) == "{u}" ? icon_text_element::wave : icon_text_element::shake;
  const Point at = cursor;
  Point inside;
  IconText members = read_group(text, inside, depth + 1);
  cursor = {at.x + inside.x, at.y + inside.y};
  return {.x = at.x, .y = at.y, .kind = icon_text_element::group, .effect = effect, .members = std::move(members)};
}

// Reads up to the end of the group, or of the whole text at depth 0.
static IconText read_group(std::string_view& text, Point& cursor, int depth) {
  IconText elements;
  while (!text.empty()) {
    switch (text[0]) {
      case '\n':
        take(text, 1);
        cursor = {0, cursor.y + draw::text_height("A")};
        break;
      case '/':
        take(text, 1);
        if (depth > 0) return elements;
        break;
      case '[': elements.push_back(read_icon(text, cursor)); break;
      case '{':
        if (depth < deepest) elements.push_back(read_effect(text, cursor, depth));
        else take(text, 3);  // the words of a group that lies too deep are shown without their effect
        break;
      default: elements.push_back(read_words(text, cursor));
    }
  }
  return elements;
}

IconText scr_compile_icon_text(std::string_view text) {
  Point cursor;
  return read_group(text, cursor, 0);
}

Point scr_text_arr_size(const IconText& text) {
  const double line = draw::text_height("A");
  Point size{0, line};
  for (const icon_text_element& one : text) {
    Point own{0, line};
    if (one.kind == icon_text_element::group) own = scr_text_arr_size(one.members);
    else own.x = one.kind == icon_text_element::icon ? one.width : draw::text_width(one.text);
    size = {std::max(size.x, one.x + own.x), std::max(size.y, one.y + own.y)};
  }
  return size;
}

// How much wider an element is than when it was measured, because other keys are in use now.
static double growth_of(const icon_text_element& one) {
  if (one.kind == icon_text_element::icon) return width_of(icon_of(one.text)) - one.width;
  return growth_since_measured(one.members);
}
double growth_since_measured(const IconText& text) {
  double wider = 0;
  for (const icon_text_element& one : text) wider += growth_of(one);
  return wider;
}

// ---- Drawing -----------------------------------------------------------------------------------

// How letters and icons move around their places. In a wave, neighbours move in opposite directions.
struct Motion {
  icon_text_element::Effect effect;
  double wave;  // pixels

  Point moved(Point place, int reach, bool odd) const {
    if (effect == icon_text_element::shake) {
      place.x += chance_of_looks.whole(-reach, reach);
      place.y += chance_of_looks.whole(-reach, reach);
    }
    if (effect == icon_text_element::wave) place.y += odd ? wave : -wave;
    return place;
  }
};

static void draw_words(Point place, std::string_view words, const Motion& motion) {
  if (motion.effect == icon_text_element::still) return draw::text(place.x, place.y, words);
  bool odd = true;
  for (std::string_view rest = words; !rest.empty(); odd = !odd) {
    const std::string_view before = rest;
    utf8::next_letter(rest);
    const std::string_view letter = before.substr(0, before.size() - rest.size());
    const Point at = motion.moved(place, 1, odd);
    draw::text(at.x, at.y, letter);
    place.x += draw::text_width(letter);
  }
}

static void draw_button(Point place, std::string_view code, const Motion& motion, bool odd) {
  const Point at = motion.moved(place, 2, odd);
  if (const auto icon = icon_of(code)) draw_icon(*icon, at.x, at.y);
}

// The height of a wave at this moment: -1 for half of the time, and else 0. Its letters jump by whole pixels.
static double wave_now() {
  constexpr double wave_lasts = 0.1;  // seconds
  return std::floor(Wave(-1, 1, wave_lasts, 0));
}

void scr_draw_text_arr(double x, double y, const IconText& text, Colour colour, double alpha,
                       icon_text_element::Effect effect, double wave_height) {
  draw::pen.colour = colour;
  draw::pen.alpha = alpha;
  const Motion motion{effect, wave_now() * wave_height};
  double wider = 0;  // how much the line has grown so far
  for (std::size_t i = 0; i < text.size(); ++i) {
    const icon_text_element& one = text[i];
    const bool begins_line = i > 0 && one.y != text[i - 1].y;
    if (begins_line) wider = 0;
    const Point place{x + one.x + wider, y + one.y};
    switch (one.kind) {
      case icon_text_element::words: draw_words(place, one.text, motion); break;
      case icon_text_element::icon: draw_button(place, one.text, motion, i % 2); break;
      case icon_text_element::group:
        scr_draw_text_arr(place.x, place.y, one.members, colour, alpha, one.effect);
        break;
    }
    wider += growth_of(one);
  }
}
