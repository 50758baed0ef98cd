#include "engine/input/key_codes.h"

#include "engine/input.h"

// The codes are those of Windows, which the player's options hold. Bare numbers stand for keys that no rule names, but
// that the player may choose for a move.
constexpr struct {
  SDL_Keycode label;
  int code;
} named_keys[] = {
    {SDLK_BACKSPACE, key::backspace}, {SDLK_TAB, key::tab}, {SDLK_RETURN, key::enter}, {SDLK_KP_ENTER, key::enter},
    {SDLK_LSHIFT, key::shift}, {SDLK_RSHIFT, key::shift}, {SDLK_LCTRL, key::control}, {SDLK_RCTRL, key::control},
    {SDLK_LALT, key::alt}, {SDLK_RALT, key::alt}, {SDLK_PAUSE, key::pause}, {SDLK_ESCAPE, key::escape},
    {SDLK_SPACE, key::space}, {SDLK_PAGEUP, key::page_up}, {SDLK_PAGEDOWN, key::page_down}, {SDLK_END, key::end},
    {SDLK_HOME, key::home}, {SDLK_LEFT, key::left}, {SDLK_UP, key::up}, {SDLK_RIGHT, key::right},
    {SDLK_DOWN, key::down}, {SDLK_PRINTSCREEN, key::print}, {SDLK_INSERT, key::insert}, {SDLK_DELETE, key::del},
    {SDLK_LGUI, key::super_left}, {SDLK_RGUI, key::super_right}, {SDLK_KP_0, key::pad_0},
    {SDLK_CAPSLOCK, 20}, {SDLK_APPLICATION, 93}, {SDLK_KP_MULTIPLY, 106}, {SDLK_KP_PLUS, 107}, {SDLK_KP_MINUS, 109},
    {SDLK_KP_PERIOD, 110}, {SDLK_KP_DIVIDE, 111}, {SDLK_NUMLOCKCLEAR, 144}, {SDLK_SCROLLLOCK, 145},
};

// Signs lie elsewhere on each layout. These are their places on a US keyboard.
constexpr struct {
  SDL_Keycode label;
  SDL_Scancode place;
  int code;
} signs[] = {
    {SDLK_SEMICOLON, SDL_SCANCODE_SEMICOLON, 186}, {SDLK_EQUALS, SDL_SCANCODE_EQUALS, 187},
    {SDLK_COMMA, SDL_SCANCODE_COMMA, key::comma}, {SDLK_MINUS, SDL_SCANCODE_MINUS, 189},
    {SDLK_PERIOD, SDL_SCANCODE_PERIOD, 190}, {SDLK_SLASH, SDL_SCANCODE_SLASH, 191},
    {SDLK_BACKQUOTE, SDL_SCANCODE_GRAVE, 192}, {SDLK_LEFTBRACKET, SDL_SCANCODE_LEFTBRACKET, 219},
    {SDLK_BACKSLASH, SDL_SCANCODE_BACKSLASH, 220}, {SDLK_RIGHTBRACKET, SDL_SCANCODE_RIGHTBRACKET, 221},
    {SDLK_QUOTE, SDL_SCANCODE_APOSTROPHE, 222},
};

static int code_by_label(SDL_Keycode label) {
  if (label >= 'a' && label <= 'z') return 'A' + (label - 'a');
  if (label >= SDLK_F1 && label <= SDLK_F12) return key::f1 + (label - SDLK_F1);
  if (label >= SDLK_KP_1 && label <= SDLK_KP_9) return key::pad_0 + 1 + (label - SDLK_KP_1);
  for (const auto& named : named_keys)
    if (named.label == label) return named.code;
  for (const auto& sign : signs)
    if (sign.label == label) return sign.code;
  return 0;
}

static int code_by_place(SDL_Scancode place) {
  if (place >= SDL_SCANCODE_A && place <= SDL_SCANCODE_Z) return 'A' + (place - SDL_SCANCODE_A);
  for (const auto& sign : signs)
    if (sign.place == place) return sign.code;
  return 0;
}

int code_of(const SDL_Keysym& key) {
  // Digits go by their place: on some keyboards they need Shift.
  if (key.scancode == SDL_SCANCODE_0) return '0';
  if (key.scancode >= SDL_SCANCODE_1 && key.scancode <= SDL_SCANCODE_9) return '1' + (key.scancode - SDL_SCANCODE_1);
  const int code = code_by_label(key.sym);
  return code ? code : code_by_place(key.scancode);
}
