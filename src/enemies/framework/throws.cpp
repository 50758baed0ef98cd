/*
 * Answers how an enemy of a given kind throws, from a constant table that pairs a kind's name with
 * a frame, a sprite and a waiting time. The lookup changes no state, so it can be asked at any
 * time and in any order.
 */
#include "enemies/framework/throws.h"

#include "sprites.h"

struct ThrowRow {
  std::string_view kind;
  Throw how;
};
// A name must match the kind's own exactly. A misspelt one raises no error: its enemy just gets
// the empty `Throw`.
static constexpr ThrowRow throws[] = {
    {"obj_pizzagoblin", {11, spr_pizzagoblin_throw, 200}},
    {"obj_canongoblin", {13, spr_canongoblin_throw, 200}},
    {"obj_noisegoblin", {18, spr_noisegoblin_throw, 200}},
    {"obj_cheeserobot", {6, spr_cheeserobot_throw, 200}},
    {"obj_spitcheese", {2, spr_spitcheese_throw, 100}},
    {"obj_bazookabaddie", {7, spr_bazookabaddie_throw, 400}},
    {"obj_trash", {2, spr_invtrash_throw, 100}},
    {"obj_invtrash", {2, spr_invtrash_throw, 100}},
    {"obj_robot", {2, spr_robot_attack, 150}},
    {"obj_kentukykenny", {8, spr_kentukykenny_throw, 200}},
    {"obj_kentukylenny", {8, spr_kentukykenny_throw, 200}},
    {"obj_pizzard", {6, spr_pizzard_throw, 100}},
    {"obj_pepgoblin", {3, spr_pepgoblin_kick, 200}},
    {"obj_pepbat", {8, spr_pepbat_throw, 200}},
    {"obj_swedishmonkey", {15, spr_swedishmonkey_throw, 200}},
    {"obj_rancher", {10, spr_rancher_throw, 100}},
    {"obj_pickle", {2, spr_pickle_attack, 200}},
    {"obj_tank", {6, spr_tank_shoot, 100}},
    {"obj_thug_blue", {9, spr_shrimp_throw, 60}},
    {"obj_thug_green", {9, spr_shrimp_throw, 60}},
    {"obj_thug_red", {9, spr_shrimp_throw, 60}},
    {"obj_smokingpizzaslice", {13, spr_pizzaslug_walk, 10}},
    {"obj_miniufo", {3, spr_ufolive_throw, 100}},
    {"obj_kentukybomber", {7, spr_kentukybomber_throw, 100}},
    {"obj_miniufo_grounded", {11, spr_ufogrounded_throw, 100}},
    {"obj_farmerbaddie2", {13, spr_farmerbaddie2_throw, 100}},
    {"obj_farmerbaddie3", {13, spr_farmerbaddie3_throw, 100}},
};

// Searches from the top and returns the first match: `obj_trash` gives frame 2,
// `spr_invtrash_throw` and 100. A kind derived from a listed one needs a row under its own name.
Throw throw_of(const Kind& kind) {
  for (const ThrowRow& row : throws)
    if (row.kind == kind.name) return row.how;
  return {};
}
