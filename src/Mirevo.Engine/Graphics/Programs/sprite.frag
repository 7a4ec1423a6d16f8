#version 330 core
in vec2 place;
in vec4 tint;
out vec4 fragment;

uniform sampler2DArray _Pages;
uniform sampler2D _MainTex;
uniform float _Page = -1;        // less than 0: a texture of its own
uniform float _Brightness = 1;

void main() {
    vec4 found = _Page < 0. ? texture(_MainTex, place) : texture(_Pages, vec3(place, _Page));
    fragment = found * tint * vec4(vec3(_Brightness), 1);
}
