#pragma once

#include <memory>
#include <string_view>

struct sound_event;

// The behaviour of level music in layers: versions of one tune, of which one is heard. For any other event: nullptr.
std::shared_ptr<sound_event> make_layers(std::string_view name);
