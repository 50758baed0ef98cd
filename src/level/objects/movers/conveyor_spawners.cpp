/*
 * Drops things onto belts and takes them off again. The spawner goes through its `objectlist` in
 * turn, and the despawner removes what is in its box and of a listed kind. Both report a bad list
 * through the same check. The sparks are for show, and remove themselves.
 */
#include "level/objects/movers/conveyor_spawners.h"

#include "frame/utilities.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/movers/hands.h"
#include "level/objects/movers/launchers.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// A spark that flies off and trembles when something is dropped onto a belt.
struct obj_factorycreateeffect : Instance {
  KIND(obj_factorycreateeffect, Instance)
  void create() override;
  void step() override;

 private:
  double hsp = 0, vsp = 0;
  double shake = 0;  // pixels by which it trembles
};

DEFINE_KIND(obj_conveyorspawner)
DEFINE_KIND(obj_conveyordespawner)
DEFINE_KIND(obj_factorycreateeffect)

std::vector<Kind*> conveyor_riders() {
  return {&obj_dashpad::kind, &obj_fakesuperspring::kind, &obj_movingspike::kind, &obj_pinballlauncher::kind};
}

static std::string complaint_of(const std::vector<Kind*>& objectlist) {
  if (objectlist.empty()) return "has an empty objectlist";
  const bool has_gap = std::ranges::count(objectlist, nullptr) > 0;
  return has_gap ? "has a gap in its objectlist" : "";
}

obj_conveyorspawner::obj_conveyorspawner() {
  sprite = spr_conveyorspawner;
  depth = -1;
}
std::string obj_conveyorspawner::complaint() const { return complaint_of(objectlist); }

void obj_conveyorspawner::step() {
  if (!wait_out(delay, delaymax)) return;
  // The lines below rely on this: an empty list would mean a division by zero, and a gap a null
  // `Kind`.
  if (!complaint().empty()) return;  // it is in the log
  // Moves on before it picks, and wraps round: in a list of three, 2 is followed by 0.
  pos = (pos + 1) % objectlist.size();
  Instance& rider = make(*objectlist[pos], x, y - 32);
  if (auto* launcher = rider.as<Launcher>()) launcher->be_dropped(dir);
  for (int i = 0; i < 4; ++i) make<obj_factorycreateeffect>(rider.x, rider.y);
}

obj_conveyordespawner::obj_conveyordespawner() {
  sprite = spr_conveyordespawner;
  depth = -1;
}
std::string obj_conveyordespawner::complaint() const { return complaint_of(objectlist); }

void obj_conveyordespawner::step() {
  for (const Kind* kind : objectlist) {
    // Takes one rider of each listed kind a frame; a second one has to wait for the next. A gap is
    // passed over, and does not stop the rest.
    Instance* rider = kind ? first_in(box(), *kind, this) : nullptr;
    if (!rider) continue;
    create_particle(rider->x, rider->y, Puff::poof);
    remove(*rider);
  }
}

static double speed_of_spark() {
  const double speed = chance_of_looks.real(2, 6);
  return speed * chance_of_looks.one_of({-1, 1});
}

void obj_factorycreateeffect::create() {
  sprite = spr_factorycreateeffect;
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
  angle = chance_of_looks.real(0, 360);
  depth = -99;
  hsp = speed_of_spark();
  vsp = speed_of_spark();
}

void obj_factorycreateeffect::step() {
  x += hsp + shake;
  y += vsp + shake;
  hsp = Approach(hsp, 0, 0.25);
  vsp = Approach(vsp, 0, 0.25);
  shake = chance_of_looks.real(-1, 1);
  // A speed of 6 is used up after 24 frames. Only when both speeds are does the spark fade, in
  // about 20 frames from an `alpha` of 1.
  if (hsp == 0 && vsp == 0) alpha -= 0.05;
  if (alpha < 0) remove(*this);
}
