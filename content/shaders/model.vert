#version 330
// Models. Their faces are flat, so light is worked out at the corners; only shadow and fog are at each pixel.

uniform mat4 viewProjection;
uniform mat4 shadowProjection;
uniform float shadowTexel;  // the shadow picture's grain in the scene's units
uniform vec3 sunDirection;
uniform vec3 sunColour;
uniform vec3 skyColour;
uniform vec3 groundColour;
uniform vec2 fog;  // its end, and 1 / its length
uniform mat4 grading;

in vec4 vertex;
in vec3 normal;
in vec3 colour;
in vec4 uv0;   // the instance's transform, row by row
in vec4 uv1;
in vec4 uv2;
in vec4 uv3;   // its tint and opacity
in vec4 uv4;   // its highlight
in float uv5;  // its soot

out vec4 shade;    // and how little fog is before it
out vec4 sunlight; // and opacity
out vec3 shadowPlace;
#ifdef SOOT
out vec4 soot;     // the place on the model, and how far the stains have spread
out float charred; // how strongly they show
#endif

void main()
{
    vec3 place = vec3(dot(uv0, vertex), dot(uv1, vertex), dot(uv2, vertex));
    vec3 up = normalize(vec3(dot(uv0.xyz, normal), dot(uv1.xyz, normal), dot(uv2.xyz, normal)));
    gl_Position = viewProjection * vec4(place, 1.0);

    vec3 own = colour * uv3.rgb;
    float unlit = uv4.a;
    shade.rgb = mix(own * mix(groundColour, skyColour, up.y * 0.5 + 0.5), uv4.rgb, unlit);
    shade = vec4((grading * vec4(shade.rgb, 1.0)).rgb, (fog.x - gl_Position.w) * fog.y);
    sunlight = vec4(mat3(grading) * (own * sunColour) * max(-dot(up, sunDirection), 0.0) * (1.0 - unlit), uv3.a);

    // A step along the normal keeps a face from shading itself. What is nearer to the sun than all else is always lit.
    shadowPlace = (shadowProjection * vec4(place + up * shadowTexel * 1.6, 1.0)).xyz * 0.5 + 0.5;

#ifdef SOOT
    soot = vec4(vertex.xyz, uv5 * (0.85 + 0.15 * up.y));  // roofs burn first
    charred = (1.0 - unlit) * min(uv5 * 4.0, 1.0);
#endif
}
