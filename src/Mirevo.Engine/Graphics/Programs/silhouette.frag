#version 330 core
out vec4 fragment;

uniform vec4 _OutLineColor = vec4(1, .92, .016, 1);

void main() { fragment = vec4(_OutLineColor.rgb, 1); }
