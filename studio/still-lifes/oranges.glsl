#define SIZE vec2(900, 720)
#define EYE vec3(-0.4, 2.6, 4.8)
#define AIM vec3(0.05, 0.6, 0.0)
#define LENS 2.9
#define CARE 0.9

const vec4 fruits[7] = vec4[7](vec4(-0.5, 0.82, 0.28, 0.47), vec4(0.48, 0.84, 0.3, 0.48), vec4(-0.02, 0.8, -0.5, 0.46), vec4(0.02, 1.38, -0.02, 0.45), vec4(-0.85, 0.95, -0.42, 0.42), vec4(1.85, 0.46, 0.55, 0.46), vec4(0.86, 0.96, -0.42, 0.43));

void scene(vec3 p) {
  put(min(p.y, p.z + 3.0), 1);
  put(max(abs(egg(p - vec3(0, 1.12, 0), vec3(1.5, 1.06, 1.5))) - 0.04, p.y - 0.72) * 0.9, 2);
  put(drum(p - vec3(0, 0.06, 0), 0.55, 0.06, 0.02), 2);
  for (int i = ZERO; i < 7; i++) {
    vec3 q = p - fruits[i].xyz;
    float away = length(q) - fruits[i].w;
    if (away > 0.04) {
      put(away - 0.01, 10);
      continue;
    }
    put(away + 0.012 * smoothstep(0.35, 0.0, length(q.xz)) + 0.0035 * noise(q * 52.0), 10);
    put(drum(q - vec3(0, fruits[i].w - 0.02, 0), 0.035, 0.018, 0.01), 3);
  }
  vec3 leaf = p - vec3(0.30, 1.88, 0.06);
  leaf.yz *= turn(0.5);
  put(max(abs(leaf.y - 0.25 * leaf.x * leaf.x + 0.12 * abs(leaf.z)) * 0.7 - 0.008, egg(leaf * vec3(1, 0.2, 1), vec3(0.32, 0.6, 0.13))), 4);
  vec3 other = p - vec3(2.14, 0.93, 0.5);
  other.yz *= turn(0.5);
  put(max(abs(other.y - 0.2 * other.x * other.x + 0.12 * abs(other.z)) * 0.7 - 0.008, egg(other * vec3(1, 0.2, 1), vec3(0.28, 0.6, 0.11))), 4);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return matt(p.z < -2.9 ? vec3(0.28, 0.42, 0.45) : linen(p, vec3(0.58, 0.62, 0.6)));
  if (id == 2) return glazed(mix(vec3(0.78, 0.75, 0.68), vec3(0.08, 0.16, 0.34), step(0.55, sin(atan(p.z, p.x) * 14.0) * 0.5 + 0.5) * step(0.42, p.y) * step(p.y, 0.62)));
  if (id == 3) return matt(vec3(0.15, 0.2, 0.06));
  if (id == 4) return Surface(vec3(0.06, 0.20, 0.04) * (0.8 + 0.5 * cloudy(p * 12.0)), 0.04, 0.15, vec3(0));
  return Surface(mix(vec3(0.85, 0.25, 0.01), vec3(0.92, 0.40, 0.03), cloudy(p * 3.0)), 0.04, 0.22, vec3(0));
}
