uniform vec4 toScreen[2];
uniform vec4 posFixup;

attribute vec2 position;
attribute vec2 uv;
attribute vec4 color;
attribute vec4 shading;

varying vec3 place;
varying vec4 own;
varying vec3 grey;
varying vec3 flat_;
varying float cover;
varying float silhouette;

// Pure light turns yellow into acid green on the lawn; so it hides a part of what lies behind, too.
const float glowCover = 0.5;

// What the mouse could click lies in a light, but for its words. More green would turn bright paper into lemon; the
// haze is for dark pictures.
const vec3 mouseLight = vec3(0.1, 0.055, 0.11);
const float mouseHaze = 0.04;

// Land asleep keeps a tenth of its colours and takes a lilac grey; the deeper its sleep, the darker the lilac.
const vec3 sleepGrey = vec3(0.57, 0.565, 0.68);
const vec3 sleepFlat = vec3(0.186, 0.18, 0.212);
const vec3 mist = vec3(0.74, 0.69, 0.91);

vec3 sleepTint(float value)
{
    vec3 tint = vec3(0.647, 0.584, 0.812) + (value - 0.1765) * vec3(2.75, 2.94, 1.6);
    vec3 deepest = vec3(0.69, 0.541, 0.91);
    return min(mix(tint, deepest, clamp((0.1765 - value) * 25.5, 0.0, 1.0)), 1.0);
}

void shift(vec3 by)
{
    float sleep = clamp((0.5 - by.g) * 2.75, 0.0, 1.0);
    float fog = min(abs(by.r - 0.5) * 2.2, 1.0);
    vec3 tint = sleepTint(by.b) * (1.0 - fog);
    own.rgb = tint * (1.0 - 0.9 * sleep);
    grey = tint * sleepGrey * sleep;
    flat_ = tint * sleepFlat * sleep + mist * fog;
}

void light(vec3 colour, float mouse)
{
    own.rgb = colour * (1.0 + mouseLight * mouse);
    flat_ = vec3(mouseHaze * mouse);
}

void main()
{
    vec3 corner = vec3(position, 1.0);
    gl_Position = vec4(dot(toScreen[0].xyz, corner), dot(toScreen[1].xyz, corner) * posFixup.y, 0.0, 1.0);
    place = vec3(uv, toScreen[0].w);
    own = vec4(0.0, 0.0, 0.0, color.a);
    grey = vec3(0.0);
    flat_ = vec3(0.0);
    cover = shading.x < 3.5 ? 1.0 : glowCover;
    silhouette = shading.x > 2.5 && shading.x < 3.5 ? 1.0 : 0.0;
    if (shading.x < 0.5 || shading.x > 3.5)
        light(color.rgb, (1.0 - toScreen[0].w) * shading.y / 255.0);
    else if (shading.x < 1.5)
        grey = color.rgb;
    else if (shading.x < 2.5)
        shift(color.rgb);
    else
        flat_ = color.rgb;
}
