#define SIZE vec2(720, 720)
#define EYE vec3(0.0, 0.0, 8.0)
#define AIM vec3(0.0, 0.0, 0.0)
#define LENS 6.2
#define APERTURE 0.0
#define CARE 0.7
#define LAMP vec3(-26.0, 9.0, 12.0)
#define LAMPSIZE 0.5
#define LAMPLIGHT vec3(2500.0, 2420.0, 2280.0)
#define ROOM

vec3 room(vec3 d) {
  return vec3(0.0012, 0.0015, 0.0028);
}

float crater(vec3 n, float scale) {
  float d = scattered(n * scale) * 2.3;
  return smoothstep(0.62, 0.35, d) * -0.6 + exp(-pow((d - 0.68) * 8.0, 2.0)) * 0.5;
}

void scene(vec3 p) {
  float away = length(p) - 1.04;
  if (away > 0.02) {
    put(away, 1);
    return;
  }
  vec3 n = normalize(p);
  float h = 0.022 * crater(n, 3.1) + 0.012 * crater(n + 4.0, 7.0) + 0.006 * crater(n + 9.0, 15.0) + 0.012 * cloudy(n * 9.0);
  put(length(p) - 1.0 - h, 1);
}

Surface surface(int id, vec3 p, vec3 n) {
  float seas = smoothstep(0.42, 0.58, cloudy(normalize(p) * 1.9 + 2.3));
  return Surface(mix(vec3(0.52, 0.50, 0.47), vec3(0.20, 0.20, 0.21), seas) * (0.8 + 0.4 * cloudy(p * 20.0)), 0.0, 1.0, vec3(0));
}
