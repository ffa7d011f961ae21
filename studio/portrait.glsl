// A bust in clay. The names in capitals come from faces.ts.

#define EYE vec3(0.0, 0.1, 7.2)
#define AIM vec3(0.0, 0.0, 0.0)
#define LENS 4.9
#define APERTURE 0.0
#define CARE 0.8
#define LAMP vec3(-4.0, 4.5, 5.0)
#define LAMPLIGHT vec3(46.0, 42.0, 38.0)
#define EXPOSURE 1.0
#define TRUE_COLORS
#define ROOM

const int SKIN_ = 1, HAIR_ = 2, EYES_ = 3, WALL_ = 4, CLOTH_ = 5, FRAME_ = 6, SHINE_ = 7, EXTRA_ = 8;

vec3 room(vec3 d) {
  return mix(vec3(0.40, 0.33, 0.29), vec3(0.50, 0.47, 0.45), 0.5 + 0.5 * d.y);
}

float skull(vec3 p, float more) {
  float top = egg(p - vec3(0, 0.12, -0.06), vec3(0.80, 0.86, 0.84) + more);
  float jaw = egg(p - vec3(0, -0.36, 0.10), vec3(0.58, 0.56, 0.58) + more);
  return melt(top, jaw, 0.4);
}

/** Cuts the face out of what covers the head. */
float faceless(vec3 p, float d, float line) {
  return max(d, -egg(p - vec3(0, line - 0.78, 0.85), vec3(0.70, 0.84, 0.75)));
}

/** Keeps hair from meeting under the chin. */
float behindNeck(vec3 p, float d) {
  return max(d, -egg(p - vec3(0, -1.05, 0.5), vec3(0.52, 0.62, 0.62)));
}

float strands(vec3 p, float many) {
  return 0.018 * sin(p.x * many + 3.0 * p.y) + 0.012 * sin(p.x * many * 1.7 - 5.0 * p.y);
}

void hair(vec3 p) {
#if HAIR == 1 // short, parted at the side
  float cap = faceless(p, skull(p, 0.09) + strands(p, 22.0), 0.52);
  float lock_ = egg(p - vec3(0.22, 0.83, 0.42), vec3(0.55, 0.21, 0.36)) + strands(p, 22.0);
  put(max(melt(cap, lock_, 0.12), -0.05 - p.y - 0.25 * p.z), HAIR_);
#elif HAIR == 2 // to the chin, with a fringe
  float cap = faceless(p, skull(p, 0.11), 0.36);
  vec3 q = vec3(abs(p.x), p.yz);
  float sides = egg(q - vec3(0.70, -0.22, -0.1), vec3(0.28, 0.66, 0.56));
  put(behindNeck(p, melt(cap, sides, 0.16) + strands(p, 26.0) * 0.7), HAIR_);
#elif HAIR == 3 // long
  float cap = faceless(p, skull(p, 0.10), 0.50);
  vec3 q = vec3(abs(p.x), p.yz);
  float sides = egg(q - vec3(0.72, -0.55, -0.12), vec3(0.28, 1.05, 0.42));
  float back = egg(p - vec3(0, -0.6, -0.5), vec3(0.8, 1.2, 0.35));
  float all = melt(cap, min(sides, back), 0.2) + strands(p + 0.06 * sin(p.yzx * 5.0), 22.0);
  put(behindNeck(p, all), HAIR_);
#elif HAIR == 4 // a cloud of curls
  float away = length(p - vec3(0, 0.42, -0.16)) - 1.24;
  put(away > 0.1 ? away : faceless(p, away + 0.08 * scattered(p * 5.5) + 0.02, 0.5) * 0.8, HAIR_);
#elif HAIR == 5 // a bun
  float cap = faceless(p, skull(p, 0.06) + strands(p.zxy, 20.0) * 0.5, 0.55);
  float bun = length(p - vec3(0.0, 1.22, -0.2)) - 0.32 + strands(p.yxz, 24.0);
  put(max(min(cap, bun), -0.1 - p.y - 0.35 * p.z), HAIR_);
#elif HAIR == 6 // a scarf around the head
  float cloth = faceless(p, skull(p, 0.13) + 0.012 * sin(p.y * 16.0 + 9.0 * p.x * p.x), 0.5);
  float fall = egg(p - vec3(0, -0.95, 0.05), vec3(0.74, 0.5, 0.66)) + 0.025 * sin(p.y * 15.0 + p.x * 5.0);
  put(melt(cloth, fall, 0.2), EXTRA_);
#elif HAIR == 7 // a woollen hat over short hair
  put(max(faceless(p, skull(p, 0.05), 0.4), -0.2 - p.y), HAIR_);
  float wool = max(skull(p, 0.14) + 0.02 * abs(sin(atan(p.x, p.z + 0.06) * 17.0)), 0.42 - p.y);
  vec3 q = p - vec3(0, 0.47, -0.05);
  float brim = ring(q, 0.83, 0.13) + 0.02 * abs(sin(atan(q.x, q.z) * 22.0));
  put(min(min(wool, brim), length(p - vec3(0, 1.17, -0.06)) - 0.2 + 0.03 * noise(p * 22.0)), EXTRA_);
#elif HAIR == 8 // two plaits
  float cap = faceless(p, skull(p, 0.08) + strands(p, 22.0) * 0.6, 0.52);
  put(max(cap, -0.25 - p.y - 0.4 * p.z), HAIR_);
  for (int i = ZERO; i < 6; i++) {
    vec3 q = vec3(abs(p.x), p.yz) - vec3(0.82 - 0.02 * float(i), -0.2 - 0.17 * float(i), 0.12 + 0.05 * float(i));
    put(egg(q, vec3(0.15, 0.13, 0.15) * (1.0 - 0.05 * float(i))), i == 5 ? EXTRA_ : HAIR_);
  }
#elif HAIR == 9 // short waves
  float away = skull(p, 0.2);
  put(away > 0.1 ? away : max(faceless(p, away + 0.14 * scattered(p * 3.6), 0.5), -0.3 - p.y - 0.5 * p.z), HAIR_);
#elif HAIR == 10 // shaved
  put(max(faceless(p, skull(p, 0.018), 0.5), -0.05 - p.y - 0.4 * p.z), HAIR_);
#endif
}

void beard(vec3 p) {
  float d = egg(p - vec3(0, -0.5, 0.16), vec3(0.66, 0.60, 0.62)) + 0.03 * noise(p * 14.0);
  d = max(d, -egg(p - vec3(0, 0.02, 0.85), vec3(0.52, 0.38, 0.6)));
  put(max(max(d, p.y + 0.02), -egg(p - vec3(0, -0.41, 0.85), vec3(0.23, 0.085, 0.3))), HAIR_);
  vec3 q = vec3(abs(p.x), p.yz);
  put(rod(q, vec3(0.02, -0.26, 0.80), vec3(0.25, -0.34, 0.70), 0.065), HAIR_);
}

void head(vec3 p) {
  vec3 q = vec3(abs(p.x), p.yz);
  float skin = skull(p, 0.0);
  skin = melt(skin, egg(q - vec3(0.80, 0.0, -0.05), vec3(0.10, 0.19, 0.14)), 0.06);
  skin = melt(skin, egg(p - vec3(0, -0.10, 0.82), vec3(0.11, 0.13, 0.14)), 0.1);
  put(skin, SKIN_);
  put(egg(q - vec3(0.29, 0.09, 0.72), vec3(0.078, 0.105, 0.05)), EYES_);
  put(length(p - vec3(0.265, 0.135, 0.775)) - 0.022, SHINE_);
  put(length(p - vec3(-0.315, 0.135, 0.775)) - 0.022, SHINE_);
  put(rod(q, vec3(0.19, 0.325, 0.765), vec3(0.40, 0.30 + BROW, 0.675), 0.028), HAIR_);
  hair(p);
#ifdef BEARD
  beard(p);
#endif
#ifdef GLASSES
  vec3 g = q - vec3(0.30, 0.08, 0.86);
  put(length(vec2(length(g.xy * vec2(0.92, 1.0)) - 0.21, g.z)) - 0.02, FRAME_);
  put(rod(p, vec3(-0.1, 0.12, 0.87), vec3(0.1, 0.12, 0.87), 0.018), FRAME_);
  put(rod(q, vec3(0.52, 0.11, 0.85), vec3(0.84, 0.12, 0.05), 0.018), FRAME_);
#endif
#ifdef EARRINGS
  put(length(q - vec3(0.86, -0.27, 0.0)) - 0.065, FRAME_);
#endif
}

void scene(vec3 p) {
  float away = length(p - vec3(0, -0.1, 0)) - 1.75;
  if (away > 0.1) put(away, CLOTH_);
  else {
    vec3 q = p;
    q.xz *= turn(YAW);
    q.xy *= turn(TILT);
    head(q);
  }
  put(p.z + 3.0, WALL_);
  put(rod(p, vec3(0, -1.5, -0.05), vec3(0, -0.6, -0.05), 0.34), SKIN_);
  float shoulders = egg(p - vec3(0, -2.02, -0.1), vec3(1.42, 0.92, 0.72));
  put(melt(shoulders, ring(p - vec3(0, -1.2, -0.03), 0.42, 0.1), 0.15) + CLOTH_SHAPE, CLOTH_);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == HAIR_) return matt(HAIRCOLOR * (0.85 + 0.25 * noise(p * 20.0)));
  if (id == EYES_) return glazed(vec3(0.025, 0.018, 0.015));
  if (id == SHINE_) return Surface(vec3(0.9), 0.0, 1.0, vec3(0.7));
  if (id == WALL_) return Surface(vec3(0), 0.0, 1.0, BACKGROUND * (0.95 + 0.08 * p.y));
  if (id == CLOTH_) return matt(CLOTH);
  if (id == EXTRA_) return matt(EXTRA);
  if (id == FRAME_) return glazed(FRAME);
  vec3 q = p;
  q.xz *= turn(YAW);
  q.xy *= turn(TILT);
  float blush = smoothstep(0.30, 0.0, length(vec3(abs(q.x), q.yz) - vec3(0.47, -0.16, 0.62)));
  vec3 skin = SKIN * mix(vec3(1), vec3(1.05, 0.70, 0.66), 0.55 * blush);
  float line = abs(q.y + 0.435 - SMILE * 7.0 * q.x * q.x);
  float mouth = smoothstep(0.036, 0.024, line) * smoothstep(0.215, 0.195, abs(q.x)) * step(0.0, q.z);
  return matt(mix(skin, SKIN * vec3(0.42, 0.13, 0.13), mouth));
}
