/*
 * Gives the tower's people their looks and habits from one table, with a row for each kind.
 * `create` copies the row's sprite, mask, depth and speed, and `room_start` destroys a tenant who
 * is away. After that, `step` and `draw` look the row up again for turning, the near sprite and
 * the colours. A kind that overrides one of these methods loses that part of its row unless it
 * calls the base method, as `obj_zurazi::create` does.
 */
#include "level/cycle/hub/tower_people.h"

#include "engine/draw.h"
#include "frame/holidays.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/money.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(Tenant)
DEFINE_KIND(obj_dizirozadvengeful)
DEFINE_KIND(obj_vigilanteunsure)
DEFINE_KIND(obj_noisevengeful)
DEFINE_KIND(obj_skorvtower)
DEFINE_KIND(obj_halloweennpc)

// ---- The table of people -----------------------------------------------------------------------

static bool at_halloween() { return is_holiday(holidays::halloween); }
static bool way_up_is_open(int floor) { return savesystem().ini_str.flag(section_of_floor(floor), "door"); }
// The rider and his rat are well again by "forest", where the player rides.
static bool pair_has_healed() { return way_up_is_open(3) || savesystem().ini_str.number("Highscore", "forest") > 0; }

// Everybody who lives in the tower. Some move by scripts of their own: see rider_and_rat.cpp, side_room_people.cpp and
// tailor.cpp.
static constexpr struct Tenancy {
  const Kind* kind = nullptr;
  Sprite sprite{}, mask{};
  double depth = 0, frame_speed = 0.2;
  bool away_in_pizza_time = false, away_at_halloween = false;
  // Asked at each room start and not when the table is built, so it answers from the save as it is
  // then. Null means that there is no such reason.
  bool (*is_gone)() = nullptr;  // is away for another reason
  bool dresses_alike = false;   // in colours that match the player's clothes
  bool turns = false;           // towards the player
  // If this is empty, `step` leaves the sprite alone, which lets the ghost that `obj_zurazi` makes
  // keep a picture of its own.
  Sprite near_sprite{};         // shown while the player is nearer than `near` pixels
  double near = 0;
} tenancies[] = {
    {.kind = &obj_gusbrickchase::kind, .sprite = spr_brickchase, .mask = spr_player_mask, .depth = -4,
     .frame_speed = 0.35, .away_in_pizza_time = true, .is_gone = [] { return way_up_is_open(1); },
     .dresses_alike = true},
    {.kind = &obj_gusbrickfightball::kind, .sprite = spr_gusbrickfightball, .away_in_pizza_time = true,
     .is_gone = [] { return way_up_is_open(2); }, .dresses_alike = true},
    {.kind = &obj_gusbrickhurt::kind, .sprite = spr_gusbrickhurt, .away_in_pizza_time = true,
     .is_gone = pair_has_healed, .dresses_alike = true},
    {.kind = &obj_gusbrickhub::kind, .sprite = spr_gusbrickscared, .away_in_pizza_time = true,
     .away_at_halloween = true, .dresses_alike = true},
    {.kind = &obj_vavevar_kidsparty::kind, .sprite = spr_vavevar_kidsparty, .depth = 210, .frame_speed = 0.1,
     .dresses_alike = true},
    {.kind = &obj_dizirozadvengeful::kind, .sprite = spr_dizirozadvengeful, .away_in_pizza_time = true,
     .away_at_halloween = true, .turns = true},
    {.kind = &obj_vigilanteunsure::kind, .sprite = spr_vigilanteunsure, .mask = spr_player_mask,
     .away_in_pizza_time = true, .away_at_halloween = true, .near_sprite = spr_vigilanteunsure2, .near = 100},
    {.kind = &obj_noisevengeful::kind, .sprite = spr_noisevengeful2, .mask = spr_player_mask,
     .away_in_pizza_time = true, .away_at_halloween = true, .near_sprite = spr_noisevengeful1, .near = 250},
    {.kind = &obj_skorvtower::kind, .sprite = spr_skorvtower, .frame_speed = 0.1, .turns = true},
    {.kind = &obj_halloweennpc::kind, .sprite = spr_halloweennpc, .depth = 50, .frame_speed = 0.1,
     .away_in_pizza_time = true, .is_gone = [] { return !at_halloween(); }, .turns = true},
    {.kind = &obj_zurazi::kind, .sprite = spr_zurazi, .frame_speed = 0.1},
    {.kind = &obj_radovevacafe::kind, .sprite = spr_radoveva1, .depth = 50, .frame_speed = 0.1,
     .near_sprite = spr_radoveva2, .near = 250},
    {.kind = &obj_noisewashingmachinetower::kind, .sprite = spr_noisewashingmachinetower, .mask = spr_player_mask,
     .away_in_pizza_time = true},
    {.kind = &obj_meatballtower::kind, .sprite = spr_meatball_roll, .mask = spr_meatball_roll, .frame_speed = 0.35},
    {.kind = &obj_cheesedragontower::kind, .sprite = spr_cheesedragontower, .depth = 51, .frame_speed = 0.35},
    {.kind = &obj_mrdizade::kind, .sprite = spr_mrdizade_idle, .depth = 50},
};

// ---- A tenant ----------------------------------------------------------------------------------

void Tenant::create() {
  const Tenancy& row = own_row(*this, tenancies);
  sprite = row.sprite;
  mask = row.mask;
  depth = row.depth;
  frame_speed = row.frame_speed;
}

void Tenant::room_start() {
  const Tenancy& row = own_row(*this, tenancies);
  // One reason is enough. `obj_halloweennpc` turns the holiday round through `is_gone`, and pizza
  // time still sends him away. `Tenant` does not ask again before the next room start, so somebody
  // already here stays when pizza time begins.
  const bool is_away = (row.away_in_pizza_time && global.panic) || (row.away_at_halloween && at_halloween()) ||
                       (row.is_gone && row.is_gone());
  if (is_away) destroy(*this);
}

void Tenant::step() {
  const Tenancy& row = own_row(*this, tenancies);
  const auto* player = first<obj_player1>();
  if (!player) return;
  // Within 30 pixels he keeps the side he has, so he does not flip to and fro with the player
  // right in front of him. At `x` 500, a player at 480 changes nothing, and one at 460 turns him
  // to -1.
  if (row.turns && std::abs(player->x - x) > 30) scale_x = player->x < x ? -1 : 1;
  // Written anew in each step, so the usual sprite comes back by itself. With `near` at 100, a
  // distance of 99 shows the near sprite and 100 the usual one.
  if (row.near_sprite) sprite = box_distance(*this, *player) < row.near ? row.near_sprite : row.sprite;
}

void Tenant::draw() {
  draw::Look look{.scale_x = scale_x, .scale_y = scale_y, .angle = angle, .tint = tint, .alpha = alpha};
  const auto* player = first<obj_player1>();
  // Looked up at each drawing, so the colours follow a change of the player's clothes. Without a
  // player the sprite is drawn in its own.
  if (player && own_row(*this, tenancies).dresses_alike)
    look.effect = clothes(spr_vavevar_palette, player->paletteselect, global.palettetexture);
  draw::sprite(in_his_looks(sprite), frame, x, y, look);
}
