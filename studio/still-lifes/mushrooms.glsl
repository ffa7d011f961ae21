#define SIZE vec2(720, 900)
#define EYE vec3(0.0, 1.0, 5.4)
#define AIM vec3(0.15, 0.95, 0.0)
#define LENS 3.5
#define APERTURE 0.14
#define CARE 0.6
#define LAMP vec3(-3.0, 6.0, -2.0)
#define LAMPLIGHT vec3(62.0, 56.0, 36.0)
#define ROOM

/** The wood behind, out of focus. */
vec3 room(vec3 d) {
  float trunks = smoothstep(0.45, 0.6, noise(vec3(d.x * 9.0, 0.3, 0.0)));
  vec3 wood = mix(vec3(0.10, 0.17, 0.05), vec3(0.035, 0.05, 0.025), trunks);
  return mix(wood, vec3(0.5, 0.6, 0.3), smoothstep(0.1, 0.7, d.y)) + vec3(0.5, 0.5, 0.2) * pow(noise(d * 14.0), 8.0);
}

void mushroom(vec3 p, float h, float r, float lean) {
  float away = length(p - vec3(0, h * 0.6, 0)) - h * 0.75 - r * 0.4;
  if (away > 0.2) {
    put(away, 2);
    return;
  }
  p.x -= lean * p.y * p.y * 0.2;
  float stem = melt(cone(p - vec3(0, -0.1, 0), r * 0.27, r * 0.17, h), egg(p, vec3(r * 0.36, r * 0.3, r * 0.36)), 0.12);
  put(melt(stem, ring(p - vec3(0, h * 0.68, 0), r * 0.2, 0.03), 0.1), 2);
  vec3 q = p - vec3(0, h, 0);
  put(max(egg(q, vec3(r, r * 0.62, r)), -egg(q + vec3(0, r * 0.42, 0), vec3(r * 1.1, r * 0.5, r * 1.1))) - 0.012 * smoothstep(0.4, 0.25, scattered(q * 4.2 / r * 0.8)), 3);
}

void scene(vec3 p) {
  float ground = p.y - 0.15 * sin(p.x * 1.7) * cos(p.z * 1.3) + 0.1;
  put(ground > 0.4 ? ground - 0.2 : ground - 0.1 * cloudy(p * 6.0) - 0.05 * noise(p * 26.0), 1);
  mushroom(p - vec3(-0.45, 0, 0.0), 1.55, 0.72, -0.15);
  mushroom(p - vec3(0.62, 0, 0.35), 0.95, 0.5, 0.3);
  mushroom(p - vec3(1.1, 0, -0.7), 0.6, 0.33, 0.1);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return matt(mix(vec3(0.05, 0.10, 0.012), vec3(0.20, 0.28, 0.05), cloudy(p * 12.0)));
  if (id == 2) return matt(mix(vec3(0.66, 0.58, 0.44), vec3(0.85, 0.8, 0.7), cloudy(p * 9.0)));
  if (n.y < -0.1) return matt(vec3(0.72, 0.62, 0.48));
  vec3 q = p - (p.x < 0.25 ? vec3(-0.52, 1.55, 0.0) : p.x < 1.02 && p.z > -0.3 ? vec3(0.67, 0.95, 0.35) : vec3(1.1, 0.6, -0.7));
  float r = p.x < 0.25 ? 0.72 : p.x < 1.02 && p.z > -0.3 ? 0.5 : 0.33;
  float spots = smoothstep(0.36, 0.3, scattered(q * 4.2 / r * 0.8));
  vec3 red = mix(vec3(0.62, 0.035, 0.015), vec3(0.75, 0.14, 0.02), cloudy(p * 5.0));
  return Surface(mix(red, vec3(0.88, 0.82, 0.7), spots), 0.04, mix(0.08, 0.5, spots), vec3(0));
}
