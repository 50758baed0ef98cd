#pragma once
// Notifications of what happens in play, for the achievements. Each has a notice, which says what has happened, and
// values, which say where, to whom or how often.
//
//   notification_push(Notice::taunted);
//   notification_push(Notice::combo_ended, {global.combo});

#include <deque>
#include <string>
#include <variant>
#include <vector>

#include "engine/room.h"

// The comments list the values that come with a notice, or name their list in `told_at`. A notice without a comment
// comes with the room. The debug log calls each notice by its number, so the numbers stay.
enum class Notice {
  slam_began = 0,
  slam_ended = 1,
  enemy_died = 2,                // told_at::EnemyDied
  watched_enemy_gone = 3,        // told_at::WatchedEnemyGone
  enemy_parried = 4,             // told_at::EnemyParried
  level_ranked = 5,              // told_at::LevelRanked
  duva_block_broken = 6,
  player_hurt = 7,               // told_at::PlayerHurt
  fell_out_of_room = 8,          // told_at::PlayerHurt
  beer_broken = 9,               // room, the bottle, its kind
  timed_gate_pressed = 10,       // room, the button, its time
  cards_turned = 11,             // room, their type, how many, their worth
  killed_by_own_shot = 12,       // told_at::KilledByOwnShot
  treasure_guy_dug_up = 13,      // told_at::TreasureGuyDugUp
  counted_block_broken = 14,     // its kind, or `dead_pillar`
  custom_trigger = 15,
  ball_struck = 16,              // the striker's kind
  ball_killed = 17,              // room, the enemy's kind
  ball_holed = 18,               // the picture of the hole's result
  rat_ball_made = 19,
  pillar_broken = 20,
  rat_ball_killed = 21,          // room, the enemy's kind
  pig_posed = 22,                // room, the pig
  pizza_boy_killed = 23,
  cheese_flung = 24,             // room, the cheese, the player
  priest_blessed = 25,           // told_at::PriestBlessed
  secret_entered = 26,           // room, the secret's room
  secret_left = 27,
  bird_freed = 28,
  monster_destroyed = 29,        // its kind
  monsters_alerted = 30,         // room, the kind that rang
  jump_scare = 31,
  knight_bumped = 32,            // nothing
  cheese_block_crumbled = 33,
  rat_blown_up_by_enemy = 34,
  tumbling_rat_broken = 35,
  rat_block_broken = 36,
  burnt_by_sauce = 37,
  kicked_by_cow = 38,
  grave_surfed = 39,
  caught_by_ghost = 40,
  priest_met_ghost = 41,         // the ghost's timer, room
  super_jump_ended = 42,         // its frames, room
  shotgun_fired = 43,
  shotgun_blast_ended = 44,
  block_broken = 45,
  shell_exploded = 46,
  war_clock_stopped = 47,        // minutes and seconds left
  totem_danced_for = 48,
  boss_beaten = 49,
  combo_ended = 50,              // its count
  achievement_unlocked = 51,     // its name
  crouched_in_dirt = 52,
  first_ending = 53,
  taunted = 54,
  all_treasures_shown = 55,      // nothing
  sword_drawn = 56,
  tailor_paid = 57,
  pumpkin_touched = 58,          // the save's pumpkins
  pumpkin_door_entered = 59,
  pumpkin_run_began = 60,
  pumpkin_run_left = 61,
};

// The places of the values that come with some notices. Of all others, rules ask for the first value only.
namespace told_at {
enum EnemyDied { room_of_death, enemy_that_died, kind_that_died };
enum WatchedEnemyGone { kind_watched, room_of_watched_enemy };
enum EnemyParried { enemy_parried, kind_parried, room_of_parry };
enum LevelRanked { key_of_level, secrets_of_level, minutes_of_level, seconds_of_level };
enum PlayerHurt { player_hurt, state_before, kind_that_hurt };  // `fell_out_of_room` lacks the kind
enum KilledByOwnShot { room_of_shot, kind_shot, enemy_shot, kind_of_shot };
enum TreasureGuyDugUp { room_of_digging, kind_dug_up, enemy_dug_up };
enum PriestBlessed { room_of_blessing, priest_who_blessed, state_when_blessed };
}  // namespace told_at

// One value that comes with a notice: a number, a room, an instance by its identity. Values of different types are
// never equal, so no kind passes for a number.
struct Told : std::variant<double, std::string, Id, Room, Sprite, const Kind*> {
  using variant::variant;
  Told(int number) : variant(static_cast<double>(number)) {}
  Told(const Instance& instance) : variant(instance.id()) {}
  Told(const Kind& kind) : variant(&kind) {}
};
struct notification {
  Notice type{};
  std::vector<Told> payload;  // the values, in the order that stands at the notice

  bool has_at(std::size_t place, const Told& value) const { return place < payload.size() && payload[place] == value; }
  // 0 or none if the value at that place has another type: `news.value_at<Room>(0)`
  template <class T>
  T value_at(std::size_t place) const {
    const T* value = place < payload.size() ? std::get_if<T>(&payload[place]) : nullptr;
    return value ? *value : T{};
  }
};

// Comes with `counted_block_broken` in place of a kind, for a dead pillar of any kind. It may be any number, as no
// number equals a kind.
inline constexpr int dead_pillar = 64;

// Tells of a notice, by default with the room. It is lost while the listener is frozen.
void notification_push(Notice type, std::vector<Told> payload = {current_room()});

// Receives the notifications. A kind that derives from it empties the queue in its step.
struct Listener : Instance {
  KIND(Listener, Instance)
  std::deque<notification> notify_queue;
};
