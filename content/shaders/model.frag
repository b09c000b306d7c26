#version 330

uniform sampler2DShadow shadows;
uniform vec3 fogColour;

in vec4 shade;
in vec4 sunlight;
in vec3 shadowPlace;

#ifdef SOOT
in vec4 soot;
in float charred;

// Blotches from 0 to 1, a few metres wide, that are drawn out into streaks up the walls.
float Blotches(vec3 place)
{
    place *= vec3(1.0, 0.45, 1.0);
    vec3 waves = sin(place * 0.75 + sin(place.zxy * 1.1 + 1.0) * 1.2 + sin(place.yzx * 3.7) * 0.3 + 2.0);
    return 0.5 + (waves.x + waves.y + waves.z) / 6.0;
}

// Scorched brown at the rim of a stain, black at its heart.
vec3 Char(vec3 colour)
{
    float depth = soot.w * 0.72 - Blotches(soot.xyz);
    float light = dot(colour, vec3(0.3, 0.5, 0.2));
    vec3 scorched = colour * mix(vec3(0.8, 0.76, 0.74), vec3(0.5, 0.4, 0.35), smoothstep(-0.3, -0.02, depth));
    return mix(colour, mix(scorched, vec3(0.12, 0.11, 0.12) + light * 0.16, smoothstep(-0.1, 0.2, depth)), charred);
}
#endif

out vec4 pixel;

void main()
{
    vec3 colour = shade.rgb + sunlight.rgb * texture(shadows, shadowPlace);
#ifdef SOOT
    colour = Char(colour);
#endif
    pixel = vec4(mix(fogColour, colour, clamp(shade.a, 0.0, 1.0)), 1.0) * sunlight.a;
}
