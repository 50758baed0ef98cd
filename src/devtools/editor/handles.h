#pragma once
// Handles that are pulled or pressed in the edited room: eight that resize it, and the components that the catalogue
// gives to objects. All keep their size on the screen at every zoom.

#include <functional>

#include "devtools/editor/level.h"

struct obj_roomresize : Instance {
  KIND(obj_roomresize, Instance)
  dock::Dock dock = dock::top_left;  // the room's corner or edge that it pulls
  static bool one_is_dragged();
  void create() override;
  void step() override;

 private:
  bool dragged = false;
  double startwidth = 0, startheight = 0;  // despite the names: the room's right and lower edge when the drag began
  void drag(EditorRoom& room);
  void pull_edges(EditorRoom& room, Point to) const;
};

// A handle of the selected object. It is removed when another one is selected.
struct obj_component : Instance {
  KIND(obj_component, Instance)
  Ref<obj_editorobject> inst;
  void create() override { depth = -10; }
  void end_step() override;
  void draw() override;
};

struct obj_resizecomponent : obj_component {
  KIND(obj_resizecomponent, obj_component)
  ComponentRecord shape;
  void end_step() override;

 private:
  bool dragged = false;
  double oldxscale = 1, oldyscale = 1;  // the object's scale when the drag began
  void stand_at_dock();
  void begin_drag();
  void drag();
};

// A button beside the object, such as the one that mirrors it.
struct obj_buttoncomponent : obj_component {
  KIND(obj_buttoncomponent, obj_component)
  std::function<void(obj_editorobject&)> on_left_click;
  void end_step() override;
};

void create_components(obj_editorobject& object);
