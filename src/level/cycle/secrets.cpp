/*
 * Defines the kinds of the secret-room objects, and tests for contact with either sort of portal.
 */
#include "level/cycle/secrets.h"

DEFINE_KIND(obj_secretmanager)
DEFINE_KIND(obj_secretportal)
DEFINE_KIND(obj_secretportalstart)
DEFINE_KIND(obj_ghostcollectibles)
DEFINE_KIND(obj_randomsecret)

bool on_secret_portal(const Instance& who) {
  return who.touching<obj_secretportal>() || who.touching<obj_secretportalstart>();
}
