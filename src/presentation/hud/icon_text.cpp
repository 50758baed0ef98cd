#include "presentation/hud/icon_text.h"

#include "engine/draw.h"
#include "engine/utf8.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "input/icons.h"
#include "presentation/wearer.h"

// ---- Icons -------------------------------------------------------------------------------------

// The action whose button a code shows, by the letter of the code: see icon_text.h. An unknown letter shows the button
// for up.
static bind::Name binding_of(char letter) {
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
  for (const auto& row : plain)
    if (row.letter == letter) return row.binding;

  // The others depend on the moment. Without a player, forward and backward are both the right.
  const auto& player = global.leader;
  const bool looks_left = player && player->facing() < 0, looks_right = player && !looks_left;
  const bool pad = plays_with_pad();
  switch (letter) {
    case 'F': return looks_left ? bind::player_left : bind::player_right;
    case 'B': return looks_right ? bind::player_left : bind::player_right;
    // A pad has buttons of its own for these two moves, unless up and down count as them.
    case 'g': return pad && !global.gamepad_groundpound ? bind::player_groundpound : bind::player_down;
    case 's': return pad && !global.gamepad_superjump ? bind::player_superjump : bind::player_up;
    default: return bind::player_up;
  }
}

// The button that a code shows at this moment; none for a gap. A code that is cut short shows the button for up.
static std::optional<input_icon> icon_of(std::string_view code) {
  if (code == "[S]") return {};
  const bool is_whole = code.size() == icon_code_length && code.ends_with(']');
  return qfn_get_tutorial_icon(is_whole ? binding_of(code[1]) : bind::player_up);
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
  icon_text_element icon{.x = cursor.x, .y = cursor.y, .kind = icon_text_element::icon};
  icon.text = take(text, icon_code_length);
  icon.width = width_of(icon_of(icon.text));
  cursor.x += icon.width;
  return icon;
}

static icon_text_element read_words(std::string_view& text, Point& cursor) {
  icon_text_element words{.x = cursor.x, .y = cursor.y};
  words.text = take(text, text.find_first_of("[\n{/"));
  cursor.x += draw::text_width(words.text);
  return words;
}

static constexpr int deepest = 8;  // how many groups may lie in one another
static IconText read_group(std::string_view& text, Point& cursor, int depth);

static icon_text_element read_effect(std::string_view& text, Point& cursor, int depth) {
  icon_text_element group{.x = cursor.x, .y = cursor.y, .kind = icon_text_element::group};
  group.effect = take(text, icon_code_length) == "{u}" ? icon_text_element::wave : icon_text_element::shake;
  Point end;  // in the group
  group.members = read_group(text, end, depth + 1);
  cursor = {cursor.x + end.x, cursor.y + end.y};
  return group;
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
        else take(text, icon_code_length);  // the words of a group that lies too deep are shown without their effect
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

  static constexpr int letter_shakes = 1, icon_shakes = 2;  // pixels at most, to each side
  Point moved(Point place, int shakes, bool odd) const {
    if (effect == icon_text_element::shake) {
      place.x += chance_of_looks.whole(-shakes, shakes);
      place.y += chance_of_looks.whole(-shakes, shakes);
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
    const Point at = motion.moved(place, Motion::letter_shakes, odd);
    draw::text(at.x, at.y, letter);
    place.x += draw::text_width(letter);
  }
}

static void draw_button(Point place, std::string_view code, const Motion& motion, bool odd) {
  const Point at = motion.moved(place, Motion::icon_shakes, odd);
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
