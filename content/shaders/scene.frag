#version 330
// Shows the scene and smooths its edges, for where finer drawing costs too much. An edge runs where the brightness jumps from one pixel
// to the next. How far it runs straight on to both sides tells how much of this pixel it cuts off; that much is taken from beyond it.

uniform sampler2D picture;
uniform vec2 texel;  // a pixel's size in the picture

in vec2 texturePlace;

out vec4 pixel;

float brightness(vec2 place)
{
    return texture(picture, place).g;
}

void main()
{
    ivec2 place = ivec2(texturePlace / texel);
    float own = texelFetch(picture, place, 0).g;
    float left = texelFetch(picture, place - ivec2(1, 0), 0).g, right = texelFetch(picture, place + ivec2(1, 0), 0).g;
    float up = texelFetch(picture, place - ivec2(0, 1), 0).g, down = texelFetch(picture, place + ivec2(0, 1), 0).g;
    float darkest = min(own, min(min(left, right), min(up, down)));
    float brightest = max(own, max(max(left, right), max(up, down)));
    float contrast = brightest - darkest;
    bool isEdge = contrast > max(0.04, brightest * 0.1);

    bool isLevel = abs(up + down - 2.0 * own) >= abs(left + right - 2.0 * own);
    vec2 before = isLevel ? vec2(up, down) : vec2(left, right);
    bool isBefore = abs(before.x - own) >= abs(before.y - own);
    float beyond = isBefore ? before.x : before.y;
    vec2 along = isLevel ? vec2(texel.x, 0.0) : vec2(0.0, texel.y);
    vec2 across = (texel - along) * (isBefore ? -1.0 : 1.0);

    // Between the two sides the brightness is the middle one for as long as the edge runs straight.
    float middle = (own + beyond) * 0.5;
    float limit = abs(beyond - own) * 0.25;
    vec2 between = (vec2(place) + 0.5) * texel + across * 0.5;
    vec2 ends = vec2(0.0), change = vec2(0.0);
    bool goesOn = isEdge;
    for (float reach = 1.0; goesOn && reach < 24.0; reach += reach < 4.0 ? 1.0 : 3.0)
    {
        if (abs(change.x) < limit) { ends.x = reach; change.x = brightness(between - along * reach) - middle; }
        if (abs(change.y) < limit) { ends.y = reach; change.y = brightness(between + along * reach) - middle; }
        goesOn = min(abs(change.x), abs(change.y)) < limit;
    }
    bool cutsOff = ((ends.x < ends.y ? change.x : change.y) < 0.0) != (own < middle);
    float amount = cutsOff ? 0.5 - min(ends.x, ends.y) / (ends.x + ends.y) : 0.0;

    // What is thinner than a pixel stands alone and gets softer.
    float alone = smoothstep(0.0, 1.0, abs((left + right + up + down) * 0.25 - own) / max(contrast, 0.01));
    amount = isEdge ? max(amount, alone * alone * 0.5) : 0.0;
    pixel = vec4(texture(picture, texturePlace + across * amount).rgb, 1.0);
}
