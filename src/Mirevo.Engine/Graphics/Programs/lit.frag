#version 330 core
in vec3 worldPosition, worldNormal;
in vec4 tint, sunPosition;
out vec4 fragment;

uniform vec3 eye, sunDir, sun, sky, ground, rim;
uniform sampler2D sunMap;
uniform vec4 fog, overlay;
uniform vec2 fogRange;
uniform float shadows;

uniform vec4 _MainColor = vec4(1);
uniform vec4 _BlendColor = vec4(0);
uniform float _GrayScale = 0;
uniform float _Period = 0;
uniform float _Time = 0;
uniform vec4 _ProbeSky = vec4(0);      // alpha 1 takes the place of the scene's light
uniform vec4 _ProbeGround = vec4(0);

float sunReaches(float facing) {
    if (shadows == 0.) return 1.;
    vec3 place = sunPosition.xyz * .5 + .5;
    if (place != clamp(place, 0., 1.)) return 1.;   // the map does not know
    place.z -= .0016 + .003 * (1. - facing);
    float reached = 0.;
    for (int i = 0; i < 4; i++) {
        vec2 aside = (vec2(i & 1, i >> 1) - .5) * 1.3 / textureSize(sunMap, 0).x;
        reached += texture(sunMap, place.xy + aside).r < place.z ? 0. : .25;
    }
    return reached;
}

vec3 ambient(float up) {
    return mix(mix(ground, _ProbeGround.rgb, _ProbeGround.a), mix(sky, _ProbeSky.rgb, _ProbeSky.a), up * .5 + .5);
}

void main() {
    vec3 view = normalize(eye - worldPosition);
    vec3 n = normalize(worldNormal);

    float facing = dot(n, sunDir);
    float lit = smoothstep(-.05, .12, facing) * .55 + max(facing, 0.) * .45;
    vec3 base = tint.rgb * tint.rgb * _MainColor.rgb;
    vec3 c = base * (ambient(n.y) + sun * lit * sunReaches(max(facing, 0.)));
    c += rim * pow(1. - max(dot(n, view), 0.), 3.) * smoothstep(-.2, .6, n.y);
    c = mix(base * 1.9, c, tint.a);   // vertex alpha 0 glows

    float far = clamp((distance(eye, worldPosition) - fogRange.x) / (fogRange.y - fogRange.x), 0., 1.);
    c = mix(c, fog.rgb * fog.rgb, far * fog.a * (.3 + .7 * tint.a));   // lights shine through
    c = sqrt(c * (1. + c / 4.) / (1. + c * .55));

    c = mix(c, vec3(dot(c, vec3(.3, .59, .11))), _GrayScale);
    c = mix(c, overlay.rgb, overlay.a);
    float alpha = _MainColor.a;
    if (_Period > 0.) alpha *= .7 + .3 * cos(_Time * 6.2832 / _Period);
    fragment = vec4(mix(c, _BlendColor.rgb, _BlendColor.a), 1) * alpha;
}
