// What still lifes are put together from: chance, textures and the distances to simple bodies.

const float PI = 3.14159265;

// A zero that the compiler can't know, so that it leaves loops as they are: unrolled, a scene takes
// longer to compile than to paint.
#define ZERO min(0, int(time))

uint dice;

uint scramble(uint x) {
  x ^= x >> 16;
  x *= 0x7feb352du;
  x ^= x >> 15;
  x *= 0x846ca68bu;
  return x ^ (x >> 16);
}

float chance() {
  dice = dice * 747796405u + 2891336453u;
  uint word = ((dice >> ((dice >> 28) + 4u)) ^ dice) * 277803737u;
  return float((word >> 22) ^ word) / 4294967295.0;
}

float hash(ivec3 p) {
  return float(scramble(uint(p.x) + scramble(uint(p.y) + scramble(uint(p.z))))) / 4294967295.0;
}

float noise(vec3 x) {
  vec3 i = floor(x), f = x - i;
  f = f * f * (3.0 - 2.0 * f);
  ivec3 p = ivec3(i);
  vec4 low = vec4(hash(p), hash(p + ivec3(1, 0, 0)), hash(p + ivec3(0, 1, 0)), hash(p + ivec3(1, 1, 0)));
  vec4 high = vec4(hash(p + ivec3(0, 0, 1)), hash(p + ivec3(1, 0, 1)), hash(p + ivec3(0, 1, 1)), hash(p + ivec3(1)));
  vec4 m = mix(low, high, f.z);
  return mix(mix(m.x, m.y, f.x), mix(m.z, m.w, f.x), f.y);
}

float cloudy(vec3 p) {
  float sum = 0.0, part = 0.5;
  for (int i = ZERO; i < 5; i++) {
    sum += part * noise(p);
    p = p * 2.03 + 7.1;
    part *= 0.5;
  }
  return sum;
}

/** Distance to the nearest of many scattered points. */
float scattered(vec3 x) {
  ivec3 i = ivec3(floor(x));
  float near = 9.0;
  for (int k = ZERO; k < 27; k++) {
    ivec3 cell = i + ivec3(k % 3, k / 3 % 3, k / 9) - 1;
    vec3 point = vec3(cell) + 0.15 + 0.7 * vec3(hash(cell), hash(cell + 31), hash(cell + 57));
    near = min(near, length(x - point));
  }
  return near;
}

mat2 turn(float a) {
  return mat2(cos(a), -sin(a), sin(a), cos(a));
}

float egg(vec3 p, vec3 r) {
  float k = length(p / r);
  return k * (k - 1.0) / length(p / (r * r));
}

float box(vec3 p, vec3 size, float edge) {
  vec3 q = abs(p) - size + edge;
  return length(max(q, 0.0)) + min(max(q.x, max(q.y, q.z)), 0.0) - edge;
}

float ring(vec3 p, float radius, float thickness) {
  return length(vec2(length(p.xz) - radius, p.y)) - thickness;
}

float drum(vec3 p, float radius, float height, float edge) {
  vec2 d = abs(vec2(length(p.xz), p.y)) - vec2(radius, height) + edge;
  return min(max(d.x, d.y), 0.0) + length(max(d, 0.0)) - edge;
}

float rod(vec3 p, vec3 a, vec3 b, float thickness) {
  vec3 pa = p - a, ba = b - a;
  return length(pa - ba * clamp(dot(pa, ba) / dot(ba, ba), 0.0, 1.0)) - thickness;
}

float cone(vec3 p, float low, float high, float height) {
  vec2 q = vec2(length(p.xz), p.y);
  float b = (low - high) / height, a = sqrt(1.0 - b * b), k = dot(q, vec2(-b, a));
  if (k < 0.0) return length(q) - low;
  if (k > a * height) return length(q - vec2(0, height)) - high;
  return dot(q, vec2(a, b)) - low;
}

float melt(float a, float b, float k) {
  float h = max(k - abs(a - b), 0.0) / k;
  return min(a, b) - h * h * k * 0.25;
}

vec3 planks(vec3 p, vec3 dark, vec3 light) {
  float plank = floor(p.x * 1.1);
  vec3 q = vec3(p.x * 6.0 + plank * 13.0, p.y, p.z * 0.35 + plank * 7.3);
  float grain = cloudy(q * 1.3 + cloudy(q) * 2.0), fine = noise(vec3(p.x * 90.0, p.y, p.z * 4.0));
  float gap = smoothstep(0.0, 0.012, 0.5 - abs(fract(p.x * 1.1) - 0.5));
  return mix(dark, light, smoothstep(0.25, 0.75, grain)) * (0.8 + 0.3 * fine) * (0.5 + 0.5 * gap);
}

vec3 linen(vec3 p, vec3 tint) {
  float weave = sin(p.x * 190.0) * sin(p.z * 190.0);
  return tint * (0.88 + 0.1 * weave + 0.12 * cloudy(p * 9.0));
}

struct Surface {
  vec3 tint;
  /** How much it mirrors when looked at straight on. */
  float gloss;
  float rough;
  vec3 glow;
};

Surface matt(vec3 tint) {
  return Surface(tint, 0.0, 1.0, vec3(0));
}

Surface glazed(vec3 tint) {
  return Surface(tint, 0.05, 0.05, vec3(0));
}

/** The nearest body so far: its distance and the number of its surface. */
vec2 nearest;

void put(float distance, int surface) {
  if (distance < nearest.x) nearest = vec2(distance, surface);
}
