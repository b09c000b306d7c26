#version 330

uniform sampler2D picture;

in vec4 tint;
in vec2 texturePlace;

out vec4 pixel;

void main()
{
    pixel = tint * texture(picture, texturePlace);
}
