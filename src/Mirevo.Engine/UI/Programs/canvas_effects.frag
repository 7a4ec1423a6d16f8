#version 330 core
in vec2 place, spot;
in vec4 tint;
flat in vec4 channel;
flat in float page, edge;
out vec4 fragment;

uniform sampler2DArray _Pages;
uniform sampler2D _MainTex;

uniform float UI_GRAY = 0;
uniform float _Brightness = 1;
uniform float _Blend = 0;              // 1: transparency turns into white light
uniform vec4 _Color = vec4(1);         // of the light that flows over
uniform float _LightRad = 0;
uniform float _LightWidth = 0;         // units
uniform float _FlowSpeed = 150;        // units a second
uniform float _FlowItvl = 2;           // seconds
uniform float USE_COLOR_TRANSFORM = 0;
uniform float _Time = 0;

uniform float hasOwnPicture;
uniform float hasMask;
uniform vec4 maskRight, maskUp;        // from the canvas to the mask's area, 0 to 1
uniform vec4 maskBorder, maskOuter, maskInner;
uniform float maskPage;

const float reach = 8. * 255. / 127.;

float along(float at, float before, float after, vec4 uv) {
    if (at < before) return mix(uv.x, uv.y, at / before);
    if (at > 1. - after) return mix(uv.w, uv.z, (1. - at) / after);
    return mix(uv.y, uv.z, (at - before) / (1. - before - after));
}

float mask() {
    vec2 at = vec2(dot(maskRight.xy, spot) + maskRight.z, dot(maskUp.xy, spot) + maskUp.z);
    if (any(lessThan(at, vec2(0))) || any(greaterThan(at, vec2(1)))) return 0.;
    vec2 uv = vec2(along(at.x, maskBorder.x, maskBorder.z, vec4(maskOuter.x, maskInner.x, maskInner.z, maskOuter.z)),
        along(at.y, maskBorder.y, maskBorder.w, vec4(maskOuter.y, maskInner.y, maskInner.w, maskOuter.w)));
    return texture(_Pages, vec3(uv, maskPage)).a;
}

void main() {
    vec4 found = hasOwnPicture > 0. ? texture(_MainTex, place) : texture(_Pages, vec3(place, page));
    if (edge > 0.) {
        vec2 across = vec2(length(dFdx(place)), length(dFdy(place))) * float(textureSize(_Pages, 0).x);
        float cover = clamp((dot(found, channel) - edge) * reach / max(across.x, across.y) + .5, 0., 1.);
        float light = dot(tint.rgb, vec3(.3, .6, .1)) / max(tint.a, .01);
        found = vec4(cover + cover * (1. - cover) * light);   // light letters look thinner than dark ones
    }
    if (_Blend > 0.) {
        vec3 own = found.rgb * tint.rgb / max(tint.a, .001);
        found = vec4(mix(vec3(found.a), own, tint.a), found.a);
    }
    else found *= tint;

    if (_LightWidth > 0.) {
        float way = dot(spot, vec2(cos(_LightRad), sin(_LightRad)));
        float behind = mod(_FlowSpeed * _Time - way, max(1., _FlowSpeed * _FlowItvl));
        float shine = max(found.r, max(found.g, found.b)) / max(found.a, .001); // dark rims stay dark
        float light = max(0., 1. - abs(behind / _LightWidth * 2. - 1.)) * _Color.a * shine;
        vec3 lit = USE_COLOR_TRANSFORM > 0. ? _Color.rgb * found.a : min(found.rgb + _Color.rgb * found.a * .8, vec3(found.a));
        found.rgb = mix(found.rgb, lit, light);
    }
    if (UI_GRAY > 0.) found.rgb = vec3(dot(found.rgb, vec3(.299, .587, .114)));
    found.rgb = min(found.rgb * _Brightness, vec3(found.a));
    fragment = hasMask > 0. ? found * mask() : found;
}
