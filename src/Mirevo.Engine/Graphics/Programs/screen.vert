#version 330 core
layout(location = 0) in vec3 position;
layout(location = 4) in vec2 uv;

out vec2 place;

void main() {
    place = uv;
    gl_Position = vec4(position.xy, 0, 1);
    gl_ClipDistance[0] = gl_ClipDistance[1] = gl_ClipDistance[2] = gl_ClipDistance[3] = 1.;
}
