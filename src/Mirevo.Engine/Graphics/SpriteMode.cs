namespace Mirevo.Engine;

/// <summary>How a sprite fills the size it gets.</summary>
public enum SpriteMode { Plain, Sliced, Tiled }
