#include "frame/notifications.h"

#include "frame/utilities.h"
#include "global.h"

DEFINE_KIND(Listener)

static std::string in_words(const Told& told) {
  if (const auto* number = std::get_if<double>(&told)) return concat(*number);
  if (const auto* text = std::get_if<std::string>(&told)) return *text;
  if (const auto* room = std::get_if<Room>(&told)) return room->name();
  if (const auto* sprite = std::get_if<Sprite>(&told)) return (*sprite)->name;
  if (const auto* kind = std::get_if<const Kind*>(&told)) return (*kind)->name;
  return "#" + std::to_string(std::get<Id>(told).number());
}

void notification_push(Notice type, std::vector<Told> payload) {
  if (global.roomcheck) return;  // nobody plays while the room checker visits the rooms
  std::string words;
  for (const Told& told : payload) words += (words.empty() ? "" : ", ") + in_words(told);
  trace("Pushing notification: ", static_cast<int>(type), " [", words, "]");
  if (auto* listener = first<Listener>()) listener->notify_queue.push_back({type, std::move(payload)});
}
