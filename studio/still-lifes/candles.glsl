#define SIZE vec2(720, 900)
#define EYE vec3(0.0, 1.7, 5.4)
#define AIM vec3(0.0, 1.05, 0.0)
#define LENS 3.3
#define APERTURE 0.08
#define LAMP vec3(0.0, 2.3, 0.5)
#define LAMPSIZE 0.9
#define LAMPLIGHT vec3(3.4, 1.7, 0.6)
#define EXPOSURE 1.1
#define ROOM

vec3 room(vec3 d) {
  return vec3(0.010, 0.014, 0.028);
}

void candle(vec3 p, float r, float h) {
  float away = drum(p - vec3(0, h * 0.5, 0), r, h * 0.5 + 0.5, 0.04);
  if (away > 0.1) {
    put(away, 2);
    return;
  }
  float bowl = egg(p - vec3(0, h + 0.06, 0), vec3(r * 0.8, 0.12, r * 0.8));
  float drops = 0.03 * noise(vec3(p.x * 9.0, p.y * 1.4, p.z * 9.0));
  put(max(drum(p - vec3(0, h * 0.5, 0), r, h * 0.5, 0.04) - drops, -bowl) * 0.8, 2);
  put(rod(p, vec3(0, h - 0.05, 0), vec3(0.01, h + 0.11, 0), 0.012), 3);
  vec3 q = p - vec3(0.01, h + 0.27, 0);
  put(egg(q, vec3(0.062 - 0.05 * q.y * step(0.0, q.y), 0.17, 0.062 - 0.05 * q.y * step(0.0, q.y))) * 0.7, 4);
}

void scene(vec3 p) {
  put(p.y, 1);
  candle(p - vec3(-0.72, 0, 0.1), 0.3, 0.95);
  candle(p - vec3(0.12, 0, -0.35), 0.26, 1.65);
  candle(p - vec3(0.82, 0, 0.3), 0.34, 0.6);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return Surface(planks(p, vec3(0.12, 0.06, 0.03), vec3(0.26, 0.14, 0.07)), 0.05, 0.12, vec3(0));
  if (id == 3) return matt(vec3(0.02));
  if (id == 4) return Surface(vec3(1), 0.0, 1.0, vec3(9.0, 4.4, 1.3));
  // Wax is lit from within, most of all near the flame.
  float top = p.x < -0.3 ? 0.95 : p.x < 0.48 ? 1.65 : 0.6;
  return Surface(vec3(0.8, 0.68, 0.52), 0.03, 0.3, vec3(0.95, 0.36, 0.08) * exp(-(top - p.y) * 4.2) * 0.8);
}
