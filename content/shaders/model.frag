#version 330

uniform sampler2DShadow shadows;
uniform vec2 shadowBlur;  // how far its softened edge reaches, in parts of the picture
uniform vec3 fogColour;

in vec4 shade;
in vec4 sunlight;
in vec3 shadowPlace;

out vec4 pixel;

float lit(vec2 offset)
{
    return texture(shadows, vec3(shadowPlace.xy + offset * shadowBlur, shadowPlace.z));
}

void main()
{
    float light = 0.25 * (lit(vec2(-0.4, -1.1)) + lit(vec2(1.1, -0.4)) + lit(vec2(0.4, 1.1)) + lit(vec2(-1.1, 0.4)));
    vec3 colour = mix(fogColour, shade.rgb + sunlight.rgb * light, clamp(shade.a, 0.0, 1.0));
    pixel = vec4(colour, 1.0) * sunlight.a;
}
