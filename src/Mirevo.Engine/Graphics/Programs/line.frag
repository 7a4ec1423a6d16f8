#version 330 core
in vec2 place;
out vec4 fragment;

uniform sampler2D _MainTex;       // silhouettes
uniform sampler2D _SceneTex;
uniform float _LineWidth = 1.5;   // pixels

void main() {
    vec2 step = _LineWidth / textureSize(_MainTex, 0);
    vec3 near = vec3(0);
    for (int i = 0; i < 9; i++) near = max(near, texture(_MainTex, place + step * vec2(i % 3 - 1, i / 3 - 1)).rgb);
    vec3 own = texture(_MainTex, place).rgb;
    fragment = own == vec3(0) && near != vec3(0) ? vec4(near, 1) : texture(_SceneTex, place);
}
