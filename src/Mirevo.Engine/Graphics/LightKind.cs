namespace Mirevo.Engine;

/// <summary>Only the sun shines; the others are kept as data.</summary>
public enum LightKind { Sun, Point, Spot, Area }
