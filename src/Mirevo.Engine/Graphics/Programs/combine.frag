#version 330 core
in vec2 place;
out vec4 fragment;

uniform sampler2D _MainTex;
uniform sampler2D _SourceTex;
uniform sampler2D _DepthTex;

uniform float _Pass = 0;          // 0 combine, 1 bright parts, 2 smaller, 3 larger, 4 and 5 blur across and upwards
uniform float _USEBLOOM = 0;
uniform float _USESATURATE = 0;
uniform float _USEVIGNETTE = 0;
uniform float _TONEMAPPING = 0;
uniform float _GAMMACORRECTION = 0;
uniform float _INVERSEGAMMACORRECTION = 0;
uniform float _USEEXPOSURE = 0;
uniform float _USEDEPTH = 0;
uniform float _USEFXAA = 0;

uniform vec4 _Filter = vec4(1, 1, 0, 0);   // threshold, and the soft knee below it
uniform float _Intensity = 1;
uniform float _Saturation = 1;
uniform float _BlurSize = 1;
uniform float _Alpha = 1;
uniform float _EV = 0;
uniform float depthThreshold = 0;
uniform vec4 _rcpFrame = vec4(0);          // size of a pixel

vec3 around(float reach) {
    vec2 pixel = reach / textureSize(_MainTex, 0);
    return (texture(_MainTex, place + pixel).rgb + texture(_MainTex, place - pixel).rgb
        + texture(_MainTex, place + pixel * vec2(1, -1)).rgb + texture(_MainTex, place + pixel * vec2(-1, 1)).rgb) / 4.;
}

vec3 bright(vec3 c) {
    float most = max(c.r, max(c.g, c.b));
    float soft = clamp(most - _Filter.y, 0., _Filter.z);
    return c * max(soft * soft * _Filter.w, most - _Filter.x) / max(most, 1e-4);
}

vec3 blurred(vec2 way) {
    vec2 pixel = way * _BlurSize / textureSize(_MainTex, 0);
    vec3 sum = texture(_MainTex, place).rgb * .2270;
    sum += (texture(_MainTex, place + pixel * 1.3846).rgb + texture(_MainTex, place - pixel * 1.3846).rgb) * .3162;
    return sum + (texture(_MainTex, place + pixel * 3.2308).rgb + texture(_MainTex, place - pixel * 3.2308).rgb) * .0703;
}

float light(vec3 c) { return dot(c, vec3(.299, .587, .114)); }

// Softens steps: mixes along an edge, never across it.
vec3 smoothed(sampler2D picture) {
    vec2 pixel = _rcpFrame.xy;
    vec3 middle = texture(picture, place).rgb;
    float nw = light(texture(picture, place + pixel * vec2(-1, 1)).rgb), ne = light(texture(picture, place + pixel).rgb);
    float sw = light(texture(picture, place - pixel).rgb), se = light(texture(picture, place + pixel * vec2(1, -1)).rgb);
    float m = light(middle), low = min(m, min(min(nw, ne), min(sw, se))), high = max(m, max(max(nw, ne), max(sw, se)));
    if (high - low < max(.03, high * .125)) return middle;
    vec2 way = vec2((sw + se) - (nw + ne), (nw + sw) - (ne + se));
    way = clamp(way / (min(abs(way.x), abs(way.y)) + .03), -8., 8.) * pixel;
    vec3 near = (texture(picture, place - way / 6.).rgb + texture(picture, place + way / 6.).rgb) / 2.;
    vec3 wide = near / 2. + (texture(picture, place - way / 2.).rgb + texture(picture, place + way / 2.).rgb) / 4.;
    float found = light(wide);
    return found < low || found > high ? near : wide;
}

vec3 combined() {
    vec3 c = _USEBLOOM > 0. ? (_USEFXAA > 0. ? smoothed(_SourceTex) : texture(_SourceTex, place).rgb) + texture(_MainTex, place).rgb
        : _USEFXAA > 0. ? smoothed(_MainTex) : texture(_MainTex, place).rgb;
    if (_INVERSEGAMMACORRECTION > 0.) c = pow(c, vec3(2.2));
    if (_USEEXPOSURE > 0. && (_USEDEPTH == 0. || texture(_DepthTex, place).r > depthThreshold)) c *= exp2(_EV);
    if (_TONEMAPPING > 0.) c = c * (2.51 * c + .03) / (c * (2.43 * c + .59) + .14);
    if (_USESATURATE > 0.) c = mix(vec3(light(c)), c, _Saturation);
    if (_USEVIGNETTE > 0.) c *= 1. - .45 * smoothstep(.45, .95, distance(place, vec2(.5)) * 1.25);
    if (_GAMMACORRECTION > 0.) c = pow(c, vec3(1. / 2.2));
    return c;
}

void main() {
    int pass = int(_Pass);
    if (pass == 0) fragment = vec4(combined(), 1);
    else if (pass == 1) fragment = vec4(bright(around(1.)) * _Intensity, 1);
    else if (pass == 2) fragment = vec4(around(1.) * _Alpha, 1);
    else if (pass == 3) fragment = vec4(around(.5), 0);   // added to what the larger picture holds
    else fragment = vec4(blurred(pass == 4 ? vec2(1, 0) : vec2(0, 1)), 1);
}
