#pragma once

#include <memory>
#include <string_view>

struct sound_event;

// The behaviour of events whose rules no table can state. For any other event: nullptr.
std::shared_ptr<sound_event> make_special(std::string_view name);
