#version 330 core
// Part of a picture of twice the size, with its depth.
in vec2 place;
out vec4 fragment;

uniform sampler2D _MainTex;
uniform sampler2D _DepthTex;
uniform vec4 _Place;   // scale and shift from the whole picture to the part

void main() {
    vec2 at = place * _Place.xy + _Place.zw;
    fragment = texture(_MainTex, at);
    if (fragment.a < .01) discard;
    vec2 aside = .5 / vec2(textureSize(_DepthTex, 0));   // the nearer of two samples: the others may be empty
    float depth = min(texture(_DepthTex, at + aside).r, texture(_DepthTex, at - aside).r);
    gl_FragDepth = depth - (1. - depth) * (1. - depth) * 1.2;   // outlines lie a little behind: they must not sink into the ground
}
