#version 330 core
in vec2 place;
out vec4 fragment;

uniform sampler2D _MainTex;

void main() { fragment = texture(_MainTex, place); }
