// The pages of the options, their entries, and where each setting is kept.
#include "engine/app.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/screen.h"
#include "frame/utilities.h"
#include "global.h"
#include "input/bindings.h"
#include "input/touch.h"
#include "menus/options/keyconfig.h"
#include "menus/options/mods.h"
#include "menus/options/options.h"
#include "menus/options/screen_question.h"
#include "menus/options/touch_editor.h"
#include "menus/title.h"
#include "presentation/hud/tips.h"
#include "sound/volumes.h"
#include "sprites.h"

// ---- What pages share --------------------------------------------------------------------------

static void add_link(obj_option& screen, menu_record& page, const char* name, int to) {
  // The entry keeps a reference to the screen, so it must not outlive it. The tree is stored in
  // the screen's own `menus`.
  add_option_press(page, name, [&screen, to] { screen.menu_goto(to); });
}

// Labels start at the margin and values end at the same distance from the right edge. Rows are
// `row_height` apart, so the third entry stands 80 pixels below the first.
constexpr double margin = 150, row_height = 40;  // pixels, on all pages but the top one

// A page whose first entry leads back. That entry also calls `leave`.
static menu_record new_page(obj_option& screen, int id, int back, void (*leave)() = nullptr) {
  menu_record page = create_menu_fixed(id, menu_record::columns, margin, row_height, back);
  // This entry has to be added first, because `menu_goto` chooses row 0 of the page it opens. The
  // back key never calls `leave`; therefore `go_back` ignores that key on the two pages that pass
  // one, mods and touch.
  add_option_press(page, "option_back", [&screen, back, leave] {
    screen.menu_goto(back);
    if (leave) leave();
  });
  return page;
}

// A toggle for this setting. `apply` is called after each change.
static void add_toggle(menu_record& page, const char* name, auto& setting, std::function<void()> apply = {}) {
  // The entry refers to the setting itself, which must live as long as the tree, while `apply` is
  // copied. The new value is written before `apply` runs, because `apply` may read it, as the one
  // in `add_stored_toggle` does.
  menu_option& toggle = add_option_toggle(page, name, [&setting, apply](int on) {
    setting = on;
    if (apply) apply();
  });
  // Anything but 0 counts as on. The entry's value is a copy, so a setting that other code changes
  // is shown only after the tree is built again.
  toggle.value = setting != 0;
}

// Notes a setting in the options text.
static void store(const char* key, const auto& setting) { savesystem().ini_str_options.set("Option", key, setting); }

// `key` is kept as a bare pointer and must outlive the entry, which the string literals of the
// callers do.
static void add_stored_toggle(menu_record& page, const char* name, const char* key, bool& setting,
                              std::function<void()> apply = {}) {
  add_toggle(page, name, setting, [key, &setting, apply] {
    store(key, setting);
    if (apply) apply();
  });
}

// The value of a slide, from 0 to 100, that shows this share of the whole
static int place_on_slide(double share) { return std::clamp(pixel(share * 100), 0, 100); }

// Runs again whenever the tree is rebuilt, so the icons must be cleared before they are added
// anew.
static menu_record top_page(obj_option& screen) {
  menu_record page = create_menu_fixed(pages::top, menu_record::centred, /*xpad=*/0, /*ypad=*/48);
  screen.pause_icons.clear();  // those of an earlier tree
  // Adds an entry and its icon together, because `draw_centred` asks for the icon by the entry's
  // row. An entry without an icon would give the rows after it the wrong pictures.
  const auto add = [&](const char* name, int to, int icon, Point offset = {}) {
    add_link(screen, page, name, to);
    screen.scr_pauseicon_add(spr_pause_icons, icon, offset.x, offset.y);
  };
  add("option_audio", pages::audio, /*icon=*/4);
  add("option_video", pages::video, /*icon=*/5);
  add("option_game", pages::game, /*icon=*/6);
  add("option_controls", pages::controls, /*icon=*/7, /*offset=*/{8, 8});
  add("option_mobile", pages::extras, /*icon=*/9);  // "EXTRAS"
  return page;
}

// ---- Sound, picture, game ----------------------------------------------------------------------

static menu_record audio_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::audio, pages::top);
  const auto add_volume = [&page](const char* name, double& volume, const char* sound) {
    // `set` only writes the volume: a slide at 35 makes it 0.35, and `place_on_slide` turns that
    // back into 35. `set_audio_config` gets no value, so it relies on the volume having been
    // written.
    const auto set = [&volume](int value) { volume = value / 100.0; };
    menu_option& slide = add_option_slide(page, name, set, [](int) { set_audio_config(); }, sound);
    slide.value = place_on_slide(volume);
  };
  add_volume("option_master", global.option_master_volume, "event:/sfx/ui/slidersfxmaster");
  add_volume("option_music", global.option_music_volume, "event:/sfx/ui/slidermusic");
  add_volume("option_sfx", global.option_sfx_volume, "event:/sfx/ui/slidersfx");
  add_stored_toggle(page, "option_unfocus", "unfocus_mute", global.option_unfocus_mute);
  return page;
}

static void add_resolutions(menu_record& page) {
  std::vector<option_choice> choices;
  // The length of the list before the push becomes the choice's value: 0 for the first size, 1 for
  // the second. The stored number is thus a place in the list for the present aspect ratio, not a
  // size.
  for (const app::Size& size : screen_resolutions(screensizer().aspect_ratio))
    choices.push_back(create_option_value(concat(size.width, "X", size.height), std::ssize(choices),
                                          /*localization=*/false));
  menu_option& resolutions = add_option_multiple(page, "option_resolution", choices, [](int index) {
    global.option_resolution = index;
    store("resolution", index);
    screen_apply_size();
  });
  // The stored place may lie beyond a shorter list: with four sizes, 6 is shown as 3. Only the
  // entry is limited; the setting keeps its number until the player picks another size.
  resolutions.value = std::clamp<int>(global.option_resolution, 0, std::ssize(choices) - 1);
}

static menu_record video_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::video, pages::top);
  // On a phone the window page is still built, but no entry leads to it. The same goes for the
  // keyboard page, which `controls_page` links.
  if (!app::on_phone()) {
    add_link(screen, page, "option_window_mode", pages::window);
    add_resolutions(page);
  }
  add_stored_toggle(page, "option_vsync", "vsync", global.option_vsync, screen_apply_vsync);
  add_stored_toggle(page, "option_texfilter", "texfilter", global.option_texfilter, [] { screensizer().dirty = true; });
  add_stored_toggle(page, "option_hud", "hud", global.option_hud);
  return page;
}

static menu_record window_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::window, pages::video);
  const auto add_mode = [&page](const char* name, int mode) {
    // `mode` is copied, because the parameter of `add_mode` is gone by the time the player presses
    // the entry.
    add_option_press(page, name, [mode] {
      screen_option_apply_fullscreen(mode);
      screen_apply_size_delayed();
    });
  };
  add_mode("option_windowed", windowmodes::WINDOW);
  add_mode("option_fullscreen", windowmodes::FULLSCREEN);
  add_mode("option_borderless", windowmodes::BORDERLESS);
  return page;
}

static void add_languages(menu_record& page) {
  std::vector<std::string> codes;
  std::vector<option_choice> choices;
  // Stays 0 if the language in use is not in the map. The first language is then shown, but the
  // setting does not change until the player picks one.
  int in_use = 0;
  for (const auto& [code, texts] : global.lang_map) {
    const int place = std::ssize(codes);
    const auto name = texts.find("display_name");
    if (code == global.option_lang) in_use = place;
    // A language without a "display_name" is listed by its code in capitals. Codes and choices
    // grow in step, so a choice's value is also the place of its code.
    choices.push_back(create_option_value(name == texts.end() ? in_capitals(code) : name->second, place,
                                          /*localization=*/false));
    codes.push_back(code);
  }
  // The callback needs its own copy of `codes`, because the local list ends with this function.
  menu_option& languages = add_option_multiple(page, "option_lang", choices, [codes](int place) {
    global.lang = global.option_lang = codes[place];
    store("lang", global.lang);
  });
  languages.value = in_use;
}

static menu_record game_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::game, pages::top);
  add_stored_toggle(page, "option_vibration", "vibration", global.option_vibration);
  add_stored_toggle(page, "option_screenshake", "screenshake", global.option_screenshake);
  add_languages(page);
  add_stored_toggle(page, "option_timer", "timer", global.option_timer);
  const std::vector<option_choice> timers{{"option_timer_level", 0}, {"option_timer_save", 1}};
  menu_option& timer = add_option_multiple(page, "option_timer_type", timers, [](int type) {
    global.option_timer_type = type;
    store("timer_type", type);
  });
  // The place in `timers` equals the choice's own value here. Any type other than 1 is shown as
  // the first choice.
  timer.value = global.option_timer_type == 1;
  add_stored_toggle(page, "option_timer_speedrun", "speedrun_timer", global.option_speedrun_timer);
  return page;
}

// ---- Controls ----------------------------------------------------------------------------------

static void reset_controls() {
  Ini& options = savesystem().ini_str_options;
  options.erase("Input");
  // `obj_keyconfig::restore_defaults` erases only "Input"; this reset takes "InputConfig" as well.
  // Both must be gone before `scr_initinput` gets the text, or the old settings would still be in
  // it.
  options.erase("InputConfig");
  scr_initinput(options);
  show_tip_over_options(lang_get_value("option_controls_resetted"));
}

static menu_record controls_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::controls, pages::top);
  if (!app::on_phone()) add_link(screen, page, "option_keyboard", pages::keyboard);
  add_link(screen, page, "option_controller", pages::controller);
  add_option_press(page, "option_reset_config", [&screen] {
    reset_controls();
    // The entries hold copies of values that the reset has changed. `refresh` only sets an alarm,
    // which matters here: replacing the tree at once would destroy this callback while it runs.
    screen.refresh();
  });
  return page;
}

// An entry that opens the screen for the keys, or for the buttons of the pad.
static void add_bindings(menu_record& page, bool for_pad) {
  add_option_press(page, "option_controller_binds", [for_pad] {
    // A new key screen has `controller` false, so it must be told here when it is to assign the
    // pad's buttons.
    if (auto* screen = instance_create_unique<obj_keyconfig>(0, 0)) screen->controller = for_pad;
  });
}

static menu_record keyboard_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::keyboard, pages::controls);
  add_bindings(page, /*for_pad=*/false);
  // Nothing is stored under "Option" by this entry itself; each change is handed to
  // `set_controller_config` once the setting has its new value.
  add_toggle(page, "option_keyboard_superjump", global.keyboard_superjump, set_controller_config);
  add_toggle(page, "option_keyboard_groundpound", global.keyboard_groundpound, set_controller_config);
  return page;
}

static menu_record controller_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::controller, pages::controls);
  add_bindings(page, /*for_pad=*/true);
  add_link(screen, page, "option_deadzone_title", pages::deadzones);
  add_toggle(page, "option_controller_superjump", global.gamepad_superjump, set_controller_config);
  add_toggle(page, "option_controller_groundpound", global.gamepad_groundpound, set_controller_config);
  return page;
}

static menu_record deadzones_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::deadzones, pages::controller);
  const auto add_zone = [&page](const char* name, double& zone, int most) {
    // Capturing `zone` by reference reaches the global setting itself, so the callback stays valid
    // after `add_zone` returns. `name` and `most` are copied.
    menu_option& slide = add_option_slide(page, name, [name, &zone, most](int value) {
      // The slide can still be pushed to 100, but the zone stops at `most`: with 90, a value of 95
      // gives 0.9. When the tree is next built, the slide stands at 90.
      zone = std::min(value, most) / 100.0;
      trace(name, ": ", zone);
      set_controller_config();
    });
    slide.value = place_on_slide(zone);
  };
  add_zone("option_deadzone", global.input_controller_deadzone, 90);  // at 100 a stick would do nothing at all
  add_zone("option_deadzone_h", global.input_controller_deadzone_horizontal, 90);
  add_zone("option_deadzone_v", global.input_controller_deadzone_vertical, 90);
  add_zone("option_deadzone_press", global.input_controller_deadzone_press, 90);
  add_zone("option_deadzone_superjump", global.gamepad_deadzone_superjump, 100);
  add_zone("option_deadzone_crouch", global.gamepad_deadzone_crouch, 100);
  return page;
}

// ---- Extras ------------------------------------------------------------------------------------

static menu_record extras_page(obj_option& screen) {
  menu_record page = new_page(screen, pages::extras, pages::top);
  add_link(screen, page, "option_touch", pages::touch);
  add_link(screen, page, "option_mods", pages::mods);
  add_link(screen, page, "option_credits", pages::credits);
  // The address comes from a language file, which anybody may have written: open only web pages.
  if (const std::string address = lang_get_value("community_address"); address.starts_with("https://"))
    add_option_press(page, "option_community", [address] { app::open_in_browser(address); });
  return page;
}

static menu_record mods_page(obj_option& screen) {
  // The toggles change only `global`; `savemods` writes the file when the page is left.
  // `obj_option::step` checks for a restart by the page with which the frame began, so a restart
  // comes a frame later at the earliest, after the file is written.
  menu_record page = new_page(screen, pages::mods, pages::extras, savemods);
  add_toggle(page, "option_cindermoor", global.cindermoor);
  add_toggle(page, "option_toppingals", global.toppingals);
  add_toggle(page, "option_characterselect", global.characterselect);
  add_toggle(page, "option_loseredup", global.kestrune);     // the elevators
  // This setting is an int: the toggle writes 0 or 1 to it, and any number but 0 is shown as on.
  add_toggle(page, "option_widescreen", global.screenmode);  // "mods.ini" keeps it, too
  add_toggle(page, "option_halloween", global.forcehalloween);
  add_toggle(page, "option_optimized", global.optimizedbg);
  return page;
}

static menu_record touch_page(obj_option& screen) {
  // The entries below keep references to fields of this object, so it must live as long as they
  // do. Building the tree makes one if there is none.
  obj_touch& touch = exists<obj_touch>() ? *first<obj_touch>() : make<obj_touch>();
  // Looks the object up instead of capturing `touch`, because `new_page` takes a plain function
  // pointer and only a lambda without captures converts to one.
  const auto save = [] { first<obj_touch>()->goback = true; };
  menu_record page = new_page(screen, pages::touch, pages::extras, save);
  add_option_press(page, "option_reset", [&screen, &touch] {
    // This is only a request, which the touch controls carry out later. The delay in `refresh`
    // lets the new entries read the values after the reset.
    touch.reset = true;
    create_transformation_tip(lang_get_value("touch_reset"), "touch.ini");
    screen.refresh();
  });
  add_option_press(page, "option_positions", [] { instance_create_unique<obj_toucheditor>(0, 0); });
  // `skinselect` counts pictures, not skins, so one press moves on by all the pictures of a skin.
  add_option_press(page, "option_skin", [&touch] { touch.skinselect += obj_touch::pictures_a_skin; });
  add_toggle(page, "option_debug", touch.debugbutton);
  add_toggle(page, "option_shiftlock", touch.shiftlock);
  // At the left end of the slide the setting is `least`. It grows by 1 over `steps_to_one` of the slide's 100 steps.
  const auto add_measure = [&page](const char* name, double& setting, double least, double steps_to_one) {
    // With `least` 3 and 85 steps to one, a value of 0 gives 3, 85 gives 4, and 100 gives about
    // 4.18.
    const auto set = [&setting, least, steps_to_one](int value) { setting = least + value / steps_to_one; };
    menu_option& slide = add_option_slide(page, name, set, {}, "event:/sfx/ui/slidermusic");
    // The reverse of `set`: a size of 4 gives (4 - 3) * 85 / 100 = 0.85, which `place_on_slide`
    // turns into 85. A setting below `least` stands at 0.
    slide.value = place_on_slide((setting - least) * steps_to_one / 100);
  };
  add_measure("option_size", touch.button_scale, 3, 85);
  add_measure("option_sizejoy", touch.joy_scale, 3.04, 85);
  add_measure("option_blend", touch.blending, 0, 100);
  return page;
}

// The credits scroll over this page. Its only entry has no text; the select key leaves by it.
static menu_record credits_page(obj_option& screen) {
  menu_record page = create_menu_fixed(pages::credits, menu_record::columns, margin, row_height);
  // The page needs an entry although none is seen, because `obj_option::step` reads the chosen
  // entry without asking whether the page has any.
  add_link(screen, page, "option_blank", pages::extras);
  return page;
}

// Callbacks that are stored in an entry must not refer to the local `page` of their builder, which
// is gone once the page has been returned.
std::vector<menu_record> build_options_tree(obj_option& screen) {
  std::vector<menu_record> tree;
  // The top page must come first: a new screen starts at place 0, and `menu_goto` falls back to it
  // for an unknown id. The others are found by their ids, so their order is free.
  for (auto build : {top_page, audio_page, video_page, window_page, game_page, controls_page, keyboard_page,
                     controller_page, deadzones_page, extras_page, mods_page, touch_page, credits_page})
    tree.push_back(build(screen));
  return tree;
}
