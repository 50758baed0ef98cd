// The tasks of the early edition KOVA 2019. A sign tells of each task, and a badge rises when it is done.

#include "attic/menus/demo_tasks.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/own_files.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/run/rank_screen.h"
#include "level/cycle/run/record.h"
#include "player/core/player.h"
#include "presentation/hud/television.h"
#include "sprites.h"

DEFINE_KIND(obj_cowboytask)
DEFINE_KIND(obj_KOVA2019achievementmarker)

static constexpr struct DemoTask {
  const char* key;  // in the options file, and after "task_" that of its text
  bool DemoTasks::*done;
  Sprite badge;
} task_rows[] = {
    {.key = "shotgunskorv", .done = &DemoTasks::KOVAshotgunskorv, .badge = bg_KOVAskorvshotgun},
    {.key = "dungeonbackup", .done = &DemoTasks::KOVAdungeonbackup, .badge = bg_KOVAdungeonbackup},
    {.key = "srank", .done = &DemoTasks::KOVAsrank, .badge = bg_KOVAsrank},
    {.key = "skorvsrank", .done = &DemoTasks::KOVAskorvsrank, .badge = bg_KOVAskorvsrank},
    {.key = "combo10", .done = &DemoTasks::KOVAcombo10, .badge = bg_KOVAcombo10},
    {.key = "secret", .done = &DemoTasks::KOVAsecret, .badge = bg_KOVAsecret},
    {.key = "knight", .done = &DemoTasks::KOVAknight, .badge = bg_KOVAknight},
    {.key = "toppin", .done = &DemoTasks::KOVAtoppin, .badge = bg_KOVAtoppin},
    {.key = "treasure", .done = &DemoTasks::KOVAtreasure, .badge = bg_KOVAtreasure},
};

static constexpr int ticked = 1;  // picture of a badge whose task is done

void forget_demo_tasks(Ini& options) {
  for (const DemoTask& task : task_rows) options.set("KOVA2019", task.key, "0");
  demo_tasks = {};
  for (auto& marker : all<obj_KOVA2019achievementmarker>()) marker.forget();
}

// ---- Signs -------------------------------------------------------------------------------------

static const DemoTask* task_with(Sprite badge) {
  const DemoTask* task = std::ranges::find(task_rows, badge, &DemoTask::badge);
  return task == std::end(task_rows) ? nullptr : task;
}

obj_cowboytask::obj_cowboytask() {
  sprite = bg_KOVAcombo10;
  frame_speed = 0;
  depth = 50;
}

void obj_cowboytask::room_start() {
  const DemoTask* task = task_with(sprite);
  const bool is_done = task && demo_tasks.*task->done;
  frame = is_done ? ticked : 0;
}

void obj_cowboytask::step() {
  constexpr int until_next_step = 2;  // frames. The text is shouted anew in each, as long as the player stands here
  if (const DemoTask* task = task_with(sprite); task && touching<obj_player1>())
    tv_shout(lang_get_value(concat("task_", task->key)), until_next_step);
}

// ---- The badge of a task that is done ----------------------------------------------------------

void obj_KOVA2019achievementmarker::create() {
  sprite = bg_KOVAcombo10;
  depth = -600;
  const Ini options = read_own_ini("saveData.ini").value_or(Ini());  // as it was last saved
  for (const DemoTask& task : task_rows) seen.*task.done = options.flag("KOVA2019", task.key);
}

// This task alone can be done in play: by rank S, or a better one, in the challenge.
static void judge_rank_of_challenge() {
  const bool is_ranked = global.skorvchallenge && exists<obj_rank>();
  if (is_ranked && rank_number(global.rank) >= rank_number("s")) demo_tasks.KOVAskorvsrank = true;
}

void obj_KOVA2019achievementmarker::step() {
  judge_rank_of_challenge();
  if (!alarms[hides].running()) show_next_badge();
  if (alarms[hides].running()) picy = std::max(picy - 10, shown_y);
}

void obj_KOVA2019achievementmarker::show_next_badge() {
  for (const DemoTask& task : task_rows) {
    const bool is_news = demo_tasks.*task.done && !(seen.*task.done);
    if (!is_news) continue;
    seen.*task.done = true;
    sprite = task.badge;
    alarms[hides] = 250;
    return;
  }
}

void obj_KOVA2019achievementmarker::alarm(int) { picy = hidden_y; }

void obj_KOVA2019achievementmarker::draw_screen() {
  if (picy == hidden_y) return;
  constexpr double left = 750;
  draw::sprite(sprite, ticked, left, picy);
  draw::sprite(bg_cowboytaskcomplete, 0, left, picy + 70);
}
