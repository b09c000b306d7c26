#version 330

uniform mat4 viewProjection;

in vec4 vertex;
in vec4 colour;
in vec2 uv0;

out vec4 tint;
out vec2 texturePlace;

void main()
{
    gl_Position = viewProjection * vertex;
    tint = colour;
    texturePlace = uv0;
}
