// What can be typed into the debug console. The list at the end is in the order of its suggestions.
#include <charconv>
#include <optional>

#include "devtools/console.h"
#include "devtools/roomcheck.h"
#include "engine/app.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/toppins.h"
#include "level/cycle/hub/money.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "player/core/hardmode.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/hud/television.h"
#include "presentation/hud/widgets.h"
#include "presentation/scenery/backgrounds.h"
#include "sprites.h"

// ---- Words -------------------------------------------------------------------------------------

static std::string word(const Words& words, std::size_t place) {
  // A missing word becomes an empty one, which get_bool and get_number_string turn into "no
  // value". That is how commands can ask for a word without first counting them.
  return place < words.size() ? words[place] : "";
}

// The number that the digits of a word form together, negative after a "-". Everything else in the word is skipped, a
// decimal point, too: `camera_zoom 0.5` zooms to 5.
static std::optional<double> get_number_string(std::string_view text) {
  std::string digits;
  // "-1.5" leaves the digits 15 and so gives -15; "5-3" gives 53, since a minus counts at the very
  // start alone.
  for (char letter : text)
    if (letter >= '0' && letter <= '9') digits += letter;
  double number = 0;
  const auto [end, fault] = std::from_chars(digits.data(), digits.data() + digits.size(), number);
  // from_chars fails when there are no digits at all, and also when there are so many that the
  // number doesn't fit a double.
  if (fault != std::errc()) return {};
  return text.starts_with('-') ? -number : number;
}

// The number that a word is as a whole: "0.5" is a half, and "5x" is none. For commands that report a faulty number.
static std::optional<double> strict_number(std::string_view text) {
  double number = 0;
  const auto [end, fault] = std::from_chars(text.data(), text.data() + text.size(), number);
  // from_chars stops quietly at the first character it can't use, so the end has to be compared to
  // refuse "5x". It also accepts "inf" and "nan", which isfinite keeps out.
  if (fault != std::errc() || end != text.data() + text.size() || !std::isfinite(number)) return {};
  return number;
}

// Takes "true", "false" or a number, where anything but 0 is true: "2" is true and "0" is false. A
// word without digits, like "on", gives no value, and the callers then leave things as they are.
static std::optional<bool> get_bool(std::string_view text) {
  if (text == "true" || text == "false") return text == "true";
  const auto number = get_number_string(text);
  return number ? std::optional(*number != 0) : std::nullopt;
}

// Sets the flag to the given word. Without a word, flips it.
static void toggle(bool& flag, const Words& words) {
  // A word that can't be read falls back to the flag's present value, so a typing mistake changes
  // nothing.
  flag = words.empty() ? !flag : get_bool(words[0]).value_or(flag);
}

// ---- What shows --------------------------------------------------------------------------------

static void showhud(obj_debugcontroller&, const Words& words) {
  const auto shown = get_bool(word(words, 0));
  if (!shown) return;
  // The global flag is set along with the objects that exist now, as the loop below can't reach
  // any that are made later.
  global.showhud = *shown;
  for (const Kind* part : {&obj_tv::kind, &obj_camera::kind, &obj_roomname::kind, &obj_pigtotal::kind})
    for (Instance& one : all(*part)) {
      one.visible = *shown;
      trace(part->name, " visible: ", *shown);
    }
}

static void showcollisions(obj_debugcontroller& console, const Words& words) {
  if (const auto shown = get_bool(word(words, 0))) console.show_collisions(*shown);
}

static void zoom(obj_debugcontroller&, const Words& words) {
  const auto zoom = get_number_string(word(words, 0));
  // The second word is handed on as an optional, which is empty if no speed was typed.
  if (zoom && exists<obj_camera>()) camera_zoom(*zoom, get_number_string(word(words, 1)));
}

static void lockcam(obj_debugcontroller&, const Words&) {
  if (auto* camera = first<obj_camera>()) camera->lock = !camera->lock;
}

static void hidetiles(obj_debugcontroller&, const Words& words) {
  toggle(global.hidetiles, words);
  // The flag says hidden and the function wants shown, hence the negation. The toggle has to come
  // first, so that the new value is applied.
  show_tiles(!global.hidetiles);
}

// ---- Ways to other rooms -----------------------------------------------------------------------

static void player_room(obj_debugcontroller& console, const Words& words) {
  // Both the room and the door are needed; with fewer words nothing happens. Whether the room has
  // a file is checked in send_player.
  if (words.size() >= 2 && !words[0].empty()) console.send_player(room_named(words[0]), words[1]);
}

static void check_rooms(obj_debugcontroller&, const Words&) {
  app::leave([] { instance_create_unique<obj_roomcheck>(0, 0); });  // the level editor first asks about unsaved changes
}

// Goes to a practice room as the prankster, with the collision boxes shown.
static void practise_in(obj_debugcontroller& console, const char* room) {
  // These go through DoCommand, so they appear in the log like typed lines. The alarm set at the
  // end runs let_play 20 frames later, which gives the first player the normal state and makes him
  // visible.
  console.DoCommand("showcollisions 1");
  console.DoCommand(concat("player_room ", room, " A"));
  console.DoCommand("switch_char");
  constexpr int until_the_room_is_there = 20;  // frames
  console.alarms[obj_debugcontroller::frees_player] = until_the_room_is_there;
}

// ---- The player and his run --------------------------------------------------------------------

// `switch_char` makes the players the prankster, and does not switch back.
static void play_prankster(obj_debugcontroller&, const Words&) {
  for (auto& player : all<obj_player>()) {
    player.character = "N";
    player.scr_characterspr();
  }
  // Called once, after all players have changed character.
  scr_changetoppings();
}

static void player_set_state(obj_debugcontroller&, const Words& words) {
  static constexpr struct {
    std::string_view name;  // as it is typed
    int state;
    // A pointer to a member, because every player has a set of poses of his own: the same row can
    // show a different sprite for each player.
    Sprite Poses::*pose;  // nullptr: the pose of a rider on his rat
  } state_map[] = {
      {"states.normal", states::normal, &Poses::spr_idle},
      {"states.cheesepep", states::cheesepep, &Poses::spr_cheesepepidle},
      {"states.knightpep", states::knightpep, &Poses::spr_knightpepidle},
      {"states.firemouth", states::firemouth, &Poses::spr_firemouth},
      {"states.ratmount", states::ratmount, nullptr},
  };
  for (const auto& row : state_map) {
    // The name has to be typed with its prefix, as in `player_set_state states.knightpep`. A name
    // that isn't in the table matches no row, and nothing is changed or logged.
    if (word(words, 0) != row.name) continue;
    for (auto& player : all<obj_player>()) {
      // Players for whom check_player_coop returns false keep their state and sprite.
      if (!check_player_coop(player)) continue;
      player.state = row.state;
      player.show(row.pose ? player.*row.pose : spr_player_ratmountidle);
    }
  }
}

static void noclip(obj_debugcontroller&, const Words&) {
  // This sets the state and doesn't toggle it, so typing the command again won't end it.
  if (auto* player = first<obj_player1>()) player->state = states::debugstate;
}

static void alltoppins(obj_debugcontroller&, const Words&) {
  struct {
    Kind& kind;
    // A reference, so that setting it in the loop below writes to the global flag itself.
    bool& follows;
  } const toppins[] = {
      {obj_pizzakincheese::kind, global.cheesefollow},
      {obj_pizzakintomato::kind, global.tomatofollow},
      {obj_pizzakinsausage::kind, global.sausagefollow},
      {obj_pizzakinpineapple::kind, global.pineapplefollow},
      {obj_pizzakinshroom::kind, global.shroomfollow},
  };
  const auto* player = first<obj_player1>();
  if (!player) return;
  for (const auto& toppin : toppins) {
    // Only missing toppins are made, so repeating the command doesn't double them. The follow flag
    // is set either way, for those that were already there too.
    if (count(toppin.kind) == 0) make(toppin.kind, player->x, player->y);
    toppin.follows = true;
  }
}

static void set_combo(obj_debugcontroller&, const Words& words) {
  if (words.empty()) return;
  const auto combo = strict_number(words[0]);
  const auto time = words.size() > 1 ? strict_number(words[1]) : full_combotime;
  // Both words are checked before anything is written, so a fault in the second one leaves the
  // combo alone as well. A missing time isn't a fault: it means a full one.
  if (!combo || !time) return TextList_Add(LogKind::error, "Not a number");
  // Converting a double that is too large for an int is undefined, so the value is first limited
  // to a billion either way: 5000000000 becomes 1000000000. The cast then drops the fraction, and
  // 2.7 becomes 2.
  global.combo = static_cast<int>(std::clamp(*combo, -1e9, 1e9));
  global.combotime = *time;
  for (auto& player : all<obj_player>()) player.supercharge = 10;  // enough for a super taunt
}

// Each call flips the panic, and the word sets the time and not the direction. Without digits in
// the word it is 4000 twelfths of a second, about 333 seconds.
static void panic(obj_debugcontroller&, const Words& words) {
  constexpr double usual_time = 4000;  // twelfths of a second
  constexpr int second = 60;           // frames
  global.panic = !global.panic;
  global.fill = get_number_string(word(words, 0)).value_or(usual_time);
  // The television gets the same number as its maximum, so the two have to be set together.
  if (auto* tv = first<obj_tv>()) tv->chunkmax = global.fill;
  // The camera's clock is started when panic goes on; its alarm comes for the first time after 60
  // frames.
  if (auto* camera = first<obj_camera>(); camera && global.panic) camera->alarms[obj_camera::clock] = second;
}

static void hardmode(obj_debugcontroller&, const Words& words) {
  const auto on = get_bool(word(words, 0));
  if (!on) return;
  global.hardmode = *on;
  // Runs the controller's room_start at once, so that it meets the new setting without a change of
  // room.
  if (auto* controller = first<obj_hardmode>()) controller->room_start();
}

static void destroyice(obj_debugcontroller&, const Words&) {
  destroy_all<obj_iceblock>();
  destroy_all<obj_iceblockslope>();
}

// ---- The save ----------------------------------------------------------------------------------

static void unlock_toppins(obj_debugcontroller&, const Words& words) {
  const std::string level = word(words, 0);
  if (level.empty()) return;
  // The parameter is an unsigned char because isalnum is undefined for negative values, which a
  // plain char can have for letters outside ASCII.
  const auto is_of_name = [](unsigned char letter) { return std::isalnum(letter) || letter == '_'; };
  if (!std::ranges::all_of(level, is_of_name)) return TextList_Add(LogKind::error, "Not the name of a level");
  // The toppin's number is appended to the level's name: `unlock_toppins entrance` sets the keys
  // entrance1 to entrance5 in the section "Toppin". The save is started once, after all five are
  // in.
  for (int toppin = 1; toppin <= 5; ++toppin) savesystem().ini_str.set("Toppin", concat(level, toppin), 1);
  gamesave_async_save();
}

static void unlock_boss_key(obj_debugcontroller&, const Words& words) {
  if (words.empty()) return;
  const auto world = strict_number(words[0]);
  // Checks that the word is a number, but not that there is such a world: any finite number gets a
  // section in the save.
  if (!world) return TextList_Add(LogKind::error, "Not a number");
  savesystem().ini_str.set(concat("w", *world, "radav"), "bosskey", 1);
  gamesave_async_save();
}

// ---- The list ----------------------------------------------------------------------------------

// The suggestions show the words that a command takes, and its description. Some commands have neither.
static constexpr DebugCommand commands[] = {
    {"destroyice", "", "", destroyice},
    {"showhud", "<bool>", "Shows the HUD", showhud},
    {"showcollisions", "<bool>", "Shows the collisions", showcollisions},
    {"player_room", "<targetRoom> <targetDoor>", "Go to given room", player_room},
    {"camera_zoom", "<targetzoom> <spd>", "Zoom", zoom},
    {"hardmode", "<bool>", "Toggles hardmode", hardmode},
    {"player_set_state", "<states.state>", "Changes the player state", player_set_state},
    {"panic", "<fill>", "Toggles pizza time", panic},
    {"alltoppins", "", "Adds all the toppins", alltoppins},
    {"giveheat", "", "Gives heat", [](auto&, auto&) { global.style += 100; }},
    {"roomcheck", "", "", check_rooms},
    {"switch_char", "", "Switches character", play_prankster},
    {"othertest", "", "", [](auto& console, auto&) { practise_in(console, "rm_testing4"); }},
    {"gateswitchmax", "", "", [](auto&, auto&) { global.gateswitch = global.gateswitchmax; }},
    {"set_combo", "<combo> <combotime:optional>", "Set the combo", set_combo},
    {"givekey", "", "", [](auto&, auto&) { global.key_inv = true; }},
    {"loadtest", "", "", [](auto& console, auto&) { practise_in(console, "rm_testing"); }},
    {"noclip", "", "", noclip},
    {"throwarc", "<bool>", "", [](auto&, auto& words) { toggle(global.throwarc, words); }},
    {"hidetiles", "<bool>", "", hidetiles},
    {"lockcam", "", "", lockcam},
    {"bossinv", "", "", [](auto&, auto&) { global.boss_invincible = !global.boss_invincible; }},
    {"unlock_toppins", "<level_name_ini>", "Unlocks the toppins of the given level", unlock_toppins},
    {"unlock_boss_key", "<number>", "Unlocks the boss key of the given world (1, 2, 3, 4)", unlock_boss_key},
    {"show_debug_overlay", "", "Toggles debug overlay",
     [](auto& console, auto&) { console.showoverlay = !console.showoverlay; }},
    {"editor", "", "", [](auto& console, auto&) { console.send_player(room_named("editor_room"), "A"); }},
};
// The table is static, so the span, and pointers to its rows such as FindCommand returns, stay
// valid as long as the program runs.
std::span<const DebugCommand> all_debug_commands() { return commands; }
