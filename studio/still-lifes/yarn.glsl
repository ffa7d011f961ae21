#define SIZE vec2(900, 720)
#define EYE vec3(0.0, 3.0, 5.2)
#define AIM vec3(0.0, 0.55, 0.1)
#define LENS 3.1
#define CARE 0.75

const vec4 balls[5] = vec4[5](vec4(-1.45, 0.72, 0.1, 0.72), vec4(0.05, 0.8, -0.55, 0.8), vec4(1.5, 0.66, 0.0, 0.66), vec4(-0.45, 0.52, 1.05, 0.52), vec4(0.72, 0.46, 1.15, 0.46));

/** Thread, wound around the ball in three directions. */
float wound(vec3 q, float r, float k) {
  vec3 n = normalize(q);
  vec3 a = normalize(vec3(sin(k * 3.0), 0.6, cos(k * 5.0))), b = normalize(cross(a, vec3(0.3, 0.9, 0.2))), c = cross(a, b);
  vec3 off = abs(vec3(dot(n, a), dot(n, b), dot(n, c)));
  vec3 axis = off.x > 0.62 ? b : off.y > 0.55 ? c : a;
  return 0.022 * abs(sin(asin(dot(n, axis)) * 24.0 * r / 0.7));
}

void scene(vec3 p) {
  put(p.y, 1);
  for (int i = ZERO; i < 5; i++) {
    vec3 q = p - balls[i].xyz;
    float d = length(q) - balls[i].w;
    put(d > 0.1 ? d - 0.02 : d - wound(q, balls[i].w, float(i)), 10 + i);
  }
  float x = p.x - 2.05;
  put(length(vec2(p.y - 0.03, p.z - 0.9 - 0.35 * sin(x * 2.1) - 0.1 * sin(x * 5.0))) * 0.6 - 0.017 + 10.0 * step(p.x, 1.3), 12);
  put(rod(p, vec3(-2.4, 0.06, 1.6), vec3(-0.9, 1.25, -0.7), 0.035), 3);
  put(rod(p, vec3(-2.5, 0.06, 0.9), vec3(-1.0, 1.35, 0.0), 0.035), 3);
  put(length(p - vec3(-0.9, 1.25, -0.7)) - 0.08, 3);
  put(length(p - vec3(-1.0, 1.35, 0.0)) - 0.08, 3);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return matt(linen(p, vec3(0.66, 0.6, 0.52)));
  if (id == 3) return glazed(vec3(0.55, 0.33, 0.16));
  const vec3 dyes[5] = vec3[5](vec3(0.62, 0.28, 0.05), vec3(0.10, 0.20, 0.38), vec3(0.50, 0.12, 0.10), vec3(0.70, 0.58, 0.38), vec3(0.20, 0.30, 0.16));
  return Surface(dyes[id - 10] * (0.65 + 0.5 * cloudy(p * 14.0) + 0.25 * noise(p * 120.0)), 0.0, 1.0, vec3(0));
}
