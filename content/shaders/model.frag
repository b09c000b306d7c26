#version 330

uniform sampler2DShadow shadows;
uniform vec3 fogColour;

in vec4 shade;
in vec4 sunlight;
in vec3 shadowPlace;

out vec4 pixel;

void main()
{
    vec3 colour = shade.rgb + sunlight.rgb * texture(shadows, shadowPlace);
    pixel = vec4(mix(fogColour, colour, clamp(shade.a, 0.0, 1.0)), 1.0) * sunlight.a;
}
