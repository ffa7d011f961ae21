#define SIZE vec2(1080, 720)
#define EYE vec3(-1.5, 1.7, 4.0)
#define AIM vec3(0.1, 0.62, 0.0)
#define LENS 2.9
#define APERTURE 0.1
#define CARE 0.85

float foot(vec3 p) {
  return melt(drum(p - vec3(0, 0.05, 0), 0.27, 0.06, 0.04), cone(p - vec3(0, 0.1, 0), 0.19, 0.09, 0.45), 0.1);
}

void pawn(vec3 p, int id) {
  float away = length(p - vec3(0, 0.4, 0)) - 0.6;
  if (away > 0.1) {
    put(away, id);
    return;
  }
  float d = min(drum(p - vec3(0, 0.56, 0), 0.16, 0.025, 0.02), length(p - vec3(0, 0.71, 0)) - 0.155);
  put(melt(foot(p), d, 0.04), id);
}

void king(vec3 p, int id) {
  float away = length(p - vec3(0, 0.75, 0)) - 0.95;
  if (away > 0.1) {
    put(away, id);
    return;
  }
  float body = melt(foot(p), cone(p - vec3(0, 0.3, 0), 0.16, 0.1, 0.65), 0.08);
  body = min(body, drum(p - vec3(0, 0.98, 0), 0.19, 0.03, 0.02));
  body = melt(body, cone(p - vec3(0, 1.05, 0), 0.11, 0.17, 0.2), 0.04);
  float cross_ = min(box(p - vec3(0, 1.52, 0), vec3(0.03, 0.11, 0.03), 0.01), box(p - vec3(0, 1.54, 0), vec3(0.09, 0.03, 0.03), 0.01));
  put(min(body, cross_), id);
}

void knight(vec3 p, int id) {
  float away = length(p - vec3(0, 0.55, 0)) - 0.75;
  if (away > 0.1) {
    put(away, id);
    return;
  }
  float neck = melt(rod(p, vec3(-0.02, 0.3, 0), vec3(-0.08, 0.82, 0), 0.14), rod(p, vec3(-0.06, 0.88, 0), vec3(0.2, 0.74, 0), 0.1), 0.12);
  float ears = rod(p, vec3(-0.08, 0.95, 0.05), vec3(-0.1, 1.07, 0.06), 0.03);
  put(melt(melt(foot(p), neck, 0.06), ears, 0.03), id);
}

void scene(vec3 p) {
  put(box(p - vec3(0, -0.2, 0), vec3(3.3, 0.2, 3.3), 0.05), 1);
  put(p.y + 0.4, 4);
  king(p - vec3(0.35, 0, -0.35), 2);
  pawn(p - vec3(-0.35, 0, 0.35), 2);
  pawn(p - vec3(1.05, 0, 0.35), 2);
  knight(p - vec3(-1.05, 0, -1.05), 3);
  pawn(p - vec3(1.75, 0, -1.05), 3);
  king(p - vec3(-1.75, 0, -2.45), 3);
  pawn(p - vec3(0.35, 0, 1.75), 2);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 4) return matt(linen(p, vec3(0.28, 0.20, 0.15)));
  vec3 light = mix(vec3(0.62, 0.40, 0.20), vec3(0.78, 0.56, 0.32), cloudy(vec3(p.x * 14.0, p.y * 2.0, p.z * 3.0)));
  vec3 dark = mix(vec3(0.10, 0.035, 0.015), vec3(0.22, 0.08, 0.035), cloudy(vec3(p.x * 14.0, p.y * 2.0, p.z * 3.0)));
  if (id == 1) {
    vec2 field = floor(p.xz / 0.7);
    bool onBoard = max(abs(p.x), abs(p.z)) < 2.8;
    return Surface(onBoard && mod(field.x + field.y, 2.0) < 0.5 ? light : dark, 0.04, 0.1, vec3(0));
  }
  return glazed(id == 2 ? light * 1.1 : dark * 0.8);
}
