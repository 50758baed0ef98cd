#include "level/objects/blocks/secrets.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/partners.h"
#include "sprites.h"

DEFINE_KIND(obj_secrettile)
DEFINE_KIND(obj_hiddenobject)
DEFINE_KIND(obj_hiddenobjecttrigger)

// ---- Covers ------------------------------------------------------------------------------------

obj_secrettile::obj_secrettile() {
  sprite = spr_secrettile;
  depth = -6;
}

void obj_secrettile::create() {
  shut_depth_ = depth;  // as the room has set it
  // These two layers, made by the terrain, also cover the edges around the hollow.
  for (auto laid_out : {cover_stones, cover_rims}) take_tiles(laid_out, box().grown(cell));
  for (const char* painted : {"Tiles_Secret1", "Tiles_Secret2", "Tiles_Secret3"}) take_tiles(painted, box());
  if (layers_.empty()) remove(*this);
}

void obj_secrettile::take_tiles(std::string_view layer_name, const Box& area) {
  Layer* from = layer_named(layer_name);
  if (!from) return;
  const int left = std::max(area.left, 0) / cell, top = std::max(area.top, 0) / cell;
  Layer& taken = layers_.emplace_back();
  taken.tileset = from->tileset;
  taken.x = left * cell;
  taken.y = top * cell;
  taken.columns = std::max(area.right / cell - left + 1, 1);
  taken.rows = std::max(area.bottom / cell - top + 1, 1);
  for (int row = top; row < top + taken.rows; ++row)
    for (int column = left; column < left + taken.columns; ++column) {
      taken.tiles.push_back(from->tile(column, row));
      from->set_tile(column, row, 0);
    }
}

void obj_secrettile::open() {
  if (active) return;
  active = true;
  if (!alarms[fades].running()) alarms[fades] = 1;
  for (Point side : {Point{-1, 0}, {1, 0}, {0, -1}, {0, 1}})
    for (auto& next : all_touching<obj_secrettile>(x + side.x, y + side.y)) next.open();
}

// Fades the cover. Runs in every frame until the cover is shut again. This is no `step`, so that all the covers that
// are shut cost no time.
void obj_secrettile::alarm(int) {
  const auto* player = first<obj_player1>();
  if (!player || !player->touching<obj_secrettile>()) active = false;
  alpha = Approach(alpha, active ? 0 : 1, 0.05);
  if (active || alpha < 1) alarms[fades] = 1;
}

// An open cover comes no further to the front than right before the player. Over an enemy, it also hides the enemy.
void obj_secrettile::choose_depth() {
  constexpr double before_player = -8, before_enemies = -30;
  depth = active ? std::max(shut_depth_, before_player) : shut_depth_;
  if (touching<obj_baddie>()) depth = std::min(depth, before_enemies);
}

void obj_secrettile::draw() {
  if (outside_view(cell)) return;
  choose_depth();
  for (Layer& taken : layers_) {
    taken.alpha = alpha;
    draw::layer(taken);
  }
  // The cover reaches a cell beyond the hollow, and would hide the edges of a wall that is open.
  for (const auto& edge : all_in<obj_cutoff>(box().grown(cell)))
    if (edge.visible)
      draw::sprite(edge.sprite, edge.frame, edge.x, edge.y, {edge.scale_x, edge.scale_y, edge.angle, edge.tint, alpha});
}

// ---- Hidden enemies and toppings ---------------------------------------------------------------

obj_hiddenobject::obj_hiddenobject() {
  sprite = spr_hiddenobject;
  visible = false;
}
std::string obj_hiddenobject::complaint() const { return missing_partner<obj_hiddenobjecttrigger>(trigger); }

static bool can_be_hidden(Instance& thing) {
  if (const auto* enemy = thing.as<obj_baddie>()) return !enemy->escape;  // pizza time brings those with `escape`
  return thing.is<obj_collect>() || thing.is<obj_bigcollect>();
}

// Puts its contents to sleep here and not in `create`: sleepers get no room start, in which used-up ones disappear and
// elites get their extra hit point.
void obj_hiddenobject::room_start() {
  activated = global.saveroom.holds(id());
  if (activated || !has_partner<obj_hiddenobjecttrigger>(trigger)) return;
  for (auto& thing : all_touching<Instance>()) {
    if (!can_be_hidden(thing)) continue;
    if (auto* enemy = thing.as<obj_baddie>()) enemy->boundbox = false;  // it makes a new contact box when it wakes
    deactivatedlist.push_back(thing);
    put_to_sleep(thing);
  }
}

void obj_hiddenobject::reveal() {
  activated = true;
  // Empties `deactivatedlist`: at the end of a pause, everything on that list is put to sleep again.
  std::swap(shown_, deactivatedlist);
  for (const AnyRef& held : shown_)
    if (held.exists()) wake(*held.get());
  fade_in();
}

// Runs in every frame until the contents are fully visible.
void obj_hiddenobject::fade_in() {
  for (const AnyRef& held : shown_)
    if (held.exists()) held.get()->alpha = fade;
  if (fade == 1) return shown_.clear();
  fade = Approach(fade, 1, 0.025);
  alarms[fades_in] = 1;
}

void obj_hiddenobject::room_end() {
  if (activated) global.saveroom.add(id());
}

obj_hiddenobjecttrigger::obj_hiddenobjecttrigger() {
  sprite = spr_hiddenobjecttrigger;
  visible = false;
}
std::string obj_hiddenobjecttrigger::complaint() const { return missing_partner<obj_hiddenobject>(trigger); }

void obj_hiddenobjecttrigger::touch(obj_player&) {
  bool revealed = false;
  for (auto& area : all<obj_hiddenobject>()) {
    if (area.trigger != trigger || area.activated) continue;
    area.reveal();
    revealed = true;
  }
  if (revealed) sound_event_one_shot("event:/sfx/misc/collectgiantpizza");
}
