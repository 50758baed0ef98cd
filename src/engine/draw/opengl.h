#pragma once
// What device.cpp and device_pages.cpp share, the two files that call OpenGL to draw.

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
void bind_other_frame(unsigned frame);  // binds a framebuffer that belongs to no Texture

void open_pages();
void bind_pages();

}  // namespace draw::device
