#version 330 core
in vec2 place;
in vec4 tint;
flat in vec4 channel;
flat in float page, edge;
out vec4 fragment;

uniform sampler2DArray _Pages;

const float reach = 8. * 255. / 127.;   // page pixels that the whole distance scale spans

void main() {
    vec4 found = texture(_Pages, vec3(place, page));
    if (edge > 0.) {
        vec2 across = vec2(length(dFdx(place)), length(dFdy(place))) * float(textureSize(_Pages, 0).x);
        float pixel = max(across.x, across.y);   // page pixels per screen pixel
        float cover = clamp((dot(found, channel) - edge) * reach / pixel + .5, 0., 1.);
        float light = dot(tint.rgb, vec3(.3, .6, .1)) / max(tint.a, .01);
        found = vec4(cover + cover * (1. - cover) * light);   // light letters look thinner than dark ones
    }
    fragment = found * tint;
}
