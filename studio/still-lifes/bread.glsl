#define SIZE vec2(900, 720)
#define EYE vec3(0.3, 2.7, 4.2)
#define AIM vec3(0.0, 0.45, 0.0)
#define LENS 2.9
#define CARE 0.7
#define LAMP vec3(-4.5, 3.6, -1.5)

/** How deep the knife went, by place on the crust. */
float cuts(vec3 q) {
  float depth = 0.0;
  for (int i = -2; i < 3; i++) {
    float x = q.x - float(i) * 0.42 - q.z * 0.45;
    depth = max(depth, smoothstep(0.11, 0.02, abs(x)) * smoothstep(0.6, 0.3, abs(q.z)));
  }
  return depth * smoothstep(0.1, 0.4, q.y);
}

void scene(vec3 p) {
  put(p.y, 1);
  vec3 board = p - vec3(0.1, 0.06, 0.1);
  board.xz *= turn(0.12);
  put(box(board, vec3(1.95, 0.06, 1.15), 0.05), 2);
  vec3 q = p - vec3(0, 0.58, 0);
  q.xz *= turn(-0.15);
  float away = length(q) - 1.6;
  if (away > 0.1) put(away, 3);
  else put(egg(q, vec3(1.45, 0.58, 0.78)) + 0.06 * cuts(q) - 0.025 * noise(q * 5.0) - 0.01 * noise(q * 17.0), 3);
  for (int i = ZERO; i < 9; i++) {
    float k = float(i);
    vec3 crumb = p - vec3(1.5 + 0.35 * sin(k * 2.3), 0.14, 0.75 + 0.2 * cos(k * 3.7));
    put(length(crumb) - 0.014 - 0.012 * fract(k * 0.37), 4);
  }
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return matt(linen(p, vec3(0.20, 0.26, 0.30)));
  if (id == 2) return Surface(planks(p.zyx * 0.9 + 0.2, vec3(0.28, 0.14, 0.06), vec3(0.45, 0.26, 0.13)), 0.03, 0.3, vec3(0));
  if (id == 4) return matt(vec3(0.55, 0.3, 0.12));
  vec3 q = p - vec3(0, 0.58, 0);
  q.xz *= turn(-0.15);
  float open = cuts(q), baked = cloudy(p * 4.0) + 0.3 * cloudy(p * 20.0);
  vec3 crust = mix(vec3(0.42, 0.17, 0.045), vec3(0.20, 0.065, 0.018), smoothstep(0.45, 0.85, baked));
  float flour = smoothstep(0.45, 0.75, cloudy(p * 9.0) + 0.3 * n.y - 0.1) * smoothstep(0.1, 0.6, n.y) * (1.0 - open);
  return matt(mix(mix(crust, vec3(0.72, 0.46, 0.2), smoothstep(0.3, 1.0, open)), vec3(0.78, 0.7, 0.6), 0.75 * flour));
}
