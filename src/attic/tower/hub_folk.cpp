// The people of the first hub: what each says, and what happens then. All that the player has done, heard or found is
// noted as a story, by a name: "beer" means that he has some. flags.cpp lists these names.

#include "attic/tower/hub.h"

#include "attic/story/scene_steps.h"
#include "attic/tower/characters.h"
#include "attic/tower/flags.h"
#include "enemies/framework/spawners.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/movers/platforms.h"
#include "level/objects/passages/doors.h"
#include "sprites.h"
#include "story/story_props.h"
#include "transformations/jetpack.h"

// A dialog of one line
static Dialog line(const char* text, std::function<void(Instance&)> callback = {}) {
  return {dialog_create(text, {}, std::move(callback))};
}

// The callback hangs on the third line only, so the first two change nothing. The purchase can be
// repeated: a later one marks the story again but makes no second spawner while the room has an
// obj_baddiespawner, wherever that one stands.
static void sell_bombs(obj_dialognpc& goblin) {
  const auto bring_bombs = [](Instance&) {
    constexpr Point store{864, 960};  // bombs appear here from now on
    mark_as_told("ruin2");
    if (!exists<obj_baddiespawner>()) make<obj_baddiespawner>(store.x, store.y).content = &obj_pizzagoblinbomb::kind;
  };
  do_dialog(goblin, {dialog_create("Welcome to the bomb store."),
                     dialog_create("Would you like to purchase the only item in stock?"),
                     dialog_create("There you go buddy", {}, bring_bombs)});
}

static void ask_for_burger(obj_dialognpc& anarchist) {
  // Without the burger he notes nothing and merely repeats his wish. With it, this line tells
  // "anarchist1".
  if (was_told("burger")) return do_dialog(anarchist, line("Meet me outside the factory wall", tells("anarchist1")));
  do_dialog(anarchist, line("I need a burger if you wanna blow up the factory wall"));
}

// The anarchist throws a bomb, and walks out through the hole in the wall.
static void blow_up_wall(obj_dialognpc& anarchist) {
  // The steps run after this function has returned, so they hold a Ref instead of the parameter,
  // and test it before each use because he may be gone by then.
  const Ref<obj_dialognpc> thrower = anarchist;
  const auto throw_bomb = [thrower](Runner&) {
    if (!thrower) return;
    auto& bomb = make<obj_pizzagoblinbomb>(thrower->x, thrower->y);
    bomb.light();
    bomb.movespeed = 7;
    bomb.vsp = -8;
  };
  // This looks for bombs of the kind in general, not for the one just thrown, so another bomb in
  // the room prolongs the wait. It has to come after throw_bomb, or it would be true at once.
  const auto bomb_is_gone = [](Runner&) { return !exists<obj_pizzagoblinbomb>(); };
  const auto walk_out = [thrower](Runner&) {
    // A missing thrower counts as having left. Returning false here would keep the scene from
    // reaching cutscene_set_player_normal, and the player would stay an actor.
    if (!thrower) return true;
    thrower->x += 8;
    if (thrower->x < room_width()) return false;
    remove(*thrower.get());
    return true;
  };
  // The end of a dialog frees the player, so each cutscene_waitfor_dialog is followed by
  // cutscene_set_player_actor, to hold him through the throw and the walk. The last step frees him
  // for good.
  do_dialog_cutscene({
      cutscene_do_dialog(line("Lets blow this thing then")),
      cutscene_waitfor_dialog(),
      cutscene_set_player_actor(),
      cutscene_wait(20),
      once(throw_bomb),
      until(bomb_is_gone),
      cutscene_wait(10),
      cutscene_do_dialog(line("Let's go fella", tells("anarchist2"))),
      cutscene_waitfor_dialog(),
      cutscene_set_player_actor(),
      until(walk_out),
      cutscene_set_player_normal(),
  });
}

static void lend_boat(obj_dialognpc& painter) {
  // Both things are needed, and either one alone gets the same refusal. This is tested before
  // "beachboat", which marks that the boat has already been lent.
  if (!was_told("bottle") || !was_told("paper"))
    return do_dialog(painter, line("Seems you don't have either a bottle or a piece of paper."));
  if (was_told("beachboat")) return do_dialog(painter, line("Beach\t boat"));
  do_dialog_cutscene({cutscene_do_dialog(line("Here you go")), cutscene_waitfor_dialog(), cutscene_set_player_actor(),
                      cutscene_set_object_pos(obj_actor::kind, boat_at_shore.x, boat_at_shore.y),
                      cutscene_do_dialog(line("Go ahead")), cutscene_waitfor_dialog(), cutscene_set_player_normal()});
  // Noted outside the steps, so it does not depend on the scene being played to its end. From then
  // on he only says the short line above.
  mark_as_told("beachboat");
}

static void want_hat_washed(obj_dialognpc& gunslinger) {
  // A washed hat alone is not enough: with "hat3" but no "hat1" he still asks first, which tells
  // "hat1", and the next talk gives the jetpack.
  const bool was_asked_for = was_told("hat1"), is_washed = was_told("hat3");
  if (!was_asked_for || !is_washed) return do_dialog(gunslinger, line("wash my darn hat", tells("hat1")));
  const auto leave_jetpack = [](Runner&) {
    constexpr Point beside_him{498, 952};
    // Talking again does not pile up jetpacks, but brings a new one once the room has none.
    if (!exists<obj_noisejetpack>()) make<obj_noisejetpack>(beside_him.x, beside_him.y);
  };
  do_dialog_cutscene({cutscene_do_dialog(line("there you go, a jetpack")), once(leave_jetpack)});
}

// The conditions form a chain, and the first one missing picks the line. With "kidsparty",
// "mrstick1" and "mrstick2" told but not "mrstick3", he says again that the robot is busted, even
// if the gasoline is there.
static void wait_for_robot(obj_dialognpc& soldier) {
  if (!was_told("kidsparty")) return do_dialog(soldier, line("Don't have anything to do"));
  // The player hears of the seller, talks to him, and beats him.
  const bool seller_is_beaten = was_told("mrstick1") && was_told("mrstick2") && was_told("mrstick3");
  if (!seller_is_beaten) return do_dialog(soldier, line("The robot is busted", tells("mrstick1")));
  if (!was_told("gasoline")) return do_dialog(soldier, line("The robot has no gasoline"));
  const auto start_robot = [](Instance&) {
    mark_as_told("ghostsoldier");
    // This reaches only the mechs that are in the room when the callback runs; what lasts is the
    // story "ghostsoldier".
    for (auto& mech : all<obj_pizzamech>()) mech.poweredon = true;
  };
  do_dialog(soldier, line("Go right ahead", start_robot));
}

static void accept_fight(obj_dialognpc& seller) { do_dialog(seller, line("alright lets fight", tells("mrstick2"))); }

static void ask_for_fee(obj_dialognpc& slug) {
  // The paid fee is tested first because "beer" stays told after paying; the other way round he
  // would go on about the beer. "exitfee" is also what lifts the bar in hub_scenes.cpp.
  if (was_told("exitfee")) return do_dialog(slug, line("Your exit fee is paid, go right ahead!"));
  if (was_told("beer")) return do_dialog(slug, line("Is that beer I see? Go right ahead", tells("exitfee")));
  do_dialog(slug, line("The exit fee is a bajillion dollars, sorry"));
}

// This talk tells only "noise1". The way through the café opens with "noise2", which is not set
// here.
static void want_fight(obj_dialognpc& prankster) {
  if (was_told("noise2")) return do_dialog(prankster, line("you fought the noise"));
  do_dialog(prankster, line("fight the noise", tells("noise1")));
}

static void open_machine(obj_dialognpc& alien) {
  const auto unlock_doors = [](Instance&) {
    // Only the first talk unlocks. Later ones leave the doors as they are, even if one has been
    // locked since.
    if (was_told("superpinball")) return;
    mark_as_told("superpinball");
    for (auto& door : all<obj_door>()) door.locked = false;
  };
  do_dialog(alien, line("Go ahead!", unlock_doors));
}

// Each talk with the gnome swaps the gates to and fro.
static void swap_gates(obj_dialognpc& gnome) {
  const auto swap = [](Instance&) {
    // The new state is the opposite of the noted one: not told gives true, told gives false. This
    // story can be taken back, so its value is written directly instead of through mark_as_told,
    // and the global and the save must change together.
    const bool swapped = !was_told("chateauswap");
    global.chateauswap = swapped;
    savesystem().ini_str.set("cutscene", "chateauswap", swapped);
  };
  do_dialog(gnome, line("Abracadabra", swap));
}

// The tables of the hub only say where a person stands and how he looks, so that is how he is found.
void choose_dialog(obj_dialognpc& person) {
  // Neither room nor picture is enough alone: two of these people share the café, and
  // spr_canongoblin_walk appears in two rooms. The match needs the person to still wear the sprite
  // from the tables when this is called.
  static constexpr struct {
    const char* room;
    Sprite looks;
    void (*talks)(obj_dialognpc&);
  } people[] = {
      {"hub_medievallobby", spr_pizzagoblin_idle, sell_bombs},
      {"hub_island", spr_dizirozad_idle, lend_boat},
      {"hub_vantrellcomplex", spr_mrstick_idle, accept_fight},
      {"hub_warpath", spr_soldier_walk, wait_for_robot},
      {"hub_pizzaland", spr_canongoblin_walk, ask_for_burger},
      {"hub_superpinball", spr_ufogrounded_walk, open_machine},
      {"hub_pizzalandexit", spr_pizzaslug_idle, ask_for_fee},
      {"hub_radovevacafe", spr_playerV_idle, want_hat_washed},
      {"hub_radovevacafe", spr_playerN_idle, want_fight},
      {"hub_industrialcomplex", spr_canongoblin_walk, blow_up_wall},
      {"hub_grandpizzardtowerinterior", spr_gnome4_idle, swap_gates},
  };
  // The loop does not stop at a match, so if two rows had the same room and picture, the later
  // would win. A person without a row keeps the dialog_func he had.
  for (const auto& one : people)
    if (current_room() == one.room && person.sprite == one.looks) person.dialog_func = one.talks;
}
