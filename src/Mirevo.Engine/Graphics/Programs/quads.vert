#version 330 core
layout(location = 0) in vec3 position;
layout(location = 2) in vec4 colour;
layout(location = 4) in vec2 uv;

uniform mat4 viewProj;
uniform vec4 _ClipArea = vec4(-1e9, -1e9, 1e9, 1e9);

out vec2 place;
out vec4 tint;

void main() {
    place = uv;
    tint = colour;
    gl_Position = viewProj * vec4(position, 1);
    gl_ClipDistance[0] = position.x - _ClipArea.x;
    gl_ClipDistance[1] = position.y - _ClipArea.y;
    gl_ClipDistance[2] = _ClipArea.z - position.x;
    gl_ClipDistance[3] = _ClipArea.w - position.y;
}
