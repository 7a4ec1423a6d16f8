namespace Mirevo.Client.Framework;

/// <summary>How many copies make the rim of a picture.</summary>
public enum OutlineLevel { Level4, Level8 }
