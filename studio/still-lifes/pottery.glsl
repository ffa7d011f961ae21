#define SIZE vec2(720, 900)
#define EYE vec3(0.0, 1.9, 6.2)
#define AIM vec3(0.0, 0.95, 0.0)
#define LENS 3.05
#define CARE 0.75

float vessel(vec3 p, float belly, float middle, float neck, float height) {
  float body = egg(p - vec3(0, middle, 0), vec3(belly, middle * 1.02, belly));
  float throat = cone(p - vec3(0, middle, 0), neck * 1.3, neck, height - middle);
  float rim = ring(p - vec3(0, height, 0), neck * 1.05, 0.045);
  float inside = cone(p - vec3(0, middle, 0), neck * 1.2, neck * 0.8, height - middle + 0.2);
  return max(melt(melt(body, throat, 0.35), rim, 0.08), -inside) + 0.004 * sin(p.y * 46.0);
}

void scene(vec3 p) {
  put(min(p.y, p.z + 2.2), 1);
  put(vessel(p - vec3(-1.12, 0, 0.1), 0.72, 0.66, 0.2, 1.75), 2);
  put(vessel(p - vec3(0.28, 0, -0.5), 0.6, 0.95, 0.26, 2.35), 3);
  vec3 bowl = p - vec3(1.15, 0.72, 0.5);
  put(max(abs(egg(bowl, vec3(0.72, 0.7, 0.72))) - 0.035, bowl.y - 0.02), 4);
  put(drum(p - vec3(1.15, 0.05, 0.5), 0.28, 0.06, 0.02), 4);
}

Surface surface(int id, vec3 p, vec3 n) {
  if (id == 1) return matt(mix(vec3(0.56, 0.47, 0.40), vec3(0.62, 0.54, 0.47), cloudy(p * 2.0)));
  float run = p.y + 0.22 * cloudy(vec3(p.x * 5.0, p.y * 0.6, p.z * 5.0)), speckle = smoothstep(0.76, 0.8, noise(p * 46.0));
  vec3 clay = vec3(0.34, 0.17, 0.09);
  if (id == 2) return glazed(mix(mix(clay, vec3(0.04, 0.22, 0.23), smoothstep(0.42, 0.47, run)), vec3(0.5, 0.55, 0.42), 0.8 * smoothstep(1.25, 1.75, run)) * (1.0 - 0.6 * speckle));
  if (id == 3) return glazed(mix(mix(vec3(0.62, 0.55, 0.46), vec3(0.78, 0.74, 0.68), cloudy(p * 3.0)), vec3(0.08, 0.13, 0.28), smoothstep(1.55, 1.62, run)) * (1.0 - 0.75 * speckle));
  return glazed(mix(clay, mix(vec3(0.62, 0.26, 0.12), vec3(0.8, 0.5, 0.24), cloudy(p * 4.0)), smoothstep(0.3, 0.35, run)) * (1.0 - 0.5 * speckle));
}
