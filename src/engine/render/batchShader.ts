/*
 * Builds the WebGL program for batched triangles. The vertex stage maps world positions to clip
 * space, with y running from 0 at the bottom edge to minus the world height at the top. The
 * fragment stage picks the vertex's texture slot, then applies grey, inverted alpha, dye and tint
 * in that order.
 */
import { GlProgram, getBatchSamplersUniformGroup, Shader, UniformGroup } from 'pixi.js';

/** `aMode` holds the texture slot and the `Mode` flags. */
const vertex = `
in vec2 aPosition;
in vec2 aUV;
in vec4 aColor;
in vec4 aDye;
in vec4 aMode;
uniform vec2 uWorldSize;
out vec2 vUV;
out vec4 vColor;
out vec4 vDye;
out vec4 vMode;

void main() {
  gl_Position = vec4(vec2(2.0, -2.0) * aPosition / uWorldSize - 1.0, 0.0, 1.0);
  vUV = aUV;
  // Premultiplied colour with alpha 0 adds light under the normal blend mode.
  vColor = vec4(aColor.rgb, 1.0 - aMode.y) * aColor.a;
  vDye = aDye;
  vMode = aMode;
}`;

/**
 * A sampler array takes only constant indices, hence the chain of comparisons: slot 2 fails `<
 * 0.5` and `< 1.5` and passes `< 2.5`. In the dye step, dividing by alpha undoes
 * premultiplication; a brightest channel of 0.4 gives (0.4 - 0.19) * 2.4, about half the dye.
 */
const fragment = (slots: number) => `
in vec2 vUV;
in vec4 vColor;
in vec4 vDye;
in vec4 vMode;
uniform sampler2D uTextures[${slots}];
out vec4 finalColor;

void main() {
  vec4 texel;
  ${Array.from({ length: slots }, (_, i) => `if (vMode.x < ${i}.5) texel = texture(uTextures[${i}], vUV);`).join('\n  else ')}
  texel.rgb = mix(texel.rgb, vec3(dot(texel.rgb, vec3(0.3, 0.59, 0.11))), vMode.z);
  texel = mix(texel, vec4(1.0 - texel.a), vMode.w);
  // A dye spares what is as dark as the ink.
  float lit = clamp((max(texel.r, max(texel.g, texel.b)) / max(texel.a, 0.004) - 0.19) * 2.4, 0.0, 1.0);
  texel.rgb = mix(texel.rgb, vDye.rgb * texel.a, vDye.a * lit);
  finalColor = texel * vColor;
}`;

/** The game's only shader. Tint, glow, grey and dye are vertex data, so none of them breaks the batch. */
export function batchShader(slots: number, worldSize: Float32Array): Shader {
  // The same `slots` must size the shader's array and the sampler group.
  return new Shader({
    glProgram: GlProgram.from({
      name: 'batch',
      vertex,
      fragment: fragment(slots),
      preferredFragmentPrecision: 'highp',
    }),
    resources: {
      samplers: getBatchSamplersUniformGroup(slots),
      view: new UniformGroup({ uWorldSize: { value: worldSize, type: 'vec2<f32>' } }),
    },
  });
}
