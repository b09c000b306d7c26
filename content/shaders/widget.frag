#version 330

uniform sampler2D picture;

in vec2 texturePlace;
in vec4 tint;

out vec4 pixel;

void main()
{
    // Places far beyond the texture's edge mark what is shown in grey.
    const float greyMark = 2.0;
    bool grey = texturePlace.x > greyMark * 0.5 + 0.5;
    pixel = tint * texture(picture, grey ? texturePlace - vec2(greyMark, 0.0) : texturePlace);
    if (grey) pixel.rgb = vec3(dot(pixel.rgb, vec3(0.3, 0.6, 0.1)));
}
