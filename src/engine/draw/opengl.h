#pragma once
// What device.cpp, batch.cpp and device_pages.cpp share, which draw with OpenGL.

#include <epoxy/gl.h>

#include "engine/draw/device.h"

namespace draw::device {

bool has_context();  // OpenGL can be called, also while the device is closed

inline void bind(unsigned kind, unsigned texture, int unit) {
  glActiveTexture(GL_TEXTURE0 + unit);
  glBindTexture(kind, texture);
}
inline void make_nearest(unsigned kind) {  // the texture that is bound: its pixels stay sharp
  glTexParameteri(kind, GL_TEXTURE_MIN_FILTER, GL_NEAREST);
  glTexParameteri(kind, GL_TEXTURE_MAG_FILTER, GL_NEAREST);
  glTexParameteri(kind, GL_TEXTURE_WRAP_S, GL_CLAMP_TO_EDGE);
  glTexParameteri(kind, GL_TEXTURE_WRAP_T, GL_CLAMP_TO_EDGE);
}
void draw_into(Texture& texture);                   // OpenGL draws there from now on; a new one is made first
void bind_other_framebuffer(unsigned framebuffer);  // one that belongs to no Texture

void open_batch();
void drop_batch();  // without drawing it
bool batch_reads(const Texture& picture);
void open_pages();  // makes room for the colours of all pages: see `Page` in device.h
void bind_pages();  // lets the next quads be filled from them

}  // namespace draw::device
