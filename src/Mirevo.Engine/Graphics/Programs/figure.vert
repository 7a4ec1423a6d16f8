#version 330 core
// Figures. Everything is worked out for each vertex: without a graphics card pixels are what costs time.
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in float bone;
layout(location = 6) in vec3 outwards;   // like the normal, but the same on both sides of an edge

uniform mat4 viewProj, sunProj;
uniform vec4 bones[72];                  // three matrix rows for each bone
uniform vec3 eye, sunDir;
uniform vec3 bright, dim, edge;          // what white looks like in the sun and in the shade, and the light along edges
uniform vec4 cover;                      // distance and everything else that hides the figure's own colours
uniform float faded;                     // 1 is grey
uniform float hull;                      // more than 0: the outline, pushed out by this share of the distance
uniform float hullDepth;                 // and back by this much: no stray lines where parts lie in each other
uniform vec3 ink;                        // its colour

uniform vec4 _MainColor = vec4(1);
uniform float _Period = 0;
uniform float _Time = 0;
uniform vec4 _ClipArea = vec4(-1e9, -1e9, 1e9, 1e9);

// Straight lines on the screen are enough for something so small, and save a division for each pixel.
noperspective out vec4 seen, shaded;     // where the sun reaches it and where it doesn't
noperspective out vec4 sunPosition;      // W is how far it is turned to the sun

const vec3 grey = vec3(.3, .59, .11);

vec3 turned(int row, vec3 way) { return normalize(vec3(dot(bones[row].xyz, way), dot(bones[row + 1].xyz, way), dot(bones[row + 2].xyz, way))); }

vec4 finished(vec3 c, float covered) {
    c = mix(c, vec3(dot(c, grey)), faded) * _MainColor.rgb;
    return vec4(mix(c, cover.rgb, covered), 1) * (_MainColor.a * (_Period > 0. ? .7 + .3 * cos(_Time * 6.2832 / _Period) : 1.));
}

void main() {
    int row = int(bone + .5) * 3;
    vec4 p = vec4(position, 1);
    vec3 place = vec3(dot(bones[row], p), dot(bones[row + 1], p), dot(bones[row + 2], p));
    vec3 toEye = eye - place;
    float away = length(toEye);
    toEye /= away;

    if (hull > 0.) {
        seen = shaded = finished(mix(ink, colour.rgb * .35, .3), cover.a * .15);   // a flash leaves the shape readable
        place += turned(row, outwards) * (hull * away) - toEye * hullDepth;
    } else {
        vec3 n = turned(row, normal);
        float sunward = dot(n, sunDir);
        vec3 own = colour.rgb + (colour.rgb - dot(colour.rgb, grey)) * .25;        // as strong as in the drawings
        float slant = 1. - max(dot(n, toEye), 0.);
        vec3 rim = edge * (slant * slant * slant * clamp(n.y * 1.2 + .3, 0., 1.));
        vec3 lit = own * mix(dim, bright, smoothstep(-.6, .75, sunward)) + rim;
        lit += (1. - lit) * (.26 * smoothstep(.80, 1., sunward));                  // a soft gleam
        vec3 glowing = colour.rgb * 1.12;                                          // vertex alpha 0
        seen = finished(mix(glowing, lit, colour.a), cover.a);
        shaded = finished(mix(glowing, own * mix(dim, bright, .25) + rim, colour.a), cover.a);
        sunPosition = vec4((sunProj * vec4(place, 1)).xyz, sunward);
    }
    gl_Position = viewProj * vec4(place, 1);
    gl_ClipDistance[0] = place.x - _ClipArea.x;
    gl_ClipDistance[1] = place.y - _ClipArea.y;
    gl_ClipDistance[2] = _ClipArea.z - place.x;
    gl_ClipDistance[3] = _ClipArea.w - place.y;
}
