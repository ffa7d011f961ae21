#define SIZE vec2(720, 720)
#define EYE vec3(0.0, 0.6, 6.0)
#define AIM vec3(0.0, 0.0, 0.0)
#define LENS 3.0
#define APERTURE 0.12
#define CARE 0.45
#define LAMP vec3(-5.0, 4.0, 4.0)
#define LAMPLIGHT vec3(62.0, 50.0, 42.0)
#define ROOM

vec3 room(vec3 d) {
  return mix(vec3(0.03, 0.08, 0.11), vec3(0.10, 0.20, 0.24), smoothstep(-0.6, 0.8, d.y));
}

void grain(vec3 p, float r, float k, int id) {
  float away = length(p) - r * 1.3;
  if (away > 0.05) {
    put(away, id);
    return;
  }
  vec3 n = normalize(p) * 2.9 + k;
  float spike = pow(clamp(1.0 - scattered(n) * 1.5, 0.0, 1.0), 2.2);
  put(length(p) - r * (1.0 + 0.34 * spike - 0.02 * noise(p * 12.0 / r)), id);
}

void scene(vec3 p) {
  grain(p - vec3(-0.2, 0.05, 0.0), 1.12, 3.0, 1);
  grain(p - vec3(1.65, 1.25, -1.6), 0.8, 9.0, 2);
  grain(p - vec3(1.5, -1.4, 0.4), 0.42, 5.0, 3);
  grain(p - vec3(-2.4, -1.6, -2.4), 0.9, 7.0, 2);
}

Surface surface(int id, vec3 p, vec3 n) {
  vec3 q = p - (id == 1 ? vec3(-0.2, 0.05, 0.0) : vec3(0));
  float out_ = id == 1 ? smoothstep(1.1, 1.42, length(q)) : 0.3;
  vec3 low = id == 1 ? vec3(0.72, 0.26, 0.05) : id == 2 ? vec3(0.50, 0.12, 0.20) : vec3(0.20, 0.42, 0.34);
  return matt(mix(low, vec3(0.95, 0.78, 0.35), out_) * (0.75 + 0.4 * cloudy(p * 9.0)));
}
