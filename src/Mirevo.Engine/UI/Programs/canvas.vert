#version 330 core
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 colour;
layout(location = 3) in vec4 ink;    // page, colour channel (4 = coloured picture), edge of a glyph
layout(location = 4) in vec4 clip;   // left, bottom, right, top in sixteenths of a unit

uniform mat4 toClip;
uniform float depth;   // 1 for texts that stand in the world

out vec2 place, spot;
out vec4 tint;
flat out vec4 channel;
flat out float page, edge;

void main() {
    place = uv;
    spot = position;
    tint = colour;
    page = ink.x;
    edge = ink.z / 255.;
    channel = vec4(equal(vec4(ink.y), vec4(0, 1, 2, 3)));   // all 0 for a coloured picture
    gl_Position = toClip * vec4(position, 0, 1);
    gl_Position.z *= depth;   // distance only orders canvases, it never cuts them
    gl_ClipDistance[0] = position.x - clip.x / 16.;
    gl_ClipDistance[1] = position.y - clip.y / 16.;
    gl_ClipDistance[2] = clip.z / 16. - position.x;
    gl_ClipDistance[3] = clip.w / 16. - position.y;
}
