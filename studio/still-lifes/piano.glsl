#define SIZE vec2(1200, 400)
#define EYE vec3(-1.5, 2.5, 2.4)
#define AIM vec3(0.0, 0.0, 0.0)
#define LENS 3.6
#define APERTURE 0.09
#define LAMP vec3(3.0, 5.0, 1.0)

void scene(vec3 p) {
  float x = p.x / 0.3, key = floor(x);
  vec3 white = p - vec3((key + 0.5) * 0.3, -0.1, 0);
  float pressed = mod(key + 40.0, 7.0) == 2.0 ? 0.035 : 0.0;
  put(min(box(white + vec3(0, pressed, 0), vec3(0.146, 0.1, 1.1), 0.012), 0.16), 2);
  float line = floor(x + 0.5), tone = mod(line + 700.0, 7.0);
  if (tone != 0.0 && tone != 3.0) put(box(p - vec3(line * 0.3, 0.06, -0.4), vec3(0.078, 0.09, 0.7), 0.025), 3);
  else put(0.2 + abs(p.y) * 0.0, 3);
  put(box(p - vec3(0, 0.2, -4.1), vec3(30, 0.5, 3.0), 0.02), 4);
  put(box(p - vec3(0, 0.0, -1.08), vec3(30, 0.03, 0.03), 0.02), 5);
  put(box(p - vec3(0, -0.4, 4.15), vec3(30, 0.3, 3.0), 0.04), 4);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 2) return glazed(vec3(0.80, 0.77, 0.70) * (0.97 + 0.05 * cloudy(p * 3.0)));
  if (id == 3) return glazed(vec3(0.012));
  if (id == 5) return matt(vec3(0.45, 0.02, 0.03));
  return Surface(planks(p.zyx, vec3(0.06, 0.02, 0.01), vec3(0.15, 0.05, 0.025)), 0.06, 0.03, vec3(0));
}
