#pragma once
// Levels on the disk, beside the saves: a JSON text for each room, "levels/Default/rooms/Room 0.json", closed by a zero
// byte. These files may come from anybody. Nothing that stands in one ever becomes part of a path.

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "devtools/editor/level.h"
#include "engine/files.h"

std::string room_text(const EditorRoom& room);

// Makes a room and its objects, which are asleep. Throws a std::runtime_error for a faulty text or a broken limit.
std::unique_ptr<EditorRoom> read_room(std::string_view text, std::size_t number);

files::Path rooms_folder(const EditorLevel& level);
files::Path room_path(const EditorLevel& level, std::size_t number);
std::vector<files::Path> room_files(const EditorLevel& level);  // by number, then those without one by name
std::vector<files::Path> foreign_files(const EditorLevel& level);  // those of them that belong to none of its rooms
