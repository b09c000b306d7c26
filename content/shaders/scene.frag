#version 330
// Shows the scene and smooths its edges, for where finer drawing costs too much: each pixel is mixed with those beside it along the edge
// that runs through it.

uniform sampler2D picture;
uniform vec2 texel;  // a pixel's size in the picture

in vec2 texturePlace;

out vec4 pixel;

const vec3 brightness = vec3(0.3, 0.6, 0.1);

vec3 colour(vec2 place)
{
    return texture(picture, place).rgb;
}

// Reads a neighbour without filtering, which is much faster.
float light(ivec2 pixelPlace, ivec2 offset)
{
    return dot(texelFetch(picture, clamp(pixelPlace + offset, ivec2(0), textureSize(picture, 0) - 1), 0).rgb, brightness);
}

void main()
{
    ivec2 here = ivec2(texturePlace / texel);
    float own = light(here, ivec2(0, 0));
    float upperLeft = light(here, ivec2(-1, -1));
    float upperRight = light(here, ivec2(1, -1));
    float lowerLeft = light(here, ivec2(-1, 1));
    float lowerRight = light(here, ivec2(1, 1));
    float darkest = min(own, min(min(upperLeft, upperRight), min(lowerLeft, lowerRight)));
    float brightest = max(own, max(max(upperLeft, upperRight), max(lowerLeft, lowerRight)));

    // The edge runs across the slope of the brightness; the flatter it lies, the farther it reaches.
    vec2 along = vec2(lowerLeft + lowerRight - upperLeft - upperRight, upperLeft + lowerLeft - upperRight - lowerRight);
    float steepness = min(abs(along.x), abs(along.y)) + max((upperLeft + upperRight + lowerLeft + lowerRight) / 32.0, 1.0 / 128.0);
    along = clamp(along / steepness, -8.0, 8.0) * texel;

    vec3 near = (colour(texturePlace - along / 6.0) + colour(texturePlace + along / 6.0)) * 0.5;
    vec3 far = near * 0.5 + (colour(texturePlace - along * 0.5) + colour(texturePlace + along * 0.5)) * 0.25;
    float mixed = dot(far, brightness);
    pixel = vec4(mixed < darkest || mixed > brightest ? near : far, 1.0);
}
