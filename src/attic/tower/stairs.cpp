#include "engine/draw.h"
#include "frame/utilities.h"
#include "level/cycle/finds/pickup.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

// The stairs between two of the old floors. The player climbs them in the dark, and comes out in the next room.
struct obj_climbingupstairs : Instance {
  KIND(obj_climbingupstairs, Instance)
  FIELDS(targetRoom, targetDoor)
  enum Alarms { climb_ends };
  Room targetRoom;
  std::string targetDoor = "A";
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
DEFINE_KIND(obj_climbingupstairs)

static constexpr int climb_frames = 150, frames_a_step = 12;

void obj_climbingupstairs::create() {
  depth = -300;
  alarms[climb_ends] = climb_frames;
}

void obj_climbingupstairs::step() {
  if (!alarms[climb_ends].running()) return;  // the fade to the next room has begun
  if (auto* player = first<obj_player1>()) {
    player->state = states::actor;
    player->hsp = 0;
  }
  if (alarms[climb_ends].left() % frames_a_step == 0) sound_event_one_shot("event:/sfx/pep/step");
}

void obj_climbingupstairs::alarm(int) {
  auto* leader = first<obj_player1>();
  if (!leader) return;
  if (!room_has_file(targetRoom)) {
    trace(placed_name(*this), " leads to \"", targetRoom, "\", which is no room");
    set_free(*leader);
    return remove(*this);
  }
  aim_players(targetRoom, targetDoor);
  leader->state = states::door;
  leader->sprite = leader->spr_victory;  // without a door, a player comes out in this pose only
  begin_fade({x, y});
}

void obj_climbingupstairs::draw_screen() {
  constexpr int flight_size = 96;    // pixels: width and height of a flight of stairs
  constexpr int flights_beside = 6;  // on either side of the middle
  constexpr int pace = 4;            // pixels a frame
  draw::clear(black);
  const double frames_gone = climb_frames - alarms[climb_ends].left();
  const double middle_x = draw::width() / 2.0, middle_y = draw::height() / 2.0;
  const double slid = std::fmod(frames_gone * pace, flight_size);
  for (int flight = -flights_beside; flight <= flights_beside; ++flight) {
    const double along = flight * flight_size - slid;
    draw::sprite(spr_climbingupstairs, 0, middle_x + along, middle_y - 50 - along);
  }
  if (const auto* player = first<obj_player1>())  // the player walks in place, and the stairs slide past him
    draw::sprite(player->spr_move, frames_gone * 0.35, middle_x, middle_y - 10, {.effect = clothes_of(*player)});
}
