// A ray is sent through every point of the picture and meets mountains, water or the sky.
// The names in capitals come from landscapes.ts.

uint scramble(uint x) {
  x ^= x >> 16;
  x *= 0x7feb352du;
  x ^= x >> 15;
  x *= 0x846ca68bu;
  return x ^ (x >> 16);
}

float hash(ivec2 p) {
  return float(scramble(uint(p.x) + scramble(uint(p.y) + SEED))) / 4294967295.0;
}

/** Smooth noise and its slope. */
vec3 slopedNoise(vec2 x) {
  vec2 i = floor(x), f = x - i;
  vec2 u = f * f * f * (f * (f * 6.0 - 15.0) + 10.0);
  vec2 du = 30.0 * f * f * (f * (f - 2.0) + 1.0);
  ivec2 p = ivec2(i);
  float a = hash(p), b = hash(p + ivec2(1, 0)), c = hash(p + ivec2(0, 1)), d = hash(p + ivec2(1, 1));
  return vec3(
    a + (b - a) * u.x + (c - a) * u.y + (a - b - c + d) * u.x * u.y,
    du * (vec2(b - a, c - a) + (a - b - c + d) * u.yx));
}

float noise(vec2 x) {
  return slopedNoise(x).x;
}

const mat2 turn = mat2(0.8, -0.6, 0.6, 0.8);

float cloudy(vec2 p, int octaves) {
  float sum = 0.0, part = 0.5;
  for (int i = 0; i < octaves; i++) {
    sum += part * noise(p);
    p = turn * p * 2.03;
    part *= 0.5;
  }
  return sum;
}

/** Height of the ground. Fine detail fades where it is steep, as if rain had washed it off. */
float ground(vec2 p, int octaves) {
  vec2 q = p * SCALE, slope = vec2(0);
  float h = 0.0, part = 1.0;
  for (int i = 0; i < octaves; i++) {
    vec3 n = slopedNoise(q);
    slope += n.yz;
    h += part * n.x / (1.0 + ERODE * dot(slope, slope));
    part *= ROUGH;
    q = turn * q * 2.0;
  }
  return h * HEIGHT + SHAPE;
}

vec3 sun() {
  return normalize(SUN);
}

#ifdef STARS
vec3 stars(vec3 d) {
  vec2 flatSky = d.xy / (0.6 + d.z);
  vec2 cell = floor(flatSky * 190.0), f = fract(flatSky * 190.0) - 0.5;
  ivec2 i = ivec2(cell);
  vec2 place = 0.3 * (vec2(hash(i + 7), hash(i + 13)) - 0.5);
  float star = smoothstep(0.985, 1.0, hash(i)) * smoothstep(0.28, 0.0, length(f - place));
  float across = dot(flatSky - vec2(0.1, 0.5), normalize(vec2(0.85, -0.45)));
  float band = cloudy(flatSky * 5.0 + cloudy(flatSky * 9.0, 4), 6);
  float core = exp(-pow(across * 9.0, 2.0));
  float dust = smoothstep(0.42, 0.62, cloudy(flatSky * vec2(3.0, 6.0) + 9.0, 6)) * core;
  vec3 tint = mix(vec3(0.10, 0.08, 0.14), vec3(0.30, 0.2, 0.2), core);
  vec3 milk = exp(-pow(across * 4.6, 2.0)) * (1.0 - 0.85 * dust) * tint * smoothstep(0.2, 0.75, band);
  return STARS * (star * (0.4 + 2.0 * hash(i + 3)) + milk);
}
#endif

#ifdef AURORA
vec3 aurora(vec3 d) {
  vec3 sum = vec3(0);
  for (int i = 0; i < 28; i++) {
    vec2 p = d.xz / max(d.y, 0.03) * (0.9 + 0.05 * float(i));
    float fold = fract(noise(p * vec2(0.55, 0.35) + vec2(0.0, 3.0 + TIME * 0.12)) * 2.2 + 0.1 * noise(p * 2.0));
    vec3 tint = mix(vec3(0.1, 0.9, 0.45), vec3(0.5, 0.2, 0.9), float(i) / 28.0);
    sum += exp(-pow((fold - 0.5) * 9.0, 2.0)) * exp(-float(i) * 0.11) * tint;
  }
  return sum * 0.085 * smoothstep(0.03, 0.2, d.y);
}
#endif

vec3 sky(vec3 d) {
  float toSun = max(dot(d, sun()), 0.0);
  float up = max(d.y, 0.0);
  vec3 c = mix(HORIZON, ZENITH, 1.0 - exp(-up * 4.0));
  c = mix(c, GLOW, 0.55 * pow(toSun, 5.0) * exp(-up * 3.0));
  c += GLOW * 0.35 * pow(toSun, 60.0) + SUNCOLOR * DISC * smoothstep(0.9994, 0.9998, toSun);
#ifdef STARS
  c += stars(d);
#endif
#ifdef AURORA
  c += aurora(d);
#endif
#ifdef CLOUDS
  if (d.y > 0.01) {
    vec2 p = d.xz / (d.y + 0.08) * CLOUDSCALE + TIME * 0.03;
    float n = cloudy(p + 1.7 * cloudy(p * 0.7 + 3.0, 4), 7);
    float cover = smoothstep(1.0 - CLOUDS - 0.18, 1.0 - CLOUDS + 0.25, n);
    float thick = smoothstep(1.0 - CLOUDS, 1.0 - CLOUDS + 0.42, n);
    vec3 lit = mix(CLOUDLIT, CLOUDDARK, thick) + GLOW * 0.7 * pow(toSun, 8.0) * (1.0 - thick);
    c = mix(c, lit, cover * smoothstep(0.01, 0.14, d.y));
  }
#endif
  return c;
}

/** How far it is to the ground, or -1. */
float toGround(vec3 o, vec3 d, int octaves) {
  float t = 0.02;
  for (int i = 0; i < 360; i++) {
    vec3 p = o + d * t;
    float gap = p.y - ground(p.xz, octaves);
    if (gap < 0.0006 * t) return t;
    t += max(gap * 0.42, 0.0009 * t);
    if (t > 26.0 || p.y > CEILING) break;
  }
  return -1.0;
}

vec3 normalAt(vec2 p, float t, int octaves) {
  float e = max(0.0007 * t, 0.0004);
  return normalize(vec3(
    ground(p - vec2(e, 0), octaves) - ground(p + vec2(e, 0), octaves),
    2.0 * e,
    ground(p - vec2(0, e), octaves) - ground(p + vec2(0, e), octaves)));
}

float sunlight(vec3 p) {
  float light = 1.0, t = 0.01;
  for (int i = 0; i < 60; i++) {
    vec3 q = p + sun() * t;
    float gap = q.y - ground(q.xz, 7);
    if (gap < 0.0) return 0.0;
    light = min(light, 14.0 * gap / t);
    t += max(gap * 0.7, 0.01);
    if (q.y > CEILING) break;
  }
  return clamp(light, 0.0, 1.0);
}

vec3 throughAir(vec3 c, vec3 o, vec3 d, float t) {
  vec3 air = mix(HORIZON, GLOW, 0.6 * pow(max(dot(d, sun()), 0.0), 4.0));
  float far = 1.0 - exp(-pow(t * FOG, 1.3));
  vec3 p = o + d * t;
  float low = MIST * exp(-max(p.y, 0.0) * 9.0) * (1.0 - exp(-t * 0.9)) * (0.6 + 0.8 * cloudy(p.xz * 1.5, 4));
  return mix(c, air, clamp(far + low, 0.0, 1.0));
}

vec3 land(vec3 o, vec3 d, float t) {
  vec3 p = o + d * t;
  vec3 n = normalAt(p.xz, t, 13);
  float grain = cloudy(p.xz * 40.0, 4), patches = cloudy(p.xz * 5.0, 4);
  vec3 rock = mix(ROCK, ROCK * 1.7, grain) * (0.7 + 0.6 * patches);
  vec3 green = mix(GRASS, GRASS2, smoothstep(0.3, 0.7, patches)) * (0.6 + 0.8 * grain);
  float grown = smoothstep(STEEP, STEEP + 0.12, n.y)
    * smoothstep(TREELINE + 0.15, TREELINE - 0.1, p.y + 0.2 * (patches - 0.5));
  float snow = smoothstep(SNOW - 0.05, SNOW + 0.12, p.y + 0.28 * (patches - 0.5) + 0.1 * n.y)
    * smoothstep(0.45, 0.7, n.y);
  vec3 c = mix(mix(rock, green, grown), vec3(0.82, 0.86, 0.93), snow);
  float direct = max(dot(n, sun()), 0.0) * sunlight(p + n * 0.003);
  float bounced = max(dot(n, normalize(vec3(-sun().x, 0.1, -sun().z))), 0.0);
  vec3 light = SUNCOLOR * direct * 1.9 + (ZENITH * (0.5 + 0.5 * n.y) + HORIZON * bounced * 0.35) * AMBIENT;
  return throughAir(c * light, o, d, t);
}

vec3 water(vec3 o, vec3 d, float t) {
  vec3 p = o + d * t;
  float depth = WATER - ground(p.xz, 8);
  vec2 drift = vec2(TIME * 0.35, TIME * 0.2);
  vec3 wave = slopedNoise(p.xz * vec2(26.0, 60.0) * WAVES + drift * 2.0)
    + 0.6 * slopedNoise(turn * p.xz * 95.0 * WAVES - drift * 3.0)
    + 0.5 * slopedNoise(p.xz * 7.0 * WAVES + drift);
  vec3 n = normalize(vec3(-wave.y * RIPPLE, 1.0, -wave.z * RIPPLE));
  n = normalize(mix(vec3(0, 1, 0), n, 0.25 + 0.75 / (1.0 + t * t * 0.25)));
  vec3 r = reflect(d, n);
  r.y = abs(r.y) + 0.002;
  float land_ = toGround(p + vec3(0, 0.002, 0), r, 8);
  vec3 mirrored = land_ > 0.0 ? land(p, r, land_) : sky(r);
  vec3 c = mix(DEEP, SHALLOW, exp(-max(depth, 0.0) * 14.0));
  c = mix(c, mirrored, clamp(0.09 + 0.97 * pow(1.0 - max(dot(-d, n), 0.0), 5.0), 0.0, 1.0));
  c += SUNCOLOR * pow(max(dot(r, sun()), 0.0), 500.0) * GLITTER;
  float foam = 0.5 * smoothstep(0.012, 0.0, depth) * step(0.3, noise(p.xz * 60.0)) * FOAM;
  return throughAir(mix(c, 0.8 * SUNCOLOR + 0.1, foam), o, d, t);
}

vec3 see(vec3 o, vec3 d) {
  float far = toGround(o, d, 11);
  float wet = d.y < 0.0 ? (WATER - o.y) / d.y : -1.0;
  if (wet > 0.0 && wet < 200.0 && (far < 0.0 || wet < far)) return water(o, d, wet);
  return far > 0.0 ? land(o, d, far) : sky(d);
}

vec3 develop(vec3 x) {
  x *= EXPOSURE;
  return clamp((x * (2.51 * x + 0.03)) / (x * (2.43 * x + 0.59) + 0.14), 0.0, 1.0);
}

vec3 paint(vec2 point, vec2 size) {
  vec3 o = CAMERA;
  if (o.y < 0.0) o.y = max(ground(o.xz, 8), WATER) - o.y;
  vec3 ahead = normalize(vec3(sin(YAW), PITCH, cos(YAW)));
  vec3 right = normalize(cross(vec3(0, 1, 0), ahead)), up = cross(ahead, right);
  vec3 sum = vec3(0);
  for (int i = 0; i < SAMPLES; i++) {
    vec2 within = (float(i) - 0.5) * vec2(0.5, 0.3);
    vec2 at = (point + within - 0.5 * size) / min(size.x, size.y) * 2.0;
    sum += develop(see(o, normalize(ahead * LENS + right * at.x + up * at.y)));
  }
  vec3 c = pow(sum / float(SAMPLES), vec3(1.0 / 2.2));
  vec2 off = point / size - 0.5;
  c *= 1.0 - 0.35 * dot(off, off);
  return mix(vec3(dot(c, vec3(0.3, 0.6, 0.1))), c, 1.12);
}
