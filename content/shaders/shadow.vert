#version 330
// Models as the sun sees them: only their depth counts.

uniform mat4 viewProjection;

in vec4 vertex;
in vec4 uv0;  // the instance's transform, row by row
in vec4 uv1;
in vec4 uv2;

void main()
{
    gl_Position = viewProjection * vec4(dot(uv0, vertex), dot(uv1, vertex), dot(uv2, vertex), 1.0);
}
