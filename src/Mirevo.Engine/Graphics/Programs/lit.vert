#version 330 core
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 colour;
layout(location = 3) in float bone;

uniform mat4 viewProj, sunProj;
uniform vec4 bones[72];   // three matrix rows for each bone
uniform vec4 _ClipArea = vec4(-1e9, -1e9, 1e9, 1e9);

out vec3 worldPosition, worldNormal;
out vec4 tint, sunPosition;

void main() {
    int row = int(bone + .5) * 3;
    vec4 p = vec4(position, 1);
    worldPosition = vec3(dot(bones[row], p), dot(bones[row + 1], p), dot(bones[row + 2], p));
    worldNormal = vec3(dot(bones[row].xyz, normal), dot(bones[row + 1].xyz, normal), dot(bones[row + 2].xyz, normal));
    tint = colour;
    sunPosition = sunProj * vec4(worldPosition, 1);
    gl_Position = viewProj * vec4(worldPosition, 1);
    gl_ClipDistance[0] = worldPosition.x - _ClipArea.x;
    gl_ClipDistance[1] = worldPosition.y - _ClipArea.y;
    gl_ClipDistance[2] = _ClipArea.z - worldPosition.x;
    gl_ClipDistance[3] = _ClipArea.w - worldPosition.y;
}
