#version 330 core
layout(location = 0) in vec3 position;
layout(location = 2) in vec4 colour;
layout(location = 4) in vec2 uv;
layout(location = 5) in vec2 uv1;

uniform mat4 viewProj;
uniform vec4 bones[3];   // rows of the matrix into the world
uniform vec4 _ClipArea = vec4(-1e9, -1e9, 1e9, 1e9);
uniform vec4 _MainTex_ST = vec4(1, 1, 0, 0);
uniform vec4 _Wind = vec4(0);   // direction and strength; W is how often it blows
uniform float _Time = 0;
uniform vec4 shadePlace = vec4(1, 1, 0, 0);

out vec2 place, height, shaded;
out vec4 tint;

void main() {
    vec4 p = vec4(position, 1);
    vec3 world = vec3(dot(bones[0], p), dot(bones[1], p), dot(bones[2], p));
    world += _Wind.xyz * uv1.x * sin(_Time * _Wind.w + world.x + world.z);
    place = uv * _MainTex_ST.xy + _MainTex_ST.zw;
    height = uv;
    shaded = uv1 * shadePlace.xy + shadePlace.zw;
    tint = colour;
    gl_Position = viewProj * vec4(world, 1);
    gl_ClipDistance[0] = world.x - _ClipArea.x;
    gl_ClipDistance[1] = world.y - _ClipArea.y;
    gl_ClipDistance[2] = _ClipArea.z - world.x;
    gl_ClipDistance[3] = _ClipArea.w - world.y;
}
