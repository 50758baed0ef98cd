#include "devtools/editor/editor.h"

#include <algorithm>

#include "devtools/editor/handles.h"
#include "devtools/editor/level_files.h"
#include "devtools/editor/widgets.h"
#include "engine/draw.h"
#include "engine/input.h"
#include "frame/freeze.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/run/run.h"
#include "menus/question.h"
#include "player/core/player.h"
#include "presentation/music.h"
#include "sprites.h"

DEFINE_KIND(obj_editor)
DEFINE_KIND(obj_editorcursor)
DEFINE_KIND(obj_editorforeground)

obj_editor& the_editor() { return *first<obj_editor>(); }
double editor_zoom() {
  const auto* editor = first<obj_editor>();
  return editor ? editor->zoom : 1;
}

// ---- Opening and leaving -----------------------------------------------------------------------

void obj_editor::create() {
  depth = 1;
  get_editor_data();
  app::set_leave_guard(asks_before_losing);
  if (const auto* general = editor_data.category("General"); general && !general->objects.empty())
    selected_object = &general->objects.front();
  if (editor_data.objects.empty()) say("NO CATALOGUE: NOTHING CAN BE PLACED, BUT LEVELS CAN BE LOADED AND SAVED", true);
  alarms[0] = 1;
  for (int dock = 0; dock < dock::count; ++dock) make<obj_roomresize>().dock = dock;
  make<obj_editorforeground>();
}

void obj_editor::alarm(int) { editor_set_state(editor_states::edit); }

void obj_editor::editor_set_state(int state) {
  editor_state = state;
  if (state == editor_states::edit) toggle_menu_layer(0);
  if (state == editor_states::menu) toggle_menu_layer(1);
}

// Whatever was being played is over, and not saved.
void obj_editor::room_start() {
  stop_music();
  scr_pause_stop_sounds();
  scr_playerreset();
  forget_run();
  hold_players();
  fit_panels();
}

void obj_editor::fit_panels() {
  const app::Size size{pixel(screensizer().actual_width), pixel(screensizer().actual_height)};
  if (size == laid_out_for_) return;
  int open = -4;
  for (const auto& panel : all<obj_panel>())
    if (panel.state == obj_panel::open && panel.ID != -4) open = panel.ID;
  laid_out_for_ = size;
  build_editor_panels();
  if (open != -4 && current_level) toggle_panel(open);
  if (editor_state != editor_states::starting) toggle_menu_layer(0);
}

void obj_editor::clean_up() {
  current_level.reset();
  zoom_view(screensizer().camzoom);
}

void obj_editor::hold_players() {
  for (auto& player : all<obj_player>()) {
    player.state = states::titlescreen;
    player.visible = false;
  }
}

// ---- A frame -----------------------------------------------------------------------------------

void obj_editor::step() {
  hold_players();
  fit_panels();
  settle_lively();
  watch_writes();
  if (message_frames_ > 0) --message_frames_;
  if (warning_frames_ > 0) --warning_frames_;
  keys = {};  // else the click on "Save Level" lasts as long as the saving or a question, and begins it again
  if (exists<obj_question>()) return;
  if (editor_state == editor_states::save) return save_level_update();
  if (editor_state == editor_states::load) return load_level_update();

  editor_input_update();
  if (!current_level) {
    wanted_ = {};
    return;
  }
  const EditorKeys wanted = dragging() ? EditorKeys() : std::exchange(wanted_, {});
  if (wanted.key_save) return save_level();
  if (wanted.key_load) return load_level();
  if (wanted.key_redo && redo()) current_level->changed = true;
  if (wanted.key_undo && undo()) current_level->changed = true;
  editor_camera_update();
  if (editor_state == editor_states::edit) instance_edit_update();
}

// After the screen sizer, which would have it as in play
void obj_editor::end_step() {
  view = {cx, cy, screensizer().actual_width * zoom, screensizer().actual_height * zoom};
}

bool obj_editor::dragging() const { return instance_state != nothing || a_room_is_dragged(); }

void obj_editor::change(std::unique_ptr<Command> command) {
  command_add(std::move(command));
  current_level->changed = true;
  warning_frames_ = 0;  // it was about other work
}

// ---- Input -------------------------------------------------------------------------------------

enum MouseButton { left_button = 1, right_button = 2, middle_button = 4 };

void obj_editor::choose_input_method() {
  const input::Snapshot& now = input::now();
  for (int slot = 0; slot < pad::slots; ++slot)
    if (scr_anybutton_pressed(slot)) input_method = slot;
  if (input::any_pressed() || now.wheel || now.mouse_down) input_method = -1;
}

static EditorKeys keys_of_mouse() {
  const input::Snapshot& now = input::now();
  const auto axis = [](int less, int more) { return double(input::down(more)) - double(input::down(less)); };
  return {.key_undo = input::pressed('Z'),
          .key_redo = input::pressed('Y'),
          .key_zoom_out = now.wheel < 0,
          .key_zoom_in = now.wheel > 0,
          .key_place = (now.mouse_went_down & left_button) != 0,
          .key_delete = (now.mouse_went_down & right_button) != 0,
          .place_held = (now.mouse_down & left_button) != 0,
          .key_save = input::pressed(key::f1 + 2),
          .key_load = input::pressed(key::f1 + 3),
          .raxis_horizontal = axis('A', 'D'),
          .raxis_vertical = axis('W', 'S')};
}

static EditorKeys keys_of_pad(int slot) {
  return {.key_undo = input::pad_pressed(slot, pad::shoulder_left),
          .key_redo = input::pad_pressed(slot, pad::shoulder_right),
          .key_zoom_out = input::pad_pressed(slot, pad::trigger_left),
          .key_zoom_in = input::pad_pressed(slot, pad::trigger_right),
          .key_place = input::pad_pressed(slot, pad::face1),
          .key_delete = input::pad_pressed(slot, pad::face3),
          .place_held = input::pad_down(slot, pad::face1),
          .laxis_horizontal = input::pad_axis(slot, pad::left_x),
          .laxis_vertical = input::pad_axis(slot, pad::left_y),
          .raxis_horizontal = input::pad_axis(slot, pad::right_x),
          .raxis_vertical = input::pad_axis(slot, pad::right_y)};
}

void obj_editor::editor_input_update() {
  if (global.console_active || !input::now().focused) return;
  choose_input_method();
  keys = input_method < 0 ? keys_of_mouse() : keys_of_pad(input_method);
  wanted_.key_undo |= keys.key_undo;
  wanted_.key_redo |= keys.key_redo;
  wanted_.key_save |= keys.key_save;
  wanted_.key_load |= keys.key_load;
}

// ---- The view ----------------------------------------------------------------------------------

Point obj_editor::editor_get_world_pos() const {
  const auto* cursor = first<obj_editorcursor>();
  return {std::floor(cursor->x * zoom + cx), std::floor(cursor->y * zoom + cy)};
}

static bool hovers_button() {
  const Instance* hovered = first<obj_editorcursor>()->hovered_object.get();
  return hovered && hovered->is<obj_button>();
}

void obj_editor::editor_camera_update() {
  if (hovers_button()) return;
  const input::Snapshot& now = input::now();
  if (now.mouse_down & middle_button) {
    cx += (mouse_xprevious_ - now.window_x) * zoom * 0.4;
    cy += (mouse_yprevious_ - now.window_y) * zoom * 0.4;
  }
  mouse_xprevious_ = now.window_x;
  mouse_yprevious_ = now.window_y;
  cx += keys.raxis_horizontal * spd * zoom;
  cy += keys.raxis_vertical * spd * zoom;

  const double by = keys.key_zoom_out && zoom < 8 ? 0.5 : keys.key_zoom_in && zoom > 0.5 ? -0.5 : 0;
  cx -= by / 2 * screensizer().actual_width;  // its centre stays where it is
  cy -= by / 2 * screensizer().actual_height;
  zoom = std::clamp(zoom + by, 0.5, 8.0);
  cx = std::clamp(cx, -2 * limits::place, 2 * limits::place);
  cy = std::clamp(cy, -2 * limits::place, 2 * limits::place);
}

// ---- Things ------------------------------------------------------------------------------------

obj_editorobject* placed_object_at(Point at) {
  const auto found = all_in<obj_editorobject>(Box{pixel(at.x), pixel(at.y), pixel(at.x), pixel(at.y)});
  return found.empty() ? nullptr : &found[found.size() - 1];
}

void obj_editor::select_nothing() {
  if (selected_instance) selected_instance->selected = false;
  selected_instance = nullptr;
}

void obj_editor::select(obj_editorobject& object) {
  if (object.selected) return;
  select_nothing();
  object.selected = true;
  selected_instance = object;
  create_components(object);
}

void obj_editor::instance_edit_update() {
  const EditorRoom* room = get_current_room();
  if (!room) return;
  const Point at = editor_get_world_pos();
  const auto* cursor = first<obj_editorcursor>();
  if (instance_state == moving) return move_selected(*room, at);
  if (instance_state != nothing || editor_is_cursor_on_ui(cursor->x, cursor->y)) return;
  if (keys.key_delete) {
    if (auto* object = placed_object_at(at)) change(std::make_unique<DeleteObject>(*object));
  } else if (keys.key_place && !first_at<obj_component>(at.x, at.y) && at.x >= room->x && at.x <= room->right() &&
             at.y >= room->y && at.y <= room->bottom()) {
    begin_or_place(*room, at);
  }
}

void obj_editor::begin_or_place(const EditorRoom& room, Point at) {
  if (auto* object = selected_instance ? placed_object_at(at) : nullptr) {
    select(*object);
    instance_oldx = object->x;
    instance_oldy = object->y;
    instance_xoffset = object->x - at.x;
    instance_yoffset = object->y - at.y;
    instance_state = moving;
    return;
  }
  if (!selected_object) return;
  if (room.instances.size() >= limits::objects) return say("THIS ROOM IS FULL", true);
  const int grid = selected_object->snap_tile_val;
  auto& object = make<obj_editorobject>(limits::within_reach(snap_tile(at.x, grid) + selected_object->xoffset),
                                        limits::within_reach(snap_tile(at.y, grid) + selected_object->yoffset));
  object.object_apply_values(*selected_object);
  object.object = selected_object->object_index;
  object.ID = selected_object->ID;
  current_level->current_room->instances.emplace_back(object);
  select(object);
  change(std::make_unique<PlaceObject>(object));
}

void obj_editor::move_selected(const EditorRoom& room, Point at) {
  if (!selected_instance) {
    instance_state = nothing;
    return;
  }
  obj_editorobject& object = *selected_instance;
  const double below = room.height == screensizer().actual_height ? 4 : 0;
  object.x = std::clamp(at.x + instance_xoffset, room.x, room.right());
  object.y = std::clamp(at.y + instance_yoffset, room.y, room.bottom() + below);
  if (keys.place_held) return;

  const double grid = object.snap_tile_val;
  object.x = std::floor((object.x - object.xoffset) / grid + 0.5) * grid + object.xoffset;
  object.y = std::floor((object.y - object.yoffset) / grid + 0.5) * grid + object.yoffset;
  object.clamp_to_room(room);
  instance_state = nothing;
  if (object.x != instance_oldx || object.y != instance_oldy)
    change(std::make_unique<MoveObjectCMD>(object, Point{object.x, object.y}, Point{instance_oldx, instance_oldy}));
}

void obj_editor::enliven(obj_editorobject& object) { ds_list_add_unique(lively_, Ref<obj_editorobject>(object)); }

// Only who moves costs anything: a room may hold thousands.
void obj_editor::settle_lively() {
  keep_if(lively_, [](const Ref<obj_editorobject>& one) {
    if (!one) return false;
    one->draw_scale_x += (1 - one->draw_scale_x) / 2;
    one->draw_scale_y += (1 - one->draw_scale_y) / 2;
    const bool hovered = first<obj_editorcursor>()->hovered_object == one;
    one->alpha = hovered ? Wave(0.6, 0.8, 2, 0) : Approach(one->alpha, 1, 0.1);
    return hovered || one->alpha < 1 || std::abs(one->draw_scale_x - 1) > 0.001;
  });
}

// ---- Rooms -------------------------------------------------------------------------------------

void obj_editor::change_room(EditorRoom& room) {
  if (&room == get_current_room()) return;
  commands_clear();
  select_nothing();
  if (const EditorRoom* old = get_current_room())
    for (const auto& object : old->instances)
      if (object.exists()) put_to_sleep(*object.get());
  for (const auto& object : room.instances)
    if (object.exists()) wake(*object.get());
  cx = cy = 0;
  zoom = 1;
  current_level->current_room = &room;
}

// ---- The cursor --------------------------------------------------------------------------------

static AnyRef under_cursor(double x, double y) {
  const obj_button* nearest = nullptr;
  for (auto& button : all_in<obj_button>(Box{pixel(x), pixel(y), pixel(x), pixel(y)}))
    if (button.active && (!nearest || button.depth < nearest->depth)) nearest = &button;
  if (nearest) return nearest;
  const Point at = the_editor().editor_get_world_pos();
  if (editor_is_cursor_on_ui(x, y)) return {};
  if (auto* component = first_at<obj_component>(at.x, at.y)) return component;
  return placed_object_at(at);
}

void obj_editorcursor::begin_step() {
  auto& editor = the_editor();
  if (editor.input_method < 0) {
    x = input::now().mouse_x;
    y = input::now().mouse_y;
  } else {
    x = std::clamp(x + editor.keys.laxis_horizontal * 6, 0.0, screensizer().actual_width);
    y = std::clamp(y + editor.keys.laxis_vertical * 6, 0.0, screensizer().actual_height);
  }
  hovered_object = under_cursor(x, y);
  if (Instance* hovered = hovered_object.get())
    if (auto* object = hovered->as<obj_editorobject>()) editor.enliven(*object);
}

void obj_editorcursor::draw() {
  const auto& editor = the_editor();
  const EditorObject* entry = editor.selected_object;
  if (!current_level || editor.editor_state != editor_states::edit || editor.instance_state != obj_editor::nothing ||
      !entry || hovered_object || editor_is_cursor_on_ui(x, y))
    return;
  const Point at = editor.editor_get_world_pos();
  draw::sprite(entry->sprite_index, 0, snap_tile(at.x, entry->snap_tile_val) + entry->xoffset,
               snap_tile(at.y, entry->snap_tile_val) + entry->yoffset, {.alpha = 0.6});
}

void obj_editorcursor::draw_screen() { draw::sprite(spr_editor_cursor, 0, x, y); }

// ---- The table ---------------------------------------------------------------------------------

static constexpr Colour table{26, 38, 70}, sheet{48, 66, 108}, grid_line{62, 82, 128}, edge{190, 210, 245};

static void draw_layers(const EditorRoom& room, bool in_front) {
  std::vector<const RoomLayer*> layers;
  for (const RoomLayer& layer : room.backgrounds)
    if ((layer.depth < 0) == in_front) layers.push_back(&layer);
  std::ranges::sort(layers, std::greater(), &RoomLayer::depth);
  for (const RoomLayer* layer : layers) layer->draw(room);
}

static void draw_grid(const EditorRoom& room, double zoom) {
  constexpr double gap = 32, densest = 8;
  if (gap / zoom < densest) return;
  const double left = std::max(room.x, view.x), right = std::min(room.right(), view.x + view.width);
  const double top = std::max(room.y, view.y), bottom = std::min(room.bottom(), view.y + view.height);
  draw::pen.colour = grid_line;
  draw::pen.alpha = 0.4;
  for (double x = snap_tile(left, gap); x <= right && top < bottom; x += gap)
    if (x >= left) draw::rectangle(x, top, zoom, bottom - top);
  for (double y = snap_tile(top, gap); y <= bottom && left < right; y += gap)
    if (y >= top) draw::rectangle(left, y, right - left, zoom);
  draw::pen = {};
}

void obj_editor::draw() {
  draw::pen.colour = table;
  draw::rectangle(view.x, view.y, view.width, view.height);
  const EditorRoom* room = get_current_room();
  if (!room) return;
  draw::pen.colour = sheet;
  draw::rectangle(room->x, room->y, room->width, room->height);
  draw::pen = {};
  draw_layers(*room, false);
  draw_grid(*room, zoom);
  draw::pen.colour = edge;
  draw::outline(room->x - 2 * zoom, room->y - 2 * zoom, room->width + 4 * zoom, room->height + 4 * zoom, 2 * zoom);
}

void obj_editorforeground::draw() {
  if (const EditorRoom* room = get_current_room()) draw_layers(*room, true);
}

// ---- The line at the foot ----------------------------------------------------------------------

void obj_editor::say(std::string message, bool bad) {
  message_ = std::move(message);
  message_is_bad_ = bad;
  message_frames_ = 300;
}

static std::string keys_that_act(const obj_editor& editor) {
  const bool pad = editor.input_method >= 0;
  if (!current_level) return pad ? "PICK \"NEW\"" : "CLICK \"NEW\"";
  if (editor.editor_state == editor_states::resize_room) return "PULL THE ROOM'S HANDLES. PICK AN OBJECT TO GO ON";
  return concat(
      exists<obj_resizecomponent>() ? "CORNER: STRETCH  " : "",
      pad ? "A: PLACE, MOVE  X: DELETE  SHOULDERS: UNDO, REDO  TRIGGERS: ZOOM  RIGHT STICK: VIEW"
          : "LEFT: PLACE, MOVE  RIGHT: DELETE  WHEEL: ZOOM  WASD: VIEW  Z, Y: UNDO, REDO  F3: SAVE  F4: LOAD");
}

void obj_editor::draw_screen() {
  const double width = screensizer().actual_width, top = screensizer().actual_height - editor_foot;
  draw::pen.colour = {18, 22, 34};
  draw::rectangle(0, top, width, editor_foot);
  draw::pen.align_y = draw::Align::middle;
  const double middle = top + editor_foot / 2;
  if (message_frames_ > 0) {
    draw::pen.colour = message_is_bad_ ? Colour{255, 110, 100} : Colour{150, 235, 150};
    return draw::text(8, middle, cut_to(message_, width - 16));
  }
  draw::pen.colour = white;
  std::string where;
  if (const EditorRoom* room = get_current_room()) {
    const Point at = editor_get_world_pos();
    const bool unsaved = current_level->changed || !writes_.empty();
    where = concat(room->name, unsaved ? "*" : "", "  x", zoom, "  ", at.x, ",", at.y);
  }
  draw::text(8, middle, where);
  draw::pen.align_x = draw::Align::right;
  draw::text(width - 8, middle, cut_to(keys_that_act(*this), width - 32 - draw::text_width(where)));
}
