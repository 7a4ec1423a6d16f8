#version 330 core
// A picture of twice the size, with its depth.
in vec2 place;
out vec4 fragment;

uniform sampler2D _MainTex;
uniform sampler2D _DepthTex;

void main() {
    fragment = texture(_MainTex, place);
    if (fragment.a < .01) discard;
    vec2 aside = .5 / vec2(textureSize(_DepthTex, 0));   // the nearer of two samples: the others may be empty
    float depth = min(texture(_DepthTex, place + aside).r, texture(_DepthTex, place - aside).r);
    gl_FragDepth = depth - (1. - depth) * (1. - depth) * 1.2;   // outlines lie a little behind: they must not sink into the ground
}
