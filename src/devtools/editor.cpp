/*
 * Defines the kind par_camera_editor, whose struct holds only a width and height.
 */
#include "devtools/editor.h"

DEFINE_KIND(par_camera_editor)
