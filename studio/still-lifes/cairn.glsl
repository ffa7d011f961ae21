#define SIZE vec2(720, 900)
#define EYE vec3(0.0, 1.5, 6.0)
#define AIM vec3(0.0, 1.1, 0.0)
#define LENS 4.0
#define APERTURE 0.16
#define CARE 0.8
#define LAMP vec3(-6.0, 4.0, 1.0)
#define LAMPLIGHT vec3(95.0, 62.0, 40.0)
#define ROOM

/** Evening over the sea. */
vec3 room(vec3 d) {
  if (d.y < 0.0) return mix(vec3(0.5, 0.36, 0.34), vec3(0.08, 0.15, 0.22), smoothstep(0.0, -0.15, d.y));
  vec3 c = mix(vec3(0.95, 0.52, 0.32), vec3(0.22, 0.32, 0.56), smoothstep(0.0, 0.5, d.y));
  return c + vec3(1.0, 0.5, 0.2) * pow(max(dot(d, normalize(vec3(-0.35, 0.07, -1.0))), 0.0), 60.0) * 2.0;
}

struct Stone {
  vec3 place, size;
  float turned;
};

const Stone stones[6] = Stone[6](
  Stone(vec3(0.0, 0.30, 0.0), vec3(0.95, 0.30, 0.75), 0.4),
  Stone(vec3(0.06, 0.76, 0.0), vec3(0.72, 0.22, 0.55), 1.7),
  Stone(vec3(-0.05, 1.15, 0.02), vec3(0.52, 0.21, 0.45), 2.6),
  Stone(vec3(0.03, 1.51, 0.0), vec3(0.42, 0.18, 0.33), 0.9),
  Stone(vec3(-0.02, 1.82, 0.0), vec3(0.27, 0.16, 0.24), 3.9),
  Stone(vec3(0.02, 2.06, 0.0), vec3(0.16, 0.12, 0.14), 2.0));

void scene(vec3 p) {
  float sand = p.y - 0.12 * noise(vec3(p.xz * 3.4, 1.0)) - 0.03 * noise(vec3(p.xz * 9.0, 4.0));
  put(sand * 0.75, 1);
  for (int i = ZERO; i < 6; i++) {
    Stone stone = stones[i];
    vec3 q = p - stone.place;
    q.xy *= turn(stone.turned * 0.12);
    q.xz *= turn(stone.turned);
    put(egg(q, stone.size) + 0.05 * (noise(q * 2.3 + stone.turned) - 0.5), i + 2);
  }
}

Surface surface(int id, vec3 p, vec3 n) {
  const vec3 kinds[8] = vec3[8](vec3(0), vec3(0.20, 0.19, 0.20), vec3(0.16, 0.17, 0.20), vec3(0.40, 0.33, 0.28), vec3(0.14, 0.15, 0.16), vec3(0.55, 0.49, 0.43), vec3(0.28, 0.22, 0.20), vec3(0.65, 0.6, 0.56));
  float veins = cloudy(p * 7.0);
  vec3 tint = kinds[id] * (0.6 + 0.8 * veins) * (0.75 + 0.5 * noise(p * 70.0));
  if (id == 4 || id == 2) tint = mix(tint, vec3(0.6), 0.8 * smoothstep(0.05, 0.0, abs(sin(p.y * 9.0 + p.x * 2.0 + veins * 2.0))));
  return Surface(tint, 0.03, 0.35, vec3(0));
}
