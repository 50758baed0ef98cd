#include "presentation/camera.h"

DEFINE_KIND(obj_camera)
