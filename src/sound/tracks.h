#pragma once

#include <memory>
#include <string_view>

struct sound_event;

// Level music in several versions; nothing for any other event.
std::shared_ptr<sound_event> make_layers(std::string_view name);
