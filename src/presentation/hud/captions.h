#pragma once
// Captions that films and the rooms of achievements draw themselves.

// Darkens what is behind a caption, so that it can be read.
void shade_caption(double middle, double top, double width, double height, double alpha);
