#include "attic/menus/demo_tasks.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "player/core/player.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_cowboytask)
DEFINE_KIND(obj_KOVA2019achievementmarker)

static constexpr struct DemoTask {
  const char* key;  // in the file, and of its text
  bool MenuGlobals::*done;
  Sprite badge;
} demo_tasks[] = {
    {"shotgunskorv", &Global::KOVAshotgunskorv, bg_KOVAskorvshotgun},
    {"dungeonbackup", &Global::KOVAdungeonbackup, bg_KOVAdungeonbackup},
    {"srank", &Global::KOVAsrank, bg_KOVAsrank},
    {"skorvsrank", &Global::KOVAskorvsrank, bg_KOVAskorvsrank},
    {"combo10", &Global::KOVAcombo10, bg_KOVAcombo10},
    {"secret", &Global::KOVAsecret, bg_KOVAsecret},
    {"knight", &Global::KOVAknight, bg_KOVAknight},
    {"toppin", &Global::KOVAtoppin, bg_KOVAtoppin},
    {"treasure", &Global::KOVAtreasure, bg_KOVAtreasure},
};

void forget_demo_tasks(Ini& options) {
  options.erase("KOVA2019");
  for (const DemoTask& task : demo_tasks) {
    options.set("KOVA2019", task.key, "0");
    global.*task.done = false;
  }
  for (auto& marker : all<obj_KOVA2019achievementmarker>()) marker.forget();
}

// ---- Signs -------------------------------------------------------------------------------------

static const DemoTask* task_with(Sprite badge) {
  const DemoTask* task = std::ranges::find(demo_tasks, badge, &DemoTask::badge);
  return task == std::end(demo_tasks) ? nullptr : task;
}

obj_cowboytask::obj_cowboytask() {
  sprite = bg_KOVAcombo10;
  frame_speed = 0;
  depth = 50;
}

void obj_cowboytask::room_start() {
  if (const DemoTask* task = task_with(sprite)) acheivements = global.*task->done;
}

void obj_cowboytask::step() {
  frame = acheivements;
  if (const DemoTask* task = task_with(sprite); task && touching<obj_player1>())
    tv_shout(lang_get_value(concat("task_", task->key)), 2);
}

// ---- The marker --------------------------------------------------------------------------------

void obj_KOVA2019achievementmarker::create() {
  sprite = bg_KOVAcombo10;
  depth = -600;
  const Ini options = read_own_ini("saveData.ini").value_or(Ini());
  for (std::size_t i = 0; i < shown_.size(); ++i) shown_[i] = options.flag("KOVA2019", demo_tasks[i].key);
}

void obj_KOVA2019achievementmarker::step() {
  for (std::size_t i = 0; i < shown_.size() && picy == hidden_y && !up; ++i) {
    if (shown_[i] || !(global.*demo_tasks[i].done)) continue;
    up = shown_[i] = true;
    sprite = demo_tasks[i].badge;
    alarms[0] = 250;
  }
  if (picy == 300) up = false;
  if (up) picy -= 10;
}

void obj_KOVA2019achievementmarker::draw_screen() {
  if (picy == hidden_y) return;
  draw::sprite(sprite, 1, 750, picy);
  draw::sprite(bg_cowboytaskcomplete, 0, 750, picy + 70);
}
