#version 330 core
in vec4 tint;
flat in vec4 factor;
flat in vec3 offset;
out vec4 fragment;

const vec3 ink = vec3(.043, .11, .173);

void main() {
    vec3 c = tint.rgb * factor.rgb + offset;
    c = mix(ink, c, clamp((tint.a - .165) / .135, 0., 1.));   // edges that turn away get dark
    fragment = vec4(c, 1) * factor.a;
}
