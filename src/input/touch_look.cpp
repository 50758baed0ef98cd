// The places of the touch controls in the picture, and their look.
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/room_facts.h"
#include "global.h"
#include "input/touch.h"
#include "sprites.h"

// The place of a control, moved into the picture if that has become too small for it
obj_touch::Area obj_touch::area(const TouchPiece& piece, const TouchPlaces& places) const {
  const double width = piece.sprite->width * scale_of(piece), height = piece.sprite->height * scale_of(piece);
  const auto inside = [](double place, double end) { return std::max(std::min(place, end), 0.0); };
  return {inside(places.*piece.x, draw::width() - width), inside(places.*piece.y, draw::height() - height), width,
          height};
}

obj_touch::Area CornerButton::area() const {
  constexpr double top = 4;
  return {draw::width() - from_right, top, width, height};
}

// ---- The joystick's knob -----------------------------------------------------------------------

// Pixels at scale 1, on either axis
constexpr double knob_at_rest = 9;     // from the base's corner to that of the resting knob
constexpr double middle_of_knob = 21;  // from the knob's corner to its middle, which follows a finger

// The knob follows a finger on the joystick's base. If the finger is beside the base, the knob stays at the rim.
void obj_touch::move_knob(double at_x, double at_y) {
  const Area base = area(joystick_base(), *this);
  const auto follow = [this](double finger, double side) {
    constexpr double rim = 90;  // pixels from the knob's rest; a larger joystick's knob goes no farther
    if (finger < 0) return -rim;
    if (finger > side) return rim;
    return finger - (knob_at_rest + middle_of_knob) * joy_scale;
  };
  knob = Point{follow(at_x - base.x, base.width), follow(at_y - base.y, base.height)};
}

void obj_touch::draw_knob(double alpha) const {
  const Area base = area(joystick_base(), *this);
  const double rest = knob_at_rest * joy_scale;
  const Point pushed = knob.value_or(Point());
  const int picture = knob ? joystick_skin() + 1 : joystick_skin();
  draw::sprite(spr_joystick, picture, base.x + rest + pushed.x, base.y + rest + pushed.y,
               {.scale_x = joy_scale, .scale_y = joy_scale, .alpha = alpha});
}

// ---- All controls ------------------------------------------------------------------------------

void obj_touch::draw_pieces(const TouchPlaces& places, int button_skin, Colour tint, double alpha) const {
  for (const TouchPiece& piece : touch_pieces) {
    const Area at = area(piece, places);
    const double scale = scale_of(piece);
    const draw::Look look{.scale_x = scale, .scale_y = scale, .tint = tint, .alpha = alpha};
    if (piece.is_button()) {
      const int picture = input::down(piece.key) ? button_skin + 1 : button_skin;
      draw::sprite(piece.sprite, picture, at.x, at.y, look);
    } else {
      constexpr double taller = 27;  // pixels by which the last skin's picture is higher than the others
      const double raised = skinselect >= last_skin ? taller : 0;
      draw::sprite(piece.sprite, joystick_skin(), at.x, at.y - raised, look);
    }
  }
}

int obj_touch::joystick_skin() const {
  constexpr int calm_skin = 0;
  return skinselect == first_skin && !global.panic ? calm_skin : skinselect;
}

void obj_touch::draw_screen() {
  if (!isoncontroller && !room_facts().hides_touch) {
    const double alpha = blending - offsetfancy;  // what the player has set, less the fade for a scene
    draw_pieces(*this, skinselect, white, alpha);
    draw_knob(alpha);
  }
  const auto draw_in_corner = [this](Sprite sprite, int key, const CornerButton& button) {
    const Area at = button.area();
    draw::sprite(sprite, input::down(key), at.x, at.y,
                 {.scale_x = button.scale, .scale_y = button.scale, .alpha = blending});
  };
  draw_in_corner(spr_esc_button, key::escape, esc_button);
  // On keyboards F5 opens the console, so the button shows that key. On phones F2 asks for the command.
  if (debugbutton) draw_in_corner(spr_f5_button, key::f2, debug_button);
}
