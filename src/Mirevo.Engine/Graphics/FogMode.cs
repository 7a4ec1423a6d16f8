namespace Mirevo.Engine;

/// <summary>Drawing knows the linear one; the others are kept as data.</summary>
public enum FogMode { Linear = 1, Exponential = 2, ExponentialSquared = 3 }
