#version 330 core
in vec2 place, height, shaded;
in vec4 tint;
out vec4 fragment;

uniform sampler2D _MainTex;
uniform sampler2D _AlphaTex;
uniform vec4 _AlphaTex_ST = vec4(1, 1, 0, 0);
uniform vec4 _Color = vec4(1);
uniform vec4 _TintColor = vec4(1);
uniform vec4 _TopColor = vec4(1);
uniform vec4 _BottomColor = vec4(1);
uniform vec4 _BlendColor = vec4(0);
uniform float _Brightness = 1;
uniform float _Division = 0;   // 1 cuts the area into ten pieces
uniform float _Add = 0;        // 1 adds light instead of covering
uniform float _Width = 0;
uniform float _Height = 0;
uniform sampler2D shade;       // light worked out beforehand
uniform float hasShade = 0;

void main() {
    vec4 colour = tint * _Color * _TintColor * mix(_BottomColor, _TopColor, height.y);
    colour.rgb *= colour.a;
    vec4 found = texture(_MainTex, place) * texture(_AlphaTex, height * _AlphaTex_ST.xy + _AlphaTex_ST.zw).r * colour;
    found.rgb *= _Brightness;
    if (hasShade > 0.) found.rgb *= texture(shade, shaded).rgb;
    found.rgb = mix(found.rgb, _BlendColor.rgb * found.a, _BlendColor.a);
    if (_Division > 0.) found *= step(.08, fract(height.x * 10. + .04));
    fragment = vec4(found.rgb, found.a * (1. - _Add));
}
