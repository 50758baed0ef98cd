#include "engine/input/key_codes.h"

#include <algorithm>
#include <iterator>

#include "engine/input.h"

// The codes are those of Windows, which the player's options hold.
struct KeyRow {
  SDL_Keycode key;
  int code;
};
constexpr KeyRow key_rows[] = {
    {SDLK_BACKSPACE, key::backspace}, {SDLK_TAB, key::tab}, {SDLK_RETURN, key::enter}, {SDLK_KP_ENTER, key::enter},
    {SDLK_LSHIFT, key::shift}, {SDLK_RSHIFT, key::shift}, {SDLK_LCTRL, key::control}, {SDLK_RCTRL, key::control},
    {SDLK_LALT, key::alt}, {SDLK_RALT, key::alt}, {SDLK_PAUSE, key::pause}, {SDLK_ESCAPE, key::escape},
    {SDLK_SPACE, key::space}, {SDLK_PAGEUP, key::page_up}, {SDLK_PAGEDOWN, key::page_down}, {SDLK_END, key::end},
    {SDLK_HOME, key::home}, {SDLK_LEFT, key::left}, {SDLK_UP, key::up}, {SDLK_RIGHT, key::right},
    {SDLK_DOWN, key::down}, {SDLK_PRINTSCREEN, key::print}, {SDLK_INSERT, key::insert}, {SDLK_DELETE, key::del},
    {SDLK_LGUI, key::super_left}, {SDLK_RGUI, key::super_right}, {SDLK_KP_0, key::pad_0},

    // No rule names these, but the player may choose them for a move.
    {SDLK_CAPSLOCK, 20}, {SDLK_APPLICATION, 93}, {SDLK_KP_MULTIPLY, 106}, {SDLK_KP_PLUS, 107}, {SDLK_KP_MINUS, 109},
    {SDLK_KP_PERIOD, 110}, {SDLK_KP_DIVIDE, 111}, {SDLK_NUMLOCKCLEAR, 144}, {SDLK_SCROLLLOCK, 145},
    {SDLK_SEMICOLON, 186}, {SDLK_EQUALS, 187}, {SDLK_COMMA, 188}, {SDLK_MINUS, 189}, {SDLK_PERIOD, 190},
    {SDLK_SLASH, 191}, {SDLK_BACKQUOTE, 192}, {SDLK_LEFTBRACKET, 219}, {SDLK_BACKSLASH, 220},
    {SDLK_RIGHTBRACKET, 221}, {SDLK_QUOTE, 222},
};

// The key of a US keyboard at this place. It counts if the layout's own key has no code.
static SDL_Keycode key_at(SDL_Scancode place) {
  if (place >= SDL_SCANCODE_A && place <= SDL_SCANCODE_Z) return 'a' + (place - SDL_SCANCODE_A);
  switch (place) {
    case SDL_SCANCODE_SEMICOLON: return SDLK_SEMICOLON;
    case SDL_SCANCODE_EQUALS: return SDLK_EQUALS;
    case SDL_SCANCODE_COMMA: return SDLK_COMMA;
    case SDL_SCANCODE_MINUS: return SDLK_MINUS;
    case SDL_SCANCODE_PERIOD: return SDLK_PERIOD;
    case SDL_SCANCODE_SLASH: return SDLK_SLASH;
    case SDL_SCANCODE_GRAVE: return SDLK_BACKQUOTE;
    case SDL_SCANCODE_LEFTBRACKET: return SDLK_LEFTBRACKET;
    case SDL_SCANCODE_BACKSLASH: return SDLK_BACKSLASH;
    case SDL_SCANCODE_RIGHTBRACKET: return SDLK_RIGHTBRACKET;
    case SDL_SCANCODE_APOSTROPHE: return SDLK_QUOTE;
    default: return SDLK_UNKNOWN;
  }
}

static int code_of(SDL_Keycode key) {
  if (key >= 'a' && key <= 'z') return key - 'a' + 'A';
  if (key >= SDLK_F1 && key <= SDLK_F12) return key::f1 + (key - SDLK_F1);
  if (key >= SDLK_KP_1 && key <= SDLK_KP_9) return key::pad_0 + 1 + (key - SDLK_KP_1);
  auto row = std::find_if(std::begin(key_rows), std::end(key_rows), [&](auto& row) { return row.key == key; });
  return row == std::end(key_rows) ? 0 : row->code;
}

int code_of(const SDL_Keysym& key) {
  // Digits are named by their place: on some keyboards they need Shift.
  if (key.scancode == SDL_SCANCODE_0) return '0';
  if (key.scancode >= SDL_SCANCODE_1 && key.scancode <= SDL_SCANCODE_9) return '1' + (key.scancode - SDL_SCANCODE_1);
  const int code = code_of(key.sym);
  return code ? code : code_of(key_at(key.scancode));
}
