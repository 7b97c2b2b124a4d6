#ifdef GL_ES
precision mediump float;
#endif

uniform sampler2D page;

// Its z is 1 for a mask, whose one byte arrives as a grey.
varying vec3 place;
varying vec4 own;
varying vec3 grey;
varying vec3 flat_;
varying float cover;

// 1 where the picture is drawn in one colour: its glow would look like smoke.
varying float silhouette;

void main()
{
    vec4 texel = texture2D(page, place.xy);
    texel.a = mix(texel.a, texel.r, place.z);
    texel.a = mix(texel.a, smoothstep(0.5, 0.9, texel.a), silhouette);
    float light = dot(texel.rgb, vec3(0.299, 0.587, 0.114));
    gl_FragColor = vec4(texel.rgb * own.rgb + light * grey + texel.a * flat_, texel.a * cover) * own.a;
}
