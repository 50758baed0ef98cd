#pragma once
#include "engine/world.h"

// The pointer on the screen, moved by the mouse or a pad. In the room, it shows what a click would place there.
struct obj_editorcursor : Instance {
  KIND(obj_editorcursor, Instance)
  AnyRef hovered_object;  // a button, a handle or a placed object
  void create() override { depth = -999; }
  void begin_step() override;
  void draw() override;
  void draw_screen() override;
  bool is_on_ui() const;  // on a panel or the foot line, which cover the room
};

bool cursor_is_over(const Instance& thing);  // the thing must be the topmost one there

// All instances of a kind whose box covers this pixel: of the screen for widgets, of the room for objects.
template <class T>
Matches<T> all_at(double x, double y) { return all_in<T>({pixel(x), pixel(y), pixel(x), pixel(y)}); }
