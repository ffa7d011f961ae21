#define SIZE vec2(720, 720)
#define EYE vec3(0.0, 4.4, 3.0)
#define AIM vec3(0.0, 0.3, 0.0)
#define LENS 3.4
#define LAMP vec3(-5.0, 4.0, -1.0)

const vec3 places[7] = vec3[7](vec3(-0.42, 0.52, -0.3), vec3(0.36, 0.5, -0.42), vec3(0.0, 0.48, 0.34), vec3(-0.66, 0.55, 0.36), vec3(0.68, 0.54, 0.26), vec3(0.02, 0.84, -0.05), vec3(1.6, 0.27, 0.95));

void scene(vec3 p) {
  put(p.y, 1);
  put(max(abs(egg(p - vec3(0, 1.0, 0), vec3(1.3, 0.95, 1.3))) - 0.04, p.y - 0.62) * 0.9, 2);
  for (int i = ZERO; i < 7; i++) {
    vec3 q = p - places[i];
    q.xz *= turn(float(i) * 1.9);
    q.xy *= turn(0.25 * sin(float(i) * 2.0));
    put(egg(q, vec3(0.38 + 0.05 * q.x, 0.27, 0.27 - 0.07 * q.x)) * 0.85, 10 + i);
  }
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) {
    float stripe = step(0.86, sin(p.x * 3.2)) + 0.6 * step(0.93, sin(p.x * 3.2 + 0.9));
    return matt(linen(p, mix(vec3(0.72, 0.68, 0.62), vec3(0.16, 0.26, 0.42), clamp(stripe, 0.0, 1.0))));
  }
  if (id == 2) return glazed(mix(vec3(0.10, 0.14, 0.19), vec3(0.18, 0.25, 0.31), cloudy(p * 4.0)));
  const vec3 shells[7] = vec3[7](vec3(0.60, 0.34, 0.21), vec3(0.82, 0.74, 0.64), vec3(0.70, 0.46, 0.31), vec3(0.52, 0.64, 0.60), vec3(0.48, 0.25, 0.15), vec3(0.84, 0.66, 0.5), vec3(0.66, 0.40, 0.26));
  float speckle = smoothstep(0.7, 0.78, noise(p * 38.0)) * (id % 2 == 0 ? 0.35 : 0.08);
  return Surface(shells[id - 10] * (0.9 + 0.15 * cloudy(p * 20.0)) * (1.0 - speckle), 0.02, 0.3, vec3(0));
}
