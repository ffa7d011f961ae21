#define SIZE vec2(720, 720)
#define EYE vec3(0.0, 1.9, 5.6)
#define AIM vec3(0.0, 0.92, 0.0)
#define LENS 3.4
#define CARE 0.7

/** Nothing of a plant needs a closer look from far away. */
bool isFar(vec3 p, vec3 middle) {
  float away = length(p - middle) - 1.4;
  if (away > 0.1) put(away, 2);
  return away > 0.1;
}

void pot(vec3 p, float r) {
  float body = cone(p, r * 0.72, r, r * 1.5);
  float rim = drum(p - vec3(0, r * 1.45, 0), r * 1.12, r * 0.2, 0.03);
  put(max(min(body, rim), max(p.y - r * 1.62, -p.y)), 2);
  put(drum(p - vec3(0, r * 1.5, 0), r * 0.95, 0.03, 0.01), 3);
}

float ribbed(vec3 p, vec3 r, float ribs) {
  return egg(p, r) + 0.045 * r.x / 0.4 * abs(sin(atan(p.z, p.x) * ribs * 0.5));
}

void small(vec3 p) {
  pot(p - vec3(-1.15, 0, 0.1), 0.5);
  put(ribbed(p - vec3(-1.15, 1.02, 0.1), vec3(0.5, 0.44, 0.5), 16.0), 4);
  put(egg(p - vec3(-1.1, 1.48, 0.14), vec3(0.13, 0.1, 0.13)) - 0.03 * sin(atan(p.z - 0.14, p.x + 1.1) * 6.0), 5);
}

void tall(vec3 p) {
  pot(p - vec3(0.12, 0, -0.35), 0.44);
  float trunk = ribbed(p - vec3(0.12, 1.45, -0.35), vec3(0.27, 0.95, 0.27), 12.0);
  vec3 arm = p - vec3(0.12, 1.35, -0.35);
  float low = rod(arm, vec3(0.1, 0, 0), vec3(0.5, 0.08, 0), 0.11);
  float high = rod(arm, vec3(0.5, 0.08, 0), vec3(0.54, 0.5, 0), 0.12);
  put(melt(trunk, melt(low, high, 0.06), 0.08), 6);
}

void flat_(vec3 p) {
  pot(p - vec3(1.25, 0, 0.3), 0.4);
  for (int i = ZERO; i < 5; i++) {
    float k = float(i), side = i == 0 ? 0.0 : i % 2 == 0 ? 1.0 : -1.0;
    vec3 q = p - vec3(1.25 + side * (0.1 + 0.07 * k), 0.95 + 0.17 * k, 0.3 + 0.03 * k);
    q.xy *= turn(side * 0.5);
    put(egg(q, vec3(0.24 - 0.015 * k, 0.3 - 0.02 * k, 0.085)), 7);
  }
}

void scene(vec3 p) {
  put(min(p.y, p.z + 1.7), 1);
  if (!isFar(p, vec3(-1.15, 0.8, 0.1))) small(p);
  if (!isFar(p, vec3(0.12, 1.2, -0.35))) tall(p);
  if (!isFar(p, vec3(1.25, 0.9, 0.3))) flat_(p);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return matt(mix(vec3(0.72, 0.50, 0.42), vec3(0.78, 0.57, 0.48), cloudy(p * 2.0)));
  if (id == 2) return matt(mix(vec3(0.48, 0.20, 0.11), vec3(0.62, 0.31, 0.19), cloudy(p * 6.0)));
  if (id == 3) return matt(vec3(0.09, 0.06, 0.045));
  if (id == 5) return matt(vec3(0.85, 0.16, 0.32));
  vec3 green = id == 4 ? vec3(0.13, 0.30, 0.14) : id == 6 ? vec3(0.10, 0.26, 0.18) : vec3(0.22, 0.38, 0.13);
  float spines = smoothstep(0.16, 0.1, scattered(p * 9.0));
  return Surface(mix(green * (0.8 + 0.4 * cloudy(p * 8.0)), vec3(0.85, 0.8, 0.62), spines), 0.02, 0.4, vec3(0));
}
