#version 330 core
in vec2 place;
out vec4 fragment;

uniform sampler2D _MainTex;
uniform sampler2D _BlurTex;
uniform float _Pass = 0;               // 0 blurs, 1 leaves what lies outside of a silhouette, 2 lays it over a picture
uniform vec4 _offsets = vec4(0);       // way and reach of the blur, in pixels
uniform float _OutlineStrength = 1;

void main() {
    vec3 c = texture(_MainTex, place).rgb;
    if (_Pass == 0.) {
        vec2 step = _offsets.xy / textureSize(_MainTex, 0);
        c = c * .4 + (texture(_MainTex, place + step).rgb + texture(_MainTex, place - step).rgb) * .2
            + (texture(_MainTex, place + 2. * step).rgb + texture(_MainTex, place - 2. * step).rgb) * .1;
    }
    else if (_Pass == 1.) c = max(c.r, max(c.g, c.b)) > 0. ? vec3(0) : texture(_BlurTex, place).rgb;
    else {
        vec3 line = texture(_BlurTex, place).rgb * _OutlineStrength;
        float cover = max(line.r, max(line.g, line.b));
        if (cover > 0.) c = mix(c, line / cover, min(cover, 1.));   // as strong on a bright ground as on a dark one
    }
    fragment = vec4(c, 1);
}
