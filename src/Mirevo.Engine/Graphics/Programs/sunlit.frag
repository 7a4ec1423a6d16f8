#version 330 core
// Figures that stand in each other's shadow.
noperspective in vec4 seen, shaded, sunPosition;
out vec4 fragment;

uniform sampler2D sunMap;

float sunReaches() {
    vec3 place = sunPosition.xyz * .5 + .5;
    if (place != clamp(place, 0., 1.)) return 1.;   // the map does not know
    place.z -= .003 + .004 * (1. - max(sunPosition.w, 0.));
    float reached = 0.;
    for (int i = 0; i < 4; i++) {
        vec2 aside = (vec2(i & 1, i >> 1) - .5) * 1.6 / textureSize(sunMap, 0).x;
        reached += texture(sunMap, place.xy + aside).r < place.z ? 0. : .25;
    }
    return reached;
}

void main() { fragment = mix(shaded, seen, sunReaches()); }
