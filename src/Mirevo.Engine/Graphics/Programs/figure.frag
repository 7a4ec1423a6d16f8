#version 330 core
noperspective in vec4 seen;
out vec4 fragment;

void main() { fragment = seen; }
