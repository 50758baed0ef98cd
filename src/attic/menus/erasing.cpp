/*
 * A yes-or-no question that, on a confirmed yes, drops the key settings and the demo tasks from
 * the options and saves them. Confirming and cancelling both release the menu and remove the
 * question.
 */
#include "attic/menus/demo_tasks.h"
#include "attic/menus/title.h"
#include "engine/draw.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/bindings.h"

DEFINE_KIND(obj_erasegame)

void obj_erasegame::step() {
  const MenuKeys keys = read_menu_keys();
  if (keys.left) optionselected = no;
  if (keys.right) optionselected = yes;
  if (!keys.confirm && !keys.cancel) return;
  if (keys.confirm && optionselected == yes) erase();
  release_menu();
  remove(*this);
}

// Without keys in the options, the player has the usual ones again.
void obj_erasegame::erase() {
  Ini& options = savesystem().ini_str_options;
  for (const char* section : {"Input", "InputConfig", "ControlsKeys", "ControlsKeys2", "ControllerButton"})
    options.erase(section);
  forget_demo_tasks(options);
  // Takes the options only after the key sections are erased, or the old keys would still be there
  // to read. Saving comes last, so that it includes the erased sections and the reset tasks.
  scr_initinput(options);
  gamesave_async_save_options();
}

void obj_erasegame::draw_screen() {
  draw::clear(black);
  const double middle = draw::width() / 2;
  draw::pen = {.font = global.bigfont.get(), .align_x = draw::Align::centre};
  draw::text(middle, 200, "ARE YOU SURE?");
  draw::pen.alpha = optionselected == no ? 1 : 0.5;
  draw::text(middle - 80, 300, "NO");
  draw::pen.alpha = optionselected == yes ? 1 : 0.5;
  draw::text(middle + 80, 300, "YES");
}
