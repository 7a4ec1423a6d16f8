#version 330 core
// Light falls on whole triangles here: their last vertex knows which way they face. Without a graphics card this halves
// what a figure costs; "lit" is the same look worked out for each pixel.
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in float bone;
layout(location = 6) in vec3 facet;

uniform mat4 viewProj;
uniform vec4 bones[72];   // three matrix rows for each bone
uniform vec3 eye, sunDir, sun, sky, ground, rim;
uniform vec4 fog, overlay;
uniform vec2 fogRange;

uniform vec4 _ClipArea = vec4(-1e9, -1e9, 1e9, 1e9);
uniform vec4 _MainColor = vec4(1);
uniform vec4 _BlendColor = vec4(0);
uniform float _GrayScale = 0;
uniform float _Period = 0;
uniform float _Time = 0;
uniform vec4 _ProbeSky = vec4(0);
uniform vec4 _ProbeGround = vec4(0);

out vec4 tint;             // and how far the smooth surface is turned to the eye
flat out vec4 factor;      // the colour of a pixel is tint * factor + offset
flat out vec3 offset;

vec3 seen(vec3 c) { return sqrt(c * (1. + c / 4.) / (1. + c * .55)); }

vec3 ambient(float up) {
    return mix(mix(ground, _ProbeGround.rgb, _ProbeGround.a), mix(sky, _ProbeSky.rgb, _ProbeSky.a), up * .5 + .5);
}

void main() {
    int row = int(bone + .5) * 3;
    vec4 p = vec4(position, 1);
    vec3 place = vec3(dot(bones[row], p), dot(bones[row + 1], p), dot(bones[row + 2], p));
    vec3 smoothNormal = normalize(vec3(dot(bones[row].xyz, normal), dot(bones[row + 1].xyz, normal), dot(bones[row + 2].xyz, normal)));
    vec3 face = normalize(vec3(dot(bones[row].xyz, facet), dot(bones[row + 1].xyz, facet), dot(bones[row + 2].xyz, facet)));
    vec3 toEye = eye - place;
    float away = length(toEye);
    toEye /= away;

    float facing = dot(face, sunDir);
    vec3 light = ambient(face.y) + sun * (smoothstep(-.05, .12, facing) * .55 + max(facing, 0.) * .45);
    light = mix(vec3(1.9), light, colour.a);   // vertex alpha 0 glows
    float slant = 1. - max(dot(face, toEye), 0.);
    vec3 edge = rim * (slant * slant * slant * smoothstep(-.2, .6, face.y) * colour.a);
    float far = clamp((away - fogRange.x) / (fogRange.y - fogRange.x), 0., 1.) * fog.a;
    vec3 haze = fog.rgb * fog.rgb;

    // What black would look like here, and the vertex's own colour: all others lie between.
    vec3 own = max(colour.rgb, vec3(.05));
    vec3 none = seen(mix(edge, haze, far));
    vec3 full = seen(mix(own * own * _MainColor.rgb * light + edge, haze, far));
    vec3 rise = (full - none) / own;
    none = mix(none, vec3(dot(full, vec3(.3, .59, .11))), _GrayScale);
    none = mix(mix(none, _BlendColor.rgb, _BlendColor.a), overlay.rgb, overlay.a);
    rise *= (1. - _GrayScale) * (1. - _BlendColor.a) * (1. - overlay.a);

    tint = vec4(colour.rgb, dot(smoothNormal, toEye));
    offset = none;
    factor = vec4(rise, _MainColor.a * (_Period > 0. ? .7 + .3 * cos(_Time * 6.2832 / _Period) : 1.));
    gl_Position = viewProj * vec4(place, 1);
    gl_ClipDistance[0] = place.x - _ClipArea.x;
    gl_ClipDistance[1] = place.y - _ClipArea.y;
    gl_ClipDistance[2] = _ClipArea.z - place.x;
    gl_ClipDistance[3] = _ClipArea.w - place.y;
}
