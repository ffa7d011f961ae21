#define SIZE vec2(720, 900)
#define EYE vec3(0.9, 2.3, 5.6)
#define AIM vec3(0.0, 1.2, 0.0)
#define LENS 3.5

const float heights[7] = float[7](0.17, 0.11, 0.2, 0.13, 0.16, 0.1, 0.14);

void scene(vec3 p) {
  put(min(p.y, p.z + 2.2), 1);
  float y = 0.0;
  for (int i = ZERO; i < 7; i++) {
    float h = heights[i], k = float(i);
    vec3 q = p - vec3(0.08 * sin(k * 2.4), y + h, 0.06 * cos(k * 3.1));
    q.xz *= turn(0.22 * sin(k * 1.7) + 0.06);
    float w = 1.12 - 0.05 * k, d = 0.78 - 0.03 * k;
    put(box(q, vec3(w - 0.04, h - 0.02, d - 0.03), 0.004), 20);
    float cover = min(box(q - vec3(0, h - 0.015, 0), vec3(w, 0.014, d), 0.008), box(q + vec3(0, h - 0.015, 0), vec3(w, 0.014, d), 0.008));
    put(min(cover, box(q - vec3(0, 0, d - 0.014), vec3(w, h - 0.004, 0.018), 0.012)), 10 + i);
    y += 2.0 * h;
  }
  vec3 cup = p - vec3(0.05, y + 0.26, 0.0);
  put(max(abs(drum(cup, 0.3, 0.28, 0.08)) - 0.02, cup.y - 0.22), 3);
  put(drum(cup - vec3(0, 0.12, 0), 0.27, 0.01, 0.005), 4);
  vec3 ear = cup - vec3(0.32, 0, 0.05);
  put(max(length(vec2(length(ear.xy) - 0.13, ear.z)) - 0.03, 0.3 - length(cup.xz)), 3);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return matt(p.z < -2.1 ? vec3(0.30, 0.36, 0.33) : planks(p, vec3(0.20, 0.10, 0.05), vec3(0.40, 0.23, 0.12)));
  if (id == 3) return glazed(vec3(0.78, 0.72, 0.62));
  if (id == 4) return glazed(vec3(0.25, 0.08, 0.02));
  if (id == 20) return matt(vec3(0.76, 0.69, 0.56) * (0.75 + 0.25 * sin(p.y * 420.0)));
  const vec3 covers[7] = vec3[7](vec3(0.07, 0.13, 0.24), vec3(0.55, 0.13, 0.08), vec3(0.09, 0.21, 0.16), vec3(0.72, 0.46, 0.10), vec3(0.32, 0.10, 0.16), vec3(0.62, 0.60, 0.52), vec3(0.10, 0.30, 0.36));
  // Titles in gold, as far as they can be read from here.
  float line = step(0.3, n.z) * step(abs(p.x), 0.55) * step(0.35, noise(vec3(p.x * 26.0, float(id), 1.0)));
  float letters = line * step(0.62, sin(p.y * 52.0 + float(id) * 1.3));
  return Surface(mix(covers[id - 10] * (0.85 + 0.3 * noise(p * 90.0)), vec3(0.72, 0.52, 0.2), letters), 0.03, 0.3, vec3(0));
}
