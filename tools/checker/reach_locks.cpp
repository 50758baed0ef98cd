// The locks that a player can open on his way.

#include <algorithm>

#include "tools/checker/locks.h"
#include "tools/checker/reach.h"

void Reach::start_at(const Places& start, const Names& open) {
  start_ = start;
  std::vector<const Spot*> locks = spots(Instance::kind);
  std::erase_if(locks, [](const Spot* spot) { return !lock_of(*spot->kind); });
  for (const Spot* lock : locks) set_shut(*lock, !open.contains(lock->name));
  // Behind an opened lock may lie what opens the next, so the player searches again until he has opened no more.
  for (bool has_opened = true; has_opened;) {
    find_breath();
    has_opened = open_some(locks);
  }
}

// Opens all locks of the list that the player can open by now, and takes them off it. Returns whether there were any.
bool Reach::open_some(std::vector<const Spot*>& locks) {
  auto stays_shut = [&](const Spot* lock) { return !can_open(*lock); };
  const auto opened = std::partition(locks.begin(), locks.end(), stays_shut);
  if (opened == locks.end()) return false;
  for (auto lock = opened; lock != locks.end(); ++lock) set_shut(**lock, false);
  locks.erase(opened, locks.end());
  return true;
}

// Makes the lock's cells walls, or as open as the ground lets them be. A lock that covers less than a quarter of a cell
// leaves it open.
void Reach::set_shut(const Spot& lock, bool shut) {
  const std::size_t room = room_of(lock.room);
  Survey& survey = rooms_[room];
  for (int number : survey.numbers_in(survey.cells_under(lock.box.grown(-cell / 4))))
    survey.cells[number].wall = shut || unlocked_cells_[first_place_[room] + number].wall;
}

bool Reach::can_open(const Spot& spot) const {
  const Lock& lock = *lock_of(*spot.kind);
  auto opens_it = [&](const Spot& other) {
    const bool in_time = !lock.for_a_while || other.room == spot.room;
    auto gives = [&](const Kind* giver) { return other.gives(*giver); };
    return in_time && std::ranges::any_of(lock.givers, gives) && reaches(other);
  };
  return std::ranges::any_of(rooms_, [&](const Survey& room) { return std::ranges::any_of(room.spots, opens_it); });
}

Reach::Names Reach::opened_locks() const {
  Names names;
  for (const Spot* spot : spots(Instance::kind)) {
    const Lock* lock = lock_of(*spot->kind);
    if (lock && !lock->for_a_while && reaches(*spot) && can_open(*spot)) names.insert(spot->name);
  }
  return names;
}
