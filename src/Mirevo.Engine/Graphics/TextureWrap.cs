/*
 * Tells Texture.SetSampling whether both axes clamp or repeat beyond the edges.
 */
namespace Mirevo.Engine;

public enum TextureWrap { Clamp, Repeat }
