// Follows light backwards from the camera to the lamp. A still life brings
//   void scene(vec3 p)                          puts its bodies
//   Surface surface(int id, vec3 p, vec3 n)     says what they are made of
//   vec3 room(vec3 d)                           the light from all around; there is a usual one

#ifndef LAMP
#define LAMP vec3(-4.0, 5.0, 2.0)
#endif
#ifndef LAMPSIZE
#define LAMPSIZE 2.5
#endif
#ifndef LAMPLIGHT
#define LAMPLIGHT vec3(36.0, 33.0, 28.0)
#endif
#ifndef APERTURE
#define APERTURE 0.05
#endif
#ifndef CARE
#define CARE 0.9
#endif
#ifndef EXPOSURE
#define EXPOSURE 0.85
#endif
#ifndef ROOM
vec3 room(vec3 d) {
  return mix(vec3(0.28, 0.25, 0.23), vec3(0.46, 0.49, 0.55), smoothstep(-0.2, 0.9, d.y));
}
#endif

float gap(vec3 p) {
  nearest = vec2(1e9, 0);
  scene(p);
  return nearest.x;
}

vec3 normalAt(vec3 p) {
  vec3 n = vec3(0);
  for (int i = ZERO; i < 4; i++) {
    // The corners of a tetrahedron.
    vec3 corner = vec3((i + 3) >> 1 & 1, i >> 1 & 1, i & 1) * 2.0 - 1.0;
    n += corner * gap(p + 0.0006 * corner);
  }
  return normalize(n);
}

float march(vec3 o, vec3 d, float far, int steps) {
  float t = 0.003;
  for (int i = 0; i < steps; i++) {
    float h = gap(o + d * t);
    if (h < 0.0005 * (1.0 + t * 0.3)) return t;
    t += h * CARE;
    if (t > far) break;
  }
  return -1.0;
}

vec3 anywhere() {
  float a = 2.0 * PI * chance(), z = 1.0 - 2.0 * chance(), r = sqrt(1.0 - z * z);
  return 0.999 * vec3(r * cos(a), r * sin(a), z);
}

vec3 see(vec3 o, vec3 d) {
  vec3 sum = vec3(0), left = vec3(1);
  for (int bounce = ZERO; bounce < 2; bounce++) {
    float t = march(o, d, 40.0, bounce == 0 ? 130 : 60);
    if (t < 0.0) return sum + left * room(d);
    int id = int(nearest.y + 0.5);
    vec3 p = o + d * t, n = normalAt(p);
    Surface s = surface(id, p, n);
    sum += left * s.glow;
    float mirror = s.gloss + (1.0 - s.gloss) * pow(1.0 - max(dot(-d, n), 0.0), 5.0);
    p += n * 0.003;
    // A faint mirror image is looked at more often than it counts, and weighed in return.
    float often = s.gloss > 0.0 ? clamp(mirror, 0.2, 1.0) : 0.0;
    if (chance() < often) {
      left *= mirror / often * (s.gloss > 0.5 ? s.tint : vec3(1));
      d = normalize(reflect(d, n) + s.rough * anywhere());
      if (dot(d, n) < 0.0) d = reflect(d, n);
    } else {
      left *= s.tint * (s.gloss > 0.0 ? (1.0 - mirror) / (1.0 - often) : 1.0);
      vec3 toLamp = LAMP + LAMPSIZE * (vec3(chance(), 0.5, chance()) - 0.5) - p;
      float away = length(toLamp), facing = dot(n, toLamp) / away;
      if (facing > 0.0 && march(p, toLamp / away, away, 50) < 0.0) {
        sum += left * LAMPLIGHT * facing / (away * away);
      }
      d = normalize(n + anywhere());
    }
    o = p;
  }
  // What is left would come back from the room, most of it swallowed on the way.
  return sum + 0.45 * left * room(d);
}

vec3 develop(vec3 x) {
  x *= EXPOSURE;
#ifdef TRUE_COLORS
  return clamp(x, 0.0, 1.0);
#endif
  return clamp((x * (2.51 * x + 0.03)) / (x * (2.43 * x + 0.59) + 0.14), 0.0, 1.0);
}

vec3 paint(vec2 point, vec2 size) {
  dice = scramble(uint(point.x) + scramble(uint(point.y) + 17u));
  vec3 ahead = normalize(AIM - EYE), right = normalize(cross(ahead, vec3(0, 1, 0)));
  vec3 up = cross(right, ahead), sum = vec3(0);
  for (int i = ZERO; i < SAMPLES; i++) {
    vec2 at = (point - 0.5 + vec2(chance(), chance()) - 0.5 * size) / min(size.x, size.y) * 2.0;
    vec3 d = normalize(ahead * LENS + right * at.x + up * at.y);
    vec3 sharp = EYE + d * length(AIM - EYE) / dot(d, ahead);
    float a = 2.0 * PI * chance(), open = APERTURE * sqrt(chance());
    vec3 o = EYE + (right * cos(a) + up * sin(a)) * open;
    sum += min(see(o, normalize(sharp - o)), 4.0);
  }
  return pow(develop(sum / float(SAMPLES)), vec3(1.0 / 2.2));
}
