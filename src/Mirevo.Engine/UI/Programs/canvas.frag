#version 330 core
in vec2 place;
flat in vec4 tint, channel;
flat in float page, edge, boost;
out vec4 fragment;

uniform sampler2DArray _Pages;

const float reach = 8. * 255. / 127.;   // page pixels that the whole distance scale spans

void main() {
    vec4 found = texture(_Pages, vec3(place, page));
    if (edge > 0.) {
        vec2 across = vec2(length(dFdx(place)), length(dFdy(place))) * 2048.;
        float pixel = max(across.x, across.y);   // page pixels per screen pixel
        float cover = clamp((dot(found, channel) - edge) * reach / pixel + .5, 0., 1.);
        found = vec4(cover + cover * (1. - cover) * boost);
    }
    fragment = found * tint;
}
