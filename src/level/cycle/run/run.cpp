/*
 * Resets what a run leaves in `global` and in live objects, and tells whether the escape is on or
 * a change of room is under way. The clearing functions assign a fresh base struct to that part of
 * `global`, so a field added to the struct is reset without a change here. Forgetting a run drops
 * its level and checkpoint, but not its progress.
 */
#include "level/cycle/run/run.h"

#include "frame/upstairs.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/back_to_hub.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/passages/fade.h"
#include "level/objects/passages/titlecard.h"
#include "presentation/camera.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"

// Leaves `leveltosave` and `leveltorestart` as they are. The attempts start at 1, which counts
// this run.
void start_run() {
  upstairs.on_run_forgotten();  // the achievements count anew
  clear_progress();
  clear_setting();
  forget_checkpoint();
  global.newtoppin = {};
  global.levelcomplete = false;
  global.levelattempts = 1;

  // A combo from the hub would end behind the title card, and cost rank P.
  destroy_all<obj_comboend>();
  for (auto& camera : all<obj_camera>()) camera.comboend = false;

  forget_secret_rules();
}

// The secret world and the rush have no pillar: their clock stands for pizza time.
bool in_escape() {
  const auto* random_run = first<obj_randomsecret>();
  const bool runs_through_random_rooms = random_run && random_run->start;
  return global.panic || exists<obj_wartimer>() || runs_through_random_rooms;
}

bool leaving_room() {
  if (exists<obj_fadeout>() || exists<obj_titlecard>() || exists<obj_endlevelfade>()) return true;
  const auto* way_to_hub = first<obj_backtohub_fadeout>();
  // The fade to the hub blocks other changes only from the moment it darkens, not as soon as it
  // exists.
  return (way_to_hub && way_to_hub->darkens()) || requested_room();
}

void clear_progress() {
  static_cast<RunProgress&>(global) = {};
  static_cast<RunTally&>(global) = {};
  global.level_minutes = global.level_seconds = 0;
  for (auto& tv : all<obj_tv>()) tv.chunkmax = 0;  // the time of the whole escape
}

void clear_setting() { static_cast<RunSetting&>(global) = {}; }

void forget_run() {
  global.leveltorestart = {};
  global.leveltosave.clear();
  forget_checkpoint();
}

void forget_checkpoint() { static_cast<LapCheckpoint&>(global) = {}; }

static void end_parts(bool (*ends)(const PartOfRun&)) {
  // Walks over a copy of the list, so that removing an instance cannot disturb the loop.
  for (Instance* one : std::vector(Instance::kind.members)) {
    // PartOfRun is a second base beside Instance, so only a dynamic cast can get from one to the
    // other. It gives null for instances without that base.
    const auto* part = dynamic_cast<const PartOfRun*>(one);
    if (part && ends(*part)) remove(*one);
  }
}
void end_parts_of_run() { end_parts([](const PartOfRun&) { return true; }); }
void end_parts_of_level() { end_parts([](const PartOfRun& part) { return !part.goes_on(); }); }
