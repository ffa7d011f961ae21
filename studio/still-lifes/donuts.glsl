#define SIZE vec2(720, 720)
#define EYE vec3(0.0, 4.2, 2.4)
#define AIM vec3(0.0, 0.2, 0.1)
#define LENS 2.4
#define LAMPLIGHT vec3(34.0, 31.0, 27.0)

const vec2 places[5] = vec2[5](vec2(-1.15, -0.85), vec2(1.2, -0.95), vec2(0.05, 0.35), vec2(-1.4, 1.35), vec2(1.45, 1.3));

void sprinkle(vec3 q, int donut) {
  vec2 cell = floor(q.xz / 0.16);
  ivec3 i = ivec3(cell, donut);
  vec2 c = (cell + 0.35 + 0.3 * vec2(hash(i), hash(i + 9))) * 0.16;
  float off = length(c) - 0.58, high = 0.119 - off * off;
  if (abs(off) > 0.26) return;
  float a = hash(i + 3) * PI;
  vec3 along = vec3(cos(a), 0, sin(a)) * 0.045, at = vec3(c.x, sqrt(high) / 1.1 + 0.012, c.y);
  put(rod(q, at - along, at + along, 0.017) * 0.8, 20 + int(hash(i + 5) * 3.99));
}

void scene(vec3 p) {
  put(p.y, 1);
  for (int i = ZERO; i < 5; i++) {
    vec3 q = p - vec3(places[i].x, 0.32, places[i].y);
    float away = length(q) - 1.0;
    if (away > 0.15) {
      put(away, 10);
      continue;
    }
    float dough = ring(q * vec3(1, 1.1, 1), 0.58, 0.31) * 0.9, a = atan(q.z, q.x);
    put(dough, 10);
    float edge = 0.03 + 0.05 * sin(a * 5.0 + float(i) * 2.0) + 0.03 * sin(a * 9.0 + float(i));
    put(max(dough - 0.032, edge - q.y) * 0.9, 11 + i);
    if (i == 0 || i == 2 || i == 3) sprinkle(q, i);
  }
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return glazed(mix(vec3(0.24, 0.46, 0.48), vec3(0.62, 0.72, 0.68), step(0.0, sin(p.x * 7.0) * sin(p.z * 7.0))));
  if (id == 10) return matt(mix(vec3(0.50, 0.23, 0.07), vec3(0.78, 0.5, 0.24), smoothstep(0.12, 0.0, abs(p.y - 0.26)) + 0.3 * cloudy(p * 9.0)));
  const vec3 icing[5] = vec3[5](vec3(0.86, 0.26, 0.38), vec3(0.13, 0.045, 0.02), vec3(0.85, 0.78, 0.68), vec3(0.28, 0.58, 0.45), vec3(0.88, 0.52, 0.08));
  const vec3 sugar[4] = vec3[4](vec3(0.85, 0.1, 0.15), vec3(0.1, 0.32, 0.75), vec3(0.95, 0.68, 0.1), vec3(0.95));
  return glazed(id < 16 ? icing[id - 11] : sugar[id - 20]);
}
