/*
 * Writes a notice to the debug log and queues it with the first `Listener`, unless the room
 * checker is at work.
 */
#include "frame/notifications.h"

#include "frame/utilities.h"
#include "global.h"

DEFINE_KIND(Listener)

// A value as the debug log shows it
struct ToldInWords {
  // `std::visit` compiles only if each type that `Told` can hold has a fitting overload here.
  std::string operator()(double number) const { return concat(number); }
  std::string operator()(const std::string& text) const { return text; }
  std::string operator()(Id instance) const { return "#" + std::to_string(instance.number()); }
  std::string operator()(Room room) const { return room.name(); }
  std::string operator()(Sprite sprite) const { return sprite->name; }
  std::string operator()(const Kind* kind) const { return kind->name; }
};

void notification_push(Notice type, std::vector<Told> payload) {
  if (global.roomcheck) return;  // nobody plays while the room checker visits the rooms
  std::string words;
  for (const Told& told : payload) words += (words.empty() ? "" : ", ") + std::visit(ToldInWords(), told);
  trace("Pushing notification: ", static_cast<int>(type), " [", words, "]");
  // The payload is moved away here, so the words for the log must be built before. Without a
  // listener the notice is logged and then dropped.
  if (auto* listener = first<Listener>()) listener->notify_queue.push_back({type, std::move(payload)});
}
