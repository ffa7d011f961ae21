#define SIZE vec2(720, 720)
#define EYE vec3(0.2, 3.4, 2.6)
#define AIM vec3(0.05, 0.2, 0.1)
#define LENS 3.0

void scene(vec3 p) {
  put(p.y, 1);
  float wall = abs(drum(p - vec3(0, 0.62, 0), 0.62 - 0.10 * smoothstep(0.5, 0.0, p.y), 0.56, 0.16)) - 0.03;
  vec3 h = p - vec3(0.66, 0.62, -0.12);
  h.xz *= turn(0.2);
  float handle = length(vec2(length(h.xy * vec2(1.0, 0.85)) - 0.25, h.z)) - 0.052;
  handle = max(handle, 0.62 - length(p.xz));
  put(max(melt(wall, handle, 0.06), p.y - 1.02) * 0.85, 2);
  put(drum(p - vec3(0, 0.86, 0), 0.58, 0.02, 0.01), 3);
  put(max(abs(egg(p - vec3(0, 1.145, 0), vec3(1.9, 1.12, 1.9))) - 0.018, p.y - 0.16), 2);
  vec3 spoon = p - vec3(-1.2, 0.2, 0.5);
  spoon.xz *= turn(0.9);
  put(egg(spoon, vec3(0.2, 0.045, 0.13)), 4);
  put(rod(spoon, vec3(0.15, 0, 0), vec3(1.1, -0.06, 0), 0.022), 4);
  vec3 biscuit = p - vec3(1.3, 0.07, 0.95);
  biscuit.xz *= turn(0.5);
  put(box(biscuit, vec3(0.3, 0.05, 0.3), 0.02) + 0.004 * noise(p * 40.0), 5);
}

/** Milk in the shape of a leaf. */
float leaf(vec2 q) {
  float milk = smoothstep(0.03, 0.01, abs(q.x)) * step(abs(q.y), 0.55);
  for (int i = ZERO; i < 6; i++) {
    vec2 c = q - vec2(0, -0.42 + float(i) * 0.15);
    float d = length(vec2(c.x / (0.52 - 0.07 * float(i)), (c.y + abs(c.x) * 0.6) / 0.075));
    milk = max(milk, smoothstep(1.1, 0.7, d));
  }
  return milk;
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return Surface(planks(p, vec3(0.15, 0.07, 0.035), vec3(0.33, 0.18, 0.09)), 0.03, 0.25, vec3(0));
  if (id == 3) {
    vec2 q = p.xz / 0.58 * turn(0.5);
    vec3 crema = mix(vec3(0.30, 0.12, 0.04), vec3(0.16, 0.06, 0.02), cloudy(p * 12.0));
    return Surface(mix(crema, vec3(0.80, 0.64, 0.46), leaf(q) * smoothstep(0.98, 0.8, length(q))), 0.03, 0.1, vec3(0));
  }
  if (id == 4) return Surface(vec3(0.85, 0.82, 0.78), 0.85, 0.12, vec3(0));
  if (id == 5) return matt(mix(vec3(0.30, 0.13, 0.05), vec3(0.5, 0.27, 0.1), cloudy(p * 14.0)));
  return glazed(mix(vec3(0.16, 0.30, 0.36), vec3(0.30, 0.48, 0.50), smoothstep(0.2, 1.0, p.y + 0.3 * cloudy(p * 5.0))));
}
