#pragma once

// The start script of the hub's loading room, in which a game begins as soon as its slot is loaded.
void start_hub_loadingscreen();
