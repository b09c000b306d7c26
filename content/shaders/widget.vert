#version 330

uniform vec2 pixel;  // of the window, where it reaches from -1 to 1

in vec4 vertex;
in vec2 uv0;
in vec4 colour;

out vec2 texturePlace;
out vec4 tint;

void main()
{
    gl_Position = vec4(vertex.x * pixel.x - 1.0, 1.0 - vertex.y * pixel.y, 0.0, 1.0);
    texturePlace = uv0;
    tint = vec4(colour.rgb * colour.a, colour.a);
}
